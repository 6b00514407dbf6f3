import { getRechargeSearchValueFromContact } from './rechargeTargets';

test.each([
  [undefined, ''],
  [{ isAccount: true, alias: 'Home' }, '<accountsList.account>'],
  [
    { alias: 'Sara', msisdn: '966511111111', selectedMsisdn: '966522222222' },
    'Sara \u200e966522222222',
  ],
  [{ alias: '', msisdn: '966511111111' }, '966511111111'],
  [{ alias: 'Faisal Al Otaibi', msisdn: '966511111111' }, 'Faisal Al Otaibi \u200e966511111111'],
  [
    { alias: 'Abdulrahman Mohammed Al Otaibi', msisdn: '966511111111' },
    'Abdulrahman… \u200e966511111111',
  ],
  [{ alias: 'Abdulrahman', msisdn: '+966 51 111 1111' }, 'Abdulra… \u200e+966 51 111 1111'],
  [{ alias: 'Grandmother’sTablet', msisdn: '966511111111' }, 'Grandmother’sTa… \u200e966511111111'],
])('the target %p shows as "%s"', (target, expected) => {
  expect(getRechargeSearchValueFromContact(target, (key) => `<${key}>`)).toBe(expected);
});
