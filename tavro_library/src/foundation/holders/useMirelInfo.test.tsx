/*
 * Runs the hook against a sandbox back end with somebody signed in, and compares what it tells of
 * a member, of somebody who isn't one and of a failed call. `open` signs in, mounts the hook under
 * the session provider and waits until the back end has settled. A fault must therefore be told to
 * the back end before `open`, or the first load misses it.
 */
import { act } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import { SessionProvider } from '../session/SessionProvider';
import { startBackEnd } from '../testing/backEnd';
import { renderHook } from '../testing/renderHook';
import { signIn, signOut } from '../testing/signIn';
import { useMirelInfo } from './useMirelInfo';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

const MEMBER = '966500000001';

const open = async (msisdn: string) => {
  await signIn(backEnd, msisdn);
  const screen = await renderHook<ReturnType<typeof useMirelInfo>, boolean>(
    (shouldLoadInfo) => useMirelInfo({ shouldLoadInfo }),
    true,
    SessionProvider,
  );
  await act(backEnd.settle);
  return screen;
};

const NOTHING = { mirelInfo: undefined, hasError: false, isNotEnrolled: false };

test.each<[string, string, object | undefined, object]>([
  [
    'the points of a member',
    MEMBER,
    undefined,
    { ...NOTHING, mirelInfo: { availablePoints: '2450' } },
  ],
  ['that somebody is none', '966500000002', undefined, { ...NOTHING, isNotEnrolled: true }],
  ['a failure', MEMBER, { status: 500 }, { ...NOTHING, hasError: true }],
  [
    'no points where none are named',
    MEMBER,
    { body: { relatedEntity: [{ '@type': 'loyaltyId', id: '1' }] } },
    { ...NOTHING, mirelInfo: { availablePoints: '0' } },
  ],
])('tells %s', async (_what, msisdn, fault, expected) => {
  if (fault) await backEnd.tell('faults', { path: 'loyaltyAccount', ...fault });
  expect((await open(msisdn)).result()).toMatchObject(expected);
});

test('knows nothing while it isn’t asked to, and tries again when told to', async () => {
  // The fault holds for one call, so the load on mounting fails and the reload gets the points.
  await backEnd.tell('faults', { path: 'loyaltyAccount', status: 500, times: 1 });
  const screen = await open(MEMBER);
  await act(async () => void (await screen.result().reload()));
  expect(screen.result().mirelInfo).toEqual({ availablePoints: '2450' });
  // Turning the option off runs the effect again: its `reset` clears the points, and no load
  // follows.
  await screen.rerender(false);
  expect(screen.result()).toMatchObject(NOTHING);
});
