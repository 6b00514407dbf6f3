import { getRechargeSearchValueFromContact } from './rechargeTargets';

test.each([
  [undefined, ''],
  [{ isAccount: true, alias: 'Home' }, '<accountsList.account>'],
  [{ alias: 'Sara', msisdn: '966511111111', selectedMsisdn: '966522222222' }, 'Sara 966522222222'],
  [{ alias: '', msisdn: '966511111111' }, '966511111111'],
])('the target %p shows as "%s"', (target, expected) => {
  expect(getRechargeSearchValueFromContact(target, (key) => `<${key}>`)).toBe(expected);
});
