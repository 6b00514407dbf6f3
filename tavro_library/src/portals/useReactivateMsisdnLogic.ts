/*
 * Takes an agent through the reactivation of a terminated number: the form is verified, a one-time
 * code goes to the registered number, and once the code is confirmed the request is submitted.
 * Each of these steps has its own request state, and all of them share one live state for the pair
 * of customer and number. `verifyNumber` stores the verified form and sends the code,
 * `onConfirmOtp` turns that form into the confirmed one, and `submit` sends the confirmed form.
 * The reasons, the identity types and a first check of the number load beside these steps and feed
 * the same loading and error flags.
 */
import { fetchReferenceData, ReferenceDataTypeEnum } from '../foundation/calls/referenceData';
import { fetchReactivationValidation } from '../foundation/calls/subscriptionManagement';
import { generateUserOtp, submitUserOtp } from '../foundation/calls/user';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { isIdentityMismatchError } from '../foundation/helpers/errorCodes';
import { maskAllButLastFour } from '../foundation/helpers/textChecks';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { type ApiError, ResponseStatusEnum } from '../foundation/requests/apiResponse';
import {
  FAILED,
  IN_PROGRESS,
  type RequestState,
  SUCCESS,
  toFailure,
  WAITING,
} from '../foundation/requests/requestState';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useLiveState } from '../foundation/useLiveState';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { ReactivationReasonCodeEnum } from '../foundation/values/internal/reactivation';
import { OtpTemplatePurposeEnum } from '../foundation/values/oneTimeCodes';
import { buildOtpGenerateRequest } from '../identity/buildOtpGenerateRequest';
import { useIdTypesLogic } from '../identity/useIdTypesLogic';
import { resolveReactivationErrorMessage } from './reactivation';
import {
  checkLastOwner,
  checkRegisteredNumber,
  getRegisteredNumber,
  type ReactivationFormValues,
  submitReactivation,
} from './reactivationSteps';

/** Why a number was terminated. */
export interface ReactivationReason {
  id?: string;
  name?: string;
  /** What the agent has to know before choosing it. */
  alertMessage?: string;
}

interface PageState {
  /**
   * Running and successful states have to be the shared constants `IN_PROGRESS` and `SUCCESS`,
   * because the code compares them by identity. Failures carry their own error and are told by
   * their status instead.
   */
  verification: RequestState;
  sending: RequestState;
  confirmation: RequestState;
  submission: RequestState;
  /** As they were found to be right. */
  form?: ReactivationFormValues;
  /** The form whose code was right: no other is sent. */
  confirmedForm?: ReactivationFormValues;
  isShowingOtp: boolean;
  /** Of the code that was sent last. */
  otpTransactionId?: string;
}

async function loadReasons(): Promise<ReactivationReason[]> {
  const { translate } = getConfigs();
  const entries = await requireAnswer(
    fetchReferenceData(ReferenceDataTypeEnum.REACTIVATION_REASON),
  );
  // One code gets an alert; for the others the spread of `false` adds no field at all.
  return entries.map(({ id, value, code }) => ({
    id,
    name: value,
    ...(code === ReactivationReasonCodeEnum.TERMINATED_BY_EXECUTIVE_OFFICER && {
      alertMessage: translate(`customerCare.reactivateMsisdn.terminated.reason.${code}`),
    }),
  }));
}

/**
 * The native code wins when both are there; without an error the result is undefined.
 */
const getErrorCode = ({ error }: RequestState) => error?.nativeCode ?? error?.errorCode;

/** An agent asks for a terminated number to come back, with the consent of who had it. */
export function useReactivateMsisdnLogic({
  customerId,
  msisdnToReactivate = '',
  ...callbacks
}: LoadingCallbacks & {
  /** The number of the customer's identity document. */
  customerId: string;
  msisdnToReactivate?: string;
}) {
  const { isTvr8722Enabled } = useFeatureTogglesContext();
  const idTypes = useIdTypesLogic({ idNumber: customerId });
  // The empty string stands until the identity type is known, and `submit` treats it as a reason
  // to fail without a request.
  const { id: idNumberType = '', label: customerIdTypeLabel = '' } = idTypes.associatedIdType ?? {};
  const reasons = useSelectionLoad('reasons', loadReasons);
  /** Gives why the number can't come back, if so. */
  const numberCheck = useSelectionLoad<{ refusal?: ApiError }>(msisdnToReactivate, async () => {
    // An error answer is kept as a result and not thrown, so its reason can be shown. A result
    // whose `refusal` is undefined means that the check raised no objection.
    const response = await fetchReactivationValidation({ msisdn: msisdnToReactivate });
    return { refusal: response.status === ResponseStatusEnum.ERROR ? response.error : undefined };
  });
  const owner = `${customerId}/${msisdnToReactivate}`;
  const oneSending = useOneAtATime(owner);
  const { state, getState, change } = useLiveState<PageState>(
    () => ({
      verification: WAITING,
      sending: WAITING,
      confirmation: WAITING,
      submission: WAITING,
      isShowingOtp: false,
    }),
    owner,
  );
  const { verification, sending, confirmation, submission } = state;
  // While the check runs again the earlier refusal is left out, so the page doesn't show an error
  // that is being looked into.
  const refusal = numberCheck.isLoading ? undefined : numberCheck.result?.refusal;

  useLoadingCallbacks(
    reasons.isLoading ||
      numberCheck.isLoading ||
      idTypes.isLoading ||
      [verification, sending, confirmation, submission].includes(IN_PROGRESS),
    callbacks,
  );

  /** No earlier code counts any more, whatever becomes of this one. */
  const sendCode = (form: ReactivationFormValues) =>
    oneSending(async (isNewest) => {
      // Dropping the transaction id before the request makes `onConfirmOtp` ignore a pending
      // answer for the earlier code, and refuse any entry until the new code has been sent.
      change({ sending: IN_PROGRESS, confirmation: WAITING, otpTransactionId: undefined });
      const request = buildOtpGenerateRequest({
        contactOtp: getRegisteredNumber(form),
        language: getConfigs().language,
        payloadContent: {
          placeholder1: msisdnToReactivate,
          placeholder2: maskAllButLastFour(form.idNumber),
        },
        template: OtpTemplatePurposeEnum.SIM_REACTIVATION,
      });
      // When no request can be built nothing is sent, and the sending ends as a plain failure
      // without an error code.
      const response = request && (await generateUserOtp(request));
      if (!isNewest()) return;
      if (response?.status === ResponseStatusEnum.SUCCESS)
        change({ sending: SUCCESS, otpTransactionId: response.data.otpTransactionId });
      else change({ sending: response ? toFailure(response) : FAILED });
    }, JSON.stringify(form));

  // The last owner is checked after the registered number has passed, so the first failure is the
  // one returned. With the feature on, the check of the registered number is skipped and the last
  // owner decides alone.
  const verify = async (form: ReactivationFormValues) => {
    const reactivation = { form, idNumberType, msisdn: msisdnToReactivate };
    const registered = isTvr8722Enabled ? SUCCESS : await checkRegisteredNumber(reactivation);
    return registered === SUCCESS ? checkLastOwner(reactivation) : registered;
  };

  const submit = async () => {
    // `onConfirmOtp` stores the confirmed form just before it calls this, so the form has to come
    // from `getState`; the `state` of the current render would not have it yet.
    const { confirmedForm: form, submission: earlier } = getState();
    if (earlier === IN_PROGRESS) return;
    if (!form || !idNumberType) {
      change({ submission: FAILED });
      return;
    }
    change({ submission: IN_PROGRESS });
    change({
      submission: await submitReactivation({ form, idNumberType, msisdn: msisdnToReactivate }),
    });
  };

  const hasFailed = ({ status }: RequestState) => status === RequestStatusEnum.Error;
  const hasCodeFailed = hasFailed(sending) || hasFailed(confirmation);
  // An identity mismatch is shown at the form: it sets `formValidationErrors` and is taken out of
  // `hasError`. Any other failure of the verification counts as a general error.
  const hasFormError =
    hasFailed(verification) && isIdentityMismatchError(getErrorCode(verification));

  const resetNumberVerificationError = () => change({ verification: WAITING });
  const onResendOtp = async () => {
    const { form, isShowingOtp } = getState();
    // The form outlives `onCancelOtp`, so a form alone doesn't mean that a code is still wanted.
    if (form && isShowingOtp) await sendCode(form);
  };

  return {
    reasons: reasons.result ?? [],
    customerIdTypeLabel,
    hasError:
      reasons.hasFailed ||
      refusal !== undefined ||
      idTypes.hasError ||
      hasFailed(submission) ||
      (hasFailed(verification) && !hasFormError),
    /** Whether the number was asked for can't be told yet: `onTryAgain` finds out. */
    isUnclear: submission.isUnclear === true,
    formValidationErrors: { verifyRegistedNumber: hasFormError },
    customErrorMessage: resolveReactivationErrorMessage({
      validateNumberForReactivationErrorCode: refusal?.referenceError,
      verifyRegisteredNumberErrorCode: getErrorCode(verification),
      reactivationErrorCode: submission.error?.errorCode,
      isTvr8722Enabled,
    }),
    otpError: hasCodeFailed,
    isShowingOtp: state.isShowingOtp,
    isSuccess: submission === SUCCESS,

    async verifyNumber(form: ReactivationFormValues) {
      // A second call is ignored while a verification or a submission runs, so the form can't be
      // swapped under a request.
      if ([getState().verification, getState().submission].includes(IN_PROGRESS)) return;
      // What became of another form, whose code was confirmed, tells nothing of this one.
      change({ verification: IN_PROGRESS, submission: WAITING });
      const verified = await verify(form);
      change({ verification: verified });
      if (verified !== SUCCESS) return;
      // The form is stored before the code is sent, so `onResendOtp` can send another one if this
      // sending fails.
      change({ form, isShowingOtp: true });
      await sendCode(form);
    },
    resetNumberVerificationError,

    onResendOtp,
    async onConfirmOtp(otp: string) {
      // The form is read before the wait, so the one confirmed below is the one that was current
      // when the code was entered.
      const { form, otpTransactionId, confirmation: earlier } = getState();
      if (earlier === IN_PROGRESS) return;
      // There is no id while a code is being sent or after its sending failed, so there is nothing
      // to confirm against.
      if (!otpTransactionId) {
        change({ confirmation: FAILED });
        return;
      }
      change({ confirmation: IN_PROGRESS });
      const response = await submitUserOtp({ otp, otpTransactionId });
      // Whoever has left the entry meanwhile, or asked for another code, confirms nothing.
      if (getState().otpTransactionId !== otpTransactionId) return;
      if (response.status === ResponseStatusEnum.ERROR) {
        // The transaction id stays, so the agent can enter the code again without asking for a new
        // one.
        change({ confirmation: toFailure(response) });
        return;
      }
      change({ confirmation: SUCCESS, confirmedForm: form });
      await submit();
    },
    onCancelOtp() {
      // An answer to a sending that is still under way must not bring back a transaction id after
      // the entry was closed.
      oneSending.leave();
      change({
        isShowingOtp: false,
        otpTransactionId: undefined,
        sending: WAITING,
        confirmation: WAITING,
      });
    },

    /** Tries again whatever has failed. */
    onTryAgain() {
      if (idTypes.hasError) idTypes.onTryAgain();
      if (reasons.hasFailed) reasons.reload();
      if (refusal) numberCheck.reload();
      // The verification isn't repeated here: its error is cleared, and the agent sends the form
      // again through `verifyNumber`.
      if (hasFailed(verification)) resetNumberVerificationError();
      // A failed confirmation is answered with a new code, not with a second try of the old one.
      if (hasCodeFailed) void onResendOtp();
      // The confirmed form is sent again as it is, with no new code.
      if (hasFailed(submission) && state.confirmedForm && idNumberType) void submit();
    },
  };
}
