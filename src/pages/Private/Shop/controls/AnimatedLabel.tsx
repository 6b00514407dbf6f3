/*
 * Draws a button whose text folds away and leaves the icon. One animated value runs from 0 to 1
 * after the component mounts, and the widths of the text and the gaps, and for an inverted label
 * the opacity of the ground, are derived from it. They therefore shrink in step and reach zero
 * together.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, View } from 'react-native';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { createStyles, scale, useStyles } from '../../../../theme';

interface AnimatedLabelProps {
  text: string;
  /** Stays when the text has folded away. */
  icon: ReactNode;
  /** Of the text, in the design's units. */
  width: number;
  action?: (() => void) | undefined;
  /** Sets the text before the icon, and takes the ground away together with the text. */
  inverted?: boolean;
}

/**
 * Size of the button after folding, in the design's units, which Touchable is told in place of the
 * wider first state.
 */
const FOLDED_SIZE = 36;

/** A small button that says what it does for three seconds, and is an icon from then on. */
export function AnimatedLabel({ text, icon, width, action, inverted = false }: AnimatedLabelProps) {
  const drawn = useStyles(styles);
  // Kept in state so that the same value survives later renders. A new text or width does not
  // unfold the label again.
  const [progress] = useState(() => new Animated.Value(0));
  // Starts once per mount and is stopped on unmount. The native driver is off because it cannot
  // animate widths.
  useEffect(() => {
    const fold = Animated.timing(progress, {
      toValue: 1,
      delay: 3000,
      duration: 300,
      useNativeDriver: false,
    });
    fold.start();
    return () => fold.stop();
  }, [progress]);

  // Maps the progress to a size that ends at 0: from a start of 55, progress 0.5 gives 27.5 and
  // progress 1 gives 0.
  const goFrom = (start: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [start, 0] });
  const outerSpace = <Animated.View style={{ width: goFrom(scale(5)) }} />;
  // The keys let React recognise the parts in either order. Reversing makes a new array and leaves
  // this one as it is.
  const parts = [
    <View key="icon">{icon}</View>,
    <Animated.View key="space" style={{ width: goFrom(scale(10)) }} />,
    <Animated.View key="text" style={[drawn.text, { width: goFrom(scale(width)) }]}>
      <Typography
        type={TypographyType.L4}
        weight="ExtraBold"
        uppercase
        align="left"
        numberOfLines={1}
        letterSpacing={scale(0.5)}
      >
        {text}
      </Typography>
    </Animated.View>,
  ];

  // The label keeps the button's name for screen readers after the text has shrunk to no width.
  return (
    <Touchable
      label={text}
      onPress={action}
      drawnSize={{ width: scale(FOLDED_SIZE), height: scale(FOLDED_SIZE) }}
    >
      <View style={drawn.label}>
        <Animated.View style={[drawn.ground, inverted && { opacity: goFrom(1) }]} />
        {outerSpace}
        {inverted ? parts.toReversed() : parts}
        {outerSpace}
      </View>
    </Touchable>
  );
}

const styles = createStyles((theme) => ({
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: scale(5.5),
    borderRadius: scale(20),
    overflow: 'hidden',
  },
  ground: {
    position: 'absolute',
    top: 0,
    start: 0,
    width: '150%',
    height: '150%',
    backgroundColor: theme.text.veryLightGrey,
  },
  text: { overflow: 'hidden' },
}));
