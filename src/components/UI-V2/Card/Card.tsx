/*
 * Draws a bordered box with an optional icon, a title, an optional description and a badge in its
 * corner. The size picks one of four layouts, which set direction, padding and gaps, while the
 * theme gives the colours. The badge is placed over the box and not in its flow, so it does not
 * move the icon or the texts.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { createStyles, scale, useStyles } from '../../../theme';
import { BadgeV2, type BadgeVariant } from '../Badge/Badge';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';

export type CardSize = 'small' | 'medium' | 'large' | 'xl';

interface CardV2Props {
  title: string;
  /**
   * An empty text draws nothing, and the same goes for badgeValue; '0' is not empty, so it does
   * draw its badge.
   */
  description?: string;
  icon?: ReactNode;
  /** Stands in the corner. */
  badgeValue?: string;
  badgeVariant?: BadgeVariant;
  size?: CardSize;
}

/** A title with what belongs to it, in one of four layouts. */
export function CardV2({
  title,
  description,
  icon,
  badgeValue,
  badgeVariant,
  size = 'medium',
}: CardV2Props) {
  const { card, badge, descriptionText } = useStyles(styles);
  // Medium and large are columns and centre their texts; small and xl are rows and keep the
  // default alignment.
  const textAlign = size === 'medium' || size === 'large' ? 'center' : undefined;
  return (
    <View style={[card, layouts[size]]}>
      {icon}
      {badgeValue ? (
        <View style={badge}>
          <BadgeV2 value={badgeValue} variant={badgeVariant} />
        </View>
      ) : null}
      <View style={layouts.texts}>
        <TypographyV2 type={TypographyTypeV2.ButtonM} style={{ textAlign }}>
          {title}
        </TypographyV2>
        {description ? (
          <TypographyV2 type={TypographyTypeV2.BodyM} style={[descriptionText, { textAlign }]}>
            {description}
          </TypographyV2>
        ) : null}
      </View>
    </View>
  );
}

/**
 * Takes unscaled numbers: ('column', 24, 16, 8) gives 24 above and below, 16 at the sides and 8
 * between icon and texts.
 */
const layout = (
  flexDirection: ViewStyle['flexDirection'],
  vertical: number,
  horizontal: number,
  gap: number,
): ViewStyle => ({
  flexDirection,
  alignItems: 'center',
  gap: scale(gap),
  paddingVertical: scale(vertical),
  paddingHorizontal: scale(horizontal),
});

const layouts = StyleSheet.create({
  small: layout('row', 16, 12, 12),
  medium: layout('column', 16, 16, 16),
  large: { ...layout('column', 24, 16, 8), justifyContent: 'center' },
  xl: layout('row', 16, 16, 16),
  texts: { flexGrow: 1, flexShrink: 1, justifyContent: 'center' },
});

/**
 * The badge hangs on the end edge, which follows the reading direction, so it stands on the left
 * in a right-to-left layout.
 */
const styles = createStyles(({ V2 }) => ({
  card: {
    borderWidth: scale(1),
    borderRadius: scale(12),
    borderColor: V2.border.secondary,
    backgroundColor: V2.background.container.primary,
  },
  badge: { position: 'absolute', top: scale(16), end: scale(16) },
  descriptionText: { color: V2.text.secondary },
}));
