import { createWriteQueue, type UserFavorites } from 'tavro_library';
import { readText, storeText } from '../../../platform/storage';

const KEY = 'favorites';

const enqueue = createWriteQueue();

const isFavorites = (value: unknown): value is UserFavorites[] =>
  Array.isArray(value) &&
  value.every(
    (entry: Partial<UserFavorites> | null) =>
      typeof entry?.id === 'string' && Array.isArray(entry.products),
  );

/** Rejects when the phone can't be asked: an empty list must not take the place of what it holds. */
async function read(): Promise<UserFavorites[]> {
  const text = await readText(KEY);
  try {
    const favorites: unknown = JSON.parse(text ?? '[]');
    return isFavorites(favorites) ? favorites : [];
  } catch {
    return [];
  }
}

export const readFavorites = () => enqueue(read);

/**
 * The favourites of all accounts and lines are stored as one text. Each change begins with what the one
 * before has left there, and gives what is stored after it.
 */
export const changeFavorites = (change: (favorites: UserFavorites[]) => UserFavorites[]) =>
  enqueue(async () => {
    const favorites = await read();
    const changed = change(favorites);
    return (await storeText(KEY, JSON.stringify(changed))) ? changed : favorites;
  });
