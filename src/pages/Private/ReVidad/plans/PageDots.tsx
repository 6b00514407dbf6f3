/*
 * Draws one dot for each page and announces the row to screen readers as a single image. Two
 * inputs work side by side: `page` sets the spoken label and the active colour, while `position`
 * drives the width and colour of the dots between pages without a new render.
 */
import { Animated, StyleSheet } from 'react-native';
import { useTranslation } from '../../../../texts';
import { Colors, scale, useTheme } from '../../../../theme';
import { getStepperContentByIndex } from '../../../../components/UI/Stepper/Stepper';

const { orange, tealGreen, yellow } = Colors.palette.primary;
/**
 * When the lookup finds no colour for a page, orange stands in.
 */
const ACTIVE_COLORS = [orange, tealGreen, yellow];

interface PageDotsProps {
  /** The number of pages. */
  length: number;
  /** The page that has arrived. */
  page: number;
  /** Where the pages stand; the dots follow the finger. */
  position: Animated.Value;
}

/** Tells which page is shown: its dot is the widest. */
export function PageDots({ length, page, position }: PageDotsProps) {
  const { t } = useTranslation();
  const { inactiveDotColor } = useTheme().theme.stepper;
  const activeColor = getStepperContentByIndex(page, ACTIVE_COLORS) ?? orange;
  return (
    <Animated.View
      accessible
      role="img"
      aria-label={t('accessibility.page', { page: page + 1, length })}
      style={styles.row}
    >
      {Array.from({ length }, (_, index) => {
        // Dot 1 gets [0, 1, 2]: at position 1 it is scale(20) wide, at 0.5 halfway between that
        // and scale(5), and at 0 or 2 back to scale(5). Clamping keeps dots further away at the
        // inactive value.
        const inputRange = [index - 1, index, index + 1];
        const follow = <Value extends number | string>(active: Value, inactive: Value) =>
          position.interpolate({
            inputRange,
            outputRange: [inactive, active, inactive] as number[] | string[],
            extrapolate: 'clamp',
          });
        return (
          <Animated.View
            key={index}
            style={[
              styles.dot,
              {
                width: follow(scale(20), scale(5)),
                backgroundColor: follow(activeColor, inactiveDotColor),
              },
            ]}
          />
        );
      })}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    bottom: scale(20),
    alignSelf: 'center',
    flexDirection: 'row',
    pointerEvents: 'none',
  },
  dot: { height: scale(5), marginHorizontal: scale(7), borderRadius: scale(5) },
});
