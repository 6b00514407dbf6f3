import {
  PlatformType,
  registerDevice,
  type DeviceInfo,
  type StoredNotificationData,
} from 'tavro_library';
import { app, device } from '../../platform/device';
import { getStorageData, setStorageData } from '../../platform/storage';

const STORAGE_KEY = 'NOTIFICATION_DATA';

const getDeviceInfo = (token: string): DeviceInfo => ({
  token,
  OS: device.system,
  OSVersion: device.systemVersion,
  brand: device.brand,
  type: device.type,
  model: device.model,
  platform: { type: PlatformType.APP, name: app.name, version: app.version },
});

/**
 * Makes the phone known to the back end, unless it was under this token already. Tells whether it needs
 * another one, to be rid of somebody else's messages.
 */
export async function registerPhone(token: string): Promise<boolean> {
  return registerDevice({
    deviceInfo: getDeviceInfo(token),
    storedNotificationData: await getStorageData<StoredNotificationData>(STORAGE_KEY),
    setStoredNotificationData: (data) => void setStorageData(STORAGE_KEY, data),
  });
}
