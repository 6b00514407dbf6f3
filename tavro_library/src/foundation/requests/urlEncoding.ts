import { mapSearchParamsFromObj, type QueryValue } from '../helpers/queryTexts';

/** One step of a path. Whatever the value holds, it can neither add steps nor climb back up. */
export function encodeSegment(value: string | number) {
  const encoded = encodeURIComponent(value);
  // Dots alone would be resolved as steps, even when written as percent codes.
  return /^\.{1,2}$/.test(encoded) ? encoded.replaceAll('.', '%252E') : encoded;
}

/**
 * A query with its fields in the order given. Fields without a value are left out; the members of a
 * list are joined by commas, which the cache rules look for as they stand.
 */
export const buildQuery = (fields: Record<string, QueryValue | readonly string[]>) =>
  Object.entries(fields)
    .map(([name, value]) =>
      typeof value === 'object' && value !== null
        ? `${name}=${value.map(encodeURIComponent).join(',')}`
        : mapSearchParamsFromObj({ [name]: value }),
    )
    .filter(Boolean)
    .join('&');
