import { randomUUID } from 'node:crypto';
import type { ServerCartItem } from 'tavro_library';
import { accountOfCart, adjustmentOf } from '../adjustments';
import { deliveryPriceOf, totalOf } from '../cartPrices';
import { changesOf, characteristicOf, isDiscount, productOfItem, scheduleOf } from '../carts';
import { findStep } from '../catalogue';
import { daysFrom } from '../clock';
import { DAYS_TO_DELIVER } from '../deliveries';
import { lineByNumber, personByNumber } from '../model';
import { placeOrder } from '../orders';
import type { Cart } from '../records/carts';
import type { Model } from '../records/model';
import type { Change } from '../records/orders';
import type { Line } from '../records/people';
import type { Step } from '../records/shop';
import { hasESim, isSwap, newLinesOf, numberOf, partsOf, simOfferIdOf } from './basketContents';
import { callControlChangesOf } from './callControl';
import { accountOfBuyer, createLine, createSim, describeSim } from './newLine';

const ORDER_TYPES: Partial<Record<string, string>> = {
  adjust_wallet: 'ADJUST_WALLET',
  recharge: 'RECHARGE',
  manage_offer: 'MANAGE_OFFER',
  manage_subscription: 'MANAGE_SUBSCRIPTION',
  manage_barring: 'MANAGE_SUBSCRIPTION',
};

const orderTypeOf = ({ type }: Cart, hasNewLine: boolean, endsLine: boolean) => {
  if (hasNewLine) return 'NEWSIM_ACTIVATION';
  return endsLine ? 'TERMINATE_SUBSCRIPTION' : (ORDER_TYPES[type ?? ''] ?? 'BUY_OFFER');
};

/** The line that a purchase is for: named by the item, or by the cart, or else the buyer's. */
const targetOf = (model: Model, cart: Cart, item: ServerCartItem, buyersNumber?: string) => {
  const named = [...(item.product?.relatedEntity ?? []), ...(cart.target ?? [])];
  const numbers = named.filter(({ type }) => type === 'msisdn').map(({ id }) => id);
  return [...numbers, buyersNumber]
    .map((number) => lineByNumber(model, number ?? ''))
    .find(Boolean);
};

/** The sizes that the customer has put a plan together from. */
const chosenSteps = (item: ServerCartItem): Step[] =>
  (item.cartItem ?? []).flatMap((part) => {
    const step = findStep(part.product?.id ?? '');
    return [...(step ? [step] : []), ...chosenSteps(part)];
  });

/** Plans and add-ons begin when the order is carried out. */
const productChanges = (item: ServerCartItem, now: Date, line?: Line): Change[] =>
  partsOf(item)
    .filter(({ allowances, validityInDays }) => line && allowances.length > 0 && validityInDays > 0)
    .map(({ id, level, allowances, validityInDays }) => {
      const steps = chosenSteps(item).filter(({ allowanceId }) =>
        allowances.some((allowance) => allowance.id === allowanceId),
      );
      return {
        kind: 'product',
        product: {
          id: `PRD-${randomUUID().slice(0, 8).toUpperCase()}`,
          offerId: id,
          accountId: line?.accountId ?? '',
          ...(level === 'SUBSCRIPTION' && { lineId: line?.id }),
          ...(steps.length > 0 && {
            steps: Object.fromEntries(steps.map((step) => [step.allowanceId, step.id])),
          }),
          startsAt: now.toISOString(),
          endsAt: daysFrom(now, steps[0]?.validityInDays ?? validityInDays),
        },
      };
    });

/** The line that a cart ends. */
const lineToEnd = (model: Model, { type, cartItem }: Cart) => {
  if (type !== 'manage_subscription') return undefined;
  const item = cartItem.find(({ action }) => action === 'delete');
  return lineByNumber(model, item?.product?.relatedEntity?.[0]?.id ?? '');
};

/** Turns a cart that is paid, or costs nothing, into an order. */
export const orderCart = (model: Model, now: Date, cart: Cart, buyersNumber?: string) => {
  const account = accountOfBuyer(model, lineByNumber(model, buyersNumber ?? '')?.accountId);
  // Who began as a visitor and was signed in on the way follows the order from here on.
  const buyer = personByNumber(model, buyersNumber ?? '');
  if (buyer) cart.owner ??= { id: buyer.ssoId, type: 'sso' };
  const bought = cart.cartItem.filter(
    (item) => item.action !== 'delete' && !isDiscount(item) && !productOfItem(model, item),
  );
  const newLines = newLinesOf(cart);
  const ended = lineToEnd(model, cart);
  const accepted = model.transfers.find(({ activationCartId }) => activationCartId === cart.id);

  const changes = bought.flatMap((item): Change[] => {
    if (newLines.includes(item)) {
      const made = createLine(cart, item, account, now.toISOString());
      return [{ kind: 'line', ...made }, ...productChanges(item, now, made.line)];
    }
    const line = targetOf(model, cart, item, buyersNumber);
    const alias = characteristicOf(item, 'simAlias');
    if (line && alias) return [{ kind: 'alias', lineId: line.id, alias }];
    if (cart.type === 'adjust_wallet') {
      const accountId = accountOfCart(model, cart)?.id;
      return accountId ? [{ kind: 'recharge', accountId, amount: adjustmentOf(cart) }] : [];
    }
    if (cart.type === 'recharge')
      return line
        ? [{ kind: 'recharge', accountId: line.accountId, amount: totalOf(model, cart) }]
        : [];
    if (line && isSwap(item)) {
      const sim = createSim(simOfferIdOf(item));
      describeSim(item, { ...sim, msisdn: line.msisdn });
      return [{ kind: 'sim', lineId: line.id, sim }];
    }
    return productChanges(item, now, line);
  });

  const isDelivered = deliveryPriceOf(cart) !== undefined;
  const firstLine = newLines[0];
  const orderId = placeOrder(model, now, {
    accountId: account.id,
    msisdn: (firstLine && numberOf(cart, firstLine)) ?? ended?.msisdn ?? buyersNumber ?? '',
    isNewLine: newLines.length > 0,
    isDelivered,
    type: orderTypeOf(cart, newLines.length > 0, ended !== undefined),
    attributes: hasESim(cart) ? { authenticationStatus: 'PENDING' } : {},
    // An eSIM doesn't wait for the parcel beside it.
    scheduledFor:
      scheduleOf(model, cart) ??
      (isDelivered && !hasESim(cart) ? daysFrom(now, DAYS_TO_DELIVER) : undefined),
    cartId: cart.id,
    changes: [
      ...changesOf(model, cart),
      ...callControlChangesOf(model, cart),
      ...(accepted ? [{ kind: 'handover' as const, transferId: accepted.id }] : []),
      ...changes,
      ...(ended ? [{ kind: 'removal' as const, lineId: ended.id }] : []),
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
  cart.cartItem = cart.cartItem.map((item, position) => ({
    ...item,
    product: {
      ...item.product,
      productOrderItem: [{ productOrderId: orderId, orderItemId: `${orderId}-${position + 1}` }],
    },
  }));
  return orderId;
};
