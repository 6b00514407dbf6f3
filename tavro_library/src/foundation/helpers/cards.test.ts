/*
 * Checks how card numbers are recognised and masked, and how expiry dates are written.
 */
import { formatCardExpiry, maskCreditCardNumber, validateMadaCard } from './cards';

test.each([
  ['588845', true],
  ['5888 4512 3456 7890', true],
  ['4111 11', false],
  ['4111 1111 1111 1111', false],
  ['5888 4512 3456 7890 1', false],
  // The issuer with the longer prefix: up to the last digit and with it.
  ['4268 9700 1234 567', true],
  ['4268 9700 1234 5678', true],
])('%s is a mada card of 16 digits: %p', (cardNumber, expected) => {
  expect(validateMadaCard(cardNumber, 16)).toBe(expected);
});

test.each([
  ['4111 1111 1111 1234', undefined, '4111 **** **** 1234'],
  ['3782 822463 10005', 'american-express', '3782 ****** 10005'],
  ['1234567', undefined, '1234567'],
])('masks %s of the type %p as %s', (cardNumber, cardType, expected) => {
  expect(maskCreditCardNumber(cardNumber, cardType)).toBe(expected);
});

test('writes the expiry date with the year first', () => {
  expect(formatCardExpiry({ month: 5, centuryYear: 27 })).toBe('2705');
});
