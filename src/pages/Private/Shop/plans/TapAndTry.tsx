/*
 * Draws a short hint between two rows of arrows and fades it out over ten seconds from the moment
 * it is mounted. It is hidden from screen readers and keeps its place in the layout once it is
 * transparent, since only the opacity changes.
 */
import { useEffect, useState } from 'react';
import { Animated, Image, View } from 'react-native';
import { ArrowTap } from '../../../../assets';
import { nativeDriver } from '../../../../components/overlay/nativeDriver';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, mirrored, scale, useStyles } from '../../../../theme';
import { CARD_HEIGHT } from './ProductDetailsCard';

/** Invites to the first press on a card, and fades away. */
export function TapAndTry() {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // The initializer runs once, so the same animated value survives every render; a new one would
  // put the hint back to full strength.
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const fading = Animated.timing(opacity, { toValue: 0, duration: 10_000, ...nativeDriver });
    fading.start();
    // Stops the animation if the hint is unmounted before the ten seconds are over.
    return () => fading.stop();
  }, [opacity]);

  // One element is drawn on both sides of the text. The strengths serve as keys too, so they have
  // to differ.
  const arrows = (
    <View style={drawn.arrows}>
      {[0.1, 0.5, 1].map((strength) => (
        <Image
          key={strength}
          source={ArrowTap}
          resizeMode="contain"
          style={[drawn.arrow, mirrored, { opacity: strength }]}
        />
      ))}
    </View>
  );
  return (
    <Animated.View aria-hidden style={[drawn.hint, { opacity }]}>
      {arrows}
      <Typography
        type={TypographyType.L2}
        weight="Regular"
        uppercase
        numberOfLines={2}
        lineHeight={scale(12)}
        style={drawn.text}
      >
        {t('plans.cardInfo.price.tapAndTry')}
      </Typography>
      {arrows}
    </Animated.View>
  );
}

const styles = createStyles(({ optionList }) => ({
  hint: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(8),
    height: CARD_HEIGHT,
    paddingHorizontal: scale(8),
  },
  arrows: { flexDirection: 'row', gap: scale(9) },
  arrow: { width: scale(15), height: scale(10), tintColor: optionList.selected },
  text: { color: optionList.selected },
}));
