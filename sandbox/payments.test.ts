/*
 * Checks payments, refunds and renewals on a model in memory, without a server. The tests start
 * from a fresh model and pass the moment in themselves, so time moves when catchUp or cancelOrder
 * gets a later date. Wallets, carts and plans are read as live objects of the model, which is why
 * a test can set a balance directly and see afterwards what the code did to it.
 */
import { cartRecord } from './cartRecord';
import { orderCart } from './checkout/order';
import { openPayment, takeMoney } from './checkout/pay';
import { payment as paymentStep } from './checkout/steps/payment';
import { createModel, lineByNumber } from './model';
import { cancelOrder, catchUp } from './orders';
import { movementsOfLine } from './movements';
import type { Cart } from './records/carts';
import type { Model } from './records/model';

const NOURA = '966500000001';
const PHONE = 'SRV1110213010';
const DAY = 24 * 60 * 60 * 1000;

const now = new Date();
const later = (days: number) => new Date(now.getTime() + days * DAY);

/**
 * Without an account the amount is NaN, which is neither below nor equal to any number, so a wrong
 * number fails the expectations instead of passing as an empty wallet.
 */
const walletOf = (model: Model, msisdn: string) => {
  const accountId = lineByNumber(model, msisdn)?.accountId;
  return model.accounts.find(({ id }) => id === accountId)?.wallet ?? { amount: NaN };
};

/**
 * The changes are spread last and replace whole fields: a cartItem given here takes the place of
 * the phone.
 */
const addCart = (model: Model, method: string, changes: Partial<Cart>) => {
  const cart: Cart = {
    id: 'CART',
    type: 'basket',
    status: 'open',
    payment: { paymentMethod: { '@type': method } },
    cartItem: [{ id: '1', product: { id: PHONE } }],
    ...changes,
  };
  model.carts.push(cart);
  return cart;
};

/**
 * The money is taken before the order is made, and an error from either step reaches the test.
 */
const buy = (model: Model, cart: Cart, voucherCode?: string) => {
  takeMoney(model, openPayment(model, cart, voucherCode), now, NOURA);
  const id = orderCart(model, now, cart, NOURA);
  return model.orders.find((order) => order.id === id);
};

// The signs stand for the movements in their order: 1 for the payment, -1 for the refund.
test.each([
  ['WALLET', [1, -1]],
  ['CC', [1, -1]],
  // Nobody has paid yet.
  ['DELIVERY', []],
])('what was paid by %s for a cancelled order stands beside what came back', (method, signs) => {
  const model = createModel(now);
  walletOf(model, NOURA).amount = 5000;
  const order = buy(model, addCart(model, method, {}));
  expect(walletOf(model, NOURA).amount < 5000).toBe(method === 'WALLET');
  expect(order && cancelOrder(model, order, later(0.1))).toBe(true);
  // The wallet gets its money back, while for the other two methods it must not have moved at all.
  expect(walletOf(model, NOURA).amount).toBe(5000);
  const payments = movementsOfLine(model, NOURA).filter(({ cartId }) => cartId === 'CART');
  expect(payments.map(({ amount }) => Math.sign(amount))).toEqual(signs);
  const directions = payments.map(({ direction }) => direction);
  expect(directions).toEqual(signs.map((sign) => (sign > 0 ? 'OUT' : 'IN')));
});

// By card the tax comes on top, 50 + 7.5 = 57.5; the voucher pays 50 flat, and its cart shows no
// tax item.
test.each([
  ['CC', undefined, 57.5],
  ['DOVI', '50005000500050', 50],
])('a recharge of 50 by %s counts as 50, with the tax that was paid', (method, code, paid) => {
  const model = createModel(now);
  const item = {
    id: '1',
    product: {
      id: 'SRV1110009050',
      productCharacteristic: [{ name: 'rechargeAmount', value: '50' }],
    },
  };
  const owner = { id: 'sso-0001', type: 'sso' as const };
  const cart = addCart(model, method, { type: 'recharge', owner, cartItem: [item] });
  buy(model, cart, code);
  catchUp(model, now);
  const payment = movementsOfLine(model, NOURA).find(({ cartId }) => cartId === 'CART');
  expect(payment).toMatchObject({ amount: paid, counted: 50 });
  const { cartItem, cartTotalPrice } = cartRecord(model, cart);
  expect(cartTotalPrice[0]?.price.taxIncludedAmount.value).toBe(paid);
  expect(cartItem.some(({ product }) => product?.id === 'valueAddedTax')).toBe(paid > 50);
});

test('a line that may not spend the balance of its account is not offered to pay with it', () => {
  const model = createModel(now);
  const cart = addCart(model, 'WALLET', { owner: { id: 'sso-0001', type: 'sso' } });
  // A function, because the options have to be worked out again after the line has changed.
  const isOffered = () =>
    paymentStep.options?.(cart, model).some((option) => option.id === 'WALLET');
  expect(isOffered()).toBe(true);
  // Enough for the phone, so that the refusal below can't come from a lack of money.
  walletOf(model, NOURA).amount = 5000;
  const line = lineByNumber(model, NOURA);
  if (line) line.balances = [];
  expect(isOffered()).toBe(false);
  expect(() => buy(model, cart)).toThrow();
  expect(walletOf(model, NOURA).amount).toBe(5000);
});

test('a plan that renews is paid for, and ends with a word when it can not be', () => {
  const model = createModel(now);
  const msisdn = '966500000010';
  const plan = model.products.find(({ id }) => id === 'PRD-1010');
  walletOf(model, msisdn).amount = 200;
  // Movements past this count are the new ones.
  const before = movementsOfLine(model, msisdn).length;
  catchUp(model, later(2));
  const [renewal] = movementsOfLine(model, msisdn).slice(before);
  // The plan is the model's own object, so startsAt is already that of the renewed period.
  expect(renewal).toMatchObject({ method: 'WALLET', paidAt: plan?.startsAt });
  expect(walletOf(model, msisdn).amount).toBe(200 - (renewal?.amount ?? 0));

  // Too little for another period, so the next renewal has to fail.
  walletOf(model, msisdn).amount = 1;
  catchUp(model, later(62));
  expect(plan?.autoRenew).toBe(false);
  // Still the one renewal from above: the failed attempt leaves no movement.
  expect(movementsOfLine(model, msisdn)).toHaveLength(before + 1);
  const told = model.messages.filter((message) => message.msisdn === msisdn);
  expect(told.map(({ createdAt }) => createdAt)).toContain(plan?.endsAt);
});
