import { getStoredText, storeText } from '../storage';
import { type PushData, type PushListener } from './pushData';

export { type PushData, type PushListener } from './pushData';

const TOKEN_KEY = 'pushToken';

/** The sandbox's events, each with those who listen to it. */
const listeners = { push: new Set<PushListener>(), tap: new Set<PushListener>() };

let stream: EventSource | undefined;

function openStream(token: string) {
  stream?.close();
  stream = new EventSource(`/outside/push/${token}/events`);
  for (const [event, those] of Object.entries(listeners))
    stream.addEventListener(event, ({ data }: MessageEvent<string>) => {
      for (const listener of those) listener(JSON.parse(data) as PushData);
    });
}

const listen = (event: keyof typeof listeners) => (listener: PushListener) => {
  listeners[event].add(listener);
  return () => void listeners[event].delete(listener);
};

/**
 * The token under which the sandbox sends to this page. As on a phone it stays the same from one
 * start to the next, unless the other side has forgotten it.
 */
export async function getPushToken(): Promise<string | undefined> {
  const response = await fetch('/outside/push/tokens', {
    method: 'POST',
    body: JSON.stringify({ token: await getStoredText(TOKEN_KEY) }),
  });
  const { token } = (await response.json()) as { token: string };
  void storeText(TOKEN_KEY, token);
  openStream(token);
  return token;
}

/** Another token in its place: what is sent to the one before reaches nobody. */
export async function renewPushToken(): Promise<string | undefined> {
  await storeText(TOKEN_KEY, '');
  return getPushToken();
}

/** Whether the system lets pushes through to the app at all. */
export const canReceivePushes = async (): Promise<boolean> => true;

/** The push by which the user opened the app. */
export const getLaunchPush = async (): Promise<PushData | undefined> => undefined;

/** Pushes that arrive while the app is on screen. */
export const onPush = listen('push');

/** Pushes that the user taps while the app is in the background. */
export const onPushTapped = listen('tap');

/** Asks the user to allow notifications, where the system wants that. */
export const requestPushPermission = async (): Promise<void> => {};
