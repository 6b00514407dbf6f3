import { getConfigs } from '../../foundation/configuration/configs';
import type { ClientBasket } from '../../foundation/holders/clientBasket';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { useLiveState } from '../../foundation/useLiveState';
import { CheckoutStepIdentifierEnum } from '../../foundation/values/checkout';
import { PaymentFlow } from '../../foundation/values/paymentFlows';
import { PaymentMethodEnum } from '../../foundation/values/payments';
import type { CheckoutManager } from '../checkoutContexts';
import type { PaymentMethodOption } from '../checkoutSteps';
import { EARLIER_ORDERED, UNCLEAR_PAYMENT } from './paymentErrors';
import { type FailedPayment, hasPaymentFailed, type PaymentResult } from './paymentStates';
import { useCheckoutPaymentEngine } from './useCheckoutPaymentEngine';
import type { CheckoutPaymentParams } from './usePaymentParams';
import { mapVekPayError, type VekPayError } from './vekPayErrors';

export interface VekPayStepRequest {
  status: RequestStatusEnum;
  error?: VekPayError;
}

interface Requests {
  msisdn: VekPayStepRequest & {
    /** In seconds. */
    otpExpiresIn?: number;
  };
  otp: VekPayStepRequest;
  /** Of the order itself, not of what was typed: all that is asked waits until it was read. */
  failure: FailedPayment | undefined;
}

export interface VekBankOptions extends LoadingCallbacks {
  basket: ClientBasket;
  updatePaymentMethod: NonNullable<CheckoutPaymentParams['actions']>['updatePaymentMethod'];
  submitStep: CheckoutManager['submitStep'];
  content: PaymentMethodOption;
}

const isPaid = (status: PaymentFlow) =>
  status === PaymentFlow.Done || status === PaymentFlow.Closed;

/** A lost answer is no refusal, and an earlier order says nothing against the code. */
const isOfOrder = ({ refusal, errorCode }: PaymentResult) =>
  errorCode === EARLIER_ORDERED || (!refusal && errorCode === UNCLEAR_PAYMENT);

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;

const BEGINNING: Requests = {
  msisdn: { status: Waiting },
  otp: { status: Waiting },
  failure: undefined,
};

/**
 * The operator's wallet by way of its bank: the wallet's number first, then the code that it gets. The
 * payment step is submitted once the code was accepted.
 */
export function useVekBankPaymentLogic({
  basket,
  updatePaymentMethod,
  submitStep,
  content,
  onLoadingStart,
  onLoadingDone,
}: VekBankOptions) {
  const paymentMethod = PaymentMethodEnum.Vek;
  const isChosen = basket.payment?.paymentMethod === paymentMethod;
  const { submitPaymentWithOtp, reload } = useCheckoutPaymentEngine({
    paymentMethod,
    language: getConfigs().language,
    shoppingCartId: basket.id,
    actions: {
      updatePaymentMethod: isChosen ? undefined : updatePaymentMethod,
      onSuccessCallback: () =>
        void submitStep({
          id: CheckoutStepIdentifierEnum.Payment,
          payload: { paymentMethod, content },
        }),
    },
  });
  const { state, getState, change } = useLiveState(() => BEGINNING);
  const isLoading = [state.msisdn.status, state.otp.status].includes(InProgress);
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });

  return {
    msisdnRequestStatus: state.msisdn,
    otpRequestStatus: state.otp,
    isNumberValid: state.msisdn.status === Success,
    otpExpiresIn: state.msisdn.otpExpiresIn,

    async submitVekBankMsisdn({ msisdn }: { msisdn: string }) {
      if (getState().msisdn.status === InProgress) return;
      change({ msisdn: { status: InProgress } });
      let otpExpiresIn = Number.NaN;
      const result = await submitPaymentWithOtp({
        msisdn,
        firstStepCallBack: (expiresIn) => (otpExpiresIn = Number(expiresIn)),
      });
      // The payment before this one went through after all, and ends the step.
      if (isPaid(result.status)) return change({ msisdn: { status: Waiting } });
      if (isOfOrder(result)) return change({ ...BEGINNING, failure: result });
      const isCodeSent = !hasPaymentFailed(result.status) && !Number.isNaN(otpExpiresIn);
      change({
        msisdn: isCodeSent
          ? { status: Success, otpExpiresIn }
          : { status: Failed, error: mapVekPayError('msisdn', result.refusal) },
      });
    },

    async submitVekBankOtp({ otp }: { otp: string }) {
      if (getState().otp.status === InProgress) return;
      change({ otp: { status: InProgress } });
      const result = await submitPaymentWithOtp({ otp });
      if (isOfOrder(result)) return change({ ...BEGINNING, failure: result });
      change({
        otp: hasPaymentFailed(result.status)
          ? { status: Failed, error: mapVekPayError('otp', result.refusal) }
          : { status: Success },
      });
    },

    failure: state.failure,
    /** Finds out what became of the payment, or leads back to the number where that is known. */
    async tryAgain() {
      change({ msisdn: { status: InProgress } });
      const result = await reload();
      change({ ...BEGINNING, failure: hasPaymentFailed(result.status) ? result : undefined });
    },

    /** The wallet asks its owner in its own app: the payment may still go through. */
    isWaitingForApproval: state.otp.error?.type === 'modal',
    /** Leads back to the number, once it is clear what the owner has said in the wallet's app. */
    async resetErrorStatus() {
      const wasAsked = getState().otp.error?.type === 'modal';
      change({ msisdn: { status: wasAsked ? InProgress : Waiting }, otp: { status: Waiting } });
      if (!wasAsked) return;
      const result = await reload();
      change({ msisdn: { status: Waiting }, failure: isOfOrder(result) ? result : undefined });
    },

    onOtpExpired: () =>
      change({
        otp: {
          status: Failed,
          error: {
            title: '',
            description: getConfigs().translate(
              'checkout.v2.steps.payment.vek.otp.error.INVALID_OTP.description',
            ),
            type: 'input',
          },
        },
      }),
  };
}
