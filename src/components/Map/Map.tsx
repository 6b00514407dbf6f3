import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, View } from 'react-native';
import { ButtonType, type MapPoint } from 'tavro_library';
import { CurrentLocation, Navigation, Pin2 } from '../../assets';
import type { MapCoordinate, MapHandle } from '../../platform/map';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../theme';
import { TooltipComponent } from '../Tooltip/TooltipComponent';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { TintedPicture } from '../UI/TintedPicture/TintedPicture';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { handleMapClick, INITIAL_CAMERA } from './camera';
import { MapMiddle } from './MapMiddle';
import { hasMap, MapStyled } from './MapStyled';

interface TooltipConfig {
  isOpen: boolean;
  title: string;
  description: string;
}

interface MapProps {
  /** What the map shows in its middle, under the pin. */
  center?: MapCoordinate | undefined;
  /** Another place is being chosen: the map stays where the user has left it, and shows `center` after that. */
  isChoosing?: boolean;
  /** Where the user is, drawn as a mark. */
  currentLocation?: MapPoint | undefined;
  moveToCurrentLocation?: (() => void) | undefined;
  showCurrentLocationButton: boolean;
  onTouchStart?: (() => void) | undefined;
  /** The touch has changed nothing. */
  onTouchCancel?: (() => void) | undefined;
  onPress?: ((point: MapPoint) => void) | undefined;
  /** The user has moved the map; the point is now in its middle. */
  onTouchEnd?: ((point: MapPoint) => void) | undefined;
  /** A hint on the pin. */
  tooltipConfig?: TooltipConfig;
}

/** Longer than a map needs to tell a tap from the first half of a double tap. */
const TAP_MS = 400;

const toCoordinate = ({ lat, lng }: MapPoint) => ({ latitude: lat, longitude: lng });

/** A map that moves below a pin. */
export function Map({
  center = INITIAL_CAMERA.center,
  isChoosing = false,
  currentLocation,
  moveToCurrentLocation,
  showCurrentLocationButton,
  onTouchStart,
  onTouchCancel,
  onPress,
  onTouchEnd,
  tooltipConfig,
}: MapProps) {
  const { t } = useTranslation();
  const { standard } = useTheme().theme.V2.button[ButtonType.Secondary];
  const drawn = useStyles(styles);
  const map = useRef<MapHandle>(null);
  const [isReady, setIsReady] = useState(false);
  /** Runs out when a lifted finger was neither a tap nor a move. */
  const tap = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isMoving = useRef(false);

  const { latitude, longitude } = center;
  const showCenter = useEffectEvent(() => void handleMapClick({ coordinate: center }, map));
  useEffect(() => {
    if (isReady && !isChoosing) showCenter();
  }, [isReady, isChoosing, latitude, longitude]);
  useEffect(() => () => clearTimeout(tap.current), []);

  const begin = (isMove: boolean) => {
    clearTimeout(tap.current);
    isMoving.current = isMove;
    onTouchStart?.();
  };

  return (
    <View style={drawn.frame}>
      <MapStyled
        ref={map}
        initialCamera={{ ...INITIAL_CAMERA, center }}
        minZoomLevel={12}
        maxZoomLevel={20}
        marker={
          currentLocation && {
            coordinate: toCoordinate(currentLocation),
            picture: CurrentLocation,
          }
        }
        onMapReady={() => setIsReady(true)}
        onTouchStart={() => begin(false)}
        onTouchEnd={() => {
          if (!isMoving.current) tap.current = setTimeout(() => onTouchCancel?.(), TAP_MS);
        }}
        onMoveStart={() => begin(true)}
        onMoveEnd={({ coordinate: { latitude: lat, longitude: lng } }) => {
          isMoving.current = false;
          onTouchEnd?.({ lat, lng });
        }}
        onPress={(event) => {
          clearTimeout(tap.current);
          onPress?.(handleMapClick(event, map));
        }}
      />
      {hasMap() && (
        <MapMiddle pinHeight={PIN.height}>
          <TooltipComponent {...tooltipConfig} shouldShowTooltip={tooltipConfig?.isOpen ?? false}>
            <Image source={Pin2} resizeMode="contain" style={drawn.picture} />
          </TooltipComponent>
        </MapMiddle>
      )}
      {showCurrentLocationButton && moveToCurrentLocation && (
        <Touchable
          label={t('map.myLocation.button.title')}
          onPress={moveToCurrentLocation}
          style={[drawn.button, { backgroundColor: standard.background }]}
        >
          <TintedPicture source={Navigation} tintColor={standard.text} style={drawn.arrow} />
          <Typography type={TypographyType.L0} weight="Medium" color={standard.text}>
            {t('map.myLocation.button.title')}
          </Typography>
        </Touchable>
      )}
    </View>
  );
}

const PIN = { width: scale(32), height: scale(42) };

const styles = createStyles(() => ({
  frame: { flex: 1 },
  picture: PIN,
  button: {
    position: 'absolute',
    end: scale(16),
    bottom: scale(16),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    height: scale(44),
    paddingHorizontal: scale(16),
    borderRadius: scale(22),
  },
  arrow: { width: scale(16), height: scale(16) },
}));
