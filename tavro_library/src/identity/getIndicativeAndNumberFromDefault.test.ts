/*
 * Checks that a stored number is split into its country and the number within it.
 */
import { countryCodes } from '../foundation/values/countryCodes';
import { getIndicativeAndNumberFromDefault } from './getIndicativeAndNumberFromDefault';

test.each([
  ['966500000001', 'SA', '500000001'],
  ['447400123456', 'GB', '7400123456'],
])('%s is a number of %s', (stored, country, phoneNumber) => {
  expect(getIndicativeAndNumberFromDefault(stored, countryCodes)).toMatchObject({
    countryCode: { countryCode: country },
    phoneNumber,
  });
  // Without a country list the dialling code is still cut off; only the country is missing.
  expect(getIndicativeAndNumberFromDefault(stored, [])).toEqual({ phoneNumber });
});

// Text before an otherwise good number spoils the whole.
test.each(['', 'Huda', 'Huda 966500000001'])('"%s" is no stored number', (text) => {
  expect(getIndicativeAndNumberFromDefault(text, countryCodes)).toBeUndefined();
});
