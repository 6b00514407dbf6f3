import type { Balance, Line, LineService, Person } from './people';
import type { AccountProduct } from './plans';

/** What an order does once it is carried out. */
export type Change = (
  | { kind: 'end'; productId: string }
  | { kind: 'renewal'; productId: string; isOn: boolean }
  | { kind: 'steps'; productId: string; steps: Record<string, string> }
  | { kind: 'reserved'; productId: string; reserved: Record<string, Record<string, number>> }
  | { kind: 'balance'; lineId: string; balance: Balance; isOn: boolean }
  | { kind: 'product'; product: AccountProduct }
  | {
      kind: 'sim';
      lineId: string;
      sim: Pick<Line, 'iccid' | 'imsi' | 'activationCode' | 'simOfferId'>;
    }
  | {
      kind: 'code';
      /** Of the cart. */
      itemId: string;
      offerId: string;
      code: string;
      /** Nobody's for a visitor, who finds it in the order. */
      msisdn?: string;
      /** What the giver says with it. */
      gift?: { words: string };
    }
  | { kind: 'service'; lineId: string; service: LineService; isOn: boolean }
  | { kind: 'recharge'; accountId: string; amount: number }
  | { kind: 'alias'; lineId: string; alias: string }
  | { kind: 'removal'; lineId: string }
  /** A line leaves who has given it away. */
  | { kind: 'handover'; lineId: string; transferId: string }
  /** With the person who will sign in with its number. */
  | { kind: 'line'; line: Line; person: Person }
) & {
  /** It waits for the parcel with the SIM card. */
  isByPost?: boolean;
};

/** What an order comes to; "stuck" is for one that nobody hears of again. */
export type OrderEnd = 'done' | 'refused' | 'stuck';

export type OrderParty = {
  type: string;
  name?: string;
  reference?: string;
  details?: Record<string, string>;
};

export type Order = {
  id: string;
  accountId: string;
  state: string;
  createdAt: string;
  attributes: Record<string, string>;
  parties: OrderParty[];
  items: { offerId: string; characteristics: Record<string, string> }[];
  changes: Change[];
  cartId?: string;
  /** When the changes are carried out; an order without it waits for the customer. */
  completesAt?: string;
  /** Somebody brings it to the customer's door. */
  isDelivered?: boolean;
  /** What needn't wait for the parcel was carried out before it. */
  hasBegun?: boolean;
  /** When the customer called it off, or the operator refused it. */
  abortedAt?: string;
  /** Done, unless a test has ordered otherwise. */
  end?: OrderEnd;
  /** What the check of the buyer's identity says against an eSIM that is refused. */
  identityError?: string;
};
