import {
  createTroubleTicket,
  fetchTroubleTickets,
  type ServerTicket,
} from '../foundation/calls/troubleTicket';
import { getConfigs } from '../foundation/configuration/configs';
import { HttpStatusCodeEnum } from '../foundation/requests/apiResponse';
import { createOnce } from '../foundation/requests/createOnce';
import { FAILED, type RequestState, SUCCESS, UNCLEAR } from '../foundation/requests/requestState';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { getAgentSession } from '../foundation/session/agentSession';

const DAY = 86_400_000;

async function listRecentTickets(ssoId?: string) {
  // Only agents may look. Of anybody else the back end takes the same ticket no second time.
  if (!getAgentSession().isAgentAuthenticated) return [];
  const dateFrom = new Date(Date.now() - DAY).toISOString();
  return (await requireAnswer(fetchTroubleTickets({ ssoId, dateFrom }))) ?? [];
}

interface Filing {
  /** As the back end wants to have it. */
  ticket: object;
  isAlike: (recent: ServerTicket) => boolean;
  /** Where it is known whose tickets it joins. */
  ssoId?: string;
  /** The key of what is said as long as nobody can tell. */
  unclearText: string;
}

/** Files a ticket once, however often it is sent, and gives its number. */
export async function fileTicket({
  ticket,
  isAlike,
  ssoId,
  unclearText,
}: Filing): Promise<RequestState & { id?: string }> {
  let statusCode: number | undefined;
  const result = await createOnce({
    id: `ticket/${JSON.stringify(ticket)}`,
    async send() {
      const answer = await createTroubleTicket(ticket);
      ({ statusCode } = answer);
      return answer;
    },
    list: () => listRecentTickets(ssoId),
    isAlike,
  });
  if (result.outcome === 'done') return { ...SUCCESS, id: result.data.id };
  const { translate } = getConfigs();
  if (statusCode === HttpStatusCodeEnum.CONFLICT)
    return { ...FAILED, error: { errorMessage: translate('create.tickets.failure.error.409') } };
  if (result.outcome === 'notDone') return FAILED;
  return { ...UNCLEAR, error: { errorMessage: translate(unclearText) } };
}
