import { noteCartOwner } from '../holders/cartOwners';
import type { ServerCartItem, ServerShoppingCart } from '../holders/serverCart';
import {
  hasId,
  isDone,
  isListOf,
  isOptional,
  isRecord,
  isValue,
  orNoContent,
} from '../requests/answers';
import { ResponseStatusEnum } from '../requests/apiResponse';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpDelete, httpGet, httpPatch, httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';
import { BasketTypeEnum } from '../values/basket';
import { RelatedEntityType } from '../values/cart';
import { buildCartContextQuery, type CartContext } from './contexts';

const cartsUrl = (query: Parameters<typeof buildQuery>[0] = {}, basketId?: string) =>
  buildServiceUrl({
    journey: ApiJourneyEnum.ShoppingCart,
    path: ['shopping-carts', ...(basketId ? [encodeSegment(basketId)] : [])].join('/'),
    query: buildQuery(query),
  });

interface CartRequest {
  basketId: string;
  context: CartContext;
  language?: string;
}

export async function createShoppingCart({
  postData,
  context,
  language,
}: {
  postData: ServerShoppingCart;
  context: CartContext;
  language?: string;
}) {
  const response = await httpPost<ServerShoppingCart & { id: string }>(
    cartsUrl({ context: buildCartContextQuery(context) }),
    postData,
    { language, answer: hasId },
  );
  if (response.status === ResponseStatusEnum.SUCCESS)
    noteCartOwner(response.data.id, postData.owner);
  return response;
}

/** Each field that is sent takes the place of what the cart had there, lists as a whole. */
export const patchShoppingCart = ({
  basketId,
  payload,
  context,
  language,
}: CartRequest & { payload: ServerShoppingCart }) =>
  httpPatch<ServerShoppingCart>(
    cartsUrl({ context: buildCartContextQuery(context) }, basketId),
    payload,
    {
      language,
      headers: { 'Content-Type': 'application/merge-patch+json' },
      answer: hasId,
    },
  );

export const fetchShoppingCart = ({
  basketId,
  language,
  context,
  runValidations,
}: Omit<CartRequest, 'context'> & { context?: CartContext; runValidations?: boolean }) =>
  httpGet<ServerShoppingCart>(
    cartsUrl(
      {
        context: context && buildCartContextQuery(context),
        runValidations: runValidations || undefined,
      },
      basketId,
    ),
    { language, answer: hasId },
  );

export const deleteShoppingCart = ({ basketId, language, context }: CartRequest) =>
  httpDelete(cartsUrl({ context: buildCartContextQuery(context) }, basketId), {
    language,
    answer: isDone,
  });

/** The carts of one type that hold any of the products for a number. */
export const searchShoppingCarts = ({
  type,
  productIds,
  msisdn,
  statuses,
}: {
  type: string;
  productIds: readonly string[];
  msisdn: string;
  statuses: readonly string[];
}) =>
  httpGet<ServerShoppingCart[] | undefined>(
    cartsUrl({
      type,
      'cartItem.product.id': productIds,
      'cartItem.product.relatedEntity.id': msisdn,
      status: statuses,
    }),
    { answer: orNoContent(isListOf(isRecord({ cartItem: isOptional(isListOf()) }))) },
  );

/** The changes of a line's call control that aren't carried out yet. */
export const fetchPendingBarringCarts = (msisdn: string) =>
  httpGet<ServerShoppingCart[]>(
    cartsUrl({
      'cartItem.product.relatedEntity.id': msisdn,
      'cartItem.product.relatedEntity.type': RelatedEntityType.MSISDN,
      type: BasketTypeEnum.MANAGE_BARRING,
      status: 'paymentProcessing,paid,submitted',
    }),
    { answer: isListOf(isRecord({ cartItem: isOptional(isListOf()) })) },
  );

const isListOfCarts = isListOf(
  isRecord({
    id: isValue,
    contactMedium: isOptional(isListOf()),
    characteristics: isOptional(isListOf()),
    refund: isOptional(isListOf()),
    tracking: isOptional(isListOf()),
  }),
);

/**
 * The carts that have led to orders, for agents. `query` is ready to send; the header "x-total-count"
 * says how many there are in all.
 */
export const findOrderedCarts = (query: string) =>
  httpGet<ServerShoppingCart[]>(`${cartsUrl()}?${query}`, { answer: isListOfCarts });

export const fetchCartsOfOrder = (orderId: string) =>
  findOrderedCarts(buildQuery({ 'productOrder.id': orderId }));

/** How many orders there are of each status. */
export interface OrderSummary {
  orders: { key: string; value: number | string }[];
}

export const fetchOrderSummary = () =>
  httpGet<OrderSummary>(cartsUrl({}, 'summary'), {
    answer: isRecord({ orders: isListOf(isRecord({ key: isValue, value: isValue })) }),
  });

/** Without the id of a cart: makes the chosen line the account's new admin. */
export const patchShoppingCarts = (payload: { cartItem: ServerCartItem[] }) =>
  httpPatch(cartsUrl(), payload, { answer: isDone });
