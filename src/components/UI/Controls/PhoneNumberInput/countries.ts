import {
  countryCodes,
  isValidMobileNumber,
  mobileNumberValidations,
  type CountryCode,
} from 'tavro_library';
import {
  cleanPhoneNumber,
  SAUDI_CODE,
  splitPhoneNumber,
  type PhoneNumberValue,
} from './phoneNumbers';

const getCallingCodes = ({ callingCodes }: CountryCode): string[] =>
  callingCodes.map((code) => code.replace(/\s/g, ''));

/** The code that is put in front of a country's numbers. */
export const getCallingCode = (country: CountryCode): string => getCallingCodes(country)[0] ?? '';

/** The countries to pick from, with an entry of its own for each calling code. */
export const handleCountryInfo = (
  countries: readonly CountryCode[],
  everyCountry: boolean,
): CountryCode[] =>
  countries
    .filter(({ countryCode }) => everyCountry || countryCode === 'SA')
    .flatMap((country) =>
      country.callingCodes.length > 1
        ? country.callingCodes.map((code, index) => ({
            ...country,
            id: country.id + code,
            name: `${country.name} (${index + 1})`,
            callingCodes: [code],
          }))
        : [{ ...country }],
    );

export const filterByName = (countries: readonly CountryCode[], text: string): CountryCode[] =>
  countries.filter(({ name }) => name.toLocaleLowerCase().includes(text.toLocaleLowerCase()));

export const filterByCallingCode = (
  countries: readonly CountryCode[],
  digits: string,
): CountryCode[] =>
  countries.filter((country) => getCallingCodes(country).some((code) => code.includes(digits)));

/** Saudi Arabia. */
export function getDefaultCode(): CountryCode {
  const saudiArabia = countryCodes.find(({ countryCode }) => countryCode === 'SA');
  if (!saudiArabia) throw new Error('Saudi Arabia is missing from the countries');
  return saudiArabia;
}

interface NumberOfCountry {
  country: CountryCode;
  value: PhoneNumberValue;
}

/** Finds the country of a complete number; its two parts, joined, are that number again. */
function readCompleteNumber(text: string): NumberOfCountry | undefined {
  const cleaned = cleanPhoneNumber(text);
  // Without its country part a Saudi number would read as one of Peru.
  if (isValidMobileNumber(cleaned, true))
    return { country: getDefaultCode(), value: splitPhoneNumber(cleaned) };

  const parsed = mobileNumberValidations.parsedMobilePhoneValidations(cleaned);
  const country = countryCodes.find(({ countryCode }) => countryCode === parsed?.country);
  const digits = parsed?.number.slice(1) ?? '';
  const indicative = country && getCallingCodes(country).find((code) => digits.startsWith(code));
  if (!country || !indicative) return undefined;
  return { country, value: { number: digits.slice(indicative.length), indicative } };
}

/** The country of a number that a form already has; nothing when it can't be told. */
export function readGivenNumber(
  number: string,
  completeNumber: string,
): NumberOfCountry | undefined {
  if (!number) return undefined;
  const read = readCompleteNumber(completeNumber || number);
  const indicative = completeNumber.endsWith(number) ? completeNumber.slice(0, -number.length) : '';
  if (!indicative || indicative === read?.value.indicative) return read;
  // The form knows the code better than the digits tell: +51 2345678 is not the Saudi 512345678.
  const country = countryCodes.find((other) => getCallingCodes(other).includes(indicative));
  return country ? { country, value: { number, indicative } } : read;
}

/** The country that a text typed after a calling code names itself, as a pasted number does. */
export function readTypedNumber(text: string, indicative: string): NumberOfCountry | undefined {
  const hasOwnCode = /^(\+|00)/.test(text);
  const isSaudi = indicative === SAUDI_CODE && isValidMobileNumber(text, true);
  return hasOwnCode || isSaudi ? readCompleteNumber(text) : undefined;
}
