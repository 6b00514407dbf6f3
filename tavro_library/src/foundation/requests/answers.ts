import { HttpStatusCodeEnum } from './apiResponse';

/**
 * Says whether an answer is what its service gives. Rules name the least that callers can't do
 * without: more fields, missing ones and numbers as text are all fine.
 */
export interface AnswerRule {
  (data: unknown, statusCode?: number): boolean;
  /** Gives the answer without what can't be read, where callers can do without that. */
  read?: (data: unknown) => unknown;
}

/** The step before an answer is judged by its rule. */
export const readAnswer = ({ read }: AnswerRule, data: unknown) => (read ? read(data) : data);

const withReading = (judge: AnswerRule, read: AnswerRule['read']): AnswerRule =>
  Object.assign(judge, { read });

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

const isObject = (data: unknown): data is Record<string, unknown> =>
  typeof data === 'object' && data !== null && !Array.isArray(data);

export const isRecord = (fields: Record<string, AnswerRule> = {}) =>
  withReading(
    (data) => isObject(data) && Object.entries(fields).every(([name, rule]) => rule(data[name])),
    (data) => {
      if (!isObject(data)) return data;
      const present = Object.entries(fields).filter(([name]) => name in data);
      const read = present.map(([name, rule]) => [name, readAnswer(rule, data[name])]);
      return { ...data, ...Object.fromEntries(read) };
    },
  );

export const hasId = isRecord({ id: isValue });

/** For lists in which every member counts, such as the steps of a purchase or what adds up to a sum. */
export const isWholeListOf = (member: AnswerRule = isRecord()) =>
  withReading(
    (data) => Array.isArray(data) && data.every((entry) => member(entry)),
    (data) => (Array.isArray(data) ? data.map((entry) => readAnswer(member, entry)) : data),
  );

/**
 * The members are records, unless another rule is given. Those that can't be read are left out, so that
 * the others stay; a list of nothing but such isn't what its service gives.
 */
export function isListOf(member: AnswerRule = isRecord()) {
  const isWhole = isWholeListOf(member);
  return withReading(
    (data) => isWhole(data),
    (data) => {
      const entries = readAnswer(isWhole, data);
      const readable = Array.isArray(entries) ? entries.filter((entry) => member(entry)) : [];
      return readable.length > 0 ? readable : entries;
    },
  );
}

/** For a field that holds one or a list of them. */
export function isOneOrMore(rule: AnswerRule) {
  const isWhole = isWholeListOf(rule);
  const choose = (data: unknown) => (Array.isArray(data) ? isWhole : rule);
  return withReading(
    (data) => choose(data)(data),
    (data) => readAnswer(choose(data), data),
  );
}

/** For lists of which only the first member is looked at. */
export const beginsWith = (first: AnswerRule) =>
  withReading(
    (data) => Array.isArray(data) && first(data[0]),
    (data) =>
      Array.isArray(data)
        ? data.map((entry, place) => (place === 0 ? readAnswer(first, entry) : entry))
        : data,
  );

/** For a field that may be missing, and is as it should be where it isn't. */
export const isOptional = (rule: AnswerRule) =>
  withReading((data) => data === undefined || rule(data), rule.read);

/** For services that say "there is nothing" by a status and no body. */
export const orNoContent = (rule: AnswerRule) =>
  withReading(
    (data, statusCode) => statusCode === HttpStatusCodeEnum.NO_CONTENT || rule(data, statusCode),
    rule.read,
  );

/** For records that hold others of their kind. */
export const isNested = (getRule: () => AnswerRule) =>
  withReading(
    (data) => getRule()(data),
    (data) => readAnswer(getRule(), data),
  );
