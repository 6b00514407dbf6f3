import { hasId, isListOf, isRecord, orNoContent } from '../requests/answers';
import { HttpStatusCodeEnum } from '../requests/apiResponse';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet, httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';

const campaignUrl = (path: string, query: string) =>
  buildServiceUrl({ journey: ApiJourneyEnum.Campaign, path, query });

export interface ServerMirelAccount {
  /** Points and status, each an entry whose type says what its id stands for. */
  relatedEntity: { '@type': string; id?: string }[];
}

/** Answers 404 for a number that hasn't joined the loyalty programme. */
export const fetchMirelAccountDetails = ({ msisdn }: { msisdn: string }) =>
  httpGet<ServerMirelAccount>(
    campaignUrl(
      `loyaltyAccount/${encodeSegment(msisdn)}`,
      buildQuery({ type: 'mirelAccountDetails' }),
    ),
    { answer: isRecord({ relatedEntity: isListOf() }) },
  );

/** Asks for membership. Accepted with 204 alone; the account appears some time later. */
export const enrollMirelAccount = ({
  msisdn,
  languagePreference,
}: {
  msisdn: string;
  languagePreference: 'ENU' | 'ARA';
}) =>
  httpPost(
    campaignUrl('loyaltyAccount', buildQuery({ type: 'mirelEnroll' })),
    { phoneNumber: msisdn, relatedEntity: [{ '@type': 'lang', id: languagePreference }] },
    { answer: (_, statusCode) => statusCode === HttpStatusCodeEnum.NO_CONTENT },
  );

/** Points that were earned or spent, as the server tells it. */
export interface ServerMirelTransaction {
  id: string;
  transactionCode?: string;
  type?: string;
  orderDate?: string;
  loyaltyProgramProduct?: {
    productOffering?: { id?: string };
    quantity?: { value?: number | string };
  };
  relatedParty?: { name?: string; branchId?: string }[];
}

export const fetchMirelTransactions = (phoneNumber: string) =>
  httpGet<ServerMirelTransaction[] | undefined>(
    campaignUrl('loyaltyAccount', buildQuery({ phoneNumber, type: 'mirelTransactions' })),
    { answer: orNoContent(isListOf(hasId)) },
  );
