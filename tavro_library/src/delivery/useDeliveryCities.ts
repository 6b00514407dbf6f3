import { useState } from 'react';
import { mapStockCities } from '../catalogue/stock';
import { useCheckoutManagerContext } from '../checkout/checkoutContexts';
import type { DeliveryCity } from '../catalogue/stock';
import { fetchDeliveryLocations } from '../foundation/calls/deliveryContent';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { useSelectionLoad } from '../foundation/useSelectionLoad';

const NONE: DeliveryCity[] = [];

/** The cities that the step brings along; the second checkout leaves it to the screen to load them. */
export function useDeliveryCities(language: string) {
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  const { currentStep } = useCheckoutManagerContext();
  // Kept, since the screen stays below those of later steps.
  const [broughtCities] = useState(currentStep?.availableDeliveryCities);
  const { result, status, reload } = useSelectionLoad(
    isTvr4930Enabled || !broughtCities ? language : undefined,
    async (): Promise<DeliveryCity[]> =>
      mapStockCities((await requireAnswer(fetchDeliveryLocations(language))).deliveryLocation),
  );
  return {
    deliveryCities: result ?? broughtCities ?? NONE,
    citiesStatus: status,
    reloadCities: reload,
  };
}
