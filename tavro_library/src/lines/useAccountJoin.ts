import { useState } from 'react';
import { submitJoinSubscription, validateJoinSubscription } from '../foundation/calls/account';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  buildJoinSubmitRequest,
  buildJoinValidationRequest,
} from '../foundation/helpers/accountJoins';
import { useNewest } from '../foundation/newest';
import { type ApiError, ResponseStatusEnum } from '../foundation/requests/apiResponse';
import {
  FAILED,
  IN_PROGRESS,
  SUCCESS,
  toFailure,
  WAITING,
} from '../foundation/requests/requestState';
import {
  type ShowToast,
  showOtpErrorToast,
  toOtpExpirySeconds,
} from '../foundation/session/otpErrors';
import { useSession } from '../foundation/session/sessionContext';

/** What is known of another account once a code was sent to one of its numbers. */
interface JoinData {
  otpTransactionId: string;
  targetMsisdn: string;
  subscriptionsCount: number;
}

const ACTIVE = 'active';

export interface AccountJoinCallbacks {
  /** A code was sent, which holds for so many seconds. */
  startOtpCallback?: (otpExpiresIn: number) => void;
  showToastErrorCallback?: ShowToast;
}

/** Asks an account to take the line that signed in. Its owner agrees by telling a one-time code. */
export function useAccountJoin({ startOtpCallback, showToastErrorCallback }: AccountJoinCallbacks) {
  const { msisdn } = useSession().session;
  const { isTvr5493Enabled } = useFeatureTogglesContext();
  const [validation, setValidation] = useState(WAITING);
  const [confirmation, setConfirmation] = useState(WAITING);
  const [joinData, setJoinData] = useState<JoinData>();
  const startStep = useNewest();

  return {
    validation,
    confirmation,
    joinData,

    /** Whether the account that the line was bought in can take it; no code is needed there. */
    async checkOwnAccount() {
      setValidation(IN_PROGRESS);
      const response = await validateJoinSubscription(buildJoinValidationRequest(msisdn, msisdn));
      const isAllowed = response.status === ResponseStatusEnum.SUCCESS;
      setValidation(isAllowed ? SUCCESS : toFailure(response));
      return isAllowed;
    },

    /** The back end may say only in the end that the account doesn't take the line. */
    refuseOwnAccount: (error: ApiError) => setValidation({ ...FAILED, error }),

    async requestJoin(targetMsisdn: string) {
      const isNewest = startStep();
      setConfirmation(WAITING);
      setValidation(IN_PROGRESS);
      const response = await validateJoinSubscription(
        buildJoinValidationRequest(msisdn, targetMsisdn),
      );
      if (!isNewest()) return;
      if (response.status === ResponseStatusEnum.ERROR || !response.data.otp) {
        setValidation(toFailure(response));
        return;
      }
      const { otp, target } = response.data;
      const activeLines = target?.subscriptionStats?.find(
        ({ lifeCycleStatus }) => lifeCycleStatus === ACTIVE,
      );
      setJoinData({
        otpTransactionId: otp.transactionId,
        targetMsisdn,
        subscriptionsCount: Number(activeLines?.count ?? 0),
      });
      setValidation(SUCCESS);
      startOtpCallback?.(toOtpExpirySeconds(otp.otpExpiresIn));
    },

    /** Gives the account that has agreed. */
    async confirmJoin(code: string) {
      const isNewest = startStep();
      setConfirmation(IN_PROGRESS);
      const response = await submitJoinSubscription(
        buildJoinSubmitRequest({ ...joinData, sourceMsisdn: msisdn }, code),
      );
      if (!isNewest()) return undefined;
      if (response.status === ResponseStatusEnum.SUCCESS) {
        setConfirmation(SUCCESS);
        return response.data.target;
      }
      setConfirmation(toFailure(response));
      if (isTvr5493Enabled) showOtpErrorToast(response.error, showToastErrorCallback);
      return undefined;
    },

    resetValidation: () => setValidation(WAITING),
    resetJoin() {
      startStep();
      setValidation(WAITING);
      setConfirmation(WAITING);
    },
  };
}
