import type { Translate } from '../configuration/libraryConfig';

interface RechargeTarget {
  /** Whether it is the account itself instead of a line. */
  isAccount?: boolean;
  alias?: string;
  /** The one chosen among a contact's numbers. */
  selectedMsisdn?: string;
  msisdn?: string;
}

/** A phone's field has room for 16 letters beside twelve digits, and for two fewer with each more. */
const countLetters = (number: string) => Math.min(16, 40 - 2 * number.length);

/** The words of a name that fit, or what fits of its only one. */
function shorten(name: string, most: number) {
  if (name.length <= most) return name;
  const words = name.slice(0, most).split(' ');
  const whole = words.length > 1 ? words.slice(0, -1).join(' ') : name.slice(0, most - 1);
  return `${whole}…`;
}

/** Beside an Arabic name the parts of a number would stand in reverse. */
const LEFT_TO_RIGHT = '\u200e';

/** What the number field shows once a target is chosen: of a long name its beginning. */
export function getRechargeSearchValueFromContact(
  target: RechargeTarget | undefined,
  translate: Translate,
) {
  if (!target) return '';
  if (target.isAccount) return translate('accountsList.account');
  const number = target.selectedMsisdn || target.msisdn || '';
  if (!target.alias) return number;
  return `${shorten(target.alias, countLetters(number))} ${LEFT_TO_RIGHT}${number}`;
}
