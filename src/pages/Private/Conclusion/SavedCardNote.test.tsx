/*
 * Checks that the note on a saved card depends on the buyer's choice to keep it, and that it shows
 * the card readably.
 */
import { render, screen } from '@testing-library/react-native';
import { PaymentMethodEnum } from 'tavro_library';
import { SavedCardNote } from './SavedCardNote';

const draw = (rememberMe: boolean) =>
  render(
    <SavedCardNote
      paymentDetails={{
        paymentMethod: PaymentMethodEnum.CreditCard,
        card: {
          cardNumber: '5297 **** **** 9004',
          expiryDate: { month: 3, centuryYear: 29 },
          securityCode: '***',
          cardOwner: 'Noura',
          rememberMe,
        },
      }}
    />,
  );

test('shows the card that was saved, and none that was not', () => {
  draw(false);
  expect(screen.queryByText('payment-finish.messages.cardSaved')).toBeNull();
  // Draws a second tree; screen then refers to this latest one.
  draw(true);
  expect(screen.getByText('payment-finish.messages.cardSaved')).toBeOnTheScreen();
  // The brand isn't among the details passed in, so it has to be derived from them.
  expect(screen.getByText('Mastercard')).toBeOnTheScreen();
  expect(screen.getByText('5297 **** **** 9004')).toBeOnTheScreen();
  // Month 3 and year 29 must come out padded, as 03/29.
  expect(screen.getByText(/03\/29/)).toBeOnTheScreen();
});
