import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { scale, useTheme } from '../../../theme';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';

export type BadgeVariant = 'default' | 'new' | 'removed' | 'success' | 'disabled' | 'information';

interface BadgeV2Props {
  value?: string | undefined;
  /** The set of colours. */
  variant?: BadgeVariant;
  /** Filled, or with a border only. */
  badgeType?: 'primary' | 'outline';
  textType?: TypographyTypeV2;
}

/** A number, a price or a short word in a pill. */
export function BadgeV2({
  value,
  variant = 'default',
  badgeType = 'primary',
  textType = TypographyTypeV2.Navigation,
}: BadgeV2Props) {
  const { badge } = useTheme().theme.V2;
  // A single digit stands in a circle, however large its letters are.
  const minWidth = scale(24) * Math.max(1, useWindowDimensions().fontScale);
  const { backgroundColor, textColor } = badge[badgeType][variant];
  const border = badgeType === 'outline' && [
    styles.outline,
    { borderColor: badge.outline[variant].borderColor },
  ];
  return (
    <View style={[styles.pill, { minWidth, backgroundColor }, border]}>
      <TypographyV2 type={textType} style={{ color: textColor }}>
        {value}
      </TypographyV2>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: scale(24),
    paddingHorizontal: scale(8),
    borderRadius: scale(100),
  },
  outline: { borderWidth: scale(1) },
});
