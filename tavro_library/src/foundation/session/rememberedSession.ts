import { createWriteQueue } from '../writeQueue';

const queueWrite = createWriteQueue();

/**
 * Changes what is remembered. The host's writer and the sign-out both come through here: tokens on
 * their way to the storage must not arrive after they were forgotten.
 */
export function writeRememberedSession(write: () => unknown) {
  // The host reports its own failures; what was stored before stays.
  queueWrite(async () => write()).catch(() => {});
}
