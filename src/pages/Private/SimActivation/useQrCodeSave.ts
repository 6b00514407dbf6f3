import { mayWritePictures } from '../../../components/UI/QRCode/mayWritePictures';
import { drawQrPicture, ESIM_PICTURE } from '../../../components/UI/QRCode/qrPicture';
import { hasHuaweiServices } from '../../../platform/huawei';
import { sharePicture } from '../../../platform/photos';

/** Hands an activation code on as a picture. Whoever thinks better of it is told nothing. */
export function useQrCodeSave({
  onErrorCallback,
  onSuccessCallback,
}: {
  onErrorCallback: () => void;
  onSuccessCallback: () => void;
}) {
  return {
    onShareQrCode: async ({
      activationCode,
      shareMessage,
    }: {
      activationCode: string;
      shareMessage: string;
    }) => {
      try {
        // Phones with the Huawei services ask by themselves.
        if (!(await hasHuaweiServices()) && !(await mayWritePictures())) return;
        const picture = drawQrPicture(activationCode);
        if (await sharePicture(ESIM_PICTURE, picture, shareMessage)) onSuccessCallback();
      } catch {
        onErrorCallback();
      }
    },
  };
}
