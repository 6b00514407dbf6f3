import type { ContentPicture } from '../foundation/helpers/contentPictures';
import {
  type AnswerRule,
  isListOf,
  isOneOrMore,
  isOptional,
  isRecord,
  isValue,
  leaveOutNulls,
  readAnswer,
} from '../foundation/requests/answers';
import { raise } from '../foundation/requests/raise';
import { InboxNotificationType } from '../foundation/values/inbox';

/** Something that a message says beside its text: a product that it names, or its campaign. */
export interface MessageCharacteristic {
  name?: string;
  value?: string;
  valueType?: string;
}

/** What is read of a message, be it one of the inbox or one that a push brings. */
export interface MessageBody {
  title?: string;
  smallDescription?: string;
  description?: string;
  images?: ContentPicture | ContentPicture[];
  actionButtons?: { name?: string; target?: string }[];
  primaryButtonTarget?: string;
  primaryButtonName?: string;
  type?: string;
  products?: string[];
  primaryButtonType?: string;
}

/** A message as the back end keeps it for a line. */
export interface ServerInboxMessage {
  id: string;
  state?: string;
  /** When it was sent, and until when what it offers can be had. */
  timestamp?: { created?: string | number; duration?: string | number };
  characteristic?: MessageCharacteristic[];
  /** The first holds the message, as JSON text. */
  messageList?: { content?: string }[];
}

const isText: AnswerRule = (data) => data === '' || isValue(data);

const isPicture = isRecord({ renditions: isOptional(isListOf(isRecord({ path: isValue }))) });

const isMessageBody = isRecord({
  title: isOptional(isText),
  smallDescription: isOptional(isText),
  description: isOptional(isText),
  primaryButtonName: isOptional(isText),
  primaryButtonTarget: isOptional(isText),
  images: isOptional(isOneOrMore(isPicture)),
  actionButtons: isOptional(isListOf()),
  products: isOptional(isListOf(isValue)),
});

/** The back end writes line ends as they are, which JSON doesn't allow within a text. */
export const parseMessageContent = (content: string): unknown =>
  leaveOutNulls(JSON.parse(content.replace(/[\n\r\t]/g, ' ')));

/** For what a message says; rejects what can't be shown. */
export function requireMessageBody(content: unknown) {
  const body = readAnswer(isMessageBody, content);
  return isMessageBody(body) ? (body as MessageBody) : raise();
}

/** Nothing for a message that can't be shown. */
export function readInboxBody({ messageList }: ServerInboxMessage): MessageBody | undefined {
  const content = messageList?.[0]?.content;
  try {
    return content ? requireMessageBody(parseMessageContent(content)) : {};
  } catch {
    return undefined;
  }
}

export const isRead = ({ state }: ServerInboxMessage) => state === InboxNotificationType.READ;

/** Those that the inbox would show as new: one that it can't show could never be read. */
export const countUnreadMessages = (messages: readonly ServerInboxMessage[]) =>
  messages.filter((message) => !isRead(message) && readInboxBody(message)).length;
