/*
 * Runs the session provider against a sandbox back end and checks when a new token or a refusal
 * may change who is signed in. Tokens live in two places: those that requests are sent with, and
 * those in the session that screens see. A new one arrives in the header `newlightweighttoken` of
 * an answer, and the session follows later, once its lines have been fetched. Most tests sign in,
 * plan an odd answer through `faults`, send something, and then compare the two places.
 */
import { act, useContext } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import { requestAccountTransfer } from '../calls/account';
import { isDone } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl, ExternalServiceEnum } from '../requests/serviceUrl';
import { startBackEnd } from '../testing/backEnd';
import { renderHook } from '../testing/renderHook';
import { fetchTokens, signIn, signOut } from '../testing/signIn';
import { TransferAccountTargetTypeEnum } from '../values/accounts';
import { PlatformType } from '../values/platforms';
import { requestTokenRefresh } from './authentication';
import { getRequestTokens, setRequestTokens } from './requestTokens';
import { SessionContext } from './sessionContext';
import { SessionProvider } from './SessionProvider';
import { getSessionFromStorage, setSessionInStorage } from './sessionStorage';
import { decodeJwtPayload } from './tokenClaims';
import { useSessionOperations } from './useSessionOperations';

const backEnd = startBackEnd(startSandbox);

const ADMIN = '966500000001';
const USER = '966500000002';
/**
 * Compared as a whole, to show that the device outlasts new tokens and forced sign-outs.
 */
const DEVICE = {
  token: 'push',
  OS: 'ios',
  OSVersion: '19',
  brand: 'Phone',
  type: 'Handset',
  model: 'Model',
  platform: { type: PlatformType.APP, name: 'Tavro', version: '1.0' },
  deviceKey: 'key',
};

// Request tokens are kept outside the component, so they would reach the next test.
afterEach(signOut);

async function openScreen() {
  // Joins the operations that screens use with the bare context, which is where tests set the
  // device.
  const useScreen = () => ({ ...useSessionOperations(), holder: useContext(SessionContext) });
  const screen = await renderHook(useScreen, undefined, SessionProvider);
  return {
    ...screen,
    // A function, because each render brings a new result: a session taken earlier stays as it
    // was, which tests use to compare before and after.
    session: () => screen.result().session,
    signIn: (msisdn: string) => act(() => signIn(backEnd, msisdn)),
  };
}

/**
 * An ordinary call to the gateway with the user's tokens, unless headers are given. The account
 * can be chosen because a moved line no longer belongs to the first one.
 */
const getLines = (headers?: Record<string, string>, accountId = 'ACC-1001') =>
  httpGet(
    buildServiceUrl({
      journey: ApiJourneyEnum.Account,
      path: `accounts/${accountId}/products`,
      query: 'type=device',
    }),
    { headers, answer: isDone },
  );

/**
 * The same call with a token that isn't the user's, as made by a caller who brings its own.
 */
const getLinesOf = (token: string) => getLines({ Authorization: `another${token}` });

/** The user's token with other claims. */
function changeToken(claims: object, token = getRequestTokens().token) {
  // Claims set to undefined vanish in `JSON.stringify`, which is how a test removes one. The dots
  // stand for an empty header and an empty signature, with the claims between them as in any JWT.
  const changed = JSON.stringify({ ...decodeJwtPayload(token), ...claims });
  return `.${Buffer.from(changed).toString('base64url')}.`;
}

/**
 * Goes to the content server but isn't marked as external, so it carries the user's tokens and is
 * watched like calls to the gateway. Whatever comes back must still leave the session alone.
 */
const getContent = () =>
  httpGet(buildServiceUrl({ externalService: ExternalServiceEnum.Aem, path: 'picture.svg' }), {
    answer: isDone,
  });

test('takes a new token, with what the back end and the user have changed since', async () => {
  const screen = await openScreen();
  await screen.signIn(ADMIN);
  const { requestsToken } = screen.session();

  // From here on the account has no lines to give, so the new session must list and select the
  // account itself.
  await backEnd.tell('faults', { path: 'products', status: 204 });
  await act(async () => {
    await requestTokenRefresh();
    // Set right after the refresh, without waiting for the new session, which must not bring back
    // the device as it was before.
    screen.result().holder.setDeviceInfo(DEVICE);
  });
  // The end of the refresh is not the end of the work: the session changes when its lines have
  // been fetched too.
  await screen.until(({ session }) => session.requestsToken.token !== requestsToken.token);
  expect(screen.session()).toMatchObject({
    device: DEVICE,
    accountSubscriptions: [{ id: 'ACC-1001' }],
    selectedAccountOrSubscription: { id: 'ACC-1001', isAccount: true },
    requestsToken: getRequestTokens(),
  });
});

// The faults are functions because `changeToken` starts from the token in use, and there is none
// yet when this table is built.
test.each([
  ['refuses the token', () => ({ status: 401 })],
  [
    'gives a token that no session can be made of',
    () => ({ headers: { newlightweighttoken: changeToken({ status: undefined, groups: [] }) } }),
  ],
])('signs out when the gateway %s, and keeps the device', async (_what, getFault) => {
  const screen = await openScreen();
  await screen.signIn(ADMIN);
  await act(async () => screen.result().holder.setDeviceInfo(DEVICE));
  // Put there so that the check below can show that the stored session is removed as well.
  await setSessionInStorage({ authToken: 'token' });
  await backEnd.tell('faults', { path: 'products', ...getFault() });
  await act(getLines);
  await screen.until(({ session }) => !session.isUserAuthenticated);
  expect(screen.session()).toMatchObject({ wasLogoutForced: true, device: DEVICE, msisdn: '' });
  expect(getRequestTokens()).toEqual({ token: '', auth: '' });
  expect(await getSessionFromStorage()).toBeNull();

  // The mark of a forced sign-out stays until a screen clears it.
  await act(async () => screen.result().clearForcedLogout());
  expect(screen.session().wasLogoutForced).toBe(false);
});

test('stays signed in when a token is out of date before its session is made', async () => {
  const screen = await openScreen();
  await screen.signIn(ADMIN);
  const { requestsToken } = screen.session();

  // Holds the first request for lines for 300 milliseconds and then refuses it. By then the second
  // refresh has brought a newer token, so the refusal concerns one that is out of date and must
  // not sign the user out.
  await backEnd.tell('faults', { path: 'type=device', status: 403, delay: 300, times: 1 });
  await act(async () => {
    await requestTokenRefresh();
    await requestTokenRefresh();
  });
  await screen.until(({ session }) => session.requestsToken.token !== requestsToken.token);
  expect(screen.session()).toMatchObject({
    isUserAuthenticated: true,
    requestsToken: getRequestTokens(),
  });
});

test('stays signed in with a new token whose lines do not come at first', async () => {
  const screen = await openScreen();
  await screen.signIn(ADMIN);
  const { token } = screen.session().requestsToken;
  // Fails once. The wait below ends only if the session gets its new token in spite of that.
  await backEnd.tell('faults', { path: 'products', status: 500, times: 1 });
  await act(requestTokenRefresh);
  await screen.until(({ session }) => session.requestsToken.token !== token);
  expect(screen.session()).toMatchObject({ msisdn: ADMIN, isUserAuthenticated: true });
});

test('follows a token that tells of a move while the session of the last one is being made', async () => {
  const screen = await openScreen();
  await screen.signIn(ADMIN);
  // Keeps the session of the first new token in the making while the second token arrives.
  await backEnd.tell('faults', { path: 'type=device', delay: 300, times: 1 });
  await act(requestTokenRefresh);
  // Of two tokens the one that was made later counts.
  const newlightweighttoken = changeToken({ status: 'in_transfer' });
  // Replaces the answer to the next refresh, so the token that tells of the move comes from there.
  await backEnd.tell('faults', { path: 'refresh', body: {}, headers: { newlightweighttoken } });
  await act(requestTokenRefresh);
  await act(backEnd.settle);
  expect(screen.session()).toMatchObject({
    SSOStatus: 'in_transfer',
    requestsToken: getRequestTokens(),
  });
});

test('follows a line that somebody else has moved to another account, at its next call', async () => {
  const screen = await openScreen();
  await screen.signIn(USER);
  await act(() => requestAccountTransfer(USER, { accountType: TransferAccountTargetTypeEnum.NEW }));
  // Still asks for the old account, as the session doesn't know of the move yet. This call is what
  // makes it find out.
  await act(getLines);
  await screen.until(({ session }) => session.accountId !== 'ACC-1001');
  expect(screen.session()).toMatchObject({
    msisdn: USER,
    accountSubscriptions: [{ msisdn: USER }],
  });
  // One that is refused for another reason is asked about once.
  await backEnd.tell('faults', { path: 'products', status: 403, body: {} });
  const { accountId } = screen.session();
  for (let press = 0; press < 2; press += 1) {
    // Asks for the account the user has now; the default would be the one left behind.
    await act(() => getLines(undefined, accountId));
    await act(backEnd.settle);
  }
  // One refresh for the move and one for the two refusals after it. A refresh for each refusal
  // would make three.
  expect(await backEnd.getCalls('refreshToken')).toHaveLength(2);
});

test('a new token is taken while the one of an earlier user is still at work', async () => {
  const screen = await openScreen();
  await screen.signIn(ADMIN);
  // Slows down the making of the admin's new session, so that it is unfinished when the next user
  // signs in. That work must neither block the second user's refresh nor overwrite its result.
  await backEnd.tell('faults', { path: 'products', delay: 200, times: 1 });
  await act(requestTokenRefresh);
  await act(async () => screen.result().clearUserSession());
  await screen.signIn(USER);
  const { token } = getRequestTokens();
  await act(requestTokenRefresh);
  await act(backEnd.settle);
  // Compared with the token from the sign-in: the session below could match the request tokens
  // even if the refresh had been ignored.
  expect(getRequestTokens().token).not.toBe(token);
  expect(screen.session()).toMatchObject({ msisdn: USER, requestsToken: getRequestTokens() });
});

// The columns are the claims that differ, the call whose answer brings the token, and whether it
// is taken. Who the user is depends on `ssoId` and not on the number, which may change.
describe('a new token', () => {
  test.each([
    ['counts when it is of the same moment', {}, getLines, true],
    ['counts for a user whose number has changed', { preferred_username: USER }, getLines, true],
    ['of somebody else is another answer’s', { ssoId: 'another' }, getLines, false],
    ['older than the one in use is a late one', { iat: 1 }, getLines, false],
    ['is the gateway’s to give', {}, getContent, false],
  ])('%s', async (_what, claims, send, isTaken) => {
    const screen = await openScreen();
    await screen.signIn(ADMIN);
    const { token } = getRequestTokens();
    // Another `jti` makes the text differ from the token in use even when all other claims, the
    // time of issue among them, are the same.
    const newlightweighttoken = changeToken({ jti: 'another', ...claims });
    const headers = { newlightweighttoken };
    // The path covers both calls of the table. The fault works once, so later requests for the new
    // session get ordinary answers.
    const fault = { path: 'products|picture', body: {}, headers, times: 1 };
    await backEnd.tell('faults', fault);
    await act(send);
    await act(backEnd.settle);
    expect(getRequestTokens().token).toBe(isTaken ? newlightweighttoken : token);
  });
});

describe('nobody is signed in or out by', () => {
  // Any text that differs from the token in use will do, since none of these may be taken.
  const newToken = (token: string) => ({ newlightweighttoken: `${token}newer` });

  test.each([
    ['a refusal by another server', { status: 401 }, getContent],
    ['the refusal of tokens that a caller gave', { status: 401 }, getLinesOf],
    ['the renewal of tokens that a caller gave', { headers: newToken('') }, getLinesOf],
  ])('%s', async (_what, fault, send) => {
    const screen = await openScreen();
    await screen.signIn(ADMIN);
    const { token } = screen.session().requestsToken;
    await backEnd.tell('faults', { path: 'products|picture', ...fault });
    // `getContent` ignores the token; `getLinesOf` builds its own authorization from it.
    await act(() => send(token));
    expect(screen.session()).toMatchObject({ msisdn: ADMIN, requestsToken: { token } });
    expect(getRequestTokens().token).toBe(token);
  });

  test('a new token for who sent none, or for who has it already', async () => {
    const screen = await openScreen();
    const renew = async (newlightweighttoken: string) => {
      const fault = { path: 'picture', body: {}, headers: { newlightweighttoken }, times: 1 };
      await backEnd.tell('faults', fault);
      await act(getContent);
      await act(backEnd.settle);
    };
    // Nobody is signed in yet, so there is no user whom the token could renew.
    await renew('new');
    expect(getRequestTokens().token).toBe('');

    await screen.signIn(ADMIN);
    const session = screen.session();
    await renew(session.requestsToken.token);
    // The very same object, not just an equal one: a token already in use must not cause a new
    // session to be made.
    expect(screen.session()).toBe(session);
  });

  test('the answer to a request from before the sign-out', async () => {
    const screen = await openScreen();
    await screen.signIn(ADMIN);
    const headers = newToken(screen.session().requestsToken.token);
    await backEnd.tell('faults', { path: 'products', headers });
    await act(async () => {
      // The request leaves before the call returns, so it carries the old tokens although the
      // session is cleared on the next line. The new token in its answer comes too late to count.
      const late = getLines();
      screen.result().clearUserSession();
      await late;
    });
    expect(screen.session().isUserAuthenticated).toBe(false);
    expect(getRequestTokens().token).toBe('');
  });

  test('the late refusal of who was signed in before', async () => {
    const screen = await openScreen();
    await screen.signIn(ADMIN);
    // The refusal works once and is used up by the admin's request, so it doesn't hit the second
    // user's sign-in.
    await backEnd.tell('faults', { path: 'products', status: 401, delay: 200, times: 1 });
    const late = getLines();
    await act(async () => screen.result().clearUserSession());
    await screen.signIn(USER);
    await act(() => late);
    expect(screen.session()).toMatchObject({ msisdn: USER, isUserAuthenticated: true });
  });

  test('a session that is ready only after the sign-out', async () => {
    const screen = await openScreen();
    await screen.signIn(ADMIN);
    // The delay keeps the new session unfinished when the user signs out, and the empty answer
    // would let it succeed afterwards.
    await backEnd.tell('faults', { path: 'products', delay: 50, status: 204 });
    await act(requestTokenRefresh);
    await act(async () => screen.result().clearUserSession());
    // Nothing visible should happen here, so there is no change to wait for with `until`. The
    // check has to come after all work is done, or it would pass too early.
    await act(backEnd.settle);
    expect(screen.session().isUserAuthenticated).toBe(false);
  });

  test('a new token for a buyer who has no session yet', async () => {
    const screen = await openScreen();
    // Sets the tokens for requests alone, without a session in the provider.
    await act(async () => setRequestTokens(await fetchTokens(backEnd, ADMIN)));
    // Fails without a limit, so no session can be made from the new token. That must not count as
    // a forced sign-out, nor cost the buyer the tokens.
    await backEnd.tell('faults', { path: 'products', status: 500 });
    await act(requestTokenRefresh);
    await act(backEnd.settle);
    expect(screen.session().wasLogoutForced).toBeFalsy();
    expect(getRequestTokens().token).not.toBe('');
  });
});
