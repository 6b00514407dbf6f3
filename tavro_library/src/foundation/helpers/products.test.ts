/*
 * Checks the search through nested variants and the ordering by price. The search is compared with
 * `toBe`, so it has to return the very node and not an equal one.
 */
import { findProductInTree, sortProductsByPrice } from './products';

interface Product {
  productId?: string;
  variants?: Product[];
}

test('finds a product wherever it lies, on the upper level first', () => {
  const black: Product = { productId: 'black' };
  // The variant in between has no id, yet the search must go through it.
  const phone: Product = { productId: 'phone', variants: [{ variants: [black] }] };
  const spareBlack: Product = { productId: 'black' };
  expect(findProductInTree([phone], 'black')).toBe(black);
  expect(findProductInTree([phone, spareBlack], 'black')).toBe(spareBlack);
  expect(findProductInTree([phone], 'white')).toBeUndefined();
});

// A missing price counts as 0, and an order that isn't by price changes nothing.
test.each([
  ['priceHigh', [9, 5, undefined]],
  ['priceLow', [undefined, 5, 9]],
  ['newest', [5, undefined, 9]],
])('orders products by "%s"', (order, expected) => {
  const products = [{ priceInfo: { currentValue: 5 } }, {}, { priceInfo: { currentValue: 9 } }];
  const sorted = sortProductsByPrice(products, order);
  expect(sorted.map(({ priceInfo }) => priceInfo?.currentValue)).toEqual(expected);
});
