import { hasESim, recallOrder } from 'tavro_library';
import { handleCheckoutNavigation, push } from '../navigation';

/**
 * Shows what a checkout had come to when it was left, above any that was opened since. Tells whether an
 * eSIM was bought there.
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
  return basketData !== undefined && hasESim(basketData.basket);
}
