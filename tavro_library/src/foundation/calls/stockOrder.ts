/*
 * Posts a request to reserve an item from stock, with the language in the query and not in the
 * body.
 */
import { isDone } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery } from '../requests/urlEncoding';

/** Where an item is to be delivered from. */
interface StockReservation {
  zoneCode: string;
  itemCode: string;
  latitude: string;
  longitude: string;
}

/**
 * The body is passed on as it is given, so the caller does the wrapping in `createOrderRq.body`
 * and turns coordinates into text.
 */
export const reserveStockOrder = (
  language: string,
  body: { createOrderRq: { body: StockReservation } },
) =>
  httpPost(
    buildServiceUrl({
      journey: ApiJourneyEnum.StockOrder,
      path: 'stockOrder/reserve',
      query: buildQuery({ language }),
    }),
    body,
    { answer: isDone },
  );
