import { terminateAccount } from '../foundation/calls/account';
import { fetchCustomerThreeSixty } from '../foundation/calls/customerManagement';
import { carryOut } from '../foundation/requests/carryOut';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { useSession } from '../foundation/session/sessionContext';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useRequest } from '../foundation/useRequest';
import { isTerminated } from './accountLifecycle';

async function endAccount(accountId: string) {
  const { outcome } = await carryOut<unknown>({
    id: `account/${accountId}/end`,
    send: () => terminateAccount(accountId),
    look: async () => {
      const entries = await requireAnswer(
        fetchCustomerThreeSixty({ searchParams: { accountId }, includeArchived: 'true' }),
      );
      return entries.some((entry) => entry.accountId === accountId && isTerminated(entry)) || null;
    },
  });
  return outcome === 'done' || raise();
}

/** Ends an account that has no line any more. */
export function useCustomerManageAccountsLogic() {
  const { msisdn } = useSession().session;
  const { status, run } = useRequest<unknown>(undefined, msisdn);
  const oneAtATime = useOneAtATime(msisdn);
  return {
    status,
    async terminateAccount(accountId: string) {
      await oneAtATime(() => run(() => endAccount(accountId)), accountId);
    },
  };
}
