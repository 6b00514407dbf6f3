import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scale } from '../../theme';
import { IconTabItem } from '../UI/IconTabItem/IconTabItem';
import { TabPicker } from '../UI/TabPicker/TabPicker';

interface PickedCategory {
  id: string;
  title: string;
  /** What it sells is paid for with points, which its tab shows. */
  isPointsCategory?: boolean;
}

interface ProductCategoriesPickerProps {
  categories?: readonly PickedCategory[];
  selectedCategoryId?: string | undefined;
  /** Told of every press, also on the category that is selected. */
  onCategorySelected?: (id: string) => void;
  /** Favourites are shown in place of a category. */
  isFavoriteSelected?: boolean;
  /** Keeps room at the end for the button of the favourites. */
  hasFavorites?: boolean;
}

/** A row of categories, which scrolls to the one that is selected. */
export function ProductCategoriesPicker({
  categories = [],
  selectedCategoryId,
  onCategorySelected,
  isFavoriteSelected = false,
  hasFavorites = false,
}: ProductCategoriesPickerProps) {
  /** The newest width of each tab. */
  const [widths, setWidths] = useState<Partial<Record<string, number>>>({});
  const position = categories.findIndex(({ id }) => id === selectedCategoryId);
  const widthAt = (index: number) => widths[categories[index]?.id ?? ''] ?? 0;
  const offset =
    position > 0
      ? categories.slice(0, position).reduce((sum, _, index) => sum + widthAt(index), 0) +
        widthAt(position) / 2
      : 0;

  return (
    <View role="tablist" style={hasFavorites && styles.withFavorites}>
      <TabPicker
        tabs={categories}
        scrollEnabled
        noMarginVertical
        align="flex-start"
        numColumns={categories.length}
        initialOffset={offset}
        renderTabs={({ item: { id, title, isPointsCategory } }) => (
          <IconTabItem
            title={title}
            selected={id === selectedCategoryId && !isFavoriteSelected}
            isPointsCategory={isPointsCategory}
            onPress={() => onCategorySelected?.(id)}
            onLayout={({ nativeEvent }) => {
              const { width } = nativeEvent.layout;
              setWidths((known) => (known[id] === width ? known : { ...known, [id]: width }));
            }}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ withFavorites: { paddingEnd: scale(40) } });
