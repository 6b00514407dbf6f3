/*
 * Draws the native Google map and turns its events into the callbacks of the shared map props.
 * Touches come from the surrounding view, presses and moves from the map itself, and the remaining
 * props pass through unchanged. Moves count only when a gesture caused them, so those begun
 * through the handle go unreported.
 */
import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import GoogleMap, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';
import type { MapViewProps } from './mapView';

/**
 * Fractions of the picture's width and height: half of each lays its middle on the coordinate.
 */
const MIDDLE = { x: 0.5, y: 0.5 };

/** Google's map, on iPhones too. */
export function PhoneMap({
  ref,
  label,
  marker,
  onMapReady,
  onTouchStart,
  onTouchEnd,
  onPress,
  onMoveStart,
  onMoveEnd,
  ...look
}: MapViewProps) {
  const map = useRef<GoogleMap>(null);

  useImperativeHandle(ref, () => ({
    // Naming only the center leaves zoom, pitch and heading alone.
    moveTo: (center, duration) => map.current?.animateCamera({ center }, { duration }),
  }));

  /** The region's own middle is off as soon as the map is tilted. */
  const reportMove = async () => {
    const camera = await map.current?.getCamera();
    // Without a mounted map there is no camera, and nothing is reported.
    if (camera) onMoveEnd?.({ coordinate: camera.center });
  };

  return (
    <View
      style={styles.fill}
      onTouchStart={onTouchStart}
      onTouchEnd={onTouchEnd}
      onTouchCancel={onTouchEnd}
    >
      <GoogleMap
        ref={map}
        {...look}
        provider={PROVIDER_GOOGLE}
        accessibilityLabel={label}
        style={styles.fill}
        zoomEnabled
        scrollDuringRotateOrZoomEnabled={false}
        showsCompass={false}
        toolbarEnabled={false}
        onMapReady={onMapReady}
        onPress={({ nativeEvent: { coordinate } }) => onPress?.({ coordinate })}
        onRegionChangeStart={(_, { isGesture }) => isGesture && onMoveStart?.()}
        onRegionChangeComplete={(_, { isGesture }) => isGesture && void reportMove()}
      >
        {marker && (
          <Marker
            coordinate={marker.coordinate}
            image={marker.picture}
            anchor={MIDDLE}
            tracksViewChanges={false}
          />
        )}
      </GoogleMap>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
