import { View } from 'react-native';
import { createStyles, Metrics, scale, useStyles } from '../../../theme';

/** A faint line across the screen. */
export const Divider = () => <View style={useStyles(styles).line} />;

const styles = createStyles((theme) => ({
  line: {
    width: Metrics.screen.width - scale(60),
    height: scale(1),
    alignSelf: 'center',
    backgroundColor: theme.divider,
    opacity: 0.2,
  },
}));
