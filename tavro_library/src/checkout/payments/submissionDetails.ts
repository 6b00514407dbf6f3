/*
 * Turns a payment token into the flat list of key and value pairs that a checkout is submitted
 * with. The method and the shape of the token choose between two sets of keys, one for Apple's
 * payment sheet and one for the card gateway. Both sets pass through `toDetails`, which drops
 * undefined values, so an optional value is left out by making it undefined.
 */
import type { CheckoutDetail } from '../../foundation/calls/checkoutManagement';
import { getConfigs } from '../../foundation/configuration/configs';
import { formatCardExpiry, maskCreditCardNumber } from '../../foundation/helpers/cards';
import { isCardPayment } from '../../foundation/helpers/payments';
import { ApplePayPaymentMethodTypeEnum, PaymentMethodEnum } from '../../foundation/values/payments';
import type { CardDetails } from './gatewayFields';
import type { PayfortResponse } from './gatewayPages';

/** What Apple's payment sheet hands over, as far as the back end wants it. */
export interface ApplePayToken {
  paymentData: {
    data: string;
    signature: string;
    header: { transactionId: string; ephemeralPublicKey: string; publicKeyHash: string };
  };
  paymentMethod: { displayName: string; network: string; type?: ApplePayPaymentMethodTypeEnum };
}

export type PaymentToken = PayfortResponse | ApplePayToken;

const { Debit, Credit, Prepaid, Store } = ApplePayPaymentMethodTypeEnum;

/**
 * Partial, so a type without an entry is still allowed; `describeApplePay` then sends 'unknown',
 * as it does when the sheet gives no type.
 */
const appleTypes: Partial<Record<ApplePayPaymentMethodTypeEnum, string>> = {
  [Debit]: 'debit',
  [Credit]: 'credit',
  [Prepaid]: 'prepaid',
  [Store]: 'store',
};

/** Those without a value are left out. */
const toDetails = (values: Record<string, string | undefined>): CheckoutDetail[] =>
  Object.entries(values).flatMap(([key, value]) => (value === undefined ? [] : { key, value }));

function describeApplePay({ paymentData, paymentMethod }: ApplePayToken) {
  const { data, signature, header } = paymentData;
  const { displayName, network, type } = paymentMethod;
  // The encrypted payment data itself goes out as `tokenName`, the key under which the card branch
  // sends the gateway's token.
  return {
    tokenName: data,
    signature,
    appleTransactionId: header.transactionId,
    ephemeralPublicKey: header.ephemeralPublicKey,
    publicKeyHash: header.publicKeyHash,
    appleDisplayName: displayName,
    appleNetwork: network,
    appleType: (type ? appleTypes[type] : undefined) ?? 'unknown',
  };
}

const describeCard = ({ cardNumber, cardOwner, expiryDate }: CardDetails) => ({
  cardNumber: maskCreditCardNumber(cardNumber),
  cardHolder: cardOwner,
  cardExpire: formatCardExpiry(expiryDate),
});

interface TokenSubmission {
  paymentMethod: `${PaymentMethodEnum}`;
  language: string;
  token: PaymentToken;
  /** The card behind a token of the card gateway. Only its masked number is sent. */
  card?: CardDetails;
  rememberMe?: boolean;
}

/** What a checkout is submitted with to pay by a token. Throws for a method that has none. */
export function buildTokenSubmission({
  paymentMethod,
  language,
  token,
  card,
  rememberMe,
}: TokenSubmission): CheckoutDetail[] {
  // Both conditions count: an Apple Pay payment whose token lacks `paymentData` goes on to the
  // checks for a gateway token below.
  if (paymentMethod === PaymentMethodEnum.ApplePay && 'paymentData' in token)
    return toDetails({ ...describeApplePay(token as ApplePayToken), language });
  const { token_name: tokenName } = token as PayfortResponse;
  if (!isCardPayment({ paymentMethod }) || !tokenName) throw new Error('No token to pay with');
  // `toDetails` drops undefined but keeps empty strings, hence the `|| undefined` on the URL and
  // the language. `rememberMe` has three cases: true sends 'YES', false sends 'NO', and undefined
  // sends no such key. Without a card, the spread adds nothing.
  return toDetails({
    tokenName,
    returnUrl: getConfigs().payfort?.purchaseReturnUrl || undefined,
    language: language || undefined,
    ...(card && describeCard(card)),
    rememberMe: rememberMe === undefined ? undefined : rememberMe ? 'YES' : 'NO',
  });
}
