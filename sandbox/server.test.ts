/*
 * Drives a running sandbox over HTTP and checks signing in, tokens, reading rights, pictures and
 * the orders that steer it. One server serves nearly all the tests and is reset before each, so
 * every test has to sign in and give its own orders again. A test sets the scene with a POST under
 * /_sandbox, such as moving the clock or ordering a fault, and then judges the sandbox by what its
 * ordinary addresses answer.
 */
import { claimsOf, startTestClient } from './testClient';

type Client = Awaited<ReturnType<typeof startTestClient>>;
type Refusal = { errorCode: string; errorReference?: string; remainingAttempts?: number };

const ACCOUNT = '/gateway/tvr-exp-account-v1/accounts/ACC-1001';
const REFRESH = '/gateway/tvr-exp-technical-v1/refreshToken';
const ADMIN = '966500000001';

/**
 * Shared by the tests, so they must run one after another: a reset made for one would wipe the
 * state of another.
 */
let client: Client;
beforeAll(async () => {
  client = await startTestClient();
});
afterAll(() => client.close());
// The promise is handed back to the test runner, which waits for it, so no test begins before the
// reset is answered.
beforeEach(() => client.call('POST', '/_sandbox/reset'));

test.each([3, 100])("an admin's token names exactly the %i lines of the account", async (count) => {
  // The lines are made before signing in because the claims under test are those of the token that
  // signing in gives. With 100 lines that token grows long, which also tries the server's raised
  // limit for headers.
  await client.call('POST', '/_sandbox/lines', { msisdn: ADMIN, count });
  const claims = await client.signIn(ADMIN);
  const { body } = await client.call<{
    products: { msisdn: string; relatedEntity: { id: string } }[];
  }>('GET', `${ACCOUNT}/products?type=device`);

  // toEqual compares by position, so the token has to name the lines in the same order as the
  // product list, not merely the same ones.
  const lines = body.products.map(({ msisdn, relatedEntity: { id } }) => [msisdn, id]);
  expect(lines).toHaveLength(count);
  expect(
    claims.accountContextUsers.map((user: Record<string, string>) => [
      user.msisdn,
      user.subscriptionId,
    ]),
  ).toEqual(lines);
  expect(claims.account_msisdns).toEqual(lines.map(([msisdn]) => msisdn));
  expect(claims).toMatchObject({ accountId: 'ACC-1001', groups: ['/admin'], status: 'active' });
});

test('wrong codes use up the attempts and lock the number for a quarter of an hour', async () => {
  const ask = () => client.authenticate<{ temporaryToken: string }>({ msisdn: ADMIN });
  const { temporaryToken } = (await ask()).body;
  // Picks a code that is sure to be wrong: '0000', unless that happens to be the real one, and
  // then '1111'.
  const wrong = (await client.codeOf(ADMIN)) === '0000' ? '1111' : '0000';
  const type = async () =>
    (await client.authenticate<Refusal>({ temporaryToken, otp: wrong })).body;

  // Awaited one by one, because each answer depends on the attempts before it: the first wrong
  // code leaves 2, the second 1, and the third locks the number.
  for (const remainingAttempts of [2, 1])
    expect(await type()).toMatchObject({
      errorCode: '400',
      errorReference: 'invalid',
      remainingAttempts,
    });
  expect(await type()).toMatchObject({ errorReference: 'locked', lockPeriod: 900 });

  // Five minutes are 300 seconds, so 900 - 300 = 600 are left. The next ten minutes reach the end
  // of the lock exactly, which also shows that asking meanwhile has not prolonged it.
  await client.call('POST', '/_sandbox/clock', { forward: 5 * 60 });
  expect((await ask()).body).toMatchObject({ errorReference: 'locked', lockPeriod: 600 });
  await client.call('POST', '/_sandbox/clock', { forward: 10 * 60 });
  expect((await ask()).status).toBe(200);
});

test('a code stops working after its lifetime and when a new one was sent', async () => {
  const ask = async () =>
    (await client.authenticate<{ temporaryToken: string }>({ msisdn: ADMIN })).body.temporaryToken;
  // The code is looked up by number at the moment of typing, so the two cases below differ by
  // their temporary token.
  const type = async (temporaryToken: string) =>
    (await client.authenticate<Refusal>({ temporaryToken, otp: await client.codeOf(ADMIN) })).body;

  // Asking twice makes the first token useless at once, with no time passed; the second one must
  // then fail by age alone.
  const replaced = await ask();
  const late = await ask();
  expect(await type(replaced)).toMatchObject({ errorReference: 'expired' });
  await client.call('POST', '/_sandbox/clock', { forward: 121 });
  expect(await type(late)).toMatchObject({ errorReference: 'expired' });
});

test.each([
  ['966500000006', 403, '403'],
  ['966500000099', 404, '404'],
])('%s is refused a code', async (msisdn, status, errorCode) => {
  expect(await client.authenticate({ msisdn })).toMatchObject({ status, body: { errorCode } });
});

test("nobody reads another's account, and nobody reads one after signing out", async () => {
  const read = async () => (await client.call('GET', `${ACCOUNT}/products?type=device`)).status;
  await client.signIn('966500000010');
  expect(await read()).toBe(403);
  await client.signIn(ADMIN);
  expect(await read()).toBe(200);
  // The account was readable a moment ago, so the 401 below comes from the ended session and not
  // from a missing right, which would give 403.
  await client.call('DELETE', '/gateway/tvr-exp-user-v1/users/session');
  expect(await read()).toBe(401);
});

test('new tokens come in the headers: when asked for, or with every good answer', async () => {
  await client.signIn(ADMIN);
  const tokenOf = async (path: string) =>
    (await client.call('GET', path)).headers.get('newlightweighttoken');
  expect(claimsOf((await tokenOf(REFRESH)) ?? '')).toMatchObject({ preferred_username: ADMIN });
  // The same path is read before and after the order, so the new header can be due to nothing but
  // that order.
  expect(await tokenOf(`${ACCOUNT}/products?type=device`)).toBeNull();
  await client.call('POST', '/_sandbox/tokens', { always: true });
  expect(await tokenOf(`${ACCOUNT}/products?type=device`)).toBeTruthy();
});

test('a fault answers as ordered and as often as ordered, and the record shows it', async () => {
  const path = '/gateway/tvr-exp-delivery-content-v1/configurations';
  // The path is a regular expression, here tied to the end of the address. With times at 1 the
  // first call gets the 503 and the second goes through to the real service.
  const fault = { path: 'configurations$', status: 503, body: { errorCode: 'X' }, times: 1 };
  await client.call('POST', '/_sandbox/faults', fault);
  expect(await client.call('GET', path)).toMatchObject({ status: 503, body: { errorCode: 'X' } });
  expect((await client.call('GET', path)).status).toBe(200);
  const { body } = await client.call<object[]>('GET', '/_sandbox/requests');
  // toMatchObject wants arrays of equal length, so the record must hold these two calls and no
  // more: orders to /_sandbox are not recorded, and calls of earlier tests have to be gone.
  expect(body).toMatchObject([
    { method: 'GET', path, status: 503 },
    { method: 'GET', path, status: 200 },
  ]);
});

test('flags can be switched, and only those that exist', async () => {
  type Flag = { feature: { name: string }; enabled: boolean };
  // Reads the flags afresh each time. A flag that is not in the list gives undefined, which
  // neither of the expectations below would accept.
  const isOn = async (key: string) =>
    (await client.call<Flag[]>('GET', '/gateway/tvr-exp-feature-toggle-v1/flags/')).body.find(
      ({ feature }) => feature.name === key,
    )?.enabled;
  expect(await isOn('enable-save-cards')).toBe(true);
  await client.call('POST', '/_sandbox/flags', { 'enable-save-cards': false });
  expect(await isOn('enable-save-cards')).toBe(false);
  expect((await client.call('POST', '/_sandbox/flags', { 'enable-nothing': true })).status).toBe(
    400,
  );
});

// Each order is wrong in its own way: a fault without a path, a path that is no valid regular
// expression, a string in place of a boolean, no object at all, and a time that is no number.
test.each<[string, unknown]>([
  ['faults', { status: 500 }],
  ['faults', { path: '(' }],
  ['flags', { 'enable-save-cards': 'off' }],
  ['flags', null],
  ['clock', { forward: 'tomorrow' }],
])('a wrong order to %s is refused and changes nothing: %j', async (what, order) => {
  expect((await client.call('POST', `/_sandbox/${what}`, order)).status).toBe(400);
  // Signing in still has to work afterwards, so a refused order may not leave a fault or a lock
  // behind.
  expect((await client.authenticate({ msisdn: ADMIN })).status).toBe(200);
});

test('a user reads of their own line only, an admin of every line in the account', async () => {
  const paths = [
    '/gateway/tvr-exp-communication-management-v1/messages?phoneNumber=',
    '/gateway/tvr-exp-account-v1/accounts/products?type=sdfSubscription&phoneNumber=',
  ];
  const read = (msisdn: string) =>
    Promise.all(paths.map(async (path) => (await client.call('GET', path + msisdn)).status));
  await client.signIn('966500000002');
  expect(await read('966500000002')).toEqual([200, 200]);
  expect(await read(ADMIN)).toEqual([403, 403]);
  await client.signIn(ADMIN);
  expect(await read('966500000002')).toEqual([200, 200]);
  // This number belongs to another account, so being an admin does not help.
  expect(await read('966500000010')).toEqual([403, 403]);
});

// The slashes of the last name are encoded because fetch would resolve a plain ../ itself, and the
// server would never get to see the dots.
test.each([
  ['onboarding/plan.svg', 200],
  ['product_catalog/product_default_asset.png/jcr:content/renditions/48.png', 200],
  ['..%2f..%2fpackage.json', 404],
])('the picture %s is answered with %i', async (name, status) => {
  const path = `${client.address}/content-server/content/dam/tavro/${name}`;
  expect((await fetch(path)).status).toBe(status);
});

// The second origin merely begins with localhost, and its host is a different one. The string
// 'null' is what browsers send for a page without an origin of its own.
test.each([
  ['http://localhost:3000', true],
  ['https://localhost.example.com', false],
  ['null', false],
])('a page of %s may read the codes: %s', async (origin, isAllowed) => {
  const { headers } = await fetch(`${client.address}/_sandbox/people`, { headers: { origin } });
  expect(headers.get('access-control-allow-origin')).toBe(isAllowed ? origin : null);
});

test('two sandboxes side by side know nothing of each other', async () => {
  const other = await startTestClient();
  await other.signIn(ADMIN);
  // The other sandbox has just signed this number in, so a shared store of codes would answer
  // here.
  expect((await client.call('GET', `/_sandbox/codes/${ADMIN}`)).status).toBe(404);
  await other.close();
});
