/*
 * Pins the texts CurrencyHelper writes for amounts, prices and units.
 */
import { CurrencyHelper } from './money';

// 1.005 lies just below the half in binary, so it becomes "1.00", and the amount form drops the
// ".00". Reading "1,250" stops at the comma.
test.each([
  [15, '15', '15.00'],
  [12.5, '12.50', '12.50'],
  ['12.5 SAR', '12.50', '12.50'],
  ['1,250', '1', '1.00'],
  [0.125, '0.13', '0.13'],
  [-0.125, '-0.13', '-0.13'],
  [1.005, '1', '1.00'],
  [99.999, '100', '100.00'],
  [-0.001, '0', '0.00'],
  ['SAR', '', ''],
  [Infinity, '', ''],
  [undefined, '', ''],
])('writes the amount %p as "%s", as a price "%s"', (value, amount, price) => {
  expect(CurrencyHelper.formatAmountValue(value)).toBe(amount);
  expect(CurrencyHelper.formatPriceValue(value)).toBe(price);
});

// The text '0' is truthy, so it keeps its unit; only the empty text goes without.
test('puts the unit in front of an amount, and only where there is one', () => {
  expect(CurrencyHelper.formatAmountValueWithCurrency('0', 'SAR')).toBe('SAR 0');
  expect(CurrencyHelper.formatAmountValueWithCurrency('', 'SAR')).toBe('');
});

test('takes riyals for a missing unit', () => {
  const translate = (key: string) => `<${key}>`;
  expect(CurrencyHelper.getTranslatedUnit('MRP', translate)).toBe('<currency.MRP>');
  expect(CurrencyHelper.getTranslatedUnit('', translate)).toBe('<currency.SAR>');
});
