import { AnalyticsHelper } from '../foundation/analytics/ecommerce';
import type { Translate } from '../foundation/configuration/libraryConfig';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { ErrorCodeEnum, RequestStatusEnum } from '../foundation/requests/requestValues';
import { getSession } from '../foundation/session/sessionStore';
import { useRequest } from '../foundation/useRequest';
import { CurrencyEnum } from '../foundation/values/currency';
import type { BasketAddProductInput } from './basketAddProduct';
import { buildByopBundleItems } from './byopBundleItems';
import { buildMonthlyBundleCart } from './planCarts';
import { buildByopBasketAddProduct } from './productBasketInputs';
import type { ProductData } from './productData';
import { type AddToBasketCallbacks, useAddToBasketActions } from './useAddToBasketActions';
import { useByopPillsBuilder } from './useByopPillsBuilder';

interface ShopByopOptions extends LoadingCallbacks, AddToBasketCallbacks {
  /** A bundle with a plan in it that the customer puts together. */
  productCatalog?: ProductData;
  /** The product of the chosen variant, such as the kind of SIM. */
  variantIdSelected?: string;
  language: string;
  translator: Translate;
  /** A price is on its way, or the plan into a basket. */
  onUpdatingBasketStart?: () => void;
  onUpdatingBasketDone?: () => void;
}

const { InProgress, Error: Failed } = RequestStatusEnum;

/** Lets the customer put together the plan of a bundle, tells what it costs, and sells it. */
export function useShopByopLogic({
  productCatalog,
  variantIdSelected,
  language,
  translator,
  onLoadingStart,
  onLoadingDone,
  onUpdatingBasketStart,
  onUpdatingBasketDone,
  onBuyNowSelection,
  onAddToCartSelection,
}: ShopByopOptions) {
  const { byopBundleId, byopCartItems = [] } = productCatalog?.byopBasicInfo ?? {};
  const builder = useByopPillsBuilder({
    bundleId: byopBundleId,
    varietyId: variantIdSelected,
    language,
    translator,
    buildCart: (pills) =>
      buildMonthlyBundleCart(
        {
          productId: productCatalog?.id ?? raise(),
          bundleCartItems: buildByopBundleItems(byopCartItems, pills, variantIdSelected),
        },
        getSession(),
      ),
  });
  const { isLoading, isPricing, hasPricingFailed, totalBasket } = builder;

  const { addToBasketBuyNow, addToBasketShop } = useAddToBasketActions({
    language,
    triggerCallbackOnAddOnly: true,
    callBackBuyNow: onBuyNowSelection,
    callBackAddBasket: onAddToCartSelection,
  });
  const adding = useRequest<unknown>();

  /** As it was priced, and only then. */
  const describeForBasket = (product: ProductData) =>
    isPricing || hasPricingFailed
      ? raise()
      : buildByopBasketAddProduct({
          productsAdded: builder.getProductsAdded([product.id]),
          selectedVarietyId: variantIdSelected,
          byopProductId: product.id,
          product,
        });

  const isUpdatingBasket = isPricing || adding.status === InProgress;
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });
  useLoadingCallbacks(isUpdatingBasket, {
    onLoadingStart: onUpdatingBasketStart,
    onLoadingDone: onUpdatingBasketDone,
  });

  return {
    selectedPills: builder.selectedPills,
    updatePill: builder.updatePill,
    validities: builder.validities,
    selectedValidity: builder.selectedValidity,
    updateValidity: builder.updateValidity,
    extras: builder.extras,
    /** Nothing was priced yet: zero. */
    totalBasket: totalBasket.value === '' ? { unit: CurrencyEnum.SAR, value: '0' } : totalBasket,
    isDelivered: builder.isDelivered,

    /** What the basket refuses is told by the callbacks, all else by `hasBasketError`. */
    addByopToBasket: async (buyNow = false) => {
      const add = buyNow ? addToBasketBuyNow : addToBasketShop;
      await adding.run(async () => {
        const product = productCatalog ?? raise();
        await add(
          describeForBasket(product),
          AnalyticsHelper.mapAnalyticsInfoFromProductData(product),
        );
      });
    },
    getProductInfoForGift: (): BasketAddProductInput => {
      if (!productCatalog || !variantIdSelected || totalBasket.value === '')
        return raise(ErrorCodeEnum.MANDATORY_DATA);
      const { provisioningType } = productCatalog;
      return {
        ...describeForBasket(productCatalog),
        totalPrice: { unitType: totalBasket.unit, value: totalBasket.value },
        ...(provisioningType && { productProvisioningInfo: { provisioningType, value: '' } }),
      };
    },

    isLoading,
    isUpdatingBasket,
    hasBasketError: !isPricing && (hasPricingFailed || adding.status === Failed),
    /** The plan can't be put together. */
    hasProductError: builder.hasFailed,
    reload: builder.reload,
  };
}
