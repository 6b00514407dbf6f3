/*
 * Draws a small icon that copies the given text when pressed. The text is also part of the
 * button's accessible label, so a screen reader can say what would be copied.
 */
import { Image, StyleSheet } from 'react-native';
import { CopyIconV2 } from '../../../assets';
import { copyText } from '../../../platform/clipboard/copyText';
import { useTranslation } from '../../../texts';
import { ColorsV2, scale } from '../../../theme';
import { Touchable } from '../../UI/Controls/Touchable/Touchable';

/** Stands beside a text that people take elsewhere, such as the number of an order. */
export function ClipboardButton({ textToCopy }: { textToCopy: string }) {
  const { t } = useTranslation();
  return (
    <Touchable
      label={t('accessibility.copyText', { text: textToCopy })}
      hitSlop={scale(14)}
      onPress={() => void copyText(textToCopy)}
    >
      <Image source={CopyIconV2} resizeMode="contain" style={styles.icon} />
    </Touchable>
  );
}

/**
 * The icon measures scale(16) and hitSlop adds scale(14) on each side, so about 16 + 14 + 14 = 44
 * scaled units can be pressed.
 */
const styles = StyleSheet.create({
  icon: { width: scale(16), height: scale(16), tintColor: ColorsV2.orange[500] },
});
