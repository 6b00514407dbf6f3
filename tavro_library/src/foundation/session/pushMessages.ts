import { isDone } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpPatch } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { encodeSegment } from '../requests/urlEncoding';

/** Tells the back end that a push message has arrived. */
export const updatePushMessage = (id: string) =>
  httpPatch(
    buildServiceUrl({
      journey: ApiJourneyEnum.CommunicationManagement,
      path: `messages/push/${encodeSegment(id)}`,
    }),
    {},
    { answer: isDone },
  );
