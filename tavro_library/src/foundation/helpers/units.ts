import type { Translate } from '../configuration/libraryConfig';

/** Of units that stand without a number. */
const MANY = 100;

/** A unit's name in the form that its number asks for. */
export const translateUnit = (key: string, translate: Translate, amount: unknown = MANY) =>
  translate(key, { count: Number(amount) });
