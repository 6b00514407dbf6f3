import { parsePhoneNumberFromString } from 'libphonenumber-js';
import type { CountryCode } from '../foundation/values/countryCodes';

/** Splits a stored number, which begins with its calling code, into its country and the rest. */
export function getIndicativeAndNumberFromDefault(
  phoneNumber: string,
  countries: readonly CountryCode[],
) {
  // A text that only holds a number somewhere isn't one.
  const parsed = parsePhoneNumberFromString(`+${phoneNumber}`, { extract: false });
  return parsed?.country
    ? {
        countryCode: countries.find(({ countryCode }) => countryCode === parsed.country),
        phoneNumber: parsed.nationalNumber as string,
      }
    : undefined;
}
