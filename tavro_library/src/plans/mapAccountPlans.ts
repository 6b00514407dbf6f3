/*
 * Turns the raw products of an account into the plans and add-ons that are shown. A view of the
 * account is narrowed by category and by the selected account or line, and what remains is mapped
 * one by one, with its dates, price and action buttons. The translator comes from the shared
 * configuration, which therefore has to be set before the mapping. Open orders are optional and
 * matter to plans alone, where they mark a button as pending.
 */
import { getConfigs } from '../foundation/configuration/configs';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { getDaysLeftText, setStartDateLabel } from '../foundation/helpers/daysLeft';
import { SharePlanTypeEnum } from '../foundation/values/allowances';
import { CurrencyEnum } from '../foundation/values/currency';
import { ProductOfferTypeEnum } from '../foundation/values/internal/offers';
import { SharePoolTypeEnum } from '../foundation/values/internal/sharing';
import { CategoryEnum } from '../foundation/values/plans';
import type { AccountAddon, AccountPlan, PlanDateLabel } from './accountPlans';
import { type AccountProduct, isProductOfSelectedView, listAllowances } from './accountProducts';
import { buildPlanActionButtons } from './planActionButtons';
import { hasPendingAutoRenewOrder, hasPendingSizeOrder, type PlanOrders } from './planOrders';

interface PlanDates {
  startDate?: PlanDateLabel;
  renewOrExpireDate?: PlanDateLabel;
}

const PLAN_END_LABELS = {
  renews: 'reVidadPage.planAction.renews',
  expires: 'reVidadPage.planAction.expires',
};
const ADDON_END_LABELS = {
  renews: 'productDetailPage.addonUsage.renewsIn',
  expires: 'productDetailPage.addonUsage.expiresIn',
};

/** Notes on the target when the product's time is over, and whether it then begins again. */
function setRenewOrExpireDate(
  { cycleEndTime, endDate, autoRenew }: AccountProduct,
  target: PlanDates,
  isPlan: boolean,
  translate: Translate,
) {
  // The end of the running cycle goes before the end of the whole product. An empty string counts
  // as missing here, so it too gives way to the end date.
  const end = cycleEndTime || endDate;
  // Without either date the target stays untouched, and the mapped product has no
  // `renewOrExpireDate`.
  if (!end) return;
  const labels = isPlan ? PLAN_END_LABELS : ADDON_END_LABELS;
  target.renewOrExpireDate = {
    label: translate(autoRenew ? labels.renews : labels.expires),
    timeLeft: getDaysLeftText(end, translate),
  };
}

/**
 * Both helpers write into the same fresh object, which the callers then spread into their result.
 * A date that isn't known leaves no key behind.
 */
function describeDates(product: AccountProduct, isPlan: boolean) {
  const { translate } = getConfigs();
  const dates: PlanDates = {};
  setStartDateLabel(product, dates, isPlan, translate);
  setRenewOrExpireDate(product, dates, isPlan, translate);
  return dates;
}

/** What decides which actions are offered. */
interface ActionSettings {
  /** Only the active ones. */
  numberOfAccountSubscriptions: number;
  isOutOfScope: boolean;
  isTvr3824Enabled: boolean;
}

/**
 * Whatever isn't first come counts as allocated, including a share type that is unknown here.
 */
const toShareType = (shareType: string) =>
  shareType === SharePoolTypeEnum.FIRST_COME
    ? SharePlanTypeEnum.FIRST_COME
    : SharePlanTypeEnum.ALLOCATED;

/**
 * The fields of the settings that aren't named here travel on to the buttons as they are. The
 * price uses `??`, so a last charge of 0 is shown as 0, and just null or a missing charge falls
 * back to the purchase price. Allowances without a `byopCatalogueId` add no step, because
 * `flatMap` drops the empty array. Without orders the pending checks still run, with undefined in
 * their place.
 */
export const mapAccountPlan = ({
  planData,
  ordersData,
  ...settings
}: ActionSettings & {
  planData: AccountProduct;
  ordersData?: PlanOrders;
}): AccountPlan => ({
  id: planData.id,
  name: planData.name,
  isByop: planData.category === CategoryEnum.byop,
  stepIds: listAllowances(planData).flatMap(({ byopCatalogueId }) => byopCatalogueId || []),
  commercialName: planData.commercialName,
  purchasePrice: planData.lastChargedAmount ?? planData.purchasePrice ?? undefined,
  unitPrice: planData.currency ?? CurrencyEnum.SAR,
  recurringChargePeriodType: planData.recurringChargePeriodType,
  isSubscriptionLevel: planData.type === ProductOfferTypeEnum.SUBSCRIPTION_OFFER,
  shareType: planData.shareType && toShareType(planData.shareType),
  ...describeDates(planData, true),
  actions: buildPlanActionButtons({
    ...settings,
    plan: planData,
    autoRenewPending: hasPendingAutoRenewOrder(planData, ordersData),
    sizePending: hasPendingSizeOrder(planData, ordersData),
  }),
});

/**
 * Unlike a plan, an add-on shows its purchase price whatever was last charged, and has no default
 * currency. No pending state is handed to its buttons.
 */
const mapAccountAddon = (product: AccountProduct, settings: ActionSettings): AccountAddon => ({
  id: product.id,
  name: product.name,
  commercialName: product.commercialName,
  purchasePrice: product.purchasePrice ?? undefined,
  unitPrice: product.currency ?? undefined,
  recurringChargePeriodType: product.recurringChargePeriodType,
  isSubscriptionLevel: product.type === ProductOfferTypeEnum.SUBSCRIPTION_OFFER,
  type: product.type,
  redeemCode: product.redeemCode,
  ...describeDates(product, false),
  actions: buildPlanActionButtons({ ...settings, plan: product }),
});

interface SelectedView extends ActionSettings {
  products: readonly AccountProduct[];
  isAccountSelected: boolean;
  selectedSubscriptionId: string;
}

/**
 * Typed to hold undefined too, so that `includes` accepts a product without a category; such a
 * product matches neither list and is dropped.
 */
const PLANS: readonly (string | undefined)[] = [CategoryEnum.plan, CategoryEnum.byop];
const ADDONS: readonly (string | undefined)[] = [
  CategoryEnum.addon,
  CategoryEnum.cardsncodes,
  CategoryEnum.rewards,
];

/**
 * Keeps the order of the products. Both conditions must hold: a plan of a line that isn't in view
 * is left out although its category fits.
 */
const selectProducts = ({ products, ...view }: SelectedView, categories: typeof PLANS) =>
  products.filter(
    (product) =>
      categories.includes(product.category) && isProductOfSelectedView({ ...view, product }),
  );

export const mapAccountPlans = (view: SelectedView, ordersData?: PlanOrders): AccountPlan[] =>
  selectProducts(view, PLANS).map((planData) => mapAccountPlan({ ...view, planData, ordersData }));

/**
 * Takes no orders, since nothing about an add-on is shown as pending.
 */
export const mapAccountAddons = (view: SelectedView): AccountAddon[] =>
  selectProducts(view, ADDONS).map((product) => mapAccountAddon(product, view));
