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
import type { ComplaintFormValues } from './complaintForm';

const DAY = 86_400_000;

function isSameComplaint(
  { relatedEntity = [], relatedParty = [], note = [] }: ServerTicket,
  values: ComplaintFormValues,
) {
  const numbers = relatedParty.map((party) => party?.phoneNumber);
  const said = [...relatedEntity.map(({ value }) => value), ...note.map(({ text }) => text)];
  const { issueNumber, phoneNumberIndicative = '', phoneNumber } = values;
  return (
    // The line that it is about, or who is to be called.
    [issueNumber, phoneNumberIndicative + phoneNumber].some((number) => numbers.includes(number)) &&
    [values.complaintType, values.complaintSubType, values.userComments].every((part) =>
      said.includes(part),
    )
  );
}

async function listRecentTickets() {
  // Only agents may look. Of anybody else the back end takes the same complaint no second time.
  if (!getAgentSession().isAgentAuthenticated) return [];
  const dateFrom = new Date(Date.now() - DAY).toISOString();
  return (await requireAnswer(fetchTroubleTickets({ dateFrom }))) ?? [];
}

/**
 * Files a complaint once, however often it is sent, and gives its number.
 */
export async function fileComplaint(
  values: ComplaintFormValues,
  ticket: object,
): Promise<RequestState & { id?: string }> {
  let statusCode: number | undefined;
  const result = await createOnce({
    id: `complaint/${JSON.stringify(ticket)}`,
    async send() {
      const answer = await createTroubleTicket(ticket);
      ({ statusCode } = answer);
      return answer;
    },
    list: listRecentTickets,
    isAlike: (recent) => isSameComplaint(recent, values),
  });
  if (result.outcome === 'done') return { ...SUCCESS, id: result.data.id };
  const { translate } = getConfigs();
  if (statusCode === HttpStatusCodeEnum.CONFLICT)
    return {
      ...FAILED,
      error: { errorMessage: translate('create.tickets.failure.error.409') },
    };
  if (result.outcome === 'notDone') return FAILED;
  return { ...UNCLEAR, error: { errorMessage: translate('complaints.create.unclear') } };
}
