import { createWriteQueue } from '../writeQueue';
import { areOfTwoPeople } from './tokenClaims';

const queueWrite = createWriteQueue();

/**
 * Changes what is remembered. The host's writer and the sign-out both come through here: tokens on
 * their way to the storage must not arrive after they were forgotten.
 */
export function writeRememberedSession(write: () => unknown) {
  // The host reports its own failures; what was stored before stays.
  queueWrite(async () => write()).catch(() => {});
}

interface UserChange {
  /** The token of who was signed in here until now. */
  before: string;
  /** That of who is from now on. */
  now?: string;
}

/**
 * Changes what is remembered of the user. The tabs of a browser share it: when somebody else has signed in
 * in another one since, only a new sign-in here takes their place.
 */
export const changeRememberedUser = (
  { before, now }: UserChange,
  read: () => Promise<unknown>,
  write: () => unknown,
) =>
  writeRememberedSession(async () => {
    const stored = (await read().catch(() => undefined)) as
      { authToken?: string } | null | undefined;
    const isAnothers = areOfTwoPeople(stored?.authToken, before);
    if (!isAnothers || areOfTwoPeople(now, before)) await write();
  });
