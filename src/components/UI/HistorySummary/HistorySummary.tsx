/*
 * Draws the totals as a row of equal cards that scrolls sideways, or as three boxes of the same
 * size while they load. The owner holds the selection: a press only reports the card's type, and
 * the mark moves once selectedItem comes back changed. With a handler the cards are radio buttons,
 * without one plain views.
 */
import { ScrollView, View } from 'react-native';
import { createStyles, scale, useStyles } from '../../../theme';
import { Touchable } from '../Controls/Touchable/Touchable';
import { PlaceholderRow } from '../Shimmer/PlaceholderRow';
import { SummaryItem, type SummaryItemProps } from './SummaryItem';

interface HistorySummaryProps {
  /** The totals, one for each type. */
  items: readonly Pick<SummaryItemProps, 'type' | 'value' | 'label'>[];
  /** The type whose card is marked. */
  selectedItem?: string | undefined;
  /** A card was pressed; without it none can be. */
  onSelectItem?: (type: string) => void;
  isLoading?: boolean;
}

/** The totals of a history side by side. */
export function HistorySummary({
  items,
  selectedItem,
  onSelectItem,
  isLoading = false,
}: HistorySummaryProps) {
  // Stays above the early return, since hooks must run in the same order on every drawing, loading
  // or not.
  const drawn = useStyles(styles);
  if (isLoading) return <PlaceholderRow count={3} box={CARD} style={drawn.placeholders} />;

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={drawn.cards}
    >
      {items.map(({ type, value, label }) => {
        const isSelected = type === selectedItem;
        const style = [CARD, isSelected && drawn.selected];
        // Each card leaves room for the mark as soon as there is a handler or a selection, so the
        // contents don't shift when the mark moves.
        const item = (
          <SummaryItem
            type={type}
            value={value}
            label={label}
            canBeSelected={Boolean(onSelectItem || selectedItem)}
          />
        );
        // The type is the key in both branches, so no two totals may share one.
        return onSelectItem ? (
          <Touchable
            key={type}
            label={`${value} ${label}`}
            role="radio"
            aria-checked={isSelected}
            onPress={() => onSelectItem(type)}
            style={style}
          >
            {item}
          </Touchable>
        ) : (
          <View key={type} style={style}>
            {item}
          </View>
        );
      })}
    </ScrollView>
  );
}

/**
 * Before scaling, a card takes up 110 units across with its margins: 100 + 2 × 5.
 */
const CARD = { width: scale(100), height: scale(120), margin: scale(5), borderRadius: scale(20) };

const styles = createStyles(({ history: { summary } }) => ({
  placeholders: { justifyContent: 'center' },
  // The space at the ends leaves room for three cards on the screen.
  cards: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: scale(20) },
  selected: {
    backgroundColor: summary.selectedItem,
    shadowColor: summary.shadowSelectedItem,
    shadowOffset: { width: 0, height: 0 },
    shadowOpacity: 0.2,
    shadowRadius: 5,
  },
}));
