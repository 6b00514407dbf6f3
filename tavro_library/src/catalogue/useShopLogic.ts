/*
 * Loads the categories of the shop and the products of the selected one, and turns them into the
 * tree, the filters and the actions that the tab shows. Effects start the requests: the first
 * answer with categories goes straight on to products, and a later selection does so by its id.
 * Both ways pass through one gate, which remembers the category last asked for, so that they don't
 * ask twice. A change of visitor empties that memory and resets both queries. The tree is worked
 * out anew with each render from the products, the selected category and the chosen order.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AnalyticsHelper } from '../foundation/analytics/ecommerce';
import { AnalyticsEventNamesEnum } from '../foundation/analytics/eventNames';
import { useAnalytics } from '../foundation/analytics/useAnalytics';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { sortProductsByPrice } from '../foundation/helpers/products';
import { useFeedbackOperations } from '../foundation/holders/feedback';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { ViewModeEnum } from '../foundation/values/shopDisplay';
import { useMirelInfo } from '../foundation/holders/useMirelInfo';
import { clearFavorites, isFavorite, toggleFavorite, type UserFavorites } from './favorites';
import { attachProductUiActions } from './productActions';
import type { ProductData } from './productData';
import type { CatalogueCategory } from './shopCategories';
import { availableFilters, ORDER_BY_OPTIONS } from './shopFilters';
import { type AddToBasketCallbacks, useAddToBasketActions } from './useAddToBasketActions';
import { useKnownLineChoice } from './useLineChoice';
import { useCategoryProductsQuery } from './useCategoryProductsQuery';
import { useFavoritesProductsQuery } from './useFavoritesProductsQuery';
import { type ShopInitialData, useShopCategoriesQuery } from './useShopCategoriesQuery';

/** A category with its products, below those that it is divided into. */
export interface CatalogTree {
  /**
   * Left out when loading failed or no category is selected; a category without products still has
   * its groups here, each with an empty list.
   */
  subCategories?: (CatalogueCategory & { products: ProductData[] })[];
}

export interface ShopOptions extends LoadingCallbacks, AddToBasketCallbacks {
  language: string;
  translator: Translate;
  /** What to open first; else the first category. */
  initialCategoryId?: string;
  initialCategoryName?: string;
  /** Opens the page of what is ordered elsewhere. */
  onSubscribe?: (url: string) => void;
  /** They are the caller's, who also stores them. */
  favorites?: UserFavorites[];
  /**
   * Needed for clearing all favorites. A single press is saved through the function that is handed
   * over with it.
   */
  setFavorites?: (favorites: UserFavorites[]) => void;
  /** For a shop that nobody looks at. */
  disableAutoFetch?: boolean;
  /** The plans have a page of their own in the shop, which loads them. */
  hasPlansPage?: boolean;
  /** What guests see at first, asked for before the shop opened. */
  initialShopData?: ShopInitialData;
  clearInitialData?: () => void;
}

/**
 * Error gets another name here, so that it doesn't hide the global Error.
 */
const { InProgress, Waiting, Success, Error: Failed } = RequestStatusEnum;

/**
 * The category itself comes last, after its own divisions, so that products filed directly under
 * it are shown too. A category A divided into B and C gives the groups B, C and A, each sorted by
 * itself; a product filed under D appears in none of them.
 */
const buildCatalogTree = (
  category: CatalogueCategory,
  products: readonly ProductData[],
  orderBy?: string,
): CatalogTree => ({
  subCategories: [...(category.productCategory ?? []), category].map((subCategory) => ({
    ...subCategory,
    products: sortProductsByPrice(
      products.filter(({ categoryId }) => categoryId === subCategory.id),
      orderBy,
    ),
  })),
});

/** The tab in which the customer looks around and buys. */
export function useShopLogic({
  language,
  translator,
  initialCategoryId,
  initialCategoryName,
  onLoadingStart,
  onLoadingDone,
  onBuyNowSelection,
  onAddToCartSelection,
  onSubscribe,
  favorites,
  setFavorites,
  disableAutoFetch = false,
  hasPlansPage = false,
  initialShopData,
  clearInitialData,
}: ShopOptions) {
  const { isUserAuthenticated } = useSession().session;
  const { isPending } = useFeatureTogglesContext();
  const { showLoading } = useFeedbackOperations();
  const { logECommerce } = useAnalytics();
  // What was loaded for guests is ignored once a customer is signed in, so both queries then start
  // without it.
  const initialData = isUserAuthenticated ? undefined : initialShopData;
  const categoriesQuery = useShopCategoriesQuery({ language, initialData });
  const productsQuery = useCategoryProductsQuery({ language, initialData });
  const { categories, selectedCategoryId } = categoriesQuery;
  const selectedCategory = categories.find(({ id }) => id === selectedCategoryId);

  const [productsViewMode, selectProductsViewMode] = useState(ViewModeEnum.List);
  const [selectedOrderById, setSelectedOrderById] = useState<string>();
  // Only the id is kept. The product is looked up among the current ones with each render, so it
  // is undefined as soon as the list no longer has it.
  const [selectedProductId, selectProduct] = useState<string>();
  const resetSelectedProduct = () => selectProduct(undefined);

  // Asks without looking at the gate, which is why reload can use it for a category that was asked
  // for before. The event is built from the answer itself, because the products of this render are
  // still the earlier ones.
  const fetchCategoryProducts = async (category: CatalogueCategory) => {
    const products = await productsQuery.fetchProducts({
      categoryId: category.id,
      isPointsCategory: category.isPointsCategory,
    });
    // Without an answer the open product stays open and no view is logged. An empty list is an
    // answer, and goes on.
    if (!products) return;
    resetSelectedProduct();
    logECommerce(
      AnalyticsEventNamesEnum.VIEW_ITEM_LIST,
      AnalyticsHelper.catalogTreeToECommerceEvent(
        buildCatalogTree(category, products, selectedOrderById),
        category,
        productsViewMode,
      ),
    );
  };

  /** Who signs in or out, or reads another language, gets another shop. */
  const visitor = `${isUserAuthenticated} ${language}`;
  // Starts with the present visitor, so that the effect does nothing when the shop opens; a reset
  // at that point would throw away the products that came with it.
  const lastVisitor = useRef(visitor);
  /** The products that came with the shop needn't be asked for. */
  const requestedCategoryId = useRef(
    productsQuery.status === Success ? selectedCategoryId : undefined,
  );
  const startAnew = useEffectEvent(() => {
    // Must be emptied along with the queries: the new visitor may get a category with the same id,
    // which the gate would otherwise hold back.
    requestedCategoryId.current = undefined;
    categoriesQuery.reset();
    productsQuery.reset();
  });
  useEffect(() => {
    if (lastVisitor.current === visitor) return;
    lastVisitor.current = visitor;
    startAnew();
  }, [visitor]);

  // The gate for products. It remembers one id, so going from A to B and back to A asks for A
  // again, while two calls for A in a row ask once.
  const fetchProductsOnce = (category: CatalogueCategory | undefined) => {
    // A category that the plans page loads is turned away before its id is noted, so it can still
    // be fetched here if hasPlansPage becomes false.
    const isLoadedElsewhere = hasPlansPage && category?.isPlanCategory;
    if (!category || isLoadedElsewhere || requestedCategoryId.current === category.id) return;
    // Noted before the request starts, so that a second call during it is stopped as well. The id
    // stays after a failure; asking again is then up to reload.
    requestedCategoryId.current = category.id;
    void fetchCategoryProducts(category);
  };
  // Uses the category that the answer gives, as selectedCategory still belongs to an earlier
  // render. When the selection is drawn, the effect below finds its id noted already.
  const fetchFirstCategories = useEffectEvent(async () =>
    // Before the categories are drawn, which takes a phone a while.
    fetchProductsOnce(
      await categoriesQuery.fetchCategories(initialCategoryId, initialCategoryName),
    ),
  );
  // Nothing is asked for while the feature toggles are pending. The effect runs again whenever
  // this turns true, so categories whose status comes back to Waiting are loaded anew.
  const isWaiting = categoriesQuery.status === Waiting && !isPending;
  useEffect(() => {
    if (isWaiting && !disableAutoFetch) void fetchFirstCategories();
  }, [isWaiting, disableAutoFetch]);

  const fetchSelectedCategory = useEffectEvent(() => fetchProductsOnce(selectedCategory));
  useEffect(() => {
    if (!disableAutoFetch) fetchSelectedCategory();
  }, [selectedCategory?.id, hasPlansPage, disableAutoFetch]);

  // Runs after the render in which both queries were given the data, so the caller can drop it by
  // then.
  useEffect(() => {
    if (initialShopData) clearInitialData?.();
  }, [initialShopData, clearInitialData]);

  const { addToBasketBuyNow, addToBasketShop } = useAddToBasketActions({
    language,
    // The caller hears of the result first, then the product is closed. The same order holds for
    // the basket below.
    callBackBuyNow: (result) => {
      onBuyNowSelection?.(result);
      resetSelectedProduct();
    },
    callBackAddBasket: (...result) => {
      onAddToCartSelection?.(...result);
      resetSelectedProduct();
    },
  });
  // The line counts as open when there are several to choose from or none is known, and each
  // product's actions are told so.
  const { linesToChoose, isLineMissing } = useKnownLineChoice(true);
  const products = productsQuery.products.map((productData) =>
    attachProductUiActions({
      productData,
      translator,
      isLineOpen: linesToChoose.length > 0 || isLineMissing,
      actions: {
        selectProductId: selectProduct,
        addToBasket: addToBasketShop,
        addProductToBuyNow: addToBasketBuyNow,
        subscribeProduct: onSubscribe,
        showLoading,
      },
    }),
  );

  /** Nothing while it is being loaded, so that no category shows the products of another one. */
  const getCatalogTree = (): CatalogTree | undefined => {
    // An empty tree says that loading is over with nothing to show; undefined says that it isn't
    // over. Failure is looked at first, since the next check would take it for loading.
    if (productsQuery.status === Failed) return {};
    if (productsQuery.status !== Success) return undefined;
    return selectedCategory ? buildCatalogTree(selectedCategory, products, selectedOrderById) : {};
  };
  const activeCatalogTree = getCatalogTree();

  const isPointsCategory = selectedCategory?.isPointsCategory ?? false;
  // Asked for only while a points category is selected.
  const { mirelInfo } = useMirelInfo({ shouldLoadInfo: isPointsCategory });
  const { favoritesProducts, isLoadingFavorites, getFavoritesProducts } = useFavoritesProductsQuery(
    { language },
  );

  // The changes of favorite products count too, so the caller's loading sign also covers those
  // that are under way.
  useLoadingCallbacks(
    [
      categoriesQuery.status,
      productsQuery.status,
      ...productsQuery.favoriteProductStatusForUserActions.map(
        ({ requestStatus }) => requestStatus.status,
      ),
    ].includes(InProgress),
    { onLoadingStart, onLoadingDone },
  );

  return {
    activeCatalogTree,
    categories,
    selectedCategoryId,
    selectCategory: categoriesQuery.updateSelectedCategory,

    orderByOptions: ORDER_BY_OPTIONS.map(({ id, label }) => ({ id, label: translator(label) })),
    selectedOrderById,
    /** Without products there is nothing to order. */
    selectOrderBy: (id: string) => {
      if (activeCatalogTree?.subCategories) setSelectedOrderById(id);
    },
    availableFilters,
    selectedFilterOptions: productsQuery.selectedFilterOptions,
    applyFilterChanges: productsQuery.applyFilterChanges,
    resetSelectedFilters: productsQuery.resetSelectedFilters,
    productsViewMode,
    selectProductsViewMode,

    selectProduct,
    selectedProduct: products.find(({ id }) => id === selectedProductId),
    resetSelectedProduct,

    getFavoritesProducts,
    favoritesProducts:
      favoritesProducts && sortProductsByPrice(favoritesProducts, selectedOrderById),
    isLoadingFavorites,
    onFavoritePress: (
      productId: string,
      ownerId: string,
      save: (favorites: UserFavorites[]) => void,
    ) => {
      // Without a list there is nothing to toggle, and save isn't called.
      if (!favorites) return;
      const product = products.find(({ id }) => id === productId);
      // Compared with the list before the toggle, so adding is logged and removing isn't. A
      // product outside the loaded category is saved without an event.
      if (product && !isFavorite(favorites, ownerId, productId))
        logECommerce(
          AnalyticsEventNamesEnum.ADD_TO_WISHLIST,
          AnalyticsHelper.catalogProductToECommerceEvent(product),
        );
      save(toggleFavorite(favorites, ownerId, productId));
    },
    clearAllFavorites: (ownerId: string, onDone: () => void) => {
      // onDone is left out as well when the caller keeps no favorites.
      if (!favorites || !setFavorites) return;
      setFavorites(clearFavorites(favorites, ownerId));
      onDone();
    },
    toggleProductFavoriteState: productsQuery.toggleProductFavoriteState,

    /** The products alone where only they are missing, else the whole shop as it is by now. */
    reload: async () => {
      // An empty list counts as lacking, just as a failure does. With a selected category and
      // products on screen, both requests run side by side; without a selected category only the
      // categories are asked for, and the effect above fetches products once one is selected.
      const lacksProducts = productsQuery.status === Failed || products.length === 0;
      await Promise.all([
        selectedCategory && fetchCategoryProducts(selectedCategory),
        !(selectedCategory && lacksProducts) && categoriesQuery.fetchCategories(selectedCategoryId),
      ]);
    },
    error: {
      hasCategoriesError: categoriesQuery.status === Failed,
      hasProductsError: productsQuery.status === Failed,
    },
    mirelInfo,
  };
}
