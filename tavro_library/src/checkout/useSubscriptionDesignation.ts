/*
 * Sends the chosen number to the server as the line a cart is for, then completes the checkout
 * step with the same number. The request comes first, and its answer decides the rest: an error
 * goes to the caller's `onError` in translated form, while success puts the number into the basket
 * and then submits the step.
 */
import { useState } from 'react';
import { designateTargetSubscription } from '../foundation/calls/checkoutManagement';
import { getConfigs } from '../foundation/configuration/configs';
import type { Translate } from '../foundation/configuration/libraryConfig';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { RelatedEntityType } from '../foundation/values/cart';
import { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import { useCheckoutBasketContext, useCheckoutManagerContext } from './checkoutContexts';
import { mapExternalTargetNumberError, type TargetNumberError } from './targetNumberErrors';

/** The step that names the line which a purchase is for. */
export function useSubscriptionDesignation({
  shoppingCartId,
  translator,
  onLoadingStart,
  onLoadingDone,
}: LoadingCallbacks & { shoppingCartId: string; translator: Translate }) {
  const { submitStep } = useCheckoutManagerContext();
  const { basket, updateBasket } = useCheckoutBasketContext();
  const [isLoading, setIsLoading] = useState(false);
  const oneAtATime = useOneAtATime();
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });

  return {
    stepSubmit: (msisdn: string, onError: (error: TargetNumberError) => void) =>
      oneAtATime(async () => {
        setIsLoading(true);
        // Read when the step is submitted, not when the hook renders, so the request takes the
        // language configured at that moment.
        const { language } = getConfigs();
        const response = await designateTargetSubscription({ shoppingCartId, msisdn, language });
        // Loading ends with the request, so the loading callbacks don't cover the step submission
        // that follows.
        setIsLoading(false);
        // An error answer ends the step here, with the basket's target unchanged and nothing
        // submitted.
        if (response.status === ResponseStatusEnum.ERROR)
          return onError(mapExternalTargetNumberError(response.error.errorCode, translator));
        // Whoever leaves now and comes back later finds the line there.
        updateBasket({ ...basket, target: [{ id: msisdn, type: RelatedEntityType.MSISDN }] });
        await submitStep({
          id: CheckoutStepIdentifierEnum.SubscriptionDesignation,
          payload: { shoppingCartId, phoneNumber: msisdn },
        });
      }),
  };
}
