/*
 * Maps the filter groups of the payment history to the groups and options that the screens offer.
 * Names and values from the server are looked up in two tables that treat the unknown differently:
 * a group without an entry is left out, while an option without one stops the whole mapping.
 */
import type { Translate } from '../foundation/configuration/libraryConfig';
import { raise } from '../foundation/requests/raise';
import { HistoryFilterTypeEnum, HistoryFilterValueEnum } from '../foundation/values/history';
import {
  getHistoryFilterLabel,
  type HistoryFilterGroup,
  type HistoryFilterOption,
} from './historyFilters';

/** A group as the payment history gives it. */
export interface ServerTransactionFilter {
  id?: string;
  name: string;
  /** What can be chosen. */
  lov?: string[];
}

const GROUP_NAMES: Partial<Record<string, HistoryFilterTypeEnum>> = {
  type: HistoryFilterTypeEnum.TRANSACTION_TYPE,
  'payment-methods': HistoryFilterTypeEnum.TRANSACTION_PAYMENT_METHOD,
};

const OPTION_IDS: Partial<Record<string, HistoryFilterValueEnum>> = {
  cart: HistoryFilterValueEnum.CART,
  gift: HistoryFilterValueEnum.GIFT,
  renewal: HistoryFilterValueEnum.RENEWAL,
  recharge: HistoryFilterValueEnum.RECHARGE,
  applepay: HistoryFilterValueEnum.APPLE_PAY,
  delivery: HistoryFilterValueEnum.DELIVERY,
  vekpay: HistoryFilterValueEnum.VKE_PAY,
  wallet: HistoryFilterValueEnum.WALLET,
  cc: HistoryFilterValueEnum.CC,
  dc: HistoryFilterValueEnum.DC,
};

const mapTransactionFilterValues = (
  values: readonly string[],
  translator: Translate,
): HistoryFilterOption[] =>
  values.map((value) => {
    // The raise() isn't caught here, so a 'type' group with the values 'cart' and 'voucher' yields
    // no groups at all, not a shorter list. New server values need an entry in OPTION_IDS first.
    const id = OPTION_IDS[value] ?? raise();
    return { id, label: getHistoryFilterLabel(translator, id), isSelected: false };
  });

export const mapTransactionFilters = (
  groups: readonly ServerTransactionFilter[],
  translator: Translate,
): HistoryFilterGroup[] =>
  groups.flatMap(({ id, name: serverName, lov = [] }) => {
    // Looked up before the options are mapped, so unknown options in an unknown group do no harm.
    const name = GROUP_NAMES[serverName];
    if (!name) return [];
    const label = getHistoryFilterLabel(translator, name);
    return [{ '@type': id, name, label, value: mapTransactionFilterValues(lov, translator) }];
  });
