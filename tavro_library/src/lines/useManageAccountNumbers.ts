/*
 * Derives the rows and tabs of the account's number screen from the session, the feature toggles
 * and the agent state. The chosen tab is the one thing it keeps itself; the rest is worked out
 * anew at each render, so a change in the session shows up without a reload. Each subscription
 * keeps its own fields and gains a label, a menu and a mark for its role, and the caller's action
 * is passed on into that menu.
 */
import { useState } from 'react';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { numberStatusLabel } from '../foundation/helpers/subscribers';
import { useSession } from '../foundation/session/sessionContext';
import {
  type AccountSubscription,
  SessionProviderRoleEnum,
  type UserSession,
} from '../foundation/session/userSession';
import { ManageAccountCategoriesEnum } from '../foundation/values/accounts';
import { ProductStatus } from '../foundation/values/plans';
import { useAgentSession } from '../foundation/session/agentSession';
import {
  buildNumberActionMenu,
  type ManageNumberInAccount,
  type NumberAction,
} from './numberActions';

/** A line with what can be done with it. */
export interface AccountLineView extends AccountSubscription {
  /** Empty when it has none. */
  alias: string;
  /**
   * ACTIVE when the subscription has none.
   */
  status: ProductStatus;
  statusLabel: string;
  /**
   * Empty for a row that stands for the account itself, since nothing can be done with a line
   * there.
   */
  actions: NumberAction[];
  /** Its user has a role to show. */
  allowManageRole: boolean;
}

/** An account without lines is listed as one, by the number that is signed in. */
const isLine = ({ id }: AccountSubscription, { accountId }: UserSession) =>
  id !== '' && id !== accountId;

/** The lines of the account, under two tabs. */
export function useManageAccountNumbers(
  translator: Translate,
  manageNumberInAccountAction: ManageNumberInAccount,
) {
  const { session } = useSession();
  const featureToggles = useFeatureTogglesContext();
  const { isAgentAuthenticated } = useAgentSession();
  // Starts with the numbers, the tab that is there whatever the toggles say; the one for roles
  // needs enableManageRole.
  const [selectedCategoryId, handleChangeCategory] = useState(ManageAccountCategoriesEnum.NUMBERS);

  // Without a signed-in user the list is empty, while the tabs are still returned.
  const lines = session.isUserAuthenticated ? session.accountSubscriptions : [];
  return {
    categories: [
      {
        id: ManageAccountCategoriesEnum.NUMBERS,
        title: translator('manage.account.tabs.numbers'),
      },
      ...(featureToggles.enableManageRole
        ? [
            {
              id: ManageAccountCategoriesEnum.ROLES,
              title: translator('manage.account.tabs.roles'),
            },
          ]
        : []),
    ],
    selectedCategoryId,
    handleChangeCategory,
    accountNumbers: lines.map((line): AccountLineView => {
      // The defaults feed the row and its menu. The label is built from the line's own status
      // instead, so a line without one gets the menu of an active line, but not necessarily its
      // label.
      const { alias = '', msisdn, role, status = ProductStatus.ACTIVE } = line;
      return {
        ...line,
        alias,
        status,
        statusLabel: numberStatusLabel(line.status ?? '', translator),
        actions: isLine(line, session)
          ? buildNumberActionMenu({
              status,
              msisdn,
              translator,
              manageNumberInAccountAction,
              featureToggles,
              isAgentAuthenticated,
            })
          : [],
        allowManageRole: Boolean(role) && role !== SessionProviderRoleEnum.NONE,
      };
    }),
  };
}
