/*
 * Checks which registration choices a purchase is left with, for both settings of the toggle. A
 * row names only the flags that are true.
 */
import { getOfferedRegisterTypes } from './registerActions';

const CUSTOMER = { isRegisteredContact: true };
const DEALER = { isOfflineOrder: true };
const FIRST = { isFirstRegistration: true };
const MANY = { isLimitReached: true };
const FULL = { isAccountFull: true };
const ALL = ['sameAccount', 'newAccount', 'otherAccount'];

// The order of the expected types counts too. With the toggle on, a reached limit changes nothing;
// with it off, it takes away the same account. In the last row the offline order brings the new
// account back, though a first registration by a registered contact would lose it.
test.each([
  [true, {}, ALL],
  [true, MANY, ALL],
  [true, { ...MANY, ...CUSTOMER }, ['sameAccount', 'otherAccount']],
  [true, { ...FULL, ...CUSTOMER }, ['newAccount', 'otherAccount']],
  [true, CUSTOMER, ['sameAccount', 'otherAccount']],
  [true, { ...CUSTOMER, ...DEALER }, ['sameAccount', 'otherAccount']],
  [true, DEALER, ['newAccount', 'otherAccount']],
  [false, {}, ALL],
  [false, MANY, ['newAccount', 'otherAccount']],
  [false, DEALER, ['newAccount', 'otherAccount']],
  [false, { ...FIRST, ...CUSTOMER }, ['sameAccount', 'otherAccount']],
  [false, { ...FIRST, ...CUSTOMER, ...DEALER }, ['newAccount', 'otherAccount']],
])('with the new orders %s, %j can register to %j', (isTvr2551Enabled, purchase, types) => {
  const plain = {
    isOfflineOrder: false,
    isRegisteredContact: false,
    isFirstRegistration: false,
    isLimitReached: false,
    isAccountFull: false,
  };
  expect(getOfferedRegisterTypes({ ...plain, isTvr2551Enabled, ...purchase })).toEqual(types);
});
