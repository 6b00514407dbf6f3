export { PageMap as MapView } from './PageMap';
export type * from './mapView';

/** Whether there is a map at all. Else it must not be drawn. */
export const isMapAvailable = true;
