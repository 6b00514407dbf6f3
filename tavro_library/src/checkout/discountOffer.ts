import type { ProductOffer } from '../foundation/calls/productManagement';
import { findEntryByName, getCharacteristicValue } from '../foundation/helpers/entries';
import { findOfferPrice } from '../foundation/helpers/offers';
import { CurrencyEnum } from '../foundation/values/currency';

/** What the care portal shows of a product before an agent gives a discount on it. */
export function formatUnitPrice(offer?: ProductOffer) {
  const price = offer && findOfferPrice(offer, 'unitPrice')?.price;
  return price?.value === undefined ? '' : `${price.value} ${price.unit ?? CurrencyEnum.SAR}`;
}

/** In English, whatever the agent's language. */
export const listProductBenefits = ({ allowance = [] }: Partial<ProductOffer> = {}) =>
  allowance.flatMap(({ characteristics }) => {
    const name = getCharacteristicValue('commercialNameEN', characteristics);
    return name ? `- ${name}` : [];
  });

/** The discounts that an agent may give. */
export const listDiscountOptions = ({ prodSpecCharValueUse }: Partial<ProductOffer> = {}) =>
  (
    findEntryByName('discountPercentage_list', prodSpecCharValueUse)
      ?.productSpecCharacteristicValue ?? []
  ).map(({ value = '', description = value }) => ({ id: value, value: `${description}%` }));
