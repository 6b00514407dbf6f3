import { applicationName, nativeApplicationVersion } from 'expo-application';
import { brand, designName, deviceType, DeviceType, modelId } from 'expo-device';
import { Platform } from 'react-native';

/** The app's own name and version, as the phone lists them. */
export const app = {
  name: applicationName ?? '',
  version: nativeApplicationVersion ?? '',
};

export const device = {
  system: Platform.OS,
  systemVersion: Platform.Version,
  brand: brand ?? '',
  type: DeviceType[deviceType ?? DeviceType.UNKNOWN],
  /** What the maker calls the hardware; only iPhones have an id of their own for it. */
  model: modelId ?? designName ?? '',
};
