import { useCheckoutBasketContext } from '../checkout/checkoutContexts';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import { BasketTypeEnum } from '../foundation/values/basket';
import { ContentTypeEnum } from '../foundation/values/catalogue';
import { type CodeStepCallbacks, useCodeStep } from './useCodeStep';

/** Codes go to any number, whoever its operator is; so does what is told of a parcel. */
const FOR_ANY_NUMBER: readonly (string | undefined)[] = [
  ContentTypeEnum.CARDSNCODES,
  ContentTypeEnum.REWARDS,
  ContentTypeEnum.DEVICE,
];

/** A gift isn't for the giver's line. */
const isForLine = ({ type, basketItems }: ClientBasket) =>
  type !== BasketTypeEnum.GIFT &&
  !basketItems.every(({ productType }) => FOR_ANY_NUMBER.includes(productType));

/** The step that proves a number which the buyer types. */
export function useCheckoutContactOtp({
  proceedCallback,
  ...options
}: CodeStepCallbacks & { language: string; proceedCallback: (msisdn: string) => void }) {
  const { basket } = useCheckoutBasketContext();
  const { sendCode, submitCode, error, ...step } = useCodeStep(options);
  return {
    /** Only a line of the operator can have what is bought; else any number of the buyer's will do. */
    isForLine: isForLine(basket),
    onSubmitMsisdn: (msisdn: string, onCreated?: () => void) => sendCode({ msisdn }, onCreated),
    onSubmitOtp: (otp: string) =>
      submitCode({ otp, successCallback: proceedCallback, shouldAuthenticateUser: true }),
    onResetState: step.onResetState,
    onCloseOtp: step.onCloseOtp,
    customErrorMessage: step.customErrorMessage,
    error,
    otpHasError: error !== undefined,
    otpError: step.otpError,
  };
}
