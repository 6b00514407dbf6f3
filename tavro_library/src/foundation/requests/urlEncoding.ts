/** One step of a path. Whatever the value holds, it can neither add steps nor climb back up. */
export function encodeSegment(value: string | number) {
  const encoded = encodeURIComponent(value);
  // Dots alone would be resolved as steps, even when written as percent codes.
  return /^\.{1,2}$/.test(encoded) ? encoded.replaceAll('.', '%252E') : encoded;
}

type QueryValue = string | number | boolean | null | undefined;

const encodeValue = (value: QueryValue) => encodeURIComponent(value ?? '');

/**
 * A query with its fields in the order given. Fields without a value are left out; the members of a
 * list are joined by commas.
 */
export function buildQuery(fields: Record<string, QueryValue | readonly QueryValue[]>) {
  return Object.entries(fields)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => {
      const text = Array.isArray(value)
        ? value.map(encodeValue).join(',')
        : encodeValue(value as QueryValue);
      return `${encodeURIComponent(name)}=${text}`;
    })
    .join('&');
}
