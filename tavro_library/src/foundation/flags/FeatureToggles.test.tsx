/*
 * Draws the provider and the hook against a sandbox flag service and the configured storage.
 * Flags, faults and stored values are set before a screen is drawn, since on a phone drawing it
 * already starts the loading. Two signs tell the sources apart: isInitiating falls with whatever
 * settles the start, while toggle rises above 0 only with a fetched answer.
 */
import { setImmediate } from 'node:timers/promises';
import { act } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import { SystemEnum } from '../configuration/clientValues';
import { getConfigs, updateConfigs } from '../configuration/configs';
import { startBackEnd } from '../testing/backEnd';
import { renderHook } from '../testing/renderHook';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  type FeatureToggles,
  FeatureTogglesProvider,
  useFeatureTogglesContext,
  useFeatureToggles,
} from './FeatureToggles';

const { tell, getCalls } = startBackEnd(startSandbox);

const store = (flags: object) => getConfigs().localStorage.set('featureToggles', flags);

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  updateConfigs({ featureTogglesKey: 'environment' });
});

const openScreen = () => renderHook(useFeatureTogglesContext, undefined, FeatureTogglesProvider);

test('takes the flags of the service and keeps them for the next start', async () => {
  await tell('flags', { 'enable-save-cards': false, 'tvr-3184-googlemaps-mock': true });
  const first = await openScreen();
  expect(first.result()).toMatchObject({ isInitiating: true, isOutOfScope: true });
  await first.until(({ isInitiating }) => !isInitiating);
  // A flag that the service wasn't told of, such as enableUsageData, comes out true, while the map
  // mock stays false although it was sent as true.
  const fetched = { enableSaveCards: false, enableUsageData: true, enableGoogleMapsMock: false };
  expect(first.result()).toMatchObject({ ...fetched, toggle: 81, isFeatureAvailable: true });

  // With the service failing, the second screen depends on the copy kept by the first:
  // enableUsageData is false by default, yet true is expected.
  await tell('faults', { path: 'feature-toggle', status: 500 });
  const next = await openScreen();
  await next.until(({ isInitiating }) => !isInitiating);
  expect(next.result()).toMatchObject(fetched);
});

test('asks with the key of the gateway, which turns others away', async () => {
  updateConfigs({ services: { ...getConfigs().services, apiGatewayKey: 'gateway key' } });
  const opened = await openScreen();
  await opened.until(({ toggle }) => toggle > 0);
  const [call] = await getCalls('feature-toggle');
  expect(call?.headers).toMatchObject({
    'client-token': 'gateway key',
    'x-environment-key': 'environment',
  });
});

test('shows the stored flags until the service answers, the defaults for those it lacks', async () => {
  await store({ enableSaveCards: false });
  const opened = await openScreen();
  await opened.until(({ isInitiating }) => !isInitiating);
  expect(opened.result()).toMatchObject({ enableSaveCards: false, isOutOfScope: true, toggle: 0 });
  await opened.until(({ toggle }) => toggle > 0);
  expect(opened.result().enableSaveCards).toBe(true);
});

test('a stored copy that is read late changes nothing', async () => {
  let endReading = (_flags: object) => {};
  const reading = new Promise<object>((resolve) => (endReading = resolve));
  updateConfigs({ localStorage: { ...getConfigs().localStorage, get: () => reading } });
  const opened = await openScreen();
  await opened.until(({ toggle }) => toggle > 0);
  // The flags are already fetched by now, so onStored returns the state unchanged and the stored
  // false is dropped.
  await act(async () => endReading({ enableSaveCards: false }));
  expect(opened.result().enableSaveCards).toBe(true);
});

test('a failing service waits for the stored copy, which says who may stay', async () => {
  await tell('faults', { path: 'feature-toggle', status: 503 });
  let endReading = (_flags: object) => {};
  const reading = new Promise<object>((resolve) => (endReading = resolve));
  updateConfigs({ localStorage: { ...getConfigs().localStorage, get: () => reading } });
  const opened = await openScreen();
  // Turns the event loop until something has warned. The storage read is still pending then, so
  // isInitiating has to hold until endReading is called.
  while (jest.mocked(console.warn).mock.calls.length === 0) await act(setImmediate);
  expect(opened.result().isInitiating).toBe(true);
  await act(async () => endReading({ enableSaveCards: true }));
  expect(opened.result()).toMatchObject({ isInitiating: false, enableSaveCards: true });
});

test.each([
  ['never answers', { delay: 500 }, 'environment'],
  ['fails', { status: 503 }, 'environment'],
  ['tells no flags', { body: [] }, 'environment'],
  ['tells something else', { body: { status: 'ok' } }, 'environment'],
  ['has no environment to tell', {}, ''],
])('the start goes on when the service %s', async (_what, fault, featureTogglesKey) => {
  await tell('faults', { path: 'feature-toggle', ...fault });
  // 50 ms is shorter than the delay of 500 ms in the first case, so that request times out before
  // its answer comes.
  updateConfigs({ timeoutRequestsInMilliseconds: 50, featureTogglesKey });
  const opened = await openScreen();
  await opened.until(({ isInitiating }) => !isInitiating);
  // The provider adds isPending as undefined once the start is over; toEqual ignores such keys,
  // where toStrictEqual would fail.
  expect(opened.result()).toEqual({ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, isInitiating: false });
});

test('a portal waits for its configuration', async () => {
  updateConfigs({ system: SystemEnum.WebPortal });
  // Asks for iteration 90 while the sandbox is at 81, so isFeatureAvailable stays false even after
  // the flags are fetched.
  const useToggles = (isConfigLoaded: boolean) => useFeatureToggles(90, isConfigLoaded);
  await store({ enableSaveCards: true });
  const opened = await renderHook<FeatureToggles, boolean>(useToggles, false);
  // The stored true isn't seen yet: outside the app the effect returns early until isConfigLoaded
  // is true, and the rerender below starts it.
  expect(opened.result()).toMatchObject({ isInitiating: true, enableSaveCards: false });
  await opened.rerender(true);
  await opened.until(({ toggle }) => toggle > 0);
  expect(opened.result()).toMatchObject({ isInitiating: false, isFeatureAvailable: false });
});
