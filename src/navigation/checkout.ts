import type { ChangedBasket } from 'tavro_library';
import { navigate } from './navigate';
import type { RouteParams } from './routeParams';
import { AppStackScreensEnum } from './screenNames';

interface CheckoutNavigation {
  /** A screen's own navigation object, for what is bought at once; only one of a stack can push. */
  navigation?: { push?: (name: string, params?: RouteParams) => void; isFocused?: () => boolean };
  navigateToNewCheckout?: boolean;
  /** A basket bought at once opens a checkout of its own, above any that is open. */
  basketBuyNowId?: string;
  /** Spares reading the basket. */
  basketData?: ChangedBasket | undefined;
  serviceManagingData?: unknown;
}

/**
 * Opens the checkout of either generation, on the shop basket or on one that is bought at once. Whoever
 * has gone elsewhere while that basket was made isn't led back to pay for it.
 */
export function handleCheckoutNavigation({
  navigation,
  navigateToNewCheckout,
  basketBuyNowId,
  basketData,
  serviceManagingData,
}: CheckoutNavigation) {
  if (navigation?.isFocused?.() === false) return;
  const checkout = navigateToNewCheckout
    ? AppStackScreensEnum.CHECKOUT_V2_STACK
    : AppStackScreensEnum.CHECKOUT_STACK;
  if (basketBuyNowId && navigation?.push)
    navigation.push(checkout, { basketBuyNowId, basketData, serviceManagingData });
  else navigate(checkout);
}
