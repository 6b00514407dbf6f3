/*
 * Runs the hook inside a small screen together with the real error overlay. The tests call the
 * hook's callbacks through `outcome`, then look at the overlay, the toast and the mocked checkout.
 * Whether the screen is focused and still mounted decides between overlay and toast, so the tests
 * change both.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { handleCheckoutNavigation } from '../../../../navigation';
import { BasketErrorOverlay } from './BasketErrorOverlay';
import { useBasketOutcome } from './useBasketOutcome';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer to outside variables only if
 * their names begin with `mock`. The value is read at each `isFocused()` call, so a test can
 * change it midway without rendering again.
 */
let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => mockIsFocused }),
}));
jest.mock('../../../../navigation', () => ({ handleCheckoutNavigation: jest.fn() }));

const mockShowToast = jest.fn();
jest.mock('../../../../components/UI-V2/Toast/useToast', () => ({
  useToast: () => ({ showToast: mockShowToast }),
}));

const onAdded = jest.fn();
const onCheckout = jest.fn();
/**
 * Replaced at each render of the probe, so a test that reads `outcome` afresh gets callbacks that
 * know the latest state.
 */
let outcome: ReturnType<typeof useBasketOutcome>;

function OutcomeProbe({ current }: { current: typeof outcome }) {
  outcome = current;
  return null;
}

function Screen() {
  const current = useBasketOutcome({ onAdded, onCheckout });
  return (
    <>
      <OutcomeProbe current={current} />
      <BasketErrorOverlay
        basketErrorHandling={current.basketErrorHandling}
        onClose={current.resetBasketError}
      />
    </>
  );
}

// Clearing empties the recorded calls. Focus has to be set back too, as a test may have left it
// `false`.
beforeEach(() => {
  jest.clearAllMocks();
  mockIsFocused = true;
  render(<Screen />);
});

// The first code has a text of its own, the second falls back to the general one. The expected
// texts are translation keys.
test.each([
  ['SCM-024', 'basket.validation.msg.SCM-024'],
  ['error', 'shopPage.basketError.title'],
])('a purchase refused with %s says why, until it is read', (hasBuyNowError, message) => {
  const handleResetBuyNowError = jest.fn();
  // With a reset handler and an error, the hook tells the failure and returns before the checkout.
  act(() => outcome.onBuyNowSelection({ hasBuyNowError, handleResetBuyNowError }));
  expect(screen.getByText(message)).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'shopPage.basketError.action' }));
  expect(handleResetBuyNowError).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(message)).toBeNull();
  expect(handleCheckoutNavigation).not.toHaveBeenCalled();
});

test('what is bought at once leads to its checkout', () => {
  act(() => outcome.onBuyNowSelection({ basketId: 'CART-1' }));
  expect(handleCheckoutNavigation).toHaveBeenCalledWith(
    expect.objectContaining({ basketBuyNowId: 'CART-1' }),
  );
  expect(onCheckout).toHaveBeenCalled();
});

test('an add is followed up only where the customer still is, but its failure is told anywhere', () => {
  act(() => outcome.onAddToCartSelection('CART-1'));
  mockIsFocused = false;
  act(() => outcome.onAddToCartSelection('CART-2'));
  const forget = jest.fn();
  // The customer is elsewhere now, so the failure goes to a toast and `forget` runs at once,
  // without waiting for a button.
  act(() => outcome.onAddToCartSelection(undefined, forget, 'SCM-023'));
  expect(onAdded.mock.calls).toEqual([['CART-1']]);
  expect(screen.queryByText('basket.validation.msg.SCM-023')).toBeNull();
  expect(forget).toHaveBeenCalledTimes(1);
  // Focus is given back before unmounting, so that the next failure can become a toast only
  // because the screen is gone.
  mockIsFocused = true;
  screen.unmount();
  act(() => outcome.onBuyNowSelection({ hasBuyNowError: 'X', handleResetBuyNowError: forget }));
  // In the order of the failures: the first has its own text, while `X` has none and gets the
  // general one.
  expect(mockShowToast.mock.calls.map(([{ title }]) => title)).toEqual([
    'basket.validation.msg.SCM-023',
    'shopPage.basketError.title',
  ]);
});

test('a purchase that can not even be asked for says so, and can be tried again', async () => {
  // `press` catches the rejection itself, so `act` resolves and the failure stands in the overlay.
  // Nothing has to be cleared at its source, so its reset does nothing.
  await act(() => outcome.press({ onPress: () => Promise.reject(new Error('no plan')) }));
  fireEvent.press(screen.getByRole('button', { name: 'shopPage.basketError.action' }));
  const onPress = jest.fn();
  await act(() => outcome.press({ onPress }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
