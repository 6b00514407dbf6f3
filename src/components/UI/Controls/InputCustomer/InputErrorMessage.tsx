import { type ComponentProps } from 'react';
import { scale, useTheme } from '../../../../theme';
import { Typography, TypographyType } from '../../Typography/Typography';

/** The text below a field of the customer forms that says what is wrong. */
export function InputErrorMessage({ style, ...props }: ComponentProps<typeof Typography>) {
  const { theme } = useTheme();
  return (
    <Typography
      role="alert"
      accessibilityLiveRegion="polite"
      type={TypographyType.P2}
      size={scale(14)}
      numberOfLines={2}
      align="left"
      color={theme.text.error}
      style={[{ marginTop: scale(5), marginHorizontal: scale(5) }, style]}
      {...props}
    />
  );
}
