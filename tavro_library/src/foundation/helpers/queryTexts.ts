import { typedObjectEntries } from './records';

export type QueryValue = string | number | boolean | null | undefined;

export interface QueryRecord {
  [name: string]: QueryValue | QueryRecord | readonly (QueryValue | QueryRecord)[];
}

const isRecord = (value: unknown): value is QueryRecord =>
  typeof value === 'object' && value !== null;

/** A nested record as a query: "filter.type=sms&page=2". Members without a value are left out. */
export const toQueryString = (record: QueryRecord, prefix = ''): string =>
  Object.entries(record)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => {
      const path = prefix ? `${prefix}.${name}` : name;
      return isRecord(value)
        ? toQueryString(value, path)
        : `${encodeURIComponent(path)}=${encodeURIComponent(String(value))}`;
    })
    .filter(Boolean)
    .join('&');

/** The pairs of an address's query as they stand, not decoded; of equal keys the last one counts. */
export const parseUrlForQueryStringParams = (address: string): Partial<Record<string, string>> =>
  Object.fromEntries(
    [...address.matchAll(/[?&]([^=#]+)=([^&#]*)/g)].map(([, key, value]) => [key, value]),
  );

/** Unlike `encodeURIComponent`, as forms are sent: few signs stay, and blanks become "+". */
const encodeFormText = (text: string) =>
  encodeURIComponent(text)
    .replace(/[!'()~]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`)
    .replaceAll('%20', '+');

/**
 * A record as a form-encoded query. Written out here, because `URLSearchParams` is not the same
 * everywhere the library runs.
 */
export const mapSearchParamsFromObj = (record: Record<string, QueryValue>) =>
  typedObjectEntries(record)
    .filter(([, value]) => value !== undefined && value !== null)
    .map((pair) => pair.map((text) => encodeFormText(String(text))).join('='))
    .join('&');
