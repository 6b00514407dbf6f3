/*
 * Loads the categories of the shop and keeps which one is selected. Categories that came with the
 * shop are mapped once and serve as the first result, so a screen can show them before any call.
 * `fetchCategories` loads them for the current account, customer type and language, and selects
 * one in the same step as the result arrives. The list and the selection are separate states,
 * which `reset` clears together.
 */
import { useState } from 'react';
import type { CategoryContent } from '../foundation/calls/deliveryContent';
import type { ProductOffer, ServerCategory } from '../foundation/calls/productManagement';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { findRootCategoryId } from '../foundation/helpers/products';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useRequest } from '../foundation/useRequest';
import { loadShopCategories } from './loadShopCategories';
import { type CatalogueCategory, mapShopCategories } from './shopCategories';
import type { CatalogueContentProduct } from './contentProduct';
import { useShopCustomer } from './useShopCustomer';

/** What was answered before the shop opened: its categories, and the products of the first one. */
export interface ShopInitialData {
  /**
   * The first two belong together: `mapShopCategories` joins the server's categories with their
   * content.
   */
  shopCategoriesResponse: ServerCategory[];
  shopCategoriesContentResponse: CategoryContent[];
  /**
   * The products are optional, and this hook does not read them.
   */
  shopCategoryProductsResponse?: ProductOffer[];
  shopCategoryProductsContentResponse?: CatalogueContentProduct[];
}

interface CategoriesOptions {
  /** Keeps the category of the plans selected. */
  plansCategory?: boolean;
  language: string;
  initialData?: ShopInitialData;
}

/** The shop's categories, and which of them is selected. */
export function useShopCategoriesQuery({
  plansCategory = false,
  language,
  initialData,
}: CategoriesOptions) {
  const { accountId } = useSession().session;
  const customerType = useShopCustomer();
  const { isPelmar1855LoyaltyIt2Enabled } = useFeatureTogglesContext();
  // The initialiser runs on the first render alone, so initial data or a toggle that changes later
  // does not map these again.
  const [initialCategories] = useState(
    () =>
      initialData &&
      mapShopCategories({
        serverCategories: initialData.shopCategoriesResponse,
        content: initialData.shopCategoriesContentResponse,
        isPelmar1855LoyaltyIt2Enabled,
      }),
  );
  const { status, result, run, reset } = useRequest<CatalogueCategory[]>(initialCategories);
  // Starts on the root category of the initial data, the same rule that `fetchCategories` falls
  // back on.
  const [selectedId, setSelectedId] = useState(() => findRootCategoryId(initialCategories));

  // Empty in every state but success, so an older result is not shown while a new one loads or
  // after a failure.
  const categories = (status === RequestStatusEnum.Success && result) || [];
  const plansCategoryId = categories.find(({ isPlanCategory }) => isPlanCategory)?.id;
  // With `plansCategory` a loaded shop reports the category of the plans whatever was selected;
  // the selection itself is still kept underneath.
  return {
    status,
    categories,
    selectedCategoryId:
      plansCategory && status === RequestStatusEnum.Success ? plansCategoryId : selectedId,
    updateSelectedCategory: setSelectedId,

    /** Selects the category with the id or the name, else the first one, and gives it. */
    fetchCategories: async (categoryId?: string, categoryName?: string) => {
      // Filled in by the callback below, so it stays undefined when the load brings no result.
      let selected: CatalogueCategory | undefined;
      await run(
        async () =>
          mapShopCategories({
            ...(await loadShopCategories({ accountId, customerType, language })),
            isPelmar1855LoyaltyIt2Enabled,
          }),
        (loaded) => {
          if (!loaded) return;
          // The first category that matches by id or by name wins. An empty name never matches, or
          // a category without a name would be taken for an empty `categoryName`.
          const firstId = findRootCategoryId(loaded);
          selected =
            loaded.find(
              ({ id, name }) => id === categoryId || (name !== '' && name === categoryName),
            ) ?? loaded.find(({ id }) => id === firstId);
          setSelectedId(selected?.id);
        },
      );
      return selected;
    },

    reset: () => {
      reset();
      setSelectedId(undefined);
    },
  };
}
