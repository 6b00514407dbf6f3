import { daysFrom } from './clock';
import { accounts, lines, people } from './seed/people';
import { orders } from './seed/orders';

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
  startedAt: string;
};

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
};

export type Device = { id: string; token: string; msisdn?: string };

export type Model = {
  people: Person[];
  accounts: Account[];
  lines: Line[];
  orders: Order[];
  devices: Device[];
};

/** Seed records write their dates as distances from today, in days. */
export type Seeded<T, Dates extends keyof T> = Omit<T, Dates> & { [Key in Dates]: number };

/** A fresh model, as it stands at the given moment. */
export const createModel = (now: Date): Model => ({
  people: structuredClone(people),
  accounts: structuredClone(accounts),
  lines: lines.map((line) => ({
    ...structuredClone(line),
    startedAt: daysFrom(now, line.startedAt),
  })),
  orders: orders.map((order) => ({
    ...structuredClone(order),
    createdAt: daysFrom(now, order.createdAt),
  })),
  devices: [],
});

export const personByNumber = (model: Model, msisdn: string) =>
  model.people.find((person) => person.msisdn === msisdn);

export const personBySsoId = (model: Model, ssoId: string) =>
  model.people.find((person) => person.ssoId === ssoId);

export const lineByNumber = (model: Model, msisdn: string) =>
  model.lines.find((line) => line.msisdn === msisdn);

export const linesOfAccount = (model: Model, accountId: string) =>
  model.lines.filter((line) => line.accountId === accountId);
