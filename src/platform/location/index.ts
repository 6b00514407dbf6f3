import type { MapPoint } from 'tavro_library';
import { POSITION_LIMIT_MS } from './positionLimit';

const ask = () =>
  new Promise<GeolocationPosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(resolve, reject, { timeout: POSITION_LIMIT_MS });
  });

/** Whether the app may know where the device is, without asking. */
export async function didUserAllowFindLocation(): Promise<boolean> {
  try {
    return (await navigator.permissions.query({ name: 'geolocation' })).state === 'granted';
  } catch {
    // Not every browser tells.
    return false;
  }
}

/** The same, but asks where the user may still be asked. Browsers do so when it is looked up. */
export async function requestUserLocation(): Promise<boolean> {
  await ask().catch(() => undefined);
  return didUserAllowFindLocation();
}

/** Gives nothing when the device can't tell, or not soon. */
export async function getCurrentLocation(): Promise<MapPoint | undefined> {
  try {
    const { latitude: lat, longitude: lng } = (await ask()).coords;
    return { lat, lng };
  } catch {
    return undefined;
  }
}
