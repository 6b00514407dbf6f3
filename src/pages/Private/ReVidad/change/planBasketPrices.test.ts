import { formatWholePrice, getBalanceLabel } from './planBasketPrices';

test.each([
  ['25.90', 'balance', 'SAR 25'],
  ['-25.90', 'balanceReceive', 'SAR 25'],
  ['-0.5', 'balance', 'SAR 0'],
  ['', 'balance', 'SAR 0'],
])('%j is "%s" of %s', (price, label, amount) => {
  expect(getBalanceLabel(price, (key) => key)).toMatch(new RegExp(`\\.${label}$`));
  expect(formatWholePrice(price, 'SAR')).toBe(amount);
});
