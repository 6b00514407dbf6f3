/*
 * Draws one row of the country list as a radio option, with flag, name and calling code. The row
 * is a single touch target whose label joins the name and the code, as in "Germany +49". It holds
 * no state: the caller decides which row is selected and what a press does.
 */
import { Image } from 'react-native';
import { type CountryCode } from 'tavro_library';
import { isRightToLeft } from '../../../../platform/direction';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { Typography, TypographyType } from '../../Typography/Typography';
import { DROPDOWN_ROW_HEIGHT } from '../AutoComplete/Dropdown';
import { Touchable } from '../Touchable/Touchable';
import { getCallingCode } from './countries';

interface CountryItemProps {
  country: CountryCode;
  /**
   * Sets both the spoken checked state and the background, so the two cannot disagree.
   */
  isSelected: boolean;
  onPress: () => void;
}

/** A country of the list: flag, name and calling code. */
export function CountryItem({ country, isSelected, onPress }: CountryItemProps) {
  const { theme } = useTheme();
  const { row, selected, flag, name } = useStyles(styles);
  // getCallingCode gives bare digits, such as 49; the plus is added once for the label and the
  // visible text.
  const code = `+${getCallingCode(country)}`;
  return (
    <Touchable
      label={`${country.name} ${code}`}
      role="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[row, isSelected && selected]}
    >
      <Image source={{ uri: country.flag }} resizeMode="contain" style={flag} />
      <Typography
        type={TypographyType.P1}
        lineHeight={scale(24)}
        letterSpacing={scale(0.5)}
        numberOfLines={1}
        align="left"
        color={theme.input.dropdown.title}
        style={name}
      >
        {country.name}
      </Typography>
      <Typography
        type={TypographyType.P3}
        lineHeight={scale(24)}
        letterSpacing={scale(0.5)}
        color={theme.input.dropdown.title}
      >
        {code}
      </Typography>
    </Touchable>
  );
}

/**
 * The height is the Dropdown's own constant, so row and list go by one figure. Only the name may
 * shrink: a long one is cut to its single line while flag and code keep their width.
 */
const styles = createStyles(({ input }) => ({
  // The names are English, and are read from the left in Arabic too.
  row: {
    flexDirection: isRightToLeft() ? 'row-reverse' : 'row',
    alignItems: 'center',
    gap: scale(8),
    height: DROPDOWN_ROW_HEIGHT,
    paddingHorizontal: scale(15),
    backgroundColor: input.dropdown.background,
  },
  selected: { backgroundColor: input.dropdown.selected },
  flag: { width: scale(25), height: scale(17) },
  name: { flexShrink: 1 },
}));
