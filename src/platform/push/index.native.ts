import { PermissionsAndroid, Platform } from 'react-native';
import { hasGoogleServices } from '../../settings';
import { wasLaunchFollowed } from '../launch';
import { type PushData, type PushListener } from './pushData';

export { type PushData, type PushListener } from './pushData';

/** Loaded only by builds that have it: without its native half it fails. */
const google = hasGoogleServices ? import('@react-native-firebase/messaging') : undefined;

type Google = Awaited<NonNullable<typeof google>>;
type Message = Awaited<ReturnType<Google['getInitialNotification']>>;

/** Google's type also allows records, which its servers never send. */
const readData = (message: Message) => message?.data as PushData | undefined;

/** The token under which the back end reaches this phone. */
export async function getPushToken(): Promise<string | undefined> {
  const messaging = await google;
  return messaging?.getToken(messaging.getMessaging());
}

/** Another token in its place: what is sent to the one before reaches nobody. */
export async function renewPushToken(): Promise<string | undefined> {
  const messaging = await google;
  await messaging?.deleteToken(messaging.getMessaging());
  return getPushToken();
}

/** Whether the system lets pushes through to the app at all; iPhones need a token of their own. */
export async function canReceivePushes(): Promise<boolean> {
  if (Platform.OS !== 'ios') return true;
  const messaging = await google;
  return Boolean(await messaging?.getAPNSToken(messaging.getMessaging()));
}

/** The push by which the user opened the app. */
export async function getLaunchPush(): Promise<PushData | undefined> {
  const messaging = await google;
  if (!messaging || (await wasLaunchFollowed)) return undefined;
  return readData(await messaging.getInitialNotification(messaging.getMessaging()));
}

const listen =
  (event: 'onMessage' | 'onNotificationOpenedApp') =>
  (listener: PushListener): (() => void) => {
    const listening = google?.then((messaging) =>
      messaging[event](messaging.getMessaging(), (message) => listener(readData(message) ?? {})),
    );
    return () => void listening?.then((stop) => stop());
  };

/** Pushes that arrive while the app is on screen. */
export const onPush = listen('onMessage');

/** Pushes that the user taps while the app is in the background. */
export const onPushTapped = listen('onNotificationOpenedApp');

/** Asks the user to allow notifications. Only an iPhone's answer is waited for: it asks one question at a time. */
export async function requestPushPermission(): Promise<void> {
  const messaging = await google;
  if (!messaging) return;
  if (Platform.OS === 'ios') await messaging.requestPermission(messaging.getMessaging());
  else void PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS);
}
