/*
 * Draws a row of cells for a code whose text is held by the caller. CodeCells takes the input and
 * calls back for each cell with its index and content; the border colour of that cell is then
 * chosen from the state of the whole field and the length of the code. The choice runs from the
 * state to a variant, from there to a key of the theme, and so to a colour.
 */
import { View } from 'react-native';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import { CodeCells } from '../../UI/CodeField/CodeCells';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';

/**
 * Each variant needs an entry in borders, through which its colour is found.
 */
enum CellVariants {
  ERROR = 'error',
  DISABLED = 'disabled',
  FOCUSED = 'focused',
  REGULAR = 'regular',
}

interface CodeFieldV2Props {
  numOfDigits: number;
  /** The code as its owner holds it. */
  value: string;
  /** Every change of the code. */
  handleChange: (code: string) => void;
  hasError?: boolean;
  disabled?: boolean;
}

/** The code field of the second generation. */
export function CodeFieldV2({
  numOfDigits,
  value,
  handleChange,
  hasError = false,
  disabled = false,
}: CodeFieldV2Props) {
  const { codeField } = useTheme().theme.V2.otp;
  const { row, cell, closed } = useStyles(styles);
  return (
    <CodeCells
      value={value}
      onChange={handleChange}
      cellCount={numOfDigits}
      disabled={disabled}
      style={row}
    >
      {({ index, content }) => {
        // Marks the last digit typed while the code is incomplete. With four cells, '12' marks
        // index 1, '1234' marks none since 4 is not less than 4, and '' marks none since no index
        // is -1.
        const isLastFilled = index === value.length - 1 && value.length < numOfDigits;
        const variant = getVariant({ hasError, disabled, isLastFilled });
        return (
          <View style={[cell, disabled && closed, { borderColor: codeField[borders[variant]] }]}>
            <TypographyV2 type={TypographyTypeV2.H2}>{content}</TypographyV2>
          </View>
        );
      }}
    </CodeCells>
  );
}

interface CellState {
  hasError: boolean;
  disabled: boolean;
  isLastFilled: boolean;
}

/**
 * The order decides when states meet: a disabled field in error gets the error border, though it
 * keeps the disabled background, which is applied apart from the variant.
 */
function getVariant({ hasError, disabled, isLastFilled }: CellState) {
  if (hasError) return CellVariants.ERROR;
  if (disabled) return CellVariants.DISABLED;
  return isLastFilled ? CellVariants.FOCUSED : CellVariants.REGULAR;
}

/**
 * The const assertion keeps the values as literal keys, so that looking them up in the theme's
 * codeField is type-checked.
 */
const borders = {
  [CellVariants.ERROR]: 'borderColorError',
  [CellVariants.DISABLED]: 'borderColorDisabled',
  [CellVariants.FOCUSED]: 'borderColorFocused',
  [CellVariants.REGULAR]: 'borderColorDefault',
} as const;

const styles = createStyles(({ V2 }) => ({
  row: { alignSelf: 'center', gap: scale(12) },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(48),
    height: scale(56),
    borderWidth: scale(1),
    borderRadius: scale(8),
  },
  closed: { backgroundColor: V2.background.container.primary },
}));
