/*
 * Checks the tables of order states and the readers of an order's related entities and amounts.
 */
import { OPEN_ORDER_STATES, ORDER_MANAGEMENT_STATUS_BY_STATE } from '../values/internal/orders';
import { findRelatedEntity, formatAmountWithCurrency, getEntityDetailValue } from './orders';

// States are compared letter by letter: 'PoNR' is open where 'PONR' isn't, and 'DEPENDECY' must
// keep this spelling to be found.
test.each([
  ['OPEN.PROCESSING.PoNR', true, 'in_progress'],
  ['OPEN.PROCESSING.PONR', false, undefined],
  ['OPEN.SUSPENDED.DEPENDECY', true, 'suspended'],
  ['CLOSED.ABORTED.ABORTED_BYSERVER', false, 'cancelled_by_lmd'],
])('an order in %s is open: %p, and shown as %p', (state, isOpen, status) => {
  expect(OPEN_ORDER_STATES.some((open) => open === state)).toBe(isOpen);
  expect(ORDER_MANAGEMENT_STATUS_BY_STATE[state]).toBe(status);
});

// The shop comes first in the list, so a search by type alone would give Jeddah.
test("reads a detail of the order's shipping place, not of another place", () => {
  const place = (name: string, city: string) => ({
    type: 'Place',
    name,
    entity: { entityDetails: [{ name: 'city', value: city }] },
  });
  const order = { relatedEntities: [place('shop', 'Jeddah'), place('shippingAddress', 'Riyadh')] };
  const address = findRelatedEntity(order, 'Place', 'shippingAddress');
  expect(getEntityDetailValue('city', address)).toBe('Riyadh');
  expect(getEntityDetailValue('city', findRelatedEntity(order, 'Agent'))).toBeUndefined();
});

// The amount stays '12.5', where CurrencyHelper.formatAmountValue would write '12.50'.
test('an amount without a unit is in riyals', () => {
  const translate = (key: string) => `<${key}>`;
  expect(formatAmountWithCurrency({ amount: '12.5' }, translate)).toBe('<currency.SAR> 12.5');
});
