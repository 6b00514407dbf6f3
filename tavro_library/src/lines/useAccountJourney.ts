import { AnalyticsEventNamesEnum } from '../foundation/analytics/eventNames';
import { useAnalytics } from '../foundation/analytics/useAnalytics';
import { requestAccountTransfer, submitAccountTransferOtp } from '../foundation/calls/account';
import { generateUserOtp, promoteToAdmin, submitUserOtp } from '../foundation/calls/user';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import type { ChangeOutcome } from '../foundation/requests/carryOut';
import { type StartLoad, useNewest } from '../foundation/newest';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { refreshLines } from '../foundation/session/refreshLines';
import { renewSession } from '../foundation/session/renewSession';
import { useSession } from '../foundation/session/sessionContext';
import { getSession, markAsAdmin } from '../foundation/session/sessionStore';
import { useIsCustomerOpen } from '../foundation/session/useIsCustomerOpen';
import type { AccountSubscription } from '../foundation/session/userSession';
import { useLiveState } from '../foundation/useLiveState';
import {
  ManageAccountEnum,
  ManageAccountErrorCodeEnum,
  TransferAccountTargetTypeEnum,
} from '../foundation/values/accounts';
import { useAgentSession } from '../foundation/session/agentSession';
import { changeAccount, findAccountChange } from './changeAccount';
import { checkoutCartWithoutPayment } from '../checkout/checkoutCartWithoutPayment';
import { findManageAccountErrorCode } from './findManageAccountErrorCode';
import { isFreeOfOrders } from './isFreeOfOrders';
import { buildRemoveSubscriptionCart } from './lineCarts';
import {
  createJourney,
  findSuccessors,
  type JourneyStep,
  type ManageAccountJourney,
  mapSteps,
} from './manageAccountJourney';
import { buildManageNumberOtpRequest } from './manageNumberOtp';

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;
const { REMOVE_NUMBER, MOVE_NUMBER, TRANSFER_NUMBER } = ManageAccountEnum;

const events: Partial<Record<ManageAccountEnum, AnalyticsEventNamesEnum>> = {
  [REMOVE_NUMBER]: AnalyticsEventNamesEnum.REMOVED_NUMBER_FROM_ACCOUNT,
  [MOVE_NUMBER]: AnalyticsEventNamesEnum.MOVED_NUMBER_FROM_ACCOUNT,
  [TRANSFER_NUMBER]: AnalyticsEventNamesEnum.TRANSFERRED_NUMBER_FROM_ACCOUNT,
};

/** With these another try can only go well with another number. */
const WRONG_DESTINATIONS: readonly (ManageAccountErrorCodeEnum | undefined)[] = [
  ManageAccountErrorCodeEnum.INVALID_TAVRO_NUMBER,
  ManageAccountErrorCodeEnum.DESTINATION_SAME_ACCOUNT,
  ManageAccountErrorCodeEnum.MAX_SUBSCRIPTIONS_REACHED,
];

/** Whether the step takes the line out of the account; the others only lead there. */
const isChange = (step: JourneyStep, action: ManageAccountEnum | undefined) =>
  step === 'removeFromAccount' ||
  step === 'transferToAccount' ||
  (step === 'confirmOtp' && action === MOVE_NUMBER);

/** In the session of this moment, which a step may have waited for. */
export const findLine = (msisdn: string | undefined) =>
  getSession().accountSubscriptions.find((line) => line.msisdn === msisdn);

const getRefusal = (result?: ChangeOutcome<unknown>) =>
  result?.outcome === 'notDone' ? result.refusal : undefined;

/** The account has lost a line, or its user another account: what the session says is out of date. */
const renewLines = (msisdn: string | undefined) =>
  msisdn === getSession().msisdn ? renewSession() : refreshLines().catch(() => {});

/** What a step has found out; one that rejects has failed. */
type StepResult = Partial<ManageAccountJourney> & { hasFailed?: boolean };

/** Takes a line out of the account, step by step; only what the user says comes from the screen. */
export function useAccountJourney({
  language,
  showOtpCallback,
  onChangeFailed,
}: {
  language: string;
  /** Opens the code entry; closes it when called with true. */
  showOtpCallback: (isClosed?: boolean) => void;
  /** The line may still be in the account. */
  onChangeFailed: (action: ManageAccountEnum, line: AccountSubscription) => void;
}) {
  const {
    enableSimTerminationAlternateContact,
    enableSSOIDIntegrations,
    enableOfferInstanceIdForDeleteSubscription,
    enableCCPTransferOtpSupression,
  } = useFeatureTogglesContext();
  const { isAgentAuthenticated } = useAgentSession();
  const { logEvent } = useAnalytics();
  // An agent's next customer has lines of their own.
  const customer = useSession().session.msisdn || undefined;
  const isCustomerOpen = useIsCustomerOpen();
  const { state: journey, getState, change } = useLiveState(createJourney, customer);
  /** A new code makes the answer to the one before late. */
  const startCode = useNewest(customer);

  const setSteps = (steps: Partial<ManageAccountJourney['steps']>) =>
    change({ steps: { ...getState().steps, ...steps } });

  /**
   * Whatever was to become of the line, somebody else may have been quicker. Also brings up to date
   * who is an admin: of a new one the answer may be all that was lost.
   */
  const findLeftLine = async (): Promise<StepResult | undefined> => {
    const { flowType: id, line, accountId } = getState();
    if (!id || !line) return undefined;
    await renewLines(line.msisdn);
    const isThere = findLine(line.msisdn) && getSession().accountId === accountId;
    return isThere ? undefined : { success: { id, line, hasOnlyLeft: true } };
  };

  /**
   * Says whether it went well. A second press does nothing, and what becomes of the step is no
   * matter of a journey that began since, nor of another customer's, nor once what `start` gives says
   * that it is late.
   */
  const takeStep = async (
    step: JourneyStep,
    work: () => Promise<StepResult>,
    start: StartLoad = () => () => true,
  ) => {
    const { key, steps } = getState();
    if (steps[step] === InProgress) return false;
    const isAwaited = start();
    setSteps({ [step]: InProgress });
    change({ isUnclear: false });
    const { hasFailed = false, ...found } = await work().catch((): StepResult => ({
      hasFailed: true,
    }));
    const isLeft = () => getState().key !== key || !isCustomerOpen() || !isAwaited();
    const isUnexplained = hasFailed && !found.isUnclear && !found.errorCode && !found.codeError;
    const left = isUnexplained && !isLeft() ? await findLeftLine() : undefined;
    if (isLeft()) return false;
    change({ ...found, ...left });
    setSteps({ [step]: hasFailed && !left ? Failed : Success });
    const { flowType, line } = getState();
    if (hasFailed && !left && flowType && line && isChange(step, flowType))
      onChangeFailed(flowType, line);
    return !hasFailed;
  };

  const finish = (id: ManageAccountEnum, line: AccountSubscription): StepResult => {
    const event = events[id];
    if (event) logEvent(event, { user_id: line.id, account_name: getState().accountId });
    return { success: { id, line } };
  };

  /** Of a move to another account. The session follows at once, however the result is left. */
  const settleMove = (
    id: ManageAccountEnum,
    line: AccountSubscription,
    result?: ChangeOutcome<unknown>,
  ): StepResult => {
    if (result?.outcome !== 'done')
      return { hasFailed: true, isUnclear: result?.outcome === 'unknown' };
    void renewLines(line.msisdn);
    return result.refusal ? { success: { id, line, hasOnlyLeft: true } } : finish(id, line);
  };

  const requestCode = async () => {
    startCode();
    setSteps({ confirmOtp: Waiting });
    const isSent = await takeStep('initiateOtp', async () => {
      const { line = raise(), flowType, contactToSendOTP } = getState();
      const request = buildManageNumberOtpRequest({
        msisdn: line.msisdn,
        language,
        isTermination: flowType === REMOVE_NUMBER,
        contact: contactToSendOTP,
      });
      const { otpTransactionId } = await requireAnswer(generateUserOtp(request ?? raise()));
      return { otpTransactionId };
    });
    if (isSent) showOtpCallback();
  };

  const promote = async (newAdmin: string) => {
    const { msisdn, SSOId, isAdmin } = findLine(newAdmin) ?? raise();
    if (isAdmin) return;
    const userId = (enableSSOIDIntegrations ? SSOId : msisdn) || raise();
    await requireAnswer(promoteToAdmin(userId, getSession().requestsToken));
    markAsAdmin(newAdmin);
  };

  const removeLine = (alternateContact: string) =>
    takeStep('removeFromAccount', async () => {
      const { line = raise(), newAdmin, unclearCartId } = getState();
      change({ alternateContact });
      // Not before it is sure that the line goes: else somebody else would be left in charge of it.
      if (newAdmin && !unclearCartId) await promote(newAdmin);
      if (!isCustomerOpen()) raise();
      // Gone from the session, it may be by the try before.
      const subscriptionToRemove = findLine(line.msisdn) ?? (unclearCartId ? line : raise());
      const cart = buildRemoveSubscriptionCart({
        subscriptionToRemove,
        alternateNumber: alternateContact,
        session: getSession(),
        offerInstanceEnabled: enableOfferInstanceIdForDeleteSubscription,
      });
      const outcome = await checkoutCartWithoutPayment(cart, getSession(), language, {
        change: { of: `line/${line.msisdn}`, wish: `removed/${alternateContact}` },
      });
      const hasFailed = outcome.status === ResponseStatusEnum.ERROR;
      if (!hasFailed && line.msisdn !== getSession().msisdn) await refreshLines().catch(() => {});
      return hasFailed
        ? { hasFailed, unclearCartId: outcome.unclearCartId, isUnclear: outcome.isUnclear }
        : finish(REMOVE_NUMBER, line);
    });

  /** For who needs no code, the line may have moved by the time the answer comes, or is lost. */
  const moveAsAgent = async (
    line: AccountSubscription,
    send: () => ReturnType<typeof requestAccountTransfer>,
  ): Promise<StepResult> => {
    const { msisdn } = line;
    const { accountId, destinationNumber: destination } = getState();
    const result = await changeAccount({ msisdn, accountId, destination }, send);
    if (result.outcome !== 'done') {
      const errorCode = findManageAccountErrorCode(getRefusal(result)?.errorCode);
      return { hasFailed: true, isUnclear: result.outcome === 'unknown', errorCode };
    }
    const { otp, shoppingCartId } = result.data === true ? {} : result.data;
    if (otp && shoppingCartId) return { otpTransactionId: otp.transactionId, shoppingCartId };
    if (otp || shoppingCartId) return { hasFailed: true };
    void renewLines(msisdn);
    return { success: { id: MOVE_NUMBER, line, hasOnlyLeft: result.refusal !== undefined } };
  };

  const requestMove = async () => {
    change({ isChoosingDestination: false, errorCode: undefined });
    const isRequested = await takeStep('moveToAccount', async () => {
      const { line = raise(), destinationNumber: phoneNumber = raise(), newAdmin } = getState();
      const target = { accountType: TransferAccountTargetTypeEnum.EXISTING, phoneNumber } as const;
      const send = () => requestAccountTransfer(line.msisdn, target, newAdmin);
      if (isAgentAuthenticated && enableCCPTransferOtpSupression) return moveAsAgent(line, send);
      const response = await send();
      if (response.status === ResponseStatusEnum.ERROR) {
        const errorCode = findManageAccountErrorCode(response.error.errorCode);
        return { hasFailed: true, errorCode };
      }
      const { otp, shoppingCartId } = response.data;
      return otp && shoppingCartId
        ? { otpTransactionId: otp.transactionId, shoppingCartId }
        : { hasFailed: true };
    });
    if (!isRequested || getState().success) return;
    setSteps({ initiateOtp: Success, confirmOtp: Waiting });
    showOtpCallback();
  };

  const transferLine = async () => {
    change({ errorCode: undefined });
    await takeStep('transferToAccount', async () => {
      const { line = raise(), accountId, newAdmin } = getState();
      const { msisdn } = line;
      const target = { accountType: TransferAccountTargetTypeEnum.NEW } as const;
      const result = await changeAccount({ msisdn, accountId }, () =>
        requestAccountTransfer(msisdn, target, newAdmin),
      );
      const errorCode = findManageAccountErrorCode(getRefusal(result)?.errorCode);
      return { ...settleMove(TRANSFER_NUMBER, line, result), errorCode };
    });
  };

  /** Goes on once the account keeps an admin. */
  const runAction = async () => {
    setSteps({ roles: Success });
    const { flowType } = getState();
    if (flowType === MOVE_NUMBER) change({ isChoosingDestination: true });
    if (flowType === TRANSFER_NUMBER) await transferLine();
    if (flowType !== REMOVE_NUMBER) return;
    if (enableSimTerminationAlternateContact) change({ isAskingForContact: true });
    else await removeLine('');
  };

  const checkAdmin = async () => {
    const msisdn = getState().line?.msisdn;
    const isThere = await takeStep('roles', async () => ({ hasFailed: !findLine(msisdn) }));
    if (!isThere) return;
    setSteps({ roles: Waiting });
    const isAdminMissing = findSuccessors(getSession().accountSubscriptions, msisdn).length > 0;
    if (isAdminMissing) change({ isChoosingAdmin: true });
    else await runAction();
  };

  const checkOrders = async () => {
    const isChecked = await takeStep('orders', async () => ({
      pendingOrders: !(await isFreeOfOrders(getState().line?.msisdn ?? raise())),
    }));
    if (isChecked && !getState().pendingOrders) await checkAdmin();
  };

  const submitRemovalCode = async (otp: string) => {
    const checkCode = async () => {
      const { otpTransactionId } = getState();
      const response = await submitUserOtp({ otp, otpTransactionId });
      return response.status === ResponseStatusEnum.ERROR
        ? { hasFailed: true, codeError: response.error }
        : {};
    };
    const isRight = await takeStep('confirmOtp', checkCode, startCode);
    if (!isRight) return;
    showOtpCallback(true);
    await checkOrders();
  };

  const submitMoveCode = async (otp: string) => {
    const isMoved = await takeStep('confirmOtp', async () => {
      const { line = raise(), accountId, otpTransactionId, shoppingCartId } = getState();
      const { msisdn } = line;
      const { destinationNumber: destination } = getState();
      const result = await changeAccount({ msisdn, accountId, destination }, () =>
        submitAccountTransferOtp(otp, otpTransactionId, shoppingCartId),
      );
      const codeError = getRefusal(result);
      return { ...settleMove(MOVE_NUMBER, line, result), codeError };
    });
    const { isUnclear } = getState();
    if (isMoved || isUnclear) showOtpCallback(true);
    // No code is wanted before it is known whether the line has moved.
    if (isUnclear) setSteps({ confirmOtp: Waiting, moveToAccount: Failed });
  };

  const findMove = async () => {
    const isFound = await takeStep('moveToAccount', async () => {
      const { line = raise(), accountId, destinationNumber: destination } = getState();
      const result = await findAccountChange({ msisdn: line.msisdn, accountId, destination });
      return result?.outcome === 'notDone' ? {} : settleMove(MOVE_NUMBER, line, result);
    });
    if (isFound && !getState().success) await requestMove();
  };

  /** In place of the journey before. */
  const begin = (start: Partial<ManageAccountJourney> = {}) => {
    const { isUnclear, line } = getState();
    if (isUnclear) void renewLines(line?.msisdn);
    showOtpCallback(true);
    change({ ...createJourney(), accountId: getSession().accountId, ...start });
  };

  return {
    journey,
    change,
    requestCode,
    removeLine,
    checkAdmin,

    begin,

    /** Goes on from a question, once. */
    async confirm(
      confirmation: ManageAccountJourney['confirmation'],
      goOn: () => Promise<unknown>,
    ) {
      if (getState().confirmation !== confirmation) return;
      change({ confirmation: undefined });
      await goOn();
    },

    async appointAdmin(newAdmin: string) {
      change({ newAdmin });
      await runAction();
    },

    async chooseDestination(destinationNumber: string) {
      change({ destinationNumber });
      await requestMove();
    },

    async submitCode(code: string) {
      if (getState().flowType === REMOVE_NUMBER) await submitRemovalCode(code);
      if (getState().flowType === MOVE_NUMBER) await submitMoveCode(code);
    },

    /** Who closes the code entry goes no further, unless the code has set off with the line's move. */
    closeCode() {
      const { flowType, steps } = getState();
      if (flowType === MOVE_NUMBER && steps.confirmOtp === InProgress) showOtpCallback(true);
      else begin();
    },

    async resendCode() {
      if (getState().flowType === REMOVE_NUMBER) await requestCode();
      if (getState().flowType !== MOVE_NUMBER) return;
      showOtpCallback(true);
      await requestMove();
    },

    /** Takes the step once more that has failed. */
    async retry() {
      const current = getState();
      const hasFailed = mapSteps(current, Failed);
      const isSettled = !current.isUnclear && !current.unclearCartId;
      // Who was to take over has left, too.
      if (isSettled && current.newAdmin && !findLine(current.newAdmin)) {
        change({ newAdmin: undefined, isAskingForContact: false });
        setSteps({
          removeFromAccount: Waiting,
          transferToAccount: Waiting,
          moveToAccount: Waiting,
        });
        await checkAdmin();
      } else if (hasFailed.initiateOtp) await requestCode();
      else if (hasFailed.orders) await checkOrders();
      else if (hasFailed.removeFromAccount) await removeLine(current.alternateContact);
      else if (hasFailed.roles) await checkAdmin();
      else if (hasFailed.transferToAccount) await transferLine();
      else if (hasFailed.moveToAccount && current.isUnclear) await findMove();
      else if (hasFailed.moveToAccount && WRONG_DESTINATIONS.includes(current.errorCode)) {
        setSteps({ moveToAccount: Waiting });
        change({ isChoosingDestination: true, errorCode: undefined });
      } else if (hasFailed.moveToAccount) await requestMove();
    },
  };
}
