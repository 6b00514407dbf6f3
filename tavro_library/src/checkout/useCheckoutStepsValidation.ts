/*
 * Asks the back end which checkout steps a basket needs and keeps the sorted answer, with the
 * state of the request, for a component to show. loadSteps turns either kind of answer into a
 * union of steps or an error, and validateCheckout writes that into state that belongs to
 * basketId. Such a call takes a ticket from startLoad first and checks it after the await, so an
 * answer that was overtaken changes nothing.
 */
import { useContext } from 'react';
import { useAnalytics } from '../foundation/analytics/useAnalytics';
import { AnalyticsEventNamesEnum } from '../foundation/analytics/eventNames';
import { requestCheckoutValidation } from '../foundation/calls/checkoutManagement';
import { FeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { isCheckoutStepEnabled } from '../foundation/helpers/checkoutSteps';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import { useNewest } from '../foundation/newest';
import { type ApiError, ResponseStatusEnum } from '../foundation/requests/apiResponse';
import {
  FAILED,
  IN_PROGRESS,
  type RequestState,
  SUCCESS,
  WAITING,
} from '../foundation/requests/requestState';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { useOwnedState } from '../foundation/useOwned';
import { BasketTypeEnum } from '../foundation/values/basket';
import { type CheckoutStep, mapServerStep, sortCheckoutSteps } from './checkoutSteps';

const UNEXPECTED: ApiError = { errorCode: ErrorCodeEnum.UNEXPECTED_ERROR };

async function loadSteps(
  basket: ClientBasket,
  language: string,
  enableTransferOfOwnership: boolean,
): Promise<{ steps: CheckoutStep[] } | { error: ApiError }> {
  // The care compensation flag travels as the string 'true'; a basket of another type sends an
  // empty context.
  const response = await requestCheckoutValidation({
    shoppingCartId: basket.id,
    language,
    context: basket.type === BasketTypeEnum.CARE_COMPENSATION ? { isCareCompensation: 'true' } : {},
  });
  if (response.status === ResponseStatusEnum.ERROR)
    return { error: { errorCode: response.error.errorCode ?? ErrorCodeEnum.UNEXPECTED_ERROR } };
  // Mapping and sorting sit inside the try, so a step that makes them throw gives the unexpected
  // error instead of a rejected validateCheckout.
  try {
    // Where mapServerStep gives null or undefined, the empty array lets flatMap drop the step:
    // three enabled steps of which one has no mapping give two.
    const steps = response.data
      .filter((step) => step.required && isCheckoutStepEnabled({ step, enableTransferOfOwnership }))
      .flatMap((serverStep) => mapServerStep({ serverStep, basket }) ?? []);
    return { steps: sortCheckoutSteps(steps) };
  } catch {
    return { error: UNEXPECTED };
  }
}

/** Asks the server which steps a checkout needs and which are done. The newest question counts. */
export function useCheckoutStepsValidation({
  language,
  basketId,
}: {
  language: string;
  /** Another basket has steps of its own. */
  basketId?: string;
}) {
  const { enableTransferOfOwnership } = useContext(FeatureTogglesContext);
  const { logEvent } = useAnalytics();
  const startLoad = useNewest(basketId);
  const [steps, setSteps] = useOwnedState<CheckoutStep[]>(() => [], basketId);
  const [request, setRequest] = useOwnedState<RequestState>(() => WAITING, basketId);

  return {
    steps,
    status: request.status,
    error: request.error,
    /** Gives the new steps, or nothing when it failed or a later call took its place. */
    async validateCheckout(basket?: ClientBasket): Promise<CheckoutStep[] | undefined> {
      if (!basket?.id) return undefined;
      // Taken before the await: with two calls under way, the first finds itself replaced even if
      // its answer comes last.
      const isNewest = startLoad();
      setRequest(IN_PROGRESS);
      const outcome = await loadSteps(basket, language, Boolean(enableTransferOfOwnership));
      // The later call owns the request state by now, so an overtaken one leaves without a log
      // entry, an error or steps.
      if (!isNewest()) return undefined;
      if ('error' in outcome) {
        logEvent(AnalyticsEventNamesEnum.DELIVERY_ERROR, {
          reason: outcome.error.errorMessage ?? ErrorCodeEnum.UNEXPECTED_ERROR,
        });
        // Steps of an earlier success stay beside the error, since setSteps is called on success
        // only.
        setRequest({ ...FAILED, error: outcome.error });
        return undefined;
      }
      setSteps(outcome.steps);
      setRequest(SUCCESS);
      return outcome.steps;
    },
  };
}
