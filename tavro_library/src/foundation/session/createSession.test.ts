/*
 * Runs both ways of making a session from a token against a sandbox back end. Tokens from a
 * sign-in there are decoded, changed where a test needs it, encoded again and stored before a
 * session is made from them. The shared tests hold both generations to the same expectations;
 * those after them pin down lines without a status, tokens that list no users, and guests who have
 * yet to buy. Faults told to the back end replace its answer to the request for lines.
 */
import { startSandbox } from '../../../../sandbox/server';
import { updateConfigs } from '../configuration/configs';
import { startBackEnd } from '../testing/backEnd';
import { fetchTokens } from '../testing/signIn';
import { createSessionFromToken, createSessionFromTokenV2 } from './createSession';
import { removeRequestTokens, type RequestTokens, setRequestTokens } from './requestTokens';
import { decodeJwtPayload, type TokenClaims } from './tokenClaims';
import type { UserSession } from './userSession';

const backEnd = startBackEnd(startSandbox);
afterEach(removeRequestTokens);

const ADMIN = '966500000001';
const USER = '966500000002';
const INITIAL_GUEST = '966500000004';
const GUEST_BAU = '966500000005';
const BUYER = '966500000007';

/**
 * Leaves the header and signature empty and fills only the claims between the dots. JSON.stringify
 * drops undefined values, so a test removes a claim by setting it to undefined.
 */
const toToken = (claims: TokenClaims) =>
  `.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.`;

/** Signs in and gives the tokens, with some claims as the test needs them. */
async function getTokens(msisdn: string, changes: TokenClaims = {}): Promise<RequestTokens> {
  const { token, auth } = await fetchTokens(backEnd, msisdn);
  const tokens = { token: toToken({ ...decodeJwtPayload(token), ...changes }), auth };
  // Requests carry the stored tokens, so the call for lines goes out with the changed claims too.
  setRequestTokens(tokens);
  return tokens;
}

const createFirst = ({ token, auth }: RequestTokens) => createSessionFromToken(token, auth);
const createSecond = (requestsToken: RequestTokens) =>
  createSessionFromTokenV2({ requestsToken, isTvr3690Enabled: true });

const GENERATIONS = [
  ['first', createFirst],
  ['second', createSecond],
] as const;

const accountEntry = { id: 'ACC-1001', msisdn: ADMIN, deviceId: '', role: 'admin', isAdmin: true };

describe.each(GENERATIONS)('in the %s generation', (_generation, createSession) => {
  test('an admin sees every line and begins with the own one', async () => {
    // A line gets canBuyESimSwap only if its SIM offer equals one of these ids, split at the
    // semicolon.
    updateConfigs({ physicalSimIds: 'BND0;BND1000001' });
    const session = await createSession(await getTokens(ADMIN));
    expect(session).toMatchObject({
      isUserAuthenticated: true,
      SSOId: 'sso-0001',
      msisdn: ADMIN,
      accountId: 'ACC-1001',
      role: 'admin',
      selectedAccountOrSubscription: { id: 'SUB-0001', isAccount: false },
    });
    // toMatchObject lets a line have further fields, but the list must hold exactly these three in
    // this order.
    expect(session.accountSubscriptions).toMatchObject([
      { id: 'SUB-0001', role: 'admin', isAdmin: true, SSOId: 'sso-0001', canBuyESimSwap: true },
      { id: 'SUB-0002', role: 'user', isAdmin: false, SSOId: 'sso-0002', canBuyESimSwap: false },
      { id: 'SUB-0003', role: 'user', isAdmin: false, SSOId: 'sso-0003', canBuyESimSwap: true },
    ]);
  });

  test('a user sees the own line alone', async () => {
    const session = await createSession(await getTokens(USER));
    expect(session).toMatchObject({ role: 'user', msisdn: USER });
    expect(session.accountSubscriptions.map(({ id }) => id)).toEqual(['SUB-0002']);
  });

  test('a buyer who has yet to register has no role', async () => {
    const session = await createSession(await getTokens(BUYER));
    expect(session).toMatchObject({ role: 'none', SSOStatus: 'created' });
  });

  test('a guest of the older programme is signed in without asking for lines', async () => {
    const session = await createSession(await getTokens(GUEST_BAU));
    expect(session).toMatchObject({
      role: 'guestBau',
      selectedAccountOrSubscription: { id: '', isAccount: true },
      accountSubscriptions: [{ msisdn: GUEST_BAU, role: 'guestBau', isAdmin: false }],
    });
    expect(await backEnd.getCalls('products')).toEqual([]);
  });

  test('an account without lines stands for itself', async () => {
    // An answer without content counts as an empty list, not as a failure like the 500 below, so
    // the account's own id stands where a line's would.
    await backEnd.tell('faults', { path: 'products', status: 204 });
    const session = await createSession(await getTokens(ADMIN));
    expect(session).toMatchObject({
      role: 'admin',
      selectedAccountOrSubscription: { id: 'ACC-1001', isAccount: true },
      accountSubscriptions: [accountEntry],
    });
  });

  test('fails when the lines can not be had', async () => {
    await backEnd.tell('faults', { path: 'products', status: 500 });
    await expect(createSession(await getTokens(ADMIN))).rejects.toThrow('An unexpected error');
  });

  test('says nothing of a token that it can not read', async () => {
    // The JSON is cut short, so parsing fails. A parser's own message may quote its input; the
    // pattern is anchored at both ends to keep any of it out.
    const token = `.${Buffer.from('{"secret').toString('base64url')}.`;
    await expect(createSession({ token, auth: '' })).rejects.toThrow(/^The token can not be read$/);
  });
});

test('only the first generation keeps lines without a status; neither keeps ended ones', async () => {
  // The id and number have to match a user in the token, or joinLinesWithUsers finds no role and
  // drops the line whatever its status.
  const toLine = (number: string, status?: string) => ({
    id: `DEV-${number}`,
    msisdn: `96650000${number}`,
    relatedEntity: { id: `SUB-${number}`, status },
  });
  const products = [toLine('0001', '1'), toLine('0002'), toLine('0003', '5')];
  await backEnd.tell('faults', { path: 'products', body: { products } });
  const tokens = await getTokens(ADMIN);
  const listLines = ({ accountSubscriptions }: UserSession) =>
    accountSubscriptions.map(({ id }) => id);
  // SUB-0002 has no status: joinLinesWithUsers drops only TERMINATED and lets it pass, while
  // mapAccountContextUsers then filters it out.
  expect(listLines(await createFirst(tokens))).toEqual(['SUB-0001', 'SUB-0002']);
  expect(listLines(await createSecond(tokens))).toEqual(['SUB-0001']);
});

test('a token that lists no users still knows its own line, but only in the first generation', async () => {
  // Without account_groups every listed position is void, so the first generation falls back on
  // isOwnLine and the groups claim. The empty accountContextUsers leaves the second with no role
  // for any line.
  const tokens = await getTokens(ADMIN, { account_groups: undefined, accountContextUsers: [] });
  expect((await createFirst(tokens)).accountSubscriptions).toMatchObject([{ id: 'SUB-0001' }]);
  await expect(createSecond(tokens)).rejects.toThrow('Mandatory data not available.');
});

test('a guest who has yet to buy gets a role of its own, once that is switched on', async () => {
  const requestsToken = await getTokens(INITIAL_GUEST);
  expect(await createSecond(requestsToken)).toMatchObject({
    role: 'initial',
    userType: 'guest',
    accountSubscriptions: [{ id: '', msisdn: INITIAL_GUEST, role: 'initial' }],
  });
  // Asked before the switched-off try below, so this speaks for the switched-on case alone.
  expect(await backEnd.getCalls('products')).toEqual([]);
  await expect(
    createSessionFromTokenV2({ requestsToken, isTvr3690Enabled: false }),
  ).rejects.toThrow('Mandatory data not available.');
});
