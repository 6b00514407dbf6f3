/*
 * Runs `useRememberSession` inside a real `SessionProvider` against the sandbox and records what
 * it hands to `setUserData`. Each case signs a number in, compares the record with the request
 * tokens, then signs out and looks at the last write.
 */
import { act } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import { startBackEnd } from '../testing/backEnd';
import { renderHook } from '../testing/renderHook';
import { signIn, signOut } from '../testing/signIn';
import { getRequestTokens } from './requestTokens';
import { SessionProvider } from './SessionProvider';
import { getSession } from './sessionStore';
import { useRememberSession } from './useRememberSession';

const backEnd = startBackEnd(startSandbox);

test.each([
  ['a customer', true, '966500000001', false],
  ['a buyer who has yet to register', false, '966500000007', false],
  ['a customer whom an agent looks after', false, '966500000001', true],
])('%s is remembered: %s', async (_who, isRemembered, msisdn, isCCP) => {
  const setUserData = jest.fn();
  const options = { setUserData, isCCP };
  await renderHook(() => useRememberSession(options), undefined, SessionProvider);
  await act(() => signIn(backEnd, msisdn));
  const { token, auth } = getRequestTokens();
  const record = { authToken: token, authenticationToken: auth, savedEnv: 'DEV' };
  expect(setUserData.mock.calls).toEqual(isRemembered ? [[record]] : []);

  // The buyer's sign-out writes too, though the sign-in wrote nothing: the hook notes the token
  // before it holds back the record of someone unregistered. With `isCCP` it returns before
  // either.
  await act(async () => signOut());
  expect(setUserData.mock.calls.slice(-1)).toEqual(isCCP ? [] : [[undefined]]);
});

test('what is remembered are the newest tokens, also when the session was made of older ones', async () => {
  const setUserData = jest.fn();
  await renderHook(() => useRememberSession({ setUserData }), undefined, SessionProvider);
  await backEnd.tell('tokens', { always: true });
  await act(() => signIn(backEnd, '966500000001'));
  await act(backEnd.settle);
  const { token, auth } = getRequestTokens();
  // Proves the premise: the session still holds an older token, so a record made from it would
  // fail the next check.
  expect(getSession().requestsToken.token).not.toBe(token);
  expect(setUserData).toHaveBeenLastCalledWith({
    authToken: token,
    authenticationToken: auth,
    savedEnv: 'DEV',
  });
  await act(async () => signOut());
});
