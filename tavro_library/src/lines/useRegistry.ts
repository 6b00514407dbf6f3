/*
 * Leads a line that has signed in through its registration to the account it was bought in, a new
 * one or somebody else's. The purchase, the join of another account and the submission each have
 * their own state, and what is offered is derived from them at each render. All three ways end in
 * register(), which sends the registration and sorts its outcome into success, failure, unclear or
 * registered elsewhere. Presses pass through one shared lock, and closing the code entry or
 * resetting the hook leaves it.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { AnalyticsEventNamesEnum } from '../foundation/analytics/eventNames';
import { useAnalytics } from '../foundation/analytics/useAnalytics';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import {
  FAILED,
  IN_PROGRESS,
  type RequestState,
  SUCCESS,
  UNCLEAR,
  WAITING,
} from '../foundation/requests/requestState';
import { ErrorCodeEnum, RequestStatusEnum } from '../foundation/requests/requestValues';
import { toOtpErrorNotice } from '../foundation/session/otpErrors';
import { renewSession } from '../foundation/session/renewSession';
import { useSession } from '../foundation/session/sessionContext';
import { getSession } from '../foundation/session/sessionStore';
import {
  isUserRegistered,
  RegisterTypeEnum,
  RegistrationTypeEnum,
  type UserSession,
} from '../foundation/session/userSession';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { ManageAccountErrorCodeEnum } from '../foundation/values/accounts';
import { ItemSimTypeEnum } from '../foundation/values/purchaseLabels';
import { findManageAccountErrorCode } from './findManageAccountErrorCode';
import { findRegisteredSession } from './findRegisteredSession';
import { forgetOpenedAccount, openAccount } from './openAccount';
import { buildRegisterTypeOptions, getOfferedRegisterTypes } from './registerActions';
import { registerLine, type Registration, type RegisterOrderInformation } from './registerLine';
import { type AccountJoinCallbacks, useAccountJoin } from './useAccountJoin';
import { useRegisterInformation } from './useRegisterInformation';

/** With so many other lines an account may have no room left; whether it has is the back end's to say. */
const MANY_LINES = 3;

/**
 * Leaves out the line itself, entries without a number and lines that aren't registered.
 */
const findOtherRegisteredLines = (session: UserSession) =>
  session.accountSubscriptions.filter(
    ({ msisdn, SSOStatus }) => msisdn && msisdn !== session.msisdn && isUserRegistered(SSOStatus),
  );

const hasFailed = ({ status }: RequestState) => status === RequestStatusEnum.Error;

const getNotice = ({ error }: RequestState) => error && toOtpErrorNotice(error);

/**
 * Undefined without an error, and also for a code that isn't one of the account's; callers then
 * need a text of their own.
 */
function getAccountErrorMessage({ error }: RequestState) {
  const code = findManageAccountErrorCode(error?.errorCode);
  return code && getConfigs().translate(`register.otherAccount.errors.${code}`);
}

/** Without a reason that codes have, it would read as a wrong one, and none was sent. */
function getValidationNotice(validation: RequestState) {
  // A notice with an errorReference stays as it is. Otherwise the title is replaced: ACM-E003
  // gives the text of register.otherAccount.errors.ACM-E003, a code without a text the general
  // error label, and the description is emptied.
  const notice = getNotice(validation);
  if (!notice || validation.error?.errorReference) return notice;
  const title = getAccountErrorMessage(validation) ?? getConfigs().translate('error.card.label');
  return { ...notice, title, description: '' };
}

export interface RegistryOptions extends LoadingCallbacks, AccountJoinCallbacks {
  /** What an earlier screen has found out of the purchase. */
  initialData?: RegisterOrderInformation;
  /** The line has joined another account, as the one of that number in its order. */
  onRegisterSuccess?: (msisdn: string, numberOfSubscriptions: number) => void;
  /** The line turned out to be registered: there is nothing left to choose. */
  onAlreadyRegistered?: () => void;
}

/** Registers the line that signed in to the account it was bought in, a new or another one. */
export function useRegistry({
  initialData,
  onLoadingStart,
  onLoadingDone,
  onRegisterSuccess,
  onAlreadyRegistered,
  ...joinCallbacks
}: RegistryOptions) {
  const { session } = useSession();
  const { isTvr2551Enabled, isTvr8076Enabled } = useFeatureTogglesContext();
  const { logEvent, logRegistration } = useAnalytics();
  const { information, status, isAlreadyRegistered, fetchInformation, resetInformation } =
    useRegisterInformation(initialData);
  const join = useAccountJoin(joinCallbacks);
  const { validation, confirmation, joinData } = join;
  const [submission, setSubmission] = useState(WAITING);
  // Those before the registration: the session changes as soon as it has succeeded.
  const [accountSubscriptions] = useState(() => findOtherRegisteredLines(session));

  /** Another press starts nothing meanwhile: no second code, no second account. */
  const oneAtATime = useOneAtATime();
  // includes() compares by identity, so this works only as long as the states hold the shared
  // IN_PROGRESS object and not a copy of it.
  const isLoading =
    status === RequestStatusEnum.InProgress ||
    [validation, confirmation, submission].includes(IN_PROGRESS);
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });

  // Uses the latest callback without being a dependency of the effect, so a caller that passes a
  // new function at each render doesn't get called again.
  const leave = useEffectEvent(() => onAlreadyRegistered?.());
  useEffect(() => {
    if (isAlreadyRegistered) leave();
  }, [isAlreadyRegistered]);

  // Both count as false until the purchase is known, and the offered types may change once it is.
  const { isOfflineOrder = false, isRegisteredContact = false } = information ?? {};
  const isFirstRegistration = accountSubscriptions.length === 0;
  // Counts the other lines only: 3 of them reach the limit, 2 don't. It doesn't block the own
  // account by itself; a refusal for being full is passed separately below.
  const isLimitReached = accountSubscriptions.length >= MANY_LINES;
  const accountErrorCode = findManageAccountErrorCode(validation.error?.errorCode);
  const offeredTypes = getOfferedRegisterTypes({
    isTvr2551Enabled,
    isOfflineOrder,
    isRegisteredContact,
    isFirstRegistration,
    isLimitReached,
    isAccountFull: accountErrorCode === ManageAccountErrorCodeEnum.MAX_SUBSCRIPTIONS_REACHED,
  });

  // Goes back to waiting, since a line that is registered already is no failure of this
  // submission.
  const leaveRegistered = () => {
    setSubmission(WAITING);
    onAlreadyRegistered?.();
  };

  /** Says whether it went well. */
  const register = async (registration: Registration) => {
    const isOtherAccount = registration.type === RegistrationTypeEnum.OTHER_ACCOUNT;
    // joinData may still be there from an earlier attempt, so the owner's number is taken only
    // when the line really goes to that account.
    const agreedBy = isOtherAccount ? joinData?.targetMsisdn : undefined;
    // Stays the reason when the outcome is bad without an exception; a thrown Error replaces it
    // with its message.
    let reason: string = ErrorCodeEnum.UNEXPECTED_ERROR;
    try {
      const { outcome, refusal } = await registerLine(session, information, isFirstRegistration, {
        ...registration,
        registrationMsisdn: isTvr2551Enabled ? agreedBy : undefined,
      });
      if (outcome === 'done') {
        // Only now is the opened account no longer needed. After a failure it has to stay
        // remembered, so that another try uses it instead of opening a second one.
        forgetOpenedAccount(session);
        // Remembered are only tokens that say so, and the app may be closed at any moment.
        if (!isUserRegistered(getSession().SSOStatus)) void renewSession();
        logRegistration(registration.accountId);
        setSubmission(SUCCESS);
        return true;
      }
      if (outcome === 'elsewhere') {
        // Returns before the event below, so this isn't logged as a failed registration.
        leaveRegistered();
        return false;
      }
      const isSameAccount = registration.type === RegistrationTypeEnum.SAME_ACCOUNT;
      // A refusal by the own account is shown as one of the validation, which changes what is
      // offered, and the submission is free for another choice. It still reaches the event below.
      // Other outcomes end as unclear or failed.
      if (refusal && isSameAccount && findManageAccountErrorCode(refusal.errorCode)) {
        join.refuseOwnAccount(refusal);
        setSubmission(WAITING);
      } else setSubmission(outcome === 'unknown' ? UNCLEAR : FAILED);
    } catch (error) {
      if (error instanceof Error) reason = error.message;
      setSubmission(FAILED);
    }
    logEvent(AnalyticsEventNamesEnum.REGISTRATION_FAILED, {
      reason,
      sim_type: isOtherAccount ? ItemSimTypeEnum.OLD : ItemSimTypeEnum.NEW,
    });
    return false;
  };

  return {
    /** The other registered lines of the account. */
    accountSubscriptions,
    isFirstRegistration,
    registerOrderInformation: information,
    registerActions: buildRegisterTypeOptions(getConfigs().translate).filter(({ id }) =>
      offeredTypes.includes(id),
    ),
    canAddToThisAccount: offeredTypes.includes(RegisterTypeEnum.SAME_ACCOUNT),
    shouldDisplaySubscriptionLimitWarning: isLimitReached && !isOfflineOrder,
    /** The number that the code was sent to. */
    otpTargetMsisdn: joinData?.targetMsisdn,

    fetchInfoRequestState: status,
    submitRequestState: submission.status,
    loading: {
      validateAccount: validation === IN_PROGRESS,
      confirmAccountOtp: confirmation === IN_PROGRESS,
      registerSubmit: submission === IN_PROGRESS,
    },
    errors: {
      validateAccount: hasFailed(validation),
      validateAccountOtpV2: getValidationNotice(validation),
      confirmAccountOtp: hasFailed(confirmation),
      confirmAccountOtpV2: getNotice(confirmation),
      registerSubmit: hasFailed(submission),
    },
    /** Whether the line was registered can't be told yet; another try looks first. */
    isSubmitUnclear: submission.isUnclear === true,
    errorMessages: { validateAccount: getAccountErrorMessage(validation) },

    fetchUserInformation: fetchInformation,

    // Needs both guards: isLoading is the value of the render that made this function, and the
    // lock catches a second press within that same render.
    submitSameAccount: () =>
      oneAtATime(async () => {
        if (isLoading) return;
        // When the check says no, the reason is shown by the validation, and the submission has
        // never started.
        if (isTvr8076Enabled && !(await join.checkOwnAccount())) return;
        setSubmission(IN_PROGRESS);
        await register({ type: RegistrationTypeEnum.SAME_ACCOUNT });
      }),

    submitNewAccount: () =>
      oneAtATime(async () => {
        if (isLoading) return;
        // In progress from the first look on, as that and the opening of the account take time
        // too. A look that fails counts as not registered and doesn't stop the opening.
        setSubmission(IN_PROGRESS);
        // Another phone may have registered the line, and an account too many would stay empty.
        if (await findRegisteredSession().catch(() => undefined)) {
          leaveRegistered();
          return;
        }
        // An opening without a clear answer ends as unclear, and nothing is registered. Another
        // try gets the account that was opened, if there is one.
        const opened = await openAccount(session);
        if (opened.outcome !== 'done') {
          setSubmission(opened.outcome === 'unknown' ? UNCLEAR : FAILED);
          return;
        }
        const { customerId } = session;
        const type = RegistrationTypeEnum.NEW_ACCOUNT;
        await register({ type, accountId: opened.data, customerId });
      }),

    validateTargetAccount: (msisdn: string) =>
      oneAtATime(async () => {
        if (!isLoading) await join.requestJoin(msisdn);
      }),
    resetValidateTargetAccountStatus: join.resetValidation,

    confirmTargetAccount: (code: string) =>
      oneAtATime(async () => {
        if (isLoading) return;
        // Gives no account when the code is wrong or the entry was closed meanwhile, and then
        // nothing may be registered.
        const account = await join.confirmJoin(code);
        if (!account) return;
        setSubmission(IN_PROGRESS);
        const { accountId, customerId } = account;
        const type = RegistrationTypeEnum.OTHER_ACCOUNT;
        // The count was taken before the line joined, so 1 becomes 2; without a count the line is
        // taken as the first.
        if (await register({ type, accountId, customerId }))
          onRegisterSuccess?.(session.msisdn, (joinData?.subscriptionsCount ?? 0) + 1);
      }),

    // Leaves the action that is running and drops the join. A confirmation still on its way then
    // registers nothing, even with the right code.
    onCloseOtp() {
      oneAtATime.leave();
      join.resetJoin();
    },

    // Clears all three states together; otherwise an old error or join would show beside a new
    // attempt. The purchase goes back to the initial data if that holds device orders, and is
    // asked for again if not.
    resetRegistryState() {
      oneAtATime.leave();
      resetInformation();
      join.resetJoin();
      setSubmission(WAITING);
    },
  };
}
