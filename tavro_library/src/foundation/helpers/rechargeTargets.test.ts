/*
 * Checks which text wins for a recharge target: the account before its alias, the chosen number
 * before the other. Angle brackets mark a text that was translated.
 */
import { getRechargeSearchValueFromContact } from './rechargeTargets';

test.each([
  [undefined, ''],
  [{ isAccount: true, alias: 'Home' }, '<accountsList.account>'],
  [
    { alias: 'Abdulrahman Al Otaibi', msisdn: '966511111111', selectedMsisdn: '966522222222' },
    'Abdulrahman Al Otaibi 966522222222',
  ],
  [{ alias: '', msisdn: '966511111111' }, '966511111111'],
])('the target %p shows as "%s"', (target, expected) => {
  expect(getRechargeSearchValueFromContact(target, (key) => `<${key}>`)).toBe(expected);
});
