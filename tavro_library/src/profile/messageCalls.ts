/*
 * Sends the requests for messages: it reads the inbox, marks messages as read and fetches what a
 * push announced. The three calls build their address through one helper, so they share a journey
 * and the `messages` path. They also name the rule that their answer has to meet. The JSON text
 * within a message is not parsed here.
 */
import { isDone, isListOf, isOptional, isRecord, isValue } from '../foundation/requests/answers';
import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { httpGet, httpPatch } from '../foundation/requests/sendRequest';
import { buildServiceUrl } from '../foundation/requests/serviceUrl';
import { buildQuery, encodeSegment } from '../foundation/requests/urlEncoding';
import { type InboxCategoryNameEnum, InboxNotificationType } from '../foundation/values/inbox';
import type { MessageCharacteristic, ServerInboxMessage } from './messageBody';

/** What a push brings along, to be shown over the app. */
export interface ServerPushMessage {
  /** JSON text. */
  content?: string;
  characteristic?: MessageCharacteristic[];
}

/**
 * `path` brings its own leading slash: "/inbox" gives "messages/inbox", while an empty one gives
 * the bare "messages".
 */
const messagesUrl = (path: string, query?: string) =>
  buildServiceUrl({
    journey: ApiJourneyEnum.CommunicationManagement,
    path: `messages${path}`,
    query,
  });

interface InboxQuery {
  phoneNumber: string;
  /** All of them when not given. */
  category?: InboxCategoryNameEnum | undefined;
  language: string;
}

/**
 * The language travels as an option of the request, apart from the query. The rule leaves
 * `messageList` unchecked; `readInboxBody` judges that message by message.
 */
export const fetchInboxMessages = ({ language, ...query }: InboxQuery) =>
  httpGet<ServerInboxMessage[]>(messagesUrl('', buildQuery(query)), {
    language,
    answer: isListOf(isRecord({ id: isValue, characteristic: isOptional(isListOf()) })),
  });

const buildMarkReadBody = (messages: readonly { id: string }[]) =>
  messages.map(({ id }) => ({ id, state: InboxNotificationType.READ }));

export const markMessagesRead = (messages: readonly { id: string }[]) =>
  httpPatch(messagesUrl('/inbox'), buildMarkReadBody(messages), { answer: isDone });

/**
 * The id is encoded because it becomes part of the path.
 */
export const fetchPushMessage = (id: string, language: string) =>
  httpGet<ServerPushMessage>(messagesUrl(`/push/${encodeSegment(id)}`), {
    language,
    answer: isRecord(),
  });
