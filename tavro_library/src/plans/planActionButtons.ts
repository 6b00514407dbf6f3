/*
 * Decides which action buttons a product gets and in what state. A fixed table pairs an action
 * with its label and a condition; the builder keeps the entries whose condition holds, in table
 * order, and translates their labels. State is added afterwards: auto-renew mirrors the plan, two
 * buttons can be pending, and a product waiting for its start has all but the start button
 * disabled.
 */
import { getConfigs } from '../foundation/configuration/configs';
import { SharePoolTypeEnum } from '../foundation/values/internal/sharing';
import {
  AccountProductServerStatusEnum,
  ActionButtonIdEnum,
  PlanLifecycleStatusEnum,
} from '../foundation/values/plans';
import type { PlanActionButton } from './accountPlans';
import type { AccountProduct } from './accountProducts';

interface ActionContext {
  plan: AccountProduct;
  /** Only the active ones. */
  numberOfAccountSubscriptions: number;
  isOutOfScope: boolean;
  isTvr3824Enabled: boolean;
  /**
   * Left out for add-ons, whose buttons then carry an undefined `isPending`.
   */
  autoRenewPending?: boolean;
  /** What the plan holds. */
  sizePending?: boolean;
}

/**
 * The type check lets false through as well as true, since renewal that is off can be switched on.
 * Null or a missing value means there is nothing to change.
 */
const canChangeAutoRenew = ({ autoRenew, allowChangeAutoRenew }: AccountProduct) =>
  typeof autoRenew === 'boolean' && allowChangeAutoRenew;

export const waitsForStart = ({ manualTrigger, status }: AccountProduct) =>
  manualTrigger && status === AccountProductServerStatusEnum.PRE_ACTIVE;

interface Action {
  id: ActionButtonIdEnum;
  label: string;
  /**
   * May give undefined, because product fields can be absent; the filter treats that as not
   * offered.
   */
  isOffered: (context: ActionContext) => boolean | undefined;
}

/** In the order in which they are shown. */
const ACTIONS: readonly Action[] = [
  {
    id: ActionButtonIdEnum.UpgradeDowngrade,
    label: 'reVidadPage.planAction.customize',
    isOffered: ({ plan }) => plan.upgradeDowngrade,
  },
  {
    id: ActionButtonIdEnum.AutoRenew,
    label: 'reVidadPage.planAction.autoRenew',
    isOffered: ({ plan }) => canChangeAutoRenew(plan),
  },
  {
    id: ActionButtonIdEnum.BuyAgain,
    label: 'reVidadPage.planAction.buyAgain',
    // Excludes the auto-renew button, so a product never shows both. One that renews but can't be
    // changed may still be bought again.
    isOffered: ({ plan }) =>
      !canChangeAutoRenew(plan) && plan.lifecycleStatus === PlanLifecycleStatusEnum.AVAILABLE,
  },
  {
    id: ActionButtonIdEnum.SharePlan,
    label: 'reVidadPage.planAction.share',
    // Sharing needs a second active line, unless the flag allows it with one. A pool that goes to
    // who comes first is never offered, even with the flag on.
    isOffered: ({ plan, numberOfAccountSubscriptions, isTvr3824Enabled }) =>
      plan.shareable &&
      (numberOfAccountSubscriptions > 1 || isTvr3824Enabled) &&
      plan.shareType !== SharePoolTypeEnum.FIRST_COME,
  },
  {
    id: ActionButtonIdEnum.Play,
    label: 'reVidadPage.planAction.play',
    isOffered: ({ plan }) => waitsForStart(plan),
  },
  {
    id: ActionButtonIdEnum.RenewNow,
    label: 'reVidadPage.planAction.renewNow',
    isOffered: ({ plan, isOutOfScope }) => !isOutOfScope && plan.renewNow,
  },
  {
    id: ActionButtonIdEnum.SendBenefits,
    label: 'reVidadPage.planAction.sendBenefits',
    isOffered: ({ plan }) => plan.giftSend,
  },
  {
    id: ActionButtonIdEnum.ExtendPlan,
    label: 'reVidadPage.planAction.extendPlan',
    isOffered: ({ plan }) => plan.extendValidity,
  },
];

/** What the customer may do with a product now: until it is started, nothing but that. */
export function buildPlanActionButtons(context: ActionContext): PlanActionButton[] {
  const { plan, autoRenewPending, sizePending } = context;
  const { translate } = getConfigs();
  // The order of the spreads matters: the last one must come after the auto-renew state, or a
  // waiting plan with `autoRenew` true would show an active button. A waiting plan with
  // `upgradeDowngrade` and `renewNow` gets three buttons, of which `play` alone stays enabled.
  // Spreading false or undefined adds nothing.
  return ACTIONS.filter(({ isOffered }) => isOffered(context)).map(({ id, label }) => ({
    id,
    label: translate(label),
    isActive: true,
    ...(id === ActionButtonIdEnum.UpgradeDowngrade && { isPending: sizePending }),
    ...(id === ActionButtonIdEnum.AutoRenew && {
      isActive: plan.autoRenew === true,
      isPending: autoRenewPending,
    }),
    ...(waitsForStart(plan) &&
      id !== ActionButtonIdEnum.Play && { isActive: false, isDisabled: true }),
  }));
}
