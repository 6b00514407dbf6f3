import { createHash } from 'node:crypto';
import { findOffer, findStep } from './catalogue';
import { daysFrom } from './clock';
import { linesOfAccount } from './model';
import type { Model } from './records/model';
import type { Line } from './records/people';
import type { AccountProduct, UsageRecord } from './records/plans';
import type { Allowance, Offer } from './records/shop';

/** Allowances are sold in one unit, counted in another and recorded, call by call, in a third. */
export const UNITS = {
  Data: {
    sold: 'GB',
    counted: 'kilobytes',
    countedPerSold: 1024 * 1024,
    recordedPerCounted: 1,
  },
  Voice: { sold: 'MINUTES', counted: 'MINUTES', countedPerSold: 1, recordedPerCounted: 60 },
  SMS: { sold: 'SMS', counted: 'SMS', countedPerSold: 1, recordedPerCounted: 1 },
};

export const offerOf = (product: AccountProduct): Offer => {
  const offer = findOffer(product.offerId);
  if (!offer) throw new Error(`The catalogue has no offer ${product.offerId}`);
  return offer;
};

/** The product's allowances in the sizes that the customer chose. */
export const allowancesOf = (product: AccountProduct): Allowance[] =>
  offerOf(product).allowances.map((allowance) => {
    const step = findStep(product.steps?.[allowance.id] ?? '');
    return step ? { ...allowance, amount: step.amount } : allowance;
  });

/** Changes the sizes of a plan. What each line has of it grows and shrinks with them. */
export const resizeProduct = (product: AccountProduct, steps: Record<string, string>) => {
  const before = allowancesOf(product);
  product.steps = { ...product.steps, ...steps };
  for (const { id, amount } of allowancesOf(product)) {
    const former = before.find((allowance) => allowance.id === id)?.amount;
    const parts = Object.entries(product.reserved?.[id] ?? {});
    if (typeof amount !== 'number' || typeof former !== 'number') continue;
    let sum = 0;
    // Rounded as a sum, so that nothing of the whole gets lost.
    const upTo = () => Math.round((sum * amount) / former);
    const resized = parts.map(([lineId, part]) => {
      const start = upTo();
      sum += part;
      return [lineId, upTo() - start];
    });
    if (parts.length) product.reserved = { ...product.reserved, [id]: Object.fromEntries(resized) };
  }
};

/** What was used of an allowance since the product began, by one line or by all, as counted. */
const usedOf = (
  { usage }: Model,
  product: AccountProduct,
  { id, kind }: Allowance,
  lineId?: string,
) => {
  const recorded = usage
    .filter(
      (record) =>
        record.productId === product.id &&
        record.allowanceId === id &&
        record.at >= product.startsAt &&
        (!lineId || record.lineId === lineId),
    )
    .reduce((sum, { amount }) => sum + amount, 0);
  return Math.ceil(recorded / UNITS[kind].recordedPerCounted);
};

export type Bucket = {
  id: string;
  product: AccountProduct;
  allowance: Allowance;
  lineId?: string;
  /** One line's part of an allowance that the account's lines share. */
  isPart: boolean;
  total: number | 'unlimited';
  used: number;
  available: number;
  /** The whole allowance that this is a part of, and its total. */
  wholeId: string;
  wholeTotal: number | 'unlimited';
  /** What of the whole is reserved for no line. */
  unallocated: number;
};

const countedTotal = ({ kind, amount }: Allowance) =>
  amount === 'unlimited' ? amount : amount * UNITS[kind].countedPerSold;

/**
 * What is reserved for each line, of an allowance that is divided between them. Until somebody divides
 * it, all get the same, in the units that it is sold in.
 */
const reservationsOf = (
  product: AccountProduct,
  { id, kind, amount, inPlan }: Allowance,
  lines: readonly Line[],
): Record<string, number> | undefined => {
  if (offerOf(product).sharing !== 'RESERVED_POOL' || !inPlan || amount === 'unlimited')
    return undefined;
  const reserved = product.reserved?.[id];
  const even = Math.floor(amount / lines.length);
  const first = amount - even * (lines.length - 1);
  return Object.fromEntries(
    lines.map((line, index) => [
      line.id,
      reserved ? (reserved[line.id] ?? 0) : (index ? even : first) * UNITS[kind].countedPerSold,
    ]),
  );
};

/** Before lines come or go, what each has of a plan becomes its own, until somebody divides it anew. */
export const keepParts = (model: Model, accountId: string) => {
  const lines = linesOfAccount(model, accountId);
  if (lines.length === 0) return;
  // What comes with a new line is still to be divided.
  const isDivided = (product: AccountProduct) =>
    product.accountId === accountId && !product.cameWith;
  for (const product of model.products.filter(isDivided))
    for (const allowance of allowancesOf(product)) {
      const parts = reservationsOf(product, allowance, lines);
      if (parts) product.reserved = { ...product.reserved, [allowance.id]: parts };
    }
};

const left = (total: Bucket['total'], used: number) =>
  total === 'unlimited' ? 0 : Math.max(0, total - used);

/** Every allowance of a product as a whole and, when the account's lines share it, line by line. */
export const bucketsOf = (model: Model, product: AccountProduct): Bucket[] =>
  allowancesOf(product).flatMap((allowance) => {
    const wholeTotal = countedTotal(allowance);
    const used = usedOf(model, product, allowance);
    const available = left(wholeTotal, used);
    const lines = linesOfAccount(model, product.accountId);
    const reservations = reservationsOf(product, allowance, lines);
    const division = JSON.stringify([wholeTotal, reservations ?? product.reserved?.[allowance.id]]);
    // Divided anew it is another one: who still names the former has read it before.
    const id = `${product.id}-${allowance.id}-${createHash('md5').update(division).digest('hex')}`;
    const allocated = Object.values(reservations ?? {}).reduce((sum, amount) => sum + amount, 0);
    const whole = {
      id,
      wholeId: id,
      product,
      allowance,
      lineId: product.lineId,
      isPart: false,
      total: wholeTotal,
      used,
      available,
      wholeTotal,
      unallocated:
        reservations && typeof wholeTotal === 'number' ? Math.max(0, wholeTotal - allocated) : 0,
    };
    if (product.lineId) return [whole];

    const parts = lines.map((line) => {
      const total =
        reservations?.[line.id] ?? product.reserved?.[allowance.id]?.[line.id] ?? wholeTotal;
      const usedByLine = usedOf(model, product, allowance, line.id);
      return {
        ...whole,
        id: `${id}-${line.id}`,
        lineId: line.id,
        isPart: true,
        total,
        used: usedByLine,
        available: Math.min(available, left(total, usedByLine)),
      };
    });
    return [whole, ...parts];
  });

/** When the cycle began that a moment lies in. */
const startOfCycle = ({ startsAt, endsAt }: AccountProduct, moment: string) => {
  const [start, end] = [Date.parse(startsAt), Date.parse(endsAt)];
  const cyclesAgo = Math.max(0, Math.ceil((start - Date.parse(moment)) / (end - start)));
  return new Date(start - cyclesAgo * (end - start)).toISOString();
};

/** What a line had left of its allowance before it used something, and then, in the unit of the record. */
export const leftAround = (model: Model, product: AccountProduct, record: UsageRecord) => {
  const startsAt = startOfCycle(product, record.at);
  const before = model.usage.filter(
    ({ productId, at }) => productId === product.id && at < record.at,
  );
  return [before, [...before, record]].map((usage) => {
    const bucket = bucketsOf({ ...model, usage }, { ...product, startsAt }).find(
      ({ allowance, lineId }) => allowance.id === record.allowanceId && lineId === record.lineId,
    );
    return bucket && bucket.total !== 'unlimited'
      ? bucket.available * UNITS[bucket.allowance.kind].recordedPerCounted
      : undefined;
  });
};

/** What the product costs for one period, in the sizes that the customer chose. */
export const priceOf = (product: AccountProduct) =>
  product.steps
    ? Object.values(product.steps).reduce((sum, id) => sum + (findStep(id)?.price ?? 0), 0)
    : offerOf(product).price;

/** Begins a product's validity at the given moment. */
export const startProduct = (product: AccountProduct, at: Date) => {
  product.waitsForStart = false;
  product.startsAt = at.toISOString();
  product.endsAt = daysFrom(at, offerOf(product).validityInDays);
};

/** What the account has now; what has ended stays in the model for the histories. */
export const productsOfAccount = ({ products }: Model, accountId: string, now: Date) =>
  products.filter(
    (product) => product.accountId === accountId && product.endsAt > now.toISOString(),
  );
