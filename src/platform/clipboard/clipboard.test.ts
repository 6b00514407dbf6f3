/*
 * Checks that the Android watcher reports a newly copied text once, and passes over the first
 * text, empty readings and failed ones.
 */
import { getStringAsync } from 'expo-clipboard';
import { onTextCopied } from './index.android';

jest.mock('expo-clipboard', () => ({ getStringAsync: jest.fn() }));
jest.useFakeTimers();

test('tells only of what is copied later, and leaves the clipboard alone', async () => {
  const copied = jest.fn();
  // Queues one reading, then moves the fake clock by exactly one pause.
  const find = async (text: string | Error) => {
    jest.mocked(getStringAsync).mockImplementationOnce(async () => {
      if (text instanceof Error) throw text;
      return text;
    });
    await jest.advanceTimersByTimeAsync(500);
  };

  // The watcher looks at once when it starts, so this reading must be queued before.
  jest.mocked(getStringAsync).mockResolvedValueOnce('1111');
  const stop = onTextCopied(copied);
  await find('1111');
  // In the background nothing can be read.
  await find('');
  await find(new Error('no focus'));
  await find('1111');
  expect(copied).not.toHaveBeenCalled();

  await find('4821');
  await find('4821');
  expect(copied.mock.calls).toEqual([['4821']]);

  stop();
  await find('9999');
  expect(copied).toHaveBeenCalledTimes(1);
});
