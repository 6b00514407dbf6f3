import { recallOrder } from 'tavro_library';
import { AppStackScreensEnum, navigate } from '../navigation';

/** Shows what a checkout has come to before the app was closed; tells whether there is anything. */
export async function reopenCheckout(cartId: string, language: string, isOfSecondKind: boolean) {
  const isPlaced = await recallOrder(cartId, language);
  if (isPlaced)
    navigate(
      isOfSecondKind ? AppStackScreensEnum.CHECKOUT_V2_STACK : AppStackScreensEnum.CHECKOUT_STACK,
      { basketBuyNowId: cartId },
    );
  return isPlaced;
}
