/*
 * Ends a customer account on request and tells how the attempt went. The hook hands `carryOut` a
 * step that sends the termination and a step that looks through the customer records, archived
 * ones included, for the same account already terminated. Each attempt passes through `oneAtATime`
 * with the account id and then through `useRequest`, both of which are given the msisdn of the
 * session.
 */
import { terminateAccount } from '../foundation/calls/account';
import { fetchCustomerThreeSixty } from '../foundation/calls/customerManagement';
import { carryOut, type ChangeOutcome } from '../foundation/requests/carryOut';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useRequest } from '../foundation/useRequest';
import { isTerminated } from './accountLifecycle';

const endAccount = (accountId: string) =>
  carryOut<unknown>({
    id: `account/${accountId}/end`,
    send: () => terminateAccount(accountId),
    look: async () => {
      const entries = await requireAnswer(
        fetchCustomerThreeSixty({ searchParams: { accountId }, includeArchived: 'true' }),
      );
      // The id must match and the entry must be terminated; `|| null` makes the answer either true
      // or null, never false.
      return entries.some((entry) => entry.accountId === accountId && isTerminated(entry)) || null;
    },
  });

/** Ends an account that has no line any more. */
export function useCustomerManageAccountsLogic() {
  const { msisdn } = useSession().session;
  const { status, result, run } = useRequest<ChangeOutcome<unknown>>(undefined, msisdn);
  // A request can succeed and still bring an outcome other than 'done'. That is shown as Error, so
  // an 'unknown' outcome gives Error and `isUnclear` together.
  const hasFailed = status === RequestStatusEnum.Success && result?.outcome !== 'done';
  const oneAtATime = useOneAtATime(msisdn);
  return {
    status: hasFailed ? RequestStatusEnum.Error : status,
    /** Whether the account has ended can't be told yet: the next try finds out. */
    isUnclear: hasFailed && result?.outcome === 'unknown',
    async terminateAccount(accountId: string) {
      await oneAtATime(() => run(() => endAccount(accountId)), accountId);
    },
  };
}
