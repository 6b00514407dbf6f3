import { getProductMsisdn } from '../foundation/helpers/invoices';
import type { BasketItem, ClientBasket } from '../foundation/holders/clientBasket';
import { PaymentMethodEnum } from '../foundation/values/payments';
import { type CheckoutSummary, listBasketNumbers } from './checkoutSummary';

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

/** A basket has the price of its delivery, also where that is free, as long as it holds what is delivered. */
export const isDelivered = ({ pricingShipping }: ClientBasket) => pricingShipping !== undefined;

const isForNewLine = ({ product }: BasketItem) => !product.isSimSwap && !product.isESimSwap;

/** Only for an eSIM does a checkout put the identity of its buyer into the cart. */
const holdsIdentity = ({ contactMedium = [] }: ClientBasket) =>
  contactMedium.some(
    ({ mediumType, mediumCharacteristic }) =>
      mediumType === 'personal_address' && mediumCharacteristic.recipientId,
  );

/** Named as one, or put aside for the parcel that brings it. */
const isSimCard = ({ product: { isESim, bundleItems = [] } }: BasketItem, basket: ClientBasket) =>
  isESim === false ||
  (isDelivered(basket) &&
    bundleItems.some(({ requiresStockReservation }) => requiresStockReservation));

/**
 * Not every cart names the kind of its SIMs. Where it names no eSIM, what was asked for one tells of a
 * new line that has its number: what is left of an eSIM that was taken out has none.
 */
const isUnnamedESim = (item: BasketItem, basket: ClientBasket) =>
  basket.basketItems.every(({ product }) => !product.isESim) &&
  holdsIdentity(basket) &&
  isForNewLine(item) &&
  !isSimCard(item, basket);

export function listBoughtSims(
  basket: ClientBasket,
  { numberSelectionDetails }: Pick<CheckoutSummary, 'numberSelectionDetails'> = {},
): BoughtSim[] {
  const numbers = numberSelectionDetails?.selectedNumbers ?? [];
  const findNumber = (cartId: string) =>
    numbers.find(({ id }) => id === cartId)?.phoneNumber ??
    listBasketNumbers(basket).find(({ relationships = [] }) =>
      relationships.some(({ id }) => id === cartId),
    )?.product.name;
  return basket.basketItems.flatMap((item) =>
    item.cartIds.flatMap((cartId) => {
      const chosen = findNumber(cartId);
      const isESim = item.product.isESim || (Boolean(chosen) && isUnnamedESim(item, basket));
      if (isForNewLine(item) && !isESim && !chosen) return [];
      return {
        cartId,
        isESim,
        isForNewLine: isForNewLine(item),
        msisdn: chosen ?? getProductMsisdn(item.product),
      };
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

/** Nothing is paid before the parcel is there. */
export const isPaidAtDoor = ({ payment }: ClientBasket) =>
  payment?.paymentMethod === PaymentMethodEnum.PayOnDelivery;
