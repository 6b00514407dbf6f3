import { memo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useFeedbackOperations } from 'tavro_library';
import { createStyles, scale, useStyles } from '../../theme';
import { useEndOfList } from '../UI/useEndOfList';
import { EmptyList, type EmptyListLabels } from '../UI-V2/EmptyList/EmptyList';
import { Loader } from '../UI-V2/Loader/Loader';
import { BenefitsProductListing } from './BenefitsProductListing';
import { LISTING_HEIGHTS, ProductListing, type ListingHeight } from './ProductListing';
import type { ProductListingItem } from './productListingItem';

interface ProductListingListProps {
  items: readonly ProductListingItem[];
  /** The end of the list comes into view. */
  fetchMoreItems?: () => void;
  isFetchingMoreItems?: boolean;
  /** Loading failed, which shows as long as there are no items. */
  hasError?: boolean;
  onTryAgain?: () => void;
  /** Nothing is to come any more. */
  isListEmpty?: boolean;
  listItemHeight?: ListingHeight;
  emptyListLabels?: EmptyListLabels;
  /** Rows with their buttons, or compact ones with what is included. */
  type?: 'product' | 'benefits';
}

/** Products in rows, or what there is to say when there are none. */
function ProductListingListComponent({
  items,
  fetchMoreItems,
  isFetchingMoreItems = false,
  hasError = false,
  onTryAgain,
  isListEmpty = false,
  listItemHeight = 'thin',
  emptyListLabels,
  type = 'product',
}: ProductListingListProps) {
  // The spinner that covers the app says already that something is on its way.
  const { isLoading } = useFeedbackOperations();
  const isProductList = type === 'product';
  const end = useEndOfList(items.length, fetchMoreItems);
  const length = LISTING_HEIGHTS[listItemHeight] + GAP;
  return (
    <FlatList
      data={items}
      keyExtractor={({ id }, index) => `${id}-${index}`}
      renderItem={({ item }) =>
        isProductList ? (
          <ProductListing item={item} heightSize={listItemHeight} />
        ) : (
          <BenefitsProductListing item={item} />
        )
      }
      // Those with benefits are as high as these need.
      getItemLayout={
        isProductList ? (_, index) => ({ length, offset: length * index, index }) : undefined
      }
      windowSize={5}
      maxToRenderPerBatch={5}
      showsVerticalScrollIndicator={false}
      onEndReachedThreshold={0.1}
      {...end}
      ItemSeparatorComponent={isProductList ? Gap : Line}
      ListFooterComponent={isFetchingMoreItems ? <MoreOnItsWay /> : null}
      ListEmptyComponent={
        emptyListLabels && (
          <EmptyList
            isVisible={(isListEmpty || hasError) && !isLoading}
            hasError={hasError}
            onTryAgain={onTryAgain}
            labels={emptyListLabels}
          />
        )
      }
      style={layout.list}
    />
  );
}

/** Drawn anew only when something about it changes. */
export const ProductListingList = memo(ProductListingListComponent);

const GAP = scale(16);
const Gap = () => <View style={layout.gap} />;

const Line = () => <View style={useStyles(styles).line} />;

const MoreOnItsWay = () => (
  <View style={layout.footer}>
    <Loader />
  </View>
);

const layout = StyleSheet.create({
  list: { flex: 1 },
  gap: { height: GAP },
  footer: { alignItems: 'center', width: '100%', paddingVertical: scale(16) },
});

const styles = createStyles(({ V2 }) => ({
  line: { height: scale(1), backgroundColor: V2.border.secondary },
}));
