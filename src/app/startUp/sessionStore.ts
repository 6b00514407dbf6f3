import { type KeyValueStorage, tokenStorageKeys } from 'tavro_library';
import { getSecret, removeSecret, setSecret } from '../../platform/secureStorage';
import {
  getStorageData,
  removeStorageData,
  setStorageData,
  wasEmptyAtStart,
} from '../../platform/storage';

const SESSION_KEY = tokenStorageKeys.session;
const SECRET_KEYS: readonly string[] = Object.values(tokenStorageKeys);
const INSTALLATION_KEY = 'installation';

/**
 * An iPhone keeps the secrets of an app that was deleted, and would sign in whoever installs it next
 * as the one before. The plain storage goes with the app: when it is empty, the secrets are another's.
 */
async function settleIn() {
  const note = await getStorageData(INSTALLATION_KEY);
  if (note === 'known') return;
  const isNew = note === 'new' || (await wasEmptyAtStart);
  // For the next start, should this one end here.
  if (isNew) await setStorageData(INSTALLATION_KEY, 'new');
  for (const key of SECRET_KEYS) {
    const secret = isNew ? undefined : await getSecret(key);
    await removeSecret(key);
    // Versions without the note let secrets into backups, and one that is only replaced stays so.
    if (secret) await setSecret(key, secret);
  }
  await setStorageData(INSTALLATION_KEY, 'known');
}

const settled = settleIn();
// Whoever reads a secret learns of it.
settled.catch(() => {});

const writeSecret = async (key: string, value?: unknown) =>
  setSecret(key, value ? JSON.stringify(value) : '');

/** Nothing when there is none or it can't be read. */
async function readSecret(key: string): Promise<unknown> {
  try {
    await settled;
    return JSON.parse((await getSecret(key)) ?? '');
  } catch {
    return undefined;
  }
}

/** Remembers the session for the next start; without a record it forgets the one before. */
export async function setSession(record?: unknown): Promise<void> {
  try {
    await writeSecret(SESSION_KEY, record);
  } catch {
    throw new Error('Unexpected error feching user data');
  }
}

/** The remembered session. */
export const loadSession = () => readSecret(SESSION_KEY);

const succeeds = (change: Promise<void>) =>
  change.then(
    () => true,
    () => false,
  );

const isSecret = (key: string) => SECRET_KEYS.includes(key);

/** Where the library keeps what it remembers: tokens in the secure store, all else in the plain one. */
export const localStorage: KeyValueStorage = {
  get: (key) => (isSecret(key) ? readSecret(key) : getStorageData(key)),
  set: (key, value) =>
    isSecret(key) ? succeeds(writeSecret(key, value)) : setStorageData(key, value),
  remove: (key) => (isSecret(key) ? succeeds(removeSecret(key)) : removeStorageData(key)),
};
