/*
 * Runs the token refresh in a rendered hook against a sandbox back end and compares the order in
 * which its callbacks report. `refresh` signs in, starts the renewal and collects the reports
 * until loading is done. Faults set before it make the renewal bring nothing or fail.
 */
import { act } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import { startBackEnd } from '../testing/backEnd';
import { renderHook } from '../testing/renderHook';
import { signIn, signOut } from '../testing/signIn';
import { SessionProvider } from './SessionProvider';
import { getSession } from './sessionStore';
import { useRefreshToken } from './useRefreshToken';

const backEnd = startBackEnd(startSandbox);
// The session outlives a test, as it is kept in a module and not in the rendered tree.
afterEach(signOut);

async function refresh() {
  const reports: string[] = [];
  const callbacks = {
    onLoadingStart: () => void reports.push('start'),
    onLoadingDone: () => void reports.push('done'),
    // The role is read at the moment of the call, so a finish that came too early would show the
    // earlier one.
    onFinish: () => void reports.push(`finish as ${getSession().role}`),
    onUnchanged: () => void reports.push('unchanged'),
  };
  const screen = await renderHook(() => useRefreshToken(callbacks), undefined, SessionProvider);
  await act(() => signIn(backEnd, '966500000002'));
  // Says by the next session's role whether that session was waited for.
  await backEnd.tell('faults', { path: 'products', status: 204 });
  // The refresh isn't awaited here; the reports tell when it is over.
  await act(async () => void screen.result().refreshToken());
  await screen.until(() => reports.includes('done'));
  return reports;
}

test('finishes once the session is made of the new token', async () => {
  expect(await refresh()).toEqual(['start', 'done', 'finish as admin']);
});

// An answer without a token is no failure: `unchanged` comes in place of `finish`, and before
// `done`.
test('ends with the answer when it brings no new token, and leaves the user signed in', async () => {
  await backEnd.tell('faults', { path: 'refreshToken', body: {} });
  expect(await refresh()).toEqual(['start', 'unchanged', 'done']);
  expect(getSession().isUserAuthenticated).toBe(true);
});

test('signs out when the token is not renewed', async () => {
  await backEnd.tell('faults', { path: 'refreshToken', status: 500 });
  expect(await refresh()).toEqual(['start', 'done']);
  // The forced mark tells this end from a sign-out that the user asked for.
  expect(getSession()).toMatchObject({ isUserAuthenticated: false, wasLogoutForced: true });
});
