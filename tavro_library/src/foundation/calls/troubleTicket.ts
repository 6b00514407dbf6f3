import { toQueryString } from '../helpers/queryTexts';
import {
  type AnswerRule,
  hasId,
  isDone,
  isListOf,
  isNested,
  isOptional,
  isRecord,
  isValue,
  orNoContent,
} from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet, httpPatch, httpPost, type RequestOptions } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';

const ticketUrl = (path: string, query?: string) =>
  buildServiceUrl({ journey: ApiJourneyEnum.TroubleTicket, path, query });

export interface ServerTicket {
  id: string;
  name?: string;
  description?: string;
  priority?: string;
  status?: string;
  source?: string;
  queue?: string;
  creationDate?: string;
  allowedStatus?: string[];
  statusChange?: { status?: string; changeDate?: string }[];
  expectedResolutionDate?: string;
  relatedEntity?: { name: string; value?: string; label?: string }[];
  note?: { '@type': string; text?: string }[];
  relatedParty?: {
    phoneNumber?: string;
    alternatePhoneNumber?: string;
    username?: string;
    accountName?: string;
  }[];
}

const isTicket = isRecord({
  id: isValue,
  relatedEntity: isOptional(isListOf()),
  // There may be empty ones among them.
  relatedParty: isOptional(Array.isArray),
});

/** Fields without a value don't filter. */
export const fetchTroubleTickets = (filters: Record<string, string | number | undefined>) =>
  httpGet<ServerTicket[] | undefined>(
    ticketUrl(
      'troubleTicket',
      buildQuery(Object.fromEntries(Object.entries(filters).filter(([, value]) => value))),
    ),
    { answer: orNoContent(isListOf(isTicket)) },
  );

export const fetchTroubleTicket = ({
  id,
  msisdn,
  language,
}: {
  id: string;
  msisdn?: string;
  language?: string;
}) =>
  httpGet<ServerTicket>(
    ticketUrl(
      `troubleTicket/${encodeSegment(id)}`,
      buildQuery({ phoneNumber: msisdn || undefined, language: language || undefined }),
    ),
    { answer: isTicket },
  );

/** Refused with the status 409 when it can't be taken, which is told in words of its own. */
export const createTroubleTicket = (payload: object, options?: RequestOptions) =>
  httpPost<{ id: string }>(ticketUrl('troubleTicket'), payload, { ...options, answer: hasId });

export interface TicketReferenceEntry {
  name?: string;
  value?: string;
  /** In the language that was asked for. */
  label?: string;
  /** Of the kinds of complaint that the regulator knows. */
  areaCode?: string;
  subAreaCode?: string;
  relatedEntity?: TicketReferenceEntry[];
}

export interface TicketReferenceData {
  relatedEntity?: TicketReferenceEntry[];
}

/** The same on every level. */
const isReferenceData: AnswerRule = isRecord({
  relatedEntity: isOptional(isListOf(isNested(() => isReferenceData))),
});

const fetchReferenceData = (query: Parameters<typeof toQueryString>[0]) => {
  const filled = Object.entries(query).filter(([, value]) => value !== '');
  return httpGet<TicketReferenceData>(
    ticketUrl('referenceData', toQueryString(Object.fromEntries(filled))),
    { answer: isReferenceData },
  );
};

/** What a field of a ticket can be set to. */
export const fetchTicketDropdownRefData = ({
  field,
  subType = 'Cases',
  language,
}: {
  field?: string;
  subType?: string;
  language?: string;
}) => fetchReferenceData({ type: 'dropdown', field, subType, language });

export interface TicketTripletQuery {
  value?: string;
  subType?: string;
  field?: string;
  filter?: string;
  /** Leaves out a branch. */
  filterOut?: { name: string; value: string };
  /** With all that lies below. */
  hierarchy?: boolean;
  language?: string;
}

/** What a category of tickets divides into. */
export const fetchTicketTripletRefData = (query: TicketTripletQuery) =>
  fetchReferenceData({ type: 'triplet', ...query });

/** A complaint that the regulator handles. */
export const fetchCitcComplaint = ({ id, language }: { id: string; language?: string }) =>
  httpGet<ServerTicket>(
    ticketUrl(
      `troubleTicket/citc/${encodeSegment(id)}`,
      buildQuery({ type: 'citcCase', language: language || undefined }),
    ),
    { answer: isTicket },
  );

/** Reopens or closes a complaint, and saves an edited ticket. The server wants the second slash. */
export const updateCitcComplaint = (payload: object) =>
  httpPatch<object | undefined>(ticketUrl('/citc'), payload, { answer: isDone });
