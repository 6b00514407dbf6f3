/*
 * Checks both order lookups against a sandbox back end that is told what to answer for orders.
 * Each case looks at the results, and the first test also at the queries sent, since part of the
 * filtering is left to the server.
 */
import { startSandbox } from '../../../../sandbox/server';
import { startBackEnd } from '../testing/backEnd';
import { hasNoOpenSubscriberOrders, hasOpenLineChangeOrders } from './orderLookups';

const backEnd = startBackEnd(startSandbox);
const LINE = '966500000001';

/**
 * The same answer goes to every order request, whatever its filter.
 */
const answerWith = (states: string[]) =>
  backEnd.tell('faults', {
    path: '/order',
    status: 200,
    body: states.map((state) => ({ state, relatedEntities: [] })),
  });

// The second row shows the difference: closed orders leave nothing open, yet they count as
// changes, because that lookup relies on the server to send running orders only.
test.each([
  [[], true, false],
  [['CLOSED.COMPLETED', 'CLOSED.ABORTED.ABORTED_BYSERVER'], true, true],
  [['CLOSED.COMPLETED', 'ERROR'], false, true],
])('orders in the states %p', async (states, hasNoneOpen, hasChanges) => {
  await answerWith(states);
  expect(await hasNoOpenSubscriberOrders(LINE, 'portOut')).toBe(hasNoneOpen);
  expect(await hasOpenLineChangeOrders(LINE)).toBe(hasChanges);
  // Relies on the two lookups above being awaited one after the other; run side by side, their
  // queries could change places.
  const [all, changes] = (await backEnd.getCalls('/order')).map(({ query }) => query);
  expect(all).toMatch(/&orderType=MNP&orderSubType=OUT$/);
  expect(changes).toMatch(
    /orderType=SIMSWAP,ESIMSWAP,MNP_PORTOUT,TERMINATE_SUBSCRIPTION&state=OPEN.NOT_STARTED,OPEN.SCHEDULED,OPEN.PROCESSING,OPEN.PROCESSING.RUNNING,OPEN.PROCESSING.PoNR$/,
  );
});

test('orders that can not be read are no free line', async () => {
  await backEnd.tell('faults', { path: '/order', status: 500, body: {} });
  await expect(hasNoOpenSubscriberOrders(LINE)).rejects.toThrow();
  await expect(hasOpenLineChangeOrders(LINE)).rejects.toThrow();
});
