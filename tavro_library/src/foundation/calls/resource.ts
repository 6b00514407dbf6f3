import { isDone } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';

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
