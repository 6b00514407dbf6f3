import {
  countryCodes,
  isIndicativeValid,
  isValidMobileNumber,
  mobileNumberValidations,
  transformPhoneNumber,
  type CountryCode,
} from 'tavro_library';
import { InputStatus } from '../Input/inputLook';

/** A mobile number as the forms keep it. */
export interface PhoneNumberValue {
  /** The part that is dialled at home. */
  number: string;
  /** The calling code without "+"; empty while there is no number. */
  indicative: string;
}

export const NO_NUMBER: PhoneNumberValue = { number: '', indicative: '' };

const SAUDI_CODE = '966';

/** The number in one text, which is what forms check and send. */
export const joinPhoneNumber = ({ number, indicative }: PhoneNumberValue): string =>
  transformPhoneNumber(indicative + number);

// Blanks, dashes, brackets, dots, and the invisible marks that address books put around a number.
const SEPARATORS = /[\s().\-\u2010-\u2015\u200B-\u200F\u202A-\u202E\u2060-\u2069]/g;

/** A typed or pasted number with ASCII digits and nothing between them. */
export const cleanPhoneNumber = (text: string): string =>
  transformPhoneNumber(text).replace(SEPARATORS, '');

/** A Saudi mobile number begins with its first "5"; what stands before that is the country part. */
export function splitPhoneNumber(text: string): PhoneNumberValue {
  const cleaned = cleanPhoneNumber(text);
  if (!cleaned) return NO_NUMBER;
  const start = Math.max(0, cleaned.indexOf('5'));
  const prefix = cleaned.slice(0, start);
  // "+966 (0)5…" carries both the country part and the zero that replaces it at home.
  const isSaudi = isIndicativeValid(prefix.replace(/9660$/, SAUDI_CODE));
  return { number: cleaned.slice(start), indicative: isSaudi ? SAUDI_CODE : prefix };
}

/**
 * What a field for Saudi numbers shows: the typed text while it stands for the form's number, else
 * the form's own text, or the whole number where that text alone would read as another one.
 */
export function getShownText(typed: string, own: string, completeNumber: string): string {
  const standing = [typed, own].find(
    (text) => text === completeNumber || joinPhoneNumber(splitPhoneNumber(text)) === completeNumber,
  );
  return standing ?? (own && (completeNumber || own));
}

/** Whether a number is long enough to be judged, and what the judgement was. */
export function getInputStatus(
  completeNumber: string,
  isValid: boolean,
  saudiOnly: boolean,
): InputStatus {
  const { digits, isSaudiIndicative } = mobileNumberValidations;
  const withCode = saudiOnly && isSaudiIndicative(completeNumber, saudiOnly);
  if (completeNumber.length < digits.minimum(withCode)) return InputStatus.Initial;
  return isValid ? InputStatus.Complete : InputStatus.Invalid;
}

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
