/*
 * Tells that the direct installation has failed and offers two ways on. It holds no state: closing
 * it, by its button or otherwise, calls onClose, and the other button calls onGoToQRCode.
 */
import { StyleSheet } from 'react-native';
import { ButtonType } from 'tavro_library';
import { AlertWithActions } from '../../../components/UI-V2/Alert/Alert';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';

interface EsimInstallErrorAlertProps {
  onClose: () => void;
  /**
   * The parent answers by exchanging the content of the modal for the QR code, and this alert goes
   * with it.
   */
  onGoToQRCode: () => void;
}

/** The phone hasn't installed the eSIM; another way is to scan its code. */
export function EsimInstallErrorAlert({ onClose, onGoToQRCode }: EsimInstallErrorAlertProps) {
  const { t } = useTranslation();
  return (
    <AlertWithActions
      title={t('esim.install.direct.alert.error.title')}
      alignment="row"
      handleClose={onClose}
      actions={[
        {
          title: t('esim.install.direct.alert.error.close'),
          variant: ButtonType.Tertiary,
          action: onClose,
        },
        { title: t('esim.install.direct.alert.error.showQrCode'), action: onGoToQRCode },
      ]}
    >
      <TypographyV2 type={TypographyTypeV2.BodyL} style={styles.text}>
        {t('esim.install.direct.alert.error.description')}
      </TypographyV2>
    </AlertWithActions>
  );
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
