import { terminateAccount } from '../foundation/calls/account';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { useSession } from '../foundation/session/sessionContext';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useRequest } from '../foundation/useRequest';

/** Ends an account that has no line any more. */
export function useCustomerManageAccountsLogic() {
  const { msisdn } = useSession().session;
  const { status, run } = useRequest<unknown>(undefined, msisdn);
  const oneAtATime = useOneAtATime(msisdn);
  return {
    status,
    async terminateAccount(accountId: string) {
      await oneAtATime(() => run(() => requireAnswer(terminateAccount(accountId))), accountId);
    },
  };
}
