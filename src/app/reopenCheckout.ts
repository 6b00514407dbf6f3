import { recallOrder } from 'tavro_library';
import { handleCheckoutNavigation, push } from '../navigation';

/**
 * Shows what a checkout had come to when it was left, above any that was opened since. Gives what was
 * bought, if anything was.
 */
export async function reopenCheckout(
  basketBuyNowId: string,
  language: string,
  navigateToNewCheckout: boolean,
) {
  const basketData = await recallOrder(basketBuyNowId, language);
  if (basketData)
    handleCheckoutNavigation({
      navigation: { push },
      navigateToNewCheckout,
      basketBuyNowId,
      basketData,
    });
  return basketData?.basket;
}
