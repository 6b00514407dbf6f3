import { useEffect, useEffectEvent, useState } from 'react';
import { clearFavorites, toggleFavorite, useSession, type UserFavorites } from 'tavro_library';
import { changeFavorites, readFavorites } from './storedFavorites';

interface FavoritesOptions {
  /** The operations of the shop's logic, and the list that the two share. */
  getFavoritesProducts: (productIds: readonly string[]) => Promise<void>;
  onFavoritePress: (productId: string, ownerId: string, save: () => void) => void;
  clearAllFavorites: (ownerId: string, onDone: () => void) => void;
  favorites: readonly UserFavorites[];
  setFavorites: (favorites: UserFavorites[]) => void;
}

/** The favourites of the selected account or line, which stay on the phone, and their view. */
export function useFavorites({
  getFavoritesProducts,
  onFavoritePress,
  clearAllFavorites,
  favorites,
  setFavorites,
}: FavoritesOptions) {
  const ownerId = useSession().session.selectedAccountOrSubscription.id;
  const favoriteUser = favorites.find(({ id }) => id === ownerId);
  const [isFavoriteClicked, setFavoritesClicked] = useState(false);

  const load = useEffectEvent(() => {
    readFavorites().then(setFavorites, () => {});
  });
  useEffect(() => load(), []);

  /** What can't be read or written stays as it is, hearts included. */
  const change = (apply: Parameters<typeof changeFavorites>[0]) =>
    void changeFavorites(apply).then(setFavorites, () => {});

  // Another line has other favourites, or none to show.
  const [lastOwnerId, setLastOwnerId] = useState(ownerId);
  if (lastOwnerId !== ownerId) {
    setLastOwnerId(ownerId);
    if (!favoriteUser?.products.length) setFavoritesClicked(false);
  }
  const loadProducts = () => void getFavoritesProducts(favoriteUser?.products ?? []);
  const loadProductsOfOwner = useEffectEvent(loadProducts);
  useEffect(() => {
    if (isFavoriteClicked) loadProductsOfOwner();
  }, [isFavoriteClicked, ownerId]);

  return {
    favoriteUser,
    isFavoriteClicked,
    setFavoritesClicked,
    goToFavorite: () => setFavoritesClicked(true),
    reloadFavorites: loadProducts,
    onPressFavorite: (productId: string) =>
      // Not the list that the shop has worked out: another change may still be on its way.
      onFavoritePress(productId, ownerId, () =>
        change((stored) => toggleFavorite(stored, ownerId, productId)),
      ),
    handlerClearFavorites: () => {
      if (!favoriteUser) return;
      clearAllFavorites(ownerId, () => {
        setFavoritesClicked(false);
        change((stored) => clearFavorites(stored, ownerId));
      });
    },
  };
}
