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
import { UNCLEAR_PAYMENT } from './paymentErrors';
import { hasPaymentFailed, type PaymentResult } from './paymentStates';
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
}

export interface VekBankOptions extends LoadingCallbacks {
  basket: ClientBasket;
  updatePaymentMethod: NonNullable<CheckoutPaymentParams['actions']>['updatePaymentMethod'];
  submitStep: CheckoutManager['submitStep'];
  content: PaymentMethodOption;
}

const isPaid = (status: PaymentFlow) =>
  status === PaymentFlow.Done || status === PaymentFlow.Closed;

/** What to do next: a code that was sent once can't be sent again. */
const UNCLEAR_TEXTS = {
  msisdn: 'checkout.payment.errors.unclear',
  otp: 'checkout.v2.steps.payment.vek.otp.unclear',
};

/** A lost answer is no refusal. */
function explain(
  step: keyof typeof UNCLEAR_TEXTS,
  { refusal, errorCode, isStillUnclear }: PaymentResult,
): VekPayError {
  if (refusal || errorCode !== UNCLEAR_PAYMENT) return mapVekPayError(step, refusal);
  const key = isStillUnclear ? 'checkout.payment.errors.stillUnclear' : UNCLEAR_TEXTS[step];
  return { title: getConfigs().translate(key), description: '', type: 'input' };
}

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;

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
  const { state, getState, change } = useLiveState<Requests>(() => ({
    msisdn: { status: Waiting },
    otp: { status: Waiting },
  }));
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
      const isCodeSent = !hasPaymentFailed(result.status) && !Number.isNaN(otpExpiresIn);
      change({
        msisdn: isCodeSent
          ? { status: Success, otpExpiresIn }
          : { status: Failed, error: explain('msisdn', result) },
      });
    },

    async submitVekBankOtp({ otp }: { otp: string }) {
      if (getState().otp.status === InProgress) return;
      change({ otp: { status: InProgress } });
      const result = await submitPaymentWithOtp({ otp });
      change({
        otp: hasPaymentFailed(result.status)
          ? { status: Failed, error: explain('otp', result) }
          : { status: Success },
      });
    },

    /** The wallet asks its owner in its own app: the payment may still go through. */
    isWaitingForApproval: state.otp.error?.type === 'modal',
    /** Leads back to the number, once it is clear what the owner has said in the wallet's app. */
    async resetErrorStatus() {
      const wasAsked = getState().otp.error?.type === 'modal';
      change({ msisdn: { status: wasAsked ? InProgress : Waiting }, otp: { status: Waiting } });
      if (!wasAsked) return;
      await reload();
      change({ msisdn: { status: Waiting } });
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
