/** What is kept as favourites for one account or line; there is at most one entry for each. */
export interface UserFavorites {
  id: string;
  /** In the order in which they were added. */
  products: string[];
}

const withProducts = (
  favorites: readonly UserFavorites[],
  ownerId: string,
  change: (products: readonly string[]) => string[],
) =>
  favorites.map((entry) =>
    entry.id === ownerId ? { ...entry, products: change(entry.products) } : entry,
  );

export const isFavorite = (
  favorites: readonly UserFavorites[],
  ownerId: string,
  productId: string,
) => favorites.some(({ id, products }) => id === ownerId && products.includes(productId));

/** Adds the product, or takes it away where it is one already. */
export function toggleFavorite(
  favorites: readonly UserFavorites[],
  ownerId: string,
  productId: string,
): UserFavorites[] {
  if (!favorites.some(({ id }) => id === ownerId))
    return [...favorites, { id: ownerId, products: [productId] }];
  return withProducts(favorites, ownerId, (products) =>
    products.includes(productId)
      ? products.filter((id) => id !== productId)
      : [...products, productId],
  );
}

export const clearFavorites = (favorites: readonly UserFavorites[], ownerId: string) =>
  withProducts(favorites, ownerId, () => []);
