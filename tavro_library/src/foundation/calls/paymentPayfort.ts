import { isValue } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';

/** Answers the text of the card gateway's return page. */
export const requestCardToken = (fields: string) =>
  httpPost<string>(
    buildServiceUrl({
      journey: ApiJourneyEnum.PaymentPayfort,
      path: 'token',
      query: `type=saveCard&${fields}`,
    }),
    undefined,
    { answer: isValue },
  );
