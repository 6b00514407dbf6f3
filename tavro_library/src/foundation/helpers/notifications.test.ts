/*
 * Pins which product a message opens and what its button does.
 */
import { getLinkedProductId, normaliseNotificationAction } from './notifications';

// The number 7 is skipped and the first marked text wins, so BND1 comes before 2. A marker with
// nothing behind it leads nowhere.
test.each([
  [
    [{ value: 7 }, { value: 'link_product_details_BND1' }, { value: 'link_product_details_2' }],
    'BND1',
  ],
  [[{ value: 'link_product_details_' }], undefined],
  [[{ value: 'campaign' }, {}], undefined],
  [undefined, undefined],
])('a message with %p leads to the product %p', (characteristics, productId) => {
  expect(getLinkedProductId(characteristics)).toBe(productId);
});

test.each([
  ['buy_now', 'buy_now'],
  ['BUY_NOW', 'goto_page'],
  [undefined, 'goto_page'],
])('a button of type %p does "%s"', (type, action) => {
  expect(normaliseNotificationAction(type)).toBe(action);
});
