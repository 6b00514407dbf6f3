import { type ReactNode } from 'react';
import { View } from 'react-native';
import { createStyles, scale, useStyles } from '../../theme';
import { Typography, TypographyType } from '../UI/Typography/Typography';

interface ErrorCardProps {
  /** What is wrong with what it holds; without one nothing is. */
  message: string | undefined;
  color: string;
  children: ReactNode;
}

/** Frames what it holds as long as something is wrong with it. */
export function ErrorCard({ message, color, children }: ErrorCardProps) {
  const drawn = useStyles(styles);
  return (
    <View style={message && [drawn.frame, { borderColor: color, backgroundColor: color }]}>
      <View style={message && drawn.content}>{children}</View>
      {message && (
        <Typography type={TypographyType.L0} bold align="left" style={drawn.message}>
          {message}
        </Typography>
      )}
    </View>
  );
}

const styles = createStyles(({ basket }) => ({
  frame: { borderWidth: 1, borderRadius: scale(8), overflow: 'hidden' },
  // The products' own ground lets what is below it shine through.
  content: { borderRadius: scale(8), backgroundColor: basket.contentBackgroundMiniBasket },
  message: { paddingHorizontal: scale(12), paddingVertical: scale(9) },
}));
