import { View } from 'react-native';
import { createStyles, Metrics, scale, ThemeMode, useStyles } from '../../../theme';

/** A faint line across the screen. */
export const Divider = () => <View style={useStyles(styles).line} />;

const styles = createStyles((theme) => ({
  line: {
    width: Metrics.screen.width - scale(60),
    height: scale(1),
    alignSelf: 'center',
    backgroundColor: theme.divider,
    // The light mode's colour is translucent itself; fainter still, nobody would see it.
    opacity: theme.mode === ThemeMode.DARK ? 0.2 : 1,
  },
}));
