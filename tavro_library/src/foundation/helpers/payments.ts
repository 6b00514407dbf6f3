import { SystemEnum } from '../configuration/clientValues';
import { getConfigs } from '../configuration/configs';
import type { ServerShoppingCart } from '../holders/serverCart';
import { PaymentMethodEnum } from '../values/payments';

/** How the server's cart is paid; nothing while no method is chosen. */
export const getBasketPayment = ({ payment }: Pick<ServerShoppingCart, 'payment'>) =>
  payment && { id: payment.id, paymentMethod: payment.paymentMethod?.['@type'] };

export const buildPaymentMethodUpdate = (paymentMethod: `${PaymentMethodEnum}`) => ({
  paymentMethod: { '@type': paymentMethod },
});

/** Proof of a national sign-on, as a cart carries it. */
export const buildIamTokenCharacteristics = (token: string, transactionId: string) => [
  { name: 'iamToken', value: token },
  { name: 'iamTransactionId', value: transactionId },
];

interface PaymentParameters {
  paymentMethod: `${PaymentMethodEnum}`;
  actions?: { updatePaymentMethod?: unknown };
}

export const canUpdatePaymentMethod = ({ actions }: Pick<PaymentParameters, 'actions'>) =>
  typeof actions?.updatePaymentMethod === 'function';

type ChosenMethod = Pick<PaymentParameters, 'paymentMethod'>;

export const isCardPayment = ({ paymentMethod }: ChosenMethod) =>
  paymentMethod === PaymentMethodEnum.CreditCard || paymentMethod === PaymentMethodEnum.DebitCard;

export const isIosApplePay = ({ paymentMethod }: ChosenMethod) =>
  paymentMethod === PaymentMethodEnum.ApplePay && getConfigs().system === SystemEnum.AppIOS;
