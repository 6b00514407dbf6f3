import { useState } from 'react';
import type { PillOption, SelectedPill, SelectedPills } from '../catalogue/pillOptions';
import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { useVirtualBasket } from '../catalogue/useVirtualBasket';
import { AnalyticsHelper } from '../foundation/analytics/ecommerce';
import { AnalyticsEventNamesEnum } from '../foundation/analytics/eventNames';
import { useAnalytics } from '../foundation/analytics/useAnalytics';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { readLeadingNumber, roundToDecimals } from '../foundation/helpers/numbers';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { ModeUpdatePillEnum, TypeUpdatePillEnum } from '../foundation/values/allowances';
import { BasketMessagesErrorCodeEnum } from '../foundation/values/basket';
import { CartActionEnum } from '../foundation/values/cart';
import { CurrencyEnum } from '../foundation/values/currency';
import type { PlanPillsEntry } from './accountPlans';
import { buildPillsUpdateCart } from './planChangeCart';
import { PENDING } from './planOrders';
import { type LoadedSteps, loadPlanSteps, type PlanSteps } from './planSteps';

/** What is bought at once, for the checkout. */
export interface BasketToBuyNow {
  basketId: string;
  basketData: ChangedBasket;
}

export interface PillsOptions extends LoadingCallbacks {
  /** The offer. */
  planId: string;
  /** This purchase of it. */
  instanceId: string;
  /** The steps that it has now; a line without a part in the plan has no gauge that tells them. */
  stepIds?: readonly string[] | undefined;
  /** What is left in the plan, which also tells its steps. */
  pillsData?: PlanPillsEntry;
  /** What the plan costs now. */
  initialPrice: number;
  recurringPeriodType: string | undefined;
  language: string;
  translator: Translate;
  /** The back end is asked what a step costs. */
  onUpdatingBasketStart?: () => void;
  onUpdatingBasketDone?: () => void;
  onBasketBuyNow: (basket: BasketToBuyNow) => void;
}

type Kind = `${TypeUpdatePillEnum}`;

const keys = { DATA: 'data', VOICE: 'voice' } as const;
const KINDS = Object.values(keys);

/** Steps that the back end has taken into its basket, and with them their price. */
interface AcceptedChange extends ChangedBasket {
  pills: SelectedPills;
  isForNextCycle: boolean;
}

const NO_CONSENT: ReadonlySet<Kind> = new Set();

const { ERROR_BYOP_DOWNGRADE } = BasketMessagesErrorCodeEnum;

/** Begins at the plan's own step, or at the smallest when that is no longer sold. */
function selectStep(
  options: readonly PillOption[],
  initial = options[0],
): SelectedPill | undefined {
  const largest = options.at(-1);
  return (
    initial &&
    largest && {
      minValue: initial.allowance.value,
      maxValue: largest.allowance.value,
      selected: initial,
    }
  );
}

const selectPlan = ({ options, initial }: PlanSteps): SelectedPills => ({
  data: selectStep(options.data, initial.data),
  voice: selectStep(options.voice, initial.voice),
});

const findPosition = (options: readonly PillOption[], option?: PillOption) =>
  options.findIndex(({ allowance }) => allowance.id === option?.allowance.id);

/** By how many steps a kind is above the plan's own step, or below it when negative. */
const countSteps = (
  { options, initial }: PlanSteps,
  pills: SelectedPills,
  kind: 'data' | 'voice',
) =>
  findPosition(options[kind], pills[kind]?.selected) -
  Math.max(0, findPosition(options[kind], initial[kind]));

const isOtherPlan = ({ initial }: PlanSteps, pills: SelectedPills) =>
  KINDS.some((kind) => {
    const [current, chosen] = [initial[kind], pills[kind]?.selected];
    return current && chosen && current.allowance.value !== chosen.allowance.value;
  });

/** What the steps cost more than those that the plan has now. */
const getStepsDifference = ({ initial }: PlanSteps, pills: SelectedPills) =>
  KINDS.reduce((sum, kind) => {
    const [current, chosen] = [initial[kind], pills[kind]?.selected].map(
      (option) => option?.price.currentTaxIncludedValue,
    );
    return current === undefined || chosen === undefined ? sum : sum + chosen - current;
  }, 0);

/**
 * Changes how much a plan holds, one step at a time. The back end prices every step, and may want a
 * smaller plan to wait for the next cycle: then the customer is asked.
 */
export function usePillsLogic({
  planId,
  instanceId,
  stepIds,
  pillsData,
  initialPrice,
  recurringPeriodType,
  language,
  translator,
  onLoadingStart,
  onLoadingDone,
  onUpdatingBasketStart,
  onUpdatingBasketDone,
  onBasketBuyNow,
}: PillsOptions) {
  const { logEvent, userProperties } = useAnalytics();
  const { virtualBasket, addNewProductToBasket, resetVirtualBasket } = useVirtualBasket({
    language,
  });
  const { accountId } = useSession().session;
  const load = useSelectionLoad<LoadedSteps | typeof PENDING>(
    [accountId, planId, instanceId].join(),
    (_previous, show) =>
      loadPlanSteps(
        { accountId, planId, instanceId, stepIds, pillsData, language, translator },
        show,
      ),
  );
  const hasPendingOrders = load.result === PENDING;
  const loaded = load.result === PENDING ? undefined : load.result;
  useLoadingCallbacks(load.isLoading, { onLoadingStart, onLoadingDone });
  const steps = load.hasFailed ? undefined : loaded?.steps;

  const startChange = useNewest();
  const [status, setStatus] = useState(RequestStatusEnum.Waiting);
  const [accepted, setAccepted] = useState<AcceptedChange>();
  /** A smaller plan that has to wait, until the customer has said whether it may. */
  const [refused, setRefused] = useState<{ kind: Kind; pills: SelectedPills }>();
  /** Kinds of which less may wait for the next cycle. */
  const [consents, setConsents] = useState(NO_CONSENT);
  useLoadingCallbacks(status === RequestStatusEnum.InProgress, {
    onLoadingStart: onUpdatingBasketStart,
    onLoadingDone: onUpdatingBasketDone,
  });
  const selectedPills = accepted?.pills ?? (steps && selectPlan(steps)) ?? {};

  /** `kind` is what the customer has stepped; without it nobody can be asked anything. */
  async function updatePlanBasket(pills: SelectedPills, kind?: Kind, allowed = consents) {
    if (!steps) return;
    const isNewest = startChange();
    setRefused(undefined);
    setStatus(RequestStatusEnum.InProgress);
    // Who has agreed to wait for less doesn't want to wait for more.
    const isSmaller = KINDS.some((each) => countSteps(steps, pills, each) < 0);
    const isForNextCycle = isSmaller && allowed.size > 0;
    const former = virtualBasket.basketItems.find(
      ({ product }) => product.action === CartActionEnum.MODIFY,
    );
    try {
      const cart = buildPillsUpdateCart({
        planId,
        instanceId,
        recurringPeriodType,
        initial: steps.initial,
        pills,
        isForNextCycle,
        cartItemId: former?.cartIds[0],
        translator,
      });
      const changed = await addNewProductToBasket(cart);
      if (!isNewest() || !changed) return;
      const code = changed.basket.validationResult?.code;
      const canAsk = code === ERROR_BYOP_DOWNGRADE && kind && !allowed.has(kind);
      if (canAsk) setRefused({ kind, pills });
      else if (!code) setAccepted({ ...changed, pills, isForNextCycle });
      setStatus(code && !canAsk ? RequestStatusEnum.Error : RequestStatusEnum.Success);
    } catch {
      if (isNewest()) setStatus(RequestStatusEnum.Error);
    }
  }

  const toPay = accepted?.basket.pricing.taxIncludedAmount;
  const charged = readLeadingNumber(toPay?.value) ?? 0;
  // What waits for the next cycle costs nothing now, but the plan will have another price.
  const difference =
    charged === 0 && steps && accepted?.isForNextCycle
      ? getStepsDifference(steps, accepted.pills)
      : charged;
  const newPlanPrice = {
    unit: toPay?.unit ?? CurrencyEnum.SAR,
    value: String(roundToDecimals(initialPrice + difference, 2)),
  };

  return {
    selectedPills,
    /** The steps that the plan has now. */
    initialPillValues: steps?.initial ?? {},
    extras: loaded?.extras ?? [],
    /** One step from the given selection. At either end nothing happens. */
    updatePill(selection: SelectedPill, mode: `${ModeUpdatePillEnum}`, kind: Kind) {
      if (!steps || status === RequestStatusEnum.InProgress || status === RequestStatusEnum.Error)
        return;
      const options = steps.options[keys[kind]];
      const position = findPosition(options, selection.selected);
      const selected = options[position + (mode === ModeUpdatePillEnum.increment ? 1 : -1)];
      if (position < 0 || !selected) return;
      void updatePlanBasket({ ...selectedPills, [keys[kind]]: { ...selection, selected } }, kind);
    },
    newPlanPrice,
    oldPlanPrice: { unit: CurrencyEnum.SAR, value: String(initialPrice) },
    priceToPay: { unit: CurrencyEnum.SAR, value: String(toPay?.value || 0) },
    pillValuesChanged: steps !== undefined && isOtherPlan(steps, selectedPills),
    shouldShowDowngradePopUp: {
      hasDataError: refused?.kind === TypeUpdatePillEnum.data,
      hasVoiceError: refused?.kind === TypeUpdatePillEnum.voice,
    },
    /** Whether the smaller plan may wait for the next cycle. */
    onPopUpAction(isAccepted: boolean, kind: Kind) {
      if (refused?.kind !== kind) return;
      if (isAccepted) {
        const allowed = new Set([...consents, kind]);
        setConsents(allowed);
        void updatePlanBasket(refused.pills, kind, allowed);
      } else if (accepted && steps && isOtherPlan(steps, accepted.pills)) {
        // The basket still holds what was refused.
        void updatePlanBasket(accepted.pills);
      } else {
        setRefused(undefined);
        setAccepted(undefined);
        resetVirtualBasket();
      }
    },
    addPlanToBasket() {
      if (!steps || !accepted?.basket.id) return;
      const { pills, basket, basketFromServer } = accepted;
      const isMore = KINDS.some((kind) => countSteps(steps, pills, kind) > 0);
      logEvent(
        isMore ? AnalyticsEventNamesEnum.UPGRADE_PLAN : AnalyticsEventNamesEnum.DOWNGRADE_PLAN,
        AnalyticsHelper.pillsToLog(pills, userProperties, newPlanPrice.value, planId),
      );
      onBasketBuyNow({ basketId: basket.id, basketData: { basket, basketFromServer } });
    },
    /** The steps couldn't be loaded. */
    hasError: load.hasFailed,
    /** The last change of the plan is still to be carried out. */
    hasPendingOrders,
    /** The back end didn't take a step. */
    hasBasketError: status === RequestStatusEnum.Error,
    /** Starts over. */
    handleReload() {
      startChange();
      setStatus(RequestStatusEnum.Waiting);
      setAccepted(undefined);
      setRefused(undefined);
      setConsents(NO_CONSENT);
      resetVirtualBasket();
      load.reload();
    },
  };
}
