/*
 * Turns a finished cart into an order and ties the two together. Each item first gets a purpose;
 * the new lines are then made up front, because plans in the same cart may start on them. Every
 * purpose is next translated into changes, from which the order's type and its numbers are worked
 * out before it is placed. The model, the cart and its items are modified along the way, so the
 * order of these steps matters.
 */
import { randomUUID } from 'node:crypto';
import type { ServerCartItem } from 'tavro_library';
import { adjustmentOf } from '../adjustments';
import { deliveryPriceOf, totalOf } from '../cartPrices';
import { scheduleOf } from '../carts';
import { findStep } from '../catalogue';
import { daysFrom } from '../clock';
import { DAYS_TO_DELIVER } from '../deliveries';
import { lineByNumber, personByNumber } from '../model';
import { placeOrder } from '../orders';
import type { Cart } from '../records/carts';
import type { Model } from '../records/model';
import type { Change } from '../records/orders';
import type { Line } from '../records/people';
import type { AccountProduct } from '../records/plans';
import type { Step } from '../records/shop';
import { PHYSICAL_SIM } from '../seed/people';
import { sellCode } from '../soldCodes';
import { hasESim, newLinesOf, partsOf, simOfferIdOf } from './basketContents';
import { accountOfBuyer, createLine, createSim, describeSim, takeCardAtHand } from './newLine';
import { buyersLineOf, type Purpose, purposeOf } from './purposes';

/**
 * Consulted when the changes don't settle the type; a cart type that isn't listed here becomes
 * BUY_OFFER.
 */
const ORDER_TYPES: Partial<Record<string, string>> = {
  adjust_wallet: 'ADJUST_WALLET',
  recharge: 'RECHARGE',
  manage_offer: 'MANAGE_OFFER',
  manage_subscription: 'MANAGE_SUBSCRIPTION',
  manage_barring: 'MANAGE_SUBSCRIPTION',
};

/**
 * The first match wins: a new line, then a SIM, then a removal, then the cart's own type. A
 * manage_subscription cart that ends a line gives TERMINATE_SUBSCRIPTION, while one that just sets
 * an alias gives MANAGE_SUBSCRIPTION.
 */
const orderTypeOf = (cart: Cart, changes: Change[]) => {
  const makes = (wanted: Change['kind']) => changes.some(({ kind }) => kind === wanted);
  if (makes('line')) return 'NEWSIM_ACTIVATION';
  if (makes('sim')) return hasESim(cart) ? 'ESIMSWAP' : 'SIMSWAP';
  return makes('removal')
    ? 'TERMINATE_SUBSCRIPTION'
    : (ORDER_TYPES[cart.type ?? ''] ?? 'BUY_OFFER');
};

/** The lines that come with an order, or else those that it replaces the SIMs of or ends. */
const numbersOf = ({ lines }: Model, changes: Change[]) => {
  const added = changes.flatMap((change) => (change.kind === 'line' ? change.line.msisdn : []));
  if (added.length > 0) return added;
  // These changes carry a line's id and not its number, so the number is looked up in the model. A
  // line that several changes touch is still listed once.
  return lines
    .filter(({ id }) =>
      changes.some(
        (change) => (change.kind === 'sim' || change.kind === 'removal') && change.lineId === id,
      ),
    )
    .map(({ msisdn }) => msisdn);
};

/** The sizes that the customer has put a plan together from. */
const chosenSteps = (item: ServerCartItem): Step[] =>
  (item.cartItem ?? []).flatMap((part) => {
    const step = findStep(part.product?.id ?? '');
    // Parts can be nested, so the search goes down through them, with a part's own size ahead of
    // those inside it.
    return [...(step ? [step] : []), ...chosenSteps(part)];
  });

/** Plans and add-ons begin when the order is carried out. */
const productChanges = (
  item: ServerCartItem,
  start: Date,
  line: Pick<Line, 'id' | 'accountId'>,
  more: Pick<AccountProduct, 'cameWith' | 'redeemCode'> = {},
): Change[] =>
  partsOf(item)
    .filter(({ allowances }) => more.redeemCode || allowances.length > 0)
    .filter(({ validityInDays }) => validityInDays > 0)
    .map(({ id, level, allowances, validityInDays }) => {
      // An item can hold several offers; each keeps just the sizes chosen for its own allowances.
      const steps = chosenSteps(item).filter(({ allowanceId }) =>
        allowances.some((allowance) => allowance.id === allowanceId),
      );
      // A product below SUBSCRIPTION level or above it belongs to the account alone and gets no
      // lineId. The first chosen size decides how long it runs: with a size of 7 days in an offer
      // of 30, it ends after 7.
      return {
        kind: 'product',
        product: {
          id: `PRD-${randomUUID().slice(0, 8).toUpperCase()}`,
          offerId: id,
          accountId: line.accountId,
          ...(level === 'SUBSCRIPTION' && { lineId: line.id }),
          ...more,
          ...(steps.length > 0 && {
            steps: Object.fromEntries(steps.map((step) => [step.allowanceId, step.id])),
          }),
          startsAt: start.toISOString(),
          endsAt: daysFrom(start, steps[0]?.validityInDays ?? validityInDays),
        },
      };
    });

/** Turns a cart that is paid, or costs nothing, into an order. */
export const orderCart = (model: Model, now: Date, cart: Cart, buyersNumber?: string) => {
  // Who began as a visitor and was signed in on the way follows the order from here on.
  const buyer = personByNumber(model, buyersNumber ?? '');
  const holder = cart.owner?.id ?? '';
  // Worked out before anything is written to the cart: a purpose depends on the cart's owner and
  // on the numbers named in its items, and both can change below.
  const purposes = cart.cartItem.map((item) => ({ item, purpose: purposeOf(model, cart, item) }));
  const ownLine = buyersLineOf(model, cart) ?? lineByNumber(model, buyersNumber ?? '');
  // Without a line there is no account id to find, so a new account is added to the model.
  const account = accountOfBuyer(model, ownLine?.accountId);
  if (buyer) cart.owner ??= { id: buyer.ssoId, type: 'sso' };
  const accepted = model.transfers.find(({ activationCartId }) => activationCartId === cart.id);
  const isDelivered = deliveryPriceOf(cart) !== undefined;
  const nextCycle = scheduleOf(model, cart);
  // The next cycle takes precedence over the delivery time. A delivered cart without a cycle is
  // scheduled DAYS_TO_DELIVER ahead, yet its plans for existing lines still start now, since start
  // follows the cycle alone.
  const scheduledFor = nextCycle ?? (isDelivered ? daysFrom(now, DAYS_TO_DELIVER) : undefined);
  const start = nextCycle ? new Date(nextCycle) : now;
  /** An eSIM needs no parcel, and a line that changes hands is there already. */
  const isByPost = (item: ServerCartItem) =>
    isDelivered && !accepted && simOfferIdOf(item) === PHYSICAL_SIM;
  // Nobody loses days of a plan while its SIM card is on its way.
  const startOf = (newLine: ServerCartItem) =>
    isByPost(newLine) && scheduledFor ? new Date(scheduledFor) : now;
  // Keyed by the item object itself, so a lookup with a copy of the item finds nothing. Each line
  // is made once here, because making it draws random numbers, takes a card from those at hand and
  // writes the SIM into the item.
  const newLines = new Map(
    newLinesOf(cart).map((item) => [
      item,
      createLine(
        cart,
        item,
        account,
        startOf(item).toISOString(),
        takeCardAtHand(model, holder, item),
      ),
    ]),
  );

  const startOnNewLine = (item: ServerCartItem, newLine: ServerCartItem): Change[] => {
    const line = newLines.get(newLine)?.line;
    if (!line) return [];
    // Whether a plan waits for the post depends on the SIM of the new line, not on the plan's own
    // item.
    return productChanges(item, startOf(newLine), line, { cameWith: line.id }).map((change) => ({
      ...change,
      isByPost: isByPost(newLine),
    }));
  };

  // Must run once per item: besides returning changes, the SIM case writes a freshly drawn SIM
  // into the item.
  const carryOut = (item: ServerCartItem, purpose: Purpose): Change[] => {
    switch (purpose.kind) {
      case 'newLine': {
        const made = newLines.get(item);
        return made
          ? [{ kind: 'line', ...made, isByPost: isByPost(item) }, ...startOnNewLine(item, item)]
          : [];
      }
      case 'planOfNewLine':
        return startOnNewLine(item, purpose.newLine);
      case 'plan':
        return productChanges(item, start, purpose.line);
      // The code is sold even if its number has no line here; products are added just for a known
      // line. Passing redeemCode also lets through offers without allowances.
      case 'code': {
        const sold = sellCode(cart, item, purpose.msisdn);
        const line = lineByNumber(model, purpose.msisdn);
        return sold
          ? [sold, ...(line ? productChanges(item, start, line, { redeemCode: sold.code }) : [])]
          : [];
      }
      case 'sim': {
        const { id: lineId, msisdn } = purpose.line;
        // The same SIM goes into the cart and into the change, so that both name one card.
        const sim = createSim(simOfferIdOf(item));
        describeSim(item, { ...sim, msisdn });
        return [{ kind: 'sim', lineId, sim, isByPost: isByPost(item) }];
      }
      case 'amount': {
        const { accountId } = purpose;
        const amount = cart.type === 'adjust_wallet' ? adjustmentOf(cart) : totalOf(model, cart);
        return [{ kind: 'recharge', accountId, amount }];
      }
      case 'change':
        return purpose.changes;
      // Parcels, parts and items that are asked about or refused change nothing, but they are
      // still listed among the order's items.
      default:
        return [];
    }
  };
  const changes = purposes.flatMap(({ item, purpose }) => carryOut(item, purpose));

  // Buying a plan for an existing line yields no numbers here, so the order falls back on the
  // buyer's number, or on an empty string without one.
  const numbers = numbersOf(model, changes);
  const orderId = placeOrder(model, now, {
    accountId: account.id,
    msisdns: numbers.length > 0 ? numbers : [buyersNumber ?? ''],
    areNew: newLines.size > 0,
    isDelivered,
    type: orderTypeOf(cart, changes),
    attributes: hasESim(cart) ? { authenticationStatus: 'PENDING' } : {},
    scheduledFor,
    cartId: cart.id,
    changes: [
      ...(accepted
        ? [{ kind: 'handover' as const, lineId: accepted.lineId, transferId: accepted.id }]
        : []),
      ...changes,
    ],
    items: cart.cartItem.map(({ product }) => ({
      offerId: product?.id ?? '',
      characteristics: Object.fromEntries(
        (product?.productCharacteristic ?? []).map(({ name, value = '' }) => [name, value]),
      ),
    })),
  });
  cart.status = 'submitted';
  cart.productOrder = { id: orderId };
  // Needs the order's id, and replaces the items with copies, so it comes after the lookups by
  // item. Positions count from 1: the second item gets the order's id followed by -2.
  cart.cartItem = cart.cartItem.map((item, position) => ({
    ...item,
    product: {
      ...item.product,
      productOrderItem: [{ productOrderId: orderId, orderItemId: `${orderId}-${position + 1}` }],
    },
  }));
  return orderId;
};
