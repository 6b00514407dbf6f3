import type { Balance } from '../balances';

/** What an order does once it is carried out. */
export type Change =
  | { kind: 'renewal'; productId: string; isOn: boolean }
  | { kind: 'steps'; productId: string; steps: Record<string, string> }
  | { kind: 'reserved'; productId: string; reserved: Record<string, Record<string, number>> }
  | { kind: 'balance'; lineId: string; balance: Balance; isOn: boolean };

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
};
