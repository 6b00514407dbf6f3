import { didUserAllowFindLocation, requestUserLocation } from '../../platform/location';

/** Goes on once the app may know where the user is; where it may not, nothing happens. */
export async function handleRequestUserLocation(goOn: () => void): Promise<void> {
  if ((await didUserAllowFindLocation()) || (await requestUserLocation())) goOn();
}
