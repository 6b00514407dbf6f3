import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import type { MapPoint } from 'tavro_library';
import { POSITION_LIMIT_MS } from './positionLimit';

/** Whether the app may know where the phone is, without asking. Roughly will do. */
export const didUserAllowFindLocation = async (): Promise<boolean> =>
  (await getForegroundPermissionsAsync()).granted;

/** The same, but asks where the user may still be asked. */
export const requestUserLocation = async (): Promise<boolean> =>
  (await requestForegroundPermissionsAsync()).granted;

/** Gives nothing when the phone can't tell, or not soon. */
export async function getCurrentLocation(): Promise<MapPoint | undefined> {
  // With its location switched off, a phone may never answer.
  const limit = new Promise<undefined>((resolve) => {
    setTimeout(resolve, POSITION_LIMIT_MS);
  });
  const position = getCurrentPositionAsync({ accuracy: Accuracy.Balanced });
  const found = await Promise.race([position.catch(() => undefined), limit]);
  return found && { lat: found.coords.latitude, lng: found.coords.longitude };
}
