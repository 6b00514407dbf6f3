import { findAddress, hasLocalServices } from '../configuration/addresses';
import { BUILT_IN_ADDRESSES } from '../configuration/builtInSettings';
import { getConfigs } from '../configuration/configs';
import { type AnswerRule, isListOf, isOptional, isRecord, isValue } from '../requests/answers';
import { httpGet } from '../requests/sendRequest';
import { buildQuery } from '../requests/urlEncoding';

/** A place as the maps provider describes it. */
export interface GeocodedPlace {
  formatted_address?: string;
  address_components?: { long_name: string; types: string[] }[];
  geometry?: { location: { lat: number; lng: number } };
}

interface PlacePrediction {
  id?: string;
  place_id: string;
  description: string;
}

/** A portal can do without: there an address is a city, and what the customer says of it. */
export const hasMaps = () => Boolean(getConfigs().geolocation?.mapsEndpoint) || hasLocalServices();

/** The provider's services, each with our key: what is asked for is added to it. */
function getGoogleMapsEndpoints() {
  const { mapsKey = '', mapsEndpoint } = getConfigs().geolocation ?? {};
  const address = findAddress('geolocation.mapsEndpoint', mapsEndpoint, BUILT_IN_ADDRESSES.maps);
  const build = (service: string) =>
    `${address}/maps/api/${service}/json?key=${encodeURIComponent(mapsKey)}`;
  return {
    geocoding: build('geocode'),
    placeDetails: build('place/details'),
    placeAutocomplete: build('place/autocomplete'),
  };
}

const isNumber: AnswerRule = (data) => typeof data === 'number';
const isPlace = isRecord({
  address_components: isOptional(isListOf(isRecord({ types: isListOf(isValue) }))),
  geometry: isOptional(isRecord({ location: isRecord({ lat: isNumber, lng: isNumber }) })),
});

const ask = <Answer>(
  endpoint: string,
  fields: Record<string, string | undefined>,
  answer: AnswerRule,
) => httpGet<Answer>(`${endpoint}&${buildQuery(fields)}`, { external: true, answer });

/** The best match comes first. */
export const fetchGeocoding = (fields: { address: string; language?: string; fields?: string }) =>
  ask<{ results: GeocodedPlace[] }>(
    getGoogleMapsEndpoints().geocoding,
    fields,
    isRecord({ results: isListOf(isPlace) }),
  );

/** Where a place lies. */
export const fetchPlaceGeometry = (placeId: string) =>
  ask<{ result: GeocodedPlace }>(
    getGoogleMapsEndpoints().placeDetails,
    { place_id: placeId, fields: 'geometry' },
    isRecord({ result: isPlace }),
  );

export const fetchPlacePredictions = (input: string, language?: string) =>
  ask<{ predictions: PlacePrediction[] }>(
    getGoogleMapsEndpoints().placeAutocomplete,
    { language, input },
    isRecord({ predictions: isListOf(isRecord({ place_id: isValue })) }),
  );
