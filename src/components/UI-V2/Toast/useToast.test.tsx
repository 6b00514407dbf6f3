/*
 * Checks what a person sees of the toasts, and when they go, against one host tree that holds a
 * modal and the toast host. The operations come straight from the hook, and what they show passes
 * through the shared `toasts.source` to the host that draws it. That store belongs to the module
 * and outlives a test, so timers are run out after each test. Time is fake throughout and only
 * moves where a test moves it.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ColorsV2 } from '../../../theme';
import { OverlayHost } from '../../overlay/OverlayHost';
import { ToastHost } from '../../overlay/ToastHost';
import { Touchable } from '../../UI/Controls/Touchable/Touchable';
import { ModalV2 } from '../Modal/Modal';
import { useCodeEntry } from '../OtpValidator/useCodeEntry';
import { ToastType } from './Toast';
import { toasts, useToast } from './useToast';

/**
 * Taken once, outside any test: the hook hands back the same record on each call and its
 * operations do not depend on `this`, so they can be pulled apart and shared.
 */
const { showToast, showToastError } = renderHook(useToast).result.current;
const { ERROR, INFO } = ToastType;

/** The last one: the modal below has a cross too. */
const pressCross = () =>
  screen
    .getAllByRole('button', { name: 'accessibility.close' })
    .slice(-1)
    .forEach((cross) => fireEvent.press(cross));

beforeEach(() => {
  jest.useFakeTimers();
  render(
    <OverlayHost>
      <ModalV2 title="Task">
        <Text>in the modal</Text>
      </ModalV2>
      <ToastHost source={toasts.source} />
    </OverlayHost>,
  );
});
afterEach(() => {
  // Has to come before the real timers return, since only the fake clock holds what a test left
  // pending. It runs inside `act` because those timers may change what is drawn.
  act(() => jest.runAllTimers());
  jest.useRealTimers();
});

test('a toast above a modal goes when its card or its cross is pressed', () => {
  for (const press of [() => fireEvent.press(screen.getByText('Saved')), pressCross]) {
    act(() => showToast({ type: INFO, title: 'Saved', message: '' }, { autoHide: false }));
    // A minute passes to show that `autoHide: false` holds: the card must still be there for the
    // press that follows.
    act(() => jest.advanceTimersByTime(60_000));
    press();
    act(() => jest.runAllTimers());
    expect(screen.queryByText('Saved')).toBeNull();
    // The press must end the toast alone and leave the modal beneath it open.
    expect(screen.getByText('in the modal')).toBeTruthy();
  }
});

test("a caller's own action leaves the toast where it is", () => {
  const handleAction = jest.fn();
  // With a `handleAction` of its own the card no longer falls back to `toasts.hide`. No
  // `handleClose` is given, so the cross still does.
  act(() => showToast({ type: INFO, title: 'New plan', handleAction }, { autoHide: false }));
  fireEvent.press(screen.getByText('New plan'));
  expect(handleAction).toHaveBeenCalledTimes(1);
  act(() => jest.runAllTimers());
  pressCross();
  act(() => jest.runAllTimers());
  expect(screen.queryByText('New plan')).toBeNull();
});

describe('with the next try', () => {
  const tries = {
    'a button': () => {
      // This second `render` makes `screen` point at the new tree, where the button is but the
      // toast host is not.
      render(<Touchable label="Try again" onPress={() => {}} />);
      fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
    },
    'a code': () => {
      const options = { handleSubmit: () => {}, numOfDigits: 4 };
      const { result } = renderHook(() => useCodeEntry(options));
      // Four digits fill the `numOfDigits` of 4, so the code is complete in one change.
      act(() => result.current.handleChange('1234'));
    },
  };
  // Asks the store instead of the screen, which one of the tries replaces. Before anything was
  // shown there may be no toast, and that counts as not shown.
  const isShown = () => {
    const toast = toasts.source.get();
    return toast?.isVisible ?? false;
  };

  test.each(Object.entries(tries))('a failure goes: %s', (_, begin) => {
    // An error with neither an action nor `autoHide: false` is tied to the next try. No timer is
    // advanced before the check, so the toast cannot have gone by itself.
    act(() => showToast({ type: ERROR, title: 'That code isn’t right' }));
    begin();
    expect(isShown()).toBe(false);
  });

  test('what stays by itself, or offers something, stays', () => {
    // Each case misses one condition of being tied to a try: the first does not hide by itself,
    // the second brings an action, the third is no failure.
    for (const [toast, options] of [
      [{ type: ERROR, title: 'No network' }, { autoHide: false }],
      [{ type: ERROR, title: 'No basket', handleAction: () => {} }, {}],
      [{ type: INFO, title: 'Saved' }, {}],
    ] as const) {
      // This error does end with the next try. The toast shown after it must undo that tie, or the
      // try would hide the newer toast in its place.
      act(() => showToast({ type: ERROR, title: 'Before' }));
      act(() => showToast(toast, options));
      tries['a code']();
      expect(isShown()).toBe(true);
    }
  });
});

// Only the exact word "error" becomes an error; "info" is drawn as a warning just like "warning",
// hence the same orange twice.
test.each([
  ['error', ColorsV2.red[800]],
  ['warning', ColorsV2.orange[800]],
  ['info', ColorsV2.orange[800]],
])('what a logic unit reports as "%s" has a colour of its own', (type, color) => {
  act(() => showToastError({ type, description: 'Not enough balance' }));
  expect(screen.getByText('Not enough balance')).toHaveStyle({ color });
});
