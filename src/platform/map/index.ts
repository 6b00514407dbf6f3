export { PageMap as MapView } from './PageMap';
export type {
  MapCamera,
  MapCoordinate,
  MapEvent,
  MapHandle,
  MapStyleRule,
  MapViewProps,
} from './mapView';

/** Whether there is a map at all. Else it must not be drawn. */
export const isMapAvailable = true;
