/*
 * Places the view mode selector and the sort order dropdown at the two ends of a row, both reading
 * from and writing to the shop logic passed in by the parent.
 */
import { StyleSheet, View } from 'react-native';
import type { useShopLogic } from 'tavro_library';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { Dropdown } from './controls/Dropdown';
import { ViewModeSelector } from './controls/ViewModeSelector';

/**
 * Derived from the hook's return value, so the type follows the library without being kept up by
 * hand.
 */
export type ShopLogic = ReturnType<typeof useShopLogic>;

interface FiltersRowProps {
  shop: ShopLogic;
  /** What is paid with points is always listed in the same way. */
  hasViewModes: boolean;
}

/** How the products are shown and in which order. */
export function FiltersRow({ shop, hasViewModes }: FiltersRowProps) {
  const { t } = useTranslation();
  // Choosing the mode that is already shown is ignored and does not reach the shop logic.
  const { productsViewMode, selectProductsViewMode } = shop;
  return (
    <View style={styles.row}>
      {hasViewModes ? (
        <ViewModeSelector
          selected={productsViewMode}
          onModeSelect={(mode) => mode !== productsViewMode && selectProductsViewMode(mode)}
        />
      ) : (
        <View />
      )}
      <Dropdown
        options={shop.orderByOptions}
        selectedOptionId={shop.selectedOrderById}
        placeholder={t('shop.orderLabel')}
        onSelect={shop.selectOrderBy}
      />
    </View>
  );
}

/**
 * With space-between a lone child would sit at the start, which is why an empty view stands in for
 * the selector when there are no view modes: it keeps the dropdown at the end.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scale(20),
    marginVertical: scale(20),
    paddingHorizontal: scale(30),
  },
});
