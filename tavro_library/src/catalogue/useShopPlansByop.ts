import type { Translate } from '../foundation/configuration/libraryConfig';
import { raise } from '../foundation/requests/raise';
import { buildPlanWithAddonsCart } from './planCarts';
import {
  buildByopAddonItems,
  buildProductBasketAddProduct,
  describeSizes,
} from './productBasketInputs';
import { describePlanForAnalytics, type ShopPlanCard } from './shopPlanCards';
import { type ByopCallbacks, useByopSale } from './useByopSale';

export interface ShopPlansByopOptions extends ByopCallbacks {
  /** The plan that is looked at, whether or not the customer puts it together. */
  plan?: ShopPlanCard;
  /** For how long it is bought. */
  selectedVarietyId: string;
  language: string;
  translator: Translate;
}

/** Lets the customer put together a plan among those of the shop, tells what it costs, and sells it. */
export function useShopPlansByop({
  plan: shownPlan,
  selectedVarietyId,
  language,
  translator,
  ...callbacks
}: ShopPlansByopOptions) {
  const plan = shownPlan?.isByop ? shownPlan : undefined;
  const period = plan?.price.recurringChargePeriodType;
  const { sell, ...composed } = useByopSale(
    {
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
    },
    callbacks,
  );

  return {
    ...composed,
    addByopPlanToBasket: (buyNow = false, subscriptionNumber?: string) =>
      sell(buyNow, () => {
        const sold = plan ?? raise();
        return {
          input: buildProductBasketAddProduct({
            productId: selectedVarietyId,
            productPriceType: period,
            content: { ...sold.content, smallDescription: describeSizes(composed.selectedPills) },
            cartItems: buildByopAddonItems(composed.selectedPills, period),
            msisdn: subscriptionNumber,
            rewardId: sold.rewardId,
          }),
          analyticsInfo: describePlanForAnalytics(sold),
        };
      }),
  };
}
