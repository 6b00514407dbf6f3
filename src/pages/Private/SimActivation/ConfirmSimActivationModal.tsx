/*
 * Fills an ActivationSheet with a short explanation and a list of the two things a user needs for
 * an activation. It decides nothing itself: the button of the sheet calls onContinue, closing
 * calls handleClose, and the parent acts on either. The texts come from the translations and the
 * tint of one picture from the theme, so the list is built anew on each render.
 */
import { Image, StyleSheet, View } from 'react-native';
import { NafathLogo1, OutlinePhone } from '../../../assets';
import { ListItem } from '../../../components/UI-V2/List/ListItem/ListItem';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';
import { ActivationSheet } from './ActivationSheet';

interface ConfirmSimActivationModalProps {
  handleClose: () => void;
  onContinue: () => void;
}

/** Says what an activation needs before it begins. */
export function ConfirmSimActivationModal({
  handleClose,
  onContinue,
}: ConfirmSimActivationModalProps) {
  const { t } = useTranslation();
  const { text } = useTheme().theme.V2;
  // The id is both the key of the row and part of the item, since only the picture is taken out
  // before the rest is spread. The first picture is tinted with the text colour of the theme,
  // which is known only while rendering and so can't stand in the static styles; the second keeps
  // its own colours.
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
    <ActivationSheet
      title={t('simSelfActivation.confirmSimActivation.modal.title')}
      button={t('simSelfActivation.confirmSimActivation.modal.button')}
      onPress={onContinue}
      handleClose={handleClose}
    >
      <TypographyV2 type={TypographyTypeV2.BodyL} style={styles.line}>
        {t('simSelfActivation.confirmSimActivation.modal.description')}
      </TypographyV2>
      <View>
        {needs.map(({ picture, ...need }) => (
          <ListItem
            key={need.id}
            item={{ ...need, leftElement: picture, rightElement: <></> }}
            titleComponentProps={{ type: TypographyTypeV2.ButtonL }}
          />
        ))}
      </View>
    </ActivationSheet>
  );
}

const styles = StyleSheet.create({
  line: { textAlign: 'center' },
  icon: { width: scale(32), height: scale(32) },
});
