import type { Translate } from '../configuration/libraryConfig';

interface RechargeTarget {
  /** Whether it is the account itself instead of a line. */
  isAccount?: boolean;
  alias?: string;
  /** The one chosen among a contact's numbers. */
  selectedMsisdn?: string;
  msisdn?: string;
}

/** What the number field holds once a target is chosen. */
export function getRechargeSearchValueFromContact(
  target: RechargeTarget | undefined,
  translate: Translate,
) {
  if (!target) return '';
  if (target.isAccount) return translate('accountsList.account');
  const name = target.alias ? `${target.alias} ` : '';
  return name + (target.selectedMsisdn || target.msisdn || '');
}
