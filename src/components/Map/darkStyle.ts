/*
 * Builds the colour rules that `MapStyled` hands to the map in dark mode. Two small makers write
 * the rules, one giving a colour and the other switching something off. The list begins with the
 * whole map and narrows to kinds of feature: water is first #212121 like all geometry, then
 * #000000 by its own rule.
 */
import type { MapStyleRule } from '../../platform/map';

/**
 * Without a `featureType` the key is left out altogether, and the rule holds for every feature.
 */
const paint = (color: string, elementType: string, featureType?: string): MapStyleRule => ({
  ...(featureType && { featureType }),
  elementType,
  stylers: [{ color }],
});

const hide = (place: Omit<MapStyleRule, 'stylers'>): MapStyleRule => ({
  ...place,
  stylers: [{ visibility: 'off' }],
});

/** The map in dark mode. A later rule counts more than an earlier one. */
export const darkStyle: MapStyleRule[] = [
  paint('#212121', 'geometry'),
  hide({ elementType: 'labels.icon' }),
  paint('#9E9E9E', 'labels.text.fill'),
  paint('#212121', 'labels.text.stroke'),
  paint('#757575', 'geometry', 'administrative'),
  paint('#9E9E9E', 'labels.text.fill', 'administrative.country'),
  hide({ featureType: 'administrative.land_parcel' }),
  paint('#BDBDBD', 'labels.text.fill', 'administrative.locality'),
  paint('#757575', 'labels.text.fill', 'poi'),
  paint('#181818', 'geometry', 'poi.park'),
  paint('#616161', 'labels.text.fill', 'poi.park'),
  paint('#1B1B1B', 'labels.text.stroke', 'poi.park'),
  paint('#2C2C2C', 'geometry.fill', 'road'),
  paint('#9E9E9E', 'labels.text.fill', 'road'),
  paint('#373737', 'geometry', 'road.arterial'),
  paint('#3C3C3C', 'geometry', 'road.highway'),
  paint('#4E4E4E', 'geometry', 'road.highway.controlled_access'),
  paint('#757575', 'labels.text.fill', 'road.local'),
  paint('#757575', 'labels.text.fill', 'transit'),
  paint('#000000', 'geometry', 'water'),
  paint('#3D3D3D', 'labels.text.fill', 'water'),
];
