import { Image, StyleSheet, View } from 'react-native';
import { Alert, Pin } from '../../assets';
import { useTranslation } from '../../texts';
import { Colors, scale } from '../../theme';
import { MapMiddle } from '../Map';
import { TintedPicture } from '../UI/TintedPicture/TintedPicture';
import { Typography, TypographyType } from '../UI/Typography/Typography';

interface FakeCustomMarkerProps {
  /** The place can be delivered to. */
  isValid: boolean;
  /** Until then there is no label. */
  mapReady: boolean;
}

const { alerts, grey } = Colors.palette;

/** The pin in the middle of the map, with a word on the place below it. It takes no touches. */
export function FakeCustomMarker({ isValid, mapReady }: FakeCustomMarkerProps) {
  const { t } = useTranslation();
  return (
    <MapMiddle pinHeight={PIN}>
      <View style={styles.marker}>
        {mapReady && (
          <View style={styles.label}>
            {!isValid && (
              <TintedPicture source={Alert} tintColor={alerts.neonRed} style={styles.alert} />
            )}
            <Typography type={TypographyType.L3} color={isValid ? grey.altGrey : alerts.neonRed}>
              {isValid
                ? t('common.maps.location.label.success')
                : t('common.maps.location.label.error')}
            </Typography>
          </View>
        )}
        <Image source={Pin} resizeMode="contain" style={styles.pin} />
      </View>
    </MapMiddle>
  );
}

const PIN = scale(48);

const styles = StyleSheet.create({
  // As high as the pin alone, which the label above it must not move.
  marker: { alignItems: 'center', justifyContent: 'flex-end', height: PIN },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(6),
    marginBottom: scale(4),
    paddingVertical: scale(8),
    paddingHorizontal: scale(12),
    borderRadius: scale(8),
    backgroundColor: Colors.palette.grey.black,
  },
  alert: { width: scale(14), height: scale(14) },
  pin: { width: PIN, height: PIN },
});
