export interface RecentSearch {
  id: string;
  description: string;
  placeId: string;
}

/** Stands for the place of an address that is known by its text alone. */
export const NO_PLACE = 'none';

const KEPT = 2;

/** The newest stands last. */
export function addRecentSearch(
  recent: readonly RecentSearch[],
  description: string,
  id = description,
  placeId = NO_PLACE,
): RecentSearch[] {
  const others = recent.filter((search) => search.id !== id);
  return [...others, { id, description, placeId }].slice(-KEPT);
}
