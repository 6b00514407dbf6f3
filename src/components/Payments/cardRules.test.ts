/*
 * Checks the rules of the card form by example: which forms can pay, what the gateway gets, how a
 * scan fills the fields and how long the security code is. The first table changes a card that can
 * pay, so a refusal comes from the change in its row.
 */
import {
  createPaymentInfoFromUserForm,
  CREDIT_CARD_INITAL_VALUES,
  CreditCardFormValidationSchema,
  getCardProperties,
  getCardSecurityCodeLength,
  processScanCardInfo,
} from './cardRules';

/**
 * The date must lie ahead of the day the tests run, or the cases that can pay fail.
 */
const card = {
  ...CREDIT_CARD_INITAL_VALUES,
  cardNumber: '4111 1111 1111 1111',
  cardDateExpire: '09/39',
  cardSecurityCode: '123',
  cardOwner: 'Noura',
};
/**
 * Fifteen digits and a code of four. The brand is found from the number, as cardType stays empty.
 */
const amex = { cardNumber: '3782 822463 10005', cardSecurityCode: '1234' };

test.each([
  ['a card', {}, true],
  ['an American Express card with its longer code', amex, true],
  ['the same with a short code', { ...amex, cardSecurityCode: '123' }, false],
  ['a mistyped number', { cardNumber: '4111 1111 1111 1112' }, false],
  ['a card that has expired', { cardDateExpire: '09/19' }, false],
  ['half a date', { cardDateExpire: '09/3' }, false],
  ['nobody’s card', { cardOwner: '' }, false],
])('%s: can pay is %p', async (_what, change, canPay) => {
  expect(await CreditCardFormValidationSchema.isValid({ ...card, ...change })).toBe(canPay);
});

test('the gateway gets the card without what the fields add', () => {
  // "09/39" is split at the slash into the numbers 9 and 39; the year keeps its two digits.
  expect(createPaymentInfoFromUserForm({ creditCardInfoForm: card })).toMatchObject({
    cardNumber: '4111111111111111',
    expiryDate: { month: 9, centuryYear: 39 },
  });
});

// Seventeen digits and a month of 0 fit no card, so those fields stay empty.
test.each([
  [
    { cardNumber: '378282246310005', expiryMonth: 5, expiryYear: 2031 },
    { cardNumber: '3782 822463 10005', cardDateExpire: '05/31' },
  ],
  [
    { cardNumber: '41111111111111111', expiryMonth: 0, expiryYear: 31 },
    { cardNumber: '', cardDateExpire: '' },
  ],
])('a scan of %p fills the form', (scan, filled) => {
  expect(processScanCardInfo(scan)).toMatchObject({ ...filled, cardSecurityCode: '' });
});

test('the number says how long the others are, also as a saved card names its brand', () => {
  expect(getCardProperties(amex.cardNumber)).toMatchObject({
    cardNumberDigits: 15,
    cardSecurityLength: 4,
  });
  // Capitals don't matter, and an unknown brand counts as one with three digits.
  const names = ['american-express', 'American Express', 'Visa', undefined];
  expect(names.map(getCardSecurityCodeLength)).toEqual([4, 4, 3, 3]);
});
