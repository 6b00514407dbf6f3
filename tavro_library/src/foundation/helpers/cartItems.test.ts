/*
 * Pins the exact output of the cart builders: a nested bundle, the list of ids to keep and the
 * parties a cart is aimed at. The helpers are called directly and their plain objects compared, so
 * a renamed or additional key in the bundle fails the first test.
 */
import { buildBundleCartItem, buildCartTarget, collectCartItemIds } from './cartItems';

test('a bundle goes into the cart with its parts, however deep, and the line it is for', () => {
  const item = buildBundleCartItem({
    productId: 'BND1',
    children: [
      {
        id: 'SIM1',
        relationshipType: 'bundles',
        cartItems: [{ id: 'ADD1', relationshipType: 'addons' }],
      },
    ],
    priceType: 'recurring',
    provisioningValue: '966512345678',
  });
  // `ADD1` has no `cartItems`, so its item ends the nesting without a `cartItem` key of its own.
  expect(item).toEqual({
    action: 'add',
    product: {
      id: 'BND1',
      '@type': 'product',
      isBundle: true,
      relatedEntity: [{ id: '966512345678', type: 'msisdn' }],
    },
    cartItem: [
      {
        action: 'add',
        product: { id: 'SIM1', '@type': 'product' },
        cartItemRelationship: [{ relationshipType: 'bundles' }],
        cartItem: [
          {
            action: 'add',
            product: { id: 'ADD1', '@type': 'product' },
            cartItemRelationship: [{ relationshipType: 'addons' }],
          },
        ],
      },
    ],
    itemPrice: [{ priceType: 'recurring' }],
  });
});

test('items without an id of the server are not among those to keep', () => {
  expect(collectCartItemIds({ cartItem: [{ id: '1' }, {}, { id: '2' }] })).toEqual([
    { id: '1' },
    { id: '2' },
  ]);
  // A cart without a `cartItem` list counts as an empty one.
  expect(collectCartItemIds({})).toEqual([]);
});

test.each([
  [{ msisdn: '966512345678', accountId: '7' }, ['msisdn', 'account']],
  [{ msisdn: '966512345678' }, ['msisdn']],
  [{ accountId: '7' }, undefined],
])('a cart for %p names %p', (line, types) => {
  // The third row has an account but no number: without a number there is no target at all, so the
  // optional chain gives undefined. In the first row the order counts too, number before account.
  expect(buildCartTarget(line)?.target.map(({ type }) => type)).toEqual(types);
});
