import { fetchAccountProducts } from '../foundation/calls/account';
import type { Translate } from '../foundation/configuration/libraryConfig';
import type { FeatureFlags } from '../foundation/flags/featureFlags';
import { findBucketsOfProduct } from '../foundation/helpers/buckets';
import { HttpStatusCodeEnum, ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { findOwnLine } from '../foundation/session/selectedLine';
import { SessionProviderRoleEnum, type UserSession } from '../foundation/session/userSession';
import { SharePlanTypeEnum } from '../foundation/values/allowances';
import { ProductOfferTypeEnum } from '../foundation/values/internal/offers';
import { ProductStatus } from '../foundation/values/plans';
import { fetchAccountBuckets, splitBucketsByLevel } from '../plans/accountBuckets';
import type { AccountPlan } from '../plans/accountPlans';
import { type AccountProduct, getSharedBucketIds } from '../plans/accountProducts';
import { mapAccountPlan } from '../plans/mapAccountPlans';
import { PENDING } from '../plans/planOrders';
import {
  buildShareAllowanceData,
  mapBucketsForSharing,
  type SharedAllowance,
} from '../plans/sharedAllowances';
import {
  fetchSharingLimitOrders,
  fetchVirtualBalanceBuckets,
  type SharedProductOffer,
} from '../plans/shareCalls';
import { fitParts } from './changeShares';

interface SharedPlan {
  planInfo: AccountPlan;
  /** As they are stored. */
  allowances: SharedAllowance[];
  /** What the user begins with: parts that are more than the whole are fitted to it. */
  fittingAllowances: SharedAllowance[];
  /** Something of the plan is reserved for no line, and the user may change that. */
  hasUnallocatedAmount: boolean;
}

interface SharedPlanRequest {
  session: UserSession;
  flags: Pick<
    FeatureFlags,
    'isOutOfScope' | 'isTvr3685Enabled' | 'isTvr3775Enabled' | 'isTvr3824Enabled'
  >;
  planId: string;
  planInstanceId: string | undefined;
  productOffersArray: readonly SharedProductOffer[];
  translator: Translate;
}

/** Whether an order is changing the shares. Rejects when that can't be told. */
export async function isChangePending({ session, flags, productOffersArray }: SharedPlanRequest) {
  if (!flags.isTvr3685Enabled) return false;
  const { status, statusCode } = await fetchSharingLimitOrders(
    session.accountId,
    productOffersArray,
  );
  if (status === ResponseStatusEnum.SUCCESS) return false;
  return statusCode === HttpStatusCodeEnum.BAD_REQUEST || raise();
}

/**
 * What is reserved for no line is offered to the line that the admin looks at, or to the own one while
 * that is the whole account: left to nobody, the shares would never add up.
 */
const findHolder = (session: UserSession) => {
  const { id, isAccount } = session.selectedAccountOrSubscription;
  return isAccount ? findOwnLine(session)?.id : id;
};

/** Rejects when the plan, or anything that is needed to divide it, can't be had. */
export async function loadSharedPlan(
  request: SharedPlanRequest,
): Promise<SharedPlan | typeof PENDING> {
  const { session, flags, planId, planInstanceId, translator } = request;
  const { accountId, accountSubscriptions, role } = session;
  const isAdmin = role === SessionProviderRoleEnum.ADMIN;
  if (await isChangePending(request)) return PENDING;

  const answer = await requireAnswer(
    fetchAccountProducts<AccountProduct>({
      accountId,
      type: [ProductOfferTypeEnum.GROUP_OFFER, ProductOfferTypeEnum.SUBSCRIPTION_OFFER],
    }),
  );
  const plan =
    answer?.products?.find(({ id, name }) => id === planInstanceId && name === planId) ?? raise();
  const { sharedBucketsIds, sharedBucketsIdsWithTemplate } = getSharedBucketIds(plan);
  if (sharedBucketsIds.length === 0) raise();

  const bucketsIds = sharedBucketsIdsWithTemplate.join();
  const usage = await requireAnswer(
    flags.isTvr3824Enabled
      ? fetchVirtualBalanceBuckets({ accountId, buckedIds: bucketsIds })
      : fetchAccountBuckets({ accountId, bucketsIds }),
  );
  const { id, buckets = [] } = usage ?? raise();
  const ownBuckets = mapBucketsForSharing(
    findBucketsOfProduct(plan.id, plan.name, buckets, ProductOfferTypeEnum.GROUP_OFFER),
    isAdmin,
  );
  const { accountUsage, subscriptionsUsage } = splitBucketsByLevel({ id, buckets: ownBuckets });
  const planInfo = mapAccountPlan({
    planData: plan,
    numberOfAccountSubscriptions: accountSubscriptions.length,
    isOutOfScope: flags.isOutOfScope,
    isTvr3824Enabled: flags.isTvr3824Enabled,
  });
  const allowances = buildShareAllowanceData(
    accountSubscriptions.filter(({ status }) => status !== ProductStatus.PRE_ACTIVE),
    sharedBucketsIds,
    accountUsage,
    subscriptionsUsage,
    translator,
    plan,
    flags.isTvr3775Enabled,
    isAdmin ? findHolder(session) : undefined,
  );
  const isReserved = planInfo.shareType === SharePlanTypeEnum.ALLOCATED;
  if (isReserved)
    for (const { usage: share } of allowances.flatMap(({ subscriptions }) => subscriptions))
      share.isShareActive = share.maxAmount > 0;
  return {
    planInfo,
    allowances,
    fittingAllowances: isReserved ? allowances.map(fitParts) : allowances,
    hasUnallocatedAmount:
      isAdmin &&
      flags.isTvr3824Enabled &&
      ownBuckets.some((bucket) => bucket.unallocatedCreditLimit || bucket.unallocatedAmount),
  };
}
