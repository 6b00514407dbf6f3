import type { KeyValueStorage } from 'tavro_library';
import { getSecret, removeSecret, setSecret } from '../../platform/secureStorage';
import { getStorageData, removeStorageData, setStorageData } from '../../platform/storage';

const SESSION_KEY = 'sessionData';

/** Remembers the session for the next start; without a record it forgets the one before. */
export async function setSession(record?: unknown): Promise<void> {
  try {
    await setSecret(SESSION_KEY, record ? JSON.stringify(record) : '');
  } catch {
    throw new Error('Unexpected error feching user data');
  }
}

/** The remembered session; nothing when there is none or it can't be read. */
export async function loadSession(): Promise<unknown> {
  try {
    return JSON.parse((await getSecret(SESSION_KEY)) ?? '');
  } catch {
    return undefined;
  }
}

const succeeds = (change: Promise<void>) =>
  change.then(
    () => true,
    () => false,
  );

/** Where the library keeps what it remembers: tokens in the secure store, all else in the plain one. */
export const localStorage: KeyValueStorage = {
  get: (key) => (key === SESSION_KEY ? loadSession() : getStorageData(key)),
  set: (key, value) =>
    key === SESSION_KEY ? succeeds(setSession(value)) : setStorageData(key, value),
  remove: (key) =>
    key === SESSION_KEY ? succeeds(removeSecret(SESSION_KEY)) : removeStorageData(key),
};
