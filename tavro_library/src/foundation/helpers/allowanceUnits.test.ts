/*
 * Checks how the server's units become labels and amounts for customers, and how labels lead back
 * to units. The translator falls back to the key itself, so a missing text shows up in the result.
 */
import { getAllowanceDisplayValue, getUnitFromLabel, getUnitLabel } from './allowanceUnits';

const texts: Record<string, string> = {
  'common.plans.data.unit': 'GB',
  'common.plans.voice.unit': 'minutes',
  'common.plans.voice.unit.diminutive': 'min',
  'common.plans.text.unit': 'messages',
};
const translate = (key: string) => texts[key] ?? key;

test.each([
  [undefined, false, ''],
  ['KILOBYTES', false, 'GB'],
  ['Min', false, 'minutes'],
  ['minutes', true, 'min'],
  ['SMS', false, 'messages'],
  ['points', true, 'points'],
])('labels the unit %p, short: %p, with "%s"', (unit, isShort, expected) => {
  expect(getUnitLabel(unit, translate, isShort)).toBe(expected);
});

test('finds the unit behind a label', () => {
  // "SMS" matches neither voice label and ends as gigabytes.
  const units = ['GB', 'min', 'minutes', 'SMS'].map((label) => getUnitFromLabel(label, translate));
  expect(units).toEqual(['GB', 'minutes', 'minutes', 'GB']);
});

test.each([
  ['kilobytes', 1572864, 1.5],
  ['KILOBYTES', '1572864', 1.5],
  ['GB', 'unlimited', 'unlimited'],
  ['minutes', 90, 90],
])('shows %s %p as %p', (unit, value, expected) => {
  expect(getAllowanceDisplayValue(unit, value)).toBe(expected);
});

test.each([
  [3, '3'],
  [3.5, '100'],
])('beside %p a unit has the form that it has for %s', (amount, count) => {
  // This translator returns the count it is given: a fraction such as 3.5 asks with 100.
  const name = getUnitLabel('Min', (_, options) => String(options?.['count']), false, amount);
  expect(name).toBe(count);
});
