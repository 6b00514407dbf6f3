/*
 * Draws the component with the push, Huawei and navigation modules mocked, and reads from the
 * mocks' calls what a start has done. Each test goes through `start`, which waits for the promises
 * that the effect sets off. Storage is cleared between tests but not within one, so a test can
 * start twice and see what the first start left.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, render } from '@testing-library/react-native';
import { registerDevice, updatePushMessage } from 'tavro_library';
import { useOpenLink } from '../../navigation';
import { getGalleryLink } from '../../platform/huawei';
import * as push from '../../platform/push';
import { NotificationsSetup } from './NotificationsSetup';

jest.mock('../../platform/push', () => ({
  canReceivePushes: jest.fn(async () => true),
  getPushToken: jest.fn(async () => 'TOKEN'),
  getLaunchPush: jest.fn(async () => ({ click_action: 'launch.html', inAppId: 'P1' })),
  onPush: jest.fn(() => jest.fn()),
  onPushTapped: jest.fn(() => jest.fn()),
}));
jest.mock('../../platform/huawei', () => ({ getGalleryLink: jest.fn(async () => 'gallery.html') }));
jest.mock('../../navigation', () => ({ useOpenLink: jest.fn() }));
// `registerDevice` stores its data but resolves to undefined, so `register` ends before it asks
// for a renewed token, which the push mock doesn't offer.
jest.mock('tavro_library', () => ({
  ...jest.requireActual('tavro_library'),
  registerDevice: jest.fn(async ({ setStoredNotificationData }) =>
    setStoredNotificationData({ id: 'KEY', token: 'TOKEN' }),
  ),
  updatePushMessage: jest.fn(),
}));

const openLink = jest.fn();
/**
 * Google's handler has no launch link, so `openLink` is also called with undefined; the filter
 * drops that call.
 */
const openedLinks = () => openLink.mock.calls.flat().filter(Boolean);

beforeEach(async () => {
  jest.clearAllMocks();
  // The same function on each drawing: a new one would make the effect run again.
  jest.mocked(useOpenLink).mockReturnValue(openLink);
  await AsyncStorage.clear();
});

async function start(hasHms = false) {
  const screen = render(<NotificationsSetup isNavigationReady hasHms={hasHms} />);
  await act(async () => {});
  return screen;
}

test('registers the phone, with what the last start has stored', async () => {
  (await start()).unmount();
  await start();
  const [first, second] = jest.mocked(registerDevice).mock.calls.map(([call]) => call);
  expect(first).toMatchObject({
    deviceInfo: { token: 'TOKEN', platform: { type: 'app' } },
    storedNotificationData: undefined,
  });
  expect(second?.storedNotificationData).toEqual({ id: 'KEY', token: 'TOKEN' });
});

test('follows what launched the app, and listens until it is taken down', async () => {
  const { unmount } = await start();
  expect(openedLinks()).toEqual(['launch.html']);
  expect(updatePushMessage).toHaveBeenCalledWith('P1');

  unmount();
  // What each mock returned is the function that stops the listening.
  for (const listen of [push.onPush, push.onPushTapped])
    expect(jest.mocked(listen).mock.results[0]?.value).toHaveBeenCalledTimes(1);
});

test('an iPhone that gets no pushes is neither registered nor asked what launched the app', async () => {
  jest.mocked(push.canReceivePushes).mockResolvedValueOnce(false);
  await start();
  expect(registerDevice).not.toHaveBeenCalled();
  expect(openedLinks()).toEqual([]);
});

test('Huawei’s services bring links and nothing else', async () => {
  await start(true);
  // `getLaunchLink` and `onLink` each ask once, so the same link is opened twice.
  expect(getGalleryLink).toHaveBeenCalledTimes(2);
  expect(openedLinks()).toEqual(['gallery.html', 'gallery.html']);
  expect(registerDevice).not.toHaveBeenCalled();
  expect(push.onPush).not.toHaveBeenCalled();
});
