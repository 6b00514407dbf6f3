import type { RefObject } from 'react';
import type { MapPoint } from 'tavro_library';
import type { MapCamera, MapEvent, MapHandle } from '../../platform/map';

const INITIAL_LOCATION = {
  latitude: 24.743423,
  longitude: 46.681606,
  latitudeDelta: 0.005,
  longitudeDelta: 0.002,
};

const { latitude, longitude } = INITIAL_LOCATION;

export const INITIAL_CAMERA: MapCamera = {
  center: { latitude, longitude },
  pitch: 10,
  heading: 0,
  altitude: 10,
  zoom: 17,
};

export const DEFAULT_ADDRESS: { coordinates: MapPoint } = {
  coordinates: { lat: latitude, lng: longitude },
};

const MOVE_MS = 250;

/** Brings the place of an event to the middle of the map, and gives it as the app has places. */
export function handleMapClick(
  { coordinate }: MapEvent,
  map?: RefObject<MapHandle | null>,
): MapPoint {
  map?.current?.moveTo(coordinate, MOVE_MS);
  return { lat: coordinate.latitude, lng: coordinate.longitude };
}
