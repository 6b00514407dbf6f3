import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import {
  emptyUserSession,
  SessionContext,
  toggleFavorite,
  type UserFavorites,
} from 'tavro_library';
import { useFavorites } from './useFavorites';

const STORED: UserFavorites[] = [
  { id: 'LINE-1', products: ['A'] },
  { id: 'LINE-2', products: ['B'] },
];

/**
 * Shared by the tests, so its calls have to be cleared before each of them.
 */
const getFavoritesProducts = jest.fn(async () => {});

/** The shop with what its logic does for it. */
function open(ownerId = 'LINE-1') {
  // An object and not a plain string: the wrapper reads current on each render, so a test changes
  // the line by setting it and calling rerender.
  const owner = { current: ownerId };
  return {
    owner,
    ...renderHook(
      () => {
        const [favorites, setFavorites] = useState<UserFavorites[]>([]);
        return useFavorites({
          favorites,
          setFavorites,
          getFavoritesProducts,
          // Saves at once, so that the tests meet only the hook's own part and not what the shop's
          // logic does before it.
          onFavoritePress: (_, __, save) => save(),
          clearAllFavorites: (_, onDone) => onDone(),
        });
      },
      {
        wrapper: ({ children }) => (
          <SessionContext
            value={{
              ...({} as React.ContextType<typeof SessionContext>),
              session: {
                ...emptyUserSession,
                selectedAccountOrSubscription: { id: owner.current, isAccount: false },
              },
            }}
          >
            {children}
          </SessionContext>
        ),
      },
    ),
  };
}

/**
 * An empty async act lets the waiting promises run and React take up the state they set.
 */
const settle = () => act(async () => {});
const readStored = async () => JSON.parse((await AsyncStorage.getItem('favorites')) ?? 'null');

beforeEach(async () => {
  jest.clearAllMocks();
  await AsyncStorage.setItem('favorites', JSON.stringify(STORED));
});

test('hearts pressed before the favourites are read, and in quick succession, add to them', async () => {
  const { result } = open();
  // The first read is still under way here. The changes queue up behind it and each begins with
  // what is stored: ['A'] becomes ['A', 'C'], then ['A', 'C', 'D'], and the last press takes A out
  // again.
  act(() => {
    result.current.onPressFavorite('C');
    result.current.onPressFavorite('D');
    result.current.onPressFavorite('A');
  });
  await settle();
  expect(result.current.favoriteUser?.products).toEqual(['C', 'D']);
  expect(await readStored()).toEqual([{ id: 'LINE-1', products: ['C', 'D'] }, STORED[1]]);
});

test.each(['getItem', 'setItem'] as const)(
  'while %s fails, hearts and what is stored stay as they are',
  async (operation) => {
    const { result } = open();
    await settle();
    // Set only after the first load has settled, so the failure falls to the heart and not to that
    // load. It holds for one call, which leaves readStored below free to read again.
    jest.mocked(AsyncStorage[operation]).mockRejectedValueOnce(new Error('Disk full'));
    act(() => result.current.onPressFavorite('C'));
    await settle();
    expect(result.current.favoriteUser?.products).toEqual(['A']);
    expect(await readStored()).toEqual(STORED);
  },
);

test('each line has favourites of its own, also while they are looked at', async () => {
  const { result, owner, rerender } = open();
  await settle();
  act(() => result.current.goToFavorite());
  expect(getFavoritesProducts).toHaveBeenLastCalledWith(['A']);

  owner.current = 'LINE-2';
  rerender({});
  // LINE-2 has a favourite, so the view stays open and the change of line alone loads the products
  // anew.
  expect(getFavoritesProducts).toHaveBeenLastCalledWith(['B']);
  act(() => result.current.handlerClearFavorites());
  await settle();
  expect(result.current).toMatchObject({
    isFavoriteClicked: false,
    favoriteUser: { id: 'LINE-2', products: [] },
  });
  expect(await readStored()).toEqual([STORED[0], { id: 'LINE-2', products: [] }]);

  owner.current = 'LINE-1';
  rerender({});
  act(() => result.current.goToFavorite());
  // LINE-3 has no entry in the stored list, so there is nothing to show and the view closes during
  // the render.
  owner.current = 'LINE-3';
  rerender({});
  expect(result.current.isFavoriteClicked).toBe(false);
});

// One text that can't be parsed, one that is no list, and one list whose entry has no id: each
// fails at a different step of the reading.
test.each(['not JSON', '{"id": "LINE-1"}', '[null]'])(
  'what is stored as %s counts as no favourites, and is replaced',
  async (text) => {
    await AsyncStorage.setItem('favorites', text);
    const { result } = open();
    act(() => result.current.onPressFavorite('C'));
    await settle();
    expect(await readStored()).toEqual(toggleFavorite([], 'LINE-1', 'C'));
  },
);
