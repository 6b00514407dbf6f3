import type { ServerCartItem } from 'tavro_library';
import { accountOfCart } from '../adjustments';
import { amountOf } from '../cartPrices';
import { characteristicOf, isDiscount, newStepsOf, planChangesOf, productOfItem } from '../carts';
import { findOffer } from '../catalogue';
import { lineByNumber, mayReadLine, personBySsoId } from '../model';
import { isSimUnderWay } from '../orders';
import type { Cart } from '../records/carts';
import type { Model } from '../records/model';
import type { Change } from '../records/orders';
import type { Line } from '../records/people';
import type { Offer } from '../records/shop';
import { isSwap, newLinesOf } from './basketContents';
import { callControlChangesOf } from './callControl';

/** What an item of a cart does once it is paid. */
export type Purpose =
  | { kind: 'newLine' }
  /** Takes the place of the SIM that the line has. */
  | { kind: 'sim'; line: Line }
  /** A plan or an add-on, for a line or its account. */
  | { kind: 'plan'; line: Line }
  /** The same, for a line that comes with the same order. */
  | { kind: 'planOfNewLine'; newLine: ServerCartItem }
  | { kind: 'amount'; accountId: string }
  /** Goes to that number. */
  | { kind: 'code'; msisdn: string }
  | { kind: 'parcel' }
  /** Belongs to another item, as a number does to its new line. */
  | { kind: 'part' }
  /** Of what the customer has already. */
  | { kind: 'change'; changes: Change[] }
  /** The checkout still asks whom it is for. */
  | { kind: 'asked' }
  /** Nothing was found that it could do. */
  | { kind: 'refused'; code: 'SCM-011' | 'SCM-024' };

const REFUSED: Purpose = { kind: 'refused', code: 'SCM-024' };

type Sale = { model: Model; cart: Cart; item: ServerCartItem };

/** By which the buyer is signed in, or else has the checkout reach them. */
export const buyersNumberOf = (model: Model, { owner, buyer }: Cart) =>
  owner ? personBySsoId(model, owner.id)?.msisdn : buyer?.contactNumber;

export const buyersLineOf = (model: Model, cart: Cart) =>
  lineByNumber(model, buyersNumberOf(model, cart) ?? '');

/** Visitors, and guests without a line of ours, say in the checkout which line something is for. */
export const saysWhichLine = (model: Model, cart: Cart) =>
  !cart.owner || !buyersLineOf(model, cart);

/** Whom the checkout was told holds for what was in the cart then. */
const isTargeted = ({ targetedItemIds }: Cart, { id = '' }: ServerCartItem) =>
  targetedItemIds?.includes(id) ?? true;

/** A guest's own number names no line. */
const namedNumbers = ({ model, cart, item }: Sale) =>
  [
    ...(item.product?.relatedEntity ?? []),
    ...(isTargeted(cart, item) ? (cart.target ?? []) : []),
  ].flatMap(({ id, type }) =>
    type === 'msisdn' && id && (id !== buyersNumberOf(model, cart) || lineByNumber(model, id))
      ? id
      : [],
  );

/** The line that a purchase is for: named, or else the buyer's own. */
const lineOf = (sale: Sale) => {
  const names = namedNumbers(sale);
  return names.length > 0
    ? names.map((name) => lineByNumber(sale.model, name)).find(Boolean)
    : buyersLineOf(sale.model, sale.cart);
};

const forLine = (sale: Sale, toPurpose: (line: Line) => Purpose): Purpose => {
  const line = lineOf(sale);
  if (line) return toPurpose(line);
  return namedNumbers(sale).length === 0 ? { kind: 'asked' } : REFUSED;
};

const startPlan = (sale: Sale): Purpose => {
  const { model, cart } = sale;
  const [newLine] = newLinesOf(cart);
  return newLine && saysWhichLine(model, cart) && namedNumbers(sale).length === 0
    ? { kind: 'planOfNewLine', newLine }
    : forLine(sale, (line) => ({ kind: 'plan', line }));
};

/** Only who has a line, or looks after it, gets another SIM for it. */
const lineToSwap = (sale: Sale) => {
  const { model, cart } = sale;
  if (saysWhichLine(model, cart)) return lineByNumber(model, cart.buyer?.contactNumber ?? '');
  const line = lineOf(sale);
  const buyer = personBySsoId(model, cart.owner?.id ?? '');
  return buyer && line && mayReadLine(model, buyer, line.msisdn) ? line : undefined;
};

const replaceSim = (sale: Sale): Purpose => {
  const { model, cart, item } = sale;
  const line = lineToSwap(sale);
  const earlier = cart.cartItem.slice(0, cart.cartItem.indexOf(item)).filter(isSwap);
  // A line has one SIM.
  if (earlier.some((other) => lineToSwap({ ...sale, item: other }) === line))
    return { kind: 'refused', code: 'SCM-011' };
  if (line) return isSimUnderWay(model, line) ? REFUSED : { kind: 'sim', line };
  return saysWhichLine(model, cart) ? { kind: 'asked' } : REFUSED;
};

const bringLine = (sale: Sale): Purpose =>
  isSwap(sale.item) ? replaceSim(sale) : { kind: 'newLine' };

const addAmount = (sale: Sale) => forLine(sale, ({ accountId }) => ({ kind: 'amount', accountId }));

/** Whoever gets a code is written to. */
const sendCode = (sale: Sale): Purpose => {
  const [msisdn = buyersNumberOf(sale.model, sale.cart)] = namedNumbers(sale);
  return msisdn ? { kind: 'code', msisdn } : { kind: 'asked' };
};

const bring = (): Purpose => ({ kind: 'parcel' });

const lineChangesOf = (model: Model, item: ServerCartItem): Change[] => {
  const lineId = lineByNumber(model, item.product?.relatedEntity?.[0]?.id ?? '')?.id;
  const alias = characteristicOf(item, 'simAlias');
  if (!lineId) return [];
  if (item.action === 'delete') return [{ kind: 'removal', lineId }];
  return alias ? [{ kind: 'alias', lineId, alias }] : [];
};

/** Two phones of a family would pay for the same bigger plan. What waits for the next cycle doesn't count. */
const isSizeUnderWay = ({ model, item }: Sale) => {
  const productId = newStepsOf(model, item).length > 0 && productOfItem(model, item)?.id;
  return model.orders.some(
    ({ state, changes }) =>
      state === 'OPEN.PROCESSING' &&
      changes.some((change) => change.kind === 'steps' && change.productId === productId),
  );
};

/** What it costs nothing to change may also come to nothing. */
const changeWhatIsThere = (sale: Sale): Purpose => {
  if (isSizeUnderWay(sale)) return REFUSED;
  const { model, cart, item } = sale;
  const changes = [
    ...planChangesOf(model, item),
    ...(cart.type === 'manage_barring' ? callControlChangesOf(model, item) : []),
    ...(cart.type === 'manage_subscription' ? lineChangesOf(model, item) : []),
  ];
  return changes.length > 0 || amountOf(model, item) === 0 ? { kind: 'change', changes } : REFUSED;
};

/** What isn't here is sold in carts of its own, or on pages of its own. */
const PURPOSES: Partial<Record<Offer['kind'], (sale: Sale) => Purpose>> = {
  PLAN: startPlan,
  BYOP: startPlan,
  ALLOWANCE_ADDON: startPlan,
  SIMPLAN: bringLine,
  SIMCARD: bringLine,
  MOBILEDEVICE: bring,
  CARDSNCODES: sendCode,
  REWARD: (sale) => (findOffer(sale.item.product?.id ?? '')?.isStocked ? bring() : sendCode(sale)),
  SERVICE: changeWhatIsThere,
  RECHARGE: addAmount,
  ADJUST_WALLET: ({ model, cart }) => {
    const accountId = accountOfCart(model, cart)?.id;
    return accountId ? { kind: 'amount', accountId } : REFUSED;
  },
  MSISDN_NUMBER: ({ cart, item }) =>
    item.cartItemRelationship?.some(({ id }) => newLinesOf(cart).some((line) => line.id === id))
      ? { kind: 'part' }
      : REFUSED,
};

/** The one rule of what is sold: whoever pays for an item gets what is said of it here. */
export const purposeOf = (model: Model, cart: Cart, item: ServerCartItem): Purpose => {
  if (isDiscount(item)) return { kind: 'part' };
  const sale = { model, cart, item };
  if (cart.type?.startsWith('manage_') || productOfItem(model, item))
    return changeWhatIsThere(sale);
  const { kind } = findOffer(item.product?.id ?? '') ?? {};
  return (kind && PURPOSES[kind]?.(sale)) ?? REFUSED;
};

/** Whether a number is still to be told for something; new SIMs ask for theirs. */
const isAsked = (cart: Cart, model: Model) => (item: ServerCartItem) =>
  !isSwap(item) && purposeOf(model, cart, item).kind === 'asked';

export const asksForNumber = (cart: Cart, model: Model) => cart.cartItem.some(isAsked(cart, model));

/** What goes to the line that is named in the checkout, whether that has been done or not. */
export const listTargetedItems = (cart: Cart, model: Model) =>
  cart.cartItem
    .filter((item) => cart.targetedItemIds?.includes(item.id ?? '') || isAsked(cart, model)(item))
    .map(({ id = '' }) => id);
