/*
 * Turns product offers into the tabs under which new numbers are listed. Port-in offers are
 * dropped, each of the others becomes a tab from its own data, and content entries with the same
 * id are then laid over it. Price and label are texts in the configured language, so the mapping
 * has to run again when that changes.
 */
import type { MsisdnCategoriesContent } from '../../foundation/calls/deliveryContent';
import type { OfferPrice, ProductOffer } from '../../foundation/calls/productManagement';
import { getConfigs } from '../../foundation/configuration/configs';
import { CurrencyHelper } from '../../foundation/helpers/money';
import { findCharacteristicValue } from '../../foundation/helpers/offers';
import { raise } from '../../foundation/requests/raise';
import { isPortInCategory, type NumberCategoryTab } from './msisdnSelection';

/** "SAR 57.50", or "57.50 SAR " with the amount first: what the number adds to the total. */
function formatNumberCategoryPrice(prices: readonly OfferPrice[], isAmountFirst: boolean) {
  const { translate } = getConfigs();
  // Only the first price of an offer counts. The amount with tax wins, and the plain value steps
  // in when that one is undefined.
  const { value, taxIncludedValue = value, unit } = prices[0]?.price ?? raise();
  // Number() turns a text such as "0.00" into 0 as well, so that reads as free too.
  if (!Number(taxIncludedValue)) return translate('common.freeLabel');
  const amount = CurrencyHelper.formatAmountValue(taxIncludedValue ?? '');
  const currency = CurrencyHelper.getTranslatedUnit(unit, translate);
  return isAmountFirst ? `${amount} ${currency} ` : `${currency} ${amount}`;
}

type CategoryContent = NonNullable<MsisdnCategoriesContent['msisdnCategoryList']>;

/** The classes of new numbers. An offer without a price or a kind can't be bought: it ends the list. */
export function mapNumberCategories({
  responseData,
  categoriesContent,
  isTvr4930Enabled,
}: {
  responseData: readonly ProductOffer[];
  categoriesContent: CategoryContent;
  isTvr4930Enabled: boolean;
}): NumberCategoryTab[] {
  const { language = 'ar' } = getConfigs();
  return responseData
    .filter((offer) => !isPortInCategory(offer))
    .map(({ id, name = '', category, productOfferingPrice, prodSpecCharValueUse }) => {
      const tab: NumberCategoryTab = {
        groupId: id,
        inventoryGroupId: findCharacteristicValue('inventoryGroup', prodSpecCharValueUse) ?? '',
        price: formatNumberCategoryPrice(productOfferingPrice ?? raise(), isTvr4930Enabled),
        type: (category?.[0] ?? raise()).name ?? '',
        color: '',
        imagePath: '',
        active: false,
        label: name,
      };
      // Entries apply in their order: a later color replaces an earlier one, an empty label or
      // image path replaces nothing, and one default entry is enough to make the tab active.
      return categoriesContent
        .filter((content) => content.id === id)
        .reduce(
          (decorated, { letteringColor = '', titles, imagePath, defaultTabDisplayed }) => ({
            ...decorated,
            color: letteringColor,
            label: titles?.[language] || decorated.label,
            imagePath: imagePath || decorated.imagePath,
            active: decorated.active || defaultTabDisplayed === true,
          }),
          tab,
        );
    });
}
