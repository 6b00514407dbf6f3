import { View, type DimensionValue } from 'react-native';
import { getConfigs } from 'tavro_library';
import { isMapAvailable, MapView, type MapViewProps } from '../../platform/map';
import { useTranslation } from '../../texts';
import { createStyles, scale, ThemeMode, useStyles, useTheme } from '../../theme';
import { TypographyTypeV2, TypographyV2 } from '../UI-V2/Typography/Typography';
import { darkStyle } from './darkStyle';

interface MapStyledProps extends Omit<MapViewProps, 'customMapStyle' | 'label'> {
  /** The whole screen when not given. */
  width?: DimensionValue;
}

/** No map of the Huawei services can be built, and Google's needs a key and Google's services. */
export const hasMap = () => isMapAvailable && !getConfigs().hasHms;

/** The map in the colours of the mode, or a word on what to do without one. */
export function MapStyled({ width = '100%', ...map }: MapStyledProps) {
  const { t } = useTranslation();
  const { mode } = useTheme();
  const { frame, missing, message } = useStyles(styles);
  if (!hasMap())
    return (
      <View style={[frame, missing, { width }]}>
        <TypographyV2 type={TypographyTypeV2.BodyM} style={message}>
          {t('map.notAvailable')}
        </TypographyV2>
      </View>
    );
  return (
    <View style={[frame, { width }]}>
      <MapView
        {...map}
        label={t('accessibility.map')}
        customMapStyle={mode === ThemeMode.DARK ? darkStyle : undefined}
      />
    </View>
  );
}

const styles = createStyles(({ V2: { background, text } }) => ({
  frame: { flex: 1, minHeight: scale(100), backgroundColor: background.surface.primary },
  missing: { alignItems: 'center', justifyContent: 'center', padding: scale(40) },
  message: { color: text.secondary, textAlign: 'center' },
}));
