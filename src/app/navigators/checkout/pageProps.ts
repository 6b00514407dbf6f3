/*
 * Turns the state of the checkout into the one set of props that its pages share. Most of it comes
 * from the current step, so before there is one the lists are empty or undefined and `isComplete`
 * is `false`.
 */
import {
  CheckoutStepIdentifierEnum,
  type CheckoutJourney,
  type CheckoutManager,
  type UserSession,
} from 'tavro_library';
import type { CheckoutPageProps } from './stepPage';

interface PagePropsInput extends Pick<
  CheckoutPageProps,
  | 'navigation'
  | 'route'
  | 'goBack'
  | 'shoppingCartId'
  | 'basketBuyNowId'
  | 'refreshWallet'
  | 'clearRefreshWallet'
> {
  checkout: CheckoutJourney;
  submitStep: CheckoutManager['submitStep'];
  sessionMsisdn: UserSession['msisdn'] | undefined;
}

export function buildPageProps({
  checkout: { steps, currentStep, summary, errorsInfo, validateCheckout },
  submitStep,
  sessionMsisdn,
  ...given
}: PagePropsInput): CheckoutPageProps {
  // Gives `undefined` for a step that isn't part of this journey. `isEsimFlow` asks only whether
  // the step is there, `isNewActivation` also whether it is done.
  const findStep = (step: CheckoutStepIdentifierEnum) => steps.find(({ id }) => id === step);
  // The phone number is the first that isn't null or undefined, so an empty string from the
  // summary still wins over the session's number.
  return {
    ...given,
    params: given.route.params,
    submitStep,
    submitPaymentStep: submitStep,
    summary,
    type: currentStep?.id,
    isComplete: currentStep?.isComplete ?? false,
    itemsToBeConfigured: currentStep?.items,
    availableDeliveryMethods: currentStep?.availableDeliveryMethods,
    availableDeliveryCities: currentStep?.availableDeliveryCities ?? [],
    availablePaymentMethods: currentStep?.availablePaymentMethods,
    paymentDataErrorInfo: {
      hasError: errorsInfo.hasErrorGettingPaymentData ?? false,
      retry: validateCheckout,
    },
    userPhoneNumber:
      summary?.serviceConfigurationDetails?.phoneNumber ??
      summary?.contactOtpDetails?.phoneNumber ??
      sessionMsisdn ??
      '',
    isNewActivation: findStep(CheckoutStepIdentifierEnum.NumberSelection)?.isComplete ?? false,
    isEsimFlow: findStep(CheckoutStepIdentifierEnum.PersonalData) !== undefined,
  };
}
