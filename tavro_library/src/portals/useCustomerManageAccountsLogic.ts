import { terminateAccount } from '../foundation/calls/account';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { useSession } from '../foundation/session/sessionContext';
import { useRequest } from '../foundation/useRequest';

/** Ends an account that has no line any more. */
export function useCustomerManageAccountsLogic() {
  const { status, run } = useRequest<unknown>(undefined, useSession().session.msisdn);
  return {
    status,
    async terminateAccount(accountId: string) {
      await run(() => requireAnswer(terminateAccount(accountId)));
    },
  };
}
