/*
 * Runs the games hook against a sandbox back end with a signed-in user. It checks how games and
 * shortcuts are combined, what is handed to the games, what a reload does, and the two ways a load
 * can fail. The hook loads as soon as it is rendered, so faults and configuration have to be in
 * place before `openGames`.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { getConfigs, updateConfigs } from '../foundation/configuration/configs';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { useGamificationLogic } from './useGamificationLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

const MSISDN = '966500000001';

async function openGames() {
  await signIn(backEnd, MSISDN);
  const useGames = () => useGamificationLogic({ language: 'ar' });
  const screen = await renderHook(useGames, undefined, SessionProvider);
  return {
    ...screen,
    // Waits for a first game or an error flag. A load that ends with neither would never satisfy
    // it.
    load: () =>
      screen.until(
        ({ activeGameList, error }) =>
          activeGameList.length > 0 || Object.values(error).includes(true),
      ),
  };
}

test('offers the games that are open to the user and have a card', async () => {
  const shortcut = (partnerId: string, disabled = false) => ({
    partnerId,
    disabled,
    title: partnerId,
  });
  // Only GAME-2 should remain: GAME-3 is not disabled but has no listed game to go with it, and
  // GAME-1 is disabled.
  const body = [shortcut('GAME-2'), shortcut('GAME-3'), shortcut('GAME-1', true)];
  await backEnd.tell('faults', { path: 'game-shortcuts', body });
  // The other services are spread in, since the expected `apimUrl` depends on the gateway address
  // among them.
  updateConfigs({ services: { ...getConfigs().services, apiGateway6DSdkKey: 'key of the games' } });
  const screen = await openGames();
  await screen.load();
  expect(screen.result()).toMatchObject({
    activeGameList: [{ partnerId: 'GAME-2', gameType: 'single' }],
    payload: {
      msisdn: MSISDN,
      apimUrl: `${backEnd.address()}/gateway`,
      authorizationToken: expect.stringContaining('.'),
      clientToken: 'key of the games',
    },
  });

  await act(async () => screen.result().reload());
  // The old list has to be gone while the reload is still under way.
  expect(screen.result().activeGameList).toEqual([]);
  await screen.load();
  const requests = (await backEnd.getCalls('/games')).map(({ body }) => body);
  expect(requests).toMatchObject([
    { keyword: 'ListGames', queryParams: [{ key: MSISDN }, { key: 'AR' }] },
    {},
  ]);
  // Two distinct ids for two requests: the reload must not reuse the first one's.
  expect(
    new Set(requests.map((request) => (request as { requestId: string }).requestId)).size,
  ).toBe(2);
});

// The last column is the number of shortcut requests: none when the games fail, as the load stops
// there, and one when the shortcuts themselves fail.
test.each([
  ['games', { path: '/games', body: { respDesc: 'Msisdn not valid' } }, 'hasGameListError', 0],
  ['cards', { path: 'game-shortcuts', status: 500 }, 'hasShortcutsError', 1],
])('without %s there is nothing to open', async (_what, fault, error, shortcutCalls) => {
  await backEnd.tell('faults', fault);
  const screen = await openGames();
  await screen.load();
  expect(screen.result()).toMatchObject({ activeGameList: [], error: { [error]: true } });
  expect(await backEnd.getCalls('game-shortcuts')).toHaveLength(shortcutCalls);
});
