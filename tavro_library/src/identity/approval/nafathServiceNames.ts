/*
 * Chooses the service name that an approval is asked for, either from a basket and its selected
 * number or from the type and donor of an existing order. Both ways test the SIM swap first and
 * use the transfer between networks only for a number from a foreign operator.
 */
import type { CheckoutSummary } from '../../checkout/checkoutSummary';
import type { ClientBasket } from '../../foundation/holders/clientBasket';
import { OrderTypeEnum } from '../../foundation/values/internal/orders';
import { NafathServiceNameEnum } from '../../foundation/values/nafath';

const {
  ISSUE_NEW_MOBILE_INDIVIDUAL,
  ISSUE_NEW_SIM_INDIVIDUAL,
  TRANSFER_MOBILE_OWNERSHIP_BETWEEN_NETWORKS,
} = NafathServiceNameEnum;

/** The operator's own other brand. */
const OWN_BRAND = 'ALCORVEL';

/** What the buyer approves with the purchase of a running checkout. */
export function getNafathServiceNameForPurchase(
  { basketItems }: ClientBasket,
  summary?: CheckoutSummary,
) {
  if (basketItems.some(({ product }) => product.isSimSwap || product.isESimSwap))
    return ISSUE_NEW_SIM_INDIVIDUAL;
  // Only the first selected number counts; a missing summary gives none.
  const [number] = summary?.numberSelectionDetails?.selectedNumbers ?? [];
  if (!number || number.isNewNumber || !number.operator) return ISSUE_NEW_MOBILE_INDIVIDUAL;
  return number.isVEK ? ISSUE_NEW_SIM_INDIVIDUAL : TRANSFER_MOBILE_OWNERSHIP_BETWEEN_NETWORKS;
}

/** What is approved with an order that exists. */
export function resolveNafathServiceName(orderType?: string, donorOperator?: string) {
  if (orderType === OrderTypeEnum.SIM_SWAP) return ISSUE_NEW_SIM_INDIVIDUAL;
  if (orderType !== OrderTypeEnum.MNP_PORTIN) return ISSUE_NEW_MOBILE_INDIVIDUAL;
  // A port-in without a known donor is treated like one from the own brand.
  return !donorOperator || donorOperator === OWN_BRAND
    ? ISSUE_NEW_SIM_INDIVIDUAL
    : TRANSFER_MOBILE_OWNERSHIP_BETWEEN_NETWORKS;
}
