import { appendDateRangeQuery } from '../helpers/serverDates';
import {
  type AnswerRule,
  hasId,
  isDone,
  isListOf,
  isOptional,
  isRecord,
  isValue,
  orNoContent,
} from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet, httpPatch, httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';
import type { TransferAccountTargetTypeEnum } from '../values/accounts';

const accountUrl = (path: string, query?: string) =>
  buildServiceUrl({ journey: ApiJourneyEnum.Account, path, query });

const ownedUrl = (accountId: string, what: string, query?: string) =>
  accountUrl(`accounts/${encodeSegment(accountId)}/${what}`, query);

/** The days that a history is filtered by; either end may be open. */
export type DateRange = Parameters<typeof appendDateRangeQuery>[1];

/** `idWithQuery` is joined as it is: the account's id, followed by a path or query that is ready to send. */
export const fetchAccount = <Data>(idWithQuery: string, answer: AnswerRule) =>
  httpGet<Data>(accountUrl(`accounts/${idWithQuery}`), { answer });

export const fetchAccountsByMsisdn = (msisdn: string) =>
  httpGet<{ id?: string; product?: { id?: string }[] }>(
    accountUrl('accounts', buildQuery({ msisdn })),
    { answer: isRecord({ product: isOptional(isListOf()) }) },
  );

export const updateAccount = (accountId: string, body: object) =>
  httpPatch(accountUrl(`accounts/${encodeSegment(accountId)}`), body, { answer: isDone });

export const terminateAccount = (accountId: string) =>
  httpPost(ownedUrl(accountId, 'terminate'), { id: accountId }, { answer: isDone });

const isListOfProducts = (product: AnswerRule) =>
  orNoContent(isRecord({ products: isListOf(product) }));

/**
 * Lines and plans are products alike, of different form: `Product` says which were asked for. Without
 * a body when there are none.
 */
export const fetchAccountProducts = <Product>({
  accountId,
  type,
  product = hasId,
}: {
  accountId: string;
  type: string | readonly string[];
  /** What each of them must be. */
  product?: AnswerRule;
}) =>
  httpGet<{ products: Product[] } | undefined>(
    ownedUrl(accountId, 'products', buildQuery({ type: typeof type === 'string' ? [type] : type })),
    { answer: isListOfProducts(product) },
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
  httpGet<{ products: SimHistoryProduct[] } | undefined>(
    ownedUrl(
      accountId,
      'products',
      [{ type: 'type', value: 'SIM' }, { type: 'includeHistory', value: 'true' }, ...filters]
        .map(({ type, value }) => buildQuery({ [type]: value }))
        .join('&'),
    ),
    { answer: isListOfProducts(hasId) },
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
  httpGet<{ relatedEntity: PlanEvent[] } | undefined>(
    ownedUrl(
      accountId,
      'offers',
      appendDateRangeQuery(buildQuery({ language, phoneNumber: phoneNumber || undefined }), dates),
    ),
    { answer: orNoContent(isRecord({ relatedEntity: isListOf(hasId) })) },
  );

export const updateAccountBuckets = (accountId: string, body: object) =>
  httpPatch(ownedUrl(accountId, 'buckets'), body, { answer: isDone });

interface JoinRequest {
  source: { phoneNumber: string };
  target: { phoneNumber: string };
}

interface JoinValidation {
  /** Only for the account of another line. */
  otp?: { transactionId: string; otpExpiresIn?: number | string };
  target?: { subscriptionStats?: { lifeCycleStatus: string; count: number | string }[] };
}

/** Has a code sent to another line, with which this one can then join its account. */
export const validateJoinSubscription = (body: JoinRequest) =>
  httpPost<JoinValidation>(accountUrl('accounts/subscriptions/validate-join'), body, {
    answer: isRecord({
      otp:
        body.source.phoneNumber === body.target.phoneNumber
          ? isOptional(isRecord())
          : isRecord({ transactionId: isValue }),
      target: isOptional(isRecord({ subscriptionStats: isOptional(isListOf()) })),
    }),
  });

export const submitJoinSubscription = (
  body: JoinRequest & { otp: { transactionId: string; code: string } },
) =>
  httpPost<{ target: { accountId: string; customerId: string } }>(
    accountUrl('accounts/subscriptions/submit-join'),
    body,
    { answer: isRecord({ target: isRecord({ accountId: isValue, customerId: isValue }) }) },
  );

/** The account that a line moves to: that of another number, or one of its own. */
type TransferTarget =
  | { accountType: `${TransferAccountTargetTypeEnum.EXISTING}`; phoneNumber: string }
  | { accountType: `${TransferAccountTargetTypeEnum.NEW}` };

interface AccountTransfer {
  otp?: { transactionId: string };
  shoppingCartId?: string;
}

/** A new account has the line at once; for another one it answers with a code to be confirmed. */
export const requestAccountTransfer = (
  phoneNumber: string,
  target: TransferTarget,
  /** The number of who becomes the admin of the account that the line leaves. */
  accountNewAdmin?: string,
) =>
  httpPost<AccountTransfer>(
    accountUrl('accounts/subscriptions/transfer'),
    { source: { phoneNumber, accountNewAdmin }, target },
    { answer: isRecord({ otp: isOptional(isRecord({ transactionId: isValue })) }) },
  );

export const submitAccountTransferOtp = (
  code: string,
  transactionId: string,
  shoppingCartId: string,
) =>
  httpPost(
    accountUrl(`accounts/subscriptions/transfer/${encodeSegment(shoppingCartId)}/submit`),
    { otp: { code, transactionId } },
    { answer: isDone },
  );

/** A service that a line has. */
export interface LineProduct {
  /** Of this line's own; the catalogue knows it by its name. */
  id: string;
  name?: string;
  category?: string;
  /** "black" or "white", for the call control. */
  listType?: string;
  /** By their ISO codes. */
  countryList?: string[];
  phoneNumberList?: (string | number)[];
}

/** Without a body when there are none. */
export const fetchLineProducts = (msisdn: string) =>
  httpGet<{ products: LineProduct[] } | undefined>(
    accountUrl(
      `subscription/${encodeSegment(msisdn)}/products`,
      buildQuery({ searchBy: 'phoneNumber' }),
    ),
    {
      answer: isListOfProducts(
        isRecord({
          id: isValue,
          countryList: isOptional(isListOf(isValue)),
          phoneNumberList: isOptional(isListOf(isValue)),
        }),
      ),
    },
  );

const lineServiceUrl = (msisdn: string, action: 'validate' | 'submit') =>
  accountUrl(`subscriptions/${encodeSegment(msisdn)}/service/${action}`);

/** A service of a line, such as calls, to be barred abroad or not. */
export interface LineServiceFeature {
  id: string;
  featureCharacteristic: {
    id: 'international';
    value: { incomingBarring: 'enabled' | 'disabled'; offerInstanceId?: string }[];
  }[];
}

/** Has a code sent, with which the services of a line can then be changed. */
export const validateLineService = (msisdn: string, feature: LineServiceFeature[]) =>
  httpPost<{ otp: { transactionId: string }; shoppingCartId: string }>(
    lineServiceUrl(msisdn, 'validate'),
    { feature },
    { answer: isRecord({ otp: isRecord({ transactionId: isValue }), shoppingCartId: isValue }) },
  );

export const submitLineService = (
  msisdn: string,
  change: { otp: { code: string; transactionId: string }; shoppingCartId: string },
) => httpPost(lineServiceUrl(msisdn, 'submit'), change, { answer: isDone });
