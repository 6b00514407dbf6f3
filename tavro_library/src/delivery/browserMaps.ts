/*
 * Finds places and their positions through the Google maps script that a page has put on
 * globalThis, turning its callbacks into promises. The script is looked up at each call, since it
 * may arrive after this module has loaded. Without it both searches resolve to something empty;
 * with it, a status other than OK rejects. The placeId of a suggestion is what findPlaceInPage
 * takes.
 */
import type { MapPoint, PlaceSuggestion } from './addressInfo';

interface Prediction {
  place_id: string;
  description: string;
}

interface Place {
  geometry: { location: { lat: () => number; lng: () => number } };
}

type Listener<Answer> = (answers: Answer[] | null, status: string) => void;

/** As much as is used here of the script that a page loads from the maps provider. */
interface MapsScript {
  places?: {
    AutocompleteService: new () => {
      getPlacePredictions: (search: { input: string }, listener: Listener<Prediction>) => void;
    };
  };
  Geocoder?: new () => {
    geocode: (search: { placeId: string }, listener: Listener<Place>) => void;
  };
}

const getMapsScript = (): MapsScript =>
  (globalThis as { google?: { maps?: MapsScript } }).google?.maps ?? {};

const waitForAnswers = <Answer>(ask: (listener: Listener<Answer>) => void) =>
  new Promise<Answer[]>((resolve, reject) => {
    // The status becomes the message of the error, so a caller can tell 'OVER_QUERY_LIMIT' from
    // other failures. Null answers with OK count as an empty list.
    ask((answers, status) =>
      status === 'OK' ? resolve(answers ?? []) : reject(new Error(status)),
    );
  });

export async function searchPlacesInPage(input: string): Promise<PlaceSuggestion[]> {
  const { places } = getMapsScript();
  if (!places) return [];
  const service = new places.AutocompleteService();
  const predictions = await waitForAnswers<Prediction>((listener) =>
    service.getPlacePredictions({ input }, listener),
  );
  return predictions.map(({ place_id: placeId, description }) => ({
    id: placeId,
    placeId,
    description,
  }));
}

/** Gives an empty record on a page without the script. */
export async function findPlaceInPage(placeId: string): Promise<Partial<MapPoint>> {
  const { Geocoder } = getMapsScript();
  if (!Geocoder) return {};
  const geocoder = new Geocoder();
  const [place] = await waitForAnswers<Place>((listener) =>
    geocoder.geocode({ placeId }, listener),
  );
  // An OK without a place is a failure, unlike the missing script above, which gives {}.
  if (!place) throw new Error('No such place');
  const { location } = place.geometry;
  return { lat: location.lat(), lng: location.lng() };
}
