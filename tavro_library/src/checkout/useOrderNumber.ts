import { fetchShoppingCart } from '../foundation/calls/shoppingCart';
import { getConfigs } from '../foundation/configuration/configs';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { useSelectionLoad } from '../foundation/useSelectionLoad';

/** By which a buyer can name the order to somebody; nothing until it is there. */
export const useOrderNumber = (cartId: string) =>
  useSelectionLoad(cartId || undefined, async () => {
    const { language } = getConfigs();
    const cart = await requireAnswer(fetchShoppingCart({ basketId: cartId, language }));
    return cart.productOrder?.id;
  }).result;
