import { fetchCatalogueVariants } from '../catalogue/contentCalls';
import type { CatalogueContentProduct } from '../catalogue/contentProduct';
import { fetchAccountProducts } from '../foundation/calls/account';
import type { Translate } from '../foundation/configuration/libraryConfig';
import type { FeatureFlags } from '../foundation/flags/featureFlags';
import { isListOf, isOptional, isRecord, isValue } from '../foundation/requests/answers';
import { unwrapResponse } from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import type { UserSession } from '../foundation/session/userSession';
import { TypePillEnum } from '../foundation/values/allowances';
import { ProductOfferTypeEnum } from '../foundation/values/internal/offers';
import { AccountBucketsFilterEnum, ProductStatus } from '../foundation/values/plans';
import { type AccountUsage, fetchAccountBuckets, splitBucketsByLevel } from './accountBuckets';
import type { AccountAddon, AccountPlan } from './accountPlans';
import { type AccountProduct, collectAllowanceIds, listAllowances } from './accountProducts';
import { mapAccountAddons, mapAccountPlans } from './mapAccountPlans';
import {
  attachAddonContentDetails,
  attachPlanContentDetails,
  collectPlanContentIds,
} from './planContent';
import { fetchPlanOrders, type PlanOrders } from './planOrders';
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
  /** What the catalogue says of them is still to come. */
  areDetailsLoading: boolean;
  /** Else nothing says what the back end is changing. */
  areOrdersKnown: boolean;
}

export const NO_PLANS: LoadedPlans = {
  plans: [],
  addons: [],
  errors: [],
  areDetailsLoading: false,
  areOrdersKnown: true,
};

export interface LoadContext {
  session: UserSession;
  flags: Pick<FeatureFlags, 'isOutOfScope' | 'isTvr3824Enabled'>;
  language: string;
  translator: Translate;
}

const { GROUP_OFFER, SUBSCRIPTION_OFFER } = ProductOfferTypeEnum;

async function fetchProducts(accountId: string) {
  const answer = await requireAnswer(
    fetchAccountProducts<AccountProduct>({
      accountId,
      type: [GROUP_OFFER, SUBSCRIPTION_OFFER],
      product: isRecord({ id: isValue, relatedEntities: isOptional(isListOf()) }),
    }),
  );
  return answer?.products ?? [];
}

/** What the account alone is enough to ask for. */
export const requestAccountProducts = (accountId: string) => ({
  products: fetchProducts(accountId),
  orders: fetchPlanOrders(accountId),
});

/** Of the whole account, or of the selected line. Nothing when it can't be had. */
async function fetchUsage(
  { accountId, selectedAccountOrSubscription: { id, isAccount } }: UserSession,
  bucketsIds: string,
): Promise<AccountUsage | undefined> {
  const ofLine = {
    type: AccountBucketsFilterEnum.SUBCRIPTION,
    isVisible: true,
    subscriptionId: id,
  };
  const { data, error } = await unwrapResponse(
    fetchAccountBuckets({ accountId, bucketsIds, ...(!isAccount && ofLine) }),
  );
  // There may be nothing to tell of a line; of an account with plans there always is.
  return error || (isAccount && !data) ? undefined : data || {};
}

/** What the back end told so far. */
interface Answers {
  products: AccountProduct[];
  usage?: AccountUsage;
  orders?: PlanOrders;
  /** Absent while it is awaited, and null when it can't be had. */
  contents?: CatalogueContentProduct[] | null;
}

const mapProducts = (
  { session, flags: { isOutOfScope, isTvr3824Enabled } }: LoadContext,
  { products, orders }: Answers,
): ShownProducts => {
  const { id, isAccount } = session.selectedAccountOrSubscription;
  const view = {
    products,
    isAccountSelected: isAccount,
    selectedSubscriptionId: isAccount ? '' : id,
    numberOfAccountSubscriptions: session.accountSubscriptions.filter(
      ({ status }) => status === ProductStatus.ACTIVE,
    ).length,
    isOutOfScope,
    isTvr3824Enabled,
  };
  return { plans: mapAccountPlans(view, orders), addons: mapAccountAddons(view) };
};

/** Fills the plans, and gives the add-ons with their usage. */
function addUsage(
  { session, translator }: LoadContext,
  { products, usage = raise() }: Answers,
  { plans, addons }: ShownProducts,
) {
  const { isAccount } = session.selectedAccountOrSubscription;
  const ownUsage = isAccount ? splitBucketsByLevel(usage).accountUsage : usage;
  addUsagePillsToPlans(translator, TypePillEnum.available, plans, ownUsage, products);
  if (isAccount) addSharedUsagePillsToPlans(translator, session, plans, usage, ownUsage, products);
  else addUsagePillsToPlans(translator, TypePillEnum.used, plans, ownUsage, products);
  return addUsageToAddons(translator, addons, ownUsage, products);
}

/** Without their usage or their content, the rest of the plans is still worth showing. */
function buildPlans(context: LoadContext, answers: Answers): LoadedPlans {
  const { isAccount } = context.session.selectedAccountOrSubscription;
  const errors: AccountPlansErrorEnum[] = [];
  const attempt = <Result>(run: () => Result, fallback: Result, error: AccountPlansErrorEnum) => {
    try {
      return run();
    } catch {
      errors.push(error);
      return fallback;
    }
  };

  const mapped = mapProducts(context, answers);
  const addons = attempt(
    () => addUsage(context, answers, mapped),
    mapped.addons,
    isAccount ? AccountPlansErrorEnum.USAGE_ERROR : AccountPlansErrorEnum.USAGE_BY_SUB_ERROR,
  );
  const shown: ShownProducts = { plans: filterPlansWithUsage(mapped.plans), addons };

  const { contents, orders } = answers;
  const areOrdersKnown = orders?.isWhole === true;
  const needsContent = shown.plans.length + addons.length > 0;
  if (!needsContent || contents === undefined)
    return { ...shown, errors, areDetailsLoading: needsContent, areOrdersKnown };
  const described = attempt(
    () => ({
      plans: attachPlanContentDetails(context.language, shown.plans, contents ?? raise()),
      addons: attachAddonContentDetails(context.language, addons, contents ?? raise()),
    }),
    shown,
    AccountPlansErrorEnum.DETAILS_ERROR,
  );
  return { ...described, errors, areDetailsLoading: false, areOrdersKnown };
}

/**
 * What the selected account or line has. Rejects when the products can't be had. `show` gets the
 * plans as soon as their usage is known: neither the catalogue nor open orders keep them waiting.
 */
export async function loadAccountPlans(
  context: LoadContext,
  show: (plans: LoadedPlans) => void,
  requested = requestAccountProducts(context.session.accountId),
): Promise<LoadedPlans> {
  const { session } = context;
  const { selectedAccountOrSubscription } = session;
  const products = await requested.products;
  const bucketsIds = collectAllowanceIds(
    products,
    selectedAccountOrSubscription.isAccount ? GROUP_OFFER : undefined,
  );
  const { plans, addons } = mapProducts(context, { products });
  if (!bucketsIds || plans.length + addons.length === 0) return NO_PLANS;

  // Asked for beside the usage, which alone would tell which allowances have no content to show.
  const allowanceIds = products
    .filter((product) => plans.some(({ id }) => id === product.id))
    .flatMap(listAllowances)
    .map(({ id }) => id);
  const pendingContents = unwrapResponse(
    fetchCatalogueVariants([
      ...new Set([...collectPlanContentIds(plans, addons), ...allowanceIds]),
    ]),
  );
  const answers: Answers = { products, usage: await fetchUsage(session, bucketsIds) };

  let shown = buildPlans(context, answers);
  show(shown);
  const add = (more: Partial<Answers>) => {
    shown = buildPlans(context, Object.assign(answers, more));
    show(shown);
  };
  await Promise.all([
    requested.orders.then((orders) => add({ orders })),
    pendingContents.then(({ data }) => add({ contents: data || null })),
  ]);
  return shown;
}
