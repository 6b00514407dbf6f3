/*
 * Gives suggestions, positions and addresses from the maps provider, by one implementation for the
 * apps and another for the web portal in a browser. Requests go through requireAnswer and are
 * mapped to the types of addressInfo, while the portal hands its place searches to the script of
 * the page. Callers get the fitting implementation from getMapsService.
 */
import {
  fetchGeocoding,
  fetchPlaceGeometry,
  fetchPlacePredictions,
} from '../foundation/calls/maps';
import { SystemEnum } from '../foundation/configuration/clientValues';
import { getConfigs } from '../foundation/configuration/configs';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import {
  type AddressInfo,
  mapGooglePlaceToAddress,
  type MapPoint,
  type PlaceSuggestion,
} from './addressInfo';
import { findPlaceInPage, searchPlacesInPage } from './browserMaps';
import { mockedGooglePlace } from './sampleLocations';

/** Each rejects when the maps provider has no usable answer. */
export interface MapsService {
  fetchGoogleMapSuggestionsForText: (search: {
    input: string;
    language?: string;
  }) => Promise<PlaceSuggestion[]>;
  /** With `useMock` the sample address is given, and nothing asked. */
  fetchGooglePlaceDetailsByGeoCode: (
    point: MapPoint & { language?: string },
    useMock?: boolean,
  ) => Promise<AddressInfo>;
  fetchGooglePlaceGeoLocationById: (placeId: string) => Promise<Partial<MapPoint>>;
  fetchGooglePlaceDetailsByCity: (
    city: string,
    language?: string,
    useMock?: boolean,
  ) => Promise<AddressInfo>;
}

/**
 * Shared by the searches by point and by city. The first result is the one used; an empty list
 * ends in raise, which rejects because the function is async.
 */
async function findAddress(search: Parameters<typeof fetchGeocoding>[0], useMock = false) {
  const { results } = useMock ? mockedGooglePlace : await requireAnswer(fetchGeocoding(search));
  return results[0] ? mapGooglePlaceToAddress(results[0]) : raise();
}

const appMapsService: MapsService = {
  fetchGoogleMapSuggestionsForText: async ({ input, language }) => {
    const { predictions } = await requireAnswer(fetchPlacePredictions(input, language));
    return predictions.map(({ id, description, place_id: placeId }) => ({
      id,
      description,
      placeId,
    }));
  },
  // The point is sent as the text of an address: latitude 24.6949 and longitude 46.6853 become
  // '24.6949,46.6853'.
  fetchGooglePlaceDetailsByGeoCode: ({ lat, lng, language }, useMock) =>
    findAddress({ address: `${lat},${lng}`, language }, useMock),
  // The mapper is used for its position; the type promises callers no more than that.
  fetchGooglePlaceGeoLocationById: async (placeId) =>
    mapGooglePlaceToAddress((await requireAnswer(fetchPlaceGeometry(placeId))).result),
  // The country is added to narrow the search: 'Riyadh' is asked as 'Riyadh,Saudi Arabia'.
  fetchGooglePlaceDetailsByCity: (city, language, useMock) =>
    findAddress({ language, address: `${city},Saudi Arabia`, fields: 'geometry' }, useMock),
};

/** Browsers may ask for addresses, but not for places: those come from the provider's own script. */
const webPortalMapsService: MapsService = {
  ...appMapsService,
  // The language is not passed on, as the search in the page takes only the input. These two
  // entries must follow the spread to replace those of the apps.
  fetchGoogleMapSuggestionsForText: ({ input }) => searchPlacesInPage(input),
  fetchGooglePlaceGeoLocationById: findPlaceInPage,
};

/**
 * The Record over SystemEnum makes the compiler ask for an entry when a system is added.
 */
const mapsServiceBySystem: Readonly<Record<SystemEnum, MapsService>> = {
  [SystemEnum.WebPortal]: webPortalMapsService,
  [SystemEnum.AppAndroid]: appMapsService,
  [SystemEnum.AppIOS]: appMapsService,
};

export function getMapsService(): MapsService {
  // Read at each call, so a changed configuration takes effect at once; a caller that keeps the
  // service keeps the old choice.
  const { system } = getConfigs();
  // On a server there is no page script, and the portal's search would find nothing. The typeof
  // test does not throw where window is undeclared.
  const isPortalOnServer = system === SystemEnum.WebPortal && typeof window === 'undefined';
  return isPortalOnServer ? appMapsService : mapsServiceBySystem[system];
}
