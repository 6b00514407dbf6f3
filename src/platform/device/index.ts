import { applicationName, nativeApplicationVersion } from 'expo-application';
import Constants from 'expo-constants';
import { brand, designName, deviceType, DeviceType, modelId, modelName } from 'expo-device';
import { Platform } from 'react-native';

/** The app's own name and version; the page has them from its build. */
export const app = {
  name: applicationName ?? Constants.expoConfig?.name ?? '',
  version: nativeApplicationVersion ?? Constants.expoConfig?.version ?? '',
};

export const device = {
  system: Platform.OS,
  systemVersion: Platform.Version ?? '',
  brand: brand ?? '',
  type: DeviceType[deviceType ?? DeviceType.UNKNOWN],
  /** What the maker calls the hardware, not what the shops call it. */
  model: modelId ?? designName ?? modelName ?? '',
};
