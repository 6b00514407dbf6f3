import { fetchAccountsByMsisdn } from '../foundation/calls/account';
import { hasId } from '../foundation/requests/answers';
import { carryOut, type ChangeOutcome } from '../foundation/requests/carryOut';
import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { httpPost } from '../foundation/requests/sendRequest';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { buildServiceUrl } from '../foundation/requests/serviceUrl';
import { findSelectedLine } from '../foundation/session/selectedLine';
import type { UserSession } from '../foundation/session/userSession';

/** By user: what was opened for a line and has yet to take it in, whatever screen comes next. */
const openedAccounts = new Map<string, string>();

/**
 * Gives the id of a new account, which is named after the selected line; another try gives the same.
 * When the answer is lost, the line is looked up: it may have its account already.
 */
export async function openAccount(session: UserSession): Promise<ChangeOutcome<string>> {
  const { SSOId, msisdn, accountId } = session;
  const opened = openedAccounts.get(SSOId);
  if (opened) return { outcome: 'done', data: opened };
  const result = await carryOut({
    id: `newAccount/${SSOId}`,
    send: () =>
      httpPost<{ id: string }>(
        buildServiceUrl({ journey: ApiJourneyEnum.Account, path: 'accounts' }),
        { name: findSelectedLine(session)?.alias ?? '' },
        { answer: hasId },
      ),
    look: async () => {
      const { id } = await requireAnswer(fetchAccountsByMsisdn(msisdn));
      return id && id !== accountId ? { id } : undefined;
    },
  });
  if (result.outcome !== 'done') return result;
  const { id } = result.data;
  openedAccounts.set(SSOId, id);
  return { outcome: 'done', data: id };
}

/** The account has its line; the next one is another. */
export const forgetOpenedAccount = ({ SSOId }: UserSession) => openedAccounts.delete(SSOId);
