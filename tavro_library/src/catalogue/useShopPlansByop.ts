import type { Translate } from '../foundation/configuration/libraryConfig';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useRequest } from '../foundation/useRequest';
import { CurrencyEnum } from '../foundation/values/currency';
import { buildPlanWithAddonsCart } from './planCarts';
import { buildByopAddonItems, buildProductBasketAddProduct } from './productBasketInputs';
import { describePlanForAnalytics, type ShopPlanCard } from './shopPlanCards';
import { type AddToBasketCallbacks, useAddToBasketActions } from './useAddToBasketActions';
import { useByopPillsBuilder } from './useByopPillsBuilder';

interface ShopPlansByopOptions extends LoadingCallbacks, AddToBasketCallbacks {
  /** The plan that is looked at, whether or not the customer puts it together. */
  plan?: ShopPlanCard;
  /** For how long it is bought. */
  selectedVarietyId: string;
  language: string;
  translator: Translate;
  /** A price is on its way, or the plan into a basket. */
  onUpdatingBasketStart?: () => void;
  onUpdatingBasketDone?: () => void;
}

const { InProgress, Error: Failed } = RequestStatusEnum;

/** Lets the customer put together a plan among those of the shop, tells what it costs, and sells it. */
export function useShopPlansByop({
  plan: shownPlan,
  selectedVarietyId,
  language,
  translator,
  onLoadingStart,
  onLoadingDone,
  onUpdatingBasketStart,
  onUpdatingBasketDone,
  onBuyNowSelection,
  onAddToCartSelection,
}: ShopPlansByopOptions) {
  const plan = shownPlan?.isByop ? shownPlan : undefined;
  const period = plan?.price.recurringChargePeriodType;
  const builder = useByopPillsBuilder({
    bundleId: plan?.id,
    varietyId: selectedVarietyId,
    language,
    translator,
    buildCart: ({ data, voice }) =>
      buildPlanWithAddonsCart(
        selectedVarietyId,
        data.selected.allowance.id,
        voice.selected.allowance.id,
        undefined,
        period,
      ),
  });
  const { isLoading, isPricing, hasPricingFailed, selectedPills, totalBasket } = builder;

  const { addToBasketBuyNow, addToBasketShop } = useAddToBasketActions({
    language,
    triggerCallbackOnAddOnly: true,
    callBackBuyNow: onBuyNowSelection,
    callBackAddBasket: onAddToCartSelection,
  });
  const adding = useRequest<unknown>();

  const isUpdatingBasket = isPricing || adding.status === InProgress;
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });
  useLoadingCallbacks(isUpdatingBasket, {
    onLoadingStart: onUpdatingBasketStart,
    onLoadingDone: onUpdatingBasketDone,
  });

  return {
    selectedPills,
    updatePill: builder.updatePill,
    /** Nothing was priced yet: zero. */
    totalBasket: totalBasket.value === '' ? { unit: CurrencyEnum.SAR, value: '0' } : totalBasket,

    /** What the basket refuses is told by the callbacks, all else by `hasBasketError`. */
    addByopPlanToBasket: async (buyNow = false, subscriptionNumber?: string) => {
      const add = buyNow ? addToBasketBuyNow : addToBasketShop;
      await adding.run(async () => {
        // Only what is priced is sold.
        if (!plan || isPricing || hasPricingFailed) return raise();
        const input = buildProductBasketAddProduct({
          productId: selectedVarietyId,
          productPriceType: period,
          content: plan.content,
          cartItems: buildByopAddonItems(selectedPills, period),
          msisdn: subscriptionNumber,
          rewardId: plan.rewardId,
        });
        return add(input, describePlanForAnalytics(plan));
      });
    },
    hasBasketError: !isPricing && (hasPricingFailed || adding.status === Failed),
    /** Asks for the price of what is marked once more. */
    clearBasketError: () => {
      adding.reset();
      builder.priceAgain();
    },

    isLoading,
    isUpdatingBasket,
    /** The plan can't be put together. */
    hasProductError: builder.hasFailed,
    reload: builder.reload,
  };
}
