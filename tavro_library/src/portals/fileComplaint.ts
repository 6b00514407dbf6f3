import {
  createTroubleTicket,
  fetchTroubleTickets,
  type ServerTicket,
} from '../foundation/calls/troubleTicket';
import { getConfigs } from '../foundation/configuration/configs';
import { HttpStatusCodeEnum } from '../foundation/requests/apiResponse';
import { carryOut } from '../foundation/requests/carryOut';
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

async function findComplaint(values: ComplaintFormValues) {
  // Only agents may look. Of anybody else the back end takes the same complaint no second time.
  if (!getAgentSession().isAgentAuthenticated) return undefined;
  const dateFrom = new Date(Date.now() - DAY).toISOString();
  const tickets = await requireAnswer(fetchTroubleTickets({ dateFrom }));
  return tickets?.find((ticket) => isSameComplaint(ticket, values));
}

/**
 * Files a complaint once, however often it is sent, and gives its number.
 */
export async function fileComplaint(
  values: ComplaintFormValues,
  ticket: object,
): Promise<RequestState & { id?: string }> {
  const { issueNumber, complaintType, complaintSubType, userComments } = values;
  let statusCode: number | undefined;
  const result = await carryOut<{ id: string }>({
    id: `complaint/${JSON.stringify([issueNumber, complaintType, complaintSubType, userComments])}`,
    async send() {
      const answer = await createTroubleTicket(ticket);
      ({ statusCode } = answer);
      return answer;
    },
    look: () => findComplaint(values),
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
