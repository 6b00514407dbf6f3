import {
  PaymentComplete,
  PaymentMethodNameEnum,
  PaymentRequest,
  type IosPKToken,
  type PaymentResponse,
  type SupportedNetworkEnum,
} from '@rnw-community/react-native-payments';
import type { ApplePaySheet } from './applePay';

/** Apple numbers the types of cards; the package names them. */
const cardTypes: Partial<Record<string, number>> = {
  PKPaymentMethodTypeDebit: 1,
  PKPaymentMethodTypeCredit: 2,
  PKPaymentMethodTypePrepaid: 3,
  PKPaymentMethodTypeStore: 4,
};

const toToken = ({ paymentMethod, ...token }: IosPKToken) =>
  JSON.stringify({
    ...token,
    paymentMethod: { ...paymentMethod, type: cardTypes[paymentMethod.type] ?? 0 },
  });

function describe({ paymentSummaryItems, supportedNetworks, ...merchant }: ApplePaySheet) {
  const [item] = paymentSummaryItems ?? [];
  const amount = { currency: merchant.currencyCode, value: item?.amount ?? '0' };
  const data = { ...merchant, supportedNetworks: supportedNetworks as SupportedNetworkEnum[] };
  return new PaymentRequest([{ supportedMethods: PaymentMethodNameEnum.ApplePay, data }], {
    total: { label: item?.label ?? '', amount },
  });
}

/** Whether the phone can pay so; the customer may still have to add a card. */
export async function canPayWithApplePay(): Promise<boolean> {
  try {
    return await describe({
      merchantIdentifier: '',
      supportedNetworks: ['visa', 'masterCard', 'mada'],
      countryCode: 'SA',
      currencyCode: 'SAR',
    }).canMakePayment();
  } catch {
    return false;
  }
}

let openSheet: PaymentResponse | undefined;

/**
 * Opens the payment sheet and gives its token as JSON; rejects when the customer closes it. The sheet
 * waits for `completeApplePay`.
 */
export async function requestApplePay(sheet: ApplePaySheet): Promise<string> {
  openSheet = await describe(sheet).show();
  return toToken(openSheet.details.applePayToken);
}

/** Tells the open sheet how it went, which closes it. */
export async function completeApplePay(isPaid: boolean): Promise<void> {
  const sheet = openSheet;
  openSheet = undefined;
  await sheet?.complete(isPaid ? PaymentComplete.SUCCESS : PaymentComplete.FAIL);
}
