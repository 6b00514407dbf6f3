import { Image, StyleSheet, View } from 'react-native';
import { ButtonSize } from 'tavro_library';
import { SimSelfActivationHelperImage } from '../../../assets';
import { BottomSheetModal } from '../../../components/UI-V2/BottomSheetModal/BottomSheetModal';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

/** Shows where a SIM card has its serial number; open for as long as it is drawn. */
export function FindSimNumberModal({ handleClose }: { handleClose: () => void }) {
  const { t } = useTranslation();
  const title = t('simSelfActivation.findSimNumber.modal.title');
  return (
    <BottomSheetModal
      visible
      onClose={handleClose}
      accessibilityLabel={title}
      headerElement={
        <TypographyV2 type={TypographyTypeV2.ButtonL} role="heading" style={styles.line}>
          {title}
        </TypographyV2>
      }
      middleElement={
        <View style={styles.content}>
          <Image
            source={SimSelfActivationHelperImage}
            resizeMode="contain"
            style={styles.picture}
          />
          <TypographyV2 type={TypographyTypeV2.H3} style={styles.line}>
            {t('simSelfActivation.findSimNumber.modal.contentTitle')}
          </TypographyV2>
          <TypographyV2 type={TypographyTypeV2.BodyL} style={styles.line}>
            {t('simSelfActivation.findSimNumber.modal.description')}
          </TypographyV2>
        </View>
      }
      footerElement={
        <ButtonV2
          title={t('simSelfActivation.findSimNumber.modal.button')}
          size={ButtonSize.Large}
          onPress={handleClose}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  line: { textAlign: 'center' },
  content: { gap: scale(12), marginVertical: scale(20) },
  picture: { width: '100%', height: scale(200) },
});
