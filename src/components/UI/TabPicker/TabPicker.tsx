import { useEffect, useRef } from 'react';
import { FlatList, Platform, StyleSheet, type FlexStyle, type ListRenderItem } from 'react-native';
import { isRightToLeft } from '../../../platform/direction';
import { scale } from '../../../theme';

interface TabPickerProps<Tab> {
  /** The tabs, told apart by their `id` or, without one, their `type`. */
  tabs: readonly Tab[];
  /** Draws one tab. */
  renderTabs: ListRenderItem<Tab>;
  scrollEnabled?: boolean;
  /** More than one spreads the tabs over the row's width. */
  numColumns?: number;
  /** How the tabs are spread. */
  align?: FlexStyle['justifyContent'];
  /** Keeps some space at the sides. */
  noMarginVertical?: boolean;
  /** Where the row is scrolled to, in device units. */
  initialOffset?: number;
}

/** A row of tabs that the caller draws. */
export function TabPicker<Tab extends { id?: string | number; type?: string | number }>({
  tabs,
  renderTabs,
  scrollEnabled = false,
  numColumns = 2,
  align = 'space-between',
  noMarginVertical = false,
  initialOffset,
}: TabPickerProps<Tab>) {
  const list = useRef<FlatList<Tab>>(null);
  useEffect(() => {
    // Right-to-left, browsers count from the start into the negative.
    const direction = Platform.OS === 'web' && isRightToLeft() ? -1 : 1;
    if (initialOffset) list.current?.scrollToOffset({ offset: direction * initialOffset });
  }, [initialOffset]);

  return (
    <FlatList
      ref={list}
      horizontal
      data={tabs}
      renderItem={renderTabs}
      keyExtractor={({ id, type }, index) => String(id ?? type ?? index)}
      scrollEnabled={scrollEnabled}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.list, noMarginVertical && styles.sides]}
      contentContainerStyle={numColumns > 1 && align && { flexGrow: 1, justifyContent: align }}
    />
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  sides: { marginHorizontal: scale(10) },
});
