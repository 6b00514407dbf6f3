import { validateNumberIdFormat } from './textChecks';

const SAUDI_INDICATIVE = '966';
const SAUDI_INDICATIVE_FORMS = [SAUDI_INDICATIVE, '+966', '00966', '0'];

/** A Saudi mobile number as written at home: "5" or "05" and eight digits. */
export const NATIONAL_MOBILE_REGEX = /^0?5[0-9]{8}$/;

export const SAUDI_INDICATIVE_REGEX = /^966$/;

/** The same number with or without its country part. */
export const SAUDI_MOBILE_REGEX = /^(\+*966)?0?5[0-9]{8}$/;

/** How many digits a mobile number has. */
export const mobileNumberDigits = {
  minimum: (withIndicative: boolean) => (withIndicative ? 12 : 9),
  minimumSaudiIndicative: 3,
  maximum: 14,
};

/** Writes Arabic-Indic digits, of either form, as ASCII digits. */
export const transformPhoneNumber = (text: string) =>
  // The last four bits of these code points are the digit's value.
  text.replace(/[\u0660-\u0669\u06F0-\u06F9]/g, (digit) => String(digit.charCodeAt(0) & 0xf));

/** The number as international digits; a text that isn't a number comes back as it was. */
export function numberCleanup({
  msisdn,
  numberIndicative = SAUDI_INDICATIVE,
}: {
  msisdn: string | null | undefined;
  numberIndicative?: string;
}) {
  if (!msisdn) return '';
  const digits = msisdn
    .replace(/\s/g, '')
    .replace(/^\+/, '')
    .replace(/^0+/, '')
    // "+966 (0)5…" carries both the country part and the zero that replaces it at home.
    .replace(/^9660(?=5)/, SAUDI_INDICATIVE);
  if (!/^[0-9]+$/.test(digits)) return msisdn;
  const isInternational = digits.startsWith(numberIndicative) || digits.length > 10;
  return isInternational ? digits : numberIndicative + digits;
}

/** Whether the number carries the Saudi country part; always true when any country will do. */
export const isSaudiIndicative = (number: string, saudiOnly: boolean) =>
  !saudiOnly || number.startsWith(SAUDI_INDICATIVE);

export const isValidMobileNumber = (number: string | number, saudiOnly: boolean) =>
  (saudiOnly ? SAUDI_MOBILE_REGEX : /^[0-9]+$/).test(String(number));

/** Whether a country part stands for Saudi Arabia, as none does. */
export const isIndicativeValid = (indicative?: string | null) =>
  !indicative || SAUDI_INDICATIVE_FORMS.includes(indicative);

/** Unlike a plain blank, keeps the groups in their order within Arabic text. */
const BLANK = '\u00A0';

/** The number in groups of three; nothing when it is too short for a mobile number. */
export function formatPhoneNumber(number: string, hasCallingCode: boolean): string {
  if (number.length < mobileNumberDigits.minimum(hasCallingCode)) return '';
  return number.match(/.{1,3}/g)?.join(BLANK) ?? '';
}

/** For what may also be something else, as an address or an identity number: that stays as it is. */
export const groupPhoneNumber = (text: string) =>
  /^[0-9]{9,}$/.test(text) && !validateNumberIdFormat(text) ? formatPhoneNumber(text, false) : text;
