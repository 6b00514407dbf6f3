/*
 * Wraps the communication service's endpoints for tags and their links, for bulk messages and for
 * the text messages of one phone number. Each call builds its address with `communicationUrl`,
 * passes it to a shared request helper together with a rule that judges the reply, and returns
 * what that helper returns. Most calls that give no type to their reply share the rule `answer`,
 * which turns down an undefined or null body before it asks `isDone`. No state is kept here, so
 * paging and the order of calls are up to the caller.
 */
import { appendDateRangeQuery } from '../helpers/serverDates';
import { type AnswerRule, hasId, isDone, isListOf, orNoContent } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpDelete, httpGet, httpPatch, httpPost, postForm } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';
import type { DateRange } from './account';

const communicationUrl = (path: string, query?: string) =>
  buildServiceUrl({ journey: ApiJourneyEnum.CommunicationManagement, path, query });

/**
 * The id becomes part of the path, so it is encoded here once; callers pass it raw.
 */
const tagUrl = (tagId: string) => communicationUrl(`tags/${encodeSegment(tagId)}`);

// The fields of tags and links are between the care portal and the server.
const answer: AnswerRule = (data) => data !== undefined && data !== null && isDone(data);

export const postTag = ({ createTagPayload }: { createTagPayload: object }) =>
  httpPost(communicationUrl('tags'), createTagPayload, { answer });

/** `query` is ready to send. */
export const fetchTags = ({ query }: { query?: string } = {}) =>
  httpGet(communicationUrl('tags', query), { answer });

export const fetchTag = ({ tagId }: { tagId: string }) => httpGet(tagUrl(tagId), { answer });

/**
 * The id goes into the path alone and the payload is sent as given, so nothing here checks that
 * the two agree.
 */
export const patchTag = ({
  tagId,
  updatedTagPayload,
}: {
  tagId: string;
  updatedTagPayload: object;
}) => httpPatch(tagUrl(tagId), updatedTagPayload, { answer });

/**
 * Uses `isDone` directly, so the extra check for a missing body in `answer` doesn't apply; the
 * same holds for `postTagDissociation`.
 */
export const deleteTag = ({ tagId }: { tagId: string }) =>
  httpDelete(tagUrl(tagId), { answer: isDone });

/** `queryParams` is ready to send. */
export const fetchAssociationTags = ({ queryParams }: { queryParams?: string } = {}) =>
  fetchTags({ query: ['type=association', queryParams].filter(Boolean).join('&') });

/**
 * Posts to the same path as `postTag`; only `type=association` tells the two requests apart, so
 * the query must stay.
 */
export const postTagAssociation = ({ payload }: { payload: object }) =>
  httpPost(communicationUrl('tags', 'type=association'), payload, { answer });

export const postTagDissociation = ({ payload }: { payload: object }) =>
  httpPost(communicationUrl('tags', 'type=dissociation'), payload, { answer: isDone });

/**
 * The form goes through `postForm` instead of `httpPost`, and its field names are the caller's to
 * choose.
 */
export const uploadBulkTagLinksFile = ({ formData }: { formData: FormData }) =>
  postForm(communicationUrl('bulk-tag-links/upload-file'), formData, { answer });

export const postBulkTagLinks = ({ payload }: { payload: object }) =>
  httpPost(communicationUrl('tags-link/bulk'), payload, { answer });

/** `queryParams` is ready to send. */
export const fetchBulkTagLinks = ({ queryParams }: { queryParams?: string } = {}) =>
  httpGet(communicationUrl('tags-link/bulk', queryParams), { answer });

/** One message to many customers, whose numbers stand in a file. */
export interface ServerBulkMessage {
  /**
   * The one field that the answer rule looks at; readers must cope with the others being absent.
   */
  id: string;
  createTime?: string;
  state?: string;
  subject?: string;
  description?: string;
  templateId?: string;
  /** How many of them have come how far. */
  counter?: { name?: string; amount?: number | string }[];
  /**
   * May arrive as text, like the amounts in `counter`, so convert it before calculating.
   */
  bulkFileTotalRecords?: number | string;
  messageType?: string;
  category?: string;
  durationTime?: string | number;
  fallBackDeadLine?: string | number;
  fallBackMessageType?: string;
  bulkFileId?: string;
}

/** `query` is ready to send. */
export const fetchBulkMessages = ({ query }: { query?: string } = {}) =>
  httpGet<ServerBulkMessage[]>(communicationUrl('messages/bulk', query), {
    answer: isListOf(hasId),
  });

export const postBulkMessage = (payload: object) =>
  httpPost(communicationUrl('messages/bulk'), payload, { answer });

interface CommunicationMessagesInput {
  phoneNumber: string;
  page: number;
  limit?: number;
  dates?: DateRange;
}

/**
 * A limit of 0 is treated like none, while page 0 is still passed on. The date range is added
 * last, to the finished query.
 */
const buildCommunicationMessagesQuery = ({
  phoneNumber,
  page,
  limit,
  dates = {},
}: CommunicationMessagesInput) =>
  appendDateRangeQuery(
    buildQuery({ type: 'SMS', page, phoneNumber, limit: limit || undefined }),
    dates,
  );

/** A text message that was sent to a customer. */
export interface CommunicationMessage {
  id: string;
  sendTime?: string;
  sender?: { name?: string };
  receiver?: { phoneNumber?: string }[];
  content?: string;
}

/** The header "x-total-pages" says how many pages there are. */
export const fetchCommunicationMessages = (input: CommunicationMessagesInput) =>
  httpGet<CommunicationMessage[] | undefined>(
    communicationUrl('communicationMessage', buildCommunicationMessagesQuery(input)),
    { answer: orNoContent(isListOf(hasId)) },
  );
