/*
 * Draws the lines of an account as a scrolling list and leaves the look of each card to the
 * caller's `renderLine`. The list is virtualised: a `windowSize` of 5 keeps the visible screen
 * mounted plus about two screens above and two below, so a card scrolled far away loses its local
 * state.
 */
import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { AccountLineView } from 'tavro_library';
import { scale } from '../../../theme';

interface LineListProps {
  lines: readonly AccountLineView[];
  renderLine: (line: AccountLineView) => ReactElement;
  /** Stands above the first one. */
  header?: ReactElement | undefined;
}

/** The lines of an account, a card each: companies have a hundred. */
export const LineList = ({ lines, renderLine, header }: LineListProps) => (
  <FlatList
    data={lines}
    keyExtractor={({ id }) => id}
    renderItem={({ item }) => renderLine(item)}
    ListHeaderComponent={header}
    ListHeaderComponentStyle={header && styles.header}
    ItemSeparatorComponent={Gap}
    initialNumToRender={4}
    maxToRenderPerBatch={4}
    windowSize={5}
    showsVerticalScrollIndicator={false}
    contentContainerStyle={styles.list}
  />
);

/**
 * Separators stand only between cards, which is why the header brings its own bottom margin.
 */
const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  list: { padding: scale(20), paddingBottom: scale(40) },
  header: { marginBottom: scale(20) },
  gap: { height: scale(20) },
});
