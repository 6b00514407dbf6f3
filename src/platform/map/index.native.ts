import { Platform } from 'react-native';
import { EnvironmentConfig as values } from '../../settings';

export { PhoneMap as MapView } from './PhoneMap';
export type * from './mapView';

/** Whether there is a map at all. Else it must not be drawn: without a key it ends the app. */
export const isMapAvailable =
  (Platform.OS === 'ios' ? values.GOOGLE_MAPS_KEY_IOS : values.GOOGLE_MAPS_KEY_ANDROID) !== '';
