import { parsePhoneNumberFromString } from 'libphonenumber-js';
import {
  isIndicativeValid,
  isSaudiIndicative,
  isValidMobileNumber,
  mobileNumberDigits,
  SAUDI_MOBILE_REGEX,
} from './phoneNumbers';

/**
 * The rules for mobile numbers in one record. It brings the parser's tables of all countries with
 * it: a screen that opens with the app takes the single rules instead.
 */
export const mobileNumberValidations = {
  digits: mobileNumberDigits,
  isSaudiIndicative,
  regex: SAUDI_MOBILE_REGEX,
  isValidMobileNumber,
  isIndicativeValid,

  /** Reads a number of any country, given with its country part; nothing when it can't be read. */
  parsedMobilePhoneValidations: (number: string) =>
    parsePhoneNumberFromString(number.replace(/^00/, '').replace(/^\+?/, '+')),
};
