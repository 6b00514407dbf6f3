/*
 * Runs the library against the sandbox back end and starts it repeatedly on one storage, to check
 * what outlives a restart and what must not: the session, the flags, the attempt lock, sign-outs
 * that the back end has missed and the push messages tied to them. `start` loads a fresh copy of
 * the library and restores the remembered session, and `signIn` requests and submits a code
 * through its hooks. Passing the same map to `start` again is what makes a restart; a new map
 * begins with nothing remembered.
 */
import { setImmediate } from 'node:timers/promises';
import * as React from 'react';
import { startSandbox } from '../../../../sandbox/server';
import type * as LibraryEntry from '../../index';
import { createShoppingCart } from '../calls/shoppingCart';
import { requireAnswer } from '../requests/requireAnswer';
import { createStorage, startBackEnd } from '../testing/backEnd';
import { renderHook } from '../testing/renderHook';
import { PlatformType } from '../values/platforms';

const backEnd = startBackEnd(startSandbox);

const ADMIN = '966500000001';
const USER = '966500000002';
const BUYER = '966500000007';
const { act } = React;

/** Starts the library as a portal or a phone does: nothing is left of the last run but the storage. */
async function start(
  stored: Map<string, string>,
  { isPhone = false, writing = Promise.resolve() } = {},
) {
  // Isolated modules have state of their own, such as the session store and the request headers,
  // so a second start in the same test shares nothing with the first but the map.
  const library = await new Promise<typeof LibraryEntry>((resolve) =>
    jest.isolateModules(() => {
      // The library must get the React that renders it here; with two copies its hooks would fail.
      jest.doMock('react', () => React);
      resolve(jest.requireActual('../../index'));
    }),
  );
  const storage = createStorage(stored);
  library.init({
    system: isPhone ? library.SystemEnum.AppAndroid : library.SystemEnum.WebPortal,
    featureTogglesKey: 'environment',
    services: { apiGatewayEndpoint: `${backEnd.address()}/gateway`, apiGatewayKey: 'key' },
    localStorage: {
      ...storage,
      // Lets a test hold back what is on its way to the storage; by default the promise has
      // already resolved.
      set: async (key, value) => {
        await writing;
        return storage.set(key, value);
      },
    },
  });

  const Providers = ({ children }: { children: React.ReactNode }) => (
    <library.FeatureTogglesProvider isConfigLoaded>
      <library.FeedbackProvider>
        <library.SessionProvider>
          <library.InboxProvider>
            <library.BasketProvider>{children}</library.BasketProvider>
          </library.InboxProvider>
        </library.SessionProvider>
      </library.FeedbackProvider>
    </library.FeatureTogglesProvider>
  );
  const usePortal = () => ({
    flags: library.useFeatureTogglesContext(),
    operations: library.useSessionOperations(),
    login: library.useSessionOperationsV2(),
    lock: library.useRetryMechanism(),
    remembered: library.useRememberSession({ setUserData: library.setSessionInStorage }),
    refresh: library.useRefreshToken(),
  });
  const screen = await renderHook(usePortal, undefined, Providers);
  await screen.until(({ flags }) => !flags.isInitiating);
  const restore = () =>
    act(() => screen.result().remembered.loadUserData(library.getSessionFromStorage));
  // Part of every start, so a test can look at the session as soon as `start` resolves.
  await restore();
  return {
    screen,
    /** What "Try again" does where the lines didn't come. */
    restore,
    // A function, since each render may bring another session object.
    session: () => screen.result().operations.session,
    library,
    Providers,
  };
}

/**
 * The code has to be requested before the back end can be asked for it. The hook's result is read
 * anew for each step, because the first one causes renders.
 */
async function signIn({ screen }: Awaited<ReturnType<typeof start>>, msisdn = ADMIN) {
  await act(() => screen.result().login.createUserOtp(msisdn));
  const otp = await backEnd.getCode(msisdn);
  await act(() => screen.result().login.authenticateUserByOtp({ otp, msisdn }));
}

/**
 * `toMatchObject` compares the length of arrays too, so exactly these three lines must be there,
 * in this order.
 */
const LINES = ['SUB-0001', 'SUB-0002', 'SUB-0003'].map((id) => ({ id }));
const SIGNED_IN = { msisdn: ADMIN, role: 'admin', accountSubscriptions: LINES };

test('an admin keeps the lines and what is in view through every change of token, and signs out for good', async () => {
  await backEnd.tell('tokens', { always: true });
  const stored = new Map<string, string>();
  const portal = await start(stored);
  await signIn(portal);

  // Two lines other than the first, then the account itself: a selection that fell back to the
  // first line would show up in each round.
  for (const inView of [
    { id: 'SUB-0003', isAccount: false },
    { id: 'SUB-0002', isAccount: false },
    { id: 'ACC-1001', isAccount: true },
  ]) {
    await act(async () => portal.screen.result().operations.selectAccountOrSubscription(inView.id));
    // Noted before the refresh, so that the wait below can tell when the new token has arrived.
    const { token } = portal.session().requestsToken;
    await act(() => portal.screen.result().operations.refreshSessionSubscriptions());
    await portal.screen.until(({ operations }) => operations.session.requestsToken.token !== token);
    expect(portal.session()).toMatchObject({ ...SIGNED_IN, selectedAccountOrSubscription: inView });
  }

  // The answer to the sign-out brings a newer token itself. Taking it would bring back a user who
  // has just left.
  const headers = { newlightweighttoken: `${portal.session().requestsToken.token}newer` };
  // Inside `act`, since the last change of token may still be under way.
  await act(() => backEnd.tell('faults', { method: 'DELETE', path: 'users/session', headers }));
  await act(async () => portal.screen.result().operations.clearUserSession());
  // By the time that the next code is sent, the answer to the sign-out has come too.
  await act(() => portal.screen.result().login.createUserOtp(ADMIN));
  expect(await backEnd.getCalls('users/session')).toMatchObject([{ status: 204 }]);
  expect(portal.session().isUserAuthenticated).toBe(false);
  // The flags belong to no user and may stay; everything else must be gone.
  expect([...stored.keys()]).toEqual(['featureToggles']);
});

test('the session, the flags and the attempt lock are there after a restart', async () => {
  const stored = new Map<string, string>();
  const before = await start(stored);
  await signIn(before);
  const { lock } = before.screen.result();
  // These three use up the attempts, so the check after the restart is refused only if the lock
  // was stored.
  await Promise.all([lock.checkRetry(), lock.checkRetry(), lock.checkRetry()]);
  await before.screen.unmount();

  jest.spyOn(console, 'warn').mockImplementation();
  // With this request failing, the flag expected below can't come from the back end's answer.
  await backEnd.tell('faults', { path: 'feature-toggle', status: 500 });
  const after = await start(stored);
  expect(after.session()).toMatchObject(SIGNED_IN);
  expect(after.screen.result().flags.enableSaveCards).toBe(true);
  expect(await after.screen.result().lock.checkRetry()).toMatchObject({ canProceed: false });
});

const DEVICE = {
  token: 'push',
  OS: 'ios',
  OSVersion: '19',
  brand: 'Phone',
  type: 'Handset',
  model: 'Model',
  platform: { type: PlatformType.APP, name: 'Tavro', version: '1.0' },
};

/**
 * Passes on what `setDeviceInfo` answers, which one of the tests below compares.
 */
const registerPhone = ({ screen }: Awaited<ReturnType<typeof start>>, token = DEVICE.token) =>
  act(() =>
    screen.result().operations.setDeviceInfo({
      deviceInfo: { ...DEVICE, token },
      setStoredNotificationData: () => {},
    }),
  );

test.each([
  ['nobody has signed in since', undefined, true],
  ['another user has the phone', USER, false],
])(
  'the back end hears of a sign-out that it has missed at the next start, where %s',
  async (_where, nextUser, endsMessages) => {
    const stored = new Map<string, string>();
    const before = await start(stored);
    await signIn(before);
    await registerPhone(before);
    // The fault hits the first call, or the first two where another user follows, so the sign-out
    // gets through at the second or third attempt.
    await backEnd.tell('faults', { path: 'users/session', status: 503, times: nextUser ? 2 : 1 });
    // Kept for the end of the test: the late call must carry the tokens of the session that ended,
    // not those of the next user.
    const ended = before.session();
    await act(async () => before.screen.result().operations.clearUserSession());
    // Unmounting is put off until the back end has seen the first attempt.
    await backEnd.waitForCall('users/session');
    if (nextUser) await signIn(before, nextUser);
    await before.screen.unmount();

    // Started twice, because the calls must end with the first 204: a sign-out that got through
    // isn't sent again.
    await start(stored);
    await start(stored);
    const signOuts = await backEnd.getCalls('users/session');
    expect(signOuts.map(({ status }) => status)).toEqual(nextUser ? [503, 503, 204] : [503, 204]);
    // Once another user has the phone, the device key is left empty, so that the late sign-out
    // doesn't end the messages of that user.
    expect(signOuts.at(-1)?.headers).toMatchObject({
      authorization: ended.requestsToken.token,
      'device-key': endsMessages ? ended.device?.deviceKey : '',
    });
  },
);

describe('the messages of a user whose session the gateway has ended', () => {
  // Rejects when the push can't be delivered, which the tests below take as the sign that the
  // phone gets no more messages for this number.
  const pushTo = (msisdn: string) => backEnd.tell('push', { msisdn, data: { inAppId: 'PUSH-1' } });

  test.each([
    ['while the app is open', 'open'],
    ['before it starts, when the phone has yet to be known', 'closed'],
  ])('come to the phone no longer, if it was ended %s', async (_when, app) => {
    const stored = new Map<string, string>();
    const restart = () => start(stored, { isPhone: true });
    const before = await restart();
    await registerPhone(before);
    await signIn(before);
    await pushTo(ADMIN);

    // Covers the request for the lines and the sign-out alike, for two calls in all, so the back
    // end may refuse the sign-out as well.
    await backEnd.tell('faults', { path: 'products|users/session', status: 401, times: 2 });
    if (app === 'closed') await before.screen.unmount();
    // In the closed case the session ends during the start itself, before any phone has been
    // registered with this copy of the library.
    const ending = app === 'closed' ? await restart() : before;
    await act(() => ending.screen.result().operations.refreshSessionSubscriptions());
    expect(ending.session()).toMatchObject({ isUserAuthenticated: false });

    await ending.screen.unmount();
    // The sign-out still owed needs the phone, so it is registered again after this start. Only
    // then must the push fail and the stored remains of the session be gone.
    await registerPhone(await restart());
    await expect(pushTo(ADMIN)).rejects.toThrow();
    expect(stored.has('ENDED_SESSION_DATA')).toBe(false);
  });

  test('need another push token where the back end goes on sending them', async () => {
    const stored = new Map<string, string>();
    const phone = await start(stored, { isPhone: true });
    await registerPhone(phone);
    await signIn(phone);
    // Moves the back end's clock on by eight days, 8 * 86,400 = 691,200 seconds, in place of a
    // fault that refuses a call.
    await backEnd.tell('clock', { forward: 8 * 24 * 60 * 60 });
    await act(() => phone.screen.result().operations.refreshSessionSubscriptions());
    // The answer is true as long as the phone comes with the old push token and false once it has
    // another, after which nothing of the ended session stays stored.
    expect(await registerPhone(phone)).toBe(true);
    expect(await registerPhone(phone, 'another token')).toBe(false);
    expect(stored.has('ENDED_SESSION_DATA')).toBe(false);
  });

  // Each row names the request that is held up, what happens meanwhile, who comes next and whether
  // that user's code is right.
  test.each([
    ['authenticate', 'somebody else has signed in', USER, true],
    ['authenticate', 'somebody else has mistyped a code', USER, false],
    ['products', 'somebody else has mistyped a code', USER, false],
    ['authenticate', 'the same user has signed in', ADMIN, true],
  ])(
    'come to the phone on which the sign-in was left during its %s only for who has signed in: %s',
    async (path, _what, next, isRight) => {
      const phone = await start(new Map(), { isPhone: true });
      await registerPhone(phone);
      const { createUserOtp, authenticateUserByOtp, resetLoginStatus } =
        phone.screen.result().login;
      const submit = async (msisdn: string, otp?: string) =>
        authenticateUserByOtp({ otp: otp ?? (await backEnd.getCode(msisdn)), msisdn });
      await act(() => createUserOtp(ADMIN));
      await backEnd.tell('faults', { path, delay: 300, times: 1 });
      await act(async () => {
        // Not awaited yet, since the sign-in is to be left while its request is under way.
        const left = submit(ADMIN);
        // A call without a status has arrived but isn't answered. Going on before there is one
        // would leave the sign-in too early to test anything.
        while (!(await backEnd.getCalls(path)).some(({ status }) => !status)) await setImmediate();
        resetLoginStatus();
        await createUserOtp(next);
        await submit(next, isRight ? undefined : 'wrong');
        // The late answer to the sign-in that was left must have come before the pushes are tried,
        // or they would prove nothing.
        await left;
        await backEnd.settle();
      });
      // After a mistyped code nobody is signed in, so only the absence of messages for the first
      // user is checked.
      if (next !== ADMIN) await expect(pushTo(ADMIN)).rejects.toThrow();
      if (isRight) await pushTo(next);
    },
  );

  test('are ended once before the next one signs in, whose own go on coming', async () => {
    const portal = await start(new Map());
    await registerPhone(portal);
    await signIn(portal);
    // The delay keeps the sign-out under way while the next user signs in.
    await backEnd.tell('faults', { path: 'users/session', delay: 300 });
    await act(async () => portal.screen.result().operations.clearUserSession());
    await signIn(portal, USER);
    await act(backEnd.settle);
    // One call only: the next sign-in waits for or follows this sign-out without sending a second.
    expect(await backEnd.getCalls('users/session')).toMatchObject([{ status: 204 }]);
    await pushTo(USER);
  });
});

test('a visitor who proves another number after a restart is signed in with that one', async () => {
  const stored = new Map<string, string>();
  const context = {};
  const { id } = await requireAnswer(
    createShoppingCart({ postData: { type: 'basket', cartItem: [] }, context }),
  );
  // Each row has the number that is proved at the checkout, the one expected to be signed in
  // afterwards and, in the last, a customer who signs in first. The rows share a storage, so the
  // second starts after USER was signed in by the first.
  for (const [msisdn, signedIn, customer] of [
    [USER, USER],
    [ADMIN, ADMIN],
    // Whoever has signed in since stays who they are.
    [USER, BUYER, BUYER],
  ] as const) {
    const phone = await start(stored, { isPhone: true });
    const { library, Providers, session } = phone;
    if (customer) await signIn(phone, customer);
    const basket = { id, basketItems: [] as unknown } as LibraryEntry.ClientBasket;
    // Rendered with the providers of the same copy of the library, so `session` above sees what
    // the checkout changes.
    const { result } = await renderHook(
      library.useCheckoutContactOtp,
      { language: 'en', proceedCallback: () => {} },
      ({ children }) => (
        <Providers>
          <library.CheckoutManagerProvider value={{} as LibraryEntry.CheckoutManager}>
            <library.CheckoutBasketProvider value={{ basket } as LibraryEntry.ShopBasketOperations}>
              {children}
            </library.CheckoutBasketProvider>
          </library.CheckoutManagerProvider>
        </Providers>
      ),
    );
    await act(() => result().onSubmitMsisdn(msisdn));
    const code = await backEnd.getCode(msisdn);
    await act(() => result().onSubmitOtp(code));
    expect(session().msisdn).toBe(signedIn);
  }
});

test('a user whom somebody has moved to another account finds it at the next start', async () => {
  const stored = new Map<string, string>();
  const before = await start(stored);
  await signIn(before, USER);
  await before.screen.unmount();
  // Sent past the library, so neither its session nor the storage hears of the move.
  await fetch(`${backEnd.address()}/gateway/tvr-exp-account-v1/accounts/subscriptions/transfer`, {
    method: 'POST',
    headers: { Authorization: before.session().requestsToken.token },
    body: JSON.stringify({ source: { phoneNumber: USER }, target: { accountType: 'new' } }),
  });
  // The first refresh fails, so the start signs nobody in; `restore` then succeeds with the same
  // remembered session.
  await backEnd.tell('faults', { path: 'refreshToken', status: 502, times: 1 });
  const { session, restore } = await start(stored);
  expect(session().isUserAuthenticated).toBe(false);
  await restore();
  expect(session()).toMatchObject({ msisdn: USER, accountSubscriptions: [{ msisdn: USER }] });
  expect(session().accountId).not.toBe(before.session().accountId);
});

test.each([
  ['outlasts a start at which the lines did not come', { status: 500 }, true],
  ['is forgotten when the back end takes its tokens no longer', { status: 401 }, false],
])('a session %s', async (_what, fault, isRemembered) => {
  const stored = new Map<string, string>();
  await signIn(await start(stored));
  // Fails once, so the third start below meets no fault and shows what the storage still holds:
  // the session after a 500, nothing after a 401.
  await backEnd.tell('faults', { path: 'products', ...fault, times: 1 });
  const { session } = await start(stored);
  expect(session().isUserAuthenticated).toBe(false);
  expect(stored.has('SESSION_DATA')).toBe(isRemembered);
  expect((await start(stored)).session().isUserAuthenticated).toBe(isRemembered);
});

test('who signs in takes the place of who is remembered, also before registering', async () => {
  const stored = new Map<string, string>();
  await signIn(await start(stored));
  // Leaves the first user remembered but not signed in, the state in which BUYER arrives.
  await backEnd.tell('faults', { path: 'products', status: 500, times: 1 });
  const next = await start(stored);
  await signIn(next, BUYER);
  expect(next.session().msisdn).toBe(BUYER);
  // Neither of the two is signed in at the next start, so the first user's session has been
  // displaced.
  expect((await start(stored)).session().isUserAuthenticated).toBe(false);
});

test('a tab of the browser leaves alone what another one remembers of somebody else', async () => {
  const stored = new Map<string, string>();
  const tab = await start(stored);
  await signIn(tab);
  // What the storage held for the first user, kept for the tab that opens late.
  const remembered = JSON.parse(stored.get('SESSION_DATA') ?? '');
  await signIn(await start(stored), USER);

  // New tokens for this tab would normally be written to the storage, where they would displace
  // USER.
  await act(() => tab.screen.result().refresh.refreshToken());
  expect(tab.session().msisdn).toBe(ADMIN);
  expect((await start(stored)).session().msisdn).toBe(USER);

  // Being signed out by force would normally clear the storage, which must keep USER as well.
  await backEnd.tell('faults', { path: 'products', status: 401, times: 1 });
  await act(() => tab.screen.result().operations.refreshSessionSubscriptions());
  expect(tab.session().wasLogoutForced).toBe(true);
  expect((await start(stored)).session().msisdn).toBe(USER);

  // A tab that was being opened when the other one signed in, with tokens that are refused.
  await backEnd.tell('faults', { path: 'products', status: 401, times: 1 });
  await act(() => tab.screen.result().remembered.loadUserData(async () => remembered));
  expect((await start(stored)).session().msisdn).toBe(USER);

  // A new sign-in is the one change here that may take over the shared storage.
  await signIn(tab);
  expect((await start(stored)).session().msisdn).toBe(ADMIN);
});

test('a restart without a remembered session sends none of the old tokens', async () => {
  const portal = await start(new Map());
  await signIn(portal);
  const { remembered, login } = portal.screen.result();
  // Stands for a storage with nothing in it, while the headers still carry the tokens of the
  // sign-in above.
  await act(() => remembered.loadUserData(async () => undefined));
  await act(() => login.createUserOtp(ADMIN));
  const [lastCall] = (await backEnd.getCalls('users/authenticate')).slice(-1);
  expect(lastCall?.headers.authorization).toBeFalsy();
});

test('tokens still on their way to a slow storage are forgotten with the others', async () => {
  const stored = new Map<string, string>();
  // The promise runs its callback at once, so this is replaced before `start` is called.
  let endWriting = () => {};
  const portal = await start(stored, {
    writing: new Promise((resolve) => (endWriting = resolve)),
  });
  await signIn(portal);
  // Signs out while the write of the tokens still waits, so the removal has to come after it in
  // the queue.
  await act(async () => portal.screen.result().operations.clearUserSession());
  endWriting();
  await setImmediate();
  expect([...stored.keys()]).toEqual(['featureToggles']);
});
