import { findOffer, findStep } from './catalogue';
import { daysFrom } from './clock';
import { linesOfAccount, type Model } from './model';
import type { AccountProduct } from './records/plans';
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
  /** The total of the whole allowance that this is a part of. */
  wholeTotal: number | 'unlimited';
  /** What of the whole is reserved for no line. */
  unallocated: number;
};

const countedTotal = ({ kind, amount }: Allowance) =>
  amount === 'unlimited' ? amount : amount * UNITS[kind].countedPerSold;

const left = (total: Bucket['total'], used: number) =>
  total === 'unlimited' ? 0 : Math.max(0, total - used);

/** Every allowance of a product as a whole and, when the account's lines share it, line by line. */
export const bucketsOf = (model: Model, product: AccountProduct): Bucket[] =>
  allowancesOf(product).flatMap((allowance) => {
    const wholeTotal = countedTotal(allowance);
    const used = usedOf(model, product, allowance);
    const available = left(wholeTotal, used);
    const id = `${product.id}-${allowance.id}`;
    const reservations = product.reserved?.[allowance.id];
    const allocated = Object.values(reservations ?? {}).reduce((sum, amount) => sum + amount, 0);
    const whole = {
      id,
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

    const parts = linesOfAccount(model, product.accountId).map((line) => {
      const reserved = reservations?.[line.id];
      const total = reserved ?? wholeTotal;
      const usedByLine = usedOf(model, product, allowance, line.id);
      return {
        ...whole,
        id: `${id}-${line.id}`,
        lineId: line.id,
        isPart: true,
        total,
        used: usedByLine,
        available: reserved === undefined ? available : left(total, usedByLine),
      };
    });
    return [whole, ...parts];
  });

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

/** Lets a product start on its day, and begin anew after each cycle for as long as it renews. */
export const keepRunning = (product: AccountProduct, now: Date) => {
  const moment = now.toISOString();
  if (product.waitsForStart && product.startsAt <= moment)
    startProduct(product, new Date(product.startsAt));
  while (product.autoRenew && product.endsAt <= moment)
    startProduct(product, new Date(product.endsAt));
};

/** What the account has now; what has ended stays in the model for the histories. */
export const productsOfAccount = ({ products }: Model, accountId: string, now: Date) =>
  products.filter(
    (product) => product.accountId === accountId && product.endsAt > now.toISOString(),
  );
