import type { Translate } from '../configuration/libraryConfig';

interface RechargeTarget {
  /** Whether it is the account itself instead of a line. */
  isAccount?: boolean;
  alias?: string;
  /** The one chosen among a contact's numbers. */
  selectedMsisdn?: string;
  msisdn?: string;
}

/** What the number field shows once a target is chosen. */
export function getRechargeSearchValueFromContact(
  target: RechargeTarget | undefined,
  translate: Translate,
) {
  if (!target) return '';
  if (target.isAccount) return translate('accountsList.account');
  const number = target.selectedMsisdn || target.msisdn || '';
  return target.alias ? `${target.alias} ${number}` : number;
}
