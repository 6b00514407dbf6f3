/*
 * Joins two loads into one list of switches: the options of all lines, read once for the account,
 * and the open orders of the selected line. The latest press is kept beside them and covers the
 * loaded status of its switch until a reload or a closed error removes it. A press sends the
 * change through carryOut, which can look at the orders and the options to tell whether it was
 * made. Success doesn't alter the list at once: its feedback carries the reload, which runs when
 * the feedback is closed.
 */
import { useState } from 'react';
import { buildBalanceSharePayload } from '../checkout/balanceSharing';
import { fetchAccountProducts, updateAccountBuckets } from '../foundation/calls/account';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { carryOut } from '../foundation/requests/carryOut';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import {
  buildAccountDataList,
  getDefaultSubscriptionMsisdn,
} from '../foundation/session/accountPicker';
import { useSession } from '../foundation/session/sessionContext';
import { useCurrentLines } from '../foundation/session/useCurrentLines';
import { isUserRegistered, type UserSession } from '../foundation/session/userSession';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { ActionFeedbackTypeEnum, type ManageBalanceOptionsId } from '../foundation/values/accounts';
import { ProductOfferTypeEnum } from '../foundation/values/internal/offers';
import { type ActionFeedback, SHARING_REFUSED } from './actionFeedback';
import {
  type BalanceProduct,
  buildManageBalanceOptionsBySubscription,
} from './manageBalanceOptions';
import { createOpenBalanceOrders } from './openBalanceOrders';

/**
 * The latest press only. It names its line, so that its status doesn't show on the same balance of
 * another line after the selection has changed.
 */
interface BalanceChange {
  id: ManageBalanceOptionsId;
  msisdn: string;
  status: RequestStatusEnum;
}

/**
 * Reads the options of every line in one request; an answer without products gives an empty list.
 * The texts are translated here and stay in the loaded result.
 */
async function loadOptionsByLine(session: UserSession) {
  const answer = await requireAnswer(
    fetchAccountProducts<BalanceProduct>({
      accountId: session.accountId,
      type: [ProductOfferTypeEnum.GROUP_OFFER, ProductOfferTypeEnum.SUBSCRIPTION_OFFER],
    }),
  );
  const { translate } = getConfigs();
  return buildManageBalanceOptionsBySubscription(answer?.products ?? [], session, translate);
}

/** Lets an admin say which balances of the account each line may use. */
export function useManageBalanceLogic({ onLoadingStart, onLoadingDone }: LoadingCallbacks) {
  const { session } = useSession();
  useCurrentLines();
  const { enableUserAccountOption } = useFeatureTogglesContext();
  // Worked out at the first render only; later changes of the session don't move the selection. A
  // user who isn't registered gets no number, and then neither of the loads below has a key.
  const [selectedMsisdn, setSelectedMsisdn] = useState(() =>
    isUserRegistered(session.SSOStatus)
      ? getDefaultSubscriptionMsisdn(
          buildAccountDataList(session, enableUserAccountOption),
          session,
        )
      : '',
  );
  // The state is itself a function. React calls createOpenBalanceOrders as the initializer and
  // keeps the finder it returns, which remembers the orders of lines it was asked about.
  const [findOpenOrders, setFindOpenOrders] = useState(createOpenBalanceOrders);
  const [change, setChange] = useState<BalanceChange>();
  const oneAtATime = useOneAtATime();
  const [actionFeedback, setActionFeedback] = useState<ActionFeedback>();

  // Account A1, role R and lines L1 and L2 give the key A1/R/L1/L2, so a change in any of them
  // loads again. The selected number is left out on purpose: the result covers all lines, and
  // another selection needs no new request.
  const lineIds = session.accountSubscriptions.map(({ id }) => id);
  const optionsByLine = useSelectionLoad(
    selectedMsisdn ? [session.accountId, session.role, ...lineIds].join('/') : undefined,
    () => loadOptionsByLine(session),
  );
  const orders = useSelectionLoad(selectedMsisdn || undefined, () =>
    findOpenOrders(selectedMsisdn),
  );
  useLoadingCallbacks(optionsByLine.isLoading || orders.isLoading, {
    onLoadingStart,
    onLoadingDone,
  });

  const { options = [] } =
    optionsByLine.result?.find((line) => line.subscriptionMsisdn === selectedMsisdn) ?? {};
  // When the orders can't be loaded, the switches are shown as if none were open; hasError tells
  // of the options alone.
  const balancesInOrder = (!orders.hasFailed && orders.result) || [];
  const changedOption = change?.msisdn === selectedMsisdn ? change : undefined;
  // The status of the press comes after the loaded fields and so replaces the loaded one; for the
  // other options nothing is spread.
  const availableOptions = options.map((option) => ({
    ...option,
    ...(option.id === changedOption?.id && { status: changedOption.status }),
    hasOrderInProgress: balancesInOrder.includes(option.id),
  }));

  // Needs the new finder as well as the two reloads, since the old one would answer from memory.
  // React calls the function passed to the setter and stores the finder that it returns.
  const reload = () => {
    setFindOpenOrders(createOpenBalanceOrders);
    setChange(undefined);
    optionsByLine.reload();
    orders.reload();
  };

  // Builds a finder for this one question, so the answer is never a remembered one.
  const isInOrder = async (id: ManageBalanceOptionsId) =>
    (await createOpenBalanceOrders()(selectedMsisdn)).includes(id);

  const toggle = async (option: (typeof availableOptions)[number]) => {
    // finish compares by identity: if another press or a reload has replaced this object
    // meanwhile, its late result changes nothing.
    const started = { id: option.id, msisdn: selectedMsisdn, status: RequestStatusEnum.InProgress };
    const finish = (status: RequestStatusEnum) =>
      setChange((current) => (current === started ? { ...started, status } : current));
    setChange(started);
    if (!session.requestsToken.token) {
      finish(RequestStatusEnum.Error);
      return true;
    }
    // The state that is wanted, the opposite of the one shown. It is part of the id below, so
    // switching on and switching off count as two different changes.
    const isShared = !option.isActive;
    const result = await carryOut<unknown, boolean>({
      id: `balance/${session.accountId}/${selectedMsisdn}/${option.id}/${isShared}`,
      // While that can't be told, an order says nothing of this change, which is made all the same.
      note: () => isInOrder(option.id).catch(() => true),
      send: () =>
        updateAccountBuckets(
          session.accountId,
          buildBalanceSharePayload(option, session, selectedMsisdn),
        ),
      // An order carries it out, and the line shows it only then. One that was there before may want
      // the opposite.
      look: async (wasInOrder) => {
        // Gives true or undefined, never false, as not finding the change doesn't prove that it
        // failed. An order that is open now but wasn't before gives true; one that was open before
        // gives undefined. With wasInOrder true because the question failed, an open order proves
        // nothing either.
        if (await isInOrder(option.id)) return !wasInOrder || undefined;
        const lines = await loadOptionsByLine(session);
        const line = lines.find(({ subscriptionMsisdn }) => subscriptionMsisdn === selectedMsisdn);
        // Stays undefined when the line or the balance is gone, which equals neither wanted state
        // and so confirms nothing.
        const isActive = line?.options.find((stored) => stored.id === option.id)?.isActive;
        return isActive === isShared || undefined;
      },
    });
    // With a refusal, the order that is on its way may be somebody else's.
    if (result.outcome === 'done' && !result.refusal) {
      finish(RequestStatusEnum.Success);
      setActionFeedback({
        shouldShowFeedback: true,
        type: ActionFeedbackTypeEnum.SUCCESS,
        dismissAction: reload,
      });
      return false;
    }
    finish(RequestStatusEnum.Error);
    // Only this refusal gets a feedback of its own; after other failures the error shows on the
    // switch alone.
    if (result.refusal?.errorCode === SHARING_REFUSED)
      setActionFeedback({ shouldShowFeedback: true, type: ActionFeedbackTypeEnum.ERROR });
    return true;
  };

  return {
    /** The balances of the selected line; none for who is no admin. */
    availableOptions,
    hasError: optionsByLine.hasFailed,
    isUpdateInProgress: availableOptions.some(
      ({ status }) => status === RequestStatusEnum.InProgress,
    ),
    reload,
    selectedMsisdn,
    changeSelectedMsisdn: (msisdn: string) => {
      if (msisdn) setSelectedMsisdn(msisdn);
    },

    /** Says whether it has failed. */
    async onToggleClick(id: ManageBalanceOptionsId) {
      // An id that isn't in the list sends nothing and gives false, so it doesn't count as failed.
      // The key joins line and balance, so a second press on the same switch is held back.
      const option = availableOptions.find((available) => available.id === id);
      return option !== undefined && oneAtATime(() => toggle(option), `${selectedMsisdn}/${id}`);
    },

    actionFeedback,
    // A closed error takes the failed press away, and the switch shows its loaded status again.
    // After a success the press is removed by the reload, which the caller has to hand back as
    // dismissAction.
    closeFeedback(dismissAction?: () => void) {
      if (actionFeedback?.type === ActionFeedbackTypeEnum.ERROR) setChange(undefined);
      setActionFeedback(undefined);
      dismissAction?.();
    },
  };
}
