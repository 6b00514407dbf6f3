/*
 * Draws one pressable choice: a label and, where there is one, an amount in a pill. The chip
 * doesn't hold whether it is selected; it reports its id on a press, and the owner answers with a
 * new isSelected. Selection swaps the colours of the border, background, texts and pill but leaves
 * the sizes alone.
 */
import { View } from 'react-native';
import { createStyles, scale, useStyles } from '../../../theme';
import { Touchable } from '../../UI/Controls/Touchable/Touchable';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';

export interface ChipProps {
  /**
   * Handed back through onClick, so one handler can serve a whole list of chips.
   */
  id: string;
  label: string;
  /** An amount in a pill after the label. */
  description?: string | undefined;
  /**
   * Left out, it counts as false, and the chip is drawn and announced as not selected.
   */
  isSelected?: boolean;
  onClick?: (id: string) => void;
}

/** One of several choices. */
export function Chip({ id, label, description, isSelected = false, onClick }: ChipProps) {
  const { chip, selectedChip, text, selectedText, amount, selectedAmount } = useStyles(styles);
  // Shared by label and amount, so both change colour together. An empty description draws no
  // pill, while the text '0' does get one.
  const textStyle = isSelected ? selectedText : text;
  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      label={undefined}
      onPress={() => onClick?.(id)}
      drawnSize={{ width: scale(44), height: HEIGHT }}
      style={[chip, isSelected && selectedChip]}
    >
      <TypographyV2 type={TypographyTypeV2.BodyM} style={textStyle}>
        {label}
      </TypographyV2>
      {description ? (
        <View style={[amount, isSelected && selectedAmount]}>
          <TypographyV2 type={TypographyTypeV2.BodyL} style={textStyle}>
            {description}
          </TypographyV2>
        </View>
      ) : null}
    </Touchable>
  );
}

/**
 * Used both as the style's minHeight and in the drawnSize given to Touchable; the two must stay
 * equal for Touchable to be told the height that is drawn.
 */
const HEIGHT = scale(32);

const styles = createStyles(({ V2: { chip } }) => ({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(8),
    minHeight: HEIGHT,
    marginEnd: scale(8),
    paddingHorizontal: scale(12),
    borderWidth: scale(1),
    borderRadius: scale(100),
    borderColor: chip.borderColor,
    backgroundColor: chip.backgroundColor,
  },
  selectedChip: {
    borderColor: chip.activeBorderColor,
    backgroundColor: chip.activeBackgroundColor,
  },
  text: { color: chip.textColor },
  selectedText: { color: chip.activeTextColor },
  amount: {
    paddingHorizontal: scale(8),
    borderRadius: scale(100),
    backgroundColor: chip.amountColor,
  },
  selectedAmount: { backgroundColor: chip.activeAmountColor },
}));
