import { getConfigs } from '../../foundation/configuration/configs';
import type { ClientBasket } from '../../foundation/holders/clientBasket';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { useLiveState } from '../../foundation/useLiveState';
import { CheckoutStepIdentifierEnum } from '../../foundation/values/checkout';
import { PaymentMethodEnum } from '../../foundation/values/payments';
import type { CheckoutManager } from '../checkoutContexts';
import type { PaymentMethodOption } from '../checkoutSteps';
import { hasPaymentFailed } from './paymentStates';
import { type CheckoutPaymentParams, useCheckoutPaymentEngine } from './useCheckoutPaymentEngine';
import { mapVekPayError, type VekPayError } from './vekPayErrors';

interface StepRequest {
  status: RequestStatusEnum;
  error?: VekPayError;
}

interface Requests {
  msisdn: StepRequest & {
    /** In seconds. */
    otpExpiresIn?: number;
  };
  otp: StepRequest;
}

interface VekBankOptions extends LoadingCallbacks {
  basket: ClientBasket;
  updatePaymentMethod: NonNullable<CheckoutPaymentParams['actions']>['updatePaymentMethod'];
  submitStep: CheckoutManager['submitStep'];
  content: PaymentMethodOption;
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
  const { submitPaymentWithOtp } = useCheckoutPaymentEngine({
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
      const { status, refusal } = await submitPaymentWithOtp({
        msisdn,
        firstStepCallBack: (expiresIn) => (otpExpiresIn = Number(expiresIn)),
      });
      const isCodeSent = !hasPaymentFailed(status) && !Number.isNaN(otpExpiresIn);
      change({
        msisdn: isCodeSent
          ? { status: Success, otpExpiresIn }
          : { status: Failed, error: mapVekPayError('msisdn', refusal) },
      });
    },

    async submitVekBankOtp({ otp }: { otp: string }) {
      if (getState().otp.status === InProgress) return;
      change({ otp: { status: InProgress } });
      const { status, refusal } = await submitPaymentWithOtp({ otp });
      change({
        otp: hasPaymentFailed(status)
          ? { status: Failed, error: mapVekPayError('otp', refusal) }
          : { status: Success },
      });
    },

    /** Also leads back to the number. */
    resetErrorStatus: () => change({ msisdn: { status: Waiting }, otp: { status: Waiting } }),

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
