/*
 * Plays one start of the app after another and checks whether the session is still found. Two maps
 * stand for the plain and the secure storage and outlive each start, while the modules are loaded
 * afresh. Loading the session store sets off its clean-up, which loadSession waits for.
 */
import type * as SecureStorage from '../../platform/secureStorage';
import type * as Storage from '../../platform/storage';
import type * as SessionStore from './sessionStore';

const SESSION = { authToken: 'token', authenticationToken: 'auth', savedEnv: 'PROD' };

/** A start of the app: only what is stored is left of the one before. */
function start() {
  jest.resetModules();
  return {
    ...jest.requireActual<typeof Storage>('../../platform/storage'),
    ...jest.requireActual<typeof SessionStore>('./sessionStore'),
  };
}

/**
 * Jest lets a mock's factory use outer variables only if their names begin with "mock".
 */
const mockTexts = new Map<string, string>();
jest.mock('@react-native-async-storage/async-storage', () => ({
  getAllKeys: async () => [...mockTexts.keys()],
  getItem: async (key: string) => mockTexts.get(key) ?? null,
  setItem: async (key: string, text: string) => void mockTexts.set(key, text),
}));

// As on an iPhone, where they outlive the app.
const mockSecrets = new Map<string, string>();
/**
 * While true, removing a secret fails, so the clean-up breaks off with its note still at 'new'.
 */
let mockIsLocked = false;
jest.mock('../../platform/secureStorage', (): typeof SecureStorage => ({
  getSecret: async (key) => mockSecrets.get(key) ?? null,
  setSecret: async (key, value) => void mockSecrets.set(key, value),
  removeSecret: async (key) => {
    if (mockIsLocked) throw new Error('The phone is locked');
    mockSecrets.delete(key);
  },
}));

beforeEach(() => {
  mockTexts.clear();
  mockSecrets.set('sessionData', JSON.stringify(SESSION));
});

test('who installs the app anew is not signed in as the one before, nor after a start that failed', async () => {
  mockIsLocked = true;
  const first = start();
  // Now the plain storage isn't empty any more: the second start can tell only by the note that
  // the secrets are another's.
  await first.storeText('themeMode', 'dark');
  expect(await first.loadSession()).toBeUndefined();
  mockIsLocked = false;
  expect(await start().loadSession()).toBeUndefined();

  await first.setSession(SESSION);
  expect(await start().loadSession()).toEqual(SESSION);
});

test('who comes from a version without the note stays signed in', async () => {
  // Something is stored but no note, so the secret is removed and written back.
  mockTexts.set('themeMode', 'dark');
  expect(await start().loadSession()).toEqual(SESSION);
});
