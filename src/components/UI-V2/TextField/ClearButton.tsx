/*
 * Draws a small cross that calls onPress and does nothing else, so the owner of the text must
 * empty it. Its spoken label is translated, and the cross takes the colour that search fields use
 * for their placeholder.
 */
import { Image, StyleSheet } from 'react-native';
import { CloseIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';
import { Touchable } from '../../UI/Controls/Touchable/Touchable';

/** The cross at the end of a search field that holds a text. */
export function ClearButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const tintColor = theme.V2.textField.search.placeholderColor;
  return (
    <Touchable label={t('accessibility.clear')} drawnSize={styles.picture} onPress={onPress}>
      <Image source={CloseIcon} resizeMode="contain" style={[styles.picture, { tintColor }]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({ picture: { width: scale(16), height: scale(16) } });
