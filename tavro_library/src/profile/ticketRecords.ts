/*
 * Turns a ticket of the back end into the two shapes the screens use: a row for a table, with
 * labels in place of codes, and a record for editing, which keeps the codes. Both mappings take
 * their contact data from findParty and their categories from getCategories, so a change there
 * shows in both. The dropdown values have to be loaded beforehand, as the labels are looked up in
 * them.
 */
import type { ServerTicket } from '../foundation/calls/troubleTicket';
import { findEntryByType } from '../foundation/helpers/entries';
import { getLabelFromId } from '../foundation/helpers/referenceData';
import {
  type RefDataState,
  TicketRefDataEnum,
  TicketRelatedEntityCategoryEnum,
} from '../foundation/values/tickets';

/** The choices of every field that has some. */
export type TicketDropdownValues = Readonly<Record<TicketRefDataEnum, RefDataState>>;

/** A ticket as it is edited. Codes stay codes. */
export interface TroubleTicketDetails {
  id: string;
  msisdn: string;
  alternatePhoneNumber?: string;
  description?: string;
  priority?: string;
  resolution: string;
  feedback: string;
  portalComment: string;
  category1?: string;
  category2?: string;
  category3?: string;
  category4?: string;
  status?: string;
  source?: string;
  caseQueue?: string;
  /** A name, where the ticket was there already. */
  caseCreator: string;
}

/** A ticket as a table shows it. */
export interface TicketListItem {
  id: string;
  description: string;
  name?: string;
  creationDate?: string;
  msisdn: string;
  account: string;
  status?: string;
  priority?: string;
  queue?: string;
  source?: string;
  caseCreator?: string;
  category1?: string;
  category2?: string;
  category3?: string;
  category4?: string;
}

const { STATUS_DATA, PRIORITY_DATA, CASE_QUEUE_DATA, CATEGORY_1_DATA, SOURCE_DATA, CASE_CREATOR } =
  TicketRefDataEnum;
const { CATEGORY_1, CATEGORY_2, CATEGORY_3, CATEGORY_4 } = TicketRelatedEntityCategoryEnum;
/**
 * Matches a single tag; the global flag makes replace remove them all, so "<p>No
 * <b>network</b></p>" becomes "No network".
 */
const HTML_TAG = /<[^>]+>/g;

/**
 * Passes over parties that are null or have no keys: of [{}, { username: 'care' }] the second is
 * taken. With none left it gives an empty object, so callers can destructure the result and apply
 * their defaults.
 */
const findParty = ({ relatedParty = [] }: ServerTicket) =>
  relatedParty.find((party) => party && Object.keys(party).length > 0) ?? {};

/**
 * Takes the first entry of each name; a category the ticket lacks is undefined.
 */
function getCategories({ relatedEntity = [] }: ServerTicket) {
  const find = (category: TicketRelatedEntityCategoryEnum) =>
    relatedEntity.find(({ name }) => name === category)?.value;
  return {
    category1: find(CATEGORY_1),
    category2: find(CATEGORY_2),
    category3: find(CATEGORY_3),
    category4: find(CATEGORY_4),
  };
}

export function mapTroubleTicketDetails(
  ticket: ServerTicket,
  dropdownValues: TicketDropdownValues,
): TroubleTicketDetails {
  const { id, description, priority, status, source, queue, note } = ticket;
  const { phoneNumber = '', alternatePhoneNumber, username = '' } = findParty(ticket);
  // A kind of note that the ticket lacks becomes empty text, as the three note fields are required
  // strings.
  const getNote = (type: string) => findEntryByType(type, note)?.text ?? '';
  return {
    id,
    msisdn: phoneNumber,
    alternatePhoneNumber,
    description,
    priority,
    resolution: getNote('resolution'),
    feedback: getNote('feedback'),
    portalComment: getNote('portal_comment'),
    ...getCategories(ticket),
    status,
    source,
    caseQueue: queue,
    caseCreator: getLabelFromId(dropdownValues[CASE_CREATOR].data, username) ?? '',
  };
}

export function mapTicketListItem(
  ticket: ServerTicket,
  dropdownValues: TicketDropdownValues,
): TicketListItem {
  const { id, name, creationDate, description } = ticket;
  const { phoneNumber = '', accountName = '', username } = findParty(ticket);
  // category1 is split off because it alone gets a label below; the other three go into the row as
  // they were sent.
  const { category1, ...otherCategories } = getCategories(ticket);
  const getLabel = (field: TicketRefDataEnum, value?: string) =>
    getLabelFromId(dropdownValues[field].data, value);
  // A description that is absent or empty is shown as "--".
  return {
    id,
    description: (description || '--').replace(HTML_TAG, ''),
    name,
    creationDate,
    msisdn: phoneNumber,
    account: accountName,
    status: getLabel(STATUS_DATA, ticket.status),
    priority: getLabel(PRIORITY_DATA, ticket.priority),
    queue: getLabel(CASE_QUEUE_DATA, ticket.queue),
    source: getLabel(SOURCE_DATA, ticket.source),
    caseCreator: getLabel(CASE_CREATOR, username),
    category1: getLabel(CATEGORY_1_DATA, category1),
    ...otherCategories,
  };
}
