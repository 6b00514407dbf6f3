/*
 * Sets a label and its amount at the two ends of one line, for the footer and the confirmation
 * summary alike.
 */
import { StyleSheet, View } from 'react-native';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { scale } from '../../../../theme';

interface PriceRowProps {
  label: string;
  amount: string;
  color?: string | undefined;
  /** For what counts most. */
  isLarge?: boolean;
}

export const PriceRow = ({ label, amount, color, isLarge = false }: PriceRowProps) => (
  <View style={styles.row}>
    <Typography
      type={TypographyType.L2}
      uppercase
      align="left"
      numberOfLines={2}
      color={color}
      style={styles.label}
    >
      {label}
    </Typography>
    <Typography
      type={isLarge ? TypographyType.H5 : TypographyType.P2}
      bold
      align="right"
      color={color}
    >
      {amount}
    </Typography>
  </View>
);

/**
 * Only the label may shrink, so a long one wraps onto its second line while the amount keeps its
 * full width; React Native doesn't shrink items by default.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scale(8),
  },
  label: { flexShrink: 1 },
});
