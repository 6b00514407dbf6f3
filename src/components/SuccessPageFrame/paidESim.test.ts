/*
 * Follows two purchases through the stored list, from being kept to being forgotten, in one test
 * whose steps build on each other.
 */
import { setSecret } from '../../platform/secureStorage';
import { forgetPaidESim, isSeenESim, keepPaidESim, listPaidESims, noteSeenESim } from './paidESim';

const list = async (buyerId: string) =>
  (await listPaidESims(buyerId)).map(({ cartId, isSeen }) => (isSeen ? `${cartId}, seen` : cartId));

test('each paid eSIM comes back to its buyer in its turn until its own result was left', async () => {
  // As the app has kept it before.
  await setSecret('paidESim', 'FIRST');
  // Started together on purpose: each reads and rewrites the whole list, so without the queue one
  // could be lost.
  await Promise.all([keepPaidESim('SECOND', 'FAISAL'), keepPaidESim('FIRST', 'FAISAL')]);
  await noteSeenESim('FIRST');
  // Keeping it again must not lose the mark of having been seen.
  await keepPaidESim('FIRST', 'FAISAL');
  await forgetPaidESim('OTHER');
  expect(await list('FAISAL')).toEqual(['SECOND', 'FIRST, seen']);
  expect(await isSeenESim('FIRST')).toBe(true);
  expect(await list('NOURA')).toEqual([]);
  await forgetPaidESim('SECOND');
  await forgetPaidESim('FIRST');
  expect(await list('FAISAL')).toEqual([]);
});
