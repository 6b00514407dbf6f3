/*
 * Builds the parts of a cart that concern payment and sign-on, and tells payment methods apart.
 */
import { SystemEnum } from '../configuration/clientValues';
import { getConfigs } from '../configuration/configs';
import { PaymentMethodEnum } from '../values/payments';

export const buildPaymentMethodUpdate = (paymentMethod: `${PaymentMethodEnum}`) => ({
  paymentMethod: { '@type': paymentMethod },
});

/** Proof of a national sign-on, as a cart carries it. */
export const buildIamTokenCharacteristics = (token: string, transactionId: string) => [
  { name: 'iamToken', value: token },
  { name: 'iamTransactionId', value: transactionId },
];

interface ChosenMethod {
  paymentMethod: `${PaymentMethodEnum}`;
}

/**
 * Credit and debit cards both count; Apple Pay doesn't, even though a card may stand behind it.
 */
export const isCardPayment = ({ paymentMethod }: ChosenMethod) =>
  paymentMethod === PaymentMethodEnum.CreditCard || paymentMethod === PaymentMethodEnum.DebitCard;

/**
 * The system is read from the configuration on each call, so the configuration must be set up
 * before an Apple Pay choice is checked.
 */
export const isIosApplePay = ({ paymentMethod }: ChosenMethod) =>
  paymentMethod === PaymentMethodEnum.ApplePay && getConfigs().system === SystemEnum.AppIOS;
