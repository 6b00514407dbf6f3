/*
 * Checks that a number already among the counted lines leaves the total as it is, while another
 * adds one.
 */
import { ProductStatus } from '../values/plans';
import { getNumberOfRegisteredMsisdnsInAccount } from './accountPicker';

const { ACTIVE, VOLUNTARY_FULL_BARED, TERMINATED } = ProductStatus;

test.each([
  ['one of the counted lines', '1', ACTIVE, false, 2],
  ['a line that was terminated', '1', TERMINATED, true, 3],
  ['a barred line, where such lines count', '1', VOLUNTARY_FULL_BARED, true, 2],
  ['a barred line, where they don’t', '1', VOLUNTARY_FULL_BARED, false, 3],
  ['a number from elsewhere', '9', ACTIVE, false, 3],
])('an account with two counted lines and %s', (_, msisdn, status, countsBarred, expected) => {
  const lines = [{ msisdn: '1', status }];
  expect(getNumberOfRegisteredMsisdnsInAccount(lines, msisdn, 2, countsBarred)).toBe(expected);
});
