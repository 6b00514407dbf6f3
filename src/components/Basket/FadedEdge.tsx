import { View } from 'react-native';
import { createStyles, scale, useStyles, useTheme } from '../../theme';
import { GradientContainer } from '../UI/GradientContainer/GradientContainer';

/** Lets the rows of a list fade out where the list ends; the list leaves as much room after its last. */
export function FadedEdge() {
  const { edge } = useStyles(styles);
  const color = useTheme().theme.basket.contentBackgroundMiniBasket;
  return (
    <View style={edge}>
      <GradientContainer colors={[`${color}00`, color, color]} locations={[0, 0.6, 1]} />
    </View>
  );
}

export const FADED = scale(30);

const styles = createStyles(() => ({
  edge: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    height: FADED,
    pointerEvents: 'none',
  },
}));
