/*
 * Turns an account's products into the balance options that an admin sees for each line. Products
 * are first narrowed to those related to the line; each option then looks among them for one whose
 * catalogue id equals its own id. Whether the option is on follows from that product being there
 * or not.
 */
import type { Translate } from '../foundation/configuration/libraryConfig';
import { containsId } from '../foundation/helpers/entries';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { SessionProviderRoleEnum, type UserSession } from '../foundation/session/userSession';
import { ManageBalanceOptionsId } from '../foundation/values/accounts';

const { ACCOUNT_BALANCE, PAYG_LOCAL, PAYG_ROAMING } = ManageBalanceOptionsId;

/** A balance that a line may use or not. */
export interface ManageBalanceOption {
  id: ManageBalanceOptionsId;
  /** The line's product that grants it, or that takes the account's balance away. */
  instanceId?: string;
  isActive: boolean;
  title: string;
  description: string;
  /** Of the last change. */
  status: RequestStatusEnum;
}

export interface BalanceProduct {
  id: string;
  catalogueId?: string;
  relatedEntities?: { id: string }[];
}

const TEXTS: Record<ManageBalanceOptionsId, { title: string; description: string }> = {
  [ACCOUNT_BALANCE]: {
    title: 'manage.balance.accessAccountBalance.title',
    description: 'manage.balance.accessAccountBalance.description',
  },
  [PAYG_LOCAL]: {
    title: 'manage.balance.payLocal.title',
    description: 'manage.balance.payLocal.description',
  },
  [PAYG_ROAMING]: {
    title: 'manage.balance.payRoaming.title',
    description: 'manage.balance.payRoaming.description',
  },
};

/**
 * A product switches the two PAYG options on, but ACCOUNT_BALANCE off. For a line with just a
 * PAYG_LOCAL product, ACCOUNT_BALANCE gives true !== false and is on, PAYG_LOCAL gives false !==
 * true and is on, and PAYG_ROAMING gives false !== false and is off.
 */
function buildManageBalanceOption(
  id: ManageBalanceOptionsId,
  productsOfLine: readonly BalanceProduct[],
  translate: Translate,
): ManageBalanceOption {
  const product = productsOfLine.find(({ catalogueId }) => catalogueId === id);
  return {
    id,
    instanceId: product?.id,
    isActive: (id === ACCOUNT_BALANCE) !== Boolean(product),
    title: translate(TEXTS[id].title),
    description: translate(TEXTS[id].description),
    status: RequestStatusEnum.Waiting,
  };
}

/** What an admin can grant each line. The own line always has the account's balance. */
export function buildManageBalanceOptionsBySubscription(
  products: readonly BalanceProduct[],
  { role, msisdn, accountSubscriptions }: UserSession,
  translate: Translate,
) {
  if (role !== SessionProviderRoleEnum.ADMIN) return [];
  return accountSubscriptions.map((line) => {
    // A product without related entities is compared with an empty list instead of failing here.
    const productsOfLine = products.filter(({ relatedEntities = [] }) =>
      containsId(line.id, relatedEntities),
    );
    // The own line gets two options, another line three, in this order.
    const ids = [...(line.msisdn === msisdn ? [] : [ACCOUNT_BALANCE]), PAYG_LOCAL, PAYG_ROAMING];
    return {
      subscriptionMsisdn: line.msisdn,
      options: ids.map((id) => buildManageBalanceOption(id, productsOfLine, translate)),
    };
  });
}
