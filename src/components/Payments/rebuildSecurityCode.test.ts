/*
 * Each row holds the code so far, what the field then shows and the code expected: '12' and '**3'
 * make '123'.
 */
import { rebuildSecurityCode } from './rebuildSecurityCode';

test.each([
  ['a typed digit', '12', '**3', '123'],
  ['a pasted or filled in code', '', '123', '123'],
  ['an Arabic digit', '12', '**٣', '123'],
  ['a new code over the old one', '123', '45', '45'],
  ['a letter', '12', '**a', '12'],
  ['a deleted star', '123', '**', '12'],
  ['a replaced star', '123', '*4*', ''],
])('a security code behind stars after %s', (_, code, shown, expected) => {
  expect(rebuildSecurityCode(code, shown)).toBe(expected);
});
