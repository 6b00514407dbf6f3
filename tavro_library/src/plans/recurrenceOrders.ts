/*
 * Fetches an account's running orders that concern auto-renew, and tells from them whether one is
 * pending for a given plan. The two halves are joined only by the orders passed between them, so
 * one answer can be checked against many plans.
 */
import {
  findEntryByName,
  getCharacteristicValue,
  type NamedValue,
} from '../foundation/helpers/entries';
import { isListOf, isOptional, isRecord, orNoContent } from '../foundation/requests/answers';
import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { httpGet } from '../foundation/requests/sendRequest';
import { buildServiceUrl } from '../foundation/requests/serviceUrl';
import { buildQuery } from '../foundation/requests/urlEncoding';
import { ProductCharacteristicEnum } from '../foundation/values/cart';
import { RelatedPartyTypeEnum, RUNNING_ORDER_STATES } from '../foundation/values/internal/orders';
import type { AccountProduct } from './accountProducts';

interface OrderedProduct {
  productOffering?: { id?: string };
  product?: { productCharacteristics?: NamedValue[] };
}

export interface RecurrenceOrders {
  orderItems?: { item?: OrderedProduct }[];
}

/** Orders under way that switch auto-renew on or off. */
export const fetchRecurrenceOrders = (accountId: string) =>
  httpGet<RecurrenceOrders | undefined>(
    buildServiceUrl({
      journey: ApiJourneyEnum.OrderManagement,
      path: 'order',
      query: buildQuery({
        type: 'filter',
        productCharacteristic: ProductCharacteristicEnum.SET_RECURRENCE,
        relatedEntitiesType: RelatedPartyTypeEnum.Account,
        relatedEntitiesReference: accountId,
        state: RUNNING_ORDER_STATES,
      }),
    }),
    { answer: orNoContent(isRecord({ orderItems: isOptional(isListOf()) })) },
  );

/**
 * Gives false when there are no orders to look at, so a caller can't tell "none pending" from "not
 * loaded" by this result.
 */
export const hasPendingAutoRenewOrder = (
  { id, name }: Pick<AccountProduct, 'id' | 'name'>,
  orders?: RecurrenceOrders | null,
) =>
  orders?.orderItems?.some(({ item }) => {
    const characteristics = item?.product?.productCharacteristics;
    // The plan's `name` is matched with the offer and its `id` with the purchase: two purchases of
    // one offer share the first, and only OFFER_ID tells them apart. For SET_RECURRENCE the
    // entry's presence counts, not its value, so switching on and switching off are both pending.
    return (
      item?.productOffering?.id === name &&
      getCharacteristicValue(ProductCharacteristicEnum.OFFER_ID, characteristics) === id &&
      findEntryByName(ProductCharacteristicEnum.SET_RECURRENCE, characteristics) !== undefined
    );
  }) ?? false;
