/*
 * Decides which changes are offered for a line of the account, and supplies their labels. A table
 * lists each action with the flag that enables it and the line statuses it is allowed in; the menu
 * is that table filtered and translated. The choice itself is handed to a callback, so no change
 * is made here.
 */
import type { Translate } from '../foundation/configuration/libraryConfig';
import type { FeatureFlags } from '../foundation/flags/featureFlags';
import { ManageAccountEnum } from '../foundation/values/accounts';
import { ProductStatus } from '../foundation/values/plans';

/** Something that can be done with a line of the account. */
export interface NumberAction {
  label: string;
  onPress: () => void;
}

export type ManageNumberInAccount = (msisdn: string, action: ManageAccountEnum) => void;

const { MOVE_NUMBER, TRANSFER_NUMBER, REMOVE_NUMBER, MORE_OPTIONS } = ManageAccountEnum;
const { ACTIVE, PRE_ACTIVE, TERMINATED } = ProductStatus;

const LABELS = {
  [MOVE_NUMBER]: 'manage.account.numberActions.move',
  [TRANSFER_NUMBER]: 'manage.account.numberActions.transfer',
  [REMOVE_NUMBER]: 'manage.account.numberActions.remove',
};

/**
 * More options is kept out of LABELS, so `getNumberActionLabel` gives an empty string for it,
 * while the menu still finds its text here.
 */
const MENU_LABELS = { ...LABELS, [MORE_OPTIONS]: 'manage.account.numberActions.moreOptions' };

const OWN_ROLE_DESCRIPTIONS: Partial<Record<ManageAccountEnum, string>> = {
  [MOVE_NUMBER]: 'manage.account.move.role.you.description',
  [TRANSFER_NUMBER]: 'manage.account.transfer.role.you.description',
  [REMOVE_NUMBER]: 'manage.account.remove.role.you.description',
};

/**
 * Binds a table of keys and returns the lookup for it. No action, or one that the table lacks,
 * gives an empty string and never reaches the translator.
 */
const translateFrom =
  (keys: Partial<Record<ManageAccountEnum, string>>) =>
  (action: ManageAccountEnum | undefined, translate: Translate) => {
    const key = action && keys[action];
    return key ? translate(key) : '';
  };

export const getNumberActionLabel = translateFrom(LABELS);

/** Why the account needs another admin first. */
export const getNumberActionOwnRoleDescription = translateFrom(OWN_ROLE_DESCRIPTIONS);

/** In the order of the menu. */
const MENU: readonly {
  action: keyof typeof MENU_LABELS;
  /**
   * Has to be on, and the status listed, for the entry to appear; the removal of a barred line is
   * the one exception.
   */
  flag: keyof FeatureFlags;
  statuses: readonly string[];
}[] = [
  {
    action: MOVE_NUMBER,
    flag: 'enableTransferToOtherAccount',
    statuses: [ACTIVE],
  },
  {
    action: TRANSFER_NUMBER,
    flag: 'enableTransferToNewAccount',
    statuses: [ACTIVE],
  },
  {
    action: REMOVE_NUMBER,
    flag: 'enableTerminateSubscription',
    statuses: [ACTIVE, PRE_ACTIVE],
  },
  {
    action: MORE_OPTIONS,
    flag: 'enableManageAccountMoreOptions',
    statuses: [ACTIVE, PRE_ACTIVE],
  },
];

/** Of a barred line nothing is offered but its removal, and that only by care agents. */
const isBarred = (status: string) =>
  ![ACTIVE, PRE_ACTIVE, TERMINATED].some((known) => known === status);

export function buildNumberActionMenu({
  status,
  msisdn,
  translator,
  manageNumberInAccountAction,
  featureToggles,
  isAgentAuthenticated,
}: {
  status: string;
  msisdn: string;
  translator: Translate;
  manageNumberInAccountAction: ManageNumberInAccount;
  featureToggles: FeatureFlags;
  isAgentAuthenticated: boolean;
}): NumberAction[] {
  // A status that is none of the three known ones counts as barred, so a new status would too
  // unless it is added there. For status "3" and a care agent, no entry lists the status, and this
  // alone lets the removal through, even with `enableTerminateSubscription` off. It needs its own
  // flag instead.
  const removesBarred = isAgentAuthenticated && featureToggles.isTvr1632Enabled && isBarred(status);
  return MENU.filter(
    ({ action, flag, statuses }) =>
      (featureToggles[flag] && statuses.includes(status)) ||
      (removesBarred && action === REMOVE_NUMBER),
  ).map(({ action }) => ({
    label: translator(MENU_LABELS[action]),
    // The number is bound when the menu is built, so a menu has to be built anew for another line.
    onPress: () => manageNumberInAccountAction(msisdn, action),
  }));
}
