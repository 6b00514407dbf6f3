/*
 * Asks the shopping cart journey for existing carts with a single GET: the four filters become
 * query parameters, and the answer is checked before a caller sees it. The check covers the list
 * and its records, where cartItem may be absent but has to be a list when present. The result can
 * be undefined too, so callers have to handle having no list at all.
 */
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { isListOf, isOptional, isRecord, orNoContent } from '../foundation/requests/answers';
import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { httpGet } from '../foundation/requests/sendRequest';
import { buildServiceUrl } from '../foundation/requests/serviceUrl';
import { buildQuery } from '../foundation/requests/urlEncoding';

/** The carts of one type that hold any of the products for a number. */
export const searchShoppingCarts = ({
  type,
  productIds,
  msisdn,
  statuses,
}: {
  type: string;
  /**
   * Compared with the products inside the carts, not with the ids of the carts.
   */
  productIds: readonly string[];
  msisdn: string;
  statuses: readonly string[];
}) =>
  httpGet<ServerShoppingCart[] | undefined>(
    buildServiceUrl({
      journey: ApiJourneyEnum.ShoppingCart,
      path: 'shopping-carts',
      query: buildQuery({
        type,
        'cartItem.product.id': productIds,
        'cartItem.product.relatedEntity.id': msisdn,
        status: statuses,
      }),
    }),
    { answer: orNoContent(isListOf(isRecord({ cartItem: isOptional(isListOf()) }))) },
  );
