import { isRecord, isValue } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';

/** Lets the user into the live chat. */
export const requestKhorosToken = ({ platform }: { platform: string }) =>
  httpPost<{ token: string }>(
    buildServiceUrl({ journey: ApiJourneyEnum.Technical, path: 'khorosToken' }),
    { platform },
    { answer: isRecord({ token: isValue }) },
  );
