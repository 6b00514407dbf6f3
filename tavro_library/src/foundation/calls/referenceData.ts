/*
 * Asks the back end for one list of choices: the chosen enum value goes out as `type` in the query
 * of a GET, and the answer has to pass as a list.
 */
import { isListOf } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery } from '../requests/urlEncoding';

/** The lists of choices that the back end keeps. */
export enum ReferenceDataTypeEnum {
  WALLET_ADJUSTMENT = 'wallet-adjustment-reason',
  ORDER_CANCELLATION = 'order-cancellation-reason',
  REACTIVATION_REASON = 'reactivation-reason',
  REGION_LIST = 'region-list',
  COMPENSATION_REASON_LIST = 'compensation-reason-list',
}

export interface ReferenceEntry {
  id?: string;
  code?: string;
  name?: string;
  value?: string;
  localizedContent?: { language?: string; value?: string }[];
}

/**
 * `REGION_LIST`, for one, is sent as the `type` "region-list". `isListOf()` gets no rule for the
 * entries here, and each field is optional, so callers must cope with missing ones.
 */
export const fetchReferenceData = (type: ReferenceDataTypeEnum) =>
  httpGet<ReferenceEntry[]>(
    buildServiceUrl({
      journey: ApiJourneyEnum.RefData,
      path: 'referenceData',
      query: buildQuery({ type }),
    }),
    { answer: isListOf() },
  );
