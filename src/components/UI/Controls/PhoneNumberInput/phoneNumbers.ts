import {
  isIndicativeValid,
  isSaudiIndicative,
  mobileNumberDigits,
  transformPhoneNumber,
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

export const SAUDI_CODE = '966';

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
  const withCode = saudiOnly && isSaudiIndicative(completeNumber, saudiOnly);
  if (completeNumber.length < mobileNumberDigits.minimum(withCode)) return InputStatus.Initial;
  return isValid ? InputStatus.Complete : InputStatus.Invalid;
}
