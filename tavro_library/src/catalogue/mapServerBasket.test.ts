/*
 * Checks how a server cart is read as the basket the shop shows: which units share a line, in what
 * order lines stand, what they cost, and what is kept apart as charges. Small builders make the
 * items and the cart, and each case overrides just what it is about. Carts that contradict
 * themselves must raise an error instead of giving half a basket.
 */
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import { orderBasketItemsByDependency } from './basketLines';
import { mapServerBasket } from './mapServerBasket';

/**
 * The unit is in small letters and the value a number; the basket is expected to give "SAR" and
 * the text "10".
 */
const itemPrice = [{ price: { dutyFreeAmount: { unit: 'sar', value: 10 } } }];

/**
 * An item becomes a charge as soon as a chargeType is among its characteristics, otherwise it is a
 * product. The last argument is spread at the end, so it can replace the default price.
 */
const item = (
  id: string,
  productId: string,
  characteristics: Record<string, string> = {},
  more: Partial<ServerCartItem> = {},
): ServerCartItem => ({
  id,
  product: {
    id: productId,
    name: `Name of ${productId}`,
    '@type': 'chargeType' in characteristics ? 'charge' : 'product',
    productCharacteristic: Object.entries(characteristics).map(([name, value]) => ({
      name,
      value,
    })),
  },
  itemPrice,
  ...more,
});

/**
 * The capital in "Open" is deliberate enough to matter: the status must be read whatever its case.
 */
const cart = (cartItem: ServerCartItem[], more: ServerShoppingCart = {}): ServerShoppingCart => ({
  id: 'C1',
  status: 'Open',
  cartItem,
  ...more,
});

/**
 * Shows a line as its joined cart ids and whether a coupon is active on it, so "2+10" is one line
 * of two units.
 */
const listLines = (given: ServerShoppingCart) =>
  mapServerBasket(given).basketItems.map(({ cartIds, coupon }) => [
    cartIds.join('+'),
    coupon?.active ?? false,
  ]);

/**
 * All numbers share the product id NUM and differ in msisdnNumber, which is built from the item's
 * id. The owner is the cart item that the number depends on.
 */
const number = (id: string, owner: string) =>
  item(
    id,
    'NUM',
    { productCategory: 'MSISDN_NUMBER', msisdnNumber: `96650000000${id}`, msisdnCategory: 'GOLD' },
    { cartItemRelationship: [{ id: owner, relationshipType: 'DEPENDS_ON' }] },
  );

test('units share a line, but for numbers, other sizes or prices, and what a coupon is for', () => {
  // The size sits two levels down, inside the plan of the bundle, so lines can't be told apart by
  // the outer product alone.
  const built = (id: string, size: string, more: Partial<ServerCartItem> = {}) =>
    item(
      id,
      'MIX',
      {},
      { cartItem: [item('', 'PLAN', {}, { cartItem: [item('', size)] })], ...more },
    );
  const dearer = [{ price: { dutyFreeAmount: { unit: 'SAR', value: 12 } } }];
  const coupon = item(
    '9',
    'PROMO',
    { chargeType: 'discount', coupon: 'ABC' },
    { cartItemRelationship: [{ id: '1', relationshipType: 'dependsOn' }] },
  );
  const items = [item('1', 'A'), item('2', 'A'), number('3', '1'), number('4', '2')];
  const plans = [
    built('5', 'SMALL'),
    built('6', 'BIG'),
    built('7', 'SMALL', { itemPrice: dearer }),
    built('8', 'SMALL'),
  ];
  // Items 1, 2 and 10 are the same product at the same price, but coupon item 9 depends on 1,
  // which therefore stands alone while 10 joins 2. Plans 5 and 8 agree in size and price; 6
  // differs in size and 7 costs 12 instead of 10. The coupon's own charge makes no line.
  expect(listLines(cart([...items, ...plans, coupon, item('10', 'A')]))).toEqual([
    ['1', true],
    ['2+10', false],
    ['3', false],
    ['4', false],
    ['5+8', false],
    ['6', false],
    ['7', false],
  ]);
});

test('numbers follow what they belong to, or stay away', () => {
  // Number 3 stands before its owner 1 in the cart, and number 4 belongs to an item 8 that isn't
  // there.
  const { basketItems } = mapServerBasket(
    cart([number('3', '1'), item('1', 'A'), item('2', 'B'), number('4', '8')]),
  );
  const order = (withNumbers: boolean) =>
    orderBasketItemsByDependency(basketItems, withNumbers).map(({ cartIds }) => cartIds[0]);
  // Number 3 moves to just behind 1, and the ownerless 4 goes to the end instead of being lost.
  expect(order(true)).toEqual(['1', '3', '2', '4']);
  expect(order(false)).toEqual(['1', '2']);
});

test('a product that the server has no name for is shown as gone, unless the cart is valid', () => {
  const nameless = { ...item('1', 'A'), product: { id: 'A', '@type': 'product' as const } };
  const read = (valid?: boolean) =>
    mapServerBasket(cart([nameless], valid ? { validationResults: { valid } } : {})).basketItems[0];
  // The empty value is what marks the product as gone; its currency is still given.
  expect(read()?.pricing.dutyFreeAmount).toEqual({ unit: 'SAR', value: '' });
  expect(read(true)?.pricing).toEqual({
    dutyFreeAmount: { unit: 'SAR', value: '10' },
    taxRate: '',
  });
});

test('only a promotion shows what was paid before, and a change of plan its own price', () => {
  const amount = (value: number) => ({ dutyFreeAmount: { unit: 'SAR', value } });
  const regular = { id: 'regularPrice', price: amount(20) };
  const read = (more: Partial<ServerCartItem>) =>
    mapServerBasket(cart([item('1', 'A', {}, more)])).basketItems[0]?.pricing;
  // A regular price by itself must not look like a price cut, so the key is absent, not merely
  // undefined.
  expect(read({ itemTotalPrice: [regular] })).not.toHaveProperty('priorPromoAmount');
  expect(
    read({ itemTotalPrice: [regular, { id: 'promoPrice', price: amount(10) }] }),
  ).toMatchObject({ priorPromoAmount: { value: '20' } });
  // The 5 of byopModifyPrice takes the place of the ordinary 10.
  expect(
    read({ itemPrice: [...itemPrice, { id: 'byopModifyPrice', price: amount(5) }] }),
  ).toMatchObject({ dutyFreeAmount: { value: '5' } });
});

test('what is charged beside the products is kept apart from them', () => {
  // The charge types come in small and capital letters, and both must be recognised. Discount 3
  // carries byopToHide and so is left out of the list.
  const basket = mapServerBasket(
    cart([
      item('1', 'A', { suppressRefund: 'false' }),
      item('2', 'valueAddedTax', { chargeType: 'tax' }),
      item('3', 'D1', { chargeType: 'DISCOUNT', byopToHide: 'true' }),
      item('4', 'D2', { chargeType: 'DISCOUNT' }),
      item('5', 'R', { chargeType: 'REFUND', mandatory: 'true', actionReason: 'late' }),
    ]),
  );
  // Charges don't count as units: of five items only the first does.
  expect(basket.totalQuantity).toBe(1);
  expect(basket.pricingVAT).toMatchObject({ id: '2', label: 'valueAddedTax' });
  expect(basket.discount?.map(({ id }) => id)).toEqual(['4']);
  // wasRefunded is true although suppressRefund is "false", because the presence of the
  // characteristic counts and not its value. Availability and reason come from the refund charge,
  // item 5.
  expect(basket.refund).toEqual({
    wasRefunded: true,
    isRefundAvailable: true,
    refundReason: 'late',
  });
});

test('what a cart leaves empty is not there', () => {
  const empty = '{"coupon":null,"contactMedium":null,"payment":null,"cartTotalPrice":null}';
  const parts = '{"cartItem":null,"cartItemRelationship":null}';
  // These nulls lie inside a bundle item, where its parts and relations are looked for, while the
  // others lie on the cart itself.
  const bundle = item('1', 'A', {}, JSON.parse(parts));
  const basket = mapServerBasket(
    cart([{ ...bundle, product: { ...bundle.product, isBundle: true } }], JSON.parse(empty)),
  );
  expect([basket.totalQuantity, basket.coupon]).toEqual([1, undefined]);
});

// The first column is both the name of the case and the message expected. The casts and odd values
// stand for answers that the types would not allow or that the server should not combine.
test.each<[string, ServerShoppingCart | undefined]>([
  ['Invalid response from request', undefined],
  ['Invalid value in mandatory field: id', { status: 'open' }],
  ['Invalid status valid', cart([], { status: 'submitted' })],
  [
    'Invalid response, card item does not have price field',
    cart([item('1', 'A', {}, { itemPrice: [] })]),
  ],
  [
    'Basket is invalid but does not have validations messages',
    cart([], { validationResults: { valid: false, message: [] } }),
  ],
  [
    'This kind of validation message must have a cartItemRelationship',
    cart([], {
      validationResults: { valid: false, message: [{ code: 'SCM-008', type: 'error', data: {} }] },
    }),
  ],
  ['Invalid type valid', cart([], { coupon: [{ code: 'A', type: 'other' as 'promo' }] })],
])('a cart that contradicts itself is no basket: %s', (message, given) => {
  // A text given to toThrow has to be contained in the message, not equal to it.
  expect(() => mapServerBasket(given)).toThrow(message);
});
