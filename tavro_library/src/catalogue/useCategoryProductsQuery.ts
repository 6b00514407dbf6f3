/*
 * Loads the products of a category and keeps two pieces of local state beside them: the chosen
 * filter options and a log of favourite toggles. `fetchProducts` empties the log and runs the
 * request, whose result is shown once it succeeds, each product marked by what the log says of it.
 * Filter changes are kept for the caller and don't narrow the products here. Products that came
 * with the initial data are mapped once, on the first render.
 */
import { useState } from 'react';
import type { CatalogueContext } from '../foundation/calls/contexts';
import { browseProductOffers } from '../foundation/calls/productManagement';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useRequest } from '../foundation/useRequest';
import { BY_CHOICE, loadProducts } from './loadProducts';
import { dropEsimSwaps, getPricingModel, mapCategoryProducts } from './mapCategoryProducts';
import type { ProductData } from './productData';
import type { ShopInitialData } from './useShopCategoriesQuery';
import { useShopCustomer } from './useShopCustomer';

/** An option of a filter, as the customer set it. */
export interface SelectedFilterOption {
  id: string;
  filterId: string;
  isSelected: boolean;
  label: string;
  /** Of a range: the chosen lowest and highest. */
  values?: number[];
}

/**
 * One press of the mark. `data` is missing until the press takes effect, then holds whether the
 * product is a favourite.
 */
interface FavoriteToggle {
  id: string;
  productId: string;
  requestStatus: { status: RequestStatusEnum; data?: boolean };
}

const FAVORITE_DELAY = 1000;

const isSameOption = (one: SelectedFilterOption, other: SelectedFilterOption) =>
  one.id === other.id && one.filterId === other.filterId;

/**
 * An option is known by `id` and `filterId` together. Deselecting removes it, selecting a new one
 * appends it, and selecting one that is there replaces it in its place, which is how a range gets
 * new `values`.
 */
function applyFilterChange(options: SelectedFilterOption[], change: SelectedFilterOption) {
  if (!change.isSelected) return options.filter((option) => !isSameOption(option, change));
  return options.some((option) => isSameOption(option, change))
    ? options.map((option) => (isSameOption(option, change) ? { ...change } : option))
    : [...options, { ...change }];
}

/** What the last toggle that has taken effect made of the product. */
const isFavoriteAfter = (toggles: readonly FavoriteToggle[], productId: string) =>
  toggles
    .filter((toggle) => toggle.productId === productId)
    .filter(({ requestStatus }) => requestStatus.status === RequestStatusEnum.Success)
    .at(-1)?.requestStatus.data ?? false;

/**
 * The new mark is worked out when a toggle finishes, not when it is pressed. With two quick
 * presses on an unmarked product, the first finishes as true and the second, seeing that, as
 * false.
 */
function finishToggle(toggles: readonly FavoriteToggle[], id: string) {
  // Presses within one millisecond share an id, so the first one still in progress is taken and
  // each timer finishes one. When the log was emptied meanwhile, the position is -1 and nothing
  // changes.
  const position = toggles.findIndex(
    (toggle) => toggle.id === id && toggle.requestStatus.status === RequestStatusEnum.InProgress,
  );
  return toggles.map((toggle, index) =>
    index === position
      ? {
          ...toggle,
          requestStatus: {
            status: RequestStatusEnum.Success,
            data: !isFavoriteAfter(toggles, toggle.productId),
          },
        }
      : toggle,
  );
}

interface ProductsOptions {
  language?: string;
  initialData?: ShopInitialData;
}

interface CategoryToLoad {
  categoryId?: string;
  isPointsCategory?: boolean;
}

/** The products of one category at a time. */
export function useCategoryProductsQuery({
  language = LanguageEnum.EN,
  initialData,
}: ProductsOptions) {
  const customerType = useShopCustomer();
  const { isUserAuthenticated, accountSubscriptions } = useSession().session;
  const { isTvr2532Enabled, isPelmar1855LoyaltyIt2Enabled, enableStockManagement } =
    useFeatureTogglesContext();
  const hasSimToSwap = accountSubscriptions.some(({ canBuyESimSwap }) => canBuyESimSwap);

  // Both responses are needed, else there are no initial products. A later change of language or
  // initial data doesn't map them again.
  const [initialProducts] = useState(() => {
    const { shopCategoryProductsResponse, shopCategoryProductsContentResponse } = initialData ?? {};
    return (
      shopCategoryProductsResponse &&
      shopCategoryProductsContentResponse &&
      mapCategoryProducts({
        productsData: shopCategoryProductsResponse,
        productsContentData: shopCategoryProductsContentResponse,
        language,
        canBuyEsim: hasSimToSwap,
      })
    );
  });
  const { status, error, result, run, reset } = useRequest<ProductData[]>(initialProducts);
  const [toggles, setToggles] = useState<FavoriteToggle[]>([]);
  const [selectedFilterOptions, setSelectedFilterOptions] = useState<SelectedFilterOption[]>([]);

  const load = async (categoryId: string, isPointsCategory: boolean) => {
    const pricingModel = getPricingModel(isPointsCategory);
    // The pricing model joins the request context under the flag alone, but `loadProducts` gets it
    // either way.
    const context: CatalogueContext = {
      customerType,
      ...(isPelmar1855LoyaltyIt2Enabled && { pricingModel }),
    };
    const offers = await requireAnswer(browseProductOffers({ categoryId, context }));
    // A points category may be empty; for another category, no offers counts as a failure.
    if (offers.length === 0) return isPointsCategory ? [] : raise();
    const products = await loadProducts(offers, {
      pairing: BY_CHOICE,
      language,
      isStockManaged: enableStockManagement,
      pricingModel,
      needsContent: true,
    });
    // The second argument is true when a subscription can buy an eSIM swap, or for a guest while
    // `isTvr2532Enabled` is on. A signed-in customer without such a subscription gives false,
    // whatever the flag.
    return dropEsimSwaps(products, hasSimToSwap || (!isUserAuthenticated && isTvr2532Enabled));
  };

  // While a request runs or after it failed, the list is empty rather than that of the category
  // before.
  const products = (status === RequestStatusEnum.Success && result) || [];
  return {
    status,
    error,
    products: products.map((product) => ({
      ...product,
      isFavorite: isFavoriteAfter(toggles, product.id),
    })),

    /** Gives the products, none when that fails, and nothing when another category overtakes it. */
    fetchProducts: async ({ categoryId, isPointsCategory = false }: CategoryToLoad) => {
      // Without an id the products and toggles stay as they are.
      if (!categoryId) return undefined;
      setToggles([]);
      const outcome = await run(() => load(categoryId, isPointsCategory));
      return outcome && (outcome.result ?? []);
    },

    selectedFilterOptions,
    // The changes are applied in order, each to the outcome of the one before, so a batch may
    // select and deselect the same option.
    applyFilterChanges: (changes: readonly SelectedFilterOption[]) =>
      setSelectedFilterOptions((options) => changes.reduce(applyFilterChange, options)),
    resetSelectedFilters: () => setSelectedFilterOptions([]),

    /** Nothing is sent: the mark is the list's own, and takes a moment like one that is. */
    toggleProductFavoriteState: (productId: string) => {
      if (status !== RequestStatusEnum.Success) return;
      const id = `${productId}-${Date.now()}`;
      const requestStatus = { status: RequestStatusEnum.InProgress };
      setToggles((previous) => [...previous, { id, productId, requestStatus }]);
      // The updater works on the log as it is when the timer fires, so presses made in between are
      // kept.
      setTimeout(() => setToggles((previous) => finishToggle(previous, id)), FAVORITE_DELAY);
    },
    favoriteProductStatusForUserActions: toggles,

    // The chosen filter options stay; `resetSelectedFilters` clears those.
    reset: () => {
      reset();
      setToggles([]);
    },
  };
}
