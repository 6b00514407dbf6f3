/*
 * Turns the agent's ticket form into what is sent to the server, once for a new ticket and once
 * for changes to an existing one. Both ways look up the labels of the chosen ids and list the
 * categories through the same helpers, so the two requests agree on them. A new ticket also says
 * whom it is about, and what was reported if it is spam. A ticket from the server can be compared
 * with a request built here, to tell whether it is the same.
 */
import type { ServerTicket } from '../foundation/calls/troubleTicket';
import { getConfigs } from '../foundation/configuration/configs';
import { getLabelFromId } from '../foundation/helpers/referenceData';
import { buildTicketNotes, isSmsSpamType } from '../foundation/helpers/tickets';
import { findEnumValue } from '../foundation/values/findEnumValue';
import {
  TicketRefDataEnum,
  TicketRelatedEntityCategoryEnum,
  TicketTypesEnum,
} from '../foundation/values/tickets';
import {
  SpamSubTypeRefDataOptionsEnum,
  SpamTypeRefDataOptionsEnum,
} from '../foundation/values/troubleshooting';
import type { TicketDropdownValues, TroubleTicketDetails } from '../profile/ticketRecords';
import { describeReportedNumber } from '../profile/ticketRequests';

/** A ticket as the agent's form has it, with what only reports of spam say. */
export interface EditedTicket extends Partial<TroubleTicketDetails> {
  spamReportSenderId?: string;
  spamReportNumber?: string;
  spamReportNumberIndicative?: string;
  spamReportSmsContent?: string;
}

const { CATEGORY_1, CATEGORY_2, CATEGORY_3, CATEGORY_4 } = TicketRelatedEntityCategoryEnum;

/**
 * Categories without a value are left out, and the others keep their own type: with only the first
 * and third chosen, the list has two entries, CATEGORY_1 and CATEGORY_3.
 */
const getCategoryRelatedEntities = (ticket: EditedTicket) =>
  [
    { value: ticket.category1, '@type': CATEGORY_1 },
    { value: ticket.category2, '@type': CATEGORY_2 },
    { value: ticket.category3, '@type': CATEGORY_3 },
    { value: ticket.category4, '@type': CATEGORY_4 },
  ].filter(({ value }) => value);

/** The server takes the labels of what was chosen. */
const getLabels = (ticket: EditedTicket, dropdownValues: TicketDropdownValues) => {
  const getLabel = (field: TicketRefDataEnum, id?: string) =>
    getLabelFromId(dropdownValues[field].data, id);
  // Priority and source become empty text when no label is found, while queue, status and
  // caseCreator stay undefined.
  return {
    queue: getLabel(TicketRefDataEnum.CASE_QUEUE_DATA, ticket.caseQueue),
    priority: getLabel(TicketRefDataEnum.PRIORITY_DATA, ticket.priority) ?? '',
    status: getLabel(TicketRefDataEnum.STATUS_DATA, ticket.status),
    source: getLabel(TicketRefDataEnum.SOURCE_DATA, ticket.source) ?? '',
    caseCreator: getLabel(TicketRefDataEnum.CASE_CREATOR, ticket.caseCreator),
  };
};

const describeAgent = (username?: string) => ({ '@type': 'agent', username });

/**
 * A report names either a sender or a number. For the SENDER_ID kind, senderId is set and
 * phoneNumber is empty, even if a number was typed in; otherwise the number goes out together with
 * its indicative. The message is added only for SMS spam that has one.
 */
function describeSpam(ticket: EditedTicket) {
  const { spamReportNumber, spamReportNumberIndicative, spamReportSmsContent } = ticket;
  const isNamed = ticket.category4 === SpamSubTypeRefDataOptionsEnum.SENDER_ID;
  return {
    name: 'spam',
    ...(isNamed && { senderId: ticket.spamReportSenderId }),
    phoneNumber:
      isNamed || !spamReportNumber
        ? ''
        : describeReportedNumber(spamReportNumber, spamReportNumberIndicative),
    ...(isSmsSpamType(ticket.category3) &&
      spamReportSmsContent && { message: spamReportSmsContent }),
  };
}

interface TicketContact {
  ssoId: string;
  /** Nothing where no other number is asked for. */
  alternatePhoneNumber?: string;
}

/**
 * The third category alone decides whether this is spam, and that sets both the ticket type and
 * the characteristic, so the two can't disagree. The agent is listed even when no creator was
 * chosen, then without a username.
 */
export function buildCareTicketRequest(
  ticket: EditedTicket,
  dropdownValues: TicketDropdownValues,
  { ssoId, alternatePhoneNumber }: TicketContact,
) {
  const { queue, priority, status = '', source, caseCreator } = getLabels(ticket, dropdownValues);
  const isSpam = findEnumValue(SpamTypeRefDataOptionsEnum, ticket.category3) !== undefined;
  return {
    description: ticket.description ?? '',
    queue,
    priority,
    status,
    relatedParty: [
      {
        '@type': 'customer',
        ssoId,
        phoneNumber: ticket.msisdn,
        ...(alternatePhoneNumber && { alternatePhoneNumber }),
      },
      describeAgent(caseCreator),
    ],
    relatedEntity: getCategoryRelatedEntities(ticket),
    note: buildTicketNotes(ticket),
    source,
    ticketType: isSpam ? TicketTypesEnum.SPAM_COMPLAINT : TicketTypesEnum.CASE,
    ...(isSpam && { characteristic: [describeSpam(ticket)] }),
    isLegacyFramework: false,
    environmentId: getConfigs().env,
  };
}

/**
 * The categories are compared by value, not by type, and the server's ticket may have more of
 * them. If none were sent, the same description is enough.
 */
export const isSameTicket = (
  { description = '', relatedEntity = [] }: ServerTicket,
  sent: ReturnType<typeof buildCareTicketRequest>,
) =>
  description === sent.description &&
  sent.relatedEntity.every(({ value }) => relatedEntity.some((other) => other.value === value));

/**
 * Description, source, ticket type and spam details are not part of a change. Unlike in a new
 * ticket, a status without a label stays undefined, and without a chosen creator no party is sent.
 */
export function buildTicketChanges(ticket: EditedTicket, dropdownValues: TicketDropdownValues) {
  const { queue, status, priority, caseCreator } = getLabels(ticket, dropdownValues);
  return {
    id: ticket.id,
    relatedEntity: getCategoryRelatedEntities(ticket),
    note: buildTicketNotes(ticket),
    queue,
    status,
    priority,
    relatedParty: ticket.caseCreator ? [describeAgent(caseCreator)] : [],
  };
}
