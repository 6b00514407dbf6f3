import { findEntryByName } from './entries';

/** A characteristic of an offer may have several values. */
interface OfferCharacteristic {
  name?: string;
  productSpecCharacteristicValue?: readonly { value?: string }[];
}

interface Offer {
  prodSpecCharValueUse?: readonly OfferCharacteristic[];
}

const findValues = (name: string, characteristics?: readonly OfferCharacteristic[]) =>
  findEntryByName(name, characteristics)?.productSpecCharacteristicValue?.map(({ value }) => value);

/** The first value of a characteristic. */
export const findCharacteristicValue = (
  name: string,
  characteristics?: readonly OfferCharacteristic[],
) => findValues(name, characteristics)?.[0];

/** Where the shop sends who opens the offer. */
export const getRedirectUrl = (offer?: Offer) =>
  findCharacteristicValue('redirectUrl', offer?.prodSpecCharValueUse);

/** Nothing when the offer doesn't say. */
export function isGiftShopOffer(offer?: Offer) {
  const values = findValues('giftShop', offer?.prodSpecCharValueUse);
  return values && values[0] === 'true';
}

export const hasProductTag = (offer: Offer | undefined, tag: string) =>
  findValues('productTag', offer?.prodSpecCharValueUse)?.includes(tag) ?? false;

/** The offer's id in the content. */
export const getVarietyId = (characteristics?: readonly OfferCharacteristic[]) =>
  findCharacteristicValue('varietyId', characteristics);

interface Identified {
  id?: string;
}

export const findOfferPrice = <Price extends Identified>(
  offer: { productOfferingPrice?: readonly Price[] },
  priceId: string,
) => offer.productOfferingPrice?.find(({ id }) => id === priceId);

export const findVarietyOffering = <Variety extends Identified>(
  offer: { varietyProductOffering?: readonly Variety[] } | undefined,
  varietyId: string,
) => offer?.varietyProductOffering?.find(({ id }) => id === varietyId);
