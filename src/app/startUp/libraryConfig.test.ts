/*
 * Builds the library's settings with the remote values and the secure store mocked, and checks the
 * parts in which a value is chosen or replaced. The helper fills in translator and language, so a
 * test varies only the stored values. The last test goes on to use the localStorage it gets and
 * looks into both stores behind it.
 */
import { LanguageEnum, SystemEnum } from 'tavro_library';
import { fetchRemoteValues } from '../../platform/remoteValues';
import { getSecret, setSecret } from '../../platform/secureStorage';
import { getStorageData } from '../../platform/storage';
import { EnvironmentConfig } from '../../settings';
import { buildLibraryConfig } from './libraryConfig';

// Jest lifts these calls above the imports, so the code under test gets the mocks when it loads.
jest.mock('../../platform/remoteValues', () => ({ fetchRemoteValues: jest.fn() }));
jest.mock('../../platform/secureStorage');

const build = (configCachedValues?: object) =>
  buildLibraryConfig({ translate: (key) => key, language: LanguageEnum.EN, configCachedValues });

beforeEach(() => jest.mocked(fetchRemoteValues).mockRejectedValue(new Error('offline')));

test('starts without the operator’s values when they can’t be had', async () => {
  expect(await build()).toMatchObject({
    system: SystemEnum.AppIOS,
    hasHms: false,
    remoteConfigValues: { isNotDefaultButton: '', isNotDefaultBanner: '' },
    defaultBirthDayFor2Fa: '15',
  });
});

test('what the back end said last counts more than the build, and nothing else that is stored', async () => {
  const services = { apiGatewayEndpoint: 'https://elsewhere.test' };
  const { defaultBirthDayFor2Fa, ...config } = await build({
    defaultBirthDayFor2Fa: '1',
    services,
  });
  expect(defaultBirthDayFor2Fa).toBe('1');
  // Compared with a build that has nothing stored, so no address of the environment is written
  // down here.
  expect(config.services).toEqual((await build()).services);
});

test.each([
  ['45000ms', 45_000],
  ['never', undefined],
  ['', undefined],
])('a time-out of "%s" counts as %p', async (text, expected) => {
  // Works because the text is read anew at each build, not when the module loads.
  jest.replaceProperty(EnvironmentConfig, 'TIMEOUT_IN_MILLISECONDS', text);
  expect((await build()).timeoutRequestsInMilliseconds).toBe(expected);
});

test('tokens are kept in the secure store and nowhere else', async () => {
  const { localStorage } = await build();
  await localStorage?.set('sessionData', { authToken: 'T' });
  await localStorage?.set('favorites', ['BND1']);
  expect(setSecret).toHaveBeenCalledWith('sessionData', '{"authToken":"T"}');
  expect(await getStorageData('sessionData')).toBeUndefined();
  expect(await getStorageData('favorites')).toEqual(['BND1']);

  // An empty secret isn't valid JSON; the failed parse has to come out as undefined.
  jest.mocked(getSecret).mockResolvedValue('');
  expect(await localStorage?.get('sessionData')).toBeUndefined();
  jest.mocked(setSecret).mockRejectedValue(new Error('locked'));
  expect(await localStorage?.set('sessionData', { authToken: 'T' })).toBe(false);
});
