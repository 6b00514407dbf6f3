import { useEffect, useRef } from 'react';
import { type ScrollView } from 'react-native';
import { type BasketPromoCode, type ClientBasket, RequestStatusEnum } from 'tavro_library';

/** For a list that ends with its promo codes: why one wasn't taken, or taken out, must not stay below the edge. */
export function useRefusalInSight(
  coupon: ClientBasket['coupon'],
  { status }: Partial<Pick<BasketPromoCode, 'status'>> = {},
) {
  const list = useRef<ScrollView>(null);
  const refused = coupon?.errorCode && coupon.coupons.map(({ code }) => code).join();
  const hasFailed = status === RequestStatusEnum.Error;
  useEffect(() => {
    if (refused || hasFailed) list.current?.scrollToEnd();
  }, [refused, hasFailed]);
  return list;
}
