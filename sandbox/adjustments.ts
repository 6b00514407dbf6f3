import type { ServerCartItem } from 'tavro_library';
import { characteristicOf } from './carts';
import { findOffer } from './catalogue';
import type { Cart } from './records/carts';
import type { Model } from './records/model';
import type { Account } from './records/people';

const MOST_TO_ADJUST = 500;

/** What an agent puts into a wallet; less than nothing for what is taken from it. */
export const adjustmentOf = ({ type, cartItem }: Pick<Cart, 'type' | 'cartItem'>) => {
  const item = type === 'adjust_wallet' ? cartItem[0] : undefined;
  const amount = Number(item && characteristicOf(item, 'walletValue'));
  const isDebit = findOffer(item?.product?.id ?? '')?.characteristics?.adjustmentType === 'DEBIT';
  return isDebit ? -amount : amount;
};

/** Too much at once, more than there is in the wallet, or no amount at all. */
export const isBeyondLimits = (item: ServerCartItem, account?: Account) => {
  const amount = adjustmentOf({ type: 'adjust_wallet', cartItem: [item] });
  return !(Math.abs(amount) <= MOST_TO_ADJUST) || (account?.wallet.amount ?? 0) + amount < 0;
};

/** Whose wallet it is. */
export const accountOfCart = ({ accounts }: Model, { relatedParty }: Pick<Cart, 'relatedParty'>) =>
  accounts.find(({ id }) => relatedParty?.some((party) => party.id === id));
