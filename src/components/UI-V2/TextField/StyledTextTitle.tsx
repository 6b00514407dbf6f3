import { type ComponentProps } from 'react';
import { scale, useTheme } from '../../../theme';
import { Typography } from '../../UI/Typography/Typography';

/** The small title inside a field, above what was typed or chosen. */
export function StyledTextTitle(props: ComponentProps<typeof Typography>) {
  const { theme } = useTheme();
  return (
    <Typography
      size={scale(12)}
      lineHeight={scale(12)}
      uppercase
      align="left"
      numberOfLines={1}
      color={theme.V2.textField.search.placeholderColor}
      {...props}
    />
  );
}
