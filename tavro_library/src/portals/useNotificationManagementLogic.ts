/*
 * Lists bulk messages, sends new ones and uploads the file of their receivers, all through one
 * shared request whose status the page sees. Listing maps the server's messages into table rows
 * and stores them, unless a newer listing has begun. Creating or uploading goes through `alter`,
 * which empties the stored list when the request settles, so `getNotifications` has to be called
 * to fill it again. Rows are given out only while the shared status is Success.
 */
import { useEffect, useEffectEvent } from 'react';
import {
  fetchBulkMessages,
  postBulkMessage,
  type ServerBulkMessage,
} from '../foundation/calls/communicationManagement';
import { uploadBulkMessageFile } from '../foundation/calls/documents';
import { toQueryString } from '../foundation/helpers/queryTexts';
import { useNewest } from '../foundation/newest';
import { type ApiResponse, ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { createOnce } from '../foundation/requests/createOnce';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { ErrorCodeEnum, RequestStatusEnum } from '../foundation/requests/requestValues';
import { useLiveState } from '../foundation/useLiveState';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { buildFileForm, useSharedRequest } from './useSharedRequest';

type SentAsGiven = Pick<
  ServerBulkMessage,
  | 'messageType'
  | 'category'
  | 'durationTime'
  | 'fallBackDeadLine'
  | 'fallBackMessageType'
  | 'bulkFileId'
  | 'description'
  | 'templateId'
>;

export interface BulkMessageInput extends SentAsGiven {
  title?: string;
}

/** A message to many customers, as the table of the care portal shows it. */
export interface BulkMessage extends BulkMessageInput {
  id: string;
  creationDate?: string;
  status?: string;
  /** How many customers have it, of how many. */
  sent: { sent?: number; total?: number | string };
}

const UNCLEAR_ERROR = { errorCode: ErrorCodeEnum.UNEXPECTED_ERROR };

/**
 * Adds up the counters named 'completed' in any letter case; a missing amount counts as 0. With
 * 'Completed' 3, 'completed' 4 and 'failed' 2 the sum is 7. Without a counter list the result is
 * undefined, not 0.
 */
const countSent = ({ counter }: ServerBulkMessage) =>
  counter
    ?.filter(({ name }) => name?.toLowerCase() === 'completed')
    .reduce((sum, { amount }) => sum + Number(amount ?? 0), 0);

const mapBulkMessage = (message: ServerBulkMessage): BulkMessage => ({
  id: message.id,
  creationDate: message.createTime,
  status: message.state,
  title: message.subject,
  description: message.description,
  templateId: message.templateId,
  sent: { sent: countSent(message), total: message.bulkFileTotalRecords },
  messageType: message.messageType,
  category: message.category,
  durationTime: message.durationTime,
  fallBackDeadLine: message.fallBackDeadLine,
  fallBackMessageType: message.fallBackMessageType,
  bulkFileId: message.bulkFileId,
});

const buildBulkMessageRequest = (message: BulkMessageInput) => ({
  messageType: message.messageType,
  category: message.category,
  durationTime: message.durationTime,
  fallBackDeadLine: message.fallBackDeadLine,
  fallBackMessageType: message.fallBackMessageType,
  bulkFileId: message.bulkFileId,
  subject: message.title,
  description: message.description,
  templateId: message.templateId,
  trigger: { name: 'bulk comunications', source: 'CHANNELS' },
  characteristic: [{}],
  receiver: [],
});

/**
 * The fields by which `sendOnce` recognises its message among those listed. They carry the
 * server's names, hence 'subject' where the input has `title`. A field added to the request
 * belongs here too if two messages may differ in it alone.
 */
const SENT_AS_GIVEN = [
  'messageType',
  'category',
  'durationTime',
  'fallBackDeadLine',
  'fallBackMessageType',
  'bulkFileId',
  'subject',
  'description',
  'templateId',
] as const;

/** Sends it once, also when the answer is lost. Gives what the back end has said last. */
async function sendOnce(message: BulkMessageInput): Promise<ApiResponse> {
  const request = buildBulkMessageRequest(message);
  // Stands in until `send` assigns a real answer. If `postBulkMessage` rejects, or is not reached,
  // the caller still gets an error response and not undefined.
  let answer: ApiResponse = { status: ResponseStatusEnum.ERROR, error: UNCLEAR_ERROR };
  const result = await createOnce({
    id: `message/${JSON.stringify(request)}`,
    // The assignment keeps the raw response for the caller, since `createOnce` gives back only its
    // own outcome.
    send: async () => (answer = await postBulkMessage(request)),
    list: () => requireAnswer(fetchBulkMessages()),
    // Both sides are compared as text, with missing values as '', so 5 equals '5' and null equals
    // an absent field.
    isAlike: (sent) =>
      SENT_AS_GIVEN.every((field) => String(sent[field] ?? '') === String(request[field] ?? '')),
  });
  // When the outcome is 'done', a success response is built from `result.data`, because `answer`
  // may still hold the error set at the top.
  if (result.outcome !== 'done') return answer;
  return { status: ResponseStatusEnum.SUCCESS, statusCode: 200, data: result.data, headers: {} };
}

/** The messages that agents have sent to many customers at once, and the next one. */
export function useNotificationManagementLogic() {
  const { status, send } = useSharedRequest();
  const startListing = useNewest();
  const oneAtATime = useOneAtATime();
  const { state, change } = useLiveState(() => ({ listed: [] as BulkMessage[] }));

  const getNotifications = async (filters?: Parameters<typeof toQueryString>[0]) => {
    const isNewest = startListing();
    try {
      const messages = await send(() =>
        fetchBulkMessages({ query: filters && toQueryString(filters) }),
      );
      const notifications = messages.map(mapBulkMessage);
      // An overtaken listing still returns its own rows to its caller; it just doesn't replace the
      // newer ones on the page.
      if (isNewest()) change({ listed: notifications });
      return notifications;
    } catch {
      // Callers get an empty array both for a failure and for no messages; `hasError` tells the
      // two apart.
      return [];
    }
  };

  /** The list isn't what it was any more. */
  const alter: typeof send = (request) => send(request).finally(() => change({ listed: [] }));

  const start = useEffectEvent(() => {
    // Lists by itself only if the shared request has not been used yet.
    if (status === RequestStatusEnum.Waiting) void getNotifications();
  });
  useEffect(() => start(), []);

  return {
    status,
    notifications: status === RequestStatusEnum.Success ? state.listed : [],
    isLoading: status === RequestStatusEnum.InProgress,
    hasError: status === RequestStatusEnum.Error,
    getNotifications,
    /** Rejects with what the back end says against it, as the next one does. A second press sends nothing. */
    createNotification: (message: BulkMessageInput) =>
      oneAtATime(() => alter(() => sendOnce(message)), JSON.stringify(message)),
    // No `oneAtATime` here, so unlike `createNotification` a second call sends the file again.
    uploadFile: (file: Blob) =>
      alter(() => uploadBulkMessageFile({ formData: buildFileForm(file) })),
  };
}
