/*
 * Checks how the configuration starts, is set once and is updated later, and which default headers
 * `init` derives from it. The imports from `httpClient` and `configs` are types only; the code
 * itself is loaded within each test.
 */
import type * as HttpClient from '../requests/httpClient';
import { EnvEnum, LanguageEnum, SystemEnum } from './clientValues';
import type * as Configs from './configs';

/** The configuration lives as long as its modules, so each test loads its own. */
function loadLibrary() {
  jest.resetModules();
  // Both are required after the same reset, so `init` sets its headers in the very `httpClient`
  // that `getDefaultHeader` reads.
  const { getDefaultHeader } = jest.requireActual<typeof HttpClient>('../requests/httpClient');
  return { ...jest.requireActual<typeof Configs>('./configs'), getDefaultHeader };
}

const app = {
  system: SystemEnum.AppAndroid,
  version: '2.14.0',
  services: { apiGatewayKey: 'client key' },
};

test('stands on its defaults until it is configured', () => {
  const { getConfigs, isAppSystem } = loadLibrary();
  expect(getConfigs()).toMatchObject({
    env: EnvEnum.DEV,
    language: LanguageEnum.EN,
    system: SystemEnum.WebPortal,
    timeoutRequestsInMilliseconds: 60_000,
  });
  expect(isAppSystem()).toBe(false);
});

test('is configured once, and tells every caller that it is ready', () => {
  const { getConfigs, getDefaultHeader, init } = loadLibrary();
  const onReady = jest.fn();
  init({ ...app, timeoutRequestsInMilliseconds: undefined }, onReady);
  // Changes no value, as the first call has won, but its callback still runs: hence two calls and
  // version 2.14.0.
  init({ ...app, version: '3.0.0', services: { apiGatewayKey: 'another key' } }, onReady);

  expect(onReady).toHaveBeenCalledTimes(2);
  expect(getConfigs()).toMatchObject({ ...app, timeoutRequestsInMilliseconds: 60_000 });
  expect(getDefaultHeader('client-token')).toBe('client key');
  expect(getDefaultHeader('X-App-Version')).toBe('2.14.0');
});

test('a portal sends no app version, and can still be given later values', () => {
  const { getConfigs, getDefaultHeader, init, updateConfigs } = loadLibrary();
  init({ ...app, system: SystemEnum.WebPortal });
  // Works although `init` froze the portal's record, because a new record takes its place.
  updateConfigs({ defaultBirthDayFor2Fa: '20', language: undefined });

  expect(getDefaultHeader('X-App-Version')).toBeUndefined();
  expect(getConfigs()).toMatchObject({ defaultBirthDayFor2Fa: '20', language: LanguageEnum.EN });
});

test('replaces a nested record whole', () => {
  const { getConfigs, updateConfigs } = loadLibrary();
  updateConfigs({ shop: { plansCategoryNameIdentifier: 'Offers' } });
  // `toEqual` also proves that the other default names in `shop` are gone; `toMatchObject` would
  // let them pass.
  expect(getConfigs().shop).toEqual({ plansCategoryNameIdentifier: 'Offers' });
});
