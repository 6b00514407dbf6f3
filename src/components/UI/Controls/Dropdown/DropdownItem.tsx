/*
 * Draws one option as a row to press and hands its own text back through `selectItem`. It knows
 * neither the list nor the current choice, so the parent decides what a press changes.
 */
import { StyleSheet } from 'react-native';
import { scale, useTheme } from '../../../../theme';
import { Typography, TypographyType } from '../../Typography/Typography';
import { Touchable } from '../Touchable/Touchable';

interface DropdownItemProps {
  item: string;
  /**
   * Gets the shown text and nothing else, so the owner can't tell two options with equal text
   * apart.
   */
  selectItem: (item: string) => void;
}

/** One line of a list to choose from. */
export function DropdownItem({ item, selectItem }: DropdownItemProps) {
  const { theme } = useTheme();
  return (
    <Touchable label={item} onPress={() => selectItem(item)} style={styles.row}>
      <Typography
        type={TypographyType.P1}
        bold
        align="left"
        letterSpacing={scale(0.5)}
        color={theme.headerTitle.text}
      >
        {item}
      </Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { justifyContent: 'center', height: scale(45), paddingHorizontal: scale(20) },
});
