import { StyleSheet, View } from 'react-native';
import { mirrored, scale, useTheme } from '../../../theme';
import { Icon } from '../Icon/Icon';
import { Typography, TypographyType } from '../Typography/Typography';
import { getHistoryItemColor, getHistoryLook, getIconName } from './historyLooks';

export interface SummaryItemProps {
  /** What was used or paid, as the history codes it. */
  type: string;
  value: number | string;
  /** The unit of the value. */
  label: string;
  /** Leaves room for the background of the selected card. */
  canBeSelected?: boolean;
}

/** More digits than this don't fit a card in the large type. */
const LARGE_DIGITS = 4;

/** One total of a history, above its unit and its picture. */
export function SummaryItem({ type, value, label, canBeSelected = true }: SummaryItemProps) {
  const { theme } = useTheme();
  const { unitText, unitIcon, text } = theme.history.summary;
  const { isDirected, isTurned, hasDarkText } = getHistoryLook(type);
  const isLong = String(value).replace('.', '').length > LARGE_DIGITS;
  return (
    <View style={[styles.item, canBeSelected && styles.selectable]}>
      <Typography
        type={isLong ? TypographyType.H4 : TypographyType.H2}
        numberOfLines={1}
        color={text}
        style={styles.value}
      >
        {value}
      </Typography>
      <View style={[styles.unit, { backgroundColor: getHistoryItemColor(theme, type) }]}>
        <Typography
          type={TypographyType.L3}
          bold
          uppercase
          numberOfLines={1}
          color={hasDarkText ? unitText.lightBackground : unitText.darkBackground}
        >
          {label}
        </Typography>
      </View>
      <View style={[styles.picture, isTurned && styles.turned]}>
        <View style={isDirected && mirrored}>
          <Icon name={getIconName(type)} size={30} tintColor={unitIcon} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { flex: 1, alignItems: 'center', justifyContent: 'space-between', padding: scale(2) },
  selectable: { padding: scale(10) },
  value: { height: scale(36), lineHeight: scale(36) },
  unit: {
    alignSelf: 'stretch',
    paddingVertical: scale(5),
    paddingHorizontal: scale(8),
    borderRadius: scale(20),
  },
  picture: { alignItems: 'center', justifyContent: 'center', height: scale(30) },
  turned: { transform: [{ rotate: '180deg' }] },
});
