/*
 * Runs the registration hook against a sandbox back end, as a buyer whose line is not registered
 * yet. Each test signs in afresh, opens the hook under fixed feature toggles and presses its
 * actions, mostly twice at once to show that one press counts. The outcome is checked on three
 * sides: the state of the hook, the requests the sandbox received, and the claims in newly fetched
 * tokens. Faults set with backEnd.tell lose or refuse single answers, so that the ways back from
 * an unclear result are covered too.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { updateConfigs } from '../foundation/configuration/configs';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { getSession, setSession } from '../foundation/session/sessionStore';
import { decodeJwtPayload } from '../foundation/session/tokenClaims';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { fetchTokens, signIn, signOut } from '../foundation/testing/signIn';
import { useRegistry } from './useRegistry';

const backEnd = startBackEnd(startSandbox);

const BUYER = '966500000007';
const OTHER_OWNER = '966500000010';
/**
 * isTvr8076Enabled makes the hook check the own account before it registers there, and
 * isTvr2551Enabled lets the number that agreed to a join be sent along.
 */
const FLAGS = {
  ...DEFAULT_FEATURE_TOGGLES_CONTEXT,
  isTvr2551Enabled: true,
  isTvr5493Enabled: true,
  isTvr8076Enabled: true,
};

/**
 * These mocks are shared by all tests. They are cleared before each one, or the counts of calls
 * would add up.
 */
const logEvent = jest.fn();
const callbacks = {
  onAlreadyRegistered: jest.fn(),
  onRegisterSuccess: jest.fn(),
  startOtpCallback: jest.fn(),
  showToastErrorCallback: jest.fn(),
};

beforeEach(async () => {
  jest.clearAllMocks();
  updateConfigs({ analytics: { logEvent } });
  await signIn(backEnd, BUYER);
});
afterEach(signOut);

/**
 * The toggles are the same for every screen, also for the second one that some tests open.
 */
const Providers = ({ children }: { children: ReactNode }) => (
  <FeatureTogglesContext value={FLAGS}>
    <SessionProvider>{children}</SessionProvider>
  </FeatureTogglesContext>
);

async function open(props: Parameters<typeof useRegistry>[0] = callbacks) {
  const screen = await renderHook(useRegistry, props, Providers);
  // Ends on success and on error alike, and at once when initialData leaves nothing to load.
  await screen.until(({ fetchInfoRequestState }) => fetchInfoRequestState !== 'inprogress');
  /** Presses twice, and waits for the session, which follows a registration. */
  const use = async (action: (registry: ReturnType<typeof useRegistry>) => Promise<void>) => {
    // Both presses use the functions of one render, in which nothing is loading yet. The state
    // can't stop the second press; only the hook's lock can.
    const registry = screen.result();
    await act(() => Promise.all([action(registry), action(registry)]));
    await act(backEnd.settle);
  };
  return { ...screen, use };
}

/**
 * Keeps the name and the reason of each event; a sign-up has no reason and gives undefined.
 */
const getEvents = () => logEvent.mock.calls.map(([name, { reason }]) => [name, reason]);
/**
 * Fetches new tokens, so it tells what the back end holds for the line and not what the hook
 * believes.
 */
const getClaims = async () => decodeJwtPayload((await fetchTokens(backEnd, BUYER)).token);

test('offers what fits the purchase', async () => {
  const screen = await open();
  expect(screen.result()).toMatchObject({
    accountSubscriptions: [{ alias: 'Sami' }],
    registerActions: [{ id: 'sameAccount' }, { id: 'newAccount' }, { id: 'otherAccount' }],
    canAddToThisAccount: true,
    registerOrderInformation: { isOfflineOrder: false, isRegisteredContact: false },
  });
});

/** What was sent to register the line. */
const getRegistrations = async () =>
  (await backEnd.getCalls('accounts'))
    .filter(({ method }) => method === 'PATCH')
    .map(({ path, body }) => ({ accountId: path.split('/').pop(), body }));

/**
 * The body expected for the buyer's line. The details come last and can add to or replace the
 * fields above them, and further entities follow the user and the order.
 */
const buildRegistration = (accountId: string, details: object, entities: object[] = []) => ({
  accountId,
  body: {
    accounts: [
      {
        products: [
          {
            id: 'SUB-0007',
            type: 'SIM',
            deviceId: 'DEV-0007',
            msisdn: BUYER,
            relatedEntities: [
              { id: 'sso-0007', type: 'user' },
              { id: 'ORD-5007', type: 'order' },
              ...entities,
            ],
            isRegistrationMsisdn: false,
            ...details,
          },
        ],
      },
    ],
  },
});

// The own account takes the line as a plain user, a new one as its admin. The back end picks the
// id of the new account, so only its beginning is compared here; the claims are compared with the
// id that was really sent.
test.each([
  [
    'submitSameAccount',
    '/users',
    buildRegistration('ACC-1007', { isAccountAdmin: false, registrationType: 'ordering' }),
  ],
  [
    'submitNewAccount',
    '/admin',
    buildRegistration(
      expect.stringMatching(/^ACC-2/),
      { isAccountAdmin: true, registrationType: 'new' },
      [{ id: 'CUS-1007', type: 'customerId' }],
    ),
  ],
] as const)('%s registers the line', async (submit, group, registration) => {
  const screen = await open();
  // Another account was to take it first.
  await act(() => screen.result().validateTargetAccount(OTHER_OWNER));
  // Closing drops that join, and nothing of it may turn up in the registration that follows.
  await act(async () => screen.result().onCloseOtp());
  await screen.use((registry) => registry[submit]());
  expect(screen.result().submitRequestState).toBe('success');
  const sent = await getRegistrations();
  expect(sent).toEqual([registration]);
  expect(await getClaims()).toMatchObject({
    status: 'active',
    accountId: sent[0]?.accountId,
    groups: [group],
  });
  // One event, although the button was pressed twice.
  expect(getEvents()).toEqual([['sign_up', undefined]]);
  // Without another press: only such a session is remembered.
  expect(getSession().SSOStatus).toBe('active');
});

test('neither a press too many nor another try, on another screen, opens a second account', async () => {
  // The account is opened, but the first attempt to register the line in it fails, which leaves an
  // account without the line.
  await backEnd.tell('faults', { method: 'PATCH', path: 'accounts', status: 500, times: 1 });
  const screen = await open();
  const presses: Promise<void>[] = [];
  // The promise is only stored, so act returns while the registration is still on its way. Unlike
  // in use(), the second press therefore comes from a later render.
  const press = () => act(async () => void presses.push(screen.result().submitNewAccount()));
  await press();
  await press();
  await act(() => Promise.all(presses));
  expect(screen.result().errors.registerSubmit).toBe(true);
  // Takes the state of the hook with it; what the next screen knows of the opened account must
  // have been kept elsewhere.
  await screen.unmount();

  const nextScreen = await open();
  await nextScreen.use(({ submitNewAccount }) => submitNewAccount());
  expect(nextScreen.result().submitRequestState).toBe('success');
  const calls = await backEnd.getCalls('accounts');
  // An array has to match in length as well, so this allows exactly one opened account for both
  // screens.
  expect(calls.filter(({ method }) => method === 'POST')).toMatchObject([
    { body: { name: 'Layan' } },
  ]);
});

test('an account whose opening got no answer takes the line all the same', async () => {
  // The account is opened, but the answer is lost. The second fault hits the request to accounts
  // with a query once, so the first try can't find out either and ends as unclear. The next try
  // finds the account and opens no other.
  const lost = { method: 'POST', path: 'accounts$', status: 504, isCarriedOut: true, times: 1 };
  await backEnd.tell('faults', lost);
  await backEnd.tell('faults', { path: '/accounts\\?', status: 504, times: 1 });
  const screen = await open();
  await screen.use(({ submitNewAccount }) => submitNewAccount());
  expect(screen.result()).toMatchObject({ submitRequestState: 'error', isSubmitUnclear: true });
  await screen.use(({ submitNewAccount }) => submitNewAccount());
  expect(screen.result().submitRequestState).toBe('success');
  const calls = await backEnd.getCalls('accounts');
  expect(calls.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

test.each(['submitSameAccount', 'submitNewAccount'] as const)(
  '%s says nothing of an account that another phone has chosen otherwise',
  async (submit) => {
    // The other phone gets no callbacks, so the call counted below can only come from the first
    // screen.
    const [screen, otherPhone] = [await open(), await open({})];
    // Both screens share one session store. Putting the old session back undoes what the other
    // registration left there, so this screen still takes the line for unregistered.
    const backUp = getSession();
    await otherPhone.use(({ submitNewAccount }) => submitNewAccount());
    await act(async () => setSession(backUp));
    await screen.use((registry) => registry[submit]());
    // Neither success nor error: the screen is simply to be left, and two presses say so once.
    expect(screen.result().submitRequestState).toBe('waiting');
    expect(callbacks.onAlreadyRegistered).toHaveBeenCalledTimes(1);
    const calls = await backEnd.getCalls('accounts');
    // The single opening belongs to the other phone; this screen has added none.
    expect(calls.filter(({ path }) => path.endsWith('/accounts'))).toHaveLength(1);
  },
);

describe('when the answer to the registration is lost', () => {
  // The line is registered, yet the phone gets a 504 for it.
  const lost = { method: 'PATCH', path: 'accounts', status: 504, isCarriedOut: true, times: 1 };

  test('it has succeeded all the same', async () => {
    await backEnd.tell('faults', lost);
    const screen = await open();
    await screen.use(({ submitSameAccount }) => submitSameAccount());
    expect(screen.result()).toMatchObject({ submitRequestState: 'success' });
    expect(getEvents()).toEqual([['sign_up', undefined]]);
  });

  test('and nobody can tell what became of it, another try finds out', async () => {
    await backEnd.tell('faults', lost);
    // Without new tokens the hook can't see that the line is registered, so the result stays
    // unclear.
    await backEnd.tell('faults', { path: 'refreshToken', status: 500, times: 1 });
    const screen = await open();
    await screen.use(({ submitSameAccount }) => submitSameAccount());
    expect(screen.result()).toMatchObject({ submitRequestState: 'error', isSubmitUnclear: true });

    // Asks for the purchase again. For a line that is registered by now there is none, which the
    // hook reports through onAlreadyRegistered; the single PATCH shows that nothing was sent
    // again.
    await screen.use(async ({ resetRegistryState, fetchUserInformation }) => {
      resetRegistryState();
      fetchUserInformation();
    });
    expect(callbacks.onAlreadyRegistered).toHaveBeenCalledTimes(1);
    expect(await getRegistrations()).toHaveLength(1);
  });
});

test("registers to another account with its owner's code", async () => {
  const screen = await open();
  await act(() => screen.result().validateTargetAccount(OTHER_OWNER));
  expect(callbacks.startOtpCallback).toHaveBeenCalledWith(expect.any(Number));
  expect(screen.result().otpTargetMsisdn).toBe(OTHER_OWNER);

  // Picks a code that is surely wrong: 0001 if the real one is 0000, otherwise 0000.
  const code = await backEnd.getCode(OTHER_OWNER);
  await act(() => screen.result().confirmTargetAccount(code === '0000' ? '0001' : '0000'));
  expect(screen.result().errors).toMatchObject({
    confirmAccountOtp: true,
    confirmAccountOtpV2: { status: 'attempts' },
  });
  // The wrong code is told once and leaves the entry open, so the right one can follow without a
  // new request.
  expect(callbacks.showToastErrorCallback).toHaveBeenCalledTimes(1);

  await screen.use(({ confirmTargetAccount }) => confirmTargetAccount(code));
  // The joined account had one line before, and this one makes 2.
  expect(callbacks.onRegisterSuccess).toHaveBeenCalledWith(BUYER, 2);
  expect(await getRegistrations()).toEqual([
    buildRegistration(
      'ACC-1010',
      { isAccountAdmin: false, registrationType: 'existing', registrationMsisdn: OTHER_OWNER },
      [{ id: 'CUS-1010', type: 'customerId' }],
    ),
  ]);
  expect(await getClaims()).toMatchObject({ accountId: 'ACC-1010', groups: ['/users'] });
});

test('registers nowhere once the entry of the code is closed', async () => {
  const screen = await open();
  await act(() => screen.result().validateTargetAccount(OTHER_OWNER));
  const code = await backEnd.getCode(OTHER_OWNER);
  // The delay keeps the confirmation on its way long enough for the entry to be closed meanwhile.
  await backEnd.tell('faults', { path: 'submit-join', delay: 100 });
  await act(async () => {
    const confirmation = screen.result().confirmTargetAccount(code);
    // Closing earlier would test something else: the request has to have left first.
    await backEnd.waitForCall('submit-join');
    screen.result().onCloseOtp();
    await confirmation;
  });
  // The code was right, but no registration may follow after closing, and the loading mark must
  // not stay behind.
  expect(await getRegistrations()).toEqual([]);
  expect(screen.result().loading.confirmAccountOtp).toBe(false);
});

test('says why an account takes no line', async () => {
  const screen = await open();
  // The texts are compared by their keys, which here stand in the place of the translated words.
  await act(() => screen.result().validateTargetAccount('966500000021'));
  expect(screen.result()).toMatchObject({
    errors: {
      validateAccount: true,
      validateAccountOtpV2: { title: 'register.otherAccount.errors.ACM-E003', description: '' },
    },
    errorMessages: { validateAccount: 'register.otherAccount.errors.ACM-E003' },
  });
  await act(async () => screen.result().resetValidateTargetAccountStatus());
  expect(screen.result().errors.validateAccount).toBe(false);
});

// The same refusal can come from the check before or from the registration itself. Both must end
// alike: the own account is no longer offered, and the submission waits for another choice instead
// of showing an error.
test.each([
  ['beforehand', { path: 'validate-join' }],
  ['in the end', { method: 'PATCH', path: 'accounts' }],
])('leads to a new account when the own one is refused as full %s', async (_when, call) => {
  const body = { errorCode: 'ACM-E003', errorMessage: 'Full' };
  await backEnd.tell('faults', { ...call, status: 400, body });
  const screen = await open();
  await screen.use(({ submitSameAccount }) => submitSameAccount());
  expect(screen.result()).toMatchObject({
    submitRequestState: 'waiting',
    errorMessages: { validateAccount: 'register.otherAccount.errors.ACM-E003' },
    canAddToThisAccount: false,
    registerActions: [{ id: 'newAccount' }, { id: 'otherAccount' }],
  });
});

test('does not register to an account that refuses the line beforehand', async () => {
  // A refusal without any code still stops the registration; the line keeps the status it had.
  await backEnd.tell('faults', { path: 'validate-join', status: 400, body: {} });
  const screen = await open();
  await act(() => screen.result().submitSameAccount());
  expect(screen.result()).toMatchObject({
    errors: { validateAccount: true },
    submitRequestState: 'waiting',
  });
  expect(await getClaims()).toMatchObject({ status: 'created' });
});

test('trying again asks once for the purchase, and then registers', async () => {
  await backEnd.tell('faults', { path: 'order-management', status: 500, times: 1 });
  const screen = await open();
  expect(screen.result().fetchInfoRequestState).toBe('error');
  // Without the purchase the registration can't be put together. It fails with a message of its
  // own, which becomes the reason of the event.
  await act(() => screen.result().submitSameAccount());
  expect(screen.result().errors.registerSubmit).toBe(true);
  expect(getEvents()).toEqual([['registration_failed', 'Mandatory data not available.']]);

  // The reset and the new request both start a load, but in one go they make one request: the
  // failed one and this one are the 2 counted below.
  await act(async () => {
    screen.result().resetRegistryState();
    screen.result().fetchUserInformation();
  });
  await screen.until(({ fetchInfoRequestState }) => fetchInfoRequestState === 'success');
  expect(await backEnd.getCalls('order-management')).toHaveLength(2);
  await screen.use(({ submitSameAccount }) => submitSameAccount());
  expect(screen.result().submitRequestState).toBe('success');
});

test('takes over what an earlier screen has found out', async () => {
  // The first screen makes the one request for the purchase. The second starts with its result, so
  // its own load stays at waiting and the count ends at 1.
  const { registerOrderInformation: initialData } = (await open()).result();
  const screen = await open({ ...callbacks, initialData });
  expect(screen.result().fetchInfoRequestState).toBe('waiting');
  await screen.use(({ submitSameAccount }) => submitSameAccount());
  expect(screen.result().submitRequestState).toBe('success');
  expect(await backEnd.getCalls('order-management')).toHaveLength(1);
});
