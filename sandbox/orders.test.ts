/*
 * Checks how orders change the model over time, without a server. Each test makes a fresh model,
 * places orders at a fixed moment and then calls catchUp with a later one, as placing alone only
 * records the changes and catchUp applies those that are due. No test waits: time is whatever is
 * passed in. What customers would see is read from purchaseRecord, trackingOf and the messages.
 */
import { orderCart } from './checkout/order';
import { trackingOf } from './deliveries';
import { createModel, lineByNumber, personByNumber } from './model';
import { cancelOrder, catchUp, placeOrder } from './orders';
import { purchaseRecord } from './purchaseRecord';
import type { Cart } from './records/carts';
import type { Change } from './records/orders';
import { ESIM } from './seed/people';
import { offerLine } from './transfers';

test('a removed line leaves a number that its last owner can have back', () => {
  const now = new Date();
  const model = createModel(now);
  const msisdn = '966500000002';
  const line = lineByNumber(model, msisdn);
  const person = personByNumber(model, msisdn);
  if (!line || !person) throw new Error('Nobody has this number');
  const { accountId } = line;
  // Places one change, lets it happen and returns what is left of the number among the terminated
  // ones. Both calls start from the same moment, which does no harm: a carried out order loses its
  // completesAt and isn't applied again.
  const order = (change: Change) => {
    placeOrder(model, now, {
      accountId,
      msisdns: [msisdn],
      type: '',
      items: [],
      changes: [change],
    });
    // A minute is well over the five seconds that such changes take.
    catchUp(model, new Date(now.getTime() + 60_000));
    return model.terminatedNumbers.filter((number) => number.msisdn === msisdn);
  };
  expect(order({ kind: 'removal', lineId: line.id })).toEqual([
    { msisdn, accountId, idNumber: person.identity.id },
  ]);
  // Putting the line back takes the number off the terminated ones. The person is the same as
  // before, so nothing of the former owner is forgotten.
  expect(order({ kind: 'line', line, person })).toEqual([]);
});

test('an account whose admin gives the own line away goes to who was named', () => {
  const now = new Date();
  const model = createModel(now);
  const [msisdn, successor] = ['966500000001', '966500000002'];
  const { accountId = '' } = lineByNumber(model, msisdn) ?? {};
  const { ssoId = '' } = personByNumber(model, msisdn) ?? {};
  // The handover finds its successor through this cart: from the transfer to its cartId, from
  // there to newAdminSsoId, and on to that person's number.
  model.carts.push({ id: 'CART', status: 'submitted', cartItem: [], newAdminSsoId: 'sso-0002' });
  offerLine(model, now, { sender: { msisdn, ssoId }, cartId: 'CART', contactMedium: [] });
  const { id: transferId = '', lineId = '' } = model.transfers.at(-1) ?? {};
  placeOrder(model, now, {
    accountId,
    msisdns: [msisdn],
    type: '',
    items: [],
    changes: [{ kind: 'handover', transferId, lineId }],
  });
  // The order is placed but not yet due, so the successor is still an ordinary user.
  expect(personByNumber(model, successor)?.group).toBe('/users');
  catchUp(model, new Date(now.getTime() + 60_000));
  expect(personByNumber(model, successor)?.group).toBe('/admin');
});

test('a plan becomes what was confirmed last, and nothing that still waited for its next cycle', () => {
  const now = new Date();
  const model = createModel(now);
  const plan = model.products.find(({ id }) => id === 'PRD-1001');
  // With scheduledFor the order waits for that moment; without it, it is due after five seconds.
  const resize = (steps: Record<string, string>, scheduledFor?: string) =>
    placeOrder(model, now, {
      accountId: 'ACC-1001',
      msisdns: [],
      type: '',
      items: [],
      changes: [{ kind: 'steps', productId: 'PRD-1001', steps }],
      scheduledFor,
    });
  resize({ ALW2001001: 'SRV1110004002', ALW2001002: 'SRV1110004011' }, plan?.endsAt);
  // Placing this calls off the waiting order at once, since both resize the same product. It is
  // called off whole, including the step for the allowance that isn't named here.
  resize({ ALW2001001: 'SRV1110004004' });
  catchUp(model, new Date(now.getTime() + 60_000));
  // The moment at which the first order would have been carried out. Without this call the test
  // would pass even if that order were still waiting.
  catchUp(model, new Date(plan?.endsAt ?? ''));
  // The first allowance has the later choice. The second was named only in the order that was
  // called off, so it never becomes SRV1110004011.
  expect(plan?.steps).toEqual({ ALW2001001: 'SRV1110004004', ALW2001002: 'SRV1110004012' });
});

test('an eSIM is ready long before the phone that was ordered with it', () => {
  const now = new Date();
  const later = new Date(now.getTime() + 60_000);
  const model = createModel(now);
  const item = (id: string, ...parts: string[]) => ({
    id,
    product: { id },
    cartItem: parts.map((part) => ({ product: { id: part } })),
  });
  orderCart(model, now, {
    id: 'CART',
    status: 'open',
    deliveryMethodId: 'STANDARD',
    cartItem: [item('SRV1110010010', ESIM), item('SRV1110210010')],
  });
  // The check of the buyer counts from the creation of the order, not from the arrival of its
  // parcel, so a minute is enough for it, while tracking still stands at its first step.
  catchUp(model, later);
  const order = model.orders.find(({ cartId }) => cartId === 'CART');
  expect(order?.attributes.authenticationStatus).toBe('SUCCESS');
  expect(order && trackingOf(order, later)).toEqual(['Ordered']);
});

test('nothing waits for a parcel that doesn’t need it, and an order that has begun stays', () => {
  const now = new Date();
  const soon = new Date(now.getTime() + 60_000);
  const model = createModel(now);
  const [minutes, card, line, phone] = [
    'SRV1110002005',
    'SRV1110003102',
    'SRV1110010010',
    'SRV1110210010',
  ];
  // The id of the cart is also how its order is found again, so each call needs another one.
  const buy = (id: string, ...offers: string[]) => {
    const cartItem = offers.map((offer, at) => ({ id: String(at), product: { id: offer } }));
    const cart: Cart = {
      id,
      type: 'basket',
      status: 'open',
      owner: { id: 'sso-0001', type: 'sso' },
      cartItem,
    };
    model.carts.push(cart);
    orderCart(model, now, cart, '966500000001');
    return model.orders.find(({ cartId }) => cartId === id);
  };
  // The card comes first because its code is read from the first row below.
  const [onlyPhone, all] = [buy('PHONE', phone), buy('ALL', card, minutes, line, phone)];
  if (!onlyPhone || !all) throw new Error('Nothing was ordered');
  // Counted after ordering but before anything is applied, so that the differences below are the
  // work of catchUp.
  const [lines, products] = [model.lines.length, model.products.length];
  catchUp(model, soon);
  const code = purchaseRecord(model, all, soon, 'en').shoppingCart.items[0]?.redeemCode;
  expect(code).toBeTruthy();
  expect(model.products.slice(products).map(({ offerId }) => offerId)).toEqual([minutes]);
  expect(trackingOf(all, soon)).toEqual(['Ordered']);
  // The larger order has begun with what needs no parcel, which moves its state on and rules out
  // cancelling. The phone alone has nothing to begin with, so its order keeps the state that can
  // still be cancelled.
  expect([all, onlyPhone].map((order) => cancelOrder(model, order, soon))).toEqual([false, true]);

  // Two days and an hour later the parcel's part is due as well. Only changes that go by post are
  // left then; if the others ran again, there would be a second voucher with the same code.
  catchUp(model, new Date(now.getTime() + 49 * 60 * 60 * 1000));
  expect(model.lines).toHaveLength(lines + 1);
  expect(model.vouchers.filter((voucher) => voucher.code === code)).toHaveLength(1);
});

test('an order tells the colour of a phone, and calls a new number one', () => {
  const now = new Date();
  const model = createModel(now);
  // The colour is an offer of its own, nested in the phone's item, and the row is expected to
  // carry its id rather than the phone's.
  const [phone, inCoral, number] = ['SRV1110210000', 'SRV1110210020', 'SRV1002626'];
  const cart: Cart = {
    id: 'CART',
    type: 'basket',
    status: 'open',
    cartItem: [
      { id: '1', product: { id: phone }, cartItem: [{ product: { id: inCoral } }] },
      { id: '2', product: { id: number } },
    ],
  };
  model.carts.push(cart);
  orderCart(model, now, cart);
  const order = model.orders.find(({ cartId }) => cartId === cart.id);
  expect(order && purchaseRecord(model, order, now, 'en').shoppingCart.items).toMatchObject([
    { id: inCoral, name: 'Saqr 12' },
    { id: number, name: 'New number' },
    { name: 'Delivery' },
  ]);
});

test('the rows of an order add up to what was paid', () => {
  const now = new Date();
  const model = createModel(now);
  const cart: Cart = {
    id: 'CART',
    type: 'basket',
    status: 'open',
    coupon: [{ code: 'WELCOME10', type: 'promo' }],
    cartItem: ['SRV1110002005', 'SRV1110003101'].map((id) => ({ id, product: { id } })),
  };
  model.carts.push(cart);
  orderCart(model, now, cart);
  const order = model.orders.find(({ cartId }) => cartId === cart.id);
  const { items, totalPrice } =
    (order && purchaseRecord(model, order, now, 'en').shoppingCart) ?? {};
  // The coupon is in the total, so the rows have to reflect it too. They are added as floating
  // point numbers, hence the comparison to five decimals. Without an order the sum is undefined
  // and the test fails.
  const sum = items?.reduce((total, { price }) => total + price.value, 0);
  expect(sum).toBeCloseTo(Number(totalPrice?.value), 5);
});

describe('a code that was paid for', () => {
  const [BUYER, FRIEND] = ['966500000001', '966500000009'];

  // Orders one offer in a model of its own, as a purchase or as a gift to the friend.
  const buy = (type: 'basket' | 'gift', id: string) => {
    const now = new Date();
    const model = createModel(now);
    const cart: Cart = {
      id: 'CART',
      type,
      status: 'open',
      owner: { id: 'sso-0001', type: 'sso' },
      target: type === 'gift' ? [{ id: FRIEND, type: 'msisdn' }] : undefined,
      cartItem: [{ id: '1', product: { id } }],
    };
    model.carts.push(cart);
    orderCart(model, now, cart, BUYER);
    const order = model.orders.find(({ cartId }) => cartId === cart.id);
    // The same moment will do: a code takes zero seconds, so completesAt equals now, and catchUp
    // passes over only what is later.
    catchUp(model, now);
    const code = order && purchaseRecord(model, order, now, 'en').shoppingCart.items[0]?.redeemCode;
    // Searches the body as JSON, so a text is found in whichever field or language it stands.
    const messagesWith = (text: string) =>
      model.messages.filter(({ body }) => JSON.stringify(body).includes(text));
    return { model, code, messagesWith };
  };

  test.each([
    ['a card for games', 'SRV1110003110'],
    ["a partner's voucher", 'SRV1110003203'],
    ['a recharge card', 'SRV1110003102'],
  ])('stands in the order and among the messages: %s', (_what, id) => {
    const { code = '', messagesWith } = buy('basket', id);
    // Has to hold before the search, as an empty text would be found in every message.
    expect(code).not.toBe('');
    // The array must match in length too, so exactly one message may carry the code.
    expect(messagesWith(code)).toMatchObject([{ msisdn: BUYER, state: 'unread' }]);
  });

  test('recharges a line where it is a recharge card', () => {
    const { model, code } = buy('basket', 'SRV1110003102');
    expect(model.vouchers).toContainEqual({ code, value: 50, isUsed: false });
  });

  test('is read by who gets it, where it is given away', () => {
    const { code, messagesWith } = buy('gift', 'SRV1110003102');
    // The buyer's own record of the order shows no code for a gift.
    expect(code).toBeUndefined();
    expect(messagesWith('A gift for you: Recharge card, SAR 50')).toMatchObject([
      { msisdn: FRIEND },
    ]);
  });
});
