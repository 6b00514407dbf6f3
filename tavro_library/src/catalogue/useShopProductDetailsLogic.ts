/*
 * Joins two loads, the product and the shop's categories, into one state for a product page. The
 * two statuses are merged into a single loading flag and a single error flag, and the loading
 * callbacks follow the merged one. If purchases are wanted, the product is returned with button
 * actions that put the campaign on what is added before it goes to the basket.
 */
import { useEffect, useEffectEvent } from 'react';
import type { AnalyticsInfo } from '../foundation/analytics/ecommerce';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeedbackOperations } from '../foundation/holders/feedback';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import type { BasketAddProductInput } from './basketAddProduct';
import { attachProductUiActions } from './productActions';
import { attachCampaign, type CampaignParams } from './productBasketInputs';
import type { ProductData } from './productData';
import { type AddToBasketCallbacks, useAddToBasketActions } from './useAddToBasketActions';
import { useProductDetailsQuery } from './useProductDetailsQuery';
import { useShopCategoriesQuery } from './useShopCategoriesQuery';

export interface ProductDetailsOptions extends LoadingCallbacks, AddToBasketCallbacks {
  productId?: string;
  /** What is known of it already. */
  productData?: ProductData;
  initialCategoryId?: string;
  language: string;
  translator: Translate;
  onSubscribe?: (url: string) => void;
  shouldFetchCategories?: boolean;
  shouldFetchProductDetails?: boolean;
  campaignParams?: CampaignParams;
}

/**
 * Error is renamed here so that it doesn't hide the global Error class in this module.
 */
const { InProgress, Waiting, Error: Failed } = RequestStatusEnum;

/** The page of one product. Without `onBuyNowSelection` it has no buttons. */
export function useShopProductDetailsLogic({
  productId,
  productData,
  initialCategoryId,
  language,
  translator,
  onLoadingStart,
  onLoadingDone,
  onBuyNowSelection,
  onAddToCartSelection,
  onSubscribe,
  shouldFetchCategories = true,
  shouldFetchProductDetails = true,
  campaignParams,
}: ProductDetailsOptions) {
  const { showLoading } = useFeedbackOperations();
  const categoriesQuery = useShopCategoriesQuery({ language });
  // With shouldFetchProductDetails off the query gets no id, and productData is what remains to be
  // shown.
  const productQuery = useProductDetailsQuery({
    productId: shouldFetchProductDetails ? productId : undefined,
    productData,
    language,
    campaignParams,
  });

  const fetchCategories = () => categoriesQuery.fetchCategories(initialCategoryId);
  // As an effect event it reads the current initialCategoryId without being a dependency, so a new
  // function on each render doesn't run the effect again.
  const fetchCategoriesAtFirst = useEffectEvent(fetchCategories);
  // Waiting is the state before a first load. A load that failed is no longer Waiting, so it isn't
  // repeated by itself but through reload.
  const needsCategories = shouldFetchCategories && categoriesQuery.status === Waiting;
  useEffect(() => {
    if (needsCategories) void fetchCategoriesAtFirst();
  }, [needsCategories]);

  const { addToBasketBuyNow, addToBasketShop } = useAddToBasketActions({
    language,
    callBackBuyNow: onBuyNowSelection,
    callBackAddBasket: onAddToCartSelection,
  });
  // Wraps either way of adding, to the basket or to buy now, so that both carry the campaign
  // params of the current render.
  const fromCampaign =
    (add: typeof addToBasketShop) => (product: BasketAddProductInput, info: AnalyticsInfo) =>
      add(attachCampaign(product, campaignParams), info);

  // The queried product wins; what the caller already knew fills in as long as the query has none.
  const product = productQuery.product ?? productData;
  const statuses = [categoriesQuery.status, productQuery.status];
  // One load in progress is enough, so the page counts as loading until both have ended.
  const isLoading = statuses.includes(InProgress);
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });
  return {
    categories: categoriesQuery.categories,
    product:
      product && onBuyNowSelection
        ? attachProductUiActions({
            productData: product,
            translator,
            actions: {
              addToBasket: fromCampaign(addToBasketShop),
              addProductToBuyNow: fromCampaign(addToBasketBuyNow),
              subscribeProduct: onSubscribe,
              showLoading,
            },
          })
        : product,
    isLoading,
    hasError: statuses.includes(Failed),
    // Loads both again whichever of them failed, but leaves the categories alone if the caller
    // never wanted them.
    reload: () => {
      productQuery.reload();
      if (shouldFetchCategories) void fetchCategories();
    },
  };
}
