/*
 * Checks the country list by its length and three sample entries.
 */
import { countryCodes } from './countryCodes';

test('a country is found by its code, with its place as id', () => {
  expect(countryCodes).toHaveLength(250);
  expect(countryCodes.find(({ countryCode }) => countryCode === 'SA')).toEqual({
    id: '197',
    name: 'Saudi Arabia',
    countryCode: 'SA',
    callingCodes: ['966'],
    flag: expect.stringMatching(/\/w20\/sa\.png$/),
  });
});

test.each([
  ['DO', ['1809', '1829', '1849']],
  ['BV', ['']],
])('%s has the calling codes %p', (code, callingCodes) => {
  // Other properties are ignored, but the array must match in length and order: swapping '1829'
  // and '1849' fails.
  expect(countryCodes.find(({ countryCode }) => countryCode === code)).toMatchObject({
    callingCodes,
  });
});
