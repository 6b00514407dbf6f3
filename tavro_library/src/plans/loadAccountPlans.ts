import { fetchCatalogueVariants } from '../catalogue/contentCalls';
import { fetchAccountProducts } from '../foundation/calls/account';
import type { Translate } from '../foundation/configuration/libraryConfig';
import type { FeatureFlags } from '../foundation/flags/featureFlags';
import {
  HttpStatusCodeEnum,
  ResponseStatusEnum,
  unwrapResponse,
} from '../foundation/requests/apiResponse';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import type { UserSession } from '../foundation/session/userSession';
import { TypePillEnum } from '../foundation/values/allowances';
import { ProductOfferTypeEnum } from '../foundation/values/internal/offers';
import { AccountBucketsFilterEnum, ProductStatus } from '../foundation/values/plans';
import {
  type AccountUsage,
  type BucketsRequest,
  fetchAccountBuckets,
  splitBucketsByLevel,
} from './accountBuckets';
import type { AccountAddon, AccountPlan } from './accountPlans';
import { type AccountProduct, collectAllowanceIds } from './accountProducts';
import { mapAccountAddons, mapAccountPlans } from './mapAccountPlans';
import {
  attachAddonContentDetails,
  attachPlanContentDetails,
  collectPlanContentIds,
} from './planContent';
import { fetchRecurrenceOrders } from './recurrenceOrders';
import {
  addSharedUsagePillsToPlans,
  addUsagePillsToPlans,
  addUsageToAddons,
  filterPlansWithUsage,
} from './usagePills';

/** Each leaves something of the home without its content, and the rest of it as it is. */
export enum AccountPlansErrorEnum {
  PLANS_ERROR,
  USAGE_ERROR,
  DETAILS_ERROR,
  USAGE_BY_SUB_ERROR,
}

interface ShownProducts {
  plans: AccountPlan[];
  addons: AccountAddon[];
}

export interface LoadedPlans extends ShownProducts {
  errors: AccountPlansErrorEnum[];
}

export interface LoadContext {
  session: UserSession;
  flags: Pick<FeatureFlags, 'isOutOfScope' | 'isTvr3824Enabled'>;
  language: string;
  translator: Translate;
}

function fail(): never {
  throw new Error(ErrorCodeEnum.UNEXPECTED_ERROR);
}

const { GROUP_OFFER, SUBSCRIPTION_OFFER } = ProductOfferTypeEnum;

async function fetchProducts(accountId: string) {
  const response = await fetchAccountProducts<AccountProduct>({
    accountId,
    type: [GROUP_OFFER, SUBSCRIPTION_OFFER],
  });
  if (response.status === ResponseStatusEnum.ERROR) fail();
  // An account that never bought anything is answered without a body.
  if (response.statusCode === HttpStatusCodeEnum.NO_CONTENT) return [];
  return response.data ? (response.data.products ?? []) : fail();
}

async function fetchUsage(request: BucketsRequest) {
  const { data, error } = await unwrapResponse(fetchAccountBuckets(request));
  return error ? fail() : data;
}

interface UsageContext extends ShownProducts {
  session: UserSession;
  translator: Translate;
  products: AccountProduct[];
  bucketsIds: string;
}

/** Fills the plans, and gives the add-ons with their usage. */
async function addAccountUsage(context: UsageContext) {
  const { session, translator, products, bucketsIds, plans, addons } = context;
  const usage = await fetchUsage({ accountId: session.accountId, bucketsIds });
  if (!usage) fail();
  const { accountUsage } = splitBucketsByLevel(usage);
  addUsagePillsToPlans(translator, TypePillEnum.available, plans, accountUsage, products);
  addSharedUsagePillsToPlans(translator, session, plans, usage, accountUsage, products);
  return addUsageToAddons(translator, addons, accountUsage, products);
}

/** The same for one line. */
async function addLineUsage(context: UsageContext) {
  const { session, translator, products, bucketsIds, plans, addons } = context;
  const usage: AccountUsage =
    (await fetchUsage({
      accountId: session.accountId,
      bucketsIds,
      type: AccountBucketsFilterEnum.SUBCRIPTION,
      isVisible: true,
      subscriptionId: session.selectedAccountOrSubscription.id,
    })) || {};
  addUsagePillsToPlans(translator, TypePillEnum.available, plans, usage, products);
  addUsagePillsToPlans(translator, TypePillEnum.used, plans, usage, products);
  return addUsageToAddons(translator, addons, usage, products);
}

async function attachContent(
  { plans, addons }: ShownProducts,
  language: string,
  request: ReturnType<typeof fetchCatalogueVariants>,
): Promise<ShownProducts> {
  if (plans.length + addons.length === 0) return { plans, addons };
  const { data: contents } = await unwrapResponse(request);
  if (!contents) fail();
  return {
    plans: attachPlanContentDetails(language, plans, contents),
    addons: attachAddonContentDetails(language, addons, contents),
  };
}

/**
 * What the selected account or line has. Rejects when the products can't be had: without their
 * usage or their content the rest is still worth showing.
 */
export async function loadAccountPlans({
  session,
  flags: { isOutOfScope, isTvr3824Enabled },
  language,
  translator,
}: LoadContext): Promise<LoadedPlans> {
  const { accountId, accountSubscriptions, selectedAccountOrSubscription } = session;
  const { id: selectedId, isAccount } = selectedAccountOrSubscription;
  const [products, orders] = await Promise.all([
    fetchProducts(accountId),
    unwrapResponse(fetchRecurrenceOrders(accountId)),
  ]);
  const bucketsIds = collectAllowanceIds(products, isAccount ? GROUP_OFFER : undefined);
  if (!bucketsIds) return { plans: [], addons: [], errors: [] };

  const view = {
    products,
    isAccountSelected: isAccount,
    selectedSubscriptionId: isAccount ? '' : selectedId,
    numberOfAccountSubscriptions: accountSubscriptions.filter(
      ({ status }) => status === ProductStatus.ACTIVE,
    ).length,
    isOutOfScope,
    isTvr3824Enabled,
  };
  const plans = mapAccountPlans(view, orders.data);
  const addons = mapAccountAddons(view);
  const errors: AccountPlansErrorEnum[] = [];
  // Asked for beside the usage, which alone would tell which allowances have no content to show.
  const contents = fetchCatalogueVariants([
    ...collectPlanContentIds(plans, addons),
    ...bucketsIds.split(','),
  ]);

  const addUsage = isAccount ? addAccountUsage : addLineUsage;
  const addonsWithUsage = await addUsage({
    session,
    translator,
    products,
    bucketsIds,
    plans,
    addons,
  }).catch(() => {
    errors.push(
      isAccount ? AccountPlansErrorEnum.USAGE_ERROR : AccountPlansErrorEnum.USAGE_BY_SUB_ERROR,
    );
    return addons;
  });

  const shown = { plans: filterPlansWithUsage(plans), addons: addonsWithUsage };
  const described = await attachContent(shown, language, contents).catch(() => {
    errors.push(AccountPlansErrorEnum.DETAILS_ERROR);
    return shown;
  });
  return { ...described, errors };
}
