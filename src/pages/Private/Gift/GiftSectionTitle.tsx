import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { scale, useTheme } from '../../../theme';

export const GiftSectionTitle = ({ children }: { children: string }) => (
  <Typography
    type={TypographyType.H5}
    role="heading"
    aria-level={2}
    bold
    uppercase
    align="left"
    size={scale(14)}
    color={useTheme().theme.text.altGrey}
  >
    {children}
  </Typography>
);
