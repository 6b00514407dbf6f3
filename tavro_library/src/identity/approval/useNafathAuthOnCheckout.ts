/*
 * Runs a Nafath approval inside the checkout: the polling hook starts and follows it, and the hook
 * here adds the status text and a submit action. Submitting takes the token and transaction id
 * that polling left in nafathAuthData, writes them into the basket and, only once that has worked,
 * submits the checkout step.
 */
import { useState } from 'react';
import {
  useCheckoutBasketContext,
  useCheckoutManagerContext,
} from '../../checkout/checkoutContexts';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { CheckoutStepIdentifierEnum } from '../../foundation/values/checkout';
import { NafathAuthStatus } from '../../foundation/values/nafath';
import { getNafathStatusText } from './nafathStatusTexts';
import type { NafathApproval } from './useNafathAuth';
import { type NafathPollingOptions, useNafathPolling } from './useNafathPolling';

export interface NafathCheckoutApproval extends NafathApproval {
  /** Puts the approval into the order and ends the step. It can be tried again when that fails. */
  handleSubmitStep: (callbacks: { onSuccess?: () => void; onError: () => void }) => Promise<void>;
}

/** The approval of a purchase. */
export function useNafathAuthOnCheckout({
  customerId,
  nafathServiceName,
  ...loadingCallbacks
}: Pick<NafathPollingOptions, 'customerId' | 'nafathServiceName'> &
  LoadingCallbacks): NafathCheckoutApproval {
  const { submitStep } = useCheckoutManagerContext();
  const { updateBasketIamAuthentication } = useCheckoutBasketContext();
  const approval = useNafathPolling({ customerId, nafathServiceName });
  const { nafathStatus, nafathAuthData } = approval;
  const [submitStatus, setSubmitStatus] = useState(RequestStatusEnum.Waiting);

  // WAITING lasts only until the request for an approval is answered. From IN_PROGRESS on, polling
  // continues without the loading state, so the person can see the number to approve.
  useLoadingCallbacks(
    nafathStatus === NafathAuthStatus.WAITING || submitStatus === RequestStatusEnum.InProgress,
    loadingCallbacks,
  );

  return {
    ...approval,
    descriptionMessage: getNafathStatusText(nafathStatus),

    async handleSubmitStep({ onSuccess, onError }) {
      setSubmitStatus(RequestStatusEnum.InProgress);
      // The token is there only after SUCCESS. An earlier submit fails the checks below and ends
      // in onError without touching the basket.
      const { iamToken, iamTransactionId } = nafathAuthData ?? {};
      const isWritten =
        iamToken &&
        iamTransactionId &&
        (await updateBasketIamAuthentication(iamToken, iamTransactionId));
      if (!isWritten) {
        setSubmitStatus(RequestStatusEnum.Error);
        onError();
        return;
      }
      setSubmitStatus(RequestStatusEnum.Success);
      // The step's submission is not awaited, so onSuccess doesn't tell that it has finished.
      void submitStep({
        id: CheckoutStepIdentifierEnum.IamAuthentication,
        payload: { iamAppToken: iamToken },
      });
      onSuccess?.();
    },
  };
}
