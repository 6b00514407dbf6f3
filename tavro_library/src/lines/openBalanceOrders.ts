/*
 * Finds the PAYG balances of a line that have an order still open, by searching its wallet share
 * carts. Each call of the factory starts with an empty memory of its own.
 */
import { searchShoppingCarts } from '../foundation/calls/shoppingCart';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { ManageBalanceOptionsId } from '../foundation/values/accounts';
import { SharingTypeEnum } from '../foundation/values/internal/sharing';

const OPEN_STATUSES = ['submitted', 'orderOpen'];

/** Looks up which balances of a line are about to change. Each line is asked for only once. */
export function createOpenBalanceOrders() {
  const known = new Map<string, string[]>();
  return async (msisdn: string) => {
    const balances = known.get(msisdn);
    // An empty list is truthy, so a line without open orders is remembered too.
    if (balances) return balances;
    const answer = await requireAnswer(
      searchShoppingCarts({
        type: SharingTypeEnum.WALLET_SHARE,
        productIds: [ManageBalanceOptionsId.PAYG_LOCAL, ManageBalanceOptionsId.PAYG_ROAMING],
        msisdn,
        statuses: OPEN_STATUSES,
      }),
    );
    // No answer counts as no carts, and items without a product id are dropped.
    const found = (answer ?? []).flatMap(({ cartItem = [] }) =>
      cartItem.flatMap(({ product }) => product?.id ?? []),
    );
    // Reached only after an answer, so a failed search can be tried again.
    known.set(msisdn, found);
    return found;
  };
}
