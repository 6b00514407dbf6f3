import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useBasketPromoCode } from './useBasketPromoCode';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import type { BasketItem, ClientBasket } from '../foundation/holders/clientBasket';
import { ShopBasketContext } from '../foundation/holders/shopBasket';
import { useNewest } from '../foundation/newest';
import { BasketMessagesErrorCodeEnum } from '../foundation/values/basket';
import { findEnumValue } from '../foundation/values/findEnumValue';
import { canAddUnit } from './reAddCart';
import { useShopBasket } from './useShopBasket';

const canBeBought = ({ basketItems, validationResult, coupon }: ClientBasket) =>
  basketItems.length > 0 && !validationResult && !coupon?.errorCode;

/** The shop's basket while its customer changes it. */
export function useBasketEditLogic({
  basket,
  language,
  onRefused,
  onProceed,
}: {
  basket: ClientBasket;
  language: string;
  /** A change was undone; the code says why, if the server had a reason. */
  onRefused: (code?: BasketMessagesErrorCodeEnum) => void;
  onProceed: () => void;
}) {
  const { enableCMSGamificationIntegrationTelcoOffers } = useFeatureTogglesContext();
  const { isChanging = false, getHeld, lastBasketFromServer } = useContext(ShopBasketContext);
  const { handleChangeQuantity, clearBasket, updateBasketWithPromoCode, loadBasketToContext } =
    useShopBasket(language);
  const promoCode = useBasketPromoCode({ basket, updateBasketWithPromoCode });
  const lastChange = useRef(Promise.resolve(true));
  const [isProceeding, setIsProceeding] = useState(false);
  const startProceeding = useNewest();

  const follow = (change: Promise<unknown>) => {
    lastChange.current = change.then(
      () => true,
      (error) => {
        const reason = error instanceof Error ? error.message : undefined;
        onRefused(findEnumValue(BasketMessagesErrorCodeEnum, reason));
        return false;
      },
    );
  };

  /** What could be bought when it was added may have lost its line or its price since. */
  const checkAnew = useEffectEvent(() => {
    if (basket.id) void loadBasketToContext(basket.id).catch(() => {});
  });
  useEffect(() => checkAnew(), []);

  const saving = promoCode.basketCouponPromo?.pricing?.dutyFreeAmount;
  return {
    promoCode,
    /** What the promo code takes off. */
    saving: saving && !Number.isNaN(Number(saving.value)) ? saving : undefined,
    hasReward: enableCMSGamificationIntegrationTelcoOffers && Boolean(basket.reward?.length),
    canProceed: canBeBought(basket),
    /** The new total isn't known yet. */
    isChanging,
    /** Waits for the last change, to go on with what the basket then holds. */
    isProceeding,

    /** Unlimited, but for what is added only by its own page. */
    getMaxQuantity: (line: BasketItem) =>
      lastBasketFromServer && canAddUnit(line, lastBasketFromServer) ? undefined : line.quantity,

    changeQuantity: (line: BasketItem, quantity: number) =>
      follow(handleChangeQuantity(line.product.id, quantity, undefined, line)),

    clear: () => {
      promoCode.handleChangeCouponCode('');
      follow(
        new Promise<void>((resolve, reject) => void clearBasket(undefined, reject).then(resolve)),
      );
    },

    proceed: async () => {
      if (isChanging) {
        const isWanted = startProceeding();
        setIsProceeding(true);
        const wasChanged = await lastChange.current;
        setIsProceeding(false);
        if (!wasChanged || !isWanted() || !canBeBought(getHeld().basket)) return;
      }
      onProceed();
    },
  };
}
