import { isDone } from '../foundation/requests/answers';
import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { httpGet } from '../foundation/requests/sendRequest';
import { buildServiceUrl } from '../foundation/requests/serviceUrl';
import { buildQuery } from '../foundation/requests/urlEncoding';
import { RelatedPartyTypeEnum, RUNNING_ORDER_STATES } from '../foundation/values/internal/orders';
import type { AccountBucketsFilterEnum } from '../foundation/values/plans';
import { fetchAccountBuckets } from './accountBuckets';

/** A plan of the account. */
export interface SharedProductOffer {
  productOfferId: string;
  instanceId: string;
}

/** Is a change of the lines' shares still under way? Only the status tells: 200 no, 400 yes. */
export const fetchSharingLimitOrders = (
  accountId: string,
  productOffers: readonly SharedProductOffer[],
) =>
  httpGet(
    buildServiceUrl({
      journey: ApiJourneyEnum.OrderManagement,
      path: 'order',
      query: buildQuery({
        relatedEntitiesType: RelatedPartyTypeEnum.Account,
        relatedEntitiesReference: accountId,
        type: 'filter',
        orderType: 'SET_SHARING_LIMITS',
        state: RUNNING_ORDER_STATES.join(),
        offerInstanceIds: productOffers.map(({ instanceId }) => instanceId).join() || undefined,
        productOfferIds:
          productOffers.map(({ productOfferId }) => productOfferId).join() || undefined,
      }),
    }),
    { answer: isDone },
  );

/** The buckets of allowances, with what of them no line holds. */
export const fetchVirtualBalanceBuckets = ({
  buckedIds,
  ...request
}: {
  accountId: string;
  /** Joined by commas. */
  buckedIds: string;
  subscriptionId?: string;
  type?: AccountBucketsFilterEnum;
}) => fetchAccountBuckets({ ...request, bucketsIds: buckedIds, action: 'virtualBalances' });
