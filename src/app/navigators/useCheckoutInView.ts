import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { noteCheckoutInView } from 'tavro_library';

/** Until a checkout is left, it is the one to tell what becomes of its cart. */
export function useCheckoutInView(cartId: string) {
  const isInView = useIsFocused() && Boolean(cartId);
  useEffect(() => (isInView ? noteCheckoutInView(cartId) : undefined), [isInView, cartId]);
}
