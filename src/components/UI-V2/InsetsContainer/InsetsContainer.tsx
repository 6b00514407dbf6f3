import { type ReactNode } from 'react';
import { View } from 'react-native';
import { createStyles, useStyles } from '../../../theme';
import { useInsets } from './useInsets';

interface InsetsContainerProps {
  children?: ReactNode;
  /** Fills the strip below the content, so that a bar at its end runs down to the screen's edge. */
  insetsBackgroundColors?: { bottom?: string | undefined } | undefined;
}

/** The frame of a screen: its ground, and room for the status bar and the home indicator. */
export function InsetsContainer({ children, insetsBackgroundColors }: InsetsContainerProps) {
  const { top, bottom } = useInsets();
  const { page } = useStyles(styles);
  const backgroundColor = insetsBackgroundColors?.bottom;
  return (
    <View style={[page, { paddingTop: top, paddingBottom: backgroundColor ? 0 : bottom }]}>
      {children}
      {backgroundColor ? <View style={{ height: bottom, backgroundColor }} /> : null}
    </View>
  );
}

const styles = createStyles(({ V2 }) => ({
  page: { flex: 1, backgroundColor: V2.background.surface.primary },
}));
