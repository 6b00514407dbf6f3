import { appendDateRangeQuery } from '../helpers/serverDates';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet, httpPatch, httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';

const accountUrl = (path: string, query?: string) =>
  buildServiceUrl({ journey: ApiJourneyEnum.Account, path, query });

const ownedUrl = (accountId: string, what: string, query?: string) =>
  accountUrl(`accounts/${encodeSegment(accountId)}/${what}`, query);

/** The days that a history is filtered by; either end may be open. */
export type DateRange = Parameters<typeof appendDateRangeQuery>[1];

/** `idWithQuery` is joined as it is: the account's id, followed by a path or query that is ready to send. */
export const fetchAccount = <Data>(idWithQuery: string) =>
  httpGet<Data>(accountUrl(`accounts/${idWithQuery}`));

export const fetchAccountsByMsisdn = (msisdn: string) =>
  httpGet<{ id?: string; product?: { id?: string }[] }>(
    accountUrl('accounts', buildQuery({ msisdn })),
  );

export const updateAccount = (accountId: string, body: object) =>
  httpPatch(accountUrl(`accounts/${encodeSegment(accountId)}`), body);

export const terminateAccount = (accountId: string) =>
  httpPost(ownedUrl(accountId, 'terminate'), { id: accountId });

/** Lines and plans are products alike, of different form: `Product` says which were asked for. */
export const fetchAccountProducts = <Product>({
  accountId,
  type,
}: {
  accountId: string;
  type: string | readonly string[];
}) =>
  httpGet<{ products?: Product[] } | undefined>(
    ownedUrl(accountId, 'products', buildQuery({ type: typeof type === 'string' ? [type] : type })),
  );

export interface SimHistoryProduct {
  id: string;
  msisdn?: string;
  history?: { date?: string; type?: string }[];
}

/** Without a body when there is no history. */
export const fetchSimHistoryProducts = (
  accountId: string,
  filters: readonly { type: string; value: string }[] = [],
) =>
  httpGet<{ products?: SimHistoryProduct[] } | undefined>(
    ownedUrl(
      accountId,
      'products',
      [{ type: 'type', value: 'SIM' }, { type: 'includeHistory', value: 'true' }, ...filters]
        .map(({ type, value }) => buildQuery({ [type]: value }))
        .join('&'),
    ),
  );

/** Something that happened to a plan or an add-on. */
export interface PlanEvent {
  id: string;
  name?: string;
  status?: string;
  eventDate?: string;
  phoneNumber?: string;
  subscriptionId?: string;
  allowance?: { name?: string; unit?: string }[];
}

/** Without a body when there is no history. */
export const fetchAccountOffers = (
  accountId: string,
  dates: DateRange,
  language: string,
  phoneNumber?: string,
) =>
  httpGet<{ relatedEntity?: PlanEvent[] } | undefined>(
    ownedUrl(
      accountId,
      'offers',
      appendDateRangeQuery(buildQuery({ language, phoneNumber: phoneNumber || undefined }), dates),
    ),
  );

export const updateAccountBuckets = (accountId: string, body: object) =>
  httpPatch(ownedUrl(accountId, 'buckets'), body);

interface JoinRequest {
  source: { phoneNumber: string };
  target: { phoneNumber: string };
}

/** Has a code sent, with which the line can then join the account. */
export const validateJoinSubscription = (body: JoinRequest) =>
  httpPost<{
    otp?: { transactionId?: string; otpExpiresIn?: number | string };
    target?: { subscriptionStats?: { lifeCycleStatus: string; count: number }[] };
  }>(accountUrl('accounts/subscriptions/validate-join'), body);

export const submitJoinSubscription = (
  body: JoinRequest & { otp: { transactionId: string; code: string } },
) =>
  httpPost<{ target?: { accountId?: string; customerId?: string } }>(
    accountUrl('accounts/subscriptions/submit-join'),
    body,
  );
