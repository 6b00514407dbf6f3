/*
 * Runs the hooks of the basket against a sandbox server with each kind of product in KINDS, and
 * checks quantities, separate lines and the sums of the invoice. A product is described by a
 * Choice, a function that makes the input for the basket when a test calls it. open renders the
 * hooks and adds the chosen products in turn, and addUp compares the rows of the invoice with its
 * total. The last tests skip the hooks and send carts straight to the server, for what is bought
 * by itself.
 */
import { act, type ReactNode, useContext } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { buildAddProductCart } from '../catalogue/addProductCart';
import type { BasketAddProductInput } from '../catalogue/basketAddProduct';
import { buildCartContext } from '../catalogue/basketRequests';
import { fetchProduct } from '../catalogue/fetchProduct';
import { mapServerBasket } from '../catalogue/mapServerBasket';
import { buildBasketAddProduct } from '../catalogue/productBasketInputs';
import { buildGiftCart, buildRechargeCart } from '../catalogue/specialCarts';
import { useBasketEditLogic } from '../catalogue/useBasketEditLogic';
import { useShopBasket } from '../catalogue/useShopBasket';
import { createShoppingCart } from '../foundation/calls/shoppingCart';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { findProductInTree } from '../foundation/helpers/products';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { ShopBasketContext } from '../foundation/holders/shopBasket';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { getSession } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { signIn, signOut } from '../foundation/testing/signIn';
import { BasketProductType } from '../foundation/values/basket';
import { buildInvoiceDetails } from './invoice';

const backEnd = startBackEnd(startSandbox);
/**
 * The first number is the account that signs in before each test; the second serves as another
 * line to buy for.
 */
const [NOURA, FAISAL] = ['966500000001', '966500000002'];
const [SIM, ESIM] = ['BND1000001', 'BND1000003'];
const PHONE = 'SRV1110210000';

// Has to come before any choice is made, as products are fetched for a signed-in user and the
// carts are built from the session.
beforeEach(() => signIn(backEnd, NOURA));
// Signing out can update hooks that are still rendered, so it runs inside act.
afterEach(() => act(async () => signOut()));

/**
 * A function and not a value, because the tables below are built while the file loads, before
 * there is a session to fetch a product with.
 */
type Choice = () => BasketAddProductInput | Promise<BasketAddProductInput>;

/** As the page of a product puts it into the basket. */
const pick =
  (productId: string, { variant = '', line }: { variant?: string; line?: string } = {}): Choice =>
  async () => {
    const product = await fetchProduct(
      { productId, language: 'en' },
      { isUserAuthenticated: true, isStockManaged: false, hasGameRewards: false },
    );
    const selectedVariant = findProductInTree(product.variants, variant);
    // Without a line the msisdn stays undefined, and the product is put into the basket without
    // naming a number.
    return buildBasketAddProduct(product, { selectedVariant, msisdn: line });
  };

/**
 * The sizes that a plan is put together from, each as an add-on paid monthly.
 */
const addons = (ids: string[]) =>
  ids.map((id) => ({ id, relationshipType: 'addons' as const, productPriceType: 'MONTHLY' }));

/**
 * Written by hand, without fetching the product: each size becomes an add-on directly under the
 * plan.
 */
const familyPlan =
  (...sizes: string[]): Choice =>
  () => ({
    productId: 'SRV1110002001',
    type: BasketProductType.PRODUCT,
    productPriceType: 'MONTHLY',
    productContent: { renditions: [] },
    cartItems: addons(sizes),
  });

/**
 * Here the SIM is the product and the plan its parent. The cart gets two bundled parts, the SIM
 * and the package, and the sizes hang one level deeper, under the package.
 */
const ownMix =
  (sim: string, ...sizes: string[]): Choice =>
  () => ({
    productId: sim,
    productParentId: 'SRV1110010012',
    type: BasketProductType.BYOP,
    productPriceType: 'MONTHLY',
    productContent: { renditions: [] },
    cartItems: [
      { id: sim, relationshipType: 'bundles' },
      { id: 'SRV1110010002', relationshipType: 'bundles', cartItems: addons(sizes) },
    ],
  });

/** Everything that can lie in the basket, and whether the basket itself can add one more of it. */
const KINDS: [name: string, choose: Choice, isCounted: boolean][] = [
  ['a plan for the account', pick('SRV1110002007'), true],
  ['a plan for a line, in a promotion', pick('SRV1110002005', { line: FAISAL }), true],
  ['a plan for so many days', pick('SRV1110002102', { line: FAISAL }), true],
  ['a plan that was put together', familyPlan('SRV1110004003', 'SRV1110004012'), true],
  ['an add-on for the account', pick('SRV1110003007'), true],
  ['an add-on for a line', pick('SRV1110003002', { line: FAISAL }), true],
  ['a recharge card', pick('SRV1110003101', { variant: 'SRV1110003102' }), true],
  ['a code', pick('SRV1110003003'), true],
  ['a new line with a SIM card', pick('SRV1110010010', { variant: SIM }), true],
  ['a new line with an eSIM', pick('SRV1110010010', { variant: ESIM }), true],
  ['a new line that was put together', ownMix(ESIM, 'SRV1110010102', 'SRV1110010111'), true],
  ['another SIM card for a line', pick('SRV1110010020', { line: FAISAL }), false],
  ['an eSIM for a line', pick('SRV1110010021', { line: FAISAL }), false],
  ['a phone', pick(PHONE, { variant: 'SRV1110210022' }), false],
  ['a device in one size', pick('SRV1110216000', { variant: 'SRV1110216020' }), false],
];

const [LESS, MORE] = ['SRV1110004001', 'SRV1110004004'];

/**
 * The two choices of a pair differ in one respect only, such as the line, the colour or the size,
 * so a basket that ignored it would merge them.
 */
const PAIRS: [what: string, one: Choice, other: Choice][] = [
  ['sizes of a plan', familyPlan(LESS), familyPlan(MORE)],
  ['sizes in a new line', ownMix(ESIM, 'SRV1110010101'), ownMix(ESIM, 'SRV1110010103')],
  ['lines', pick('SRV1110003002', { line: NOURA }), pick('SRV1110003002', { line: FAISAL })],
  [
    'lines with a new SIM',
    pick('SRV1110010020', { line: NOURA }),
    pick('SRV1110010020', { line: FAISAL }),
  ],
  ['SIMs', pick('SRV1110010010', { variant: SIM }), pick('SRV1110010010', { variant: ESIM })],
  ['colours', pick(PHONE, { variant: 'SRV1110210010' }), pick(PHONE, { variant: 'SRV1110210020' })],
  [
    'values',
    pick('SRV1110003101', { variant: 'SRV1110003101' }),
    pick('SRV1110003101', { variant: 'SRV1110003103' }),
  ],
];

/**
 * Gives back the rendered hooks with the products already in the basket, in the order of the
 * choices.
 */
async function open(...choices: Choice[]) {
  const screen = await renderHook(
    () => {
      const { basket } = useContext(ShopBasketContext);
      const logic = useBasketEditLogic({
        basket,
        language: 'en',
        onRefused: jest.fn(),
        onProceed: jest.fn(),
      });
      // Both hooks are merged into one result; where they share a name, the editing logic wins.
      return { ...useShopBasket('en'), ...logic };
    },
    undefined,
    ({ children }: { children: ReactNode }) => <ShopProviders>{children}</ShopProviders>,
  );
  // One at a time, since each addition has to build on the basket that the one before it left, and
  // the tests rely on the order of the lines.
  for (const choose of choices) {
    const product = await choose();
    // The result is read anew for each product, so that the function comes from the latest render
    // and not from one with an older basket.
    await act(() => screen.result().addNewProductToBasket(product));
  }
  // A function too, so that a test sees the lines as they are at the moment of asking.
  const getLines = () => screen.result().basket.basketItems;
  return { ...screen, getLines, getQuantities: () => getLines().map(({ quantity }) => quantity) };
}

/**
 * Formatted amounts may have commas between thousands, which Number can't read: "1,234.50" has to
 * become 1234.5 and not NaN.
 */
const sum = (amounts: string[]) =>
  amounts.reduce((total, amount) => total + Number(amount.replaceAll(',', '')), 0);

test.each(KINDS)('one more of %s is the same again, where it is counted', async (...kind) => {
  const [, choose, isCounted] = kind;
  const { result, getLines, getQuantities } = await open(choose);
  const [line] = getLines();
  if (!line) throw new Error('The basket is empty');
  // Undefined stands for no limit; what can't be counted is limited to the one that is there.
  expect(result().getMaxQuantity(line)).toBe(isCounted ? undefined : 1);
  // Not awaited yet, because the same call has to succeed for counted kinds and be rejected for
  // the others.
  const change = act(() => result().handleChangeQuantity(line.product.id, 2, undefined, line));
  if (isCounted) await change;
  else await expect(change).rejects.toThrow();
  // A rejected change must also leave the quantity at 1.
  expect(getQuantities()).toEqual([isCounted ? 2 : 1]);
});

test.each(PAIRS)('two %s are two lines of the basket', async (_what, one, other) => {
  // The third product is the first one again and has to join its line: quantities of 2 and 1, not
  // three lines.
  const { getLines, getQuantities, result } = await open(one, other, one);
  expect(getQuantities()).toEqual([2, 1]);
  const second = getLines()[1];
  // Quantity 0 takes the line out. The line itself is passed as well as the id, since both lines
  // can be of the same product.
  await act(() => result().handleChangeQuantity(second?.product.id ?? '', 0, undefined, second));
  // One line is left and its contents aren't those of the removed one. Had the wrong line gone,
  // this would be [true]; had none gone, [false, true].
  expect(getLines().map(({ contents }) => contents === second?.contents)).toEqual([false]);
});

/** All that an invoice shows above its total, which is checked. */
function addUp(basket: ClientBasket) {
  const { itemRows, totalVat, totalShipping, totalCouponPromo, total } = buildInvoiceDetails(
    { basket },
    LanguageEnum.EN,
  );
  // The separate list of discounts isn't among the terms of this sum.
  const rows = [...itemRows, totalVat, totalShipping, totalCouponPromo];
  // Keeps the comparison below from passing with nothing on either side.
  expect(sum([total.priceFormatted])).toBeGreaterThan(0);
  // A missing row counts as 0. With one digit of precision the sums may differ by less than 0.05,
  // which leaves room for rounded rows.
  expect(sum(rows.map((row) => row?.priceFormatted ?? '0'))).toBeCloseTo(
    sum([total.priceFormatted]),
    1,
  );
  return itemRows.length;
}

// Each kind twice, each pair, and at last one basket with all the kinds together.
test.each([
  ...KINDS.map(([name, choose]): [string, Choice[]] => [name, [choose, choose]]),
  ...PAIRS.map(([name, ...pair]): [string, Choice[]] => [`two ${name}`, pair]),
  ['everything', KINDS.map(([, choose]) => choose)] as [string, Choice[]],
])('the rows above the payment of %s add up to its total', async (_what, choices) => {
  const { result } = await open(...choices);
  await act(() => result().updateBasketWithPromoCode([{ code: 'WELCOME10', type: 'promo' }]));
  // At least one row for each choice, as a replaced SIM brings a second row with its number.
  expect(addUp(result().basket)).toBeGreaterThanOrEqual(choices.length);
});

test('so do those of a new line with a dear number, before and after a promo code', async () => {
  const { result, getLines } = await open(pick('SRV1110010010', { variant: SIM }));
  // The number is tied to the new line by the id of that line's cart item.
  const msisdnInfo = {
    cartItemMsisdn: getLines()[0]?.cartIds[0] ?? '',
    msisdnNumber: '966501111111',
    categoryId: 'GOLD',
    msisdnProductId: 'SRV1002600',
  };
  // Only the first callback settles the promise. The second does nothing, so if it alone were
  // called, the test would run into its time limit.
  await act(
    () => new Promise<void>((done) => result().updateBasketWithMsisdn(msisdnInfo, done, () => {})),
  );
  // The new line and the number, which has a row of its own because it costs money.
  expect(addUp(result().basket)).toBe(2);
  await act(() => result().updateBasketWithPromoCode([{ code: 'WELCOME10', type: 'promo' }]));
  // The promotion is an amount below the items, so the number of item rows stays the same.
  expect(addUp(result().basket)).toBe(2);
});

// Each entry builds the whole cart for the server, with no basket on the screen in between.
test.each<[string, () => Promise<ServerShoppingCart>]>([
  [
    'a reward for points',
    async () => {
      const product = await pick('SRV1110003201', { line: NOURA })();
      return buildAddProductCart(product, getSession(), undefined, 'buynow');
    },
  ],
  [
    'a gift',
    async () => {
      const product = await pick('SRV1110003101', { variant: 'SRV1110003103' })();
      // The gift is made from the first item of an ordinary cart, so that cart is built first and
      // only its item is used.
      const { cartItem: [item = {}] = [] } = await buildAddProductCart(product, getSession());
      const wrap = { packageId: '3', ribbonId: '2' };
      return buildGiftCart(item, 'ACCOUNT', getSession(), wrap, { msisdn: FAISAL }, false, true);
    },
  ],
  [
    'a recharge',
    async () =>
      buildRechargeCart(
        {
          productId: 'SRV1110009001',
          productLabel: 'Recharge',
          productCharacteristic: [{ name: 'rechargeAmount', value: '75', configValue: true }],
        },
        getSession(),
      ),
  ],
])('so do those of %s, which is bought by itself', async (_what, build) => {
  const context = buildCartContext(true);
  const cart = await requireAnswer(createShoppingCart({ postData: await build(), context }));
  // The server's cart is mapped to the same shape as the basket of the hooks, so the same sum can
  // be checked; a single purchase has exactly one item row.
  expect(addUp(mapServerBasket(cart))).toBe(1);
});
