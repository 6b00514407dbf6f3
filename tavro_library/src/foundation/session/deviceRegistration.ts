import { hasId } from '../requests/answers';
import { ResponseStatusEnum } from '../requests/apiResponse';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { getSession, setSessionDevice } from './sessionStore';
import { finishSignOut, nameDevice } from './signOut';
import type { DeviceInfo } from './userSession';

/** A registration as the host keeps it, for the next start. */
export interface StoredNotificationData {
  id?: string;
  token?: string;
}

export interface DeviceRegistration {
  deviceInfo?: DeviceInfo;
  storedNotificationData?: StoredNotificationData | null;
  setStoredNotificationData: (data: { id: string; token: string }) => unknown;
}

/** Makes the device known to the back end, which then can send it push messages. */
export const registerToken = (device: DeviceInfo) =>
  httpPost<{ id: string }>(
    buildServiceUrl({ journey: ApiJourneyEnum.CommunicationManagement, path: 'devices' }),
    device,
    { answer: hasId },
  );

async function findDeviceKey(
  device: DeviceInfo,
  { storedNotificationData, setStoredNotificationData }: DeviceRegistration,
) {
  if (!device.token) return '';
  if (storedNotificationData?.id && storedNotificationData.token === device.token)
    return storedNotificationData.id;
  const response = await registerToken(device);
  if (response.status === ResponseStatusEnum.ERROR) return '';
  const { id } = response.data;
  await setStoredNotificationData({ id, token: device.token });
  return id;
}

/**
 * Registers the device for push messages. One that can't be registered is known all the same. Tells
 * whether it needs another push token: under this one the back end goes on sending the messages of
 * somebody whose session is over.
 */
export async function registerDevice(registration: DeviceRegistration) {
  const device = registration.deviceInfo ?? getSession().device;
  if (!device) return false;
  const deviceKey = await findDeviceKey(device, registration).catch(() => '');
  setSessionDevice({ ...device, deviceKey });
  if (deviceKey) await nameDevice(deviceKey);
  return finishSignOut();
}
