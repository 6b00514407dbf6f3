/*
 * Checks that payments, balances, usage history and invoices agree with each other, mostly by
 * acting as a customer through the sandbox's gateway. One client serves the whole suite; before
 * each test the sandbox is reset and the same customer signed in, so a test that signs in somebody
 * else has to switch back before it goes on for the first one. Small helpers buy, cancel, adjust
 * and move the clock, and the tests compare what the reading paths answer afterwards. The last
 * test asks a model of its own directly.
 */
import { answerSteps, item, openCart } from './checkout/testCart';
import { documentsOf } from './documents';
import { createModel, personByNumber } from './model';
import { startTestClient } from './testClient';

const ACCOUNTS = '/gateway/tvr-exp-account-v1/accounts';
const PAYMENTS = '/gateway/tvr-exp-payment-management-v1/payment-management/payments';
const CARTS = '/gateway/tvr-exp-shopping-cart-v1/shopping-carts';
const CARDS = '/gateway/tvr-exp-payment-methods-v1/paymentMethods';

const NOURA = { msisdn: '966500000001', id: '1023456789', birthDate: '1988-04' };
const [FAISAL, TABLET, HUDA] = ['966500000002', '966500000003', '966500000010'];
const [FAMILY, HUDAS] = ['ACC-1001', 'ACC-1010'];
const [PLAN, PHONE, RECHARGE_50, RECHARGE_100, CARD] = [
  'SRV1110002005',
  'SRV1110216010',
  'SRV1110009050',
  'SRV1110009100',
  'SRV1110003102',
];

/** With its tax. */
const OWN_RECHARGE = 115;

let client: Awaited<ReturnType<typeof startTestClient>>;
beforeAll(async () => {
  client = await startTestClient();
});
afterAll(() => client.close());
beforeEach(async () => {
  await client.call('POST', '/_sandbox/reset');
  await client.signIn(NOURA.msisdn);
});

/** No session lasts that long. */
const pass = async (days: number) => {
  // The clock takes seconds: 20 days are 1,728,000.
  await client.call('POST', '/_sandbox/clock', { forward: days * 24 * 60 * 60 });
  await client.signIn(NOURA.msisdn);
};

const read = async <T>(path: string) => (await client.call<T>('GET', path)).body;

type Payment = {
  paymentMethod: { '@type': string };
  totalAmount: { amount: number };
  paymentItem: { item: { id: string; type: string } }[];
};
type Total = { direction: 'IN' | 'OUT'; totalAmount: { amount: number } };

/** Since the day before the test. */
const readHistory = async () => {
  // Counted from the test's own time and not from the clock that pass moves, so the history still
  // reaches back to the start after 90 days.
  const since = `startDate=${new Date(Date.now() - 1000 * 60 * 60 * 24).toISOString()}`;
  const payments = (await read<Payment[] | undefined>(`${PAYMENTS}?${since}`)) ?? [];
  const totals =
    (await read<Total[] | undefined>(`${PAYMENTS}/history?${since}&type=summary`)) ?? [];
  const totalOf = (wanted: string) =>
    totals.find(({ direction }) => direction === wanted)?.totalAmount.amount ?? 0;
  return { payments, in: totalOf('IN'), out: totalOf('OUT') };
};

/**
 * NaN and not 0 for an account without a wallet: toBeCloseTo fails on NaN, while a 0 could pass
 * for an empty balance.
 */
const readWallet = async (accountId: string) => {
  type Wallet = { buckets: { availableAmount: number }[] };
  const { buckets } = await read<Wallet>(`${ACCOUNTS}/${accountId}/buckets?type=wallet`);
  return buckets[0]?.availableAmount ?? NaN;
};

/**
 * The steps are answered with the same customer's details whoever is signed in. The cart is read
 * again after paying, because the order's id is taken from there.
 */
const buy = async (method: string, id: string, msisdn?: string, type = 'basket') => {
  const target = msisdn ? [{ id: msisdn, type: 'msisdn' }] : [];
  const cart = await openCart(client, [item(id)], { type, target });
  await answerSteps(client, cart, NOURA);
  const details = method === 'APPLEPAY' ? { appleTransactionId: '1' } : undefined;
  expect(await cart.pay(method, details)).toMatchObject({ status: 200 });
  const { productOrder } = await cart.read();
  return productOrder?.id ?? '';
};
const recharge = (id: string, msisdn: string) => buy('APPLEPAY', id, msisdn, 'recharge');
const cancel = (orderId: string) =>
  client.call('POST', `/gateway/tvr-exp-order-management-v1/order/${orderId}/cancel`, {
    action: 'cancel',
    reason: 'CR01',
  });

/** Only agents do that. */
const adjust = async (id: string, value: number) => {
  // The agent takes over the shared client, so the customer has to be signed in again at the end,
  // or the next purchase would be the agent's.
  const agent = { email: 'sara@care.example', password: 'sandbox' };
  await client.signIn('966500000091', { channel: 'care' }, agent);
  const productCharacteristic = [{ name: 'walletValue', value: String(value) }];
  const cart = await openCart(client, [{ action: 'add', product: { id, productCharacteristic } }], {
    type: 'adjust_wallet',
    relatedParty: [{ id: FAMILY, type: 'account' }],
  });
  expect(await cart.submit()).toMatchObject({ status: 200 });
  await client.signIn(NOURA.msisdn);
};

// The 20, 20 and 50 days make up the three months. A movement that is booked only in the history
// or only in the balance breaks the sum at the end.
test('what a family has paid and got in three months adds up to what is in its balance', async () => {
  const before = await readWallet(FAMILY);
  await recharge(RECHARGE_100, NOURA.msisdn);
  await recharge(RECHARGE_100, FAISAL);
  await recharge(RECHARGE_50, HUDA);
  await buy('APPLEPAY', CARD, HUDA, 'gift');
  await buy('WALLET', CARD, HUDA, 'gift');
  await pass(20);
  await adjust('SRV1110009003', 500);
  await adjust('SRV1110009004', 30);
  await buy('WALLET', PLAN);
  await buy('APPLEPAY', PLAN, TABLET);
  await pass(20);
  // One order for each way to pay is cancelled, so that money coming back is in the sum too; the
  // next order stays.
  for (const method of ['WALLET', 'APPLEPAY', 'DELIVERY']) await cancel(await buy(method, PHONE));
  await buy('DELIVERY', PHONE);
  // From now on the balance pays for the plans.
  await client.call('PATCH', `${CARDS}/CARD-1002`, { autoPay: false });
  await client.signIn(HUDA);
  await recharge(RECHARGE_50, TABLET);
  await client.signIn(NOURA.msisdn);
  await pass(50);

  const { payments, in: came, out: went } = await readHistory();
  // NOTREQUIRED is how a recharge paid by another account shows up, so no card of this family was
  // charged for it.
  const isFromBalance = (method: string) => ['WALLET', 'NOTREQUIRED'].includes(method);
  const ofCards = payments
    .filter(({ paymentMethod }) => !isFromBalance(paymentMethod['@type']))
    .reduce((sum, { totalAmount }) => sum + totalAmount.amount, 0);
  // Card payments went out without touching the balance, so they are added back. The two recharges
  // of 100 for the family's own numbers are among them at 115 each, but don't count as going out,
  // so 230 is taken off again.
  const change = came - went + ofCards - 2 * OWN_RECHARGE;
  // The sum could also add up if no plan had been renewed and nothing paid at the door, so this
  // makes sure that both happened.
  expect(
    payments.map(({ paymentMethod, paymentItem }) => [
      paymentMethod['@type'],
      paymentItem[0]?.item.type,
    ]),
  ).toEqual(
    expect.arrayContaining([
      ['WALLET', 'renew'],
      ['CC', 'renew'],
      ['DELIVERY', 'basket'],
    ]),
  );
  expect(await readWallet(FAMILY)).toBeCloseTo(before + change);
});

test('a recharge for a friend goes out here, comes in there, and leaves the past alone', async () => {
  type Detail = { remainderBalance: number };
  const readPast = () => read<Detail[]>(`${ACCOUNTS}/${HUDAS}/usage?type=detail`);
  await client.signIn(HUDA);
  // Taken before the recharge and compared at the end: the 50 must not change what was left after
  // earlier usage.
  const past = await readPast();
  await client.signIn(NOURA.msisdn);
  await recharge(RECHARGE_50, HUDA);
  // The payer is charged 50 with 15% tax, the friend gets the 50 alone.
  expect(await readHistory()).toMatchObject({ in: 0, out: 57.5 });
  await client.signIn(HUDA);
  const { payments, ...totals } = await readHistory();
  expect(totals).toEqual({ in: 50, out: 0 });
  // Not with whose card.
  expect(payments).toMatchObject([{ paymentMethod: { '@type': 'NOTREQUIRED' } }]);
  const cart = await read<object>(`${CARTS}/${payments[0]?.paymentItem[0]?.item.id}`);
  expect(cart).toMatchObject({ cartItem: [{ product: { id: RECHARGE_50 } }] });
  expect(cart).not.toHaveProperty('payment');
  expect(await readPast()).toEqual(past);
});

test('an order is paid at the door when it has come', async () => {
  await buy('DELIVERY', PHONE);
  expect(await readHistory()).toEqual({ payments: [], in: 0, out: 0 });
  await pass(2);
  // Exactly one payment, whatever it holds, since toMatchObject compares the length of arrays;
  // 418.6 is 364 with 15% tax.
  expect(await readHistory()).toMatchObject({ payments: [{}], out: 418.6 });
});

test('the history tells what a line had left of a shared plan, as the home did', async () => {
  type Buckets = { buckets: { availableAmount: number }[] };
  const account = `${ACCOUNTS}/${FAMILY}`;
  const ofFaisal = `${account}/buckets?externalId=ALW2001001&relatedEntitiesId=SUB-0002`;
  const { buckets } = await read<Buckets>(ofFaisal);
  const readLast = async () => {
    const filter = `usageType=DATA&consumedOffers=SRV1110002001&phoneNumber=${FAISAL}`;
    const [last] = await read<object[]>(`${account}/usage?type=detail&${filter}`);
    return last;
  };
  const last = await readLast();
  // The history gives the allowance as text, the bucket as a number. A missing entry fails here,
  // so the last check can't pass on two undefined values.
  expect(last).toMatchObject({ remainderAllowance: String(buckets[0]?.availableAmount) });
  // The plan has begun anew.
  await pass(20);
  expect(await readLast()).toEqual(last);
});

test('an invoice holds what was charged, and that once', () => {
  const now = new Date();
  const model = createModel(now);
  const dana = personByNumber(model, '966500000031');
  // Without the person the list is empty and the first check fails. The second cell of a row has
  // its fields three spaces apart, and the title is the second field.
  const charged = (dana ? documentsOf(model, dana, now) : [])
    .filter(({ type }) => type === 'INVOICE')
    .flatMap(({ page }) => page.rows.map(([, text]) => text.split('   ')[1]));
  expect(charged).toEqual(expect.arrayContaining(['Recharge of SAR 100', 'Tablet 50']));
  // Bought from the balance, given by an agent, sent to a friend.
  for (const title of ['Smart 30', 'Credit from Tavro', 'Payment'])
    expect(charged).not.toContain(title);
});
