/*
 * Checks the card rules table by table: which cards the form accepts, how dates are shown and
 * read, what a scan fills in and which codes a saved card takes. The form's rows each lay a small
 * change over one valid card, so a failing row points at what it changed.
 */
import {
  creditCardValidationSchema,
  CreditCardSecurityCodeValidationSchema,
  formatExpirationDate,
  maskCreditCardNumber,
  processScanCardInfo,
  toCardDetails,
} from './cardRules';

const card = {
  creditCardNumber: '4111111111111111',
  expirationDate: '09/39',
  cvv: '123',
  nameOnCard: 'Noura',
};
/**
 * Replaces the number alone. The code stays '123', which is why the row without a `cvv` of its own
 * is refused.
 */
const amex = { creditCardNumber: '378282246310005' };

test.each([
  ['a card', {}, true],
  ['an American Express card with its longer code', { ...amex, cvv: '1234' }, true],
  ['the same with a short code', amex, false],
  ['one of mada’s cards', { creditCardNumber: '9682011111111111' }, true],
  ['a mistyped number', { creditCardNumber: '4111111111111112' }, false],
  ['a card that has expired', { expirationDate: '09/19' }, false],
  ['nobody’s card', { nameOnCard: '' }, false],
])('%s: can pay is %p', async (_what, change, canPay) => {
  expect(await creditCardValidationSchema.isValid({ ...card, ...change })).toBe(canPay);
});

// Up to four digits are split after the second, and '12/' loses its slash, so it can be deleted.
// With six digits the text keeps its shape.
test.each([
  ['1', '1'],
  ['122', '12/2'],
  ['12/', '12'],
  ['1239', '12/39'],
  ['١٢٣٩', '12/39'],
  ['12/2039', '12/2039'],
  ['١٢/٢٠٣٩', '12/2039'],
])('the date %s is shown as %s', (typed, shown) => {
  expect(formatExpirationDate(typed)).toBe(shown);
});

test.each(['12/39', '12/2039', '122039'])('%s is the same date for the gateway', (date) => {
  const { expiryDate } = toCardDetails({ ...card, expirationDate: date });
  expect(expiryDate).toEqual({ month: 12, centuryYear: 39 });
});

test('a scan fills the form', () => {
  const filled = processScanCardInfo({
    cardNumber: '4111111111111111',
    expiryMonth: 9,
    expiryYear: 2039,
    cardholderName: 'Noura',
  });
  expect(filled).toEqual({ ...card, cvv: '' });
  expect(maskCreditCardNumber(filled.creditCardNumber)).toBe('4111 1111 1111 1111');
});

test.each([
  ['American Express', '1234', true],
  ['AmericanExpress', '123', false],
  ['Visa', '123', true],
  ['Visa', '12a', false],
  ['', '1234', true],
])('a saved card of "%s" with the code %s: can pay is %p', async (brand, cvv, canPay) => {
  expect(await CreditCardSecurityCodeValidationSchema(brand).isValid({ cvv })).toBe(canPay);
});
