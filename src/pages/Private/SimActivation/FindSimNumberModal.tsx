/*
 * Puts a helper picture with a centred heading and explanation inside ActivationSheet, with every
 * text taken from the translations. It keeps no state of its own: SimSelfActivation mounts it
 * while its flag is set and unmounts it through handleClose.
 */
import { Image, StyleSheet } from 'react-native';
import { SimSelfActivationHelperImage } from '../../../assets';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { ActivationSheet } from './ActivationSheet';

/** Shows where a SIM card has its serial number. */
export function FindSimNumberModal({ handleClose }: { handleClose: () => void }) {
  const { t } = useTranslation();
  // The sheet's button and its close action share handleClose, so the parent can't tell them apart
  // and doesn't need to: both only end the reading.
  return (
    <ActivationSheet
      title={t('simSelfActivation.findSimNumber.modal.title')}
      button={t('simSelfActivation.findSimNumber.modal.button')}
      onPress={handleClose}
      handleClose={handleClose}
    >
      <Image source={SimSelfActivationHelperImage} resizeMode="contain" style={styles.picture} />
      <TypographyV2 type={TypographyTypeV2.H3} style={styles.line}>
        {t('simSelfActivation.findSimNumber.modal.contentTitle')}
      </TypographyV2>
      <TypographyV2 type={TypographyTypeV2.BodyL} style={styles.line}>
        {t('simSelfActivation.findSimNumber.modal.description')}
      </TypographyV2>
    </ActivationSheet>
  );
}

const styles = StyleSheet.create({
  line: { textAlign: 'center' },
  picture: { width: '100%', height: scale(200) },
});
