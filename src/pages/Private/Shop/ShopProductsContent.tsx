/*
 * Shows the product list of a category or, in its place, the favourites or all products of one
 * group. The list stays mounted while hidden, whereas the other views exist only while they are
 * open. They share the filters and the view mode, and the list and the favourites both draw the
 * categories header. Scrolling the list past the banner tells that header that the banner is gone.
 */
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  getConfigs,
  ViewModeEnum,
  type CatalogueCategory,
  type ContentPicture,
} from 'tavro_library';
import { useTurn } from '../../../components/overlay/reach';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { Notification } from '../../../components/UI-V2/NotificationComponent/Notification';
import { useOpenLink } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { Metrics, scale } from '../../../theme';
import { Banner, BANNER_SIZE } from './Banner';
import type { FavoritesOfCards } from './cards/ProductItem';
import { useHeaderRoom } from './CategoryHeader';
import { FiltersRow, type ShopLogic } from './FiltersRow';
import { listCategory } from './productRows';
import { CardsShimmer } from './shimmers';
import { ShopList } from './ShopList';
import { ViewAllCategory } from './ViewAllCategory';
import { ViewFavorites } from './ViewFavorites';

interface ShopProductsContentProps extends FavoritesOfCards {
  shop: ShopLogic;
  isShopLoading: boolean;
  /**
   * Gets true when there is no banner or it has been scrolled past.
   */
  renderCategoriesPicker: (isBannerHidden: boolean) => ReactNode;
  isFavoriteClicked: boolean;
  reloadFavorites: () => void;
  clearFavorites: () => void;
  /** The group of which all products are shown; none shows all groups. */
  viewedCategoryId: string | undefined;
  /**
   * Called with an id by the list and with undefined by the group's back action.
   */
  setViewedCategoryId: (id: string | undefined) => void;
}

/** The products of the selected category, those of one of its groups, or the favourites. */
export function ShopProductsContent({
  shop,
  isShopLoading,
  renderCategoriesPicker,
  isFavoriteClicked,
  reloadFavorites,
  clearFavorites,
  viewedCategoryId,
  setViewedCategoryId,
  ...favorites
}: ShopProductsContentProps) {
  const { categories, selectedCategoryId, activeCatalogTree, productsViewMode, mirelInfo } = shop;
  const { t } = useTranslation();
  // Undefined when the selected id is not among the categories; view modes are then offered, as
  // for a category without points.
  const category = categories.find(({ id }) => id === selectedCategoryId);
  const images = getBannerImages(category);
  // Scroll events keep coming, but the value changes only where BANNER_PASSED is crossed, in
  // either direction.
  const [isScrolledPast, setIsScrolledPast] = useState(false);
  const filters = <FiltersRow shop={shop} hasViewModes={!category?.isPointsCategory} />;
  const isGrid = productsViewMode === ViewModeEnum.Grid;
  // Without a tree this is empty, and an opened group is then passed on as undefined.
  const subCategories = activeCatalogTree?.subCategories ?? [];

  // Fills the last fixed row, above the products. With null the row stays in place but has no
  // content.
  const getState = () => {
    if (isShopLoading) return <CardsShimmer isGrid={isGrid} />;
    if (shop.error.hasProductsError) return <ErrorSection image onReload={shop.reload} />;
    return null;
  };
  // The exact opposite of the conditions for the other views below, so that one view is seen at a
  // time; a change to either side needs the other changed too.
  const isListShown = !isFavoriteClicked && viewedCategoryId === undefined;
  const list = useRef<View>(null);
  useTurn(list, isListShown);
  // The fixed rows keep their ids even when they are empty, because ShopList stores measured
  // heights by id and finds the sticky row by its name.
  return (
    <>
      {/* Kept behind the others, so that the customer comes back to where they left. */}
      <View ref={list} style={isListShown ? styles.whole : styles.unseen}>
        <ShopList
          {...favorites}
          selection={selectedCategoryId}
          stickyRow="categories"
          fixedRows={[
            { id: 'banner', element: images && <CategoryBanner {...{ category, images }} /> },
            { id: 'categories', element: renderCategoriesPicker(!images || isScrolledPast) },
            { id: 'filters', element: filters },
            {
              id: 'mirelInfo',
              element: mirelInfo && (
                <Notification
                  isOpen
                  title={t('shopPage.mirel.points.title', {
                    points: mirelInfo.availablePoints,
                    count: Number(mirelInfo.availablePoints),
                  })}
                  description={t('shopPage.mirel.points.description')}
                  style={styles.notice}
                />
              ),
            },
            { id: 'state', element: getState() },
          ]}
          rows={
            isShopLoading
              ? []
              : listCategory({ subCategories, selectedCategoryId, viewMode: productsViewMode })
          }
          onViewAll={setViewedCategoryId}
          onScroll={({ nativeEvent }) =>
            setIsScrolledPast(nativeEvent.contentOffset.y >= BANNER_PASSED)
          }
          onRefresh={shop.reload}
          isLoading={isShopLoading || shop.isLoadingFavorites}
        />
      </View>
      {isFavoriteClicked ? (
        <ViewFavorites
          {...favorites}
          header={renderCategoriesPicker(true)}
          filters={filters}
          data={shop.favoritesProducts}
          isLoading={shop.isLoadingFavorites}
          reload={reloadFavorites}
          selectedCategoryId={selectedCategoryId}
          selectedViewMode={productsViewMode}
          clearFavorites={clearFavorites}
        />
      ) : (
        viewedCategoryId !== undefined && (
          <ViewAllCategory
            {...favorites}
            filters={filters}
            category={subCategories.find(({ id }) => id === viewedCategoryId)}
            selectedCategoryId={selectedCategoryId}
            selectedViewMode={productsViewMode}
            onBack={() => setViewedCategoryId(undefined)}
          />
        )
      )}
    </>
  );
}

/** The operator can put one picture in the place of every category's own. */
function getBannerImages(category: CatalogueCategory | undefined): ContentPicture | undefined {
  const own = category?.banner?.images;
  // The configured picture comes first, and the category's own is used only when parsePicture
  // finds nothing usable. A configured picture with an empty list of renditions still counts as
  // found, so the check below then leaves every category without a banner.
  const images = parsePicture(getConfigs().remoteConfigValues?.isNotDefaultBanner) ?? own;
  // Undefined does two things above: the banner row stays empty, and the header is told that the
  // banner is hidden.
  return images?.renditions?.length ? images : undefined;
}

/**
 * Reads a picture from configured text and gives undefined for whatever cannot be used, so that
 * the caller can fall back.
 */
function parsePicture(text: string | undefined): ContentPicture | undefined {
  if (!text) return undefined;
  try {
    // Valid JSON need not be a picture: the texts null and 5 both parse, have no list of
    // renditions and come out as undefined. The entries of the list are not examined.
    const picture = JSON.parse(text) as ContentPicture | null;
    return Array.isArray(picture?.renditions) ? picture : undefined;
  } catch {
    // Text that is not JSON makes the parser throw; it counts as no picture, so that a bad setting
    // does not take the page down.
    return undefined;
  }
}

function CategoryBanner({
  category,
  images,
}: {
  category: CatalogueCategory | undefined;
  images: ContentPicture;
}) {
  const openLink = useOpenLink();
  // Taken off the height of the row: if the scaled banner were 200 high and the room 40, the row
  // would be 160 and the categories would begin 40 higher.
  const room = useHeaderRoom();
  // The link and the colour come from the category even when the configured picture is shown. A
  // category without a link gets a banner that does nothing when pressed.
  const { url, backgroundColor } = category?.banner ?? {};
  return (
    // Its end lies behind the room above the categories, which needs no room of its own then.
    <View style={{ height: scale(BANNER_SIZE) - room }}>
      <Banner
        images={images}
        backgroundColor={backgroundColor}
        label={category?.title ?? ''}
        onPress={url ? () => openLink(url, { defaultToBrowser: true }) : undefined}
      />
    </View>
  );
}

/** On a small screen the banner is lower than in the design. */
const BANNER_PASSED = Math.min(BANNER_SIZE, scale(BANNER_SIZE));

/**
 * The unseen style takes the list out of the layout without unmounting it, so its state is still
 * there when it returns.
 */
const styles = StyleSheet.create({
  whole: { flex: 1 },
  unseen: { display: 'none' },
  notice: { alignSelf: 'center', width: Metrics.screen.width * 0.9, marginBottom: scale(20) },
});
