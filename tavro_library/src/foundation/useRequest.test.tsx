/*
 * Checks which loads `useRequest` listens to when several overlap or a reset comes between.
 * `createLoad` gives a promise that the test settles by hand, and `open` draws the hook and
 * returns a `start` that runs such a load and records what its `onEnd` receives.
 */
import { act } from 'react';
import { renderHook } from './testing/renderHook';
import { useRequest } from './useRequest';

/** A load that ends when the test says so. */
function createLoad() {
  // Only placeholders: the promise's executor runs at once and replaces both before they are
  // returned.
  let finish: (text: string) => void = () => {};
  let fail: (error: Error) => void = () => {};
  const pending = new Promise<string>((resolve, reject) => {
    finish = resolve;
    fail = reject;
  });
  return { load: () => pending, finish, fail };
}

const open = async () => {
  const screen = await renderHook(() => useRequest<string>(), undefined);
  const start = async () => {
    const { load, finish, fail } = createLoad();
    const ended: unknown[] = [];
    // `void` keeps `act` from waiting for the run, which cannot end until the test calls `finish`
    // or `fail`.
    await act(async () => void screen.result().run(load, (result) => ended.push(result)));
    return {
      ended,
      finish: (text: string) => act(async () => finish(text)),
      fail: () => act(async () => fail(new Error('no'))),
    };
  };
  return { ...screen, start };
};

test('hears only the newest load, in whatever order the answers come', async () => {
  const screen = await open();
  // Evaluated from left to right, so the second load starts while the first is still pending.
  const [first, second] = [await screen.start(), await screen.start()];
  await second.finish('second');
  await first.finish('first');
  expect(screen.result()).toMatchObject({ status: 'success', result: 'second' });
  expect([first.ended, second.ended]).toEqual([[], ['second']]);

  const third = await screen.start();
  // The earlier result stays during a new load, but the failure below drops it.
  expect(screen.result()).toMatchObject({ status: 'inprogress', result: 'second' });
  await third.fail();
  expect(screen.result()).toMatchObject({ status: 'error', error: 'no' });
  expect(screen.result().result).toBeUndefined();
});

test('after a reset nothing comes of a load that began before it', async () => {
  const screen = await open();
  const load = await screen.start();
  await act(async () => screen.result().reset());
  await load.finish('late');
  expect(screen.result()).toMatchObject({ status: 'waiting' });
  expect(screen.result().result).toBeUndefined();
});
