/*
 * Checks that an order is picked for a line only when the choice is clear, and that a channel
 * counts as a point of sale by a part of its name.
 */
import type { ServerOrder } from '../foundation/calls/orderLookups';
import { findRegistrationOrder, isDealerChannelOrder } from './registrationOrder';

const LINE = '966500000007';

const order = (id: string, { type = 'NEWSIM_ACTIVATION', isLoggedIn = 'false' } = {}) => ({
  id,
  attrs: [{ name: 'orderType', value: type }],
  relatedEntities: [
    {
      type: 'Subscriber',
      reference: LINE,
      entity: { entityDetails: [{ name: 'isLoggedIn', value: isLoggedIn }] },
    },
  ],
});
const transfer = (id: string) => order(id, { type: 'TOO' });

// A single change of owner wins over other orders, so 2 is picked from three. Two of a kind give
// nothing rather than the first. The order without related entities must be passed over without
// throwing.
test.each<[string, ServerOrder[], string | undefined]>([
  ['the only order of the line', [{ id: 'other' }, order('1')], '1'],
  ['a change of owner among several', [order('1'), transfer('2'), order('3')], '2'],
  ['none of two changes of owner', [transfer('1'), transfer('2')], undefined],
  ['none of two orders alike', [order('1'), order('2')], undefined],
  ['none for a line in use', [order('1', { isLoggedIn: 'true' })], undefined],
])('a line is registered by %s', (_, orders, id) => {
  expect(findRegistrationOrder(orders, LINE)?.id).toBe(id);
});

test.each([
  ['KSA_DEALER_07', true],
  ['DIGAPP', false],
  [undefined, false],
])('the channel %s is a point of sale: %s', (name, expected) => {
  expect(isDealerChannelOrder({ relatedEntities: [{ type: 'Channel', name }] })).toBe(expected);
});
