/*
 * Turns the loading state and the data of the favourites into one `ShopList`. Its fixed rows hold
 * the categories, the filters, the title with its clearing button, and a state row for the shimmer
 * or the error. Loading takes precedence over whatever `data` holds; after it, missing data means
 * a failure and an empty array means that there are no favourites. The products themselves follow
 * as rows from `listCards`.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { ViewModeEnum, type ProductData } from 'tavro_library';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import type { FavoritesOfCards } from './cards/ProductItem';
import { getCardLayout, listCards, type ProductRow } from './productRows';
import { CardsShimmer } from './shimmers';
import { ShopList } from './ShopList';
import { GroupTitle } from './ViewAllCategory';

interface ViewFavoritesProps extends FavoritesOfCards {
  /** Nothing when they couldn't be loaded. */
  data: ProductData[] | undefined;
  isLoading: boolean;
  /**
   * Offered by the error section, which shows once loading has ended without data.
   */
  reload: () => void;
  selectedCategoryId: string | undefined;
  selectedViewMode: ViewModeEnum;
  /** The categories, which lead out of here. */
  header: ReactNode;
  filters: ReactNode;
  /**
   * Runs straight from the press; nothing is asked in between here.
   */
  clearFavorites: () => void;
}

/**
 * The single row for a list that has loaded and is empty. Kept outside the component, it stays the
 * same array from one render to the next.
 */
const NOTHING: ProductRow[] = [{ id: 'nothing', kind: 'nothing' }];

/** What the selected account or line keeps as favourites. */
export function ViewFavorites({
  data,
  isLoading,
  reload,
  selectedCategoryId,
  selectedViewMode,
  header,
  filters,
  clearFavorites,
  ...favorites
}: ViewFavoritesProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  const isGrid = selectedViewMode === ViewModeEnum.Grid;
  // There is no category of its own here, so the selected id fills both places, where
  // `ViewAllCategory` passes the id of its group second.
  const cardLayout = getCardLayout(selectedViewMode, selectedCategoryId, selectedCategoryId);
  // Data from before a reload is held back while loading, so that old cards don't stand below the
  // shimmer.
  const products = isLoading ? [] : (data ?? []);
  // An empty array is truthy, so `[]` gives no error here but `null`, and the `NOTHING` row speaks
  // for it below. Only `undefined` after loading brings up the error.
  const getState = () => {
    if (isLoading) return <CardsShimmer isGrid={isGrid} />;
    return data ? null : <ErrorSection image onReload={reload} />;
  };
  return (
    <ShopList
      {...favorites}
      stickyRow="categories"
      fixedRows={[
        { id: 'categories', element: header },
        { id: 'filters', element: filters },
        {
          id: 'title',
          element: (
            <View style={drawn.titleRow}>
              <GroupTitle>{t('favoritePage.title')}</GroupTitle>
              <Touchable
                label={t('favoritePage.button.clearAllFavorites')}
                drawnSize={{ width: 44, height: scale(14) }}
                onPress={clearFavorites}
                style={drawn.clear}
              >
                <Typography type={TypographyType.L3} bold uppercase style={drawn.clearText}>
                  {t('favoritePage.button.clearAllFavorites')}
                </Typography>
              </Touchable>
            </View>
          ),
        },
        { id: 'state', element: getState() },
      ]}
      rows={
        data?.length === 0 && !isLoading ? NOTHING : listCards(products, isGrid, { cardLayout })
      }
    />
  );
}

/**
 * The button's end margin equals the side margin of `GroupTitle`, so both keep the same distance
 * from the screen's edges. `baseline` sets the small capitals on the title's line of writing.
 */
const styles = createStyles(({ shop: { carousel } }) => ({
  titleRow: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  clear: { marginEnd: scale(30) },
  clearText: { color: carousel.viewAllText },
}));
