/*
 * Sends a code to a phone number and checks what the user types against the transaction of that
 * code. createOtp has to succeed first, since it stores the otpTransactionId that submitOtp needs.
 * Both work on the live state rather than on the rendered one, so calls made within one render see
 * each other's changes. After each wait they check that they are still the newest, and an
 * overtaken answer changes nothing.
 */
import { generateUserOtp, submitUserOtp } from '../foundation/calls/user';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useLiveState } from '../foundation/useLiveState';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { OtpTemplatePurposeEnum } from '../foundation/values/oneTimeCodes';
import { buildOtpGenerateRequest } from '../identity/buildOtpGenerateRequest';

/**
 * Error is renamed so that the global Error isn't hidden in this module.
 */
const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;

/**
 * Serves both as the initial state and as what resetStatus goes back to.
 */
const createStart = () => ({
  otpCreationStatus: Waiting,
  otpSubmissionStatus: Waiting,
  /** Of the last code that was sent, and the number that it proves. */
  otpTransactionId: '',
  contactNumber: '',
});

/** Has the number of who receives a parcel proven by a code, when it isn't the buyer's own. */
export function useDeliveryContactVerification({
  onProceedCallback,
  language,
  onLoadingStart,
  onLoadingDone,
}: LoadingCallbacks & {
  /** The code was right. */
  onProceedCallback: () => void;
  language: string;
}) {
  const { state, getState, change } = useLiveState(createStart);
  const { otpCreationStatus, otpSubmissionStatus } = state;
  const oneCreation = useOneAtATime();
  const startSubmission = useNewest();
  const statuses = [otpCreationStatus, otpSubmissionStatus];
  useLoadingCallbacks(statuses.includes(InProgress), { onLoadingStart, onLoadingDone });

  return {
    createOtp: (contactNumber: string, onSent?: () => void) =>
      oneCreation(async (isNewest) => {
        if (!contactNumber) return;
        // Overtakes a submission that is still running: its late answer would otherwise set a
        // status for the old code or call onProceedCallback although a new code was asked for.
        startSubmission();
        // Has to be read before the change below, which overwrites the stored number. For the same
        // number the old transaction stays until the new one arrives, so if sending again fails,
        // the earlier transaction can still be submitted.
        const isSameNumber = contactNumber === getState().contactNumber;
        change({
          otpCreationStatus: InProgress,
          otpSubmissionStatus: Waiting,
          contactNumber,
          // The code of another number would prove nothing about this one.
          ...(!isSameNumber && { otpTransactionId: '' }),
        });
        const request = buildOtpGenerateRequest({
          contactOtp: contactNumber,
          language,
          template: OtpTemplatePurposeEnum.DELIVERY_CONTACT,
        });
        // Without a request nothing is sent, response stays undefined and the check below turns
        // that into a failed creation.
        const response = request && (await generateUserOtp(request));
        if (!isNewest()) return;
        if (response?.status !== ResponseStatusEnum.SUCCESS) {
          change({ otpCreationStatus: Failed });
          return;
        }
        const { otpTransactionId } = response.data;
        change({ otpCreationStatus: Success, otpTransactionId });
        onSent?.();
      }, contactNumber),

    async submitOtp(otp: string) {
      // Read from the live state, since a second tap may come before the next render; it then
      // finds InProgress and stops.
      const { otpTransactionId, otpSubmissionStatus: status } = getState();
      if (!otpTransactionId || !otp || status === InProgress) return;
      const isNewest = startSubmission();
      change({ otpSubmissionStatus: InProgress });
      const response = await submitUserOtp({ otp, otpTransactionId });
      // A new code, another number or a reset came in between, so the answer no longer counts, not
      // even a right one.
      if (!isNewest()) return;
      const isRight = response.status === ResponseStatusEnum.SUCCESS;
      change({ otpSubmissionStatus: isRight ? Success : Failed });
      if (isRight) onProceedCallback();
    },

    resetStatus() {
      // Both kinds of request are given up before the state is cleared, so that a late answer
      // can't fill it again.
      oneCreation.leave();
      startSubmission();
      change(createStart());
    },

    hasOtpError: statuses.includes(Failed),
    requestsStatus: { otpSubmissionStatus, otpCreationStatus },
  };
}
