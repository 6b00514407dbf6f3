import type { GeocodedPlace } from '../foundation/calls/maps';

/** A position on the map, in degrees. */
export interface MapPoint {
  lat: number;
  lng: number;
}

/** What the search for a place offers. */
export interface PlaceSuggestion {
  id?: string;
  description: string;
  placeId: string;
}

/** An address with its place on the map. */
export interface AddressInfo extends Partial<MapPoint> {
  /** As one text. */
  address?: string;
  stateOrProvince?: string;
  postalCode?: string;
  city?: string;
  country?: string;
  /** Of the city that it is delivered from. */
  locationId?: string;
  cityCode?: string;
  /** The name that the customer gave it. */
  description?: string;
}

/** Whether a place is known; the maps service says 0 where it isn't. */
export const hasPosition = <Place extends Partial<MapPoint>>(
  place?: Place,
): place is Place & MapPoint => Boolean(place?.lat && place.lng);

export function mapGooglePlaceToAddress({
  geometry,
  formatted_address: address,
  address_components: components = [],
}: GeocodedPlace): AddressInfo {
  const find = (type: string) =>
    components.findLast(({ types }) => types.includes(type))?.long_name;
  const city = find('locality');
  return {
    ...geometry?.location,
    address,
    stateOrProvince: find('administrative_area_level_1') ?? city,
    postalCode: find('postal_code'),
    city,
    country: find('country'),
  };
}
