import { Image, StyleSheet, View } from 'react-native';
import { ButtonSize } from 'tavro_library';
import { NafathLogo1, OutlinePhone } from '../../../assets';
import { BottomSheetModal } from '../../../components/UI-V2/BottomSheetModal/BottomSheetModal';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { ListItem } from '../../../components/UI-V2/List/ListItem/ListItem';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';

interface ConfirmSimActivationModalProps {
  handleClose: () => void;
  onContinue: () => void;
}

/** Says what an activation needs before it begins; open for as long as it is drawn. */
export function ConfirmSimActivationModal({
  handleClose,
  onContinue,
}: ConfirmSimActivationModalProps) {
  const { t } = useTranslation();
  const { text } = useTheme().theme.V2;
  const title = t('simSelfActivation.confirmSimActivation.modal.title');
  const needs = [
    {
      id: 'registered',
      picture: <Image source={OutlinePhone} style={[styles.icon, { tintColor: text.primary }]} />,
      title: t('simSelfActivation.confirmSimActivation.modal.listItem.registeredNumber.title'),
      description: t(
        'simSelfActivation.confirmSimActivation.modal.listItem.registeredNumber.description',
      ),
    },
    {
      id: 'nafathApp',
      picture: <Image source={NafathLogo1} resizeMode="contain" style={styles.icon} />,
      title: t('simSelfActivation.confirmSimActivation.modal.listItem.nafathApp.title'),
      description: t('simSelfActivation.confirmSimActivation.modal.listItem.nafathApp.description'),
    },
  ];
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
          <TypographyV2 type={TypographyTypeV2.BodyL} style={styles.line}>
            {t('simSelfActivation.confirmSimActivation.modal.description')}
          </TypographyV2>
          {needs.map(({ picture, ...need }) => (
            <ListItem
              key={need.id}
              item={{ ...need, leftElement: picture, rightElement: <></> }}
              titleComponentProps={{ type: TypographyTypeV2.ButtonL }}
            />
          ))}
        </View>
      }
      footerElement={
        <ButtonV2
          title={t('simSelfActivation.confirmSimActivation.modal.button')}
          size={ButtonSize.Large}
          onPress={onContinue}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  line: { textAlign: 'center' },
  content: { marginVertical: scale(20) },
  icon: { width: scale(32), height: scale(32) },
});
