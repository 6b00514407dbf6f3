import {
  findEntryByName,
  getCharacteristicValue,
  type NamedValue,
} from '../foundation/helpers/entries';
import { isListOf, isOptional, isRecord, orNoContent } from '../foundation/requests/answers';
import { unwrapResponse } from '../foundation/requests/apiResponse';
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

export interface PlanOrders {
  orderItems?: { item?: OrderedProduct }[];
  /** False where some couldn't be had. */
  isWhole?: boolean;
}

const { SET_RECURRENCE, OFFER_ID } = ProductCharacteristicEnum;

/** In place of what an order under way is changing: it would be shown as it was before. */
export const PENDING = 'pending';

/** Of a change of how much a plan holds: whether it waits for the next cycle. */
export const IS_FOR_NEXT_CYCLE = 'applyChangeNextCycle';

const fetchOrdersWith = (characteristic: string, accountId: string) =>
  httpGet<PlanOrders | undefined>(
    buildServiceUrl({
      journey: ApiJourneyEnum.OrderManagement,
      path: 'order',
      query: buildQuery({
        type: 'filter',
        productCharacteristic: characteristic,
        relatedEntitiesType: RelatedPartyTypeEnum.Account,
        relatedEntitiesReference: accountId,
        state: RUNNING_ORDER_STATES,
      }),
    }),
    { answer: orNoContent(isRecord({ orderItems: isOptional(isListOf()) })) },
  );

/** Orders under way that change how much a plan holds. */
export const fetchSizeOrders = (accountId: string) => fetchOrdersWith(IS_FOR_NEXT_CYCLE, accountId);

/** The same with those that switch auto-renew on or off. What can't be had is left out. */
export async function fetchPlanOrders(accountId: string): Promise<PlanOrders> {
  const answers = await Promise.all(
    [fetchOrdersWith(SET_RECURRENCE, accountId), fetchSizeOrders(accountId)].map(unwrapResponse),
  );
  return {
    orderItems: answers.flatMap(({ data }) => data?.orderItems ?? []),
    isWhole: answers.every(({ error }) => !error),
  };
}

type Plan = Pick<AccountProduct, 'id' | 'name'>;

const listOrdered = (characteristic: string, { id, name }: Plan, orders?: PlanOrders) =>
  (orders?.orderItems ?? []).flatMap(({ item }) => {
    const characteristics = item?.product?.productCharacteristics;
    const isOfPlan =
      item?.productOffering?.id === name &&
      getCharacteristicValue(OFFER_ID, characteristics) === id;
    return (isOfPlan && findEntryByName(characteristic, characteristics)) || [];
  });

export const hasPendingAutoRenewOrder = (plan: Plan, orders?: PlanOrders) =>
  listOrdered(SET_RECURRENCE, plan, orders).length > 0;

/** What waits for the next cycle doesn't count: until then the plan can be changed as it is. */
export const hasPendingSizeOrder = (plan: Plan, orders?: PlanOrders) =>
  listOrdered(IS_FOR_NEXT_CYCLE, plan, orders).some(({ value }) => value !== 'true');
