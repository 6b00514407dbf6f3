/*
 * Runs each price through both functions, since the sign that the amount drops must show up in the
 * label.
 */
import { formatPlanPrice, getBalanceLabel } from './planBasketPrices';

test.each([
  ['25.90', 'balance', 'SAR 25.90'],
  ['-25.90', 'balanceReceive', 'SAR 25.90'],
  ['-0.5', 'balanceReceive', 'SAR 0.50'],
  ['', 'balance', 'SAR 0'],
])('%j is "%s" of %s', (price, label, amount) => {
  // The translator returns its key, and the $ keeps "balance" from matching "balanceReceive".
  expect(getBalanceLabel(price, (key) => key)).toMatch(new RegExp(`\\.${label}$`));
  expect(formatPlanPrice(price, 'SAR')).toBe(amount);
});
