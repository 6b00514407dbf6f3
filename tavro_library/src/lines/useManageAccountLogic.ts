import { AnalyticsEventNamesEnum } from '../foundation/analytics/eventNames';
import { useAnalytics } from '../foundation/analytics/useAnalytics';
import { requestAccountTransfer, submitAccountTransferOtp } from '../foundation/calls/account';
import { generateUserOtp, promoteToAdmin, submitUserOtp } from '../foundation/calls/user';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { type ApiError, ResponseStatusEnum } from '../foundation/requests/apiResponse';
import type { ChangeOutcome } from '../foundation/requests/carryOut';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { ErrorCodeEnum, RequestStatusEnum } from '../foundation/requests/requestValues';
import { toOtpErrorNotice } from '../foundation/session/otpErrors';
import { getSession } from '../foundation/session/sessionStore';
import { useRefreshToken } from '../foundation/session/useRefreshToken';
import { useSessionOperations } from '../foundation/session/useSessionOperations';
import type { AccountSubscription } from '../foundation/session/userSession';
import { useLiveState } from '../foundation/useLiveState';
import {
  ManageAccountEnum,
  ManageAccountErrorCodeEnum,
  TransferAccountTargetTypeEnum,
} from '../foundation/values/accounts';
import { useAgentSessionOperations } from '../portals/agentSession';
import { changeAccount } from './changeAccount';
import { checkoutCartWithoutPayment } from './checkoutCartWithoutPayment';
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
import { buildManageAccountConfirmation, buildManageAccountSuccess } from './manageAccountTexts';
import { buildManageNumberOtpRequest, type CustomerContact } from './manageNumberOtp';
import { getNumberActionLabel, getNumberActionOwnRoleDescription } from './numberActions';
import { useManageAccountNumbers } from './useManageAccountNumbers';

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;
const { REMOVE_NUMBER, MOVE_NUMBER, TRANSFER_NUMBER, MORE_OPTIONS, CHANGE_ROLE_ADMIN } =
  ManageAccountEnum;

const events: Partial<Record<ManageAccountEnum, AnalyticsEventNamesEnum>> = {
  [REMOVE_NUMBER]: AnalyticsEventNamesEnum.REMOVED_NUMBER_FROM_ACCOUNT,
  [MOVE_NUMBER]: AnalyticsEventNamesEnum.MOVED_NUMBER_FROM_ACCOUNT,
  [TRANSFER_NUMBER]: AnalyticsEventNamesEnum.TRANSFERRED_NUMBER_FROM_ACCOUNT,
};

/** With these another try can only go well with another number. */
const WRONG_DESTINATIONS: readonly (ManageAccountErrorCodeEnum | undefined)[] = [
  ManageAccountErrorCodeEnum.INVALID_TAVRO_NUMBER,
  ManageAccountErrorCodeEnum.DESTINATION_SAME_ACCOUNT,
];

const findLine = (msisdn: string | undefined) =>
  getSession().accountSubscriptions.find((line) => line.msisdn === msisdn);

const getRefusal = (result: ChangeOutcome<unknown>) =>
  result.outcome === 'notDone' ? result.refusal : undefined;

/** Nothing for a code that is just wrong. */
function getCodeErrorMessage(error: ApiError | undefined, translate: Translate) {
  if (error?.errorReference) return toOtpErrorNotice(error).description;
  const isUnanswered = !error || error.errorCode === ErrorCodeEnum.UNEXPECTED_ERROR;
  return isUnanswered ? translate('manage.account.error.message') : undefined;
}

/** What a step has found out; one that rejects has failed. */
type StepResult = Partial<ManageAccountJourney> & { hasFailed?: boolean };

interface ManageAccountOptions extends LoadingCallbacks {
  language: string;
  translator: Translate;
  /** Opens the code entry; closes it when called with true. */
  showOtpCallback: (isClosed?: boolean) => void;
  /** The session knows of the change. */
  onRefreshTokenFinish: () => void;
  navigateToMoreOptionsCallback: (msisdn: string) => void;
  /** A care agent ends the line in another way. */
  onTerminateAsAgent?: (line: AccountSubscription, contact?: CustomerContact) => void;
}

/** Shows an admin the lines of the account, and takes one at a time out of it. */
export function useManageAccountLogic({
  language,
  translator,
  showOtpCallback,
  onLoadingStart,
  onLoadingDone,
  onRefreshTokenFinish,
  navigateToMoreOptionsCallback,
  onTerminateAsAgent,
}: ManageAccountOptions) {
  const { session, refreshSessionSubscriptions, clearUserSession } = useSessionOperations();
  const {
    enableSimTerminationAlternateContact,
    enableSSOIDIntegrations,
    enableOfferInstanceIdForDeleteSubscription,
    enableCCPTransferOtpSupression,
    isTvr1632Enabled,
  } = useFeatureTogglesContext();
  const { isAgentAuthenticated } = useAgentSessionOperations().agentSession;
  const isAgentRemoval = isAgentAuthenticated && isTvr1632Enabled;
  const { logEvent } = useAnalytics();
  const { refreshToken } = useRefreshToken({
    onLoadingStart,
    onLoadingDone,
    onFinish: onRefreshTokenFinish,
    onUnchanged: onRefreshTokenFinish,
  });
  const { state: journey, getState, change } = useLiveState(createJourney);
  const { flowType, line, destinationNumber } = journey;

  const setSteps = (steps: Partial<ManageAccountJourney['steps']>) =>
    change({ steps: { ...getState().steps, ...steps } });

  /** Says whether it went well. What becomes of it is no matter of a journey that began since. */
  const takeStep = async (step: JourneyStep, work: () => Promise<StepResult>) => {
    const { key } = getState();
    setSteps({ [step]: InProgress });
    const { hasFailed = false, ...found } = await work().catch(() => ({ hasFailed: true }));
    if (getState().key !== key) return false;
    change(found);
    setSteps({ [step]: hasFailed ? Failed : Success });
    return !hasFailed;
  };

  const begin = (start: Partial<ManageAccountJourney> = {}) => {
    showOtpCallback(true);
    change({ ...createJourney(), ...start });
  };
  const resetState = () => begin();

  const finish = (id: ManageAccountEnum, changed: AccountSubscription): StepResult => {
    const event = events[id];
    if (event) logEvent(event, { user_id: changed.id, account_name: changed.msisdn });
    return { success: { id, line: changed } };
  };

  const requestCode = async () => {
    setSteps({ confirmOtp: Waiting });
    const isSent = await takeStep('initiateOtp', async () => {
      const current = getState();
      const request = buildManageNumberOtpRequest({
        msisdn: current.line?.msisdn ?? raise(),
        language,
        isTermination: current.flowType === REMOVE_NUMBER,
        contact: current.contactToSendOTP,
      });
      const { otpTransactionId } = await requireAnswer(generateUserOtp(request ?? raise()));
      return { otpTransactionId };
    });
    if (isSent) showOtpCallback();
  };

  const removeLine = async (alternateContact: string) => {
    if (getState().steps.removeFromAccount === InProgress) return;
    change({ alternateContact });
    await takeStep('removeFromAccount', async () => {
      const { line: removed = raise(), unclearCartId } = getState();
      // Gone from the session, it may be by the try before.
      const subscriptionToRemove = findLine(removed.msisdn) ?? (unclearCartId ? removed : raise());
      const cart = buildRemoveSubscriptionCart({
        subscriptionToRemove,
        alternateNumber: alternateContact,
        session: getSession(),
        offerInstanceEnabled: enableOfferInstanceIdForDeleteSubscription,
      });
      const outcome = await checkoutCartWithoutPayment(cart, getSession(), language, {
        unclearCartId,
      });
      const hasFailed = outcome.status === ResponseStatusEnum.ERROR;
      if (hasFailed || removed.msisdn !== getSession().msisdn) await refreshSessionSubscriptions();
      return hasFailed
        ? { hasFailed, unclearCartId: outcome.unclearCartId }
        : finish(REMOVE_NUMBER, removed);
    });
  };

  const requestMove = async () => {
    change({ isChoosingDestination: false, errorCode: undefined });
    const isRequested = await takeStep('moveToAccount', async () => {
      const {
        line: moved = raise(),
        destinationNumber: phoneNumber = raise(),
        newAdmin,
      } = getState();
      const response = await requestAccountTransfer(
        moved.msisdn,
        { accountType: TransferAccountTargetTypeEnum.EXISTING, phoneNumber },
        newAdmin,
      );
      if (response.status === ResponseStatusEnum.ERROR) {
        const errorCode = findManageAccountErrorCode(response.error.errorCode);
        return { hasFailed: true, errorCode };
      }
      const { otp, shoppingCartId } = response.data;
      if (otp && shoppingCartId) return { otpTransactionId: otp.transactionId, shoppingCartId };
      const needsNoCode = isAgentAuthenticated && enableCCPTransferOtpSupression;
      return needsNoCode && !otp && !shoppingCartId
        ? { success: { id: MOVE_NUMBER, line: moved } }
        : { hasFailed: true };
    });
    if (!isRequested || getState().success) return;
    setSteps({ initiateOtp: Success, confirmOtp: Waiting });
    showOtpCallback();
  };

  const transferLine = async () => {
    change({ errorCode: undefined });
    await takeStep('transferToAccount', async () => {
      const { line: transferred = raise(), newAdmin } = getState();
      const result = await changeAccount(transferred.msisdn, () =>
        requestAccountTransfer(
          transferred.msisdn,
          { accountType: TransferAccountTargetTypeEnum.NEW },
          newAdmin,
        ),
      );
      if (result.outcome === 'done') return finish(TRANSFER_NUMBER, transferred);
      const errorCode = findManageAccountErrorCode(getRefusal(result)?.errorCode);
      return { hasFailed: true, errorCode };
    });
  };

  /** Goes on once the account keeps an admin. */
  const runAction = async () => {
    setSteps({ roles: Success });
    const action = getState().flowType;
    if (action === MOVE_NUMBER) change({ isChoosingDestination: true });
    if (action === TRANSFER_NUMBER) await transferLine();
    if (action !== REMOVE_NUMBER) return;
    if (enableSimTerminationAlternateContact) change({ isAskingForContact: true });
    else await removeLine('');
  };

  const checkAdmin = async () => {
    const msisdn = getState().line?.msisdn;
    if (!findLine(msisdn)) {
      setSteps({ roles: Failed });
      return;
    }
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

  const promoteNewAdmin = () =>
    takeStep('roles', async () => {
      const { msisdn, SSOId } = findLine(getState().newAdmin) ?? raise();
      const { requestsToken } = getSession();
      const userId = enableSSOIDIntegrations ? SSOId : msisdn;
      if (!userId || !requestsToken.token) return { hasFailed: true };
      await requireAnswer(promoteToAdmin(userId, requestsToken));
      return {};
    });

  const submitRemovalCode = async (otp: string) => {
    const isRight = await takeStep('confirmOtp', async () => {
      const { otpTransactionId } = getState();
      const response = await submitUserOtp({ otp, otpTransactionId });
      return response.status === ResponseStatusEnum.ERROR
        ? { hasFailed: true, codeError: response.error }
        : {};
    });
    if (!isRight) return;
    showOtpCallback(true);
    await checkOrders();
  };

  const submitMoveCode = async (otp: string) => {
    const isMoved = await takeStep('confirmOtp', async () => {
      const { line: moved = raise(), otpTransactionId, shoppingCartId } = getState();
      const result = await changeAccount(moved.msisdn, () =>
        submitAccountTransferOtp(otp, otpTransactionId, shoppingCartId),
      );
      if (result.outcome === 'done') return finish(MOVE_NUMBER, moved);
      return { hasFailed: true, codeError: getRefusal(result) };
    });
    if (isMoved) showOtpCallback(true);
  };

  /** Starts the journey of a line in place of the one before. */
  const manageNumberInAccount = (
    msisdn: string,
    action: ManageAccountEnum,
    contact?: CustomerContact,
  ) => {
    const chosen = findLine(msisdn);
    if (!chosen) return;
    if (action === MORE_OPTIONS) {
      resetState();
      navigateToMoreOptionsCallback(msisdn);
      return;
    }
    const start = { line: chosen, flowType: action, contactToSendOTP: contact };
    const isAskedFirst =
      action !== REMOVE_NUMBER || !enableSimTerminationAlternateContact || isAgentRemoval;
    if (isAskedFirst && !contact) {
      begin({ ...start, confirmation: { id: action, line: chosen } });
      return;
    }
    begin(start);
    if (contact && isAgentRemoval) onTerminateAsAgent?.(chosen, contact);
    void requestCode();
  };

  const confirmAnd = (goOn: () => Promise<unknown>) => () => {
    change({ confirmation: undefined });
    void goOn();
  };

  const { confirmation, success } = journey;
  const requestConfirmation =
    confirmation &&
    buildManageAccountConfirmation({
      session,
      translator,
      confirmationId: confirmation.id,
      confirmationSubscription: confirmation.line,
      resetState,
      enableSimTerminationAlternateContact,
      isAgentRemoval,
      onConfirmRemoveNumber: isAgentRemoval
        ? () => onTerminateAsAgent?.(confirmation.line, journey.contactToSendOTP)
        : confirmAnd(requestCode),
      onConfirmMoveNumber: confirmAnd(checkAdmin),
      onConfirmTransferNumber: confirmAnd(checkAdmin),
      onConfirmChangeRole: confirmAnd(async () => {
        change({ newAdmin: confirmation.line.msisdn });
        // A line that moves takes the new admin's name along; one that ends does not.
        if (getState().flowType !== REMOVE_NUMBER || (await promoteNewAdmin())) await runAction();
      }),
    });

  const picker = line && {
    msisdn: line.msisdn,
    alias: line.alias,
    role: line.isAdmin ? translator('manage.account.number.role.admin') : undefined,
    title: translator('manage.account.tabs.numbers'),
    subtitle: getNumberActionLabel(flowType, translator),
    button: translator('modals.buttons.confirm'),
  };

  const hasError = mapSteps(journey, Failed);
  const { confirmOtp: _isCodeWrong, ...genericErrors } = hasError;
  const hasGenericError = Object.values(genericErrors).includes(true);
  const getErrorMessage = () =>
    journey.errorCode
      ? translator(`manage.account.error.${journey.errorCode}.coExistence`)
      : translator('manage.account.error.message');

  const loading = mapSteps(journey, InProgress);
  useLoadingCallbacks(Object.values(loading).includes(true), { onLoadingStart, onLoadingDone });

  return {
    ...useManageAccountNumbers(translator, manageNumberInAccount),
    manageNumberInAccount,

    requestConfirmation,
    /** The account needs another admin before this one's line can go. */
    requestChangeUserRoles:
      picker && journey.isChoosingAdmin
        ? {
            ...picker,
            description: getNumberActionOwnRoleDescription(flowType, translator),
            eligibleNumbers: findSuccessors(session.accountSubscriptions, line.msisdn),
            onSelectSubscription: (newAdmin: AccountSubscription) =>
              change({
                isChoosingAdmin: false,
                confirmation: { id: CHANGE_ROLE_ADMIN, line: newAdmin },
              }),
            onCancel: resetState,
          }
        : undefined,
    /** The account that the line moves to is told by one of its numbers. */
    requestNumberPicker:
      picker && journey.isChoosingDestination
        ? {
            ...picker,
            onChoose: (_msisdn: string, chosenNumber: string) => {
              change({ destinationNumber: chosenNumber });
              void requestMove();
            },
            onClose: resetState,
          }
        : undefined,
    alternateContactInformation: {
      isShowingAlternateContactModal: journey.isAskingForContact,
      alternateContact: journey.alternateContact,
      confirmationCallback: journey.isAskingForContact
        ? (contact: string) => void removeLine(contact)
        : undefined,
      resetContactInformation: () => change({ isAskingForContact: false, alternateContact: '' }),
    },
    successModal:
      success &&
      buildManageAccountSuccess({
        session,
        translator,
        successId: success.id,
        successSubscription: success.line,
        alternateContact: journey.alternateContact,
        clearUserSession,
        onCloseAction: () => {
          void refreshToken();
          resetState();
        },
      }),

    selectedNumber: line?.msisdn,
    destinationNumber,
    onSubmitOtp(code: string) {
      if (flowType === REMOVE_NUMBER) void submitRemovalCode(code);
      if (flowType === MOVE_NUMBER) void submitMoveCode(code);
    },
    onResendOtp() {
      if (flowType === REMOVE_NUMBER) void requestCode();
      if (flowType !== MOVE_NUMBER) return;
      showOtpCallback(true);
      void requestMove();
    },

    /** Says more than that the code is wrong. */
    codeErrorMessage: hasError.confirmOtp
      ? getCodeErrorMessage(journey.codeError, translator)
      : undefined,
    hasError: { ...hasError, pendingOrders: journey.pendingOrders },
    loading,
    hasGenericError,
    errorMessage: hasGenericError ? getErrorMessage() : undefined,
    /** Takes the step once more that has failed. */
    async reload() {
      if (hasError.initiateOtp) await requestCode();
      else if (hasError.orders) await checkOrders();
      else if (hasError.removeFromAccount) await removeLine(journey.alternateContact);
      else if (hasError.roles) await checkAdmin();
      else if (hasError.transferToAccount) await transferLine();
      else if (hasError.moveToAccount && WRONG_DESTINATIONS.includes(journey.errorCode)) {
        setSteps({ moveToAccount: Waiting });
        change({ isChoosingDestination: true, errorCode: undefined });
      } else if (hasError.moveToAccount) await requestMove();
    },
    resetState,
  };
}
