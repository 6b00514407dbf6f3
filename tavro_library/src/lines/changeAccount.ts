import { fetchAccountsByMsisdn } from '../foundation/calls/account';
import type { ApiResponse } from '../foundation/requests/apiResponse';
import { carryOut } from '../foundation/requests/carryOut';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { getSession } from '../foundation/session/sessionStore';

/** Takes a line out of the account, once: after a lost answer it is looked up where the line is. */
export function changeAccount(msisdn: string, send: () => Promise<ApiResponse>) {
  const { accountId } = getSession();
  return carryOut({
    id: `account/${accountId}/${msisdn}`,
    send,
    look: async () => {
      const { id = raise() } = await requireAnswer(fetchAccountsByMsisdn(msisdn));
      return id !== accountId || undefined;
    },
  });
}
