/*
 * Runs sign-ins and sign-outs against a sandbox back end and checks which calls to `users/session`
 * reach it, and with which device key. Tokens are fetched while time runs normally; then the
 * timers are held, so that a test can step over the 3000 milliseconds that one turn may keep the
 * next waiting. The order of the calls matters, as turns are taken in the order in which they were
 * asked for.
 */
import { startSandbox } from '../../../../sandbox/server';
import { type ApiResponse, ResponseStatusEnum } from '../requests/apiResponse';
import { startBackEnd } from '../testing/backEnd';
import { fetchTokens } from '../testing/signIn';
import { PlatformType } from '../values/platforms';
import type { SignInAnswer } from './authentication';
import { type RequestTokens, setRequestTokens } from './requestTokens';
import { setSessionDevice } from './sessionStore';
import { finishSignOut, leaveSession, signOut, takePhone } from './signOut';

const backEnd = startBackEnd(startSandbox);

const answerWith = ({ token, auth }: RequestTokens): ApiResponse<SignInAnswer> => ({
  status: ResponseStatusEnum.SUCCESS,
  statusCode: 200,
  data: { authorization: { token }, authenticationToken: auth },
  headers: {},
});

const fetchAnswer = async (msisdn: string) => answerWith(await fetchTokens(backEnd, msisdn));

// Ending a session sends this device's key, and without one `signOut` would note nothing for
// `finishSignOut` to find.
beforeEach(() =>
  setSessionDevice({
    token: 'push token',
    deviceKey: 'phone',
    OS: 'android',
    OSVersion: 35,
    brand: '',
    type: '',
    model: '',
    platform: { type: PlatformType.APP, name: 'Tavro', version: '1' },
  }),
);
// Also gives the clock back when a test fails while it is held.
afterEach(() => jest.useRealTimers());

/**
 * What stays real lets promises and requests go on while timeouts stand still.
 */
const holdTime = () =>
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'Date'] });

test('nobody waits long for the sign-in before, which frees the phone should it come through late', async () => {
  const lateTokens = await fetchTokens(backEnd, '966500000002');
  const nextAnswer = await fetchAnswer('966500000001');
  holdTime();
  let arrive = (_answer: ApiResponse<SignInAnswer>) => {};
  const late = takePhone(() => new Promise((resolve) => (arrive = resolve)));
  const next = takePhone(async () => nextAnswer);
  // The first turn gives way here, still unanswered, and the second sign-in begins.
  await jest.advanceTimersByTimeAsync(3000);
  expect(await next).toBe(nextAnswer);
  jest.useRealTimers();

  // Coming through late, order 1 doesn't replace order 2 as the last sign-in. The phone thus
  // counts as somebody else's, and the key goes along.
  arrive(answerWith(lateTokens));
  await late;
  void leaveSession(lateTokens);
  await backEnd.waitForCall('users/session');
  expect(await backEnd.getCalls('users/session')).toMatchObject([
    { headers: { authorization: lateTokens.token, 'device-key': 'phone' } },
  ]);
});

test('a slow sign-out is sent once, and holds up who signs in next once', async () => {
  setRequestTokens(await fetchTokens(backEnd, '966500000002'));
  const nextAnswer = await fetchAnswer('966500000001');
  await backEnd.tell('faults', { path: 'users/session', delay: 300 });
  holdTime();
  signOut();
  // As the phone's registration and the request for a code do.
  const finishing = [finishSignOut(), finishSignOut()];
  await backEnd.waitForCall('users/session');
  const onSignedIn = jest.fn();
  // Had all three endings queued turns of their own, this sign-in could wait 9000 milliseconds
  // instead of 3000.
  void takePhone(async () => nextAnswer).then(onSignedIn);
  await jest.advanceTimersByTimeAsync(3000);
  expect(onSignedIn).toHaveBeenCalled();
  jest.useRealTimers();
  await Promise.all(finishing);
  expect(await backEnd.getCalls('users/session')).toHaveLength(1);
});
