import { icon, map as createMap, marker as createMarker, tileLayer, type Map } from 'leaflet';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import type { MapCoordinate, MapViewProps } from './mapView';

/** What the bundler makes of a picture for the browser. */
interface BundledPicture {
  uri: string;
  width: number;
  height: number;
}

/** As much of the package's style sheet as this map needs; the bundler would load it with the first page. */
const RULES = `
.leaflet-container { position: relative; z-index: 0; overflow: hidden; flex: 1; width: 100%; direction: ltr; cursor: grab; touch-action: none; outline-offset: -2px; }
.leaflet-dragging .leaflet-container, .leaflet-container.leaflet-drag-target { cursor: grabbing; }
.leaflet-pane, .leaflet-layer, .leaflet-tile-container, .leaflet-tile, .leaflet-marker-icon { position: absolute; left: 0; top: 0; }
.leaflet-tile-pane { z-index: 200; }
.leaflet-marker-pane { z-index: 600; }
.leaflet-tile, .leaflet-marker-icon { pointer-events: none; user-select: none; }
.leaflet-tile { visibility: hidden; max-width: none; }
.leaflet-tile-loaded { visibility: inherit; }
.leaflet-zoom-animated { transform-origin: 0 0; }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
.leaflet-zoom-anim .leaflet-tile, .leaflet-pan-anim .leaflet-tile { transition: none; }
`;

const toPair = ({ latitude, longitude }: MapCoordinate): [number, number] => [latitude, longitude];

/** A map that can be dragged, stepped by keys and zoomed, of tiles that the sandbox draws. */
export function PageMap({
  ref,
  label,
  initialCamera,
  minZoomLevel,
  maxZoomLevel,
  customMapStyle,
  marker,
  onMapReady,
  onTouchStart,
  onTouchEnd,
  onPress,
  onMoveStart,
  onMoveEnd,
}: MapViewProps) {
  const element = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<Map>();
  const mover = useRef<'app' | 'user'>(undefined);

  useImperativeHandle(
    ref,
    () => ({
      moveTo(center, duration) {
        // The package tells of the beginning of a move at once, and whose it was is clear only then.
        mover.current = 'app';
        // Only what is near: on the way to another city the browser would lose the tiles.
        map?.panTo(toPair(center), { duration: duration / 1000 });
        mover.current = undefined;
      },
    }),
    [map],
  );

  const open = useEffectEvent((container: HTMLElement) =>
    createMap(container, {
      center: toPair(initialCamera.center),
      zoom: initialCamera.zoom,
      minZoom: minZoomLevel,
      maxZoom: maxZoomLevel,
      zoomControl: false,
      attributionControl: false,
      doubleClickZoom: false,
      // What stands in the middle stays there.
      scrollWheelZoom: 'center',
      touchZoom: 'center',
    }),
  );
  const handleTouchStart = useEffectEvent(() => onTouchStart?.());
  const handleTouchEnd = useEffectEvent(() => onTouchEnd?.());
  const handlePress = useEffectEvent((coordinate: MapCoordinate) => onPress?.({ coordinate }));
  const handleMoveStart = useEffectEvent(() => {
    if (mover.current) return;
    mover.current = 'user';
    onMoveStart?.();
  });
  const handleMoveEnd = useEffectEvent((coordinate: MapCoordinate) => {
    if (mover.current !== 'user') return;
    mover.current = undefined;
    onMoveEnd?.({ coordinate });
  });
  const handleReady = useEffectEvent(() => onMapReady?.());

  useEffect(() => {
    const container = element.current;
    // Where tests draw without a page, there is nothing to draw on.
    if (!container) return;
    const opened = open(container);
    const over = new AbortController();
    const listen = (names: string[], target: EventTarget, listener: (event: Event) => void) => {
      for (const name of names)
        target.addEventListener(name, listener, { signal: over.signal, capture: true });
    };
    let isTouched = false;
    listen(['pointerdown'], container, () => {
      isTouched = true;
      handleTouchStart();
    });
    // A drag may end beside the map.
    listen(['pointerup', 'pointercancel'], window, () => {
      if (isTouched) handleTouchEnd();
      isTouched = false;
    });

    const toCoordinate = ({ lat, lng }: { lat: number; lng: number }) => ({
      latitude: lat,
      longitude: lng,
    });
    opened.on('click', ({ latlng }) => handlePress(toCoordinate(latlng)));
    opened.on('movestart', () => handleMoveStart());
    opened.on('moveend', () => handleMoveEnd(toCoordinate(opened.getCenter())));

    const size = new ResizeObserver(() => opened.invalidateSize({ animate: false }));
    size.observe(container);
    setMap(opened);
    return () => {
      over.abort();
      size.disconnect();
      opened.remove();
    };
  }, []);

  useEffect(() => {
    if (map) handleReady();
  }, [map]);

  const mode = customMapStyle ? 'dark' : 'light';
  useEffect(() => {
    if (!map) return;
    const { lang: language } = document.documentElement;
    const address = `/tiles/{z}/{x}/{y}.svg?language=${language}&mode=${mode}`;
    const tiles = tileLayer(address, { minZoom: 0, maxZoom: 20 }).addTo(map);
    return () => void tiles.remove();
  }, [map, mode]);

  const { latitude, longitude } = marker?.coordinate ?? {};
  const picture = marker?.picture as BundledPicture | undefined;
  useEffect(() => {
    if (!map || latitude === undefined || longitude === undefined || !picture) return;
    const { uri: iconUrl, width, height } = picture;
    const drawn = createMarker([latitude, longitude], {
      icon: icon({ iconUrl, iconSize: [width, height] }),
      interactive: false,
      keyboard: false,
    }).addTo(map);
    return () => void drawn.remove();
  }, [map, latitude, longitude, picture]);

  return (
    <>
      <style href="map" precedence="low">
        {RULES}
      </style>
      <div ref={element} role="application" aria-label={label} />
    </>
  );
}
