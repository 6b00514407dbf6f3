/*
 * Lays a round bubble over whatever it wraps and shows a short text or a spinner in it. The
 * variant chooses the diameter and the theme's colours, a selection replaces the background and
 * text colours, and `align` decides both where the bubble sits and how much room the wrapper keeps
 * beside the content.
 */
import { type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslation } from '../../../texts';
import { Colors, scale, useTheme } from '../../../theme';
import { Typography, TypographyType } from '../Typography/Typography';

/**
 * The values are also the keys of `DIAMETERS` and of the theme's border, background and text
 * colours, so a new variant needs an entry in each of them.
 */
export enum BadgeVariants {
  primary = 'primary',
  secondary = 'secondary',
  tertiary = 'tertiary',
  quaternary = 'quaternary',
  error = 'error',
}

/**
 * Unscaled; whoever draws with these has to apply `scale`, as `Badge` does.
 */
const DIAMETERS: Record<BadgeVariants, number> = {
  primary: 24,
  secondary: 24,
  tertiary: 20,
  quaternary: 13,
  error: 24,
};

/** The bubble's diameter in the design's units. */
const baseBubbleSize = (variant: BadgeVariants) => DIAMETERS[variant];

interface BadgeProps {
  /** What the bubble shows. */
  info?: string | number | undefined;
  /** What the badge decorates. */
  children?: ReactNode;
  variant?: BadgeVariants;
  /** Where the bubble sits. */
  align?: 'start' | 'above-start' | 'end' | 'above-end';
  /** Shows that the number is being loaded. */
  isLoading?: boolean;
  /** Draws the bubble in the colours of a selection. */
  isClicked?: boolean;
}

/** A small bubble over the corner of what it decorates. */
export function Badge({
  info,
  children,
  variant = BadgeVariants.primary,
  align,
  isLoading = false,
  isClicked = false,
}: BadgeProps) {
  const { badge, checkout } = useTheme().theme;
  const { t } = useTranslation();
  // The smallest bubble, 13 across, also sits 5 lower and takes a text size of 10 instead of 12.
  const isTiny = variant === BadgeVariants.quaternary;
  // Scaled once and then used for width, height and, halved, for the radius, which keeps the
  // bubble a circle: 24 units give a radius of 12.
  const diameter = scale(baseBubbleSize(variant));
  // The order of the bubble's styles matters. The `top` of the variant comes first, so that the
  // `above-` places can replace it with their own; `start` and `end` set no `top` and keep it.
  // Without `align` neither list contributes anything.
  return (
    <View style={[styles.container, align && containers[align]]}>
      {children}
      <View
        style={[
          styles.bubble,
          { top: scale(isTiny ? 5 : 0) },
          align && places[align],
          {
            width: diameter,
            height: diameter,
            borderRadius: diameter / 2,
            borderColor: badge.border[variant],
            backgroundColor: isClicked ? checkout.selectedSimCard : badge.background[variant],
          },
        ]}
      >
        {isLoading ? (
          <ActivityIndicator size="small" aria-label={t('accessibility.loading')} />
        ) : (
          <Typography
            type={TypographyType.L1}
            weight="Medium"
            uppercase
            allowFontScaling={false}
            numberOfLines={1}
            size={scale(isTiny ? 10 : 12)}
            lineHeight={scale(isTiny ? 12 : 14)}
            // The yellow of a selection is the same in both modes.
            color={isClicked ? Colors.palette.grey.darkGrey : badge.text[variant]}
          >
            {info}
          </Typography>
        )}
      </View>
    </View>
  );
}

/**
 * The bubble is positioned absolutely and takes up no room, so the container's padding at the top
 * is what keeps space for it above the content.
 */
const styles = StyleSheet.create({
  container: { alignSelf: 'center', justifyContent: 'flex-end', paddingTop: scale(15) },
  bubble: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
  },
});

/**
 * Widens the container on the bubble's side, so that it overlaps the content's corner and not its
 * middle. The `above-` places have no entry here, and the undefined they yield is ignored as a
 * style.
 */
const containers: Partial<Record<NonNullable<BadgeProps['align']>, ViewStyle>> = {
  start: { paddingStart: scale(15) },
  end: { paddingEnd: scale(15) },
};

/**
 * Start and end follow the direction of the layout, so these places are mirrored where it runs
 * from right to left. Unlike the paddings above, each alignment must have an entry.
 */
const places: Record<NonNullable<BadgeProps['align']>, ViewStyle> = {
  start: { start: 0 },
  end: { end: 0 },
  'above-start': { top: scale(20), end: scale(10) },
  'above-end': { top: scale(2), start: scale(25) },
};
