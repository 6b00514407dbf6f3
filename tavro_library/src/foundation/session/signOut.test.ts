import { startSandbox } from '../../../../sandbox/server';
import { type ApiResponse, ResponseStatusEnum } from '../requests/apiResponse';
import { startBackEnd } from '../testing/backEnd';
import { PlatformType } from '../values/platforms';
import type { SignInAnswer } from './authentication';
import { setSessionDevice } from './sessionStore';
import { leaveSession, takePhone } from './signOut';

const backEnd = startBackEnd(startSandbox);

const answerWith = (token: string): ApiResponse<SignInAnswer> => ({
  status: ResponseStatusEnum.SUCCESS,
  statusCode: 200,
  data: { authorization: { token }, authenticationToken: '' },
  headers: {},
});

test('nobody waits long for the sign-in before, which frees the phone should it come through late', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'Date'] });
  setSessionDevice({
    token: 'push token',
    deviceKey: 'phone',
    OS: 'android',
    OSVersion: 35,
    brand: '',
    type: '',
    model: '',
    platform: { type: PlatformType.APP, name: 'Tavro', version: '1' },
  });
  let arrive = (_answer: ApiResponse<SignInAnswer>) => {};
  const late = takePhone('966500000002', () => new Promise((resolve) => (arrive = resolve)));
  const next = takePhone('966500000001', async () => answerWith('next'));
  await jest.advanceTimersByTimeAsync(3000);
  expect(await next).toEqual(answerWith('next'));
  jest.useRealTimers();

  arrive(answerWith('late'));
  await late;
  leaveSession({ token: 'late', auth: '' });
  await backEnd.waitForCall('users/session');
  expect(await backEnd.getCalls('users/session')).toMatchObject([
    { headers: { authorization: 'late', 'device-key': 'phone' } },
  ]);
});
