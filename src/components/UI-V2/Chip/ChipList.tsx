import { ScrollView, StyleSheet } from 'react-native';
import { Metrics, scale } from '../../../theme';
import { Chip, type ChipProps } from './Chip';

interface ChipListProps {
  items: readonly ChipProps[];
}

/** Chips in a line that runs past the page's margins to the edges of the screen. */
export const ChipList = ({ items }: ChipListProps) => (
  <ScrollView
    horizontal
    role="radiogroup"
    showsHorizontalScrollIndicator={false}
    style={styles.list}
    contentContainerStyle={styles.content}
  >
    {items.map((item) => (
      <Chip key={item.id} {...item} />
    ))}
  </ScrollView>
);

const PAGE_MARGIN = Metrics.screen.width * 0.05;
/** Above and below the chips, so that a finger that just misses one still presses it. */
const ROOM = scale(6);

const styles = StyleSheet.create({
  list: {
    flexGrow: 0,
    flexShrink: 0,
    width: Metrics.screen.width,
    marginHorizontal: -PAGE_MARGIN,
    marginVertical: -ROOM,
  },
  content: { paddingHorizontal: PAGE_MARGIN, paddingVertical: ROOM },
});
