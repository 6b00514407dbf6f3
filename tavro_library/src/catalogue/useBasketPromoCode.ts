import { useState } from 'react';
import type { ShopBasketOperations } from './shopBasketOperations';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import type { BasketItem, ClientBasket } from '../foundation/holders/clientBasket';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { BasketCouponTypeEnum, BasketTypeEnum } from '../foundation/values/basket';
import { ContentTypeEnum } from '../foundation/values/catalogue';
import { useOneAtATime } from '../foundation/useOneAtATime';

/** Customers who bring others have a code of this form. */
const REFERRAL_CODE = /^M[0-9a-zA-Z]{5}$/;

export function getCouponType(code: string, areReferralsAllowed: boolean) {
  if (!code) return undefined;
  return areReferralsAllowed && REFERRAL_CODE.test(code)
    ? BasketCouponTypeEnum.referral
    : BasketCouponTypeEnum.promo;
}

/** Those who have a line already were brought by somebody long ago. */
const isForExistingLine = ({ productType, product }: BasketItem) =>
  productType === ContentTypeEnum.ADDON ||
  productType === ContentTypeEnum.PLAN ||
  Boolean(product.isSimSwap || product.isESimSwap);

/** The field for promo and referral codes: at most one of each kind, a new one replaces the old. */
export function useBasketPromoCode({
  basket,
  updateBasketWithPromoCode,
  onLoadingStart,
  onLoadingDone,
}: LoadingCallbacks & {
  basket: ClientBasket;
  /** Takes all the coupons that the basket is to have; ends when it has them. */
  updateBasketWithPromoCode: ShopBasketOperations['updateBasketWithPromoCode'];
}) {
  const { enableHideMgmFunctions } = useFeatureTogglesContext();
  const [couponCode, setCouponCode] = useState('');
  const [status, setStatus] = useState(RequestStatusEnum.Waiting);
  const [hasRemovalFailed, setHasRemovalFailed] = useState(false);
  useLoadingCallbacks(status === RequestStatusEnum.InProgress, { onLoadingStart, onLoadingDone });

  const sendOnce = useOneAtATime();

  const { coupon, basketItems, type: basketType } = basket;
  const accepted = coupon?.errorCode ? undefined : coupon;
  const wasAnswered = status === RequestStatusEnum.Success;
  // A refused code stays to be corrected.
  if (wasAnswered && couponCode && !coupon?.errorCode) setCouponCode('');

  const replaceCoupons = async (coupons: { code: string; type: BasketCouponTypeEnum }[]) => {
    setStatus(RequestStatusEnum.InProgress);
    setHasRemovalFailed(false);
    try {
      await updateBasketWithPromoCode(coupons.map(({ code, type }) => ({ code, type })));
      setStatus(RequestStatusEnum.Success);
      return true;
    } catch {
      setStatus(RequestStatusEnum.Error);
      return false;
    }
  };

  const hidesReferrals =
    enableHideMgmFunctions ||
    basketItems.some(isForExistingLine) ||
    (basketItems.length > 0 && basketType === BasketTypeEnum.RECHARGE);

  return {
    couponCode,
    status,
    /** The basket doesn't count with it yet, or nobody could ask whether it may. */
    isCodeUnsent: couponCode.trim() !== '' && !wasAnswered,
    /** The code that was entered last is in the basket. */
    isCodeValid: wasAnswered && accepted !== undefined,
    /** The promo code that makes the basket cheaper. */
    basketCouponPromo: accepted?.coupons.find(
      ({ isValid, type }) => isValid && type === BasketCouponTypeEnum.promo,
    ),
    promoCodeInputPlaceholder: getConfigs().translate(
      hidesReferrals
        ? 'checkout.steps.payment.promoCode'
        : 'checkout.steps.payment.promoOrReferralCode',
    ),
    handleChangeCouponCode: (code: string) => {
      setCouponCode(code);
      setStatus(RequestStatusEnum.Waiting);
    },
    /** May be called whenever the field is left: the same code is sent once. */
    handleSubmitCode: async () => {
      if (wasAnswered || status === RequestStatusEnum.InProgress) return;
      const code = couponCode.trim();
      const type = getCouponType(code, !enableHideMgmFunctions);
      if (!type) return setStatus(RequestStatusEnum.Error);
      const others = (coupon?.coupons ?? []).filter((each) => each.type !== type);
      await sendOnce(() => replaceCoupons([...others, { code, type }]), code);
    },
    removeCouponCode: async (code: string) => {
      if (!coupon) throw new Error('Error submitting coupon!!!');
      const isRemoved = await replaceCoupons(coupon.coupons.filter((each) => each.code !== code));
      setHasRemovalFailed(!isRemoved);
    },
    /** The code that was to go is still in the basket. */
    hasRemovalFailed,
  };
}

export type BasketPromoCode = ReturnType<typeof useBasketPromoCode>;
