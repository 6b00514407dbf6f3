import { hasId } from '../foundation/requests/answers';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { httpPost } from '../foundation/requests/sendRequest';
import { buildServiceUrl } from '../foundation/requests/serviceUrl';
import { findSelectedLine } from '../foundation/session/selectedLine';
import type { UserSession } from '../foundation/session/userSession';

/** By user: what was opened for a line and has yet to take it in, whatever screen comes next. */
const openedAccounts = new Map<string, string>();

/** Gives the id of a new account, which is named after the selected line; another try gives the same. */
export async function openAccount(session: UserSession) {
  const opened = openedAccounts.get(session.SSOId);
  if (opened) return opened;
  const response = await httpPost<{ id: string }>(
    buildServiceUrl({ journey: ApiJourneyEnum.Account, path: 'accounts' }),
    { name: findSelectedLine(session)?.alias ?? '' },
    { answer: hasId },
  );
  if (response.status === ResponseStatusEnum.ERROR) return undefined;
  openedAccounts.set(session.SSOId, response.data.id);
  return response.data.id;
}

/** The account has its line; the next one is another. */
export const forgetOpenedAccount = ({ SSOId }: UserSession) => openedAccounts.delete(SSOId);
