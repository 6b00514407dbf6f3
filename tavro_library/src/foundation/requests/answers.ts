import { HttpStatusCodeEnum } from './apiResponse';

/**
 * Says whether an answer is what its service gives. Rules name the least that callers can't do
 * without: more fields, missing ones and numbers as text are all fine. `isListOf` also takes out what
 * can't be read.
 */
export type AnswerRule = (data: unknown, statusCode?: number) => boolean;

/**
 * The back end leaves out some of what it doesn't have and sends the rest as null. Takes the nulls
 * out of an answer, so that default values hold. Members of lists stay: others are known by place.
 */
export function leaveOutNulls(answer: unknown): unknown {
  if (typeof answer !== 'object' || answer === null) return answer;
  const fields = answer as Record<string, unknown>;
  for (const name of Object.keys(fields)) {
    if (fields[name] === null && !Array.isArray(answer)) delete fields[name];
    else leaveOutNulls(fields[name]);
  }
  return answer;
}

/** A text with something in it, or a number: the back end sends some values as either. */
export const isValue: AnswerRule = (data) =>
  (typeof data === 'string' && data !== '') || typeof data === 'number';

/** For services of which only the status counts: anything but a page that came in place of the answer. */
export const isDone: AnswerRule = (data) =>
  typeof data !== 'string' || !data.trim().startsWith('<');

export const isRecord =
  (fields: Record<string, AnswerRule> = {}): AnswerRule =>
  (data) =>
    typeof data === 'object' &&
    data !== null &&
    !Array.isArray(data) &&
    Object.entries(fields).every(([name, rule]) => rule((data as Record<string, unknown>)[name]));

export const hasId = isRecord({ id: isValue });

/** For lists in which every member counts, such as the steps of a purchase or what adds up to a sum. */
export const isWholeListOf =
  (member: AnswerRule = isRecord()): AnswerRule =>
  (data) =>
    Array.isArray(data) && data.every((entry) => member(entry));

/**
 * The members are records, unless another rule is given. Those that can't be read are taken out of the
 * answer, so that the others stay; a list of nothing but such isn't what its service gives.
 */
export const isListOf =
  (member: AnswerRule = isRecord()): AnswerRule =>
  (data) => {
    if (!Array.isArray(data)) return false;
    const readable = data.filter((entry) => member(entry));
    if (readable.length === 0 && data.length > 0) return false;
    if (readable.length < data.length) data.splice(0, data.length, ...readable);
    return true;
  };

/** For a field that may be missing, and is as it should be where it isn't. */
export const isOptional =
  (rule: AnswerRule): AnswerRule =>
  (data) =>
    data === undefined || rule(data);

/** For services that say "there is nothing" by a status and no body. */
export const orNoContent =
  (rule: AnswerRule): AnswerRule =>
  (data, statusCode) =>
    statusCode === HttpStatusCodeEnum.NO_CONTENT || rule(data, statusCode);
