/*
 * Checks conversions between data units and the text of a size, with a translator that returns its
 * key.
 */
import { DataSizeConverter } from './dataSizes';

const { convertDataToConvesionUnit, convertConvesionUnitToData, convertToMBorGB } =
  DataSizeConverter;

// TB is two steps above MB, so 1 becomes 1024 * 1024. Units match in any case, and the unknown PB
// gives 0.
test.each([
  [1536, 'MB', false, 1.5],
  [1, 'TB', true, 1048576],
  [1048576, 'KILOBYTES', false, 1],
  [2, 'gb', false, 2],
  [5, 'PB', false, 0],
])('%p %s, in megabytes: %p, is %p', (value, unit, toMegabytes, expected) => {
  expect(convertDataToConvesionUnit(value, unit, toMegabytes)).toBe(expected);
});

test('converts to smaller units only', () => {
  expect(convertConvesionUnitToData(2, 'GB', 'kilobytes')).toBe(2097152);
  expect(() => convertConvesionUnitToData(2, 'kilobytes', 'GB')).toThrow(
    'input unit has to be larger than the output unit',
  );
});

// 2096103 / 1024 / 1024 is about 1.999, which is cut to 1.99 where rounding would say 2. Below 1
// GB the text changes to megabytes, and an empty text counts as 0.
test.each([
  ['1,572,864', '1.5 common.plans.data.unit'],
  ['2096103', '1.99 common.plans.data.unit'],
  ['1023', '0.99 common.plans.data.unit.mb'],
  ['', '0 common.plans.data.unit.mb'],
])('writes "%s" kilobytes as %s', (kbValue, expected) => {
  expect(convertToMBorGB({ kbValue, translate: (key) => key })).toBe(expected);
});
