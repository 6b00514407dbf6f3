/*
 * Checks how codes from the server become readable labels, and that ordinary names stay as they
 * are.
 */
import type { TFunction } from 'i18next';
import { getPricingVatName, resolveItemLabel } from './itemLabels';

// Removing VAT leaves the blank before the new name; `resolveItemLabel` trims it later.
test.each([
  ['VAT 15%', ' 15% Tax'],
  ['vat15', '15 Tax'],
  ['VAT', ' Tax'],
  ['Private line', 'Private line'],
  ['Vatican roaming', 'Vatican roaming'],
])('a charge named "%s" is called "%s"', (name, shown) => {
  expect(getPricingVatName(name, 'Tax')).toBe(shown);
});

// "Standard" stays because shipping codes must match in case, while discount and promo codes
// needn't.
test.each([
  ['PICKUP', 'basketContainer.text.pickupDelivery'],
  ['STANDARD', 'basketContainer.text.standardDelivery'],
  ['Standard', 'Standard'],
  ['DISCOUNT', 'basketContainer.text.youSaved'],
  ['Promo', 'basketContainer.text.couponTotal'],
  ['VAT 15%', '15% common.vatLabel'],
  ['966500000002', '966\u00A0500\u00A0000\u00A0002'],
])('a row labelled "%s" reads "%s"', (label, shown) => {
  expect(resolveItemLabel(label, ((key: string) => key) as TFunction)).toBe(shown);
});
