import { useEffect, useRef, useState, type ReactElement, type ReactNode } from 'react';
import {
  FlatList,
  Platform,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
  type ViewProps,
} from 'react-native';
import { RefreshableScroll } from '../../../components/UI/RefreshableScroll/RefreshableScroll';
import { scale } from '../../../theme';
import type { FavoritesOfCards } from './cards/ProductItem';
import type { ProductRow } from './productRows';
import { getRowHeight, ProductRowView } from './ProductRowView';

interface FixedRow {
  id: string;
  element: ReactNode;
}

interface ShopListProps extends FavoritesOfCards {
  /** What stands above the products. */
  fixedRows: readonly FixedRow[];
  /** Of the fixed rows, the one that stays at the top while the others scroll. */
  stickyRow?: string;
  rows: readonly ProductRow[];
  /** Whatever has changed when this does, it is looked at from the top. */
  selection?: string | undefined;
  onViewAll?: (categoryId: string) => void;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onRefresh?: () => void;
  isLoading?: boolean;
}

/** A browser's list measures its cells even when it is told their heights, which makes it stutter. */
const UnmeasuredCell = ({ style, children }: Pick<ViewProps, 'style' | 'children'>) => (
  <View style={style}>{children}</View>
);

/** Where each of the rows begins. */
function stack(heights: readonly number[]) {
  let end = 0;
  return heights.map((length, index) => {
    const offset = end;
    end += length;
    return { index, length, offset };
  });
}

/** The one list in which the shop shows products, whatever they have in common. */
export function ShopList({
  fixedRows,
  stickyRow,
  rows,
  selection,
  onViewAll,
  onScroll,
  onRefresh,
  isLoading = false,
  favorites,
  onFavoritePress,
}: ShopListProps) {
  const list = useRef<FlatList>(null);
  const lastSelection = useRef(selection);
  useEffect(() => {
    if (lastSelection.current === selection) return;
    lastSelection.current = selection;
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [selection]);

  // Only the fixed rows can be of any height.
  const [measured, setMeasured] = useState<Partial<Record<string, number>>>({});
  const layouts = stack([
    ...fixedRows.map(({ id }) => measured[id] ?? 0),
    ...rows.map(getRowHeight),
  ]);

  const sticky = fixedRows.findIndex(({ id }) => id === stickyRow);
  const content: ReactElement<ScrollViewProps> = (
    <FlatList<FixedRow | ProductRow>
      ref={list}
      data={[...fixedRows, ...rows]}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) =>
        'kind' in item ? (
          <ProductRowView
            row={item}
            favorites={favorites}
            onFavoritePress={onFavoritePress}
            onViewAll={onViewAll}
          />
        ) : (
          <View
            onLayout={({ nativeEvent: { layout } }) =>
              setMeasured((others) => ({ ...others, [item.id]: layout.height }))
            }
          >
            {item.element}
          </View>
        )
      }
      getItemLayout={(_, index) => layouts[index] ?? { index, length: 0, offset: 0 }}
      {...(Platform.OS === 'web' && { CellRendererComponent: UnmeasuredCell })}
      stickyHeaderIndices={sticky < 0 ? undefined : [sticky]}
      initialNumToRender={8}
      windowSize={5}
      maxToRenderPerBatch={4}
      onScroll={onScroll}
      scrollEventThrottle={16}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom: scale(50) }}
    />
  );
  return (
    <RefreshableScroll componentToInject={content} onRefresh={onRefresh} isLoading={isLoading} />
  );
}
