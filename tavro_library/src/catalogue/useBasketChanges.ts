import {
  applyBasketAddProduct,
  applyBasketDelivery,
  applyBasketDiscount,
  applyBasketIamToken,
  applyBasketMsisdn,
  applyBasketPaymentMethod,
  applyBasketPersonalData,
  applyBasketPromoCodes,
  applyBasketRemoveProduct,
} from './basketChanges';
import { mergeBasketDisplayData } from './basketDisplayData';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import type { ShopBasket } from '../foundation/holders/shopBasket';
import { raise } from '../foundation/requests/raise';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import type { BasketTypeEnum } from '../foundation/values/basket';
import type { ShopBasketOperations } from './shopBasketOperations';
import { toReason, useBasketOperations } from './useBasketOperations';

/** How a basket differs from the others. */
interface BasketKind {
  type: `${BasketTypeEnum}`;
  /** Whether each product that is added starts a purchase of its own. */
  isForNewCart?: boolean;
  /** What becomes of a new basket before it is shown. */
  arrange?: (basket: ClientBasket) => ClientBasket;
}

type CommonOperations = Omit<
  ShopBasketOperations,
  'loadBasketToContext' | 'handleChangeQuantity' | 'clearBasket' | 'resetBasket'
>;

/** The changes that the shop's basket and that of a purchase beside it have in common. */
export function useBasketChanges(
  holder: ShopBasket,
  language: string,
  { type, isForNewCart, arrange = (basket) => basket }: BasketKind,
) {
  const { enableCMSGamificationIntegrationTelcoOffers } = useFeatureTogglesContext();
  const operations = useBasketOperations({ language, watchReset: holder.watchReset });
  const { hasError, handleErrorState } = operations;
  const arrangedChange = { holder, operations, arrange };

  /** For failures that only `hasError` can tell of. */
  const reportFailure = () => {
    const wasReset = holder.watchReset();
    return (reason?: string) => {
      if (!wasReset()) handleErrorState(true, reason);
    };
  };

  const basketOperations: CommonOperations = {
    basket: holder.basket,
    hasError,
    handleErrorState,
    tryAgain: () => {
      if (hasError) handleErrorState(false, '');
    },
    updateBasket: (basket, cart) =>
      holder.updateBasket(arrange(mergeBasketDisplayData(holder.getHeld().basket, basket)), cart),

    addNewProductToBasket: (basketAddProduct, analyticsInfo) =>
      applyBasketAddProduct(arrangedChange, {
        basketType: type,
        basketAddProduct,
        analyticsInfo,
        enableRewardId: enableCMSGamificationIntegrationTelcoOffers,
        isForNewCart,
      }).catch(() => undefined),

    async removeProductByCartItemId(cartItemId) {
      await applyBasketRemoveProduct(arrangedChange, cartItemId);
    },

    updateBasketWithMsisdn: (msisdnInfo, onDone, onFailure) =>
      void applyBasketMsisdn(arrangedChange, msisdnInfo).then(() => onDone(), onFailure),

    async updateBasketWithPromoCode(coupons) {
      await applyBasketPromoCodes(arrangedChange, coupons).catch(() => raise());
    },

    async updateBasketPaymentMethod(paymentMethod) {
      await applyBasketPaymentMethod(arrangedChange, paymentMethod).catch(() => raise());
    },

    async updateDeliveryInfo(deliveryInfo, onOutOfStock) {
      const report = reportFailure();
      try {
        await applyBasketDelivery(arrangedChange, deliveryInfo);
        return true;
      } catch (error) {
        const isTold = onOutOfStock && toReason(error) === ErrorCodeEnum.OUT_OF_STOCK;
        report(isTold ? '' : undefined);
        if (isTold) onOutOfStock();
        return false;
      }
    },

    async updatePersonalData(personalData, isESimSwap = false) {
      const report = reportFailure();
      try {
        await applyBasketPersonalData(arrangedChange, personalData, isESimSwap);
        return true;
      } catch (error) {
        report(toReason(error));
        return false;
      }
    },

    updateBasketIamAuthentication: (iamToken, iamTransactionId) =>
      applyBasketIamToken(arrangedChange, iamToken, iamTransactionId).catch(() => undefined),

    updateBasketDiscountValue: (discount) =>
      applyBasketDiscount(arrangedChange, discount).catch(() => undefined),
  };
  return { basketOperations, operations, change: arrangedChange };
}
