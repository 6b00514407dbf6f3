import { useEffect, useRef } from 'react';
import { type ScrollView } from 'react-native';
import { type ClientBasket } from 'tavro_library';

/** For a list that ends with its promo codes: why one was refused must not stay below the edge. */
export function useRefusalInSight(coupon: ClientBasket['coupon']) {
  const list = useRef<ScrollView>(null);
  const refused = coupon?.errorCode && coupon.coupons.map(({ code }) => code).join();
  useEffect(() => {
    if (refused) list.current?.scrollToEnd();
  }, [refused]);
  return list;
}
