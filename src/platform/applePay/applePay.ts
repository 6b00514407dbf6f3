/** What the payment sheet asks for. */
export interface ApplePaySheet {
  merchantIdentifier: string;
  supportedNetworks: string[];
  countryCode: string;
  currencyCode: string;
  paymentSummaryItems?: { label: string; amount: string }[];
}
