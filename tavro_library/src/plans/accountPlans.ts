import type { ProductContent, ProductData } from '../catalogue/productData';
import type { StartDateLabel } from '../foundation/helpers/daysLeft';
import type { SharePlanTypeEnum, TypePillEnum } from '../foundation/values/allowances';
import type { ProductOfferTypeEnum } from '../foundation/values/internal/offers';
import type { ActionButtonIdEnum } from '../foundation/values/plans';

/** Something that the customer may do with a plan or an add-on. */
export interface PlanActionButton {
  id: ActionButtonIdEnum;
  label: string;
  /** For auto-renew, whether it is on. */
  isActive: boolean;
  /** An open order is changing what this action changes. */
  isPending?: boolean;
  /** Until the plan is started. */
  isDisabled?: boolean;
}

/** What is left of an allowance, or what was used of it. */
export interface AllowanceGauge {
  minValue: number;
  /** A number, or "unlimited", as `isUnlimitedValue` tells: the amount says nothing then. */
  maxValue: number | string;
  amount: number | string;
  /** The translated unit of both. */
  unit: string;
}

export interface ExtraPill extends AllowanceGauge {
  /** The unit as the server sent it. */
  payloadUnit: string;
}

/** The gauge of an allowance that is part of the plan itself. */
export interface UsagePill extends ExtraPill {
  /** The allowance. */
  id: string;
  /** The chosen step in a plan that the customer put together, else empty. */
  byopCatalogId: string;
}

export interface PlanPillsEntry {
  type: TypePillEnum;
  data?: UsagePill;
  voice?: UsagePill;
}

/** An allowance that comes on top of a plan's data and minutes. */
export interface ExtraAllowance {
  id: string;
  allowanceId: string;
  name: string;
  pill: ExtraPill;
  content?: ProductContent;
}

/** What one line used of the allowances that the account's lines share. */
export interface LineUsageEntry {
  id: string;
  allowanceId: string;
  /** The line. */
  subId?: string;
  alias?: string;
  number?: string;
  dataPill?: ExtraPill;
  voicePill?: ExtraPill;
}

/** What is left beside the gauges of the same type, and which line used how much. */
export type PlanExtrasEntry =
  | { type: TypePillEnum.available; extras?: ExtraAllowance[] }
  | { type: TypePillEnum.used; extras?: LineUsageEntry[] };

/** When something begins, renews or ends: "Renews in" with "5 days". */
export type PlanDateLabel = StartDateLabel;

/** What plans and add-ons have in common. */
interface OwnedProduct {
  /** This purchase; the same offer may be there twice. */
  id: string;
  /** The offer. */
  name: string;
  commercialName?: string;
  purchasePrice?: number;
  /** The currency. */
  unitPrice?: string;
  recurringChargePeriodType?: string;
  /** Whether it belongs to one line and not to the whole account. */
  isSubscriptionLevel: boolean;
  startDate?: PlanDateLabel;
  renewOrExpireDate?: PlanDateLabel;
  actions: PlanActionButton[];
  /** From the catalogue; absent when that doesn't know the offer. */
  details?: ProductData;
}

export interface AccountPlan extends OwnedProduct {
  /** Put together by the customer. */
  isByop: boolean;
  /** The steps that were chosen for it, where it was put together. */
  stepIds?: string[];
  shareType?: SharePlanTypeEnum;
  /** Absent when nothing is known of the plan's usage, like the extras. */
  pills?: PlanPillsEntry[];
  extras?: PlanExtrasEntry[];
}

export interface AddonUsage {
  type: TypePillEnum;
  pill?: AllowanceGauge;
}

/** An add-on, a bought card or code, or a reward coupon. */
export interface AccountAddon extends OwnedProduct {
  type?: `${ProductOfferTypeEnum}`;
  redeemCode?: string;
  usage?: AddonUsage;
}
