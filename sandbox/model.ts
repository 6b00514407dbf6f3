import type { Balance } from './balances';
import type { Cart } from './carts';
import { daysFrom } from './clock';
import { accounts, lines, people } from './seed/people';
import { messages, pushes } from './seed/messages';
import { orders } from './seed/orders';
import { products } from './seed/plans';
import { createUsage } from './usage';

/** One sign-in identity: every number has its own, with one role on its line. */
export type Person = {
  ssoId: string;
  msisdn: string;
  customerId: string;
  name: string;
  userType: 'customer' | 'guest';
  status: 'created' | 'in_registration' | 'active' | 'in_transfer' | 'deleted';
  group: '/admin' | '/users' | '/initial' | '/guestBau';
  /** A number of the older guest programme can't ask for a code here. */
  refusesCodes?: boolean;
  contactType: 'Registered Contact' | 'Subscriber Contact';
  email?: string;
  birthDate: string;
  identity: { id: string; type: '1' | '2'; nationality: string };
  /** When a registration or a transfer under way will have ended. */
  activeFrom?: string;
  /** What the list of people to sign in as says about this one. */
  about: string;
};

export type Account = {
  id: string;
  name: string;
  customerId: string;
  wallet: { id: string; amount: number; credit: number };
};

export type Line = {
  id: string;
  accountId: string;
  msisdn: string;
  alias?: string;
  /** "1" active, "2" pre-active, "3" to "7" barred or terminated. */
  status: '1' | '2' | '3' | '4' | '5' | '6' | '7';
  deviceId: string;
  iccid: string;
  imsi: string;
  activationCode?: string;
  simOfferId: string;
  offering: { id: string; resourceId: string };
  /** The money that the line may spend. */
  balances: Balance[];
  startedAt: string;
};

/** An offer that an account or a line has, with the changes made to it. */
export type AccountProduct = {
  id: string;
  offerId: string;
  accountId: string;
  /** Only for an offer of one line. */
  lineId?: string;
  startsAt: string;
  endsAt: string;
  /** Absent when the offer simply ends. */
  autoRenew?: boolean;
  /** Bought, but not used before the customer starts it or its start date comes. */
  waitsForStart?: boolean;
  /** The size chosen for each allowance, in a plan that the customer put together. */
  steps?: Record<string, string>;
  /** What each line may use of an allowance, by allowance and line. */
  reserved?: Record<string, Record<string, number>>;
  redeemCode?: string;
};

export type UsageRecord = {
  id: string;
  lineId: string;
  kind: 'DATA' | 'VOICE' | 'SMS';
  at: string;
  /** Kilobytes, seconds or messages. */
  amount: number;
  /** Where it was taken from; nothing for what costs nothing. */
  productId?: string;
  allowanceId?: string;
  direction?: 'in' | 'out';
  with?: string;
  abroad?: string;
};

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

/** A line whose owner has proven that it may move into an account. */
export type Join = { lineId: string; accountId: string };

/** A phone or page that can receive pushes, and the number that is signed in on it. */
export type Device = { id: string; token: string; msisdn?: string };

export type MessageCharacteristic = { name: string; value: string; valueType?: string };

export type InboxMessage = {
  id: string;
  msisdn: string;
  category: 'Offers' | 'Alerts' | 'Notifications';
  state: 'read' | 'unread';
  createdAt: string;
  /** Until when an offer can be taken. */
  endsAt: string;
  characteristics: MessageCharacteristic[];
  body: Record<string, unknown>;
};

export type Push = {
  id: string;
  characteristics: MessageCharacteristic[];
  message: Record<string, unknown>;
  isAcknowledged?: boolean;
};

export type Model = {
  people: Person[];
  accounts: Account[];
  lines: Line[];
  products: AccountProduct[];
  usage: UsageRecord[];
  orders: Order[];
  carts: Cart[];
  joins: Join[];
  devices: Device[];
  messages: InboxMessage[];
  pushes: Push[];
};

/** Seed records write their dates as distances from today, in days. */
export type Seeded<T, Dates extends keyof T> = {
  [Key in keyof T]: Key extends Dates ? number : T[Key];
};

/** A fresh model, as it stands at the given moment. */
export const createModel = (now: Date): Model => ({
  people: people.map(({ activeFrom, ...person }) => ({
    ...structuredClone(person),
    activeFrom: activeFrom === undefined ? undefined : daysFrom(now, activeFrom),
  })),
  accounts: structuredClone(accounts),
  lines: lines.map((line) => ({
    ...structuredClone(line),
    startedAt: daysFrom(now, line.startedAt),
  })),
  products: products.map((product) => ({
    ...structuredClone(product),
    startsAt: daysFrom(now, product.startsAt),
    endsAt: daysFrom(now, product.endsAt),
  })),
  usage: createUsage(now),
  orders: orders.map((order) => ({
    ...structuredClone(order),
    createdAt: daysFrom(now, order.createdAt),
  })),
  carts: [],
  joins: [],
  devices: [],
  messages: messages.map((message) => ({
    ...structuredClone(message),
    createdAt: daysFrom(now, message.createdAt),
    endsAt: daysFrom(now, message.endsAt),
  })),
  pushes: structuredClone(pushes),
});

export const personByNumber = (model: Model, msisdn: string) =>
  model.people.find((person) => person.msisdn === msisdn);

export const personBySsoId = (model: Model, ssoId: string) =>
  model.people.find((person) => person.ssoId === ssoId);

export const lineByNumber = (model: Model, msisdn: string) =>
  model.lines.find((line) => line.msisdn === msisdn);

export const linesOfAccount = (model: Model, accountId: string) =>
  model.lines.filter((line) => line.accountId === accountId);

/** The open order by which a bought line, never signed in with before, can be registered. */
export const findRegistrationOrder = (model: Model, msisdn: string) =>
  model.orders.find(
    ({ state, parties }) =>
      state === 'OPEN.PROCESSING.PoNR' &&
      parties.some(
        ({ type, reference, details }) =>
          type === 'Subscriber' && reference === msisdn && details?.isLoggedIn === 'false',
      ),
  );
