import type { ServerCartItem } from '../holders/serverCart';
import { isDone } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpPatch } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';

/** Without the id of a cart: makes the chosen line the account's new admin. */
export const patchShoppingCarts = (payload: { cartItem: ServerCartItem[] }) =>
  httpPatch(
    buildServiceUrl({ journey: ApiJourneyEnum.ShoppingCart, path: 'shopping-carts' }),
    payload,
    { answer: isDone },
  );
