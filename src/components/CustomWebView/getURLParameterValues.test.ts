/*
 * Checks that a parameter's value is decoded and ends before the next parameter or the #, that a
 * broken escape comes back as it stands, and that only the exact name counts.
 */
import { getURLParameterValues } from './getURLParameterValues';

const PAGE = 'https://login.test/done';

test.each([
  ['?iamtoken=a%20b+c&x=1', 'a b c'],
  ['?x=1&iamtoken=abc#part', 'abc'],
  ['?iamtoken=&x=1', ''],
  ['?x=1&iamtoken', ''],
  ['?iamtoken=50%', '50%'],
  ['?iamToken=abc', undefined],
  ['?iamtokens=abc', undefined],
  ['#iamtoken=abc', undefined],
  ['', undefined],
])('the parameter in %p is %p', (query, value) => {
  expect(getURLParameterValues('iamtoken', PAGE + query)).toBe(value);
});
