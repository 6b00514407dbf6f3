import { useState } from 'react';
import { updateAccountBuckets } from '../foundation/calls/account';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { useFeedbackOperations } from '../foundation/holders/feedback';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { carryOut } from '../foundation/requests/carryOut';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useCurrentLines } from '../foundation/session/useCurrentLines';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { ActionFeedbackTypeEnum } from '../foundation/values/accounts';
import {
  type AllowanceDataEnum,
  SharePlanTypeEnum,
  SharePlanUnitTypeEnum,
} from '../foundation/values/allowances';
import { notePlanChange } from '../foundation/holders/planChanges';
import { PENDING } from '../plans/planOrders';
import type { SharedProductOffer } from '../plans/shareCalls';
import type { SharedAllowance } from '../plans/sharedAllowances';
import { buildOfferSharePayload, buildShareBucketsPayload } from '../plans/sharePayload';
import { type ActionFeedback, SHARING_REFUSED } from './actionFeedback';
import { changeLimit, changeParts, switchShare } from './changeShares';
import { isChangePending, loadSharedPlan } from './loadSharedPlan';
import { areSharesValid } from './shareChecks';

export interface SharePlanOptions extends LoadingCallbacks {
  /** The offer. */
  planId: string;
  /** This purchase of it. */
  planInstanceId: string | undefined;
  productOffersArray: readonly SharedProductOffer[];
  translator: Translate;
  /** The shares are stored, or can't be, and the user knows. */
  onSubmitChangesCallback?: () => void;
}

interface Changes {
  /** What was changed; a new load drops the changes. */
  loaded: readonly SharedAllowance[];
  allowances: readonly SharedAllowance[];
  selectedAllowanceId: string;
}

const NOTHING: readonly SharedAllowance[] = [];

/** Divides what a plan holds between the lines of the account. */
export function useSharePlanLogic({
  planId,
  planInstanceId,
  productOffersArray,
  translator,
  onLoadingStart,
  onLoadingDone,
  onSubmitChangesCallback,
}: SharePlanOptions) {
  const { session } = useSession();
  useCurrentLines();
  const flags = useFeatureTogglesContext();
  const { showLoading, hideLoading } = useFeedbackOperations();

  const request = { session, flags, planId, planInstanceId, productOffersArray, translator };
  const lineIds = session.accountSubscriptions.map(({ id }) => id);
  const load = useSelectionLoad(
    [session.accountId, planInstanceId, planId, ...lineIds].join(),
    () => loadSharedPlan(request),
  );
  const hasPendingOrders = load.result === PENDING;
  const plan = load.result === PENDING ? undefined : load.result;
  const loaded = plan?.allowances ?? NOTHING;
  useLoadingCallbacks(load.isLoading, { onLoadingStart, onLoadingDone });

  const [changes, setChanges] = useState<Changes>();
  const untouched = {
    loaded,
    allowances: plan?.fittingAllowances ?? NOTHING,
    selectedAllowanceId: loaded[0]?.id ?? '',
  };
  const { allowances, selectedAllowanceId } = changes?.loaded === loaded ? changes : untouched;
  const change = (more: (current: Changes) => Partial<Changes>) =>
    setChanges((previous) => {
      const current = previous?.loaded === loaded ? previous : untouched;
      return { ...current, ...more(current) };
    });
  const changeSelected = (edit: (allowance: SharedAllowance) => SharedAllowance) =>
    change((current) => ({
      allowances: current.allowances.map((allowance) =>
        allowance.id === current.selectedAllowanceId ? edit(allowance) : allowance,
      ),
    }));

  const [selectedSubscription, setSelectedSubscription] = useState('');
  const [selectedUnit, setSelectedUnit] = useState(SharePlanUnitTypeEnum.UNIT);
  const [saveStatus, setSaveStatus] = useState(RequestStatusEnum.Waiting);
  const [actionFeedback, setActionFeedback] = useState<ActionFeedback>();
  const oneSave = useOneAtATime();
  const isSaving = saveStatus === RequestStatusEnum.InProgress;
  useLoadingCallbacks(isSaving, { onLoadingStart: showLoading, onLoadingDone: hideLoading });

  const [isReclaiming, setIsReclaiming] = useState(false);
  const [isNoticeAnswered, setIsNoticeAnswered] = useState(false);
  const hasUnallocatedAmount = plan?.hasUnallocatedAmount === true && !isNoticeAnswered;

  const hasSeveralLines = session.accountSubscriptions.length > 1;
  const isReserved = plan?.planInfo.shareType === SharePlanTypeEnum.ALLOCATED;
  const hasInvalidAllowanceData = !areSharesValid(loaded, {
    isReserved,
    isTvr3775Enabled: flags.isTvr3775Enabled,
  });

  const reload = () => {
    load.reload();
    setSaveStatus(RequestStatusEnum.Waiting);
    setSelectedSubscription('');
  };

  const buildPayload = (forceChanges: boolean) => {
    const shares = allowances.flatMap(({ subscriptions }) => subscriptions);
    if (!plan || shares.some(({ usage }) => usage.maxAmount < 0 || usage.availableAmount < 0))
      return undefined;
    try {
      const buckets = buildShareBucketsPayload({
        shareType: plan.planInfo.shareType,
        allowanceData: loaded,
        updatedAllowanceData: allowances,
        forceChanges,
      });
      return buildOfferSharePayload(session.accountId, plan.planInfo, buckets);
    } catch {
      return undefined;
    }
  };

  async function save(onDone: (() => void) | undefined, forceChanges: boolean) {
    if (isSaving) return;
    const payload = buildPayload(forceChanges);
    if (!payload || !session.requestsToken.token) {
      setSaveStatus(RequestStatusEnum.Error);
      return;
    }
    setSaveStatus(RequestStatusEnum.InProgress);
    const result = await carryOut<unknown, boolean>({
      id: `share/${session.accountId}/${planInstanceId}/${JSON.stringify(payload)}`,
      // While that can't be told, an order says nothing of this change, which is made all the same.
      note: () => isChangePending(request).catch(() => true),
      send: () => updateAccountBuckets(session.accountId, payload),
      // An order carries it out, and the plan shows it only then.
      look: async (wasPending) => (!wasPending && (await isChangePending(request))) || undefined,
    });
    // With a refusal, the order that is on its way may be somebody else's.
    if (result.outcome === 'done' && !result.refusal) {
      setSaveStatus(RequestStatusEnum.Success);
      notePlanChange();
      // The order that takes it back may still be under way: nobody is to be asked again.
      setIsReclaiming(false);
      setIsNoticeAnswered(true);
      setActionFeedback({
        shouldShowFeedback: true,
        type: ActionFeedbackTypeEnum.SUCCESS,
        title: translator('manage.balance.feedback.success.title'),
        dismissAction: flags.isTvr3685Enabled ? onDone : reload,
      });
      return;
    }
    setSaveStatus(RequestStatusEnum.Error);
    setActionFeedback({
      shouldShowFeedback: true,
      type: ActionFeedbackTypeEnum.ERROR,
      ...(result.refusal?.errorCode === SHARING_REFUSED
        ? {
            description: translator('reVidadPage.sharePlan.error.SUM-EO12'),
            // Somebody else may have shared it anew, which the page then shows.
            dismissAction: reload,
          }
        : flags.isTvr3685Enabled && onDone && { dismissAction: onDone }),
    });
  }

  return {
    planInfo: plan?.planInfo,
    /** With the user's changes. */
    allowances,
    selectedAllowanceId,
    setSelectedAllowance: (id: string) => change(() => ({ selectedAllowanceId: id })),
    selectedUnit,
    setSelectedUnit,
    /** The number of the line whose share is being changed, or empty. */
    selectedSubscription,
    /** While a line is selected, any press ends that. */
    setSelectedSubscription(msisdn: string) {
      if (hasInvalidAllowanceData) return;
      const canChange = allowances
        .find(({ id }) => id === selectedAllowanceId)
        ?.subscriptions.some(
          ({ data, usage }) => data.msisdn === msisdn && (!isReserved || usage.isShareActive),
        );
      setSelectedSubscription(!selectedSubscription && canChange ? msisdn : '');
    },
    hasChanges:
      isReclaiming ||
      allowances.some(({ subscriptions }, position) =>
        subscriptions.some(
          ({ usage }, line) =>
            usage.maxAmount !== loaded[position]?.subscriptions[line]?.usage.maxAmount,
        ),
      ),
    hasInvalidAllowanceData,
    /** The plan holds less than is reserved of it, so the parts begin smaller than they are stored. */
    areSharesFitted: loaded.some(
      (allowance, position) => allowance !== plan?.fittingAllowances[position],
    ),
    hasError: load.hasFailed || hasPendingOrders,
    /** An earlier change is still being carried out. */
    hasPendingOrders,
    hasSaveError: saveStatus === RequestStatusEnum.Error,
    reload,
    submitChanges() {
      if (hasInvalidAllowanceData || !hasSeveralLines) return;
      void oneSave(() => save(onSubmitChangesCallback, isReclaiming));
    },
    /** The selected line's limit, or a part for each line that shares. */
    handleAllowanceDataChange(value: number | readonly number[], type?: AllowanceDataEnum) {
      if (hasInvalidAllowanceData) return;
      changeSelected((allowance) => {
        if (typeof value === 'number')
          return isReserved ? allowance : changeLimit(allowance, selectedSubscription, value);
        const before = loaded.find(({ id }) => id === allowance.id) ?? allowance;
        return changeParts(allowance, before, value, type ?? allowance.type);
      });
    },
    handleUserShareSwitch(msisdn: string) {
      if (hasInvalidAllowanceData) return;
      setSelectedSubscription('');
      changeSelected((allowance) => switchShare(allowance, msisdn));
    },
    actionFeedback,
    closeFeedback(dismissAction?: () => void) {
      setActionFeedback(undefined);
      dismissAction?.();
    },
    /** Something is reserved for no line, and the user has yet to say what to do about it. */
    hasUnallocatedAmount,
    /** Takes it back: at once for a single line, else with the next save. */
    closeUnallocatedAmountModal() {
      setIsReclaiming(true);
      if (hasSeveralLines) setIsNoticeAnswered(true);
      else void oneSave(() => save(onSubmitChangesCallback, true));
    },
    shouldBlockSingleSub:
      Boolean(plan) && !load.isLoading && !hasSeveralLines && !hasUnallocatedAmount,
  };
}

/** What the screen of a shared plan works with. */
export type SharePlanLogic = ReturnType<typeof useSharePlanLogic>;
