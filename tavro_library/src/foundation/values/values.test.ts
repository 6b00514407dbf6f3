/*
 * Checks how raw texts and numbers are turned into enum members and back. The readers differ on
 * unknown input: basket states and cart relationships throw, a currency falls back to SAR, and the
 * general look-up gives undefined.
 */
import { BasketProductType, BasketStateEnum } from './basket';
import { CartItemRelationshipType } from './cart';
import { CurrencyEnum } from './currency';
import { findEnumValue } from './findEnumValue';
import { HistoryTypeElementEnum } from './history';
import { ApplePayPaymentMethodTypeEnum } from './payments';
import { WeekDaysEnum } from './weekDays';

test.each(['open', 'OPEN', 'Open'])('a server cart that is "%s" is an open basket', (status) => {
  expect(BasketStateEnum.parseBasketState(status)).toBe(BasketStateEnum.OPEN);
});

test('a basket in any other state cannot be read', () => {
  expect(() => BasketStateEnum.parseBasketState('submitted')).toThrow('Invalid status valid');
});

// "parseCurrency" is a name on the CurrencyEnum object itself, so a bare look-up by key would find
// the function and not a currency.
test.each([
  ['mrp', 'MRP'],
  ['SAR', 'SAR'],
  ['usd', 'SAR'],
  ['parseCurrency', 'SAR'],
  ['', 'SAR'],
  [undefined, 'SAR'],
])('an amount in "%s" counts as %s', (unit, currency) => {
  expect(CurrencyEnum.parseCurrency(unit)).toBe(currency);
});

test('a cart item relationship is read in any letter case, and only a known one', () => {
  // Taken off its object before the call, so the parser has to work without `this`.
  const { parseCartItemRelationshipType } = CartItemRelationshipType;
  expect(parseCartItemRelationshipType('DEPENDS_ON')).toBe(CartItemRelationshipType.DEPENDS_ON);
  expect(() => parseCartItemRelationshipType('parent')).toThrow(
    'Invalid CartItemRelationshipType valid',
  );
});

test('numbers lead back to names', () => {
  expect(BasketProductType[3]).toBe('BYOP');
  expect(ApplePayPaymentMethodTypeEnum[0]).toBe('Unknown');
  // Months count from 0, so this is 20 December 2026, a Sunday, for which getDay gives 0.
  expect(WeekDaysEnum[new Date(2026, 11, 20).getDay()]).toBe('sunday');
});

test('a look-up by value finds the first member declared, or nothing', () => {
  expect(Object.keys(HistoryTypeElementEnum).slice(0, 2)).toEqual(['DATA', 'INCOMING_CALL']);
  expect(findEnumValue(HistoryTypeElementEnum, 'PLAN')).toBe(HistoryTypeElementEnum.PLAN);
  expect(findEnumValue(HistoryTypeElementEnum, 'plan')).toBeUndefined();
});
