/*
 * Plays through how a newly bought line gets into an account: the one it was bought in, a new one,
 * or somebody else's, whose owner has to give a code first. The tests share one client, and each
 * begins with a reset and a new sign-in. What has become of the line is read from the claims of a
 * fresh token.
 */
import { claimsOf, startTestClient } from './testClient';

const ACCOUNTS = '/gateway/tvr-exp-account-v1/accounts';
const [NEW_LINE, FULL_ACCOUNT, OTHER_ACCOUNT] = ['966500000007', '966500000021', '966500000010'];

let client: Awaited<ReturnType<typeof startTestClient>>;
beforeAll(async () => {
  client = await startTestClient();
});
afterAll(() => client.close());
// Without the reset, a line registered by one test would still be so in the next, where
// registering it again gives 400.
beforeEach(async () => {
  await client.call('POST', '/_sandbox/reset');
  await client.signIn(NEW_LINE);
});

const register = (accountId: string, isAccountAdmin = false) =>
  client.call('PATCH', `${ACCOUNTS}/${accountId}`, {
    accounts: [
      {
        products: [
          { id: 'SUB-0007', isAccountAdmin, relatedEntities: [{ id: 'ORD-5007', type: 'order' }] },
        ],
      },
    ],
  });

/**
 * A token's claims are fixed when it is issued, so a change shows only in a new one, which comes
 * in a header.
 */
const newClaims = async () => {
  const { headers } = await client.call('GET', '/gateway/tvr-exp-technical-v1/refreshToken');
  return claimsOf(headers.get('newlightweighttoken') ?? '');
};

const askToJoin = <T>(phoneNumber: string) =>
  client.call<T>('POST', `${ACCOUNTS}/subscriptions/validate-join`, {
    source: { phoneNumber: NEW_LINE },
    target: { phoneNumber },
  });

test('a bought line is registered once, into the account that it was bought in', async () => {
  expect(await newClaims()).toMatchObject({ status: 'created', groups: ['/initial'] });
  expect((await register('ACC-1007')).status).toBe(200);
  expect(await newClaims()).toMatchObject({ status: 'active', groups: ['/users'] });
  expect((await register('ACC-1007')).status).toBe(400);
});

test('in a new account the line is the admin', async () => {
  const { body } = await client.call<{ id: string }>('POST', ACCOUNTS, { name: 'Layan' });
  expect((await register(body.id, true)).status).toBe(200);
  expect(await newClaims()).toMatchObject({ accountId: body.id, groups: ['/admin'] });
});

test('another account takes the line only after its owner gave the code', async () => {
  expect((await register('ACC-1010')).status).toBe(403);

  type Join = { otp: { transactionId: string }; target: { subscriptionStats: object[] } };
  const { otp, target } = (await askToJoin<Join>(OTHER_ACCOUNT)).body;
  expect(target.subscriptionStats).toEqual([{ lifeCycleStatus: 'active', count: 1 }]);
  const joined = await client.call('POST', `${ACCOUNTS}/subscriptions/submit-join`, {
    otp: { transactionId: otp.transactionId, code: await client.codeOf(OTHER_ACCOUNT) },
  });
  expect(joined.body).toEqual({ target: { accountId: 'ACC-1010', customerId: 'CUS-1010' } });
  // The call that gave 403 above passes now that the code was accepted.
  expect((await register('ACC-1010')).status).toBe(200);
  expect((await newClaims()).account_msisdns).toEqual([NEW_LINE, OTHER_ACCOUNT]);
});

test.each([
  ['a full account', FULL_ACCOUNT, 'ACM-E003'],
  ['a line of the same account', '966500000011', 'ACM-E011'],
  ['a number of another operator', '966555123456', 'ACM-E010'],
])('joining %s is refused', async (_, number, errorCode) => {
  // These are refused as soon as the code is asked for, so none of the cases has to enter one.
  expect((await askToJoin(number)).body).toMatchObject({ errorCode });
});
