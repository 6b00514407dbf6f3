/*
 * Drives the login hooks of both generations through rendered screens, against a sandbox back end
 * that hands out real codes and can be told to fail, delay or forge answers. A test usually asks
 * for a code, reads it from the back end, submits it, and then compares the session, the request
 * tokens, the analytics events and the calls that arrived. Session and tokens live outside the
 * rendered tree and are shared by both generations, so each test ends with a sign-out. Many cases
 * overlap two sign-ins, where the order of the awaits is what is being tested.
 */
import { setImmediate } from 'node:timers/promises';
import { act, type ReactNode, useContext } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import { updateConfigs } from '../configuration/configs';
import { createEmptyBasket } from '../holders/clientBasket';
import { FeedbackProvider, useFeedbackOperations } from '../holders/feedback';
import { BasketProvider, ShopBasketContext } from '../holders/shopBasket';
import { startBackEnd } from '../testing/backEnd';
import { renderHook } from '../testing/renderHook';
import { signIn, signOut } from '../testing/signIn';
import { PlatformType } from '../values/platforms';
import { getRequestTokens } from './requestTokens';
import { SessionProvider } from './SessionProvider';
import { getSession, setSessionDevice } from './sessionStore';
import { SessionProviderRoleEnum } from './userSession';
import { useSessionOperations } from './useSessionOperations';
import { useSessionOperationsV2 } from './useSessionOperationsV2';

const backEnd = startBackEnd(startSandbox);

/**
 * The tests rely on what the sandbox holds for these numbers: the admin sees three lines of
 * account ACC-1001, the user only SUB-0002 of them, and a code for the refused number is answered
 * with 403.
 */
const ADMIN = '966500000001';
const USER = '966500000002';
const INITIAL_GUEST = '966500000004';
const REFUSED = '966500000006';
const BUYER = '966500000007';

const logEvent = jest.fn();
const showToast = jest.fn();

beforeEach(() => {
  // Clears the recorded calls, which the tests compare as whole lists; one left over from an
  // earlier test would break them.
  jest.clearAllMocks();
  updateConfigs({ analytics: { logEvent } });
});
afterEach(signOut);

/**
 * Both hooks run in one component, so a test can begin with one generation and go on with the
 * other under the same providers.
 */
const useScreen = () => ({
  first: useSessionOperations(),
  second: useSessionOperationsV2({ showToastErrorCallback: showToast }),
  isLoading: useFeedbackOperations().isLoading,
  basket: useContext(ShopBasketContext),
});

type Screen = ReturnType<typeof useScreen>;

const openScreen = () =>
  renderHook(useScreen, undefined, ({ children }: { children: ReactNode }) => (
    <FeedbackProvider>
      <SessionProvider>
        <BasketProvider>{children}</BasketProvider>
      </SessionProvider>
    </FeedbackProvider>
  ));

test('a page that nothing would tell of the new session says what it is missing', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  // The wrapper is FeedbackProvider alone, so the hook runs without the session provider that the
  // warning must name.
  const { result } = await renderHook(useSessionOperationsV2, undefined, FeedbackProvider);
  await act(() => result().createUserOtp(ADMIN));
  const otp = await backEnd.getCode(ADMIN);
  await act(() => result().authenticateUserByOtp({ otp, msisdn: ADMIN }));
  // The whole list of calls is compared, so a second warning would fail the test as well.
  expect(warn.mock.calls).toEqual([[expect.stringContaining('<SessionProvider>')]]);
  warn.mockRestore();
});

/** Both generations under the same names. */
const GENERATIONS = [
  [
    'first',
    ({ first }: Screen) => ({
      close: first.resetLoginStatus,
      finishLogin: first.finishLogin,
      requestCode: first.generateTemporaryToken,
      submitCode: first.authenticateUserByOTP,
    }),
  ],
  [
    'second',
    ({ second }: Screen) => ({
      close: second.resetLoginStatus,
      finishLogin: second.finishLogin,
      requestCode: second.createUserOtp,
      submitCode: second.authenticateUserByOtp,
    }),
  ],
] as const;

/**
 * A successful login carries no reason and reads as ['login', undefined]; a failure reads as
 * ['login_failed', reason].
 */
const getEvents = () => logEvent.mock.calls.map(([name, { reason }]) => [name, reason]);
/**
 * Expected when no session could be made and, in the second generation, also for a wrong code,
 * where the first names the cause.
 */
const UNEXPECTED = 'An unexpected error has ocurred.';

/** Has a code checked as a checkout does, before anyone is signed in. */
async function checkCode(msisdn: string) {
  // Goes to the gateway with a plain fetch instead of the hooks, so the check leaves no trace in
  // the session or the tokens of this side.
  const ask = async (action: string, body: object) => {
    const url = `${backEnd.address()}/gateway/tvr-exp-user-v1/otp?action=${action}`;
    return (await fetch(url, { method: 'POST', body: JSON.stringify(body) })).json();
  };
  const { otpTransactionId } = await ask('generate', { msisdn });
  await ask('submit', { otpTransactionId, otp: await backEnd.getCode(msisdn) });
  // The same id links the generated code with its submission, and the caller later signs in with
  // it.
  return otpTransactionId;
}

describe.each(GENERATIONS)('the %s generation', (_generation, read) => {
  async function open() {
    const screen = await openScreen();
    return {
      // The functions are read from the latest render at every call, as a user would find them on
      // the screen. Tests that need functions from one fixed render take them from openScreen
      // themselves.
      requestCode: (msisdn: string) => act(() => read(screen.result()).requestCode(msisdn)),
      submitCode: (credentials: Parameters<Screen['first']['authenticateUserByOTP']>[0]) =>
        act(() => read(screen.result()).submitCode(credentials)),
      finishLogin: () => read(screen.result()).finishLogin,
      isLoading: () => screen.result().isLoading,
      getMsisdn: () => screen.result().first.sessionMsisdn,
    };
  }

  test.each([
    [ADMIN, true],
    [BUYER, false],
  ])('signs %s in, whose registration is done: %s', async (msisdn, isRegistered) => {
    const login = await open();
    await login.requestCode(msisdn);
    const onSuccess = jest.fn();
    await login.submitCode({ otp: await backEnd.getCode(msisdn), msisdn, onSuccess });

    // The argument tells whether the registration is done, so a buyer is signed in too, but with
    // false.
    expect(onSuccess).toHaveBeenCalledWith(isRegistered);
    expect(getSession()).toMatchObject({ msisdn, requestsToken: getRequestTokens() });
    expect(login.isLoading()).toBe(false);
    expect(getEvents()).toEqual([['login', undefined]]);
    // Neither the number nor a token may reach the analytics. Since every string contains the
    // empty one, this also fails if a token is empty.
    const told = JSON.stringify(logEvent.mock.calls);
    for (const secret of [msisdn, ...Object.values(getRequestTokens())])
      expect(told).not.toContain(secret);
  });

  test('needs no second code when the lines did not come with the first', async () => {
    const login = await open();
    await login.requestCode(ADMIN);
    const otp = await backEnd.getCode(ADMIN);
    // Spoils just the next answer about the lines: the code is accepted, making the session fails,
    // and the attempt by finishLogin gets a proper answer.
    await backEnd.tell('faults', { path: 'products', body: { products: [{}] }, times: 1 });
    const onSuccess = jest.fn();
    await login.submitCode({ otp, msisdn: ADMIN, onSuccess });
    // Other requests go out as before.
    expect(getRequestTokens()).toEqual({ token: '', auth: '' });
    expect(getEvents()).toEqual([['login_failed', UNEXPECTED]]);

    await act(async () => login.finishLogin()?.());
    expect(onSuccess).toHaveBeenCalledWith(true);
    expect(getSession().msisdn).toBe(ADMIN);
    // One call asked for the code and one submitted it. Finishing the login adds none, because it
    // goes on with the tokens already received.
    expect(await backEnd.getCalls('authenticate')).toHaveLength(2);
    expect(login.finishLogin()).toBeUndefined();
  });

  test('tells of an answer to a code that brought nothing', async () => {
    const login = await open();
    await login.requestCode(ADMIN);
    // Set only after the code was requested, since asking for a code and submitting it both go to
    // this path.
    await backEnd.tell('faults', { path: 'authenticate', body: { authorization: {} } });
    const onError = jest.fn();
    await login.submitCode({ otp: await backEnd.getCode(ADMIN), msisdn: ADMIN, onError });
    expect(onError).toHaveBeenCalled();
    // Without tokens there is nothing to go on with, so no way to finish is offered.
    expect(login.finishLogin()).toBeUndefined();
  });

  test('lets a checkout go on with the number alone, and tells the analytics nothing', async () => {
    const login = await open();
    const otpTransactionId = await checkCode(ADMIN);
    // With the lines failing for good no session can come about. The number is still known
    // afterwards, because a checkout keeps its tokens where another sign-in would get the earlier
    // ones back.
    await backEnd.tell('faults', { path: 'products', status: 500 });
    await login.submitCode({ otp: '0000', msisdn: ADMIN, otpTransactionId });
    expect(getSession().isUserAuthenticated).toBe(false);
    expect(login.getMsisdn()).toBe(ADMIN);
    expect(getEvents()).toEqual([]);
  });

  test.each([
    ['its code is being checked', 'authenticate'],
    ['its session is being made', 'products'],
  ])('signs nobody in who has left the sign-in while %s', async (_when, path) => {
    // Both sign-ins use functions of the first render, so they work only if the progress of a
    // login is not held in the closures of one render.
    const { requestCode, submitCode, close } = read((await openScreen()).result());
    // deviceInfo is declared further down, which works because test bodies run after the whole
    // module has been evaluated.
    await act(async () => setSessionDevice({ ...deviceInfo, deviceKey: 'phone' }));
    await act(() => requestCode(USER));
    const otp = await backEnd.getCode(USER);
    await backEnd.tell('faults', { path, delay: 300, times: 1 });
    const onSuccess = jest.fn();
    await act(async () => {
      const left = submitCode({ otp, msisdn: USER, onSuccess });
      // Waits until a call to the path is open, which shows as a call without a status. The
      // earlier authenticate call that asked for the code has its status by then, so only the
      // submission counts.
      while (!(await backEnd.getCalls(path)).some(({ status }) => !status)) await setImmediate();
      // The first sign-in is left while its answer is pending, and the admin signs in completely
      // before it is awaited. Its late outcome must not touch the newer session.
      close();
      await requestCode(ADMIN);
      await submitCode({ otp: await backEnd.getCode(ADMIN), msisdn: ADMIN });
      await left;
      await backEnd.settle();
    });
    expect(onSuccess).not.toHaveBeenCalled();
    expect(getSession()).toMatchObject({ msisdn: ADMIN, requestsToken: getRequestTokens() });
    // The single sign-out belongs to the user who left: the back end had accepted the code, so
    // what it began there has to be ended.
    expect(await backEnd.getCalls('users/session')).toMatchObject([{ status: 204 }]);
  });

  test('sends one code for two presses, and signs in once with it', async () => {
    const { requestCode, submitCode } = read((await openScreen()).result());
    // Both presses start before either is answered, which is the moment when a guard against
    // repeats has to hold.
    const pressTwice = (press: () => Promise<void>) => act(() => Promise.all([press(), press()]));
    await pressTwice(() => requestCode(ADMIN));
    expect(await backEnd.getCalls('authenticate')).toHaveLength(1);
    const otp = await backEnd.getCode(ADMIN);
    const told = { onSuccess: jest.fn(), onError: jest.fn() };
    await pressTwice(() => submitCode({ otp, msisdn: ADMIN, ...told }));
    // The second press is dropped silently: success is told once and no error is reported for it.
    expect([told.onSuccess.mock.calls, told.onError.mock.calls]).toEqual([[[true]], []]);
  });

  test('uses the newest code, in whatever order the answers come', async () => {
    const { requestCode, submitCode } = read((await openScreen()).result());
    // Delays the first answer by 100 ms and gives it a token that belongs to no code, so it
    // arrives after the answer to the second request.
    const late = { body: { temporaryToken: 'late' }, delay: 100, times: 1 };
    await backEnd.tell('faults', { path: 'authenticate', ...late });
    await act(async () => {
      const first = requestCode(ADMIN);
      // The first request must have reached the back end before the second leaves, or the wrong
      // one of them could use up the fault.
      await backEnd.waitForCall('authenticate');
      await requestCode(USER);
      await first;
      await submitCode({ otp: await backEnd.getCode(USER), msisdn: USER });
    });
    // Had the late answer replaced the newer temporary token, the user's code would have gone out
    // with 'late' and no session would exist.
    expect(getSession().msisdn).toBe(USER);
  });
});

test('a login screen that was left takes nothing from the one after it', async () => {
  const left = await openScreen();
  const late = { body: { temporaryToken: 'late' }, delay: 100, times: 1 };
  await backEnd.tell('faults', { path: 'authenticate', ...late });
  const onCodeSent = jest.fn();
  // Deliberately not awaited: the screen is unmounted while the answer is still on its way.
  const request = left.result().second.createUserOtp(USER, onCodeSent);
  await backEnd.waitForCall('authenticate');
  await left.unmount();

  const { result } = await openScreen();
  await act(() => result().second.createUserOtp(ADMIN));
  // Lets the old answer arrive after the new code and before its submission, when overwriting the
  // temporary token would do harm.
  await act(() => request);
  expect(onCodeSent).not.toHaveBeenCalled();
  const credentials = { otp: await backEnd.getCode(ADMIN), msisdn: ADMIN };
  await act(() => result().second.authenticateUserByOtp(credentials));
  expect(getSession()).toMatchObject({ isUserAuthenticated: true, msisdn: ADMIN });
});

test('a login screen that is left after a right code without a session ends what the code has begun', async () => {
  const { result, unmount } = await openScreen();
  await act(async () => setSessionDevice({ ...deviceInfo, deviceKey: 'phone' }));
  await act(() => result().second.createUserOtp(ADMIN));
  const credentials = { otp: await backEnd.getCode(ADMIN), msisdn: ADMIN };
  await backEnd.tell('faults', { path: 'products', status: 500, times: 1 });
  await act(() => result().second.authenticateUserByOtp(credentials));
  // The code was right but the lines failed, so the login can be finished and the back end already
  // counts the user as signed in.
  expect(result().second.finishLogin).toBeDefined();
  await unmount();
  // Unmounting sends the sign-out without anyone awaiting it, so the test waits for the call. It
  // must name the device although no session was ever made.
  await backEnd.waitForCall('users/session');
  expect(await backEnd.getCalls('users/session')).toMatchObject([
    { headers: { 'device-key': 'phone' } },
  ]);
});

test('the first generation sends nothing that can not be right', async () => {
  const screen = await openScreen();
  await act(() => screen.result().first.generateTemporaryToken('9665x'));
  expect(screen.result().first.otpCreateStatus).toBe('error');
  // One digit too many, a letter among the digits, and nothing at all: each is turned down before
  // a request is made.
  for (const otp of ['12345', '12a4', '']) {
    await act(() => screen.result().first.authenticateUserByOTP({ otp, msisdn: ADMIN }));
    expect(screen.result().first.otpSubmitStatus).toBe('error');
  }
  expect(await backEnd.getCalls()).toEqual([]);
});

test('both tell a number of the older guest programme apart', async () => {
  const screen = await openScreen();
  await act(() => screen.result().first.generateTemporaryToken(REFUSED));
  expect(screen.result().first).toMatchObject({
    errorCodeLogin: '403',
    loginErrorMessages: { subtitle: 'login.errors.403.subtitle' },
  });
  // The first generation reports no event for a refused number, so the single event expected at
  // the end comes from the second.
  expect(getEvents()).toEqual([]);

  await act(() => screen.result().second.createUserOtp(REFUSED));
  expect(screen.result().second).toMatchObject({
    loginError: { isGuestBauError: true, subtitle: 'login.errors.403.subtitle' },
    otpError: {
      errorCode: '403',
      isTerminalError: false,
      description: 'login.errors.403.subtitle',
    },
  });
  expect(getEvents()).toEqual([['login_failed', 'The number uses the guest programme']]);
});

test('both tell that a code is wrong, the second with a toast', async () => {
  const screen = await openScreen();
  await act(() => screen.result().first.generateTemporaryToken(ADMIN));
  // Picks a code that is certainly wrong: if the real one happens to be 0000, then 0001 is sent.
  const otp = (await backEnd.getCode(ADMIN)) === '0000' ? '0001' : '0000';
  const onError = jest.fn();

  await act(() => screen.result().first.authenticateUserByOTP({ otp, msisdn: ADMIN, onError }));
  expect(screen.result().first).toMatchObject({
    errorCodeOtp: '400',
    loginErrorMessages: { subtitle: 'login.errors.otp.400.subtitle' },
  });
  expect(showToast).not.toHaveBeenCalled();

  await act(() => screen.result().second.authenticateUserByOtp({ otp, msisdn: ADMIN, onError }));
  // This is the second wrong try on the same code, the first having gone through the other
  // generation, and one attempt is left.
  expect(screen.result().second.otpError).toMatchObject({
    status: 'attempts',
    remainingAttempts: 1,
  });
  expect(showToast).toHaveBeenCalledWith({
    description: 'otp.v2.errors.invalid.toast.message',
    type: 'error',
  });
  expect(onError).toHaveBeenCalledTimes(2);
  expect(getEvents()).toEqual([
    ['login_failed', 'The code is wrong'],
    ['login_failed', UNEXPECTED],
  ]);

  await act(async () => screen.result().second.resetLoginStatus());
  expect(screen.result().second.otpError).toBeUndefined();
  // Resetting also empties the temporary token, so the code asked for earlier can no longer be
  // submitted.
  expect(getSession().temporaryToken).toBe('');
});

test('the second generation knows a guest who has yet to buy, whatever the flags say', async () => {
  const screen = await openScreen();
  const onCodeSent = jest.fn();
  await act(() => screen.result().second.createUserOtp(INITIAL_GUEST, onCodeSent));
  expect(onCodeSent).toHaveBeenCalledWith(120);
  const otp = await backEnd.getCode(INITIAL_GUEST);
  await act(() => screen.result().second.authenticateUserByOtp({ otp, msisdn: INITIAL_GUEST }));
  // createSessionFromTokenV2 has a branch for such guests only with isTvr3690Enabled on. The test
  // sets no flag, so the hook has to ask for it by itself.
  expect(getSession().role).toBe('initial');
});

const deviceInfo = {
  token: 'push token',
  OS: 'ios',
  OSVersion: 19,
  brand: 'Brand',
  type: 'Handset',
  model: 'Model',
  platform: { type: PlatformType.APP, name: 'Tavro', version: '1.0' },
};

test('tells the device, and keeps the one that is registered meanwhile', async () => {
  const screen = await openScreen();
  await act(async () => setSessionDevice({ ...deviceInfo, deviceKey: 'older' }));
  await act(() => screen.result().second.createUserOtp(ADMIN));
  const otp = await backEnd.getCode(ADMIN);
  await backEnd.tell('faults', { path: 'products', delay: 100 });
  await act(async () => {
    const login = screen.result().second.authenticateUserByOtp({ otp, msisdn: ADMIN });
    // The device changes while the session is being made: the code has been submitted with the
    // older key, and the lines are still to come.
    await backEnd.waitForCall('products');
    setSessionDevice({ ...deviceInfo, deviceKey: 'newer' });
    await login;
  });
  // The finished session must take over the device as it is now, not as it was when the login
  // began.
  expect(getSession()).toMatchObject({ msisdn: ADMIN, device: { deviceKey: 'newer' } });
  // Index 0 is the request for the code and index 1 its submission. The numeric OSVersion 19
  // arrives as the string '19', as headers are text.
  expect((await backEnd.getCalls('authenticate'))[1]?.headers).toMatchObject({
    'device-key': 'older',
    'os-version': '19',
    'platform-version': '1.0',
  });
});

describe('a signed-in user', () => {
  async function openSignedIn(msisdn: string) {
    const screen = await openScreen();
    await act(() => signIn(backEnd, msisdn));
    return screen;
  }

  test('signs out here and at the back end, which learns of the device', async () => {
    const screen = await openSignedIn(ADMIN);
    // Read before signing out, because the tokens are emptied then and the call must still carry
    // the old one.
    const { token } = getRequestTokens();
    const setStoredNotificationData = jest.fn();
    const registration = { deviceInfo, setStoredNotificationData };
    await act(() => screen.result().first.setDeviceInfo(registration));
    const deviceKey = getSession().device?.deviceKey ?? '';
    expect(setStoredNotificationData).toHaveBeenCalledWith({ id: deviceKey, token: 'push token' });

    await act(async () =>
      screen.result().basket.updateBasket({ ...createEmptyBasket(), id: 'B1' }),
    );
    await act(async () => screen.result().first.clearUserSession());
    // Signing out returns without waiting for the back end, so its call is given time to finish
    // before it is examined.
    await act(backEnd.settle);
    expect(await backEnd.getCalls('users/session')).toMatchObject([
      { status: 204, headers: { authorization: token, 'device-key': deviceKey } },
    ]);
    expect(screen.result().basket.basket).toEqual(createEmptyBasket());
    expect(getRequestTokens().token).toBe('');
    // The device outlives the session, so it is still known at the next sign-in.
    expect(getSession()).toMatchObject({ isUserAuthenticated: false, device: { deviceKey } });
  });

  test('registers a device once, and has it also when that fails', async () => {
    const screen = await openSignedIn(ADMIN);
    const setStoredNotificationData = jest.fn();
    const register = (token: string) =>
      act(() =>
        screen.result().first.setDeviceInfo({
          deviceInfo,
          storedNotificationData: { id: 'stored', token },
          setStoredNotificationData,
        }),
      );
    // The stored token equals the device's, so findDeviceKey returns 'stored' and no request goes
    // out.
    await register('push token');
    expect(getSession().device).toEqual({ ...deviceInfo, deviceKey: 'stored' });
    expect(await backEnd.getCalls('devices')).toEqual([]);

    await backEnd.tell('faults', { path: 'devices', status: 500 });
    // The stored token differs now, so the device is registered anew. The 500 leaves an empty key,
    // and nothing is stored, so a later start can try again.
    await register('older push token');
    expect(getSession().device).toEqual({ ...deviceInfo, deviceKey: '' });
    expect(setStoredNotificationData).not.toHaveBeenCalled();
  });

  test('sees the account first after becoming its admin', async () => {
    const screen = await openSignedIn(USER);
    await act(async () =>
      screen.result().first.updateUserAccountRole(SessionProviderRoleEnum.ADMIN),
    );
    expect(screen.result().first.session).toMatchObject({
      role: 'admin',
      selectedAccountOrSubscription: { id: 'ACC-1001', isAccount: true },
    });
  });

  test.each([
    [ADMIN, ['SUB-0001', 'SUB-0002', 'SUB-0003']],
    [USER, ['SUB-0002']],
  ])('%s refreshes the lines there are to see', async (msisdn, lines) => {
    const screen = await openSignedIn(msisdn);
    // Selects the whole account, to show that a refresh of the lines keeps the selection.
    await act(async () => screen.result().first.selectAccountOrSubscription('ACC-1001'));
    await act(() => screen.result().first.refreshSessionSubscriptions());
    expect(getSession()).toMatchObject({
      accountSubscriptions: lines.map((id) => ({ id })),
      selectedAccountOrSubscription: { id: 'ACC-1001', isAccount: true },
    });
    await backEnd.tell('faults', { path: 'products', status: 500 });
    await act(() => screen.result().first.refreshSessionSubscriptions());
    expect(screen.result().first.refreshSubscriptionsStatus).toBe('error');
    // A failed refresh reports its error but leaves the earlier lines in place.
    expect(getSession().accountSubscriptions).toHaveLength(lines.length);
  });
});
