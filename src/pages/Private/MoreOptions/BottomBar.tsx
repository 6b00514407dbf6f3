import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { createStyles, scale, useStyles } from '../../../theme';

/** The buttons at the foot of a page, whose content scrolls above them. */
export function BottomBar({ children }: { children: ReactNode }) {
  const { bottom } = useInsets();
  return (
    <View style={[useStyles(styles).bar, { paddingBottom: bottom + scale(10) }]}>{children}</View>
  );
}

const styles = createStyles(({ serviceManaging: { manageList } }) => ({
  bar: { paddingTop: scale(10), backgroundColor: manageList.submitButtonContainer },
}));
