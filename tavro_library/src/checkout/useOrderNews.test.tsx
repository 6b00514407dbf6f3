/*
 * Tests what useOrderNews tells of orders whose checkout was left, against the sandbox back end
 * with faults put in its way. orderAndLeave buys a plan and leaves; listen then mounts the hook
 * and returns the array that its callback fills, so a test can read the same array again after
 * later events. The order records and the checkouts in view are stores shared by the whole module,
 * which is why they are emptied after each test. Time moves only through pass, which replaces
 * Date.now.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { buildSingleProductCartItem } from '../catalogue/addProductCart';
import { buildCartContext } from '../catalogue/basketRequests';
import { createCheckoutPayment, submitCheckout } from '../foundation/calls/checkoutManagement';
import { createShoppingCart, fetchShoppingCart } from '../foundation/calls/shoppingCart';
import { buildPaymentMethodUpdate } from '../foundation/helpers/payments';
import {
  canStillBeOrdered,
  changeOrderRecord,
  noteOrder,
  orderRecords,
} from '../foundation/holders/orderRecords';
import { HttpStatusCodeEnum } from '../foundation/requests/apiResponse';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { getRequestTokens, setRequestTokens } from '../foundation/session/requestTokens';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { clearUserSession } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { checkoutsInView, noteCheckoutInView, noteTold } from './checkoutsInView';
import { findEarlierOrder, placeOrder } from './placeOrder';
import { useOrderNews } from './useOrderNews';

const backEnd = startBackEnd(startSandbox);
const [NOURA, FAISAL] = ['966500000001', '966500000002'] as const;
beforeEach(() => signIn(backEnd, NOURA));
afterEach(() => {
  signOut();
  orderRecords.set({});
  checkoutsInView.set([]);
  // Puts Date.now back after pass, so that the next test starts at the real time.
  jest.restoreAllMocks();
});

const SUBMIT = 'checkout/submit';
/**
 * The answer to one submit is lost. Unless a test adds isCarriedOut, the order itself never
 * arrives either.
 */
const LOST = { path: SUBMIT, status: 502, times: 1 };
const WAITING = { errorCode: '4013', errorMessage: 'Waiting customer to accept the payment' };
/**
 * Makes one look at a cart fail. Together with LOST it keeps placeOrder from finding out by itself
 * what became of the order.
 */
const NOBODY_KNOWS = { method: 'GET', path: 'shopping-carts/.+', status: 502, times: 1 };

/** Pays for a plan from the balance, at a checkout that is then left, or already was. */
async function orderAndLeave(
  faults: object[] = [],
  method: 'WALLET' | 'CC' | 'VEKPAY' = 'WALLET',
  isLeftBefore = false,
) {
  const { id: shoppingCartId = '' } = await requireAnswer(
    createShoppingCart({
      postData: {
        type: 'basket',
        cartItem: [
          buildSingleProductCartItem({ productId: 'SRV1110002005', productPriceType: 'MONTHLY' }),
        ],
        payment: buildPaymentMethodUpdate(method),
      },
      context: buildCartContext(true),
    }),
  );
  await createCheckoutPayment({ shoppingCartId }, { language: 'en' });
  // The faults come after the cart and its payment are made, so that the preparation uses none of
  // them up and they meet the submit and the looks that follow it.
  for (const fault of faults) await backEnd.tell('faults', fault);
  const leave = noteCheckoutInView(shoppingCartId);
  // With isLeftBefore the checkout is out of view when the order is placed, so nobody there can
  // see its result. leave is then called a second time below, which must do no harm.
  if (isLeftBefore) leave();
  const isByCard = method === 'CC';
  const details = isByCard ? [{ key: 'tokenName', value: 'CARD' }] : [];
  const payer = { isByCard, isByWallet: method === 'VEKPAY' };
  const placed = await placeOrder(shoppingCartId, 'en', details, payer);
  leave();
  return placed;
}

const MINUTE = 60_000;
/** Longer than any back end takes. */
const FOREVER = 17 * MINUTE;

/**
 * Calls add up, because Date.now may already be the replaced one: pass(2 * MINUTE) and then
 * pass(FOREVER) end 19 minutes after the first call. The clock then stands still until the next
 * pass. Timers such as setTimeout are not moved by it.
 */
const pass = (milliseconds: number) => {
  const later = Date.now() + milliseconds;
  jest.spyOn(Date, 'now').mockImplementation(() => later);
};

/**
 * The array is handed out while the hook goes on adding to it, so a test that keeps it sees later
 * news as well. A test that calls listen again gets a new hook with an empty array.
 */
const listen = async () => {
  const news: unknown[] = [];
  await renderHook(
    () => useOrderNews('en', ({ outcome }) => void news.push(outcome)),
    undefined,
    SessionProvider,
  );
  await act(backEnd.settle);
  return news;
};

// The faults of a row decide whether the checkout could tell the outcome itself. In the first two
// rows the order went through but both the answer and the look after it were lost, so there is
// news; in the last two the checkout knew, so there is none.
test.each([
  ['that went through unseen', [{ ...LOST, isCarriedOut: true }, NOBODY_KNOWS], ['ordered']],
  [
    'whose second request was refused, when the first had gone through unseen',
    [{ ...LOST, status: 409, body: { errorCode: '409' }, isCarriedOut: true }, NOBODY_KNOWS],
    ['ordered'],
  ],
  ['that its checkout has told of', [], []],
  ['that was refused there', [{ ...LOST, status: 400, body: { errorCode: 'PMS-E012' } }], []],
])('an order %s', async (_which, faults, expected) => {
  await orderAndLeave(faults);
  expect(await listen()).toEqual(expected);
  // A second listener hears nothing, since an order is told once and not once per mount.
  expect(await listen()).toEqual([]);
});

test('an order that never arrived is said to have failed once it can arrive no more', async () => {
  await orderAndLeave([LOST]);
  // Two minutes are too few to say that the order failed, as it may still arrive; the 19 minutes
  // reached by the next pass are enough.
  pass(2 * MINUTE);
  expect(await listen()).toEqual([]);
  pass(FOREVER);
  expect(await listen()).toEqual(['notOrdered']);
});

test('an order is told that arrives after the phone has given up waiting', async () => {
  await orderAndLeave([LOST]);
  // The records are emptied after each test, so the one key in them is the cart just ordered.
  const [shoppingCartId = ''] = Object.keys(orderRecords.get());
  pass(2 * MINUTE);
  expect(await findEarlierOrder(shoppingCartId, 'en')).toMatchObject({ outcome: 'unknown' });
  // Sends the order past placeOrder, as if the request that was lost before had only now reached
  // the back end.
  await submitCheckout({ shoppingCartId, details: [] }, 'en');
  expect(await listen()).toEqual(['ordered']);
  expect(await findEarlierOrder(shoppingCartId, 'en')).toMatchObject({ outcome: 'done' });
});

test('nobody hears that nothing was paid while the owner of a wallet can still agree', async () => {
  await orderAndLeave([{ path: SUBMIT, status: 400, body: WAITING, times: 1 }]);
  pass(FOREVER);
  // Without the records in memory, the hook has to get the order back through readOrderRecords
  // when it mounts.
  orderRecords.set({});
  const news = await listen();
  expect(news).toEqual([]);
  // An order that is still pending is told only while another checkout is in view, so the same
  // array stays empty up to here and gets its entry now.
  await act(async () => void noteCheckoutInView('CART-2'));
  await act(backEnd.settle);
  expect(news).toEqual(['pending']);
});

const isGone = async (cartId: string) =>
  (await fetchShoppingCart({ basketId: cartId })).statusCode === HttpStatusCodeEnum.NOT_FOUND;

test('what was given up for another checkout is taken back as that opens, and told at once', async () => {
  await orderAndLeave([LOST]);
  const [given = ''] = Object.keys(orderRecords.get());
  const news = await listen();
  expect(news).toEqual([]);
  // A checkout in view that has no order yet makes the hook withdraw the earlier order instead of
  // just looking for it. Its end is therefore certain at once, and no time has to pass before the
  // news.
  await act(async () => void noteCheckoutInView('CART-2'));
  await act(backEnd.settle);
  expect(news).toEqual(['notOrdered']);
  expect(await isGone(given)).toBe(true);
  pass(FOREVER);
  expect(await listen()).toEqual([]);
});

// A row gives the faults and the payment method of the first order, the result of the second one,
// and whether the first cart is deleted by then. Only an order that surely can't be paid any more
// may be taken back: a wallet's owner or a bank that may still be asking keeps it, and so does a
// look that fails.
test.each([
  ['that never arrived is taken back', [LOST], 'WALLET', { outcome: 'done' }, true],
  [
    'that has gone through unseen is told before both are paid',
    [{ ...LOST, isCarriedOut: true }, NOBODY_KNOWS],
    'WALLET',
    { outcome: 'notDone', refusal: { errorCode: 'earlierOrdered' } },
    false,
  ],
  [
    'that nobody can look at stays as it is',
    [LOST, { ...NOBODY_KNOWS, times: 2 }],
    'WALLET',
    { outcome: 'done' },
    false,
  ],
  ["that a wallet's owner may be asked for stays", [LOST], 'VEKPAY', { outcome: 'done' }, false],
  ['whose card never reached the bank is taken back', [LOST], 'CC', { outcome: 'done' }, true],
  ['that a bank asks for stays', [], 'CC', { outcome: 'done' }, false],
] as const)(
  'as the next is paid, an order %s',
  async (_which, faults, method, next, isTakenBack) => {
    await orderAndLeave([...faults], method);
    // Read before the next order is placed, while the records hold a single cart.
    const [earlier = ''] = Object.keys(orderRecords.get());
    expect(await orderAndLeave()).toMatchObject(next);
    expect(await isGone(earlier)).toBe(isTakenBack);
    // Whoever wants both pays.
    expect(await orderAndLeave()).toMatchObject({ outcome: 'done' });
    // Even when all waiting is over, no failure may be told beside what was bought in its place.
    pass(FOREVER);
    expect(await listen()).not.toContain('notOrdered');
  },
);

test('a payment that arrives just before it would be taken back is told before both are paid', async () => {
  await orderAndLeave([LOST]);
  const [earlier = ''] = Object.keys(orderRecords.get());
  // The delay keeps the deletion open for 300 ms, long enough for the payment below to get in
  // first.
  await backEnd.tell('faults', { method: 'DELETE', path: `.+/${earlier}`, delay: 300, times: 1 });
  const next = orderAndLeave();
  // Waits until the back end has seen a call for the earlier cart, so that the submit falls into
  // the middle of the withdrawal and not before it.
  await backEnd.waitForCall(earlier);
  await submitCheckout({ shoppingCartId: earlier, details: [] }, 'en');
  expect(await next).toMatchObject({ refusal: { errorCode: 'earlierOrdered' } });
});

test('what its buyer has come back to meanwhile is not taken back', async () => {
  await orderAndLeave([LOST]);
  const [earlier = ''] = Object.keys(orderRecords.get());
  await listen();
  // Holds the look at the earlier cart for 300 ms, so that its buyer can return between that look
  // and a deletion.
  await backEnd.tell('faults', { method: 'GET', path: `.+/${earlier}`, delay: 300, times: 1 });
  let leave = () => {};
  await act(async () => void (leave = noteCheckoutInView('CART-2')));
  // Leaving the other checkout and returning to the earlier one happen in one act, while the
  // withdrawal is already under way. It has to notice the return by itself.
  await act(async () => {
    leave();
    noteCheckoutInView(earlier);
  });
  await act(backEnd.settle);
  expect(await isGone(earlier)).toBe(false);
});

test('a wallet asks its owner for no longer than a day, however often that is said', async () => {
  await orderAndLeave([LOST], 'VEKPAY');
  const news = await listen();
  // The hours add up: after 20 the wallet may still ask, after 25 the day is over. The cart in
  // view has another id in each round, CART-20 and CART-5, because a pending order is told only
  // once for the same checkout.
  for (const [hours, expected] of [
    [20, ['pending']],
    [5, ['pending', 'notOrdered']],
  ] as const) {
    pass(hours * 60 * MINUTE);
    await act(async () => void noteCheckoutInView(`CART-${hours}`));
    await act(backEnd.settle);
    expect(news).toEqual(expected);
  }
});

test('nothing is said against a wallet that still waits once a card is refused', async () => {
  const cartId = await orderAndLeave([{ path: SUBMIT, status: 400, body: WAITING, times: 1 }]).then(
    () => Object.keys(orderRecords.get())[0] ?? '',
  );
  // The same cart is now tried by card and refused. That refusal settles the card alone, so the
  // cart must still count as one that can be ordered through the wallet.
  await backEnd.tell('faults', { ...LOST, status: 400, body: { errorCode: 'PMS-E014' } });
  expect(await placeOrder(cartId, 'en', [], { isByCard: true })).toMatchObject({
    outcome: 'notDone',
  });
  expect(canStillBeOrdered(cartId)).toBe(true);
});

test('an order is told that was only asked for once its checkout was left', async () => {
  await orderAndLeave([], 'WALLET', true);
  expect(await listen()).toEqual(['ordered']);
});

test('what the session has ended before is told to the same person, and to nobody else', async () => {
  await orderAndLeave([{ ...LOST, isCarriedOut: true }, NOBODY_KNOWS]);
  clearUserSession(true);
  const news = await listen();
  // The hook stays mounted while the person changes, so this also shows that it follows the buyer:
  // the first to sign in hears nothing, the one who ordered does.
  for (const [msisdn, expected] of [
    [FAISAL, []],
    [NOURA, ['ordered']],
  ] as const) {
    await act(async () => signOut());
    await act(() => signIn(backEnd, msisdn));
    await act(backEnd.settle);
    expect(news).toEqual(expected);
  }
});

test('an agent who comes back to a customer during the payment hears of it once it is known', async () => {
  const news = await listen();
  // Not awaited, so that the persons can change while the submit is held for 500 ms; the act
  // further down collects it.
  const order = orderAndLeave([{ path: SUBMIT, delay: 500, times: 1 }], 'WALLET', true);
  await backEnd.waitForCall(SUBMIT);
  for (const msisdn of [FAISAL, NOURA]) {
    await act(async () => signOut());
    await act(() => signIn(backEnd, msisdn));
    // A slow machine takes longer to sign in than the payment does.
    expect(news.filter((outcome) => outcome !== 'ordered')).toEqual([]);
  }
  await act(() => order);
  await act(backEnd.settle);
  expect(news).toEqual(['ordered']);
});

test('who has bought without a session is told after signing in', async () => {
  // The tokens are kept over the end of the session and put back, so that requests still work
  // while nobody counts as signed in.
  const tokens = getRequestTokens();
  clearUserSession();
  setRequestTokens(tokens);
  await orderAndLeave([{ ...LOST, isCarriedOut: true }, NOBODY_KNOWS]);
  signOut();
  const news = await listen();
  expect(news).toEqual([]);
  await act(() => signIn(backEnd, NOURA));
  await act(backEnd.settle);
  expect(news).toEqual(['ordered']);
});

test('whoever goes on to another checkout learns that the bank still asks for the first', async () => {
  const placed = await orderAndLeave([], 'CC');
  const news = await listen();
  expect(news).toEqual([]);
  let leave = () => {};
  // Also once only where something else was in view for a moment.
  for (let times = 0; times < 2; times++) {
    // Leaving and coming back to the same CART-2 makes the hook look again, yet the second round
    // adds nothing, since the record keeps at which checkout it was told. In the first round leave
    // is still the empty function.
    await act(async () => leave());
    await act(async () => void (leave = noteCheckoutInView('CART-2')));
    await act(backEnd.settle);
    expect(news).toEqual(['pending']);
  }

  // The first detail of a placed card order holds the address of the bank's page. Posting to its
  // refused variant ends the payment there without the app hearing of it.
  const [page] = (placed.outcome === 'done' && placed.data?.details) || [];
  await fetch(page?.value.replace('/?', '/refused?') ?? '', { method: 'POST' });
  // It is looked again at the next occasion.
  await act(async () => leave());
  await act(backEnd.settle);
  expect(news).toEqual(['pending', 'notOrdered']);
});

test('what a visitor has given up is taken back once they buy as a customer', async () => {
  await orderAndLeave([LOST]);
  const [given = ''] = Object.keys(orderRecords.get());
  // An empty buyerId marks the record of a visitor, unlike undefined, which belongs to nobody.
  void changeOrderRecord(given, { buyerId: '' });
  // What is ordered without a checkout says nothing of it.
  expect(await placeOrder('SMALL-ORDER', 'en', [])).toMatchObject({ outcome: 'notDone' });
  expect(await isGone(given)).toBe(false);
  expect(await orderAndLeave()).toMatchObject({ outcome: 'done' });
  expect(await isGone(given)).toBe(true);
});

test.each([
  ['nothing', () => {}, ['notOrdered']],
  [
    'something else',
    (cartId: string) => {
      // Marks CART-2 as ordered and told, so that only the first order could still be news. Its
      // failure is then left unsaid, as it would be taken for that of CART-2.
      noteOrder(cartId);
      noteTold(cartId, 'ordered');
    },
    [],
  ],
])(
  'whoever goes on to another checkout and buys %s there is told of no bank where only the answer is missing',
  async (_what, buy, later) => {
    // The first failing look is used up by placeOrder and the second by the hook, which therefore
    // can say no more than unclear.
    await orderAndLeave([LOST, { ...NOBODY_KNOWS, times: 2 }]);
    const leave = noteCheckoutInView('CART-2');
    const news = await listen();
    expect(news).toEqual(['unclear']);
    pass(FOREVER);
    await act(async () => {
      buy('CART-2');
      leave();
    });
    await act(backEnd.settle);
    expect(news).toEqual(['unclear', ...later]);
  },
);

test('the next start of the app tells what the phone has ended it before', async () => {
  await orderAndLeave([{ ...LOST, isCarriedOut: true }, NOBODY_KNOWS]);
  // Empties the memory as the end of the app would; what the phone has stored is left for the hook
  // to read.
  orderRecords.set({});
  expect(await listen()).toEqual(['ordered']);
});
