/*
 * Puts the shop page together: useShopLogic brings the categories and products, and the page shows
 * either the plans or the product content for the selected category. Category changes from the
 * header, a link or the add-ons shortcut go through showCategory, which first closes the
 * favourites and any opened group. Once something is in the basket, its id is used to fetch
 * recommendations, and their overlay opens if there are any. The basket context is kept informed
 * of the category on view.
 */
import { useIsFocused, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  getConfigs,
  useFeedbackOperations,
  useRecommendedProductsLogic,
  useShopLogic,
  type UserFavorites,
} from 'tavro_library';
import { BasketContext } from '../../../components/Basket/BasketManager';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { openOutside } from '../../../platform/outside';
import { useTranslation } from '../../../texts';
import { BasketErrorOverlay } from './basketOutcome/BasketErrorOverlay';
import { useBasketOutcome } from './basketOutcome/useBasketOutcome';
import { CategoryHeader } from './CategoryHeader';
import { Plans } from './plans/Plans';
import { ProductConfirmationModal } from './ProductConfirmationModal';
import { RecommendedOverlay } from './RecommendedOverlay';
import { ShopPageShimmer } from './shimmers';
import { ShopProductsContent } from './ShopProductsContent';
import { useFavorites } from './useFavorites';

interface ShopProps {
  /** What the shop's tab was opened with. */
  params?: { selectedCategory?: string } | undefined;
  /** Takes the category out of them once it is shown. */
  shopStackNavigation?: Pick<NavigationProp<ParamListBase>, 'setParams'> | undefined;
}

/** The shop: its categories, and what each of them sells. */
export function Shop({ params, shopStackNavigation }: ShopProps) {
  const { t: translator, i18n } = useTranslation();
  const { language } = i18n;
  const isFocused = useIsFocused();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const wantedCategory = params?.selectedCategory;

  const [areRecommendationsShown, setAreRecommendationsShown] = useState(false);
  const { recommendedProducts, fetchRecommendedProducts } = useRecommendedProductsLogic({
    language,
    translator,
    // Their cards lead to their own pages.
    onAddToCartSelection: () => {},
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    // Without recommendations nothing opens. Closing the overlay clears the flag, so that the next
    // addition can raise it again.
    onFinishCallback: (hasProducts) => {
      if (hasProducts) setAreRecommendationsShown(true);
    },
  });

  // The confirmation modal below starts the same fetch from its own onAdded, so a change to what
  // follows an addition belongs in both places.
  const outcome = useBasketOutcome({
    onAdded: (basketId) => void fetchRecommendedProducts(basketId),
  });
  const { onAddToCartSelection, onBuyNowSelection } = outcome;
  // Held here because useShopLogic and useFavorites both work on this list and its setter.
  const [heldFavorites, setFavorites] = useState<UserFavorites[]>([]);
  const shop = useShopLogic({
    language,
    translator,
    // A link that starts the app needn't load another category first.
    initialCategoryId: wantedCategory,
    initialCategoryName: wantedCategory,
    onAddToCartSelection,
    onBuyNowSelection,
    onSubscribe: (url) => void openOutside(url),
    favorites: heldFavorites,
    setFavorites,
    disableAutoFetch: !isFocused,
    hasPlansPage: true,
  });
  const { categories, selectedCategoryId, selectCategory, error, reload, selectedProduct } = shop;
  // The held list and its setter stand after the spread, so they win over anything of the same
  // name in shop.
  const favorites = useFavorites({ ...shop, favorites: heldFavorites, setFavorites });
  const { favoriteUser, isFavoriteClicked, setFavoritesClicked, goToFavorite } = favorites;
  const [viewedCategoryId, setViewedCategoryId] = useState<string>();

  // The favourites and an opened group are shown instead of the category's list, so both have to
  // be closed for the new category to be seen.
  const showCategory = (id: string) => {
    setFavoritesClicked(false);
    setViewedCategoryId(undefined);
    selectCategory(id);
  };
  // What a link asks for is shown whatever was open, and only once.
  const wanted = wantedCategory
    ? categories.find(({ id, name }) => [id, name].includes(wantedCategory))?.id
    : undefined;
  const [lastWanted, setLastWanted] = useState<string>();
  // Done while rendering, so that React starts again with the right category before the old one is
  // painted. Remembering wanted first ends the repetition: it goes from undefined to an id once
  // the categories contain it, showCategory runs, and the next render finds both equal.
  if (wanted !== lastWanted) {
    setLastWanted(wanted);
    // Clearing the parameter brings wanted back to undefined, which is remembered but selects
    // nothing; the same category can then be asked for again.
    if (wanted) showCategory(wanted);
  }
  // An effect event sees the latest navigation object without making it a dependency of the effect
  // below.
  const forgetWanted = useEffectEvent(() =>
    shopStackNavigation?.setParams({ selectedCategory: '' }),
  );
  useEffect(() => {
    // Until the categories are there wanted is undefined, and the parameter has to stay or the
    // request would be lost.
    if (wanted) forgetWanted();
  }, [wanted]);

  const { setCategory, setIsPlansCategory } = use(BasketContext);
  const isPlansCategory =
    categories.find(({ id }) => id === selectedCategoryId)?.isPlanCategory ?? false;
  // A missing id is not passed on, but the plans flag is written on every run and is false for an
  // unknown category.
  useEffect(() => {
    if (selectedCategoryId) setCategory(selectedCategoryId);
    setIsPlansCategory(isPlansCategory);
  }, [selectedCategoryId, isPlansCategory, setCategory, setIsPlansCategory]);
  // The add-ons are found by their configured name; if no category bears it, the page stays as it
  // is.
  const showAddons = () => {
    const { boostersCategoryNameIdentifier } = getConfigs().shop;
    const addons = categories.find(({ name }) => name === boostersCategoryNameIdentifier);
    if (addons) showCategory(addons.id);
  };

  // A function, because the plans have no banner and pass true, while the product list passes its
  // own scroll state.
  const renderHeader = (isBannerHidden: boolean) => (
    <CategoryHeader
      categories={categories}
      selectedCategoryId={selectedCategoryId}
      onCategorySelected={showCategory}
      favoriteUser={favoriteUser}
      isFavoriteClicked={isFavoriteClicked}
      goToFavorite={goToFavorite}
      isBannerHidden={isBannerHidden}
    />
  );

  if (error.hasCategoriesError)
    return (
      <SafeArea>
        <View style={styles.centred}>
          <ErrorSection image onReload={reload} />
        </View>
      </SafeArea>
    );
  // Opened favourites take precedence over the plans, even when the plans category is selected.
  return (
    <SafeArea>
      <ShopPageShimmer isLoading={categories.length === 0}>
        {isPlansCategory && !isFavoriteClicked ? (
          <>
            {renderHeader(true)}
            <Plans categories={categories} outcome={outcome} handleAddonSelection={showAddons} />
          </>
        ) : (
          <ShopProductsContent
            shop={shop}
            isShopLoading={!shop.activeCatalogTree}
            renderCategoriesPicker={renderHeader}
            isFavoriteClicked={isFavoriteClicked}
            reloadFavorites={favorites.reloadFavorites}
            clearFavorites={favorites.handlerClearFavorites}
            viewedCategoryId={viewedCategoryId}
            setViewedCategoryId={setViewedCategoryId}
            favorites={favoriteUser}
            onFavoritePress={favorites.onPressFavorite}
          />
        )}
      </ShopPageShimmer>
      {selectedProduct && (
        <ProductConfirmationModal
          isVisible
          product={selectedProduct}
          onClose={shop.resetSelectedProduct}
          onAdded={(basketId) => void fetchRecommendedProducts(basketId)}
        />
      )}
      <BasketErrorOverlay
        basketErrorHandling={outcome.basketErrorHandling}
        onClose={outcome.resetBasketError}
      />
      <RecommendedOverlay
        isVisible={areRecommendationsShown}
        onClose={() => setAreRecommendationsShown(false)}
        products={recommendedProducts}
      />
    </SafeArea>
  );
}

const styles = StyleSheet.create({ centred: { flex: 1, justifyContent: 'center' } });
