import { isRecord } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import type { EligibilityTypeEnum } from '../values/internal/orders';

/** May this person have what is asked for? For a change of owner, `fields` describe the new one. */
export const checkOrderEligibility = (type: `${EligibilityTypeEnum}`, fields: object) =>
  httpPost(
    buildServiceUrl({ journey: ApiJourneyEnum.OrderManagement, path: 'eligibility' }),
    { type, ...fields },
    { answer: isRecord() },
  );
