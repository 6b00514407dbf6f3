import { getConfigs } from './configuration/configs';
import { createWriteQueue } from './writeQueue';

const DAY = 86_400_000;

/**
 * A list that outlives the app, also in other tabs, and forgets what is older than a day. What a storage
 * can't give or take is as good as not stored.
 */
export function createStoredList<Entry extends { askedAt: number }>(key: string) {
  const queueWrite = createWriteQueue();
  const read = async (): Promise<Entry[]> => {
    const stored = await getConfigs()
      .localStorage.get(key)
      .catch(() => undefined);
    const entries = Array.isArray(stored) ? (stored as Entry[]) : [];
    return entries.filter(({ askedAt }) => Date.now() - askedAt < DAY);
  };
  return {
    read,
    change: (change: (entries: Entry[]) => Entry[]) =>
      queueWrite(async () => getConfigs().localStorage.set(key, change(await read()))).catch(
        () => {},
      ),
  };
}
