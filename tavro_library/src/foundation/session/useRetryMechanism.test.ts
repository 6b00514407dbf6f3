/*
 * Drives the retry lock with a mocked clock and a storage in memory, and compares its answers with
 * the default settings: three free requests, 30 seconds of waiting, a new count after 30 minutes.
 */
import { updateConfigs } from '../configuration/configs';
import { createStorage } from '../testing/backEnd';
import { renderHook } from '../testing/renderHook';
import { useRetryMechanism } from './useRetryMechanism';

let lock: ReturnType<typeof useRetryMechanism>;

beforeEach(async () => {
  updateConfigs({ localStorage: createStorage() });
  lock = (await renderHook(useRetryMechanism, {})).result();
});
afterEach(() => jest.restoreAllMocks());

const askAt = (seconds: number) => {
  jest.spyOn(Date, 'now').mockReturnValue(Date.UTC(2026, 0, 1) + seconds * 1000);
  return lock.checkRetry();
};

const FREE = { canProceed: true };
const wait = (remainingTime: number) => ({ canProceed: false, remainingTime });

// In the first case the refusal at 40 stores nothing, so the wait still runs from 20 and ends at
// 50. At 79.5 half a second is left, which is rounded up to 1.
test.each([
  [
    'three are free, then each waits for the one before',
    [0, 10, 20, 40, 50, 79.5, 80],
    [FREE, FREE, FREE, wait(10), FREE, wait(1), FREE],
  ],
  [
    'half an hour after the first the count starts again',
    [0, 1, 2, 1800, 1801, 1802, 1803],
    [FREE, FREE, FREE, FREE, FREE, FREE, wait(29)],
  ],
  ['a clock that was set back holds nobody up', [100, 101, 102, 50], [FREE, FREE, FREE, FREE]],
])('%s', async (_what, times, answers) => {
  const given = [];
  // One at a time, since a check reads the clock only after the storage has answered.
  for (const time of times) given.push(await askAt(time));
  expect(given).toEqual(answers);
});

test('a successful login starts the count again', async () => {
  for (const time of [0, 1, 2]) await askAt(time);
  expect(await askAt(3)).toEqual(wait(29));
  await lock.resetRetry();
  expect(await askAt(4)).toEqual(FREE);
});

test('several at once count one by one', async () => {
  const answers = await Promise.all([0, 0, 0, 0].map(askAt));
  expect(answers).toEqual([FREE, FREE, FREE, wait(30)]);
});
