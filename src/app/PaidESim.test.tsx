/*
 * Keeps a paid order, renders PaidESim and checks that its page waits while a checkout is open.
 */
import { act, render } from '@testing-library/react-native';
import { keepPaidESim } from '../components/SuccessPageFrame/paidESim';
import { getJourneys, goOnceLeft } from '../navigation';
import { PaidESim } from './PaidESim';
import { recallCheckout } from './recallCheckout';

jest.mock('./recallCheckout', () => ({ recallCheckout: jest.fn() }));
jest.mock('../navigation', () => ({ getJourneys: jest.fn(() => []), goOnceLeft: jest.fn() }));

test('a paid eSIM lets whoever has begun a checkout meanwhile end that first', async () => {
  await keepPaidESim('CART-1', '');
  const show = jest.fn();
  jest.mocked(recallCheckout).mockImplementation(async () => {
    // The checkout begins only while the order is being recalled, so a component that looked at
    // the journeys before that would miss it.
    jest.mocked(getJourneys).mockReturnValue([{ key: 'CHECKOUT', name: 'CHECKOUT' }]);
    return { hasESim: true, show };
  });
  render(<PaidESim />);
  // Nothing hands out the promise of the search, so a timer gives it time to end.
  await act(() => new Promise((resolve) => setTimeout(resolve)));
  expect(goOnceLeft).toHaveBeenCalledWith(show);
  expect(show).not.toHaveBeenCalled();
});
