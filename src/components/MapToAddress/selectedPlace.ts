import type { AddressInfo, DeliveryCity, MapPoint, PlaceSuggestion } from 'tavro_library';

/** What was chosen: a point on the map, a place that was searched for, or an address as it was typed. */
export type SelectedPlace =
  { coordinates: MapPoint } | { suggestion: PlaceSuggestion } | { addressManualSelection: string };

export const isTyped = (
  place?: SelectedPlace,
): place is Extract<SelectedPlace, { addressManualSelection: string }> =>
  place !== undefined && 'addressManualSelection' in place;

/** The address that is handed back, with the city that it is delivered from. */
export function computeAddressInfoToSubmit(
  place: SelectedPlace | undefined,
  found: AddressInfo | undefined,
  { id: locationId, code: cityCode }: DeliveryCity,
): AddressInfo | undefined {
  if (isTyped(place)) return { address: place.addressManualSelection };
  return place && found && { ...found, locationId, cityCode };
}
