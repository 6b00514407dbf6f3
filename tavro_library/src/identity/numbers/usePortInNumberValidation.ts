import { validateMnpCustomer } from '../../foundation/calls/customerManagement';
import { generateUserOtp, submitUserOtp } from '../../foundation/calls/user';
import { ResponseStatusEnum } from '../../foundation/requests/apiResponse';
import { raise } from '../../foundation/requests/raise';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import {
  type OtpErrorInfo,
  type OtpErrorNotice,
  toOtpErrorNotice,
  toOtpExpirySeconds,
} from '../../foundation/session/otpErrors';
import { useLiveState } from '../../foundation/useLiveState';
import { useOneAtATime } from '../../foundation/useOneAtATime';
import { useSelectionLoad } from '../../foundation/useSelectionLoad';
import { OtpTemplatePurposeEnum } from '../../foundation/values/oneTimeCodes';
import { buildOtpGenerateRequest } from '../buildOtpGenerateRequest';
import { describeUnsentCode } from '../unsentCode';
import { type DonorOperator, loadDonorOperators } from './donorOperators';

interface PortInState {
  numberStatus: RequestStatusEnum;
  /** "success" once the code was right. */
  codeStatus: RequestStatusEnum;
  otpTransactionId: string;
  /** Why the last code was refused, or none was sent. */
  codeError?: OtpErrorInfo;
}

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;

const NO_CODE = { codeStatus: Waiting, otpTransactionId: '', codeError: undefined };

interface NumberCheck {
  isValid: boolean;
  /** Why not, where the server says it. */
  errorCode?: string;
  /** It gets no code for a while, after too many wrong ones. */
  lock?: OtpErrorNotice;
}

/** Nobody is chosen yet. */
export const NO_OPERATOR: DonorOperator = { id: '', operator: '', name: '', isVEK: false };

/** A number of another operator: who it may come from, whether it can, and whose it is. */
export function usePortInNumberValidation({
  relatedCategoryId,
  buildList,
  language,
}: {
  relatedCategoryId?: string;
  buildList: Parameters<typeof loadDonorOperators>[1];
  language: string;
}) {
  const { result: operatorsList = [], ...operators } = useSelectionLoad(
    relatedCategoryId || undefined,
    () => loadDonorOperators(relatedCategoryId ?? '', buildList),
  );
  const oneNumber = useOneAtATime();
  const oneCode = useOneAtATime();
  const { state, getState, change } = useLiveState<PortInState>(() => ({
    ...NO_CODE,
    numberStatus: Waiting,
  }));

  /** Gives the lifetime of the code; rejects when none was sent. */
  const generateOtp = (msisdn: string, isVek: boolean) =>
    oneCode(async (isNewest) => {
      change({ codeStatus: InProgress, codeError: undefined });
      try {
        const request = buildOtpGenerateRequest({
          contactOtp: msisdn,
          language,
          template: isVek ? OtpTemplatePurposeEnum.PORT_IN_VEK : OtpTemplatePurposeEnum.PORT_IN,
        });
        const answer = await generateUserOtp(request ?? raise());
        if (answer.status === ResponseStatusEnum.ERROR) {
          if (isNewest()) change({ codeError: describeUnsentCode(answer.error) });
          return raise();
        }
        const { otpTransactionId, otpExpiresIn } = answer.data;
        if (isNewest()) change({ ...NO_CODE, otpTransactionId });
        return toOtpExpirySeconds(otpExpiresIn);
      } catch (error) {
        if (isNewest()) change({ codeStatus: Failed });
        throw error;
      }
    }, `for ${msisdn}`);

  const { codeStatus, codeError } = state;
  return {
    operatorsList,
    isLoadingOperators: operators.isLoading,
    haveOperatorsFailed: operators.hasFailed,
    reloadOperators: operators.reload,
    isCheckingNumber: state.numberStatus === InProgress,
    otpStatus: {
      isValid: codeStatus === Success,
      isLoading: codeStatus === InProgress,
      hasError: codeStatus === Failed,
    },
    otpError: codeStatus === Failed && codeError ? toOtpErrorNotice(codeError) : undefined,
    generateOtp,

    /** A code that was right vouches for no other number. */
    forgetCode() {
      oneCode.leave();
      change(NO_CODE);
    },

    /** Asks whether the number can come, and sends it a code if so. */
    validateNumber: ({
      msisdnToValidate: msisdn,
      isVek,
      operatorId,
      successCallback,
    }: {
      msisdnToValidate: string;
      isVek: boolean;
      operatorId?: string;
      /** Gets the lifetime of the code, in seconds. */
      successCallback?: (seconds: number) => void;
    }) =>
      oneNumber(async (): Promise<NumberCheck> => {
        change({ ...NO_CODE, numberStatus: InProgress });
        const refuse = (errorCode?: string) => {
          change({ numberStatus: Failed });
          return { isValid: false, errorCode };
        };
        const answer = await validateMnpCustomer({ msisdn, operatorId });
        if (answer.status === ResponseStatusEnum.ERROR) return refuse(answer.error.referenceError);
        try {
          const lifetime = await generateOtp(msisdn, isVek);
          change({ numberStatus: Success });
          successCallback?.(lifetime);
          return { isValid: true };
        } catch {
          const { codeError: reason } = getState();
          return {
            ...refuse(),
            lock: reason?.errorReference ? toOtpErrorNotice(reason) : undefined,
          };
        }
      }, `${msisdn}/${operatorId}`),

    /** Tells what is wrong with the code; nothing when it is right. */
    submitOtp: (otp: string, onValid?: () => void) =>
      oneCode(async (isNewest) => {
        change({ codeStatus: InProgress, codeError: undefined });
        const { otpTransactionId } = getState();
        const answer = await submitUserOtp({ otp, otpTransactionId });
        if (!isNewest()) return undefined;
        if (answer.status === ResponseStatusEnum.ERROR) {
          change({ codeStatus: Failed, codeError: answer.error });
          return answer.error;
        }
        change({ codeStatus: Success });
        onValid?.();
        return undefined;
      }, otp),
  };
}
