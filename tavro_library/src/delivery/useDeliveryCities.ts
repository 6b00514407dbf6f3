import { mapStockCities } from '../catalogue/stock';
import { useCheckoutManagerContext } from '../checkout/checkoutContexts';
import type { DeliveryCity } from '../checkout/checkoutSteps';
import { fetchDeliveryLocations } from '../foundation/calls/deliveryContent';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { useSelectionLoad } from '../foundation/useSelectionLoad';

const NONE: DeliveryCity[] = [];

/** The cities that the step brings along; the second checkout leaves it to the step to load them. */
export function useDeliveryCities(language: string) {
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  const { currentStep } = useCheckoutManagerContext();
  const { result, status, reload } = useSelectionLoad(
    isTvr4930Enabled ? language : undefined,
    async (): Promise<DeliveryCity[]> =>
      mapStockCities((await requireAnswer(fetchDeliveryLocations(language))).deliveryLocation),
  );
  return {
    deliveryCities: result ?? currentStep?.availableDeliveryCities ?? NONE,
    citiesStatus: status,
    reloadCities: reload,
  };
}
