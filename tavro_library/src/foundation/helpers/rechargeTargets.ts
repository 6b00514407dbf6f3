import type { Translate } from '../configuration/libraryConfig';

interface RechargeTarget {
  /** Whether it is the account itself instead of a line. */
  isAccount?: boolean;
  alias?: string;
  /** The one chosen among a contact's numbers. */
  selectedMsisdn?: string;
  msisdn?: string;
}

/** As many letters of a name as a phone's field has room for beside the number. */
const MOST_LETTERS = 16;

const shorten = (name: string) =>
  name.length > MOST_LETTERS ? `${name.slice(0, MOST_LETTERS - 1).trimEnd()}…` : name;

/** What the number field shows once a target is chosen: of a long name its beginning. */
export function getRechargeSearchValueFromContact(
  target: RechargeTarget | undefined,
  translate: Translate,
) {
  if (!target) return '';
  if (target.isAccount) return translate('accountsList.account');
  const number = target.selectedMsisdn || target.msisdn || '';
  return target.alias ? `${shorten(target.alias)} ${number}` : number;
}
