import { LanguageEnum } from 'tavro_library';
import { savePicture } from '../../../platform/photos';
import { mayWritePictures } from './mayWritePictures';
import { openEsimInstructions } from './openEsimInstructions';
import { drawQrPicture, ESIM_PICTURE } from './qrPicture';

/**
 * Saves an activation code as a picture of its QR code. Where the instructions for it can be opened,
 * the next press does that.
 */
export async function handleSaveQrCode(
  language: string,
  activationCode: string,
  isSaved: boolean,
  setSaved: (isSaved: boolean) => void,
  hasInstructions: boolean,
): Promise<void> {
  if (hasInstructions && isSaved) return openEsimInstructions(language !== LanguageEnum.EN);
  if (!activationCode || !(await mayWritePictures())) return undefined;
  const hasWorked = await savePicture(ESIM_PICTURE, drawQrPicture(activationCode));
  if (!hasWorked) setSaved(false);
  else if (hasInstructions) setSaved(true);
  return undefined;
}
