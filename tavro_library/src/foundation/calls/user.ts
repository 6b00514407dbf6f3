import { isDone } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery } from '../requests/urlEncoding';

export const validateAgentReferralCode = ({ agentReferralCode }: { agentReferralCode: string }) =>
  httpGet(
    buildServiceUrl({
      journey: ApiJourneyEnum.User,
      path: 'referral/validation',
      query: buildQuery({ value: agentReferralCode, userTypeValue: 'agent' }),
    }),
    { answer: isDone },
  );
