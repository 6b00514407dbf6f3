import { type ReactNode } from 'react';
import { View } from 'react-native';
import { type Edge } from 'react-native-safe-area-context';
import { isRightToLeft } from '../../../platform/direction';
import { useTheme } from '../../../theme';
import { useInsets } from '../../UI-V2/InsetsContainer/useInsets';

/** For a screen that nothing above or below it keeps clear. */
export const ALL_EDGES: readonly Edge[] = ['top', 'right', 'bottom', 'left'];

interface SafeAreaProps {
  children?: ReactNode;
  /** The edges on which the content keeps clear of notches and rounded corners. */
  insets?: readonly Edge[];
  /** Background of the whole screen. */
  color?: string;
}

/** The outer container of a screen. */
export function SafeArea({ children, insets = ['right', 'left'], color }: SafeAreaProps) {
  const { theme } = useTheme();
  const device = useInsets();
  const keepClear = (edge: Edge) => (insets.includes(edge) ? device[edge] : 0);
  // A notch stays on its side of the phone, whichever way the lines run.
  const [start, end] = isRightToLeft()
    ? (['right', 'left'] as const)
    : (['left', 'right'] as const);
  return (
    <View
      style={{
        flex: 1,
        backgroundColor: color ?? theme.background,
        paddingTop: keepClear('top'),
        paddingBottom: keepClear('bottom'),
        paddingStart: keepClear(start),
        paddingEnd: keepClear(end),
      }}
    >
      {children}
    </View>
  );
}
