import { beginsWith, hasId, isDone, isListOf, isOptional, isRecord } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet, httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';

/** Some of the free numbers of one class. */
export interface MsisdnPage {
  /** The id is the number. Its reservation sends the rest back. */
  content: { id: string; category?: string; type?: string }[];
  /** There are no further ones. */
  last?: boolean;
  empty?: boolean;
}

/** Free numbers, on request only those that hold some digits. Pages count from 0. */
export const fetchMsisdnPage = (
  inventoryGroup: string,
  page: number,
  size: number,
  pattern?: string,
) =>
  httpGet<MsisdnPage>(
    buildServiceUrl({
      journey: ApiJourneyEnum.Resource,
      path: 'resource',
      query: buildQuery({
        type: 'msisdn',
        category: inventoryGroup,
        page,
        size,
        pattern: pattern || undefined,
      }),
    }),
    { answer: isRecord({ content: isListOf(hasId) }) },
  );

/** Keeps a free number for whoever chose it. */
export const reserveResource = ({
  phoneNumber,
  type,
  category,
}: {
  phoneNumber: string;
  type: string;
  category: string;
}) =>
  httpPost(
    buildServiceUrl({ journey: ApiJourneyEnum.Resource, path: 'resource' }),
    { id: phoneNumber, type, action: 'reserve', category },
    { answer: isDone },
  );

/** A SIM card with the order that it belongs to. */
export interface SimResource {
  phoneNumber?: string;
  iccid?: string;
  imsi?: string;
  orderType?: string;
  /** The operator that a ported number comes from. */
  donorOperator?: string;
  productDetails: {
    product: {
      id: string;
      name?: string;
      productOrderItem?: { productOrderId?: string | number; orderItemId?: string | number }[];
    };
    itemPrice?: {
      id?: string;
      price?: { taxIncludedAmount?: { value?: string | number; unit?: string } };
    }[];
  }[];
  contactMedium?: {
    mediumType?: string;
    mediumCharacteristic?: {
      recipientId?: string;
      recipientIdType?: string;
      /** The year first. */
      birthdate?: string;
    };
  }[];
}

const simUrl = (serialNumber: string, query: Parameters<typeof buildQuery>[0]) =>
  buildServiceUrl({
    journey: ApiJourneyEnum.Resource,
    path: `resource/${encodeSegment(serialNumber)}`,
    query: buildQuery(query),
  });

const fetchSim = (iccid: string, query: Parameters<typeof buildQuery>[0]) =>
  httpGet<SimResource>(simUrl(iccid, { type: 'ICCID', ...query }), {
    answer: isRecord({
      productDetails: beginsWith(isRecord({ product: hasId, itemPrice: isOptional(isListOf()) })),
      contactMedium: isOptional(isListOf()),
    }),
  });

export const fetchIccidDetails = (iccid: string) => fetchSim(iccid, { details: 'true' });

/** The SIM of one delivery, for whoever knows its number and identity. */
export const fetchIccidResource = (
  iccid: string,
  deliveryOrderId: string,
  contactNumber?: string,
  idNumber?: string,
) =>
  fetchSim(iccid, {
    deliveryOrderId,
    details: 'true',
    contactNumber: contactNumber || undefined,
    idNumber: idNumber || undefined,
  });

/** Fails for a SIM card that can't be activated by who bought it in a shop. */
export const fetchOfflineSimResource = (serialNumber: string) =>
  httpGet(simUrl(serialNumber, { type: 'offlineSim' }), { answer: isDone });
