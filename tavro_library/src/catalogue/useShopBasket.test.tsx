/*
 * Runs the shop basket hook against a sandbox back end and compares what a user would see with the
 * requests that arrive there. Tests open the hook, wait until the back end is quiet, change the
 * basket through the returned functions and read the lines back. Faults delay, refuse or lose
 * answers at a chosen moment, so they must be told before the change they are meant for. Order
 * records put a cart into the state of one that may be paid, which decides whether a change goes
 * into it or into a new one.
 */
import { act, useContext } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { useCheckoutBasketUpdateLogic } from '../checkout/useCheckoutBasketUpdateLogic';
import { createCheckoutPayment, submitCheckout } from '../foundation/calls/checkoutManagement';
import { deleteShoppingCart, fetchShoppingCart } from '../foundation/calls/shoppingCart';
import { changeOrderRecord, getOrderRecord, isAwaited } from '../foundation/holders/orderRecords';
import { ShopBasketContext } from '../foundation/holders/shopBasket';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { signIn, signOut } from '../foundation/testing/signIn';
import { BasketProductType } from '../foundation/values/basket';
import type { BasketAddProductInput } from './basketAddProduct';
import { buildCartContext } from './basketRequests';
import { type ShopBasketOptions, useShopBasket } from './useShopBasket';

const backEnd = startBackEnd(startSandbox);
const CARTS = 'shopping-carts';

const PLAN = 'SRV1110002005';
const ADD_ON = 'SRV1110003002';
const NEW_LINE = 'SRV1110010010';
const SIM = 'BND1000001';
/** In mint each city has one pair of them. */
const [BUDS, LAST_BUDS] = ['SRV1110216000', 'SRV1110216030'];
const RESERVE = 'stockOrder/reserve';

const product = (
  productId: string,
  more: Partial<BasketAddProductInput> = {},
): BasketAddProductInput => ({
  productId,
  type: BasketProductType.PRODUCT,
  productPriceType: 'MONTHLY',
  productType: 'plans',
  productContent: { title: `Title of ${productId}`, smallDescription: 'Short', renditions: [] },
  ...more,
});

/**
 * The basket lists such a line under the id of the parent: bundle(NEW_LINE, SIM) shows up as
 * [NEW_LINE, 1].
 */
const bundle = (productParentId: string, productId = '') =>
  product(productId, { type: BasketProductType.BUNDLE, productParentId });

/**
 * Without options this is the shop's own basket; with basketBuyNowId it shows the cart of that id.
 * lastCart is the cart as the server sent it, for checks on parts that the basket lines do not
 * show.
 */
async function open(options?: ShopBasketOptions) {
  const screen = await renderHook(
    (given: ShopBasketOptions | undefined) => ({
      ...useShopBasket('en', given),
      lastCart: useContext(ShopBasketContext).lastBasketFromServer,
    }),
    options,
    ShopProviders,
  );
  await act(backEnd.settle);
  // All inputs are started together, without waiting for one another. The answers come back in the
  // order of the inputs, with undefined for a product that could not be added.
  const add = (...inputs: BasketAddProductInput[]) =>
    act(() => Promise.all(inputs.map((input) => screen.result().addNewProductToBasket(input))));
  const getLines = () =>
    screen.result().basket.basketItems.map(({ product: { id }, quantity }) => [id, quantity]);
  return { ...screen, add, getLines };
}

/**
 * Keeps what follows the collection name in the path. Creating a cart therefore reads "POST " with
 * a space at the end, and a change reads "PATCH /" and the cart id.
 */
const listCalls = async () =>
  (await backEnd.getCalls(CARTS)).map(({ method, path }) => `${method} ${path.split(CARTS)[1]}`);

test('ten products added at once end in one cart that holds them all', async () => {
  const { add, result, getLines } = await open();
  const added = await add(
    ...Array.from({ length: 10 }, (_, at) => product(at % 2 ? PLAN : ADD_ON)),
  );
  // Totals that climb by one show that the additions are carried out one after another, each on
  // the answer of the one before. Even positions add ADD_ON and odd ones PLAN, which makes five of
  // each.
  expect(added.map((answer) => answer?.basket.totalQuantity)).toEqual([
    1, 2, 3, 4, 5, 6, 7, 8, 9, 10,
  ]);
  expect(getLines()).toEqual([
    [ADD_ON, 5],
    [PLAN, 5],
  ]);
  // The set folds repeated calls into one entry. A PATCH to any other cart would add a third entry
  // and fail the comparison.
  expect(new Set(await listCalls())).toEqual(new Set(['POST ', `PATCH /${result().basket.id}`]));
  expect(result().basket.basketItems[0]).toMatchObject({
    name: `Title of ${ADD_ON}`,
    description: 'Short',
    productType: 'plans',
  });
});

test('what was asked for before a reset changes nothing after it, and holds nothing up', async () => {
  const { result, getLines } = await open();
  await backEnd.tell('faults', { path: CARTS, delay: 100, times: 1 });
  await act(async () => {
    const { addNewProductToBasket: add, resetBasket } = result();
    const before = [add(product(PLAN)), add(product(PLAN))];
    // The first request has to be on its way before the reset, otherwise the call list below would
    // not hold its POST. The second addition is still waiting behind it and is never sent, so the
    // two POSTs are the first addition and the one made after the reset.
    await backEnd.waitForCall(CARTS);
    resetBasket();
    expect(await add(product(ADD_ON))).toBeDefined();
    expect(await Promise.all(before)).toEqual([undefined, undefined]);
  });
  expect(getLines()).toEqual([[ADD_ON, 1]]);
  expect(result().hasError).toBe('');
  expect(await listCalls()).toEqual(['POST ', 'POST ']);
});

test('a product whose answer was lost is there once when it is added again', async () => {
  const { add, getLines } = await open();
  await add(product(PLAN));
  // The back end carries out the change but answers with a failure. ADD_ON is thus already in the
  // cart when it is added again, and a plain repetition would give a quantity of 2 instead of 1.
  await backEnd.tell('faults', { path: CARTS, status: 502, isCarriedOut: true, times: 1 });
  expect(await add(product(ADD_ON))).toEqual([undefined]);
  await add(product(ADD_ON));
  expect(getLines()).toEqual([
    [PLAN, 1],
    [ADD_ON, 1],
  ]);
});

// The records are built by functions, so that the times are taken when a test runs and not when
// the table is read.
test.each([
  [
    'a wallet still asks for',
    () => ({ state: 'asked', atWalletUntil: Date.now() + 60_000 }) as const,
  ],
  ['a late payment can still order', () => ({ state: 'asked', arrivesUntil: Date.now() }) as const],
])(
  'a cart that %s stays as it is, and the change gets one of its own',
  async (_what, getRecord) => {
    const { add, result, getLines } = await open();
    await add(product(PLAN), product(ADD_ON));
    const { id } = result().basket;
    await act(async () => void changeOrderRecord(id, getRecord()));
    // Renewing alone keeps the cart, as the unchanged id shows. Only the change of quantity after
    // it leads to a new cart, which takes over PLAN, while the old one keeps both products.
    await act(() => result().renewCart());
    expect(result().basket.id).toBe(id);
    await act(() => result().handleChangeQuantity(ADD_ON, 0));
    expect(result().basket.id).not.toBe(id);
    expect(getLines()).toEqual([[PLAN, 1]]);
    const asked = await requireAnswer(fetchShoppingCart({ basketId: id }));
    // An array has to match in length here, so the empty object stands for a third item whose
    // content does not matter.
    expect(asked.cartItem).toMatchObject([
      { product: { id: PLAN } },
      { product: { id: ADD_ON } },
      {},
    ]);
  },
);

test('a cart that the back end has forgotten begins anew with what the basket holds', async () => {
  const { add, result, getLines } = await open();
  await add(bundle(NEW_LINE, SIM), product(PLAN), product(PLAN));
  await act(() => result().updateBasketWithPromoCode([{ code: 'WELCOME10', type: 'promo' }]));
  // Deletes the cart by a direct call, so the basket learns nothing of it and still holds the old
  // id when the next change is made.
  const lose = () =>
    deleteShoppingCart({ basketId: result().basket.id, context: buildCartContext(false) });
  // The order counts, since each change builds on the one before: ADD_ON joins two of PLAN, PLAN
  // goes from 2 to 1, the coupon is taken out, and the last step only loads. The cart is deleted
  // before each of them, so each has to recover by itself.
  const changes = [
    () => add(product(ADD_ON)),
    () => act(() => result().handleChangeQuantity(PLAN, 1)),
    () => act(() => result().updateBasketWithPromoCode([])),
    () => act(() => result().loadBasketToContext(result().basket.id)),
  ];
  const shown: unknown[] = [];
  for (const change of changes) {
    await lose();
    await change();
    const { hasError, basket } = result();
    shown.push([hasError, basket.coupon?.coupons.length ?? 0, getLines()]);
  }
  const [line, addOn] = [
    [NEW_LINE, 1],
    [ADD_ON, 1],
  ];
  expect(shown).toEqual([
    ['', 1, [line, [PLAN, 2], addOn]],
    ['', 1, [line, [PLAN, 1], addOn]],
    ['', 0, [line, [PLAN, 1], addOn]],
    ['', 0, [line, [PLAN, 1], addOn]],
  ]);
  // The name was given when the product was added, and it has to survive every rebuilding of the
  // cart.
  expect(result().basket.basketItems[1]?.name).toBe(`Title of ${PLAN}`);
});

test('whoever empties a basket that may be paid hears no more of it', async () => {
  const { add, result } = await open();
  await add(product(PLAN));
  // Taken before the basket is emptied, so that the record can be looked up afterwards whatever
  // the basket holds by then.
  const { id } = result().basket;
  const paid = { state: 'asked', arrivesUntil: Date.now(), buyerId: '' } as const;
  await act(async () => void changeOrderRecord(id, paid));
  await act(() => result().clearBasket());
  expect(isAwaited(getOrderRecord(id))).toBe(false);
});

test.each([
  ['without a word', 'open', false],
  ['by a payment that came late', 'asked', false],
  ['before one more was asked for', 'asked', true],
] as const)(
  'what is in an order stays there when it was placed %s',
  async (_how, state, isOneMore) => {
    await signIn(backEnd, '966500000001');
    const { add, result, getLines } = await open();
    await add(product(PLAN));
    await act(() => result().updateBasketPaymentMethod('WALLET'));
    const shoppingCartId = result().basket.id;
    // Payment and order go past the hook, so the basket still shows the cart as an ordinary one
    // when the next change is made.
    await createCheckoutPayment({ shoppingCartId }, { language: 'en' });
    await submitCheckout({ shoppingCartId, details: [] }, 'en');
    await act(
      async () => void changeOrderRecord(shoppingCartId, { state, arrivesUntil: Date.now() }),
    );
    // What was ordered must not be carried along. Raising PLAN from 1 to 2 leaves one in the order
    // and puts only the additional one into the new cart; adding ADD_ON gives a cart with ADD_ON
    // alone.
    await (isOneMore ? act(() => result().handleChangeQuantity(PLAN, 2)) : add(product(ADD_ON)));
    expect([result().hasError, getLines()]).toEqual(['', [[isOneMore ? PLAN : ADD_ON, 1]]]);
    // No hook after each test signs out here, so the test that signs in has to undo it itself.
    await act(async () => signOut());
  },
);

test('what is shown of a product is taken from the basket as it is when the answer comes', async () => {
  const { add, result } = await open();
  await add(product(PLAN));
  // The delay leaves room to change the basket locally while the addition is still under way.
  await backEnd.tell('faults', { path: CARTS, delay: 50, times: 1 });
  await act(async () => {
    const { addNewProductToBasket, updateBasket, basket } = result();
    const pending = addNewProductToBasket(product(ADD_ON));
    const [line] = basket.basketItems;
    // The quantity of 7 exists only on the screen. The answer sets it back to 1, because
    // quantities come from the server's cart, while the name is kept from the line shown at that
    // moment.
    if (line) updateBasket({ ...basket, basketItems: [{ ...line, quantity: 7 }] });
    await pending;
  });
  expect(result().basket.basketItems.map(({ name, quantity }) => [name, quantity])).toEqual([
    [`Title of ${PLAN}`, 1],
    [`Title of ${ADD_ON}`, 1],
  ]);
});

test.each([
  ['SRV1110099023', 'SCM-023'],
  ['SRV1110099024', 'SCM-024'],
])('a new cart that may not be bought, %s, is refused with its reason', async (id, reason) => {
  // As the first product, such an id gets no cart at all: the reason lands in hasError and the
  // basket stays empty. Beside another product, SRV1110099023 is accepted instead and the reason
  // is shown in the basket, as the next table has it.
  const { add, result, getLines } = await open();
  expect(await add(product(id))).toEqual([undefined]);
  expect([result().hasError, getLines()]).toEqual([reason, []]);
  await act(async () => result().tryAgain());
  expect(result().hasError).toBe('');
});

// The columns are the added product, the message for the whole basket and the mark on the added
// line. They vary apart from each other: SCM-007 gives a message without a mark, and SCM-010 is
// only a warning but still marks its line. PLAN is never marked.
test.each([
  ['SRV1110099006', undefined, undefined],
  ['SRV1110099007', { code: 'SCM-007', type: 'error' }, undefined],
  ['SRV1110099008', { code: 'SCM-008', type: 'error' }, 'incompatible'],
  ['SRV1110099009', { code: 'SCM-009', type: 'error' }, 'incompatible'],
  ['SRV1110099109', undefined, undefined],
  ['SRV1110099010', { code: 'SCM-010', type: 'warning' }, 'incompatible'],
  ['SRV1110099011', { code: 'SCM-011', type: 'error' }, 'incompatible'],
  ['SRV1110099021', { code: 'SCM-021', type: 'error' }, 'incompatible'],
  ['SRV1110099022', { code: 'SCM-022', errorIdType: 'rechargeAmount' }, 'incompatible'],
  ['SRV1110099023', { code: 'SCM-023', type: 'error' }, 'incompatible'],
  ['SRV1110099099', { code: 'SCM-OTHER', type: 'error' }, 'incompatible'],
])('a basket that %s was added to says what is wrong with it', async (id, message, mark) => {
  const { add, result } = await open();
  await add(product(PLAN), product(id));
  const { validationResult, basketItems } = result().basket;
  // An expected value of undefined can not be given to toMatchObject, so rows without a message
  // are checked separately.
  if (message) expect(validationResult).toMatchObject(message);
  else expect(validationResult).toBeUndefined();
  expect(basketItems.map(({ validation }) => validation?.type)).toEqual([undefined, mark]);
  expect(result().hasError).toBe('');
});

test('the same bundle with another phone in it is a second product, seen as such', async () => {
  const { add, result } = await open();
  const [device, black, silver] = ['SRV1110210000', 'SRV1110210010', 'SRV1110210022'];
  // The parent id is the same for both phones and only the variant differs. The variant also
  // serves as the picture path, which is how listPhones tells the lines apart.
  const phone = (variant: string) => {
    const renditions = [{ path: variant }];
    return { ...bundle(device, variant), productContent: { title: 'Saqr 12', renditions } };
  };
  await add(phone(black), phone(silver), phone(silver));
  // The server keeps three separate parts, while the basket joins the two silver ones into a
  // single line with quantity 2.
  const parts = result().lastCart?.cartItem?.flatMap(({ cartItem = [] }) =>
    cartItem.flatMap(({ product: part }) => part?.id ?? []),
  );
  expect(parts).toEqual([black, silver, silver]);
  const listPhones = () =>
    result().basket.basketItems.map(({ image, quantity, pricing }) => [
      image.renditions[0]?.path,
      quantity,
      pricing.dutyFreeAmount.value,
    ]);
  expect(listPhones()).toEqual([
    [black, 1, '2499'],
    [silver, 2, '3399'],
  ]);
  const line = result().basket.basketItems[1];
  // The device id fits both lines, so the line itself is passed to say which one is meant. The
  // amount stays at 3399 when the quantity falls from 2 to 1, so it is the price of one piece.
  await act(() => result().handleChangeQuantity(device, 1, undefined, line));
  expect(listPhones()).toEqual([
    [black, 1, '2499'],
    [silver, 1, '3399'],
  ]);
});

describe('the quantity of a line', () => {
  test('changes by one at each press, and the last unit takes the cart with it', async () => {
    const { add, result, getLines } = await open();
    await add(product(PLAN), product(ADD_ON));
    // Both presses come from the same rendering and ask for 2, yet the result is 3. A request
    // above the shown quantity counts as one step up, not as a value to be set.
    await act(async () => {
      const { handleChangeQuantity } = result();
      await Promise.all([handleChangeQuantity(PLAN, 2), handleChangeQuantity(PLAN, 2)]);
    });
    expect(getLines()).toEqual(
      expect.arrayContaining([
        [PLAN, 3],
        [ADD_ON, 1],
      ]),
    );
    const { id } = result().basket;
    const done: string[] = [];
    // Asking for 0 also takes off one unit at a time. ADD_ON needs one press and PLAN, which
    // stands at 3, needs three, so the fourth press removes the last unit and the cart is deleted.
    for (const productId of [ADD_ON, PLAN, PLAN, PLAN])
      await act(() => result().handleChangeQuantity(productId, 0, () => done.push(productId)));
    expect(done).toHaveLength(4);
    expect(result().basket.id).toBe('');
    expect((await listCalls()).at(-1)).toBe(`DELETE /${id}`);
    // With the id emptied, the next product has to start a new cart instead of changing the
    // deleted one.
    await add(product(PLAN));
    expect((await listCalls()).at(-1)).toBe('POST ');
  });

  test('changes on the line that is meant, where two hold the same product', async () => {
    const { add, result } = await open();
    await add(bundle(NEW_LINE, SIM), product(PLAN));
    await act(() => result().updateBasketWithPromoCode([{ code: 'WELCOME10', type: 'promo' }]));
    const { basketItems } = result().basket;
    // The id fits no line, so the line passed as the last argument alone decides what is removed.
    await act(() => result().handleChangeQuantity('another id', 0, undefined, basketItems[1]));
    expect(result().basket.basketItems.map(({ cartIds }) => cartIds)).toEqual([
      basketItems[0]?.cartIds,
    ]);
  });

  test('shows at once, settles with the answers, and goes back where it is refused', async () => {
    const { add, result, getLines } = await open();
    await add(product(PLAN), product(ADD_ON));
    await backEnd.tell('faults', { path: CARTS, delay: 50, times: 3 });
    let answers: Promise<void>[] = [];
    // Each press has its own act, so it starts from the quantity shown after the one before: 1
    // becomes 2, then 3, then 2 again. The promises are collected and not awaited, which leaves
    // all three answers outstanding for the checks that follow.
    for (const quantity of [2, 3, 2])
      await act(async () => void answers.push(result().handleChangeQuantity(PLAN, quantity)));
    expect(getLines()).toContainEqual([PLAN, 2]);
    expect(result().basket.totalQuantity).toBe(3);
    await act(() => Promise.all(answers));
    expect(getLines()).toContainEqual([PLAN, 2]);

    await backEnd.tell('faults', { path: CARTS, status: 409, body: { errorCode: 'SCM-011' } });
    answers = [];
    await act(async () => {
      answers = [result().handleChangeQuantity(ADD_ON, 0), result().clearBasket()];
      // Handlers are attached at once, so that an early refusal is not reported as an unhandled
      // rejection. The promises themselves still reject and can be checked below.
      answers.forEach((answer) => answer.catch(() => {}));
    });
    expect(getLines()).toEqual([]);
    await act(() => Promise.allSettled(answers));
    // A product that can't be taken out tells no reason.
    await expect(answers[0]).rejects.toThrow(ErrorCodeEnum.UNEXPECTED_ERROR);
    // The basket was shown empty while the requests ran; after the refusal both lines are back
    // with the quantities they had before, and with their names.
    expect(getLines()).toEqual(
      expect.arrayContaining([
        [PLAN, 2],
        [ADD_ON, 1],
      ]),
    );
    expect(result().basket.basketItems[0]?.name).toMatch('Title of');
  });

  test('that can not be changed rejects after it is done', async () => {
    const { result } = await open();
    const done = jest.fn();
    // Nothing was added, so there is no line to change. The callback has to run even then, or a
    // caller waiting for it would be left hanging.
    await expect(result().handleChangeQuantity(PLAN, 2, done)).rejects.toThrow();
    expect(done).toHaveBeenCalledTimes(1);
  });
});

test('coupons take off what they are worth, or say why they do not', async () => {
  const { add, result } = await open();
  await add(product(PLAN));
  const total = () => Number(result().basket.pricing.taxIncludedAmount.value);
  const full = total();
  const enter = async (code: string) => {
    await act(() => result().updateBasketWithPromoCode([{ code, type: 'promo' }]));
    const { coupon } = result().basket;
    return [coupon?.coupons[0]?.isValid, coupon?.errorCode];
  };
  // The code is accepted in small letters as well. It takes off a tenth, so the total is compared
  // with 0.9 of the full one, with some room for rounding.
  expect(await enter('welcome10')).toEqual([true, undefined]);
  expect(total()).toBeCloseTo(full * 0.9, 1);
  expect(await enter('SUMMER25')).toEqual([false, 'SCM-017']);
  expect(await enter('NOSUCH')).toEqual([false, 'SCM-016']);
  // A refused code takes the place of the valid one before it, so its discount is gone too.
  expect(total()).toBe(full);
});

test('a number is chosen for a SIM, then another one instead, and stays out of sight', async () => {
  const { add, result, getLines } = await open();
  await add(bundle(NEW_LINE, SIM));
  // Turns the two callbacks into one promise that resolves in both cases, so a test can simply
  // compare the word it gets.
  const choose = (msisdnNumber: string, cartItemMsisdn = result().lastCart?.cartItem?.[0]?.id) =>
    act(
      () =>
        new Promise((resolve) =>
          result().updateBasketWithMsisdn(
            {
              cartItemMsisdn: cartItemMsisdn ?? '',
              msisdnNumber,
              categoryId: 'REGULAR',
              msisdnProductId: 'SRV1002626',
            },
            () => resolve('done'),
            () => resolve('failed'),
          ),
        ),
    );
  const simId = result().lastCart?.cartItem?.[0]?.id;
  expect(await choose('966501111111', simId)).toBe('done');
  expect(await choose('966502222222', simId)).toBe('done');
  // The chosen number is kept in the cart, but it must neither appear as a line nor raise the
  // total quantity. The coupon below brings a further change, after which this still has to hold.
  expect(getLines()).toEqual([[NEW_LINE, 1]]);
  expect(result().basket.totalQuantity).toBe(1);
  await act(() => result().updateBasketWithPromoCode([{ code: 'WELCOME10', type: 'promo' }]));
  expect(getLines()).toEqual([[NEW_LINE, 1]]);
  // Collects the numbers from all items of the server's cart. A single entry shows that the second
  // choice replaced the first instead of joining it.
  const numbers = result().lastCart?.cartItem?.flatMap(({ product: each }) =>
    (each?.productCharacteristic ?? []).filter(({ name }) => name === 'msisdnNumber'),
  );
  expect(numbers?.map(({ value }) => value)).toEqual(['966502222222']);
  expect(await choose('966503333333', 'no such item')).toBe('failed');
});

test('an approval takes the place of an earlier one, and of nothing else', async () => {
  const { add, result } = await open();
  await add(product(PLAN));
  const characteristics = [
    { name: 'iamToken', value: 'EARLIER' },
    { name: 'channel', value: 'app' },
  ];
  // The second argument sets the cart last received from the server, which puts an earlier
  // approval in place without a request.
  await act(async () =>
    result().updateBasket(result().basket, { ...result().lastCart, characteristics }),
  );
  await act(() => result().updateBasketIamAuthentication('NEW', 'TRANSACTION'));
  // The whole list is sent: the entry for channel is kept, the old iamToken is left out, and the
  // new token and transaction id are appended.
  expect((await backEnd.getCalls(CARTS)).at(-1)?.body).toEqual({
    characteristics: [
      { name: 'channel', value: 'app' },
      { name: 'iamToken', value: 'NEW' },
      { name: 'iamTransactionId', value: 'TRANSACTION' },
    ],
  });
});

describe('a delivery', () => {
  const addressDetails = {
    deliveryMethodId: 'STANDARD',
    contactName: 'Sara',
    address: 'King Fahd Road 1',
    city: 'Riyadh',
    cityCode: 'RUH',
    locationId: 'LOC-RUH',
    lat: 24.7,
    lng: 46.6,
  };

  test('is written into the cart, and what it needs is put aside in that city', async () => {
    const { add, result } = await open();
    await add(bundle('SRV1110210000', 'SRV1110210010'));
    expect(result().basket.contactMedium).toBeUndefined();
    expect(await act(() => result().updateDeliveryInfo({ addressDetails }))).toBe(true);
    // The city name goes into stateOrProvince, and the coordinates given as numbers are stored as
    // text.
    expect(result().basket.contactMedium).toMatchObject([
      {
        deliverySelected: true,
        deliveryType: 'STANDARD',
        mediumCharacteristic: { cityCode: 'RUH', stateOrProvince: 'Riyadh', latitude: '24.7' },
      },
    ]);
    // What is reserved is the chosen variant, not the parent of the bundle, and the zone is the
    // locationId of the address.
    expect((await backEnd.getCalls(RESERVE))[0]?.body).toEqual({
      createOrderRq: {
        body: {
          zoneCode: 'LOC-RUH',
          itemCode: 'SRV1110210010',
          latitude: '24.7',
          longitude: '46.6',
        },
      },
    });

    // Personal data adds a second entry and has to leave the postal address in place.
    expect(await act(() => result().updatePersonalData({ idNumber: '1000000001' }))).toBe(true);
    expect(result().basket.contactMedium?.map(({ mediumType }) => mediumType)).toEqual([
      'postal_address',
      'personal_address',
    ]);
  });

  test('can be confirmed anew by who holds the last piece, also when nobody heard so', async () => {
    const { add, result } = await open();
    const deliverTo = (locationId: string) =>
      act(() => result().updateDeliveryInfo({ addressDetails: { ...addressDetails, locationId } }));
    await add(bundle(BUDS, LAST_BUDS));
    // The piece is put aside although the caller hears of a failure. Confirming again has to
    // succeed even though the only pair in that city is already taken, by this very cart.
    await backEnd.tell('faults', { path: RESERVE, status: 502, isCarriedOut: true, times: 1 });
    expect(await deliverTo('LOC-RUH')).toBe(false);
    expect(await deliverTo('LOC-RUH')).toBe(true);
    expect(await deliverTo('LOC-JED')).toBe(true);
    expect(await deliverTo('LOC-RUH')).toBe(true);
    // Riyadh was asked twice, because the first answer was lost, and Jeddah once. Going back to
    // Riyadh sends nothing, since that reservation is already known.
    expect(await backEnd.getCalls(RESERVE)).toHaveLength(3);
    // What was put aside stays so for the cart that takes the place of a paid one.
    const paid = { state: 'asked', arrivesUntil: Date.now() } as const;
    await act(async () => void changeOrderRecord(result().basket.id, paid));
    // Any change to a cart that may be paid moves the basket to a new cart, so the next
    // confirmation is made for another cart id.
    await act(() => result().updateBasketWithPromoCode([{ code: 'WELCOME10', type: 'promo' }]));
    expect(await deliverTo('LOC-RUH')).toBe(true);
    // So it does for the next one of who gives a cart up.
    await act(() => result().clearBasket());
    await add(bundle(BUDS, LAST_BUDS));
    expect(await deliverTo('LOC-RUH')).toBe(true);
    // Of a second one there is nothing left.
    await add(bundle(BUDS, LAST_BUDS));
    expect(await deliverTo('LOC-RUH')).toBe(false);
    // Two pairs are needed by now and each city has one, so a city that was not asked before
    // refuses as well.
    expect(await deliverTo('LOC-DMM')).toBe(false);
  });

  test('is refused where somebody else holds the last piece, however often it is confirmed', async () => {
    const { add, result } = await open();
    await add(bundle(BUDS, LAST_BUDS));
    // A conflict means out of stock, unlike the lost answer in the test before. It is told twice
    // so that both confirmations meet it, and each of them has to report it.
    await backEnd.tell('faults', { path: RESERVE, status: 409, times: 2 });
    const onOutOfStock = jest.fn();
    const confirm = () => act(() => result().updateDeliveryInfo({ addressDetails }, onOutOfStock));
    await confirm();
    await confirm();
    expect(onOutOfStock).toHaveBeenCalledTimes(2);
  });

  test('fails without a cart, with a word', async () => {
    const { result } = await open();
    expect(await act(() => result().updateDeliveryInfo({ addressDetails }))).toBe(false);
    expect(await act(() => result().updatePersonalData({ idNumber: '1000000001' }))).toBe(false);
    expect(result().hasError).toBe('An unexpected error has ocurred.');
    // Both updates give up before any cart request is sent.
    expect(await listCalls()).toEqual([]);
  });
});

test('a checkout reads its cart again, and keeps what the catalogue said of the lines', async () => {
  const { add, result } = await open();
  await add(product(PLAN));
  // Taken before the checkout reads the cart, to compare with afterwards. The checkout hook gets
  // this updateBasket, so what it reads ends up in the basket of the shop.
  const { basket, updateBasket } = result();
  const checkout = await renderHook(useCheckoutBasketUpdateLogic, {
    basketId: basket.id,
    updateOnMount: true,
    language: 'en',
    updateBasket,
  });
  await act(backEnd.settle);
  expect(checkout.result().basketRequestStatus).toBe('success');
  expect(result().basket).toEqual(basket);
  // Equal content in a different object shows that the basket was really replaced and not just
  // left alone.
  expect(result().basket).not.toBe(basket);
  expect((await backEnd.getCalls(CARTS)).at(-1)?.query).toMatch(/CHECKOUT&runValidations=true$/);
});

describe('a purchase beside the basket', () => {
  test('shows the cart that it was given, with the texts of the catalogue', async () => {
    const shop = await open();
    await shop.add(product(PLAN));
    const { id } = shop.result().basket;
    // The second hook receives nothing but the id. It can not know the title given when the
    // product was added, so it shows the name from the catalogue instead of "Title of" and the id.
    const { result, getLines } = await open({ basketBuyNowId: id });
    expect(getLines()).toEqual([[PLAN, 1]]);
    expect(result().basket.basketItems[0]).toMatchObject({
      name: 'Student 20',
      description: '20 GB and 200 minutes for students.',
    });
    await act(() => result().updateBasketPaymentMethod('CC'));
    expect(result().basket.payment?.paymentMethod).toBe('CC');
    expect(result().basket.basketItems[0]?.name).toBe('Student 20');
  });

  test.each([
    [
      'a device',
      bundle('SRV1110210000', 'SRV1110210022'),
      'Saqr 12 · Coral · 512 GB',
      'phone-coral',
    ],
    ['a recharge card', product('SRV1110003103'), 'Recharge card · SAR 100', 'card-midnight'],
    ['a plan', product('SRV1110002102'), 'World travel · calendar.days', 'roaming-coral'],
  ])('shows %s as the variant that was chosen', async (_what, input, name, picture) => {
    const shop = await open();
    await shop.add(input);
    const { result } = await open({ basketBuyNowId: shop.result().basket.id });
    const [line] = result().basket.basketItems;
    expect([line?.name, line?.image.renditions[0]?.path]).toEqual([
      name,
      expect.stringContaining(picture),
    ]);
  });

  test('shows the next cart where the page stays', async () => {
    const [first, second] = [await open(), await open()];
    await first.add(product(PLAN));
    await second.add(product(ADD_ON));
    const page = await open({ basketBuyNowId: first.result().basket.id });
    // The hook stays mounted and only its option changes, so the new id alone has to make it load
    // the other cart.
    await page.rerender({ basketBuyNowId: second.result().basket.id });
    await act(backEnd.settle);
    expect(page.getLines()).toEqual([[ADD_ON, 1]]);
  });

  test('reads its cart again when the first time failed', async () => {
    const shop = await open();
    await shop.add(product(PLAN));
    const { id } = shop.result().basket;
    // Only the first read fails, so trying again can succeed. That clears the error and loads the
    // cart; the wait for the back end is needed before the lines are compared.
    await backEnd.tell('faults', { path: CARTS, status: 500, body: {}, times: 1 });
    const { result, getLines } = await open({ basketBuyNowId: id });
    expect([result().hasError, getLines()]).toEqual(['An unexpected error has ocurred.', []]);
    await act(async () => result().tryAgain());
    await act(backEnd.settle);
    expect([result().hasError, getLines()]).toEqual(['', [[PLAN, 1]]]);
  });
});
