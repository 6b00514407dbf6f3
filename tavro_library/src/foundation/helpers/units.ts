import type { Translate } from '../configuration/libraryConfig';

/** Of units that stand without a number, or beside a part of one: 204.1 minutes are no longer few. */
const MANY = 100;

/** A unit's name in the form that its number asks for. */
export const translateUnit = (
  key: string,
  translate: Translate,
  amount: unknown = MANY,
  /** Tells it from what the same key names elsewhere. */
  context?: string,
) => {
  const count = Number(amount);
  return translate(key, {
    count: Number.isInteger(count) ? count : MANY,
    ...(context && { context }),
  });
};
