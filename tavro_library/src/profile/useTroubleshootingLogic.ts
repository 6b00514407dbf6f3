/*
 * Drives the troubleshooting form from its fields to a filed ticket. Submitting the form has a
 * code sent to the number typed in; submitting the code trades it for tokens of that number, and
 * the ticket is filed with these tokens and not with those of the session. The code and the ticket
 * each have a status in one live state, which also blocks a second request while one is under way.
 * A step counter makes answers stale once the entry is closed. Effects clear choices that no
 * longer fit the ones above them.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { AnalyticsEventNamesEnum } from '../foundation/analytics/eventNames';
import { useAnalytics } from '../foundation/analytics/useAnalytics';
import { createTroubleTicket } from '../foundation/calls/troubleTicket';
import { getConfigs, isAppSystem } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import { isRecord, isValue } from '../foundation/requests/answers';
import {
  type ApiError,
  HttpStatusCodeEnum,
  ResponseStatusEnum,
} from '../foundation/requests/apiResponse';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import {
  authenticateUser,
  isSignInAnswer,
  type SignInAnswer,
} from '../foundation/session/authentication';
import {
  showOtpErrorToast,
  type ShowToast,
  toOtpErrorNotice,
  toOtpExpirySeconds,
} from '../foundation/session/otpErrors';
import { findClaims } from '../foundation/session/tokenClaims';
import { useLiveState } from '../foundation/useLiveState';
import {
  ReportSpamOptionsEnum,
  ShownTroubleshootingFieldsEnum as Field,
} from '../foundation/values/troubleshooting';
import {
  getTroubleshootingFieldOptions,
  listTroubleshootingFields,
  troubleshootFieldsHelper,
  type TroubleshootingFormField,
  type TroubleshootingFormValues,
} from './ticketForm';
import { buildCaseTicketRequest, buildSpamTicketRequest, getTicketSource } from './ticketRequests';
import { useTroubleshootingOptions } from './useTroubleshootingOptions';

/**
 * Error is renamed so that it does not hide the global Error in this module.
 */
const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;

/**
 * One status serves both the sending and the checking of a code, so a failure of either shows in
 * the same place.
 */
interface CodeState {
  status: RequestStatusEnum;
  /** Of the code that was sent last. */
  temporaryToken?: string;
  error?: ApiError;
}

/** Without the user's own tokens: the number may be another's, and a refusal must sign nobody out. */
const ASIDE = { Authorization: null, authenticationToken: null };

/**
 * An answer without a temporaryToken does not fit, as the token is needed to check the code. The
 * time it holds may be missing.
 */
const requestCode = (msisdn: string) =>
  authenticateUser<{ temporaryToken: string; otpExpiresIn?: number | string }>(
    { msisdn },
    { headers: ASIDE, answer: isRecord({ temporaryToken: isValue }) },
  );

/**
 * Calls the same service as the sending of a code, but with the code and its token, and expects
 * the answer of a sign-in.
 */
const checkCode = (otp: string, temporaryToken: string) =>
  authenticateUser<SignInAnswer>(
    { otp, temporaryToken },
    { headers: ASIDE, answer: isSignInAnswer },
  );

export interface TroubleshootingProps extends LoadingCallbacks {
  formValues: TroubleshootingFormValues;
  /** As the form's schema finds it. */
  isFormValid: boolean;
  /** Sets the form to these values, or else to its first ones. */
  clearForm: (values?: TroubleshootingFormValues) => void;
  /** Runs in the care portal. */
  isCCP?: boolean;
  /** A code was sent that holds for so many seconds. */
  startOtpCallback?: (expiresIn: number) => void;
  showToastErrorCallback?: ShowToast;
}

/** Files a problem or a report of spam for whoever proves, by a code, that the number is theirs. */
export function useTroubleshootingLogic({
  formValues,
  isFormValid,
  clearForm,
  isCCP,
  startOtpCallback,
  showToastErrorCallback,
  ...callbacks
}: TroubleshootingProps) {
  const flags = useFeatureTogglesContext();
  const { enableTroubleshootingSubType, enableNewScamTypes, isTvr4942Enabled, isTvr5493Enabled } =
    flags;
  const { logEvent } = useAnalytics();
  // Starting a step makes the one before it outdated. Each step asks after its wait whether it is
  // still the newest and otherwise drops the answer.
  const startStep = useNewest();
  const options = useTroubleshootingOptions(formValues);
  const [openDropdown, setOpenDropdown] = useState<Field>();
  const { state, getState, change } = useLiveState(() => ({
    code: { status: Waiting } as CodeState,
    ticket: { status: Waiting } as { status: RequestStatusEnum; errorCode?: number },
    isOtpVisible: false,
    isTavroNumberValid: false,
  }));
  const { code, ticket, isOtpVisible } = state;
  // Reads the live state, because two presses in one render would both see the old status in the
  // rendered one.
  const isUnderWay = () =>
    [getState().code, getState().ticket].some(({ status }) => status === InProgress);

  const areOptionsLoading = Object.values(options).some(({ isLoading }) => isLoading);
  useLoadingCallbacks(
    code.status === InProgress || ticket.status === InProgress || areOptionsLoading,
    callbacks,
  );

  const { topic, type } = formValues;
  // Another topic empties what was chosen below it. The values come from the latest render, so
  // other fields typed meanwhile are kept.
  const startTopic = useEffectEvent(() =>
    clearForm({ ...formValues, type: '', category3: '', reportSpam: ReportSpamOptionsEnum.NO }),
  );
  useEffect(() => {
    // An empty topic leaves the form alone. As effects also run on mount, a form that opens with a
    // topic has its type cleared too.
    if (topic) startTopic();
  }, [topic]);
  // Another type empties only the level below. When a topic has just cleared the type, it is empty
  // and this is not called.
  const startType = useEffectEvent(() => clearForm({ ...formValues, category3: '' }));
  useEffect(() => {
    if (type) startType();
  }, [type]);

  const { result: senders, hasFailed: areSendersUnknown } = options[Field.SPAM_SUB_TYPE];
  const startSenders = useEffectEvent(() => {
    const { spamSubType } = formValues;
    // After a failure without a list this is undefined, which counts as not offered, so the chosen
    // sender is cleared. While a list is still loading the effect does not get here.
    const isOffered = senders?.relatedEntity?.some(({ value }) => value === spamSubType);
    if (spamSubType && !isOffered) clearForm({ ...formValues, spamSubType: '' });
  });
  useEffect(() => {
    // Some write unasked who never call: another kind of spam may not know the one chosen before.
    if (senders || areSendersUnknown) startSenders();
  }, [senders, areSendersUnknown]);

  // Joins the fixed description of a field with its choices. The later spreads win, so the special
  // title replaces the one from the helper, and onReload is there only where loading the choices
  // has failed.
  const describeField = (field: Field): TroubleshootingFormField => {
    const isAdditional = field === Field.ADDITIONAL_FIELD && enableTroubleshootingSubType;
    const source = field in options ? options[field as keyof typeof options] : undefined;
    return {
      field,
      ...troubleshootFieldsHelper[field],
      ...(isAdditional && { title: 'helpPage.troubleShooting.label.additionalField.kzo61' }),
      refData: getTroubleshootingFieldOptions(
        field,
        getConfigs().translate,
        source?.result,
        enableTroubleshootingSubType && enableNewScamTypes,
        isTvr4942Enabled,
      ),
      ...(source?.hasFailed && { onReload: source.reload }),
    };
  };

  // Without a token the next code is refused at once with no request, so a token is handed in only
  // where the same code entry may be tried again.
  const failCode = (error?: ApiError, temporaryToken?: string) =>
    change({
      code: { status: Failed, error, temporaryToken },
      // The first generation of the entry shows no reasons.
      ...(!isTvr5493Enabled && { isOtpVisible: false }),
    });

  // Uses the answer of the code check, not the session, so the ticket belongs to whoever proved
  // the number.
  const fileTicket = async (
    { authorization: { token }, authenticationToken }: SignInAnswer,
    ssoId: string,
    onCreated?: (id: string) => void,
  ) => {
    // The entry closes before the request goes out, and the ticket's status takes over from the
    // code's in blocking further presses.
    change({ isOtpVisible: false, ticket: { status: InProgress } });
    const source = getTicketSource(getConfigs().system, isCCP);
    const request =
      formValues.reportSpam === ReportSpamOptionsEnum.YES
        ? buildSpamTicketRequest(formValues, ssoId, source, enableTroubleshootingSubType)
        : buildCaseTicketRequest(formValues, ssoId, source, enableNewScamTypes && !isAppSystem());
    const response = await createTroubleTicket(request, {
      headers: { Authorization: token, authenticationToken },
    });
    // The status code is kept because a conflict has a message of its own.
    if (response.status === ResponseStatusEnum.ERROR)
      return change({ ticket: { status: Failed, errorCode: response.statusCode } });
    change({ ticket: { status: Success } });
    onCreated?.(response.data.id);
  };

  const otpError = code.status === Failed && code.error ? toOtpErrorNotice(code.error) : undefined;
  // Only an error with a reference gives a message. Other failures show through hasError and
  // otpError.
  const codeRefusal = code.error?.errorReference ? otpError : undefined;

  return {
    troubleshootingFormFields: listTroubleshootingFields(formValues, flags).map(describeField),
    dropdownsState: Object.fromEntries(
      Object.values(Field).map((field) => [field, field === openDropdown]),
    ) as Record<Field, boolean>,
    /** No two lists are open at once. */
    handleUpdatingDropdownValues(isOpen: boolean, field: Field) {
      // A closing list clears the entry only if it is still the open one. If B has opened before A
      // reports that it closed, B stays open.
      if (isOpen) setOpenDropdown(field);
      else setOpenDropdown((open) => (open === field ? undefined : open));
    },

    isTavroNumberValid: state.isTavroNumberValid,
    isOtpVisible,
    isOtpLoading: code.status === InProgress,
    isTicketCreated: ticket.status === Success,
    hasError: code.status === Failed || ticket.status === Failed,
    /** Only where more is known than that it has failed. */
    errorMsg:
      ticket.errorCode === HttpStatusCodeEnum.CONFLICT
        ? getConfigs().translate('create.tickets.failure.error.409')
        : (codeRefusal?.toast?.message ?? codeRefusal?.description),
    otpError,

    /** Has a code sent to the number in the form, also once more. */
    async onFormSubmission() {
      // An invalid form or a request under way ends this silently, before anything is logged or
      // sent.
      if (!isFormValid || isUnderWay()) return;
      logEvent(AnalyticsEventNamesEnum.SENT_COMPLAINT);
      const isNewest = startStep();
      change({ code: { status: InProgress }, isTavroNumberValid: true });
      const response = await requestCode(formValues.tavroNumberIndicative + formValues.tavroNumber);
      // If the entry was closed during the wait, the answer is dropped and does not open it again.
      if (!isNewest()) return;
      if (response.status === ResponseStatusEnum.ERROR) return failCode(response.error);
      const { temporaryToken, otpExpiresIn } = response.data;
      // The token is stored together with opening the entry, since a code cannot be checked
      // without it.
      change({ code: { status: Success, temporaryToken }, isOtpVisible: true });
      if (isTvr5493Enabled) startOtpCallback?.(toOtpExpirySeconds(otpExpiresIn));
    },

    /** Files the ticket if the code is right. */
    async onOtpSubmission(otp: string, onCreated?: (id: string) => void) {
      if (isUnderWay()) return;
      const { temporaryToken } = getState().code;
      // Happens when no code was sent or when the last failure used up the token. It fails without
      // a reason and without a request.
      if (!temporaryToken) return failCode();
      // Who closes the entry meanwhile files nothing.
      const isNewest = startStep();
      change({ code: { status: InProgress, temporaryToken } });
      const response = await checkCode(otp, temporaryToken);
      if (!isNewest()) return;
      if (response.status === ResponseStatusEnum.ERROR) {
        const { error } = response;
        // A missing count becomes NaN, which is not above 0, so there is no further try. With 2
        // attempts left the token is kept, with 0 it is dropped.
        const canTryAgain = isTvr5493Enabled && Number(error.remainingAttempts) > 0;
        failCode(error, canTryAgain ? temporaryToken : undefined);
        if (isTvr5493Enabled) showOtpErrorToast(error, showToastErrorCallback);
        return;
      }
      // The ticket request needs this id, so a token without it counts as a failed code although
      // the check itself succeeded.
      const ssoId = findClaims(response.data.authorization.token)?.ssoId;
      if (!ssoId) return failCode();
      // Drops the token along with the status change, as the code has done its work.
      change({ code: { status: Success } });
      await fileTicket(response.data, ssoId, onCreated);
    },

    onCloseOtp() {
      // Starting an empty step outdates a request that is still waiting, so its answer neither
      // reopens the entry nor files a ticket.
      startStep();
      change({ isOtpVisible: false, code: { status: Waiting } });
    },

    /** The result was read. What was typed stays until it was filed. */
    handleFeedbackChange() {
      // Has to be read before the change below, which sets the ticket back to Waiting.
      const isFiled = getState().ticket.status === Success;
      change({ isOtpVisible: false, code: { status: Waiting }, ticket: { status: Waiting } });
      if (isFiled) clearForm();
    },
  };
}
