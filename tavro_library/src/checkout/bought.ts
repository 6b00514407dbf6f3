import { getProductMsisdn } from '../foundation/helpers/invoices';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import { PaymentMethodEnum } from '../foundation/values/payments';
import type { CheckoutSummary } from './checkoutSummary';

/*
 * What a basket is: whoever tells of a purchase, or asks for something because of it, asks here. What
 * its buyer has filled in on the way may be left from something that was taken out again.
 */

/** A SIM that is bought. */
export interface BoughtSim {
  /** The cart item that brings it. */
  cartId: string;
  isESim: boolean;
  /** Else it takes the place of the SIM that a line has. */
  isForNewLine: boolean;
  /** The number that it is for; nothing until it is chosen, or told. */
  msisdn?: string | undefined;
}

export function listBoughtSims(
  { basketItems }: ClientBasket,
  { numberSelectionDetails }: Pick<CheckoutSummary, 'numberSelectionDetails'> = {},
): BoughtSim[] {
  const numbers = numberSelectionDetails?.selectedNumbers ?? [];
  return basketItems.flatMap(({ product, cartIds }) =>
    cartIds.flatMap((cartId) => {
      const isForNewLine = !product.isSimSwap && !product.isESimSwap;
      const chosen = numbers.find(({ id }) => id === cartId)?.phoneNumber;
      const isESim = Boolean(product.isESim);
      if (isForNewLine && !isESim && !chosen) return [];
      return { cartId, isESim, isForNewLine, msisdn: chosen ?? getProductMsisdn(product) };
    }),
  );
}

/** Whoever has bought nothing else to sign in with waits for their eSIM. */
export const bringsSimCard = (...purchase: Parameters<typeof listBoughtSims>) =>
  listBoughtSims(...purchase).some(({ isESim }) => !isESim);

const listESims = (basket: ClientBasket) => listBoughtSims(basket).filter(({ isESim }) => isESim);

/** An eSIM is there only once the identity of its buyer has been checked. */
export const hasESim = (basket: ClientBasket) => listESims(basket).length > 0;

/** Of whoever changes their line to an eSIM the national address is known. A new line needs it. */
export const needsOnlyNationality = (basket: ClientBasket) =>
  hasESim(basket) && listESims(basket).every(({ isForNewLine }) => !isForNewLine);

/** A basket has the price of its delivery, also where that is free, as long as it holds what is delivered. */
export const isDelivered = ({ pricingShipping }: ClientBasket) => pricingShipping !== undefined;

/** Nothing is paid before the parcel is there. */
export const isPaidAtDoor = ({ payment }: ClientBasket) =>
  payment?.paymentMethod === PaymentMethodEnum.PayOnDelivery;
