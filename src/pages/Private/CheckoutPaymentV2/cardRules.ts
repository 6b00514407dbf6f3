import {
  findCardBrand,
  isCardCodeValid,
  isCardExpiryValid,
  isCardNumberValid,
  readCardExpiry,
  transformPhoneNumber,
  type CardDetails,
} from 'tavro_library';
import { object, string } from 'yup';
import { transformDigits } from '../../../components/Forms/transformDigits';
import { securityCodeRule } from '../../../components/Payments/cardRules';
import {
  formatCardNumber,
  formatExpiryDate,
  groupCardDigits,
} from '../../../components/UI/CreditCard/cardFace';
import type { ScannedCard } from '../../../platform/cardScanner';

export interface CreditCardFormValues {
  /** Digits alone; the field shows them in groups. */
  creditCardNumber: string;
  /** "MM/YY" */
  expirationDate: string;
  cvv: string;
  nameOnCard: string;
}

export const NO_CARD: CreditCardFormValues = {
  creditCardNumber: '',
  expirationDate: '',
  cvv: '',
  nameOnCard: '',
};

const USUAL_NUMBER = 16;
const USUAL_CODE = 3;

/** What the number of a card says of its fields. */
export function resolveCardInfo(cardNumber: string) {
  const { numberLength = USUAL_NUMBER, securityCodeLength = USUAL_CODE } =
    findCardBrand(cardNumber) ?? {};
  return { maxNumberLength: numberLength, maxCvvLength: securityCodeLength };
}

const required = (name: string) => string().required(`${name} is required`);

export const creditCardValidationSchema = object({
  creditCardNumber: required('Credit card number').test(
    'test-credit-card',
    'Invalid credit card number',
    (number = '') => isCardNumberValid(number),
  ),
  expirationDate: required('Expiration date').test(
    'test-expiration-date',
    'Invalid expiration date',
    (date = '') => isCardExpiryValid(date),
  ),
  cvv: required('CVV').test('test-cvv', 'Invalid CVV', (code = '', { parent }) =>
    isCardCodeValid(code, resolveCardInfo(parent.creditCardNumber).maxCvvLength),
  ),
  nameOnCard: required('Name on card'),
});

/** For the security code of a saved card. */
export const CreditCardSecurityCodeValidationSchema = (cardType: string) =>
  object({ cvv: securityCodeRule(cardType) });

/** In groups of four, whatever the brand. */
export const maskCreditCardNumber = (cardNumber: string) => groupCardDigits(cardNumber);

/** A date that is longer than "MM/YY" stays as it was typed or filled in. */
export function formatExpirationDate(typed: string) {
  const digits = transformDigits(typed);
  if (digits.length > 4) return transformPhoneNumber(typed);
  return [digits.slice(0, 2), digits.slice(2)].filter(Boolean).join('/');
}

export const shouldDisplayScanButton = ({ creditCardNumber }: CreditCardFormValues) =>
  !isCardNumberValid(creditCardNumber);

export function processScanCardInfo(card: ScannedCard): CreditCardFormValues {
  const { cardNumber, expiryMonth, expiryYear, cvv = '', cardholderName = '' } = card;
  return {
    creditCardNumber: transformDigits(formatCardNumber(cardNumber)),
    expirationDate: formatExpiryDate(expiryMonth, expiryYear),
    cvv,
    nameOnCard: cardholderName,
  };
}

/** The card that a valid form describes. It isn't saved for the next time. */
export const toCardDetails = (values: CreditCardFormValues): CardDetails => ({
  cardNumber: values.creditCardNumber,
  expiryDate: readCardExpiry(values.expirationDate) ?? { month: 0, centuryYear: 0 },
  securityCode: values.cvv,
  cardOwner: values.nameOnCard,
  rememberMe: false,
});
