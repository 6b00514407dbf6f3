import type { TFunction } from 'i18next';
import {
  BasketCouponTypeEnum,
  BasketShippingTypesEnum,
  ChargeTypeEnum,
  groupPhoneNumber,
} from 'tavro_library';

/** What the customer reads for a row of a basket or an invoice, where the server has only a code. */
export function resolveItemLabel(label: string, t: TFunction): string {
  if (label === BasketShippingTypesEnum.PICK_UP) return t('basketContainer.text.pickupDelivery');
  if (label === BasketShippingTypesEnum.STANDARD) return t('basketContainer.text.standardDelivery');
  const code = label.toLowerCase();
  if (code === ChargeTypeEnum.discount) return t('basketContainer.text.youSaved');
  if (code === BasketCouponTypeEnum.promo)
    return t('basketContainer.text.couponTotal', { promoCode: '' }).trim();
  // What is left of the name may begin with a blank, which would push the line out of its row.
  return groupPhoneNumber(getPricingVatName(label, t('common.vatLabel')).trim());
}

/** "VAT" as a word of its own or beside digits, but not in "private". */
const VAT = /(^|[^A-Z])VAT(?![A-Z])/;

/** The tax is named in the customer's language, behind its rate. */
export function getPricingVatName(name: string, vatLabel: string): string {
  const upperCase = name.toUpperCase();
  return VAT.test(upperCase) ? `${upperCase.replace(VAT, '$1')} ${vatLabel}` : name;
}
