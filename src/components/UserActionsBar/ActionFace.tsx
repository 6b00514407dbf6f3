import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Metrics, scale } from '../../theme';
import { Typography, TypographyType } from '../UI/Typography/Typography';

interface ActionFaceProps {
  label: string;
  /** The control above the label. */
  children: ReactNode;
}

/** What an action in the row looks like. */
export const ActionFace = ({ label, children }: ActionFaceProps) => (
  <>
    <View aria-hidden style={styles.control}>
      {children}
    </View>
    <Typography type={TypographyType.L2} bold uppercase numberOfLines={1} style={styles.label}>
      {label}
    </Typography>
  </>
);

const styles = StyleSheet.create({
  control: {
    alignItems: 'center',
    justifyContent: 'center',
    height: scale(36),
    pointerEvents: 'none',
  },
  label: { maxWidth: Metrics.screen.width / 4 },
});

/** Where the actions stand. */
export const actionsLayout = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-evenly' },
  action: { alignItems: 'center', minWidth: 44, minHeight: 44 },
  more: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    // Beside the other actions' pictures, not their labels.
    marginBottom: scale(14),
  },
});
