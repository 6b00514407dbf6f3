import type { AnalyticsInfo } from '../foundation/analytics/ecommerce';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useRequest } from '../foundation/useRequest';
import { CurrencyEnum } from '../foundation/values/currency';
import type { BasketAddProductInput } from './basketAddProduct';
import { type AddToBasketCallbacks, useAddToBasketActions } from './useAddToBasketActions';
import { type PillsBuilderOptions, useByopPillsBuilder } from './useByopPillsBuilder';

/** What a screen hears of a plan that is put together there. */
export interface ByopCallbacks extends LoadingCallbacks, AddToBasketCallbacks {
  /** A price is on its way, or the plan into a basket. */
  onUpdatingBasketStart?: () => void;
  onUpdatingBasketDone?: () => void;
}

const { InProgress, Error: Failed } = RequestStatusEnum;

/** A plan that the customer puts together, and its way into a basket once it is priced. */
export function useByopSale(
  builderOptions: PillsBuilderOptions,
  {
    onLoadingStart,
    onLoadingDone,
    onUpdatingBasketStart,
    onUpdatingBasketDone,
    onBuyNowSelection,
    onAddToCartSelection,
  }: ByopCallbacks,
) {
  const { isPricing, hasPricingFailed, priceAgain, hasFailed, totalBasket, ...builder } =
    useByopPillsBuilder(builderOptions);
  const { addToBasketBuyNow, addToBasketShop } = useAddToBasketActions({
    language: builderOptions.language,
    callBackBuyNow: onBuyNowSelection,
    callBackAddBasket: onAddToCartSelection,
  });
  const adding = useRequest<unknown>(undefined, builderOptions.bundleId);

  const isUpdatingBasket = isPricing || adding.status === InProgress;
  useLoadingCallbacks(builder.isLoading, { onLoadingStart, onLoadingDone });
  useLoadingCallbacks(isUpdatingBasket, {
    onLoadingStart: onUpdatingBasketStart,
    onLoadingDone: onUpdatingBasketDone,
  });

  return {
    ...builder,
    /** Nothing was priced yet: zero. */
    totalBasket: totalBasket.value === '' ? { unit: CurrencyEnum.SAR, value: '0' } : totalBasket,
    /** Only what is priced is sold. What the basket refuses is told by the callbacks. */
    sell: async (
      isBuyNow: boolean,
      describe: () => { input: BasketAddProductInput; analyticsInfo: AnalyticsInfo },
    ) => {
      const add = isBuyNow ? addToBasketBuyNow : addToBasketShop;
      await adding.run(async () => {
        const { input, analyticsInfo } = builder.isPriced ? describe() : raise();
        return add(input, analyticsInfo);
      });
    },
    isUpdatingBasket,
    /** It couldn't be priced, or made ready for a basket. */
    hasBasketError: !isPricing && (hasPricingFailed || adding.status === Failed),
    /** Asks for the price of what is marked once more. */
    clearBasketError: () => {
      adding.reset();
      priceAgain();
    },
    /** The plan can't be put together. */
    hasProductError: hasFailed,
  };
}
