/*
 * Runs the version hook against a sandbox back end that plays both the content server and the app
 * store. Each test first sets the answers through `offer`, then renders the hook under a toggle
 * and reads `forceUpdate`.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import { updateConfigs } from '../configuration/configs';
import { DEFAULT_FEATURE_TOGGLES_CONTEXT, FeatureTogglesContext } from '../flags/FeatureToggles';
import { startBackEnd } from '../testing/backEnd';
import { renderHook } from '../testing/renderHook';
import { useVersionCheck } from './useVersionCheck';

const backEnd = startBackEnd(startSandbox);

/**
 * Returns a wrapper component, so that each test picks the toggle before the hook is rendered.
 */
const withCheck = (enableVersionChecking: boolean) =>
  function Toggles({ children }: { children: ReactNode }) {
    const toggles = { ...DEFAULT_FEATURE_TOGGLES_CONTEXT, enableVersionChecking };
    return <FeatureTogglesContext value={toggles}>{children}</FeatureTogglesContext>;
  };

/** What the content server says, and what the store does. */
async function offer(currentVersion: string, storeVersion?: string) {
  updateConfigs({ appStore: { lookupAddress: `${backEnd.address()}/outside/store`, appId: '7' } });
  const blackList = [{ version: '2.3.0', includePrevious: true }];
  await backEnd.tell('faults', {
    path: 'app-versions-blacklist',
    body: { blackList, currentVersion },
  });
  // Without a store version the store answers with an empty list, as for an app it doesn't know.
  const results = storeVersion ? [{ version: storeVersion }] : [];
  await backEnd.tell('faults', { path: 'outside/store\\?id=7$', body: { results } });
}

const OLD = '2.2.0';

// The installed version is 2.2.0, below the listed 2.3.0, so an update is forced unless the
// version on offer is no newer. Android goes by the document; iOS goes by the store and turns to
// the document only when the store has nothing.
test.each([
  ['android', '2.4.0', undefined, true],
  ['android', OLD, '2.4.0', false],
  ['ios', OLD, '2.4.0', true],
  ['ios', '2.4.0', OLD, false],
  ['ios', '2.4.0', undefined, true],
])('on %s, with %s in the document and %s in the store', async (os, current, inStore, forced) => {
  await offer(current, inStore);
  const check = await renderHook(useVersionCheck, { localVersion: OLD, os }, withCheck(true));
  await check.until(({ forceUpdate }) => forceUpdate !== undefined);
  expect(check.result().forceUpdate).toBe(forced);
});

test('an older check has no say once a newer one has started', async () => {
  // Slows the first request only, so that the check for 2.4.0 is overtaken by the one for 2.2.0,
  // whose result must stand.
  await backEnd.tell('faults', { path: 'app-versions-blacklist', delay: 100, times: 1 });
  await offer('2.4.0');
  const props = { localVersion: '2.4.0', os: 'android' };
  const check = await renderHook(useVersionCheck, props, withCheck(true));
  await check.rerender({ ...props, localVersion: OLD });
  await act(() => backEnd.settle());
  expect(check.result().forceUpdate).toBe(true);
});

test('asks nobody while it is switched off', async () => {
  const check = await renderHook(
    useVersionCheck,
    { localVersion: OLD, os: 'ios' },
    withCheck(false),
  );
  expect(check.result().forceUpdate).toBe(false);
  expect(await backEnd.getCalls()).toEqual([]);
});
