import {
  type CheckoutOtpTransaction,
  createCheckoutOtp,
  validateCheckoutOtp,
} from '../foundation/calls/checkoutManagement';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { forgetCachedResponses } from '../foundation/requests/responseCache';
import {
  type OtpErrorInfo,
  type OtpErrorNotice,
  type ShowToast,
  showOtpErrorToast,
  toOtpErrorNotice,
  toOtpExpirySeconds,
} from '../foundation/session/otpErrors';
import { getJWTMsisdn } from '../foundation/session/jwtMsisdn';
import { getSession } from '../foundation/session/sessionStore';
import { useSessionOperations } from '../foundation/session/useSessionOperations';
import { useLiveState } from '../foundation/useLiveState';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { describeUnsentCode } from './unsentCode';
import { findVisitor, noteVisitor } from './visitorCarts';

/** Who gets the code. The identity goes along where the number has to belong to it. */
export interface CheckoutOtpTarget {
  msisdn?: string;
  customerId?: string;
  customerIdType?: string;
}

export interface CheckoutOtpCallbacks {
  /** Gets what there is to say about it, too. */
  onErrorCallback?: (operation: 'createOtp' | 'submitOtp', notice: OtpErrorNotice) => void;
  showToastErrorCallback?: ShowToast;
}

interface CodeState {
  otpCreateStatus: RequestStatusEnum;
  otpValidateStatus: RequestStatusEnum;
  /** The code that can be entered, and the number it was sent to. */
  transaction?: CheckoutOtpTransaction;
  msisdn: string;
  /** Why the last code was refused, or none was sent. */
  error?: OtpErrorInfo;
}

const NO_CODE: CodeState = {
  otpCreateStatus: RequestStatusEnum.Waiting,
  otpValidateStatus: RequestStatusEnum.Waiting,
  transaction: undefined,
  msisdn: '',
  error: undefined,
};

/** The code was right, and only another one gives a second try. */
function describeFailedSignIn(): OtpErrorInfo {
  const { translate } = getConfigs();
  return {
    errorReference: 'invalid',
    remainingAttempts: '0',
    customTitle: translate('checkout.v2.toast.error.title'),
    customDescription: translate('checkout.steps.signin.error'),
  };
}

/** The one-time codes of a checkout: sends them, has them checked, and signs the buyer in with them. */
export function useCheckoutOtp({
  shoppingCartId,
  language,
  onErrorCallback,
  showToastErrorCallback,
}: CheckoutOtpCallbacks & { shoppingCartId: string; language?: string }) {
  const { isTvr5493Enabled } = useFeatureTogglesContext();
  const { authenticateUserByOTP, resetLoginStatus } = useSessionOperations();
  const oneCreation = useOneAtATime();
  const oneValidation = useOneAtATime();
  const { state, getState, change } = useLiveState(() => NO_CODE);
  const options = { language };

  /** Nothing comes any more of a code that was typed before. */
  const leaveCode = () => {
    oneValidation.leave();
    resetLoginStatus();
  };

  const create = (
    target: CheckoutOtpTarget,
    onCreated?: () => void,
    onExpiry?: (seconds: number) => void,
  ) =>
    oneCreation(
      async (isNewest) => {
        leaveCode();
        change({ otpValidateStatus: RequestStatusEnum.Waiting, error: undefined });
        if (!shoppingCartId) return;
        change({ otpCreateStatus: RequestStatusEnum.InProgress });
        const response = await createCheckoutOtp({ shoppingCartId, ...target, options });
        if (!isNewest()) return;
        if (response.status === ResponseStatusEnum.ERROR) {
          const error = describeUnsentCode(response.error);
          change({ ...NO_CODE, otpCreateStatus: RequestStatusEnum.Error, error });
          onErrorCallback?.('createOtp', toOtpErrorNotice(error));
          return;
        }
        change({
          otpCreateStatus: RequestStatusEnum.Success,
          transaction: response.data,
          msisdn: target.msisdn ?? '',
        });
        onCreated?.();
        onExpiry?.(toOtpExpirySeconds(response.data.otpExpiresIn));
      },
      JSON.stringify([shoppingCartId, target]),
    );

  /** Where only the session can't be made, the purchase goes on with the tokens alone. */
  const signIn = async (otp: string, msisdn: string, otpTransactionId: string) => {
    const earlier = getJWTMsisdn();
    let isRefused = false;
    const onError = () => {
      isRefused = true;
    };
    await authenticateUserByOTP({ otp, msisdn, otpTransactionId, onError });
    if (getJWTMsisdn() === msisdn) {
      if (earlier) forgetCachedResponses();
      noteVisitor(shoppingCartId, msisdn);
    }
    return !isRefused;
  };

  return {
    onCreateOtp: create,

    /** For a number that only the server knows. It signs nobody in. */
    onSubmitOTPWithoutMsisdn: (onCreated?: () => void) => create({}, onCreated),

    onSubmitOtp: ({
      otp,
      successCallback,
      shouldAuthenticateUser = false,
    }: {
      otp: string;
      successCallback?: (msisdn: string) => void;
      shouldAuthenticateUser?: boolean;
    }) =>
      oneValidation(async (isNewest) => {
        const { transaction, msisdn } = getState();
        if (!transaction) return;
        const { otpTransactionId, shoppingCartId: cartOfCode = '' } = transaction;
        change({ otpValidateStatus: RequestStatusEnum.InProgress });
        const response = await validateCheckoutOtp({
          otp,
          otpTransactionId,
          shoppingCartId: cartOfCode,
          options,
        });
        if (!isNewest()) return;
        if (response.status === ResponseStatusEnum.ERROR) {
          change({ otpValidateStatus: RequestStatusEnum.Error, error: response.error });
          if (isTvr5493Enabled) showOtpErrorToast(response.error, showToastErrorCallback);
          return;
        }
        const earlier = await findVisitor(shoppingCartId);
        if (!isNewest()) return;
        const isVisitor = shouldAuthenticateUser && !getSession().isUserAuthenticated;
        // The number that was proven last is the visitor's. A customer who was signed in before stays
        // who they are.
        const hasProvenAnother = earlier && earlier !== msisdn && earlier === getJWTMsisdn();
        const mustSignIn = msisdn && (isVisitor || hasProvenAnother);
        const isSignedIn = !mustSignIn || (await signIn(otp, msisdn, otpTransactionId));
        if (!isNewest()) return;
        if (!isSignedIn) {
          const error = describeFailedSignIn();
          change({ otpValidateStatus: RequestStatusEnum.Error, error });
          if (isTvr5493Enabled)
            showToastErrorCallback?.({ type: 'error', description: error.customDescription ?? '' });
          onErrorCallback?.('submitOtp', toOtpErrorNotice(error));
          return;
        }
        change({ otpValidateStatus: RequestStatusEnum.Success, error: undefined });
        successCallback?.(msisdn);
      }, otp),

    /** The entry was closed. A code that was sent stays the one that is asked for. */
    onCloseOtp() {
      leaveCode();
      change({ otpValidateStatus: RequestStatusEnum.Waiting, error: undefined });
    },

    onResetState() {
      oneCreation.leave();
      leaveCode();
      change(NO_CODE);
    },

    otpCreateStatus: state.otpCreateStatus,
    otpValidateStatus: state.otpValidateStatus,
    error: state.error,
  };
}
