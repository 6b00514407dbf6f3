/*
 * Turns the filter groups of a history into labelled options and keeps track of which are chosen.
 * Options are built unselected; `markHistoryFilters` sets the flags from a list of group and id
 * pairs, and `getMarkedHistoryFilters` reads such a list back. The functions hold no state and
 * return new groups instead of changing those given. A choice is matched by the group's name and
 * the option's id, so these stay untranslated while the labels vary with the language.
 */
import type { CatalogueContentProduct } from '../catalogue/contentProduct';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { HistoryFilterTypeEnum, HistoryFilterValueEnum } from '../foundation/values/history';

export interface HistoryFilterOption {
  id: string;
  label: string;
  isSelected: boolean;
}

/** Options of one kind, of which any number can be chosen. */
export interface HistoryFilterGroup {
  '@type'?: string;
  name: string;
  label: string;
  value: HistoryFilterOption[];
}

/** One chosen option: the name of its group and its id. */
export interface AppliedHistoryFilter {
  type: string;
  value: string;
}

/** A group as the usage history gives it. */
export interface ServerFilterGroup {
  '@type'?: string;
  name: string;
  /**
   * When absent it counts as empty, and `mapUsageHistoryFilters` then drops the group.
   */
  value?: string[];
}

/**
 * Group names and option ids share this one table, so a key has to be unique across both enums: of
 * two equal keys the later label would win.
 */
const LABELS: Partial<Record<string, string>> = {
  [HistoryFilterTypeEnum.USAGE]: 'historyPage.filter.type.usage',
  [HistoryFilterTypeEnum.PLANS]: 'historyPage.filter.type.plans',
  [HistoryFilterTypeEnum.SENT_PLAN]: 'historyPage.filter.type.sentPlans',
  [HistoryFilterTypeEnum.TRANSACTION_TYPE]: 'historyPage.filter.type.transactiontype',
  [HistoryFilterTypeEnum.TRANSACTION_PAYMENT_METHOD]: 'historyPage.filter.type.paymentmethod',
  [HistoryFilterValueEnum.DATA]: 'common.plans.data.label',
  [HistoryFilterValueEnum.VOICE]: 'common.plans.voice.label',
  [HistoryFilterValueEnum.SMS]: 'common.plans.text.label',
  [HistoryFilterValueEnum.MMS]: 'historyPage.usage.transactionType.MMS',
  [HistoryFilterValueEnum.VAS]: 'common.plans.text.vas',
  [HistoryFilterValueEnum.CART]: 'historyPage.filter.label.cart',
  [HistoryFilterValueEnum.GIFT]: 'historyPage.filter.label.gift',
  [HistoryFilterValueEnum.RENEWAL]: 'historyPage.filter.label.renewal',
  [HistoryFilterValueEnum.RECHARGE]: 'historyPage.filter.label.recharge',
  [HistoryFilterValueEnum.APPLE_PAY]: 'historyPage.filter.label.applepay',
  [HistoryFilterValueEnum.CC]: 'historyPage.filter.label.creditcard',
  [HistoryFilterValueEnum.DC]: 'historyPage.filter.label.debitcard',
  [HistoryFilterValueEnum.DELIVERY]: 'historyPage.filter.label.delivery',
  [HistoryFilterValueEnum.WALLET]: 'historyPage.filter.label.wallet',
  [HistoryFilterValueEnum.VKE_PAY]: 'historyPage.filter.label.vkepay',
};

/** The name of a group or an option; what has none is shown as it came. */
export function getHistoryFilterLabel(translator: Translate, key: string) {
  const label = LABELS[key];
  return label ? translator(label) : key;
}

/** Plans go by the title of their content, and are left out without it. */
export const buildHistoryFilterOptions = (
  translator: Translate,
  language: string,
  groupName: string,
  ids: readonly string[],
  contents: readonly CatalogueContentProduct[],
) =>
  ids.flatMap((id): HistoryFilterOption[] => {
    if (groupName !== HistoryFilterTypeEnum.PLANS)
      return [{ id, label: getHistoryFilterLabel(translator, id), isSelected: false }];
    const plan = contents.find(({ productId }) => productId === id);
    const label = plan?.content?.[language]?.title;
    // No matching content, no entry for the language and an empty title all end here, and flatMap
    // drops the empty list. Three plan ids of which two have titles give two options; if none has
    // one, the whole group disappears.
    return label ? [{ id, label, isSelected: false }] : [];
  });

/** The groups that have something to choose. */
export const mapUsageHistoryFilters = (
  translator: Translate,
  language: string,
  groups: readonly ServerFilterGroup[],
  contents: readonly CatalogueContentProduct[],
): HistoryFilterGroup[] =>
  groups
    .map((group) => ({
      '@type': group['@type'],
      name: group.name,
      label: getHistoryFilterLabel(translator, group.name),
      value: buildHistoryFilterOptions(
        translator,
        language,
        group.name,
        group.value ?? [],
        contents,
      ),
    }))
    .filter(({ value }) => value.length > 0);

/**
 * Every flag is set afresh, so earlier marks don't survive and an empty `chosen` clears them all.
 * Type and value must both match, which keeps equal ids in different groups apart. A pair that
 * fits no option is ignored.
 */
export const markHistoryFilters = (
  groups: readonly HistoryFilterGroup[],
  chosen: readonly AppliedHistoryFilter[],
): HistoryFilterGroup[] =>
  groups.map((group) => ({
    ...group,
    value: group.value.map((option) => ({
      ...option,
      isSelected: chosen.some(({ type, value }) => type === group.name && value === option.id),
    })),
  }));

/**
 * The result follows the order of groups and options, not that in which they were chosen: marking
 * B and then A in a group listing A, B gives A, B.
 */
export const getMarkedHistoryFilters = (
  groups: readonly HistoryFilterGroup[],
): AppliedHistoryFilter[] =>
  groups.flatMap(({ name, value }) =>
    value.filter(({ isSelected }) => isSelected).map(({ id }) => ({ type: name, value: id })),
  );
