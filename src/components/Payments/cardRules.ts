import {
  CreditCardTypes,
  findCardBrand,
  isCardExpiryValid,
  isCardNumberValid,
  type CardDetails,
  type TokenizedCardPaymentFlowStatus,
} from 'tavro_library';
import { object, string, boolean } from 'yup';
import type { ScannedCard } from '../../platform/cardScanner';
import { formatCardNumber, formatExpiryDate } from '../UI/CreditCard/cardFace';
import { paymentFunctions } from './paymentFunctions';

/** As the fields show them, but for the security code. */
interface CreditCardFormValues {
  cardNumber: string;
  /** "MM/YY" */
  cardDateExpire: string;
  cardSecurityCode: string;
  cardOwner: string;
  /** The brand's name, after a scan. */
  cardType: string;
  saveCard: boolean;
}

export const CREDIT_CARD_INITAL_VALUES: CreditCardFormValues = {
  cardNumber: '',
  cardDateExpire: '',
  cardSecurityCode: '',
  cardOwner: '',
  cardType: '',
  saveCard: false,
};

/** What the number of a card says of the other fields. */
interface CardProperties {
  cardType: string;
  cardTypeName: string;
  cardSecurityLength: number;
  cardNumberDigits: number;
}

const INITIAL_CARD_PROPERTIES: CardProperties = {
  cardType: CreditCardTypes.VISA,
  cardTypeName: 'Visa',
  cardSecurityLength: 3,
  cardNumberDigits: 16,
};

/** As long as a number could be of several brands, it is taken for an ordinary one. */
export function getCardProperties(cardNumber: string): CardProperties {
  const brand = findCardBrand(cardNumber);
  if (!brand) return INITIAL_CARD_PROPERTIES;
  const { type, name, numberLength, securityCodeLength } = brand;
  return {
    cardType: type,
    cardTypeName: name,
    cardSecurityLength: securityCodeLength,
    cardNumberDigits: numberLength,
  };
}

/** Saved cards name their brand as people write it. */
const AMEX_NAMES: readonly string[] = [
  CreditCardTypes.AMEX,
  'american express',
  'americanexpress',
  'amex',
];

export const getCardSecurityCodeLength = (cardType = '') =>
  AMEX_NAMES.includes(cardType.toLowerCase()) ? 4 : 3;

const required = string().required();

export const CreditCardFormValidationSchema = object({
  cardNumber: required.test('test-number', 'checkout.creditCard.invalidCardNumber', (number = '') =>
    isCardNumberValid(number),
  ),
  cardDateExpire: required
    .length(5)
    .test('test-date', 'checkout.creditCard.invalidData', (date = '') => isCardExpiryValid(date)),
  cardSecurityCode: required.test(
    'length',
    (code = '', { parent }) =>
      code.length === getCardSecurityCodeLength(getCardProperties(parent.cardNumber).cardType),
  ),
  cardOwner: required,
  cardType: string().defined(),
  saveCard: boolean().required(),
});

/** For the security code of a saved card, whose brand may not be known. */
export const securityCodeRule = (cardType?: string) =>
  required
    .test('length', 'Should have minimum length', ({ length } = '') =>
      cardType ? length === getCardSecurityCodeLength(cardType) : length === 3 || length === 4,
    )
    .matches(/^\d*$/, 'Should be an integer number');

export const CreditCardSecurityCodeValidationSchema = (cardType?: string) =>
  object({ cardSecurityCode: securityCodeRule(cardType) });

/** The card that a filled form describes. */
export function createPaymentInfoFromUserForm({
  creditCardInfoForm: {
    cardNumber,
    cardDateExpire,
    cardSecurityCode,
    cardOwner,
    saveCard,
    cardType,
  },
}: {
  creditCardInfoForm: CreditCardFormValues;
}): CardDetails {
  const [month = '', year = ''] = cardDateExpire.split('/');
  return {
    cardNumber: cardNumber.replace(/\s/g, ''),
    expiryDate: { month: Number.parseInt(month, 10), centuryYear: Number.parseInt(year, 10) },
    securityCode: cardSecurityCode,
    cardOwner,
    rememberMe: saveCard,
    cardType,
  };
}

export const isFormDisabled = ({
  formState: { isValid, dirty },
  paymentStatus,
}: {
  formState: { isValid: boolean; dirty: boolean };
  paymentStatus?: TokenizedCardPaymentFlowStatus;
}) =>
  !isValid ||
  !dirty ||
  (paymentStatus !== undefined && paymentFunctions.isPaymentInProgress(paymentStatus));

/** The form as a scan fills it. */
export function processScanCardInfo(card: ScannedCard): CreditCardFormValues {
  const {
    cardNumber,
    expiryMonth,
    expiryYear,
    cvv = '',
    cardholderName = '',
    cardType = '',
  } = card;
  return {
    cardNumber: formatCardNumber(cardNumber),
    cardDateExpire: formatExpiryDate(expiryMonth, expiryYear),
    cardSecurityCode: cvv,
    cardOwner: cardholderName,
    cardType,
    saveCard: false,
  };
}
