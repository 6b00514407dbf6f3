import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useBasketPromoCode } from './useBasketPromoCode';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import type { BasketItem, ClientBasket } from '../foundation/holders/clientBasket';
import { isOrdered } from '../foundation/holders/orderRecords';
import { ShopBasketContext } from '../foundation/holders/shopBasket';
import { useNewest } from '../foundation/newest';
import { BasketMessagesErrorCodeEnum } from '../foundation/values/basket';
import { findEnumValue } from '../foundation/values/findEnumValue';
import { canAddUnit } from './reAddCart';
import { useShopBasket } from './useShopBasket';

const canBeBought = ({ basketItems, validationResult, coupon }: ClientBasket) =>
  basketItems.length > 0 && !validationResult && !coupon?.errorCode;

/**
 * So long whoever goes on waits for the check, in milliseconds. Without it, what can't be bought any
 * more is refused when it is paid.
 */
const PATIENCE = 5000;

/** Ends with the check, or when that takes too long. */
const waitForCheck = (check: Promise<unknown>) =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, PATIENCE);
    void check.then(() => {
      clearTimeout(timer);
      resolve();
    });
  });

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
  /** Ends with all that were begun and haven't ended yet. */
  const changes = useRef<Promise<unknown>>(undefined);
  const check = useRef<Promise<unknown>>(undefined);
  const refusals = useRef(0);
  const [isProceeding, setIsProceeding] = useState(false);
  const startProceeding = useNewest();

  const followChange = (change: Promise<unknown>) => {
    const answered = change.catch((error) => {
      refusals.current += 1;
      // It was ordered meanwhile, which is told elsewhere, and has nothing left to change.
      if (isOrdered(basket.id)) return;
      const reason = error instanceof Error ? error.message : undefined;
      onRefused(findEnumValue(BasketMessagesErrorCodeEnum, reason));
    });
    const all = Promise.all([changes.current, answered]).finally(() => {
      if (changes.current === all) changes.current = undefined;
    });
    changes.current = all;
  };

  /** What could be bought when it was added may have lost its line or its price since. */
  const checkAnew = useEffectEvent(() => {
    if (!basket.id) return;
    check.current = loadBasketToContext(basket.id)
      .catch(() => {})
      .finally(() => (check.current = undefined));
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
    /** Waits for the check and the changes under way, to go on with what the basket then holds. */
    isProceeding,

    /** Unlimited, but for what is added only by its own page. */
    getMaxQuantity: (line: BasketItem) =>
      lastBasketFromServer && canAddUnit(line, lastBasketFromServer) ? undefined : line.quantity,

    changeQuantity: (line: BasketItem, quantity: number) =>
      followChange(handleChangeQuantity(line.product.id, quantity, undefined, line)),

    clear: () => {
      promoCode.handleChangeCouponCode('');
      followChange(
        new Promise<void>((resolve, reject) => void clearBasket(undefined, reject).then(resolve)),
      );
    },

    proceed: async () => {
      // What it takes off is seen before it is paid.
      if (promoCode.isCodeUnsent) return promoCode.handleSubmitCode();
      if (changes.current || check.current) {
        const isWanted = startProceeding();
        const toldBefore = refusals.current;
        setIsProceeding(true);
        // Without the changes, another basket would be paid than the one that is seen. They end
        // with an answer, or with a word that there was none.
        await Promise.all([changes.current, check.current && waitForCheck(check.current)]);
        setIsProceeding(false);
        const wasRefused = refusals.current > toldBefore;
        if (wasRefused || !isWanted() || !canBeBought(getHeld().basket)) return;
      }
      onProceed();
    },
  };
}
