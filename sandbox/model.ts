/*
 * Creates the sandbox's records in memory and looks them up for the other modules. A new model is
 * copied from the seeds, dated from a given moment and then handed to addPurchases before anybody
 * gets it. The finders give the records themselves and not copies, so changing a result changes
 * the model; where nothing matches, a search for a single record gives undefined. The last
 * functions follow a bought line from its open order to its registration, which may close that
 * order.
 */
import { daysFrom } from './clock';
import { addPurchases } from './purchases';
import type { InboxMessage } from './records/messages';
import type { Model, Seeded } from './records/model';
import type { Order, OrderParty } from './records/orders';
import type { Line, Person } from './records/people';
import type { AccountProduct } from './records/plans';
import type { Referral } from './records/service';
import { addresses } from './seed/addresses';
import { createLoyaltyAccounts, referrals } from './seed/loyalty';
import { messages, pushes } from './seed/messages';
import { orders } from './seed/orders';
import { accounts, lines, people } from './seed/people';
import { products } from './seed/plans';
import { createSavedCards } from './seed/savedCards';
import { vouchers } from './seed/shop/vouchers';
import { terminatedNumbers } from './seed/terminatedNumbers';
import { createStocks } from './stock';
import { createUsage } from './usage';

/** Copies the seeds, with real dates in place of the distances. */
const datedFrom = <T extends object, Dates extends keyof T>(
  now: Date,
  seeds: Seeded<T, Dates>[],
  ...dates: Dates[]
) =>
  seeds.map((seed) => {
    // The seeds are shared by every model made in this process. Without a deep copy, what is
    // changed in one model would still be there in the next.
    const record: object = structuredClone(seed);
    // Seeds hold distances in days: -3 becomes the moment three days before now, 0.5 that of
    // twelve hours later. A date left out stays out, as reckoning with it would give an invalid
    // date, on which toISOString throws.
    for (const date of dates)
      if (seed[date] !== undefined)
        Object.assign(record, { [date]: daysFrom(now, Number(seed[date])) });
    return record as T;
  });

/**
 * One moment serves for all records, so their distances from each other are exactly those in the
 * seeds.
 */
const createRecords = (now: Date): Model => ({
  people: datedFrom<Person, 'activeFrom'>(now, people, 'activeFrom'),
  contactMedia: [],
  addresses: structuredClone(addresses),

  accounts: structuredClone(accounts),
  lines: datedFrom<Line, 'startedAt'>(now, lines, 'startedAt'),
  terminatedNumbers: structuredClone(terminatedNumbers),
  joins: [],
  products: datedFrom<AccountProduct, 'startsAt' | 'endsAt' | 'boughtAt' | 'pausedAt'>(
    now,
    products,
    'startsAt',
    'endsAt',
    'boughtAt',
    'pausedAt',
  ),
  usage: createUsage(now),

  stocks: createStocks(),
  cardsAtHand: [],
  numberReservations: [],
  vouchers: structuredClone(vouchers),

  carts: [],
  orders: datedFrom<Order, 'createdAt'>(now, orders, 'createdAt'),
  payments: [],
  savedCards: createSavedCards(now),

  transfers: [],
  reactivations: [],
  identityChecks: [],
  identityLogins: [],

  devices: [],
  pushes: structuredClone(pushes),
  messages: datedFrom<InboxMessage, 'createdAt' | 'endsAt'>(now, messages, 'createdAt', 'endsAt'),

  numberFiles: [],
  bulkMessages: [],
  tags: [],
  tagLinks: [],
  bulkTagLinks: [],

  tickets: [],
  loyaltyAccounts: createLoyaltyAccounts(now),
  referrals: datedFrom<Referral, 'invitedAt' | 'acceptedAt'>(
    now,
    referrals,
    'invitedAt',
    'acceptedAt',
  ),
});

/** A fresh model, as it stands at the given moment. */
export const createModel = (now: Date) => addPurchases(createRecords(now), now);

export const personByNumber = (model: Model, msisdn: string) =>
  model.people.find((person) => person.msisdn === msisdn);

export const personBySsoId = (model: Model, ssoId: string) =>
  model.people.find((person) => person.ssoId === ssoId);

export const lineByNumber = (model: Model, msisdn: string) =>
  model.lines.find((line) => line.msisdn === msisdn);

/**
 * Takes undefined too, so that callers can pass on a cart id that a payment may lack.
 */
export const cartById = (model: Model, cartId: string | undefined) =>
  model.carts.find(({ id }) => id === cartId);

/**
 * The list is new with each call but its lines are those of the model: sorting it is harmless,
 * while editing a line is not.
 */
export const linesOfAccount = (model: Model, accountId: string) =>
  model.lines.filter((line) => line.accountId === accountId);

/** Everybody reads what their own line was sent and used; an admin also that of the other lines. */
export const mayReadLine = (model: Model, reader: Person, msisdn: string) => {
  // Comes before any search, so people may read their own number even when the model has no line
  // for it.
  if (msisdn === reader.msisdn) return true;
  const line = lineByNumber(model, msisdn);
  // The line has to exist before accounts are compared, so an admin is turned down for an unknown
  // number. For a known one, both lines must belong to the same account.
  return (
    reader.group === '/admin' &&
    line !== undefined &&
    line.accountId === lineByNumber(model, reader.msisdn)?.accountId
  );
};

/** One of the lines that came with an order, until its owner registers it. */
export const isToBeSignedInWith = ({ type, details }: OrderParty) =>
  type === 'Subscriber' && details?.isLoggedIn === 'false';

/** The open order by which a bought line, never signed in with before, can be registered. */
export const findRegistrationOrder = (model: Model, msisdn: string) =>
  model.orders.find(
    ({ state, parties }) =>
      state === 'OPEN.PROCESSING.PoNR' &&
      parties.some((party) => isToBeSignedInWith(party) && party.reference === msisdn),
  );

/** Others of the same order are registered by themselves. */
export const noteRegistration = (order: Order, { msisdn }: Line) => {
  const party = order.parties.find(({ reference }) => reference === msisdn);
  // The flag is the text 'true' and not a boolean, as isToBeSignedInWith compares it with text.
  // The other details of the party are kept.
  if (party) party.details = { ...party.details, isLoggedIn: 'true' };
  // Runs after the flag is set, or the line just registered would still count as waiting. With two
  // lines in an order, the first registration leaves it open and the second closes it.
  if (!order.parties.some(isToBeSignedInWith)) order.state = 'CLOSED.COMPLETED';
};
