import type { CustomerThreeSixtyEntry } from '../foundation/calls/customerManagement';

export interface CustomerOverviewEntry extends CustomerThreeSixtyEntry {
  canTerminateAccount: boolean;
  canReactivateAccount: boolean;
}

export const isTerminated = ({ status }: CustomerThreeSixtyEntry) =>
  status?.toLowerCase() === 'terminated';

/**
 * Says of each account what an agent can do with it. One that has several entries is shown by its
 * lines; only an account without any can be ended.
 */
export async function addAccountLifecycleActions(
  entries: readonly CustomerThreeSixtyEntry[],
  isReactivationAllowed: boolean,
): Promise<CustomerOverviewEntry[]> {
  const accounts = new Map<string, CustomerThreeSixtyEntry[]>();
  for (const entry of entries)
    accounts.set(entry.accountId, [...(accounts.get(entry.accountId) ?? []), entry]);

  return [...accounts.values()].flatMap((group) => {
    const isSingle = group.length === 1;
    return group
      .filter(({ msisdn }) => isSingle || msisdn)
      .map((entry) => ({
        ...entry,
        canTerminateAccount: isSingle && !entry.msisdn,
        canReactivateAccount: isReactivationAllowed && group.slice(0, 1).some(isTerminated),
      }));
  });
}
