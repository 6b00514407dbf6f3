import type { AccountAddon, AccountPlan, PlanActionButton, PlanDateLabel } from './accountPlans';

/** What the actions of a plan or an add-on need to know of it. */
export interface ProductInfoActionsData {
  /** The offer. */
  id: string;
  /** This purchase of it. */
  instanceId: string;
  name?: string;
  isPlan: boolean;
  /** The currency. */
  unitPrice?: string;
  purchasePrice?: number;
  actions: PlanActionButton[];
  recurringPeriodType?: string;
  renewOrExpireDate?: PlanDateLabel;
  isSubscriptionLevel: boolean;
  /** The steps of a plan that was put together. */
  stepIds?: string[];
  startDate?: PlanDateLabel;
}

export const getProductInfoActionsData = (
  product: AccountPlan | AccountAddon,
  isPlan: boolean,
): ProductInfoActionsData => ({
  id: product.name,
  instanceId: product.id,
  name: product.details?.content?.title,
  isPlan,
  unitPrice: product.unitPrice,
  purchasePrice: product.purchasePrice,
  actions: product.actions,
  recurringPeriodType: product.recurringChargePeriodType,
  renewOrExpireDate: product.renewOrExpireDate,
  isSubscriptionLevel: product.isSubscriptionLevel,
  startDate: product.startDate,
  ...('stepIds' in product && { stepIds: product.stepIds }),
});
