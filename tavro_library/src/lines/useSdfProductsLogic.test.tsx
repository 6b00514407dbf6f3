/*
 * Runs the hook that supplies a line's special offers against a sandbox back end, inside the
 * session provider. Each test starts from a shared helper that signs in, mounts the hook and waits
 * for the first load. The test then selects something else or makes a request fail, and waits for
 * loading to end before it looks at the result.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { useSdfProductsLogic } from './useSdfProductsLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

async function openOffers() {
  await signIn(backEnd, '966500000001');
  // Putting "text of" before the key makes an expected text show which key was looked up.
  const useOffers = () => useSdfProductsLogic({ translator: (key) => `text of ${key}` });
  const screen = await renderHook(useOffers, undefined, SessionProvider);
  await screen.until(({ isLoading }) => !isLoading);
  return screen;
}

test('shows the special offers of the selected line, whichever that is', async () => {
  const screen = await openOffers();
  expect(screen.result().sdfProducts).toEqual([
    {
      id: 'SDF1001',
      name: 'text of SDF1001',
      status: 'active',
      statusLabel: 'text of reVidadPage.sdf.status.active',
    },
    {
      id: 'SDF1002',
      name: 'text of SDF1002',
      status: 'inactive',
      statusLabel: 'text of reVidadPage.sdf.status.inactive',
    },
  ]);

  await act(async () => selectAccountOrSubscription('SUB-0002'));
  await screen.until(({ isLoading }) => !isLoading);
  expect(screen.result().sdfProducts).toMatchObject([{ id: 'SDF1002', status: 'active' }]);

  await act(async () => selectAccountOrSubscription('ACC-1001'));
  await screen.until(({ isLoading }) => !isLoading);
  expect(screen.result()).toMatchObject({ sdfProducts: [], hasError: false });
  // Three selections lead to two requests, one for each of the two lines. The account has no
  // number of its own, so nothing is asked for it, and its empty list does not count as a failure.
  expect(await backEnd.getCalls('accounts/products')).toHaveLength(2);
});

test('a failed load leaves nothing on the screen, until it is repeated', async () => {
  const screen = await openOffers();
  // With times set to 1 a single request fails, so the second reload below gets its answer.
  await backEnd.tell('faults', { path: 'sdfSubscription', status: 500, times: 1 });
  await act(async () => screen.result().reload());
  await screen.until(({ isLoading }) => !isLoading);
  expect(screen.result()).toMatchObject({ sdfProducts: [], hasError: true });

  await act(async () => screen.result().reload());
  // Looked at before the wait, because the error has to go when the reload starts and not when its
  // answer arrives.
  expect(screen.result().hasError).toBe(false);
  await screen.until(({ isLoading }) => !isLoading);
  expect(screen.result().sdfProducts).toHaveLength(2);
});
