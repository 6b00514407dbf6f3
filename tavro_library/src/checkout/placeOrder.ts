import { type CheckoutDetail, submitCheckout } from '../foundation/calls/checkoutManagement';
import { fetchShoppingCart } from '../foundation/calls/shoppingCart';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import {
  carryOut,
  type Change,
  type ChangeOutcome,
  findEarlierOutcome,
} from '../foundation/requests/carryOut';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { BasketStateEnum } from '../foundation/values/basket';

type Answer = { details?: CheckoutDetail[] } | null | undefined;

const NO_ORDER: readonly string[] = ['open', BasketStateEnum.FAILED];

function isOrdered({ status = 'open', productOrder }: ServerShoppingCart): boolean {
  if (productOrder?.id) return true;
  // Whether it will be paid is still being found out.
  if (status === BasketStateEnum.PAYMENT_PROCESSING) raise();
  return !NO_ORDER.includes(status.toLowerCase());
}

function describeOrder(
  shoppingCartId: string,
  language: string,
  details: CheckoutDetail[] = [],
): Change<Answer> {
  return {
    id: `order/${shoppingCartId}`,
    send: () => submitCheckout({ shoppingCartId, details }, language),
    look: async () => {
      const cart = await requireAnswer(fetchShoppingCart({ basketId: shoppingCartId, language }));
      return isOrdered(cart) ? {} : undefined;
    },
  };
}

const underWay = new Map<string, Promise<ChangeOutcome<Answer>>>();

/**
 * Turns a cart into its order, once, however often it is asked to and whichever answers are lost.
 * What a cart is paid with goes into the details.
 */
export function placeOrder(shoppingCartId: string, language: string, details: CheckoutDetail[]) {
  const running =
    underWay.get(shoppingCartId) ??
    carryOut(describeOrder(shoppingCartId, language, details)).finally(() =>
      underWay.delete(shoppingCartId),
    );
  underWay.set(shoppingCartId, running);
  return running;
}

/** What became of an order whose answer was lost; nothing when there was none. */
export const findEarlierOrder = (shoppingCartId: string, language: string) =>
  findEarlierOutcome(describeOrder(shoppingCartId, language));
