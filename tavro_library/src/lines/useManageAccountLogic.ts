/*
 * Runs the screen logic for taking a line out of an account, ending it or giving it another role.
 * The state lives in one journey from useAccountJourney: manageNumberInAccount starts it with
 * begin, the steps carry it on, and the questions, pickers, messages and result returned here are
 * worked out from its fields at each render. A press therefore changes the journey, and the next
 * render decides what is open. Calling begin without arguments clears it, which is how cancelling
 * and closing end up in the same place.
 */
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import type { ApiError } from '../foundation/requests/apiResponse';
import { ErrorCodeEnum, RequestStatusEnum } from '../foundation/requests/requestValues';
import { toOtpErrorNotice } from '../foundation/session/otpErrors';
import { useRefreshToken } from '../foundation/session/useRefreshToken';
import { useCurrentLines } from '../foundation/session/useCurrentLines';
import { useSession } from '../foundation/session/sessionContext';
import { getSession } from '../foundation/session/sessionStore';
import { signOut } from '../foundation/session/signOut';
import type { AccountSubscription } from '../foundation/session/userSession';
import { ManageAccountEnum } from '../foundation/values/accounts';
import { useAgentSession } from '../foundation/session/agentSession';
import { findSuccessors, mapSteps } from './manageAccountJourney';
import {
  buildManageAccountConfirmation,
  buildManageAccountSuccess,
  getLineName,
  isOnlyLine,
} from './manageAccountTexts';
import type { CustomerContact } from './manageNumberOtp';
import { getNumberActionLabel, getNumberActionOwnRoleDescription } from './numberActions';
import { findLine, useAccountJourney } from './useAccountJourney';
import { useManageAccountNumbers } from './useManageAccountNumbers';

const { REMOVE_NUMBER, MORE_OPTIONS, CHANGE_ROLE_ADMIN } = ManageAccountEnum;

/** Nothing for a code that is just wrong. */
function getCodeErrorMessage(error: ApiError | undefined, translate: Translate) {
  // The reference is looked at first, so an error that has one gets the text of its notice
  // whatever its error code is.
  if (error?.errorReference) return toOtpErrorNotice(error).description;
  // A missing error and UNEXPECTED_ERROR count as no real answer and get the general text. With
  // another code the result is undefined, and the code entry is left to say just that the code is
  // wrong.
  const isUnanswered = !error || error.errorCode === ErrorCodeEnum.UNEXPECTED_ERROR;
  return isUnanswered ? translate('manage.account.error.message') : undefined;
}

export interface ManageAccountOptions extends LoadingCallbacks {
  language: string;
  translator: Translate;
  /** Opens the code entry; closes it when called with true. */
  showOtpCallback: (isClosed?: boolean) => void;
  /** Hears what a line was to do and that it didn't, also when the screen has gone. */
  onChangeFailed?: (title: string, message: string) => void;
  /** The session knows of the change. */
  onRefreshTokenFinish: () => void;
  /**
   * Called once the journey has been cleared, with the number that was pressed.
   */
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
  onChangeFailed,
  onRefreshTokenFinish,
  navigateToMoreOptionsCallback,
  onTerminateAsAgent,
}: ManageAccountOptions) {
  const { session } = useSession();
  const { enableSimTerminationAlternateContact, isTvr1632Enabled } = useFeatureTogglesContext();
  const { isAgentAuthenticated } = useAgentSession();
  // Both are needed: with the toggle off, an agent goes through the same steps as a customer.
  const isAgentRemoval = isAgentAuthenticated && isTvr1632Enabled;
  useCurrentLines();
  // The same callback serves a finished and an unchanged refresh, so the caller can go on in both
  // cases.
  const { refreshToken } = useRefreshToken({
    onLoadingStart,
    onLoadingDone,
    onFinish: onRefreshTokenFinish,
    onUnchanged: onRefreshTokenFinish,
  });
  const { journey, begin, change, confirm, ...steps } = useAccountJourney({
    language,
    showOtpCallback,
    // Action and line come in as arguments and aren't read from the journey, which may already be
    // cleared or about another line by then.
    onChangeFailed: (action, line) =>
      onChangeFailed?.(
        getNumberActionLabel(action, translator),
        translator('manage.account.error.unconfirmed', { alias: getLineName(line) }),
      ),
  });
  const { flowType, line, confirmation, success, alternateContact } = journey;
  const resetState = () => begin();

  const manageNumberInAccount = (
    msisdn: string,
    action: ManageAccountEnum,
    contact?: CustomerContact,
  ) => {
    // A number that isn't found among the lines ends here without a message, and a journey under
    // way stays as it is.
    const chosen = findLine(msisdn);
    if (!chosen) return;
    // This action only leads to another screen. The journey is cleared first, so that no question
    // or picker is still open on the way back.
    if (action === MORE_OPTIONS) {
      resetState();
      navigateToMoreOptionsCallback(msisdn);
      return;
    }
    const start = { line: chosen, flowType: action, contactToSendOTP: contact };
    // What it means is said later, together with the question for a number to be reached by.
    const isAskedLater = action === REMOVE_NUMBER && enableSimTerminationAlternateContact;
    // Changing a role always asks first. Removing a line asks first while the alternate contact
    // toggle is off. With it on, a customer goes straight to the code, and an agent is asked only
    // if no contact was handed in.
    if (!isAskedLater || (isAgentRemoval && !contact)) {
      begin({ ...start, confirmation: { id: action, line: chosen } });
      return;
    }
    // The journey has to begin before a code is requested: requestCode takes no arguments, so line
    // and contact reach it through the journey.
    begin(start);
    if (isAgentRemoval) onTerminateAsAgent?.(chosen, contact);
    void steps.requestCode();
  };

  // Makes a press handler out of a step. The question shown in this render goes to confirm
  // together with the step, and nobody waits for the outcome, which shows in the journey.
  const confirmAnd = (goOn: () => Promise<unknown>) => () => void confirm(confirmation, goOn);
  // Stays undefined while nothing is to be confirmed. Moving and transferring both go on to
  // checkAdmin, while a change of role appoints the line named in the question, which need not be
  // the journey's own line.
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
        : confirmAnd(steps.requestCode),
      onConfirmMoveNumber: confirmAnd(steps.checkAdmin),
      onConfirmTransferNumber: confirmAnd(steps.checkAdmin),
      onConfirmChangeRole: confirmAnd(() => steps.appointAdmin(confirmation.line.msisdn)),
    });

  // What both pickers have in common. Without a line it is undefined, so neither picker can open,
  // and a line that is no admin gets no role text.
  const picker = line && {
    msisdn: line.msisdn,
    alias: line.alias,
    role: line.isAdmin ? translator('manage.account.number.role.admin') : undefined,
    title: translator('manage.account.tabs.numbers'),
    subtitle: getNumberActionLabel(flowType, translator),
    button: translator('modals.buttons.confirm'),
  };

  // A refused code is kept apart because the code entry reports it. If confirmOtp alone has
  // failed, hasGenericError is false and errorMessage undefined, though hasError.confirmOtp is
  // still true.
  const hasError = mapSteps(journey, RequestStatusEnum.Error);
  const { confirmOtp: isCodeRefused, ...genericErrors } = hasError;
  const hasGenericError = Object.values(genericErrors).includes(true);
  const getErrorMessage = () => {
    if (journey.isUnclear) return translator('manage.account.error.unclear');
    if (journey.errorCode)
      return translator(`manage.account.error.${journey.errorCode}.coExistence`);
    // A removal can fail after the new admin has been appointed. If that line is already an admin
    // in the session, the message says so by name, as this part did go through.
    const newAdmin = findLine(journey.newAdmin);
    return flowType === REMOVE_NUMBER && newAdmin?.isAdmin
      ? translator('manage.account.error.remove.newAdmin', { alias: getLineName(newAdmin) })
      : translator('manage.account.error.message');
  };

  // One step in progress is enough to count as loading.
  const loading = mapSteps(journey, RequestStatusEnum.InProgress);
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
            // Picking a successor appoints nobody yet. One change closes the list and opens the
            // question, whose line is the new admin, while the journey's line is still the one to
            // go.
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
            /** One that won't do. */
            destinationNumber: journey.destinationNumber,
            // The first argument isn't needed, since the journey knows which line is to move.
            onChoose: (_msisdn: string, destinationNumber: string) =>
              void steps.chooseDestination(destinationNumber),
            onClose: resetState,
          }
        : undefined,
    alternateContactInformation: {
      isShowingAlternateContactModal: journey.isAskingForContact,
      alternateContact,
      /** What is left in the account goes with the line. */
      isOnlyLine: isOnlyLine(session),
      confirmationCallback: journey.isAskingForContact
        ? (contact: string) => void steps.removeLine(contact)
        : undefined,
      // Empties the contact as well as closing the question, so that an abandoned entry doesn't
      // turn up in the result.
      resetContactInformation: () => change({ isAskingForContact: false, alternateContact: '' }),
    },
    successModal:
      success &&
      buildManageAccountSuccess({
        session,
        translator,
        successId: success.id,
        hasOnlyLeft: success.hasOnlyLeft,
        successSubscription: success.line,
        alternateContact,
        clearUserSession: signOut,
        // The refresh is started but not waited for, so the result closes at once.
        onCloseAction: () => {
          void refreshToken();
          resetState();
        },
      }),
    /** For a page that is left while it shows the result, without a press on its button. */
    leaveResult: () => {
      // Without a result there is nothing to do, so a page may call this whenever it is left.
      if (!success) return;
      const { id, line: gone, hasOnlyLeft } = success;
      // The session is read from the store at the moment of leaving. Users who removed their own
      // number are signed out, unless hasOnlyLeft is set; after another line's removal or a change
      // of role, the journey is just cleared.
      const isUserGone =
        id === REMOVE_NUMBER && gone.msisdn === getSession().msisdn && !hasOnlyLeft;
      if (isUserGone) signOut();
      else resetState();
    },

    selectedNumber: line?.msisdn,
    destinationNumber: journey.destinationNumber,
    onSubmitOtp: (code: string) => void steps.submitCode(code),
    onCloseOtp: steps.closeCode,
    onResendOtp: () => void steps.resendCode(),
    /** Says more than that the code is wrong. */
    codeErrorMessage: isCodeRefused
      ? getCodeErrorMessage(journey.codeError, translator)
      : undefined,

    hasError: { ...hasError, pendingOrders: journey.pendingOrders },
    loading,
    hasGenericError,
    errorMessage: hasGenericError ? getErrorMessage() : undefined,
    /** Takes the step once more that has failed. */
    reload: () => void steps.retry(),
    resetState,
  };
}
