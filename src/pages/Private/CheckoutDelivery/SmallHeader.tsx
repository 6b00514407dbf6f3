import { scale } from '../../../theme';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';

/** The title of a part of the delivery panel. */
export const SmallHeader = ({ children }: { children: string }) => (
  <Typography type={TypographyType.L2} size={scale(12)} bold uppercase role="heading" align="left">
    {children}
  </Typography>
);
