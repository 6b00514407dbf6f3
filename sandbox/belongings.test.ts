/*
 * Checks what becomes of plans, orders, balances and admin rights when lines are removed, given
 * away or moved between accounts. Each test builds a model of its own, acts on it through the
 * helpers that "start" returns, and then lets time pass by calling "catchUp" with a later moment.
 * No test waits for a real clock, so what is due shows only after such a call.
 */
import { leaveAccount } from './belongings';
import { orderCart } from './checkout/order';
import { daysFrom } from './clock';
import { createModel, lineByNumber, personByNumber } from './model';
import { cancelOrder, catchUp, placeOrder } from './orders';
import { bucketsOf } from './plans';
import type { Cart } from './records/carts';
import type { Change } from './records/orders';
import { ESIM, PHYSICAL_SIM } from './seed/people';
import { answerOffer, offerLine, offersOfLine } from './transfers';

const [NOURA, FAISAL, TABLET, HUDA] = [1, 2, 3, 10].map(
  (number) => `9665000000${String(number).padStart(2, '0')}`,
) as [string, string, string, string];
/** Nobody is in the last one yet. */
const [FAMILY, HUDAS, OWN] = ['ACC-1001', 'ACC-1010', 'ACC-1015'];
const [NEW_LINE, NUMBER, MINUTES, PHONE, RECHARGE_100] = [
  'SRV1110010010',
  'SRV1002626',
  'SRV1110002005',
  'SRV1110210010',
  'SRV1110009100',
];

/**
 * Throws at once where the seed lacks something, so that a test doesn't go on with undefined.
 */
const find = <T>(found: T | undefined): T => {
  if (!found) throw new Error('It is not there');
  return found;
};

const start = () => {
  const now = new Date();
  const model = createModel(now);
  // Everything is paid from the balances.
  for (const card of model.savedCards) card.paysAutomatically = false;
  /** So many days after the beginning. */
  const at = (days: number) => new Date(daysFrom(now, days));
  // A thousandth of a day is 86.4 seconds: enough for what happens at once, too early for what
  // comes by post.
  const soon = at(0.001);
  const line = (msisdn: string) => find(lineByNumber(model, msisdn));
  const person = (msisdn: string) => find(personByNumber(model, msisdn));
  const balanceOf = (accountId: string) =>
    find(model.accounts.find(({ id }) => id === accountId)).wallet.amount;
  // Places an order without a cart, for changes that nobody shops for, such as a removal.
  const order = (msisdn: string, ...changes: Change[]) => {
    const { accountId } = line(msisdn);
    const id = placeOrder(model, now, {
      accountId,
      msisdns: [msisdn],
      type: '',
      items: [],
      changes,
    });
    return find(model.orders.find((each) => each.id === id));
  };
  const buy = (msisdn: string, cart: Partial<Cart>) => {
    const whole: Cart = {
      id: 'BOUGHT',
      type: 'basket',
      status: 'open',
      owner: { id: person(msisdn).ssoId, type: 'sso' },
      cartItem: [],
      ...cart,
    };
    // A cart whose id is known already is not added again, so a test that buys more than once
    // gives each cart an id of its own.
    if (!model.carts.some(({ id }) => id === whole.id)) model.carts.push(whole);
    const id = orderCart(model, now, whole, msisdn);
    return find(model.orders.find((each) => each.id === id));
  };
  /** Huda accepts the line and orders a plan for it, which comes with a SIM card. */
  const giveToHuda = (msisdn: string, successor?: string) => {
    const { id: recipientId, type: recipientIdType } = person(HUDA).identity;
    const newAdminSsoId = successor && person(successor).ssoId;
    // The successor travels in the sender's cart, as an SSO id; without one the field stays
    // undefined.
    model.carts.push({ id: 'GIVEN', status: 'submitted', cartItem: [], newAdminSsoId });
    const contactMedium = [{ mediumCharacteristic: { recipientId, recipientIdType } }];
    offerLine(model, now, { sender: person(msisdn), cartId: 'GIVEN', contactMedium });
    const { id, shoppingCart } = find(offersOfLine(model, msisdn, now)[0]);
    answerOffer(model, now, { id, state: 'new_activation', answeredBy: person(HUDA) });
    const cart = find(model.carts.find((each) => each.id === shoppingCart[1]?.id));
    // Set on the cart in the model, not on a copy, so that the model and the order see the same
    // items. The number depends on item 1, the new line with its SIM card.
    cart.cartItem = [
      { id: '1', product: { id: NEW_LINE }, cartItem: [{ product: { id: PHYSICAL_SIM } }] },
      {
        id: '2',
        product: { id: NUMBER, productCharacteristic: [{ name: 'msisdnNumber', value: msisdn }] },
        cartItemRelationship: [{ id: '1', relationshipType: 'depends_on' }],
      },
    ];
    return buy(HUDA, cart);
  };
  // Moves the line directly, with neither an offer nor an order.
  const move = (msisdn: string, accountId: string, successor?: string) => {
    const account = find(model.accounts.find(({ id }) => id === accountId));
    leaveAccount(model, line(msisdn), 'moved', { moment: now.toISOString(), account, successor });
  };
  return { model, at, soon, line, person, balanceOf, order, buy, giveToHuda, move };
};
type Family = ReturnType<typeof start>;

/** Where what the tablet has is found once it has gone; nothing pays for what nobody has. */
test.each<[string, (family: Family) => void, { plan?: string; ordered?: string }]>([
  [
    'removed',
    ({ order, line }) => void order(TABLET, { kind: 'removal', lineId: line(TABLET).id }),
    {},
  ],
  ['given away', ({ giveToHuda }) => void giveToHuda(TABLET), {}],
  ['moved', ({ move }) => move(TABLET, HUDAS), { plan: HUDAS, ordered: HUDAS }],
  ['given an own account', ({ move }) => move(TABLET, OWN), { plan: OWN, ordered: OWN }],
])('a line that is %s', (_way, go, { plan, ordered }) => {
  const family = start();
  const { model, at, soon, balanceOf, buy } = family;
  const product = find(model.products.find(({ id }) => id === 'PRD-1006'));
  const whole = find(model.products.find(({ id }) => id === 'PRD-1001'));
  // Read ahead of the purchase, so that the last check covers the minutes as well as the plan.
  const before = balanceOf(FAMILY);
  buy(NOURA, {
    target: [{ id: TABLET, type: 'msisdn' }],
    cartItem: [{ id: '1', product: { id: MINUTES } }],
  });
  go(family);
  catchUp(model, soon);
  // Finds the account only of a product that is still running at that moment; one that has ended
  // gives undefined, as the cases "removed" and "given away" expect.
  const accountOf = (offerId: string) =>
    model.products.find(
      (each) =>
        each.offerId === offerId &&
        each.lineId === product.lineId &&
        each.endsAt > soon.toISOString(),
    )?.accountId;
  expect([accountOf(product.offerId), accountOf(MINUTES)]).toEqual([plan, ordered]);
  expect(bucketsOf(model, whole)[0]?.unallocated).toBe(20 * 1024 * 1024);
  catchUp(model, at(5));
  expect(balanceOf(FAMILY)).toBe(before);
});

test('a line changes hands at once, whatever still comes by post', () => {
  const { model, soon, at, giveToHuda, line, person } = start();
  const order = giveToHuda(NOURA, FAISAL);
  catchUp(model, soon);
  expect(line(NOURA).accountId).toBe(HUDAS);
  expect(person(NOURA).identity).toEqual(person(HUDA).identity);
  expect(order.state).toBe('OPEN.PROCESSING.PoNR');
  // Once the card has had time to arrive, the line must still be where it went on the first day.
  catchUp(model, at(3));
  expect(line(NOURA).accountId).toBe(HUDAS);
});

test.each(['called off', 'refused'])('an offer ends with its order that is %s', (end) => {
  const { model, soon, at, giveToHuda, line } = start();
  const order = giveToHuda(NOURA, FAISAL);
  // A refusal is only noted on the order and takes effect at the next "catchUp", while calling off
  // acts right away.
  if (end === 'refused') order.end = 'refused';
  else expect(cancelOrder(model, order, at(0))).toBe(true);
  catchUp(model, at(3));
  expect(line(NOURA).accountId).toBe(FAMILY);
  expect(offersOfLine(model, NOURA, soon)).toEqual([]);
  expect(model.transfers.map(({ state }) => state)).toEqual(['canceled']);
  expect(
    model.orders.filter(
      ({ attributes, state }) => attributes.orderType === 'TOO' && state.startsWith('OPEN'),
    ),
  ).toEqual([]);
});

test.each<[string, (family: Family) => void, string]>([
  [
    'the successor of one who has given the line away',
    ({ giveToHuda }) => void giveToHuda(NOURA, FAISAL),
    FAISAL,
  ],
  [
    'another line, when the successor has left meanwhile',
    ({ giveToHuda, move }) => {
      giveToHuda(NOURA, FAISAL);
      // The successor leaves after being named but before time passes, so the account has to find
      // someone else when the order is carried out.
      move(FAISAL, HUDAS);
    },
    TABLET,
  ],
  ['the successor of one who has moved', ({ move }) => move(NOURA, HUDAS, FAISAL), FAISAL],
  ['who has an account of their own', ({ move }) => move(FAISAL, OWN), FAISAL],
])('an account is looked after, and its balance spent, by %s', (_who, go, admin) => {
  const family = start();
  const { model, soon, line, person } = family;
  // Emptied first, so that a wallet found at the end can only have come with the new role.
  for (const msisdn of [FAISAL, TABLET]) line(msisdn).balances = [];
  go(family);
  catchUp(model, soon);
  expect(person(admin).group).toBe('/admin');
  expect(line(admin).balances).toContain('wallet');
});

test('a refund goes to the account that has paid', () => {
  const { model, soon, buy, move, balanceOf } = start();
  // Recorded by hand under "BOUGHT", the id that "buy" gives a cart by default. The wallet itself
  // is not charged, so the refund shows as 50 more than before.
  const payment = { id: 'PAY', cartId: 'BOUGHT', method: 'WALLET' as const, amount: 50 };
  model.payments.push({ ...payment, status: 'paid', paidAt: soon.toISOString() });
  const order = buy(FAISAL, { cartItem: [{ id: '1', product: { id: PHONE } }] });
  const before = [FAMILY, HUDAS].map(balanceOf);
  // The buyer is in the other family when the order is called off, which tells the account that
  // paid from the one the line is in now.
  move(FAISAL, HUDAS);
  cancelOrder(model, order, soon);
  expect([FAMILY, HUDAS].map(balanceOf)).toEqual([Number(before[0]) + 50, before[1]]);
});

test('a new line takes nothing of a plan that another one has', () => {
  const { model, move, line } = start();
  const plan = find(model.products.find(({ id }) => id === 'PRD-1010'));
  const partsOf = () =>
    bucketsOf(model, plan)
      .filter(({ isPart, allowance }) => isPart && allowance.id === 'ALW2007001')
      .map(({ lineId, total }) => [lineId, total]);
  const [before] = partsOf();
  move(FAISAL, HUDAS);
  // The part that was there keeps its total, and the line that has moved gets a part of 0.
  expect(partsOf()).toEqual(expect.arrayContaining([before, [line(FAISAL).id, 0]]));
});

test('in three months two families lose what their lines have paid, and nothing else', () => {
  const { model, at, order, buy, giveToHuda, move, balanceOf, line, person } = start();
  // Read at the start, because who holds a line changes on the way.
  const members = [NOURA, FAISAL, TABLET, HUDA].map((msisdn) => person(msisdn).ssoId);
  // Both balances together, so that a line moving from one family to the other doesn't disturb the
  // sum.
  const sumUp = () => balanceOf(FAMILY) + balanceOf(HUDAS);
  const before = sumUp();
  // Gives back a function, so that the recharge happens on its day and not while the table is
  // built.
  const recharge = (msisdn: string, id: string) => () =>
    void buy(msisdn, { id, type: 'recharge', cartItem: [{ product: { id: RECHARGE_100 } }] });
  const events: Partial<Record<number, () => void>> = {
    0: recharge(NOURA, 'FIRST'),
    1: recharge(HUDA, 'SECOND'),
    2: () => void order(TABLET, { kind: 'removal', lineId: line(TABLET).id }),
    25: () => void giveToHuda(NOURA, FAISAL),
    26: recharge(FAISAL, 'THIRD'),
    60: () => move(FAISAL, HUDAS),
  };
  // Each day's event comes first and half a day passes after it, so its effects are in the model
  // before the next one.
  for (let day = 0; day <= 90; day += 1) {
    events[day]?.();
    catchUp(model, at(day + 0.5));
  }
  // Leaves out payments from before the beginning; one without a date reads as an empty text,
  // which sorts before any date.
  const paid = model.payments.filter(
    ({ cartId, paidAt = '', method }) =>
      method === 'WALLET' &&
      paidAt > at(0).toISOString() &&
      members.includes(model.carts.find(({ id }) => id === cartId)?.owner?.id ?? ''),
  );
  const sum = paid.reduce((total, { amount }) => total + amount, 0);
  // Without this, a run in which nearly nothing was paid would pass the next line too.
  expect(sum).toBeGreaterThan(300);
  // Three recharges add 100 each. Amounts with decimals add up inexactly, hence the comparison by
  // closeness.
  expect(sumUp()).toBeCloseTo(before + 300 - sum);
});

test('the plan of a SIM card begins with the card, also beside an eSIM', () => {
  const { model, soon, at, buy } = start();
  const lines = [ESIM, PHYSICAL_SIM].map((sim, index) => ({
    id: String(index),
    product: { id: NEW_LINE },
    cartItem: [{ product: { id: sim } }],
  }));
  const count = model.lines.length;
  buy(NOURA, { cartItem: lines });
  // Lines are added at the end, so what follows the old count is new.
  const newLines = () => model.lines.slice(count).map(({ simOfferId }) => simOfferId);
  catchUp(model, soon);
  expect(newLines()).toEqual([ESIM]);
  catchUp(model, at(3));
  expect(newLines()).toEqual([ESIM, PHYSICAL_SIM]);
  const starts = model.products.filter(({ cameWith }) => cameWith).map(({ startsAt }) => startsAt);
  // The model is caught up only on the third day, yet the second plan starts on day two: the start
  // is the moment when the card came, not when it was noticed.
  expect(starts).toEqual([at(0), at(2)].map((moment) => moment.toISOString()));
});
