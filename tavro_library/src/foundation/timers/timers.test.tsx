/*
 * Checks the countdown of `useTimer` and the delay of `useDelayedAction` on Jest's fake clock.
 * Time moves only through `pass`, which wraps the advance in `act` so that the state is drawn
 * before the next expectation.
 */
import { act } from 'react';
import { renderHook } from '../testing/renderHook';
import { useDelayedAction } from './useDelayedAction';
import { useTimer } from './useTimer';

// Faking also covers `Date`, which `useTimer` reads on each tick. The two left real let awaited
// work settle while the clock stands still.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] }));
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));

test('counts down, ends a second after zero and can start again', async () => {
  const onTimerEndCallback = jest.fn();
  const timer = await renderHook(useTimer, { desiredMinutes: 3, onTimerEndCallback });
  await pass(5_000);
  expect(timer.result().minutesAndSeconds).toBe('03:00');

  await act(async () => timer.result().handleStart());
  await pass(61_000);
  expect(timer.result().minutesAndSeconds).toBe('01:59');
  // 61 + 119 seconds make the full 180, so nothing is left; the end comes only below zero.
  await pass(119_000);
  expect(timer.result().minutesAndSeconds).toBe('00:00');
  expect(onTimerEndCallback).not.toHaveBeenCalled();
  // The first of these seconds brings -1 and the callback. All 60 pass within one `act`, before a
  // redraw, so it is the tick's own `stop` that prevents further calls.
  await pass(60_000);
  expect(onTimerEndCallback).toHaveBeenCalledTimes(1);

  await act(async () => timer.result().handleStart());
  await pass(1_000);
  expect(timer.result().minutesAndSeconds).toBe('02:59');
  await act(async () => timer.result().handleReset());
  // Longer than the full 180 seconds: a countdown that outlived the reset would call back a second
  // time.
  await pass(200_000);
  expect(timer.result().minutesAndSeconds).toBe('03:00');
  expect(onTimerEndCallback).toHaveBeenCalledTimes(1);
});

test('the minutes shown start again after an hour', async () => {
  const timer = await renderHook(useTimer, { desiredMinutes: 61 });
  // 61 minutes are 3660 seconds, and 61 % 60 leaves 1.
  expect(timer.result().minutesAndSeconds).toBe('01:00');
});

describe('a delayed action', () => {
  const openMap = async () => {
    const done: string[] = [];
    const map = await renderHook(useDelayedAction<string>, {
      action: (place) => done.push(place),
      onActionDone: () => done.push('done'),
    });
    return { done, map };
  };

  test('runs once for a burst of calls, with the last value', async () => {
    const { done, map } = await openMap();
    for (const place of ['Riyadh', 'Jeddah', 'Abha']) {
      // Shorter than the default delay of 200, so each call replaces the one before it.
      await pass(100);
      map.result().delayedAction(place);
    }
    await pass(199);
    expect(done).toEqual([]);
    await pass(1);
    expect(done).toEqual(['Abha', 'done']);
  });

  test.each(['cancel', 'unmount'] as const)('does not run after %s', async (end) => {
    const { done, map } = await openMap();
    map.result().delayedAction('Riyadh');
    if (end === 'cancel') map.result().cancel();
    else await map.unmount();
    await pass(1_000);
    expect(done).toEqual([]);
  });
});
