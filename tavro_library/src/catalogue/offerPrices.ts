/*
 * Reads the price entries of an offer and flattens them into one price description. A points entry
 * is preferred to the unit price, while the reward id comes from the unit price in both cases.
 */
import type { ProductOffer } from '../foundation/calls/productManagement';
import { getCharacteristicValue } from '../foundation/helpers/entries';
import { findOfferPrice } from '../foundation/helpers/offers';
import type { ProductPriceInfo } from './productData';

/** Nothing for what isn't a number, rather than a price of nothing. */
function readAmount(value?: number | string) {
  // A missing value becomes the text "undefined", which parses to NaN and so to nothing. Parsing
  // stops at the first character that doesn't fit, so "12.5 SAR" gives 12.5, and 0 stays 0.
  const amount = parseFloat(String(value));
  return Number.isNaN(amount) ? undefined : amount;
}

const findPointsPrice = (offer: ProductOffer) => findOfferPrice(offer, 'totalPoints');

export const isPricedInPoints = (offer: ProductOffer) =>
  findPointsPrice(offer)?.price !== undefined;

/** What the offer costs; nothing when it doesn't say. A price in points comes before one in money. */
export function getProductPriceInfo(offer?: ProductOffer): ProductPriceInfo | undefined {
  const unitPrice = offer && findOfferPrice(offer, 'unitPrice');
  const main = (offer && findPointsPrice(offer)) ?? unitPrice;
  if (!offer || !main?.price) return undefined;
  // The regular price counts as the old one only beside a promotional entry; without that entry
  // oldValue stays undefined.
  const hasPromotion = findOfferPrice(offer, 'promoPrice') !== undefined;
  return {
    currentValue: readAmount(main.price.value),
    currentTaxIncludedValue: readAmount(main.price.taxIncludedValue),
    currency: main.price.unit,
    priceType: main.priceType,
    recurringChargePeriodType: offer.productOfferingPrice?.find(
      ({ recurringChargePeriodType }) => recurringChargePeriodType,
    )?.recurringChargePeriodType,
    rewardId: getCharacteristicValue('rewardId', unitPrice?.characteristics),
    oldValue: hasPromotion
      ? readAmount(findOfferPrice(offer, 'regularPrice')?.price?.value)
      : undefined,
  };
}
