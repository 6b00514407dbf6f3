import type { Ref } from 'react';
import type { ImageRequireSource } from 'react-native';

/** A place as maps have it, in degrees. */
export interface MapCoordinate {
  latitude: number;
  longitude: number;
}

/** Something happened on the map, at this place. */
export interface MapEvent {
  coordinate: MapCoordinate;
}

export interface MapCamera {
  center: MapCoordinate;
  pitch: number;
  heading: number;
  altitude: number;
  zoom: number;
}

/** A change to the map's own colours, in Google's format. */
export interface MapStyleRule {
  featureType?: string;
  elementType?: string;
  stylers: ({ color: string } | { visibility: 'off' })[];
}

export interface MapHandle {
  /** Moves the middle of the map there; the rest of the camera stays as it is. */
  moveTo: (center: MapCoordinate, duration: number) => void;
}

export interface MapViewProps {
  ref?: Ref<MapHandle> | undefined;
  /** What a screen reader calls it. */
  label: string;
  initialCamera: MapCamera;
  minZoomLevel: number;
  maxZoomLevel: number;
  /** Without one the map has its own, light look. */
  customMapStyle?: MapStyleRule[] | undefined;
  /** A picture laid on a place, with its middle there. */
  marker?: { coordinate: MapCoordinate; picture: ImageRequireSource } | undefined;
  /** From now on the camera can be moved. */
  onMapReady?: (() => void) | undefined;
  /** A finger was laid on the map. */
  onTouchStart?: (() => void) | undefined;
  /** It was lifted; the map may still glide. */
  onTouchEnd?: (() => void) | undefined;
  /** A place was tapped. */
  onPress?: ((event: MapEvent) => void) | undefined;
  /** The user, not the app, has begun to move the map. */
  onMoveStart?: (() => void) | undefined;
  /** The map has come to rest after the user moved it, with this place in its middle. */
  onMoveEnd?: ((event: MapEvent) => void) | undefined;
}
