/*
 * Lays out the products of a category below a back button. The filters and the title go to
 * `ShopList` as fixed rows, and the cards that `listCards` makes of the products come as its other
 * rows. The header's button and Android's back button share one `onBack`, so both leave by the
 * same way. What the cards need for favourites passes through untouched.
 */
import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewModeEnum, type CatalogTree } from 'tavro_library';
import { useTurn } from '../../../components/overlay/reach';
import { HeaderButton, HeaderButtonEnum } from '../../../components/UI/Header/HeaderButton';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { useBackButton } from '../../../navigation';
import { scale } from '../../../theme';
import type { FavoritesOfCards } from './cards/ProductItem';
import { getCardLayout, listCards } from './productRows';
import { ShopList } from './ShopList';

interface ViewAllCategoryProps extends FavoritesOfCards {
  /**
   * Without a category the screen still stands, with an empty title and no products.
   */
  category: NonNullable<CatalogTree['subCategories']>[number] | undefined;
  /**
   * Needn't be the id of `category`: `getCardLayout` gets both.
   */
  selectedCategoryId: string | undefined;
  selectedViewMode: ViewModeEnum;
  filters: ReactNode;
  onBack: () => void;
}

/** All products of one group. */
export function ViewAllCategory({
  category,
  selectedCategoryId,
  selectedViewMode,
  filters,
  onBack,
  ...favorites
}: ViewAllCategoryProps) {
  const { top } = useInsets();
  useBackButton(onBack);
  const view = useRef<View>(null);
  useTurn(view);
  // The larger of the two counts at the top: a deep inset is cleared in full, and a shallow one
  // still leaves `scale(50)`.
  return (
    <View ref={view} style={[styles.view, { paddingTop: Math.max(top, scale(50)) }]}>
      <HeaderButton type={HeaderButtonEnum.Back} action={onBack} />
      <ShopList
        {...favorites}
        fixedRows={[
          { id: 'filters', element: filters },
          { id: 'title', element: <GroupTitle>{category?.title ?? ''}</GroupTitle> },
        ]}
        rows={listCards(category?.products ?? [], selectedViewMode === ViewModeEnum.Grid, {
          cardLayout: getCardLayout(selectedViewMode, selectedCategoryId, category?.id),
        })}
      />
    </View>
  );
}

export const GroupTitle = ({ children }: { children: string }) => (
  <Typography
    type={TypographyType.H4}
    bold
    align="left"
    role="heading"
    size={scale(18)}
    letterSpacing={scale(1)}
    style={styles.title}
  >
    {children}
  </Typography>
);

/**
 * `flexShrink` matters where the title shares a row, as in `ViewFavorites`: a long one gives way
 * to the button beside it.
 */
const styles = StyleSheet.create({
  view: { flex: 1 },
  title: { flexShrink: 1, marginBottom: scale(20), marginHorizontal: scale(30) },
});
