/*
 * Starts approvals in the government's app, asks how they went, and opens login sessions with the
 * national identity. An approval takes two steps: a request built by getNafathAuthRequest is
 * posted, and the transactionId from its answer is then passed to fetchNafathAuthorizationStatus
 * to learn whether a token exists yet. Sessions are a separate path with a request body of their
 * own. Nothing is kept here between calls, so the caller has to hold on to the transactionId.
 */
import { v4 as createUuid } from 'uuid';
import type { SelfActivationSettings } from '../configuration/libraryConfig';
import { type AnswerRule, isOptional, isRecord, isValue } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet, httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery } from '../requests/urlEncoding';
import type { NafathServiceNameEnum } from '../values/nafath';

const governmentAuthUrl = (path: string, query?: string) =>
  buildServiceUrl({ journey: ApiJourneyEnum.GovernmentAuthentication, path, query });

/**
 * Both kinds of authorization start from this; the one for a delivery adds a deliveryOrderId to
 * it.
 */
interface NafathApplicant {
  /** The number of the identity document. */
  customerId: string;
  serviceName: `${NafathServiceNameEnum}`;
}

interface NafathAuthRequest {
  /**
   * Follows from whether a deliveryOrderId was given, by the same test that adds it to the
   * characteristics, so the two always agree. An empty deliveryOrderId counts as none and gives
   * "nafath".
   */
  action: 'nafath' | 'nafathDeliveryOrder';
  channel: string;
  /**
   * The applicant's customerId, not an id of the request; that one travels as sourceTransactionId
   * among the characteristics.
   */
  id: string;
  /**
   * Two entries, or three with a deliveryOrderId. The sourceTransactionId is created anew for each
   * request, so asking twice for the same person sends two different ones.
   */
  characteristic: { name: string; value: string }[];
}

/** Each has an id of its own. */
export const getNafathAuthRequest = ({
  customerId,
  serviceName,
  deliveryOrderId,
}: NafathApplicant & { deliveryOrderId?: string }): NafathAuthRequest => ({
  action: deliveryOrderId ? 'nafathDeliveryOrder' : 'nafath',
  channel: 'Tavro RUX Portal',
  id: customerId,
  characteristic: [
    { name: 'sourceTransactionId', value: createUuid() },
    { name: 'service', value: serviceName },
    ...(deliveryOrderId ? [{ name: 'deliveryOrderId', value: deliveryOrderId }] : []),
  ],
});

interface NafathTransaction {
  transactionId: string;
  /** The number to choose in the government's app, in digits. */
  verificationCode: string;
}

/**
 * Tests the value as text, so both "42" and the number 42 pass, while "", "4a", -4 and a missing
 * value fail. It converts nothing: a number stays a number in spite of the type above.
 */
const isInDigits: AnswerRule = (data) => /^\d+$/.test(String(data));

/**
 * Shared by both kinds of authorization. Without a transactionId the status could not be asked
 * for, and without a code the person could not choose one, so the answer has to have both.
 */
const startAuthorization = (request: NafathAuthRequest) =>
  httpPost<NafathTransaction>(governmentAuthUrl('identityAuthorization'), request, {
    answer: isRecord({ transactionId: isValue, verificationCode: isInDigits }),
  });

/** Asks a person to approve something in the government's app. */
export const requestNafathAuthorization = (applicant: NafathApplicant) =>
  startAuthorization(getNafathAuthRequest(applicant));

/** The same for who receives an order at the door. */
export const requestNafathDeliveryOrderAuthorization = (
  applicant: NafathApplicant & { deliveryOrderId: string },
) => startAuthorization(getNafathAuthRequest(applicant));

/** There is a token once the person has approved; 400 says that it was refused. */
export const fetchNafathAuthorizationStatus = ({ transactionId }: { transactionId: string }) =>
  httpGet<{ iamAppToken?: string }>(
    governmentAuthUrl('identityAuthorization', buildQuery({ transactionId })),
    { answer: isRecord({ iamAppToken: isOptional((token) => typeof token === 'string') }) },
  );

interface GovernmentAuthSession {
  createSessionResponse: {
    createSession_output: { sessionId: string; status?: { status?: string } };
  };
}

/**
 * Only the exact text "ERROR" counts as not open. A missing status passes, as does any other text,
 * which is why the sessionId is required beside it.
 */
const isOpen: AnswerRule = (status) =>
  (status as GovernmentAuthSession['createSessionResponse']['createSession_output']['status'])
    ?.status !== 'ERROR';

/** Opens a login with the national identity, by which a customer vouches for a line. */
export const createGovernmentAuthSession = (
  {
    idNumber,
    idNumberType,
    nationality = '',
  }: { idNumber?: string; idNumberType?: string; nationality?: string },
  { iccid, imsi, msisdn }: { iccid?: string; imsi?: string; msisdn?: string },
  { callbackUrl }: SelfActivationSettings,
) =>
  httpPost<GovernmentAuthSession>(
    governmentAuthUrl('session'),
    {
      project: 'IAM',
      sourceSystem: 'Velmora',
      systemId: 'Velmora',
      serviceType: 'POSTPAID',
      requestType: '1',
      msisdnType: 'V',
      isPrimaryNumber: 'FALSE',
      exceptionFlag: '9',
      simType: 'Tavro SIM',
      customerIdNumber: idNumber,
      customerIdType: idNumberType,
      nationality: Number.parseInt(nationality, 10),
      Msisdn: msisdn,
      serviceAttributeList: { imsi, iccid },
      callbackurl: callbackUrl,
    },
    {
      answer: isRecord({
        createSessionResponse: isRecord({
          createSession_output: isRecord({ sessionId: isValue, status: isOpen }),
        }),
      }),
    },
  );
