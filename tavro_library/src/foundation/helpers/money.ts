import type { Translate } from '../configuration/libraryConfig';
import { type Amount, formatDecimals, readLeadingNumber } from './numbers';
import { translateUnit } from './units';

function formatPriceValue(value: Amount) {
  const amount = readLeadingNumber(value);
  return amount === undefined ? '' : formatDecimals(amount, 2);
}

const formatAmountValue = (value: Amount) => formatPriceValue(value).replace(/\.00$/, '');

/** Texts of amounts, in riyals unless a record names another unit. */
export const CurrencyHelper = {
  /** Two decimals, or none for a whole amount; empty when the value holds no number. */
  formatAmountValue,

  /** The unit in front: "SAR 12.50". */
  formatAmountValueWithCurrency(value: Amount, unit: string) {
    const amount = formatAmountValue(value);
    return amount && `${unit} ${amount}`;
  },

  /** Always two decimals; empty when the value holds no number. */
  formatPriceValue,

  /** In the form for the amount, if one is given: a price in points may be of one point. */
  getTranslatedUnit: (
    unit: string | null | undefined,
    translate: Translate,
    amount?: Amount | null,
  ) => translateUnit(`currency.${unit || 'SAR'}`, translate, amount ?? undefined),

  /** The unit behind: "12.50 SAR". */
  formatPriceWithCurrency: (amount: string, unit: string) => `${amount} ${unit}`,
};
