/*
 * Pins how phone numbers are read, checked, parsed and shown. Typed text goes through
 * transformPhoneNumber before numberCleanup, which recognises only ASCII digits.
 */
import { mobileNumberValidations } from './mobileNumberValidations';
import {
  formatPhoneNumber,
  groupPhoneNumber,
  numberCleanup,
  transformPhoneNumber,
} from './phoneNumbers';

// '+966 0512345678' loses its blank and plus, then the zero after 966. '0512345678' loses its zero
// and, with nine digits left, gets 966 in front.
test.each([
  '512345678',
  '0512345678',
  '+966 51 234 5678',
  '00966512345678',
  '+966 0512345678',
  '٠٥١٢٣٤٥٦٧٨',
  '۰۵۱۲۳٤٥٦78',
])('reads %s as the same number', (typed) => {
  expect(numberCleanup({ msisdn: transformPhoneNumber(typed) })).toBe('966512345678');
});

// '05-123' isn't all digits, so it returns with its zero. '44791112345' has 11 digits, more than
// 10, and counts as international.
test.each([
  ['', ''],
  ['05-123', '05-123'],
  ['44791112345', '44791112345'],
])('cleans "%s" up to "%s"', (msisdn, expected) => {
  expect(numberCleanup({ msisdn })).toBe(expected);
});

// Before 966 the Saudi rule allows plus signs but no zeros; the rule for any number allows digits
// alone.
test.each([
  ['0512345678', true, true],
  ['+966512345678', true, false],
  ['966512345678', true, true],
  ['00966512345678', false, true],
  ['0412345678', false, true],
  ['51234567', false, true],
  ['', false, false],
  ['12a', false, false],
])('%s: Saudi mobile number %p, any number %p', (number, saudi, any) => {
  expect(mobileNumberValidations.isValidMobileNumber(number, true)).toBe(saudi);
  expect(mobileNumberValidations.isValidMobileNumber(number, false)).toBe(any);
});

test.each([
  ['966512345678', 'SA', true],
  ['00447400123456', 'GB', true],
  ['+96651234', 'SA', false],
])('parses %s as a number of %s', (number, country, isValid) => {
  const parsed = mobileNumberValidations.parsedMobilePhoneValidations(number);
  expect([parsed?.country, parsed?.isValid()]).toEqual([country, isValid]);
});

test('has no parsed number for a text', () => {
  expect(mobileNumberValidations.parsedMobilePhoneValidations('Huda')).toBeUndefined();
});

// Groups are cut from the left, so ten digits leave a single one at the end. The minimum is 9
// digits, or 12 with a calling code.
test.each([
  ['966512345678', false, '966 512 345 678'],
  ['512345678', false, '512 345 678'],
  ['0512345678', false, '051 234 567 8'],
  ['51234567', false, ''],
  ['96651234567', true, ''],
])('%s (with calling code: %s) is shown as "%s"', (number, hasCallingCode, shown) => {
  expect(formatPhoneNumber(number, hasCallingCode)).toBe(shown.replaceAll(' ', '\u00A0'));
});

// '1000000008' is long enough for a phone number but has the form of an identity number, so it
// stays ungrouped.
test('only phone numbers are shown in groups', () => {
  expect(groupPhoneNumber('966512345678')).toBe(formatPhoneNumber('966512345678', false));
  for (const other of ['noura@example.com', '1000000008', 'VEK'])
    expect(groupPhoneNumber(other)).toBe(other);
});
