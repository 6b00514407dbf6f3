import { Image, StyleSheet, View } from 'react-native';
import { Alert, Pin } from '../../assets';
import { useTranslation } from '../../texts';
import { Colors, scale } from '../../theme';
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
    <View style={styles.middle}>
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
    </View>
  );
}

const PIN = scale(48);

const styles = StyleSheet.create({
  middle: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  // The tip stands in the middle, and the label above it moves nothing.
  marker: { alignItems: 'center', justifyContent: 'flex-end', height: PIN, marginBottom: PIN },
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
