/*
 * Turns a basket into the request that Apple's payment sheet is opened with. The fields that both
 * systems share are put together first, from the configured merchant identifier and the price with
 * tax. The configured system then decides the form of the amount: a list of summary items for the
 * iOS app, one final total for the web portal. Any other system ends in an error.
 */
import { BUILT_IN_APPLE_MERCHANT_ID } from '../../foundation/configuration/builtInSettings';
import { SystemEnum } from '../../foundation/configuration/clientValues';
import { getConfigs } from '../../foundation/configuration/configs';
import type { ClientBasket } from '../../foundation/holders/clientBasket';

/** What Apple's payment sheet is told of a basket; each system's sheet wants it its own way. */
export interface ApplePayRequest {
  merchantIdentifier: string;
  supportedNetworks: string[];
  countryCode: string;
  currencyCode: string;
  paymentSummaryItems?: { label: string; amount: string }[];
  merchantCapabilities?: string[];
  total?: { type: string; label: string; amount: string };
}

export function fromBasketToApplePayDetails({
  pricing,
  basketItems,
}: ClientBasket): ApplePayRequest {
  const { system, payfort } = getConfigs();
  const { value, unit } = pricing.taxIncludedAmount;
  // Both forms carry the amount as text, and `String` pads nothing: 99.5 becomes "99.5", not
  // "99.50".
  const amount = String(value);
  const request = {
    merchantIdentifier: payfort?.appleMerchantId || BUILT_IN_APPLE_MERCHANT_ID,
    supportedNetworks: ['masterCard', 'visa', 'amex', 'maestro', 'mada'],
    countryCode: 'SA',
    currencyCode: unit,
  };
  if (system === SystemEnum.AppIOS)
    return { ...request, paymentSummaryItems: [{ label: 'Tavro', amount }] };
  if (system === SystemEnum.WebPortal)
    return {
      ...request,
      merchantCapabilities: ['supports3DS'],
      total: { type: 'final', label: basketItems[0]?.name || 'Tarvo', amount },
    };
  throw new Error('ApplePay not supported');
}
