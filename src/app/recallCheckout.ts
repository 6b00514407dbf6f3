import { hasESim, recallOrder } from 'tavro_library';
import { handleCheckoutNavigation, push } from '../navigation';

/**
 * What a checkout had come to when it was left, which can be shown above any that was opened since.
 * Nothing where there is no order.
 */
export async function recallCheckout(
  basketBuyNowId: string,
  language: string,
  navigateToNewCheckout: boolean,
) {
  const basketData = await recallOrder(basketBuyNowId, language);
  return (
    basketData && {
      hasESim: hasESim(basketData.basket),
      show: () =>
        handleCheckoutNavigation({
          navigation: { push },
          navigateToNewCheckout,
          basketBuyNowId,
          basketData,
        }),
    }
  );
}
