import { ProductStatus } from '../values/plans';
import { type AccountSubscription, SessionProviderRoleEnum, type UserSession } from './userSession';

/** What the user can look at: the account or one of its lines. */
export type AccountPickerEntry =
  | { id: string; isAccount: true }
  | { id: string; isAccount: false; msisdn: string; alias?: string };

/** An admin without lines has nothing but the account to pick. */
export function buildAccountDataList(
  { role, accountId, accountSubscriptions }: UserSession,
  enableUserAccountOption: boolean,
): AccountPickerEntry[] {
  const offersAccount =
    role === SessionProviderRoleEnum.ADMIN &&
    (enableUserAccountOption || accountSubscriptions.length === 0);
  return [
    ...(offersAccount ? [{ id: accountId, isAccount: true } as const] : []),
    ...accountSubscriptions.map(
      ({ id, msisdn, alias }) => ({ id, msisdn, alias, isAccount: false }) as const,
    ),
  ];
}

export function getCurrentAndRemainingAccounts<Entry extends { id: string }>(
  entries: Entry[],
  { selectedAccountOrSubscription: { id: selectedId } }: UserSession,
) {
  return {
    currentAccount: entries.find(({ id }) => id === selectedId),
    remainingAccounts: entries.filter(({ id }) => id !== selectedId),
  };
}

const COUNTABLE: readonly (ProductStatus | undefined)[] = [
  ProductStatus.ACTIVE,
  ProductStatus.OG_BARED,
  ProductStatus.FULL_BARED,
];

const VOLUNTARILY_BARRED: readonly (ProductStatus | undefined)[] = [
  ProductStatus.VOLUNTARY_FULL_BARED,
  ProductStatus.VOLUNTARY_OG_BARED,
];

/** Whether a line counts towards what an account may hold. */
export const isCountableSIM = (
  { status }: Pick<AccountSubscription, 'status'>,
  countsVoluntaryBarring: boolean,
) => COUNTABLE.includes(status) || (countsVoluntaryBarring && VOLUNTARILY_BARRED.includes(status));

/** How many lines the account has once it holds this one, which the count may include already. */
export function getNumberOfRegisteredMsisdnsInAccount(
  lines: readonly Pick<AccountSubscription, 'msisdn' | 'status'>[],
  msisdn: string,
  countableLines: number,
  countsVoluntaryBarring: boolean,
) {
  const isCounted = lines.some(
    (line) => line.msisdn === msisdn && isCountableSIM(line, countsVoluntaryBarring),
  );
  return isCounted ? countableLines : countableLines + 1;
}

/** The number behind what is shown; the account goes by its first line. */
export function getDefaultSubscriptionMsisdn(
  entries: AccountPickerEntry[],
  { selectedAccountOrSubscription, accountSubscriptions }: UserSession,
) {
  const selected = entries.find(({ id }) => id === selectedAccountOrSubscription.id);
  if (!selected) return '';
  return (selected.isAccount ? accountSubscriptions[0]?.msisdn : selected.msisdn) ?? '';
}
