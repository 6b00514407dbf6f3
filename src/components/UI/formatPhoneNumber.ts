import { mobileNumberDigits } from 'tavro_library';

/** Unlike a plain blank, keeps the groups in their order within Arabic text. */
const BLANK = '\u00A0';

/** The number in groups of three; nothing when it is too short for a mobile number. */
export function formatPhoneNumber(number: string, hasCallingCode: boolean): string {
  if (number.length < mobileNumberDigits.minimum(hasCallingCode)) return '';
  return number.match(/.{1,3}/g)?.join(BLANK) ?? '';
}
