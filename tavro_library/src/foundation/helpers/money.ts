import { readLeadingNumber } from './numbers';

/** Turns a translation key into the text shown. */
type Translate = (key: string) => string;

const toTwoDecimals = (amount: number) => amount.toFixed(2).replace('-0.00', '0.00');

const formatPriceValue = (value: number | string | null | undefined) => {
  const amount = readLeadingNumber(value);
  return amount === undefined ? '' : toTwoDecimals(amount);
};

const formatAmountValue = (value: number | string | null | undefined) =>
  formatPriceValue(value).replace(/\.00$/, '');

/** Texts of amounts, in riyals unless a record names another unit. */
export const CurrencyHelper = {
  /** Two decimals, or none for a whole amount; empty when the value holds no number. */
  formatAmountValue,

  /** The unit in front: "SAR 12.50". */
  formatAmountValueWithCurrency(value: number | string | null | undefined, unit: string) {
    const amount = formatAmountValue(value);
    return amount && `${unit} ${amount}`;
  },

  /** Always two decimals; empty when the value holds no number. */
  formatPriceValue,

  getTranslatedUnit: (unit: string | null | undefined, translate: Translate) =>
    translate(`currency.${unit || 'SAR'}`),

  /** The unit behind: "12.50 SAR". */
  formatPriceWithCurrency: (amount: string, unit: string) => `${amount} ${unit}`,
};
