import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { useShopBasket } from '../catalogue/useShopBasket';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { BasketProvider } from '../foundation/holders/shopBasket';
import { isDone } from '../foundation/requests/answers';
import { httpGet } from '../foundation/requests/sendRequest';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { getRequestTokens } from '../foundation/session/requestTokens';
import {
  getAgentSessionFromStorage,
  setAgentSessionInStorage,
} from '../foundation/session/sessionStorage';
import { getSession } from '../foundation/session/sessionStore';
import { signOut } from '../foundation/session/signOut';
import { findClaims } from '../foundation/session/tokenClaims';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { BasketProductType } from '../foundation/values/basket';
import { AgentSessionProvider } from './AgentSessionProvider';
import { getAgentSession } from '../foundation/session/agentSession';
import { isAgentToken } from './agentTokens';
import { LINA, OMAR, PASSWORD, SARA, signInAgent, signOutAgent } from './testing/agents';
import { useAgentSessionOperations } from './useAgentSessionOperations';
import { type RememberedAgentSession, useRememberAgentSession } from './useRememberAgentSession';

const backEnd = startBackEnd(startSandbox);
afterEach(signOutAgent);

const NOURA = '966500000001';
const HUDA = '966500000010';

const Portal = ({ children }: { children: ReactNode }) => (
  <FeatureTogglesContext
    value={{
      ...DEFAULT_FEATURE_TOGGLES_CONTEXT,
      enableAcountContextUsersJWTExtension: true,
      enableSaudiNumbersRestriction: true,
    }}
  >
    <SessionProvider>
      <AgentSessionProvider>{children}</AgentSessionProvider>
    </SessionProvider>
  </FeatureTogglesContext>
);

async function openPortal(agent?: typeof SARA) {
  const portal = await renderHook(useAgentSessionOperations, undefined, Portal);
  if (agent) await act(() => signInAgent(backEnd, agent));
  return portal;
}

/** Any call to the gateway will do; the sandbox records what it carries. */
const ask = (path = 'products/categories') =>
  httpGet(`${backEnd.address()}/gateway/tvr-exp-product-management-v1/${path}`, { answer: isDone });

const carried = async () => {
  await ask('carried');
  return (await backEnd.getCalls('carried')).at(-1)?.headers;
};

const signIn = async (portal: Awaited<ReturnType<typeof openPortal>>) => {
  await act(() => portal.result().generateTemporaryToken(SARA.email, PASSWORD));
  const code = await backEnd.getCode(SARA.msisdn);
  await act(() => portal.result().authenticateAgentByOTP(code));
};

test('an agent signs in, acts for a customer and leaves them, each with tokens that change', async () => {
  const { result, ...portal } = await openPortal();
  await signIn({ result, ...portal });
  expect(result()).toMatchObject({
    authenticationStatus: 'success',
    agentSession: {
      isAgentAuthenticated: true,
      SSOId: 'agent-0001',
      username: 'Sara Al-Amri',
      role: ['/agentSupervisor'],
      msisdn: SARA.msisdn,
    },
  });
  const first = getAgentSession().requestsToken;

  await backEnd.tell('tokens', { always: true });
  await act(() => ask());
  const own = getAgentSession().requestsToken;
  expect(own).toEqual({ token: expect.any(String), auth: first.auth });
  expect(own.token).not.toBe(first.token);
  expect(await carried()).toMatchObject({
    authorization: own.token,
    authenticationtoken: first.auth,
  });

  await act(() => result().contextualizesClient(NOURA));
  const { impersonateToken = '', token } = getAgentSession().requestsToken;
  expect(getSession()).toMatchObject({ msisdn: NOURA, accountId: 'ACC-1001' });
  expect(getSession().accountSubscriptions).toHaveLength(3);
  expect(getRequestTokens()).toEqual({ token: impersonateToken, auth: first.auth });
  expect(token).not.toBe(own.token);

  await act(() => ask());
  await portal.until(() => getSession().requestsToken.token !== impersonateToken);
  const customers = getRequestTokens().token;
  expect([isAgentToken(customers), customers === impersonateToken]).toEqual([false, false]);
  expect(await carried()).toMatchObject({
    authorization: customers,
    authenticationtoken: first.auth,
  });
  expect(getAgentSession().requestsToken.token).toBe(token);

  await backEnd.tell('tokens', { always: false });
  await act(async () => result().clearContextClientSession());
  expect(getSession().isUserAuthenticated).toBe(false);
  expect(result().agentSession).toMatchObject({
    impersonatedMsisdn: NOURA,
    requestsToken: { token, impersonateToken: '' },
  });
  expect(await carried()).toMatchObject({ authorization: token, authenticationtoken: first.auth });
  // The agent is still known to the back end, and a second press doesn't change that.
  await act(async () => result().clearContextClientSession());
  await act(() => result().contextualizesClient(HUDA));
  expect(getSession().msisdn).toBe(HUDA);
});

test('two presses send an agent one code, which then signs in however often it is sent', async () => {
  const { result } = await openPortal();
  const pressTwice = (press: () => Promise<unknown>) => act(() => Promise.all([press(), press()]));
  await pressTwice(() => result().generateTemporaryToken(SARA.email, PASSWORD));
  expect(await backEnd.getCalls('authenticate')).toHaveLength(1);
  const code = await backEnd.getCode(SARA.msisdn);
  await pressTwice(() => result().authenticateAgentByOTP(code));
  expect(result()).toMatchObject({
    authenticationStatus: 'success',
    agentSession: { isAgentAuthenticated: true },
  });
});

test('no customer finds what the one before was to buy', async () => {
  const { result } = await renderHook(
    () => ({ agent: useAgentSessionOperations(), shop: useShopBasket('en') }),
    undefined,
    ({ children }) => (
      <Portal>
        <BasketProvider>{children}</BasketProvider>
      </Portal>
    ),
  );
  await act(() => signInAgent(backEnd));
  await act(() => result().agent.contextualizesClient(NOURA));
  await act(() =>
    result().shop.addNewProductToBasket({
      productId: 'SRV1110002005',
      type: BasketProductType.PRODUCT,
      productPriceType: 'MONTHLY',
      productType: 'plans',
      productContent: { title: 'A plan', smallDescription: '', renditions: [] },
    }),
  );
  await act(() => result().agent.contextualizesClient(NOURA));
  expect(result().shop.basket.basketItems).toHaveLength(1);
  await act(() => result().agent.contextualizesClient(HUDA));
  expect([getSession().msisdn, result().shop.basket.id]).toEqual([HUDA, '']);
});

test("a new token of the agent's own that comes late leaves the customer's in place", async () => {
  const { result } = await openPortal(SARA);
  const newToken = getAgentSession().requestsToken.token.replace(/\.$/, '.new');
  await backEnd.tell('faults', {
    path: 'categories',
    delay: 500,
    headers: { newlightweighttoken: newToken },
  });
  const late = ask();
  await act(() => result().contextualizesClient(NOURA));
  const acting = getRequestTokens();
  await act(() => late);
  expect(getAgentSession().requestsToken).toMatchObject({
    token: newToken,
    impersonateToken: acting.token,
  });
  expect(getRequestTokens()).toEqual(acting);
  await act(async () => result().clearContextClientSession());
  expect(getRequestTokens().token).toBe(newToken);
});

test('the answer to a request of before the sign-out signs nobody in again', async () => {
  const { result } = await openPortal(SARA);
  const { token } = getRequestTokens();
  const newlightweighttoken = `${token}new`;
  await backEnd.tell('faults', { path: 'session', delay: 50, headers: { newlightweighttoken } });
  await act(async () => result().clearAgentSession());
  await act(backEnd.settle);
  expect(result().agentSession).toMatchObject({ isAgentAuthenticated: false, username: '' });
  expect(getRequestTokens()).toEqual({ token: '', auth: '' });
});

test.each([
  ['is found again', undefined, NOURA],
  ['can not be had again', { path: 'impersonate', status: 403 }, ''],
])('an agent signs in anew while a customer is open, who %s', async (_what, fault, msisdn) => {
  const portal = await openPortal(SARA);
  await act(() => portal.result().contextualizesClient(NOURA));
  const earlier = getRequestTokens();
  if (fault) await backEnd.tell('faults', { ...fault, times: 1 });
  await signIn(portal);

  expect(portal.result()).toMatchObject({
    authenticationStatus: 'success',
    agentSession: { isAgentAuthenticated: true, username: 'Sara Al-Amri' },
  });
  expect(getSession().msisdn).toBe(msisdn);
  expect(getRequestTokens().token).not.toBe(earlier.token);
  expect(isAgentToken(getRequestTokens().token)).toBe(!msisdn);
  await act(() => portal.result().contextualizesClient(HUDA));
  expect(getSession().msisdn).toBe(HUDA);
});

test.each([
  ['a wrong password', () => openPortal(), 'generateTemporaryToken', [SARA.email, 'x'], 1],
  ['no address', () => openPortal(), 'generateTemporaryToken', ['sara', PASSWORD], 0],
  ['a code of three digits', () => openPortal(), 'authenticateAgentByOTP', ['123'], 0],
  ['no agent', () => openPortal(), 'contextualizesClient', [NOURA], 0],
  ['no mobile number', () => openPortal(SARA), 'contextualizesClient', ['0112345678'], 0],
  ['an agent without the right', () => openPortal(LINA), 'contextualizesClient', [NOURA], 1],
  ['an unknown number', () => openPortal(OMAR), 'contextualizesClient', ['966500000099'], 1],
] as const)(
  '%s is refused, and all stays as it was',
  async (_what, open, operation, input, sent) => {
    const { result } = await open();
    const [tokens, agent] = [getRequestTokens(), getAgentSession()];
    const calls = await backEnd.getCalls('users/');
    const run = result()[operation] as (...values: readonly string[]) => Promise<void>;
    // Of all steps only the sending of a code tells its caller that it has failed.
    const rejects = operation === 'generateTemporaryToken' && sent > 0;
    await act(async () => {
      const outcome = await run(...input).then(
        () => false,
        () => true,
      );
      expect(outcome).toBe(rejects);
    });
    expect(result().authenticationStatus).toBe('error');
    expect([getRequestTokens(), getAgentSession()]).toEqual([tokens, agent]);
    expect(getSession().isUserAuthenticated).toBe(false);
    expect(await backEnd.getCalls('users/')).toHaveLength(calls.length + sent);
  },
);

test('an agent goes on after a page that has signed the customer out', async () => {
  const { result } = await openPortal(SARA);
  await act(() => result().contextualizesClient(NOURA));
  await act(async () => signOut());
  expect(getRequestTokens().token).toBe(getAgentSession().requestsToken.token);
  await act(() => result().contextualizesClient(HUDA));
  expect(getSession().msisdn).toBe(HUDA);
});

test("the gateway ends the customer's session or the agent's, and only that", async () => {
  const { result } = await openPortal(SARA);
  await act(() => result().contextualizesClient(NOURA));
  await backEnd.tell('faults', { path: 'refused', status: 401 });
  await act(() => ask('refused'));
  expect(getSession()).toMatchObject({ isUserAuthenticated: false, wasLogoutForced: true });
  expect(result().agentSession.isAgentAuthenticated).toBe(true);
  expect(getRequestTokens().token).toBe(getAgentSession().requestsToken.token);

  await act(() => ask('refused'));
  expect(result().agentSession).toMatchObject({
    isAgentAuthenticated: false,
    wasLogoutForced: true,
  });
  expect(getRequestTokens()).toEqual({ token: '', auth: '' });
  await act(async () => result().clearForcedLogout());
  expect(result().agentSession.wasLogoutForced).toBe(false);
});

test("the portal remembers the agent's own tokens, until the sign-out", async () => {
  const stored: unknown[] = [];
  const { result } = await renderHook(
    () => ({
      ...useAgentSessionOperations(),
      ...useRememberAgentSession({ setUserData: (record) => void stored.push(record) }),
    }),
    undefined,
    Portal,
  );
  await act(() => signInAgent(backEnd));
  const { token, auth } = getRequestTokens();
  const record = { authToken: token, authenticationToken: auth, savedEnv: expect.anything() };
  expect(stored).toEqual([record]);
  await act(() => result().contextualizesClient(NOURA));
  expect(stored.at(-1)).toEqual(record);
  await act(async () => result().clearContextClientSession());
  await act(async () => result().clearAgentSession());
  expect(stored.at(-1)).toBeUndefined();

  await act(() => result().loadUserData({ authToken: token }));
  expect(result().agentSession.isAgentAuthenticated).toBe(false);
  await act(() => result().loadUserData({ authToken: 'x', authenticationToken: auth }));
  expect(getRequestTokens()).toEqual({ token: '', auth: '' });

  const restored = { ...record, impersonatedMSISDN: NOURA };
  await act(() => result().loadUserData(Promise.resolve(restored)));
  expect(result().agentSession).toMatchObject({ isAgentAuthenticated: true, SSOId: 'agent-0001' });
  expect(stored.at(-1)).toEqual(restored);
  await act(async () => result().resetLoginStatus());
  expect(stored.at(-1)).toEqual(restored);
});

test('what another tab remembers of its agent stays, until another one signs in here', async () => {
  const { result } = await renderHook(
    () => ({
      ...useAgentSessionOperations(),
      ...useRememberAgentSession({ setUserData: setAgentSessionInStorage }),
    }),
    undefined,
    Portal,
  );
  const findAgent = async () => {
    const { authToken } = (await getAgentSessionFromStorage()) as RememberedAgentSession;
    return findClaims(authToken)?.preferred_username;
  };
  await act(() => signInAgent(backEnd, SARA));
  expect(await findAgent()).toBe(SARA.msisdn);
  const anothers = { authToken: `.${btoa(JSON.stringify({ preferred_username: 'another' }))}.` };
  await setAgentSessionInStorage(anothers);

  await backEnd.tell('tokens', { always: true });
  await act(() => ask());
  await act(async () => result().clearAgentSession());
  expect(await findAgent()).toBe('another');
  await act(() => signInAgent(backEnd, OMAR));
  expect(await findAgent()).toBe(OMAR.msisdn);
});
