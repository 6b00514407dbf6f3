/*
 * Checks against a sandbox back end how many token renewals the search for current lines causes
 * when the user changes midway.
 */
import { startSandbox } from '../../../../sandbox/server';
import { startBackEnd } from '../testing/backEnd';
import { signIn, signOut } from '../testing/signIn';
import { findCurrentLines } from './useCurrentLines';

const backEnd = startBackEnd(startSandbox);
const [NOURA, HUDA] = ['966500000001', '966500000010'];
const RENEWAL = 'refreshToken';

test('the lines are asked for once at a time, and anew for the next user', async () => {
  await signIn(backEnd, NOURA);
  // The delay keeps the first user's renewal under way while the next one signs in.
  await backEnd.tell('faults', { path: RENEWAL, status: 500, delay: 100, times: 1 });
  const left = [findCurrentLines(), findCurrentLines()];
  signOut();
  await signIn(backEnd, HUDA);
  await Promise.all([findCurrentLines(), ...left]);
  // One renewal shared by the first two calls, and one for the second user.
  expect(await backEnd.getCalls(RENEWAL)).toHaveLength(2);
});
