/*
 * Checks the busy flag, the shop basket and the loading callbacks by rendering their hooks, partly
 * inside the real providers. State changes run inside act, so that the result read afterwards
 * comes from the newest render. The basket tests also go through the session, since its end is
 * what empties a user's basket.
 */
import { act, useContext, useLayoutEffect } from 'react';
import { renderHook } from '../testing/renderHook';
import { setRequestTokens } from '../session/requestTokens';
import { clearUserSession } from '../session/sessionStore';
import { signOut } from '../testing/signIn';
import { createEmptyBasket, emptyBasket } from './clientBasket';
import { FeedbackProvider, useFeedbackOperations } from './feedback';
import { BasketProvider, ShopBasketContext } from './shopBasket';
import { useLoadingCallbacks } from './useLoadingCallbacks';

test('a forgotten provider is told of once', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const { result } = await renderHook(useFeedbackOperations, undefined);
  result().showLoading();
  result().showLoading();
  // The list must match as a whole, so a second warning would fail here, not just a missing one.
  expect(warn.mock.calls).toEqual([[expect.stringContaining('<FeedbackProvider>')]]);
});

test('one hide ends however many shows', async () => {
  const screen = await renderHook(useFeedbackOperations, undefined, FeedbackProvider);
  const { showLoading, hideLoading } = screen.result();
  await act(async () => [showLoading, showLoading].forEach((show) => show()));
  // Functions are compared by reference, so this also proves that both operations kept their
  // identity through the change of the flag.
  expect(screen.result()).toEqual({ isLoading: true, showLoading, hideLoading });
  // A counter would stand at 1 after this, two shows less one hide, and the flag would still be
  // true.
  await act(async () => hideLoading());
  expect(screen.result().isLoading).toBe(false);
});

test('a visitor keeps the basket, and a user leaves none behind', async () => {
  const screen = await renderHook(() => useContext(ShopBasketContext), undefined, BasketProvider);
  await act(async () => screen.result().updateBasket({ ...createEmptyBasket(), id: 'B1' }));
  // No tokens were set in this test yet, so it is a visitor's session that is cleared, and B1 has
  // to outlive it.
  await act(async () => clearUserSession());
  expect(screen.result().basket.id).toBe('B1');

  // From here on there is a user to sign out, and the end of that session has to reach the
  // resetBasket that the provider registered.
  setRequestTokens({ token: 'T', auth: 'A' });
  await act(async () => signOut());
  expect(screen.result().basket.id).toBe('');
});

test('the basket keeps its cart until it is reset, and starts from nothing again', async () => {
  const screen = await renderHook(() => useContext(ShopBasketContext), undefined, BasketProvider);
  const { updateBasket, resetBasket } = screen.result();
  await act(async () => updateBasket({ ...createEmptyBasket(), id: 'B1' }, { id: 'B1' }));
  // No cart is passed, so the holder falls back to the one it has: basket B2 is held together with
  // cart B1.
  await act(async () => updateBasket({ ...createEmptyBasket(), id: 'B2' }));
  expect(screen.result()).toMatchObject({
    basket: { id: 'B2' },
    lastBasketFromServer: { id: 'B1' },
  });

  await act(async () => resetBasket());
  expect(screen.result().basket).toEqual(emptyBasket);
  expect(screen.result().lastBasketFromServer).toBeUndefined();
  // Lengthening the held array would show in emptyBasket if the two shared it; a reset has to make
  // a basket of its own.
  screen.result().basket.basketItems.length = 1;
  expect(emptyBasket.basketItems).toHaveLength(0);
});

describe('a unit reports its loading', () => {
  async function open(isLoading: boolean) {
    const reports: string[] = [];
    // Each call gives functions with a new identity that still write to the same list of reports.
    const createCallbacks = () => ({
      onLoadingStart: () => void reports.push('start'),
      onLoadingDone: () => void reports.push('done'),
    });
    const callbacks = createCallbacks();
    const screen = await renderHook<void, { isLoading: boolean; callbacks: typeof callbacks }>(
      (props) => useLoadingCallbacks(props.isLoading, props.callbacks),
      { isLoading, callbacks },
    );
    return {
      reports,
      load: (isNowLoading: boolean, given = callbacks) =>
        screen.rerender({ isLoading: isNowLoading, callbacks: given }),
      createCallbacks,
      leave: screen.unmount,
    };
  }

  test('once for each change, from its first load on', async () => {
    const unit = await open(false);
    expect(unit.reports).toEqual([]);
    // The first render with false has reported nothing. Now true gives "start", the repeated true
    // nothing, false gives "done", and the repeated false nothing again.
    for (const isLoading of [true, true, false, false]) await unit.load(isLoading);
    expect(unit.reports).toEqual(['start', 'done']);
  });

  test('at once when it starts with a load, again to new callbacks, and when it goes', async () => {
    const unit = await open(true);
    // The flag stays true, but the new callbacks are changed dependencies of the effect, hence the
    // second "start".
    await unit.load(true, unit.createCallbacks());
    await unit.leave();
    expect(unit.reports).toEqual(['start', 'start', 'done']);
  });

  test('before the screen that is to be covered is painted', async () => {
    const reports: string[] = [];
    await renderHook(() => {
      useLoadingCallbacks(true, { onLoadingStart: () => void reports.push('start') });
      // Layout effects of one component run in the order of their declaration, so this one stands
      // in for the paint. Reported from a passive effect, "start" would come after it.
      useLayoutEffect(() => void reports.push('paint'), []);
    }, undefined);
    expect(reports).toEqual(['start', 'paint']);
  });
});
