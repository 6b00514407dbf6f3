import { recallOrder } from 'tavro_library';
import { AppStackScreensEnum, navigate } from '../navigation';

/** Shows what a checkout had come to when the app was closed; tells whether there is anything. */
export async function reopenCheckout(cartId: string, language: string, isOfSecondKind: boolean) {
  const basketData = await recallOrder(cartId, language);
  if (basketData)
    navigate(
      isOfSecondKind ? AppStackScreensEnum.CHECKOUT_V2_STACK : AppStackScreensEnum.CHECKOUT_STACK,
      { basketBuyNowId: cartId, basketData },
    );
  return basketData !== undefined;
}
