import { isDone, isRecord, isValue } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet, httpPatch, httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';
import type { RequestTokens } from '../session/requestTokens';
import type { OtpTypeEnum } from '../values/oneTimeCodes';

export const validateAgentReferralCode = ({ agentReferralCode }: { agentReferralCode: string }) =>
  httpGet(
    buildServiceUrl({
      journey: ApiJourneyEnum.User,
      path: 'referral/validation',
      query: buildQuery({ value: agentReferralCode, userTypeValue: 'agent' }),
    }),
    { answer: isDone },
  );

const otpUrl = (action: 'generate' | 'submit') =>
  buildServiceUrl({ journey: ApiJourneyEnum.User, path: 'otp', query: buildQuery({ action }) });

/** Asks for a code by text message or e-mail; `buildOtpGenerateRequest` makes one. */
export interface OtpGenerateRequest {
  action: 'generate';
  /** What the message says beside the code, by the names of its gaps. */
  content: Record<string, string>;
  msisdn?: string;
  email?: string;
  otpType: `${OtpTypeEnum}`;
  preferredLng: string;
  templateId: string;
  templateType: 'SMS' | 'EMAIL';
}

/** Has a one-time code sent to a number or an address. */
export const generateUserOtp = (request: OtpGenerateRequest) =>
  httpPost<{ otpTransactionId: string; otpExpiresIn?: number | string }>(
    otpUrl('generate'),
    request,
    { answer: isRecord({ otpTransactionId: isValue }) },
  );

export const submitUserOtp = ({
  otp,
  otpTransactionId,
}: {
  otp: string;
  otpTransactionId: string;
}) => httpPost<object>(otpUrl('submit'), { otp, otpTransactionId }, { answer: isRecord() });

/** Has an agent vouch for a customer, with what the national identity's app has given. */
export const validateBiometricData = (proof: {
  customerIdNumber: string;
  customerIdType?: string;
  iamAppToken: string;
  msisdn: string;
}) =>
  httpPatch(
    buildServiceUrl({ journey: ApiJourneyEnum.User, path: 'validateBiometricData' }),
    proof,
    {
      answer: isDone,
    },
  );

/** Makes the user of a line an admin of its account. */
export const promoteToAdmin = (
  /** The identity of the user, or the number. */
  userId: string,
  { token, auth }: RequestTokens,
) =>
  httpPatch(
    buildServiceUrl({ journey: ApiJourneyEnum.User, path: `users/${encodeSegment(userId)}` }),
    { groups: ['/admin'], targetSystem: 'MS' },
    { answer: isDone, headers: { authorizationIdp: token, authenticationToken: auth } },
  );
