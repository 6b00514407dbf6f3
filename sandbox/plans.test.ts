/*
 * Tests plans and shared allowances from outside, through the HTTP interface that an app would
 * use. One client serves all tests, and before each of them the sandbox is reset and the same
 * customer signs in. Orders go through a cart, which is validated and then submitted, and their
 * effects are read back from the account. Time stands in the tests' hands: they move the sandbox's
 * clock forward by a number of seconds to let orders finish and cycles end.
 */
import { startTestClient } from './testClient';

/**
 * For a shared allowance there is one bucket that is not virtual, the whole, and one for each
 * line, which names the whole in relatedBucketId.
 */
type Bucket = {
  id: string;
  isVirtual: boolean;
  allowanceId: string;
  usedAmount: number;
  totalAmount?: number;
  relatedBucketId?: string;
};
type Step = { id: string; required: boolean };
type Cart = {
  id: string;
  cartItem: { id: string }[];
  cartTotalPrice: { price: { taxIncludedAmount: { value: number } } }[];
  validationResults: { valid: boolean; message: { code: string }[] };
};
type Plan = { id: string; autoRenew?: boolean; purchasePrice: number; endDate: string };

const ACCOUNT = '/gateway/tvr-exp-account-v1/accounts/ACC-1001';
const CARTS = '/gateway/tvr-exp-shopping-cart-v1/shopping-carts';
const CHECKOUT = '/gateway/tvr-exp-checkout-management-v1/checkout';
const ORDERS = '/gateway/tvr-exp-order-management-v1/order?type=filter';
/**
 * The first id is what a cart item names as its product; the second is the account's own instance
 * of it, which goes into offerInstanceId.
 */
const FAMILY = { id: 'SRV1110002001', instanceId: 'PRD-1001' };

let client: Awaited<ReturnType<typeof startTestClient>>;
beforeAll(async () => {
  client = await startTestClient();
});
afterAll(() => client.close());
beforeEach(async () => {
  await client.call('POST', '/_sandbox/reset');
  await client.signIn('966500000001');
});

/**
 * Gives undefined when the account doesn't list the plan, which is how the tests notice that one
 * has ended.
 */
const planWith = async (id: string) => {
  const path = `${ACCOUNT}/products?type=groupOffer,subscriptionOffer`;
  const { products } = (await client.call<{ products: Plan[] }>('GET', path)).body;
  return products.find((plan) => plan.id === id);
};

/**
 * Data is counted in kilobytes, so a gigabyte is 1024 * 1024 of them.
 */
const GIGABYTE = 1024 * 1024;
/**
 * What is reserved of the shared data for the line SUB-0003, in gigabytes; 0 when there is no
 * bucket.
 */
const partOfTablet = async () => {
  const path = `${ACCOUNT}/buckets?externalId=ALW2001001&relatedEntitiesId=SUB-0003`;
  const { body } = await client.call<{ buckets: { creditAmount: number }[] }>('GET', path);
  return (body.buckets[0]?.creditAmount ?? 0) / GIGABYTE;
};

const characteristics = (values: Record<string, string>) =>
  Object.entries(values).map(([name, value]) => ({ name, value, configValue: true }));

/**
 * Submits whatever the validation said, so the status shows what the submission itself accepts. No
 * step gets any details.
 */
const checkOut = async (cart: Cart) => {
  const steps = (
    await client.call<Step[]>('POST', `${CHECKOUT}/validate`, { shoppingCartId: cart.id })
  ).body;
  const { status } = await client.call('POST', `${CHECKOUT}/submit`, {
    shoppingCartId: cart.id,
    details: [],
  });
  return { steps, status };
};

test('what the lines used of a shared allowance adds up to what is gone of the whole', async () => {
  const { body } = await client.call<{ buckets: Bucket[] }>(
    'GET',
    `${ACCOUNT}/buckets?externalId=ALW2001001%2CALW2001002`,
  );
  const wholes = body.buckets.filter(({ isVirtual }) => !isVirtual);
  expect(wholes).toHaveLength(2);
  for (const whole of wholes) {
    // The parts are found by the whole's id, so this also checks that the two fit together.
    const parts = body.buckets.filter(({ relatedBucketId }) => relatedBucketId === whole.id);
    expect(parts).toHaveLength(3);
    // Take 61 seconds on each of three lines: every part rounds up to 2 minutes, 6 in all, while
    // the whole is 183 seconds, or 4 minutes. The gap of 2 stays below the number of parts.
    const sum = parts.reduce((total, { usedAmount }) => total + usedAmount, 0);
    // Each line's minutes are rounded up on their own.
    expect(Math.abs(sum - whole.usedAmount)).toBeLessThan(parts.length);
    // Without any usage the sums would agree at zero and prove nothing.
    expect(whole.usedAmount).toBeGreaterThan(0);
  }
});

test('the usage totals are the sum of all pages of the details', async () => {
  const path = `${ACCOUNT}/usage?phoneNumber=966500000002`;
  type Total = { '@subType': string; totalAmount: { amount: number } };
  type Detail = { '@subType': string; usedAmount: { amount: number } };
  const totals = (await client.call<Total[]>('GET', path)).body;
  const details: Detail[] = [];
  // The empty first page only gets the loop going. The number of details read so far is the next
  // start, so 23 of them are asked for at 0, 10, 20 and 23. The loop ends when an answer has no
  // body; an empty list would keep it running.
  for (let page: Detail[] | undefined = []; page;) {
    details.push(...page);
    const next = `${path}&type=detail&limit=10&start=${details.length}`;
    page = (await client.call<Detail[] | undefined>('GET', next)).body;
  }
  for (const { '@subType': kind, totalAmount } of totals)
    expect(
      details
        .filter((detail) => detail['@subType'] === kind)
        .reduce((sum, { usedAmount }) => sum + usedAmount.amount, 0),
    ).toBe(totalAmount.amount);
  // With no totals at all the loop above would pass without checking anything.
  expect(totals).toHaveLength(3);
});

test('switching the renewal off is pending for a moment, then done', async () => {
  // The order counts as pending while the filter for open orders still finds an item of it.
  const isPending = async () => {
    const path = `${ORDERS}&productCharacteristic=setRecurrence&relatedEntitiesType=Account&relatedEntitiesReference=ACC-1001&state=OPEN.PROCESSING`;
    const { body } = await client.call<{ orderItems: object[] }>('GET', path);
    return body.orderItems.length > 0;
  };
  const cart = await client.call<Cart>('POST', `${CARTS}?context=x`, {
    type: 'manage_offer',
    cartItem: [
      {
        action: 'modify',
        product: {
          id: FAMILY.id,
          productCharacteristic: characteristics({
            setRecurrence: 'DISABLE',
            offerInstanceId: FAMILY.instanceId,
          }),
        },
      },
    ],
  });
  // There is nothing to pay, so the payment step is listed but not required, and the submission
  // passes without it.
  expect(await checkOut(cart.body)).toMatchObject({
    steps: [{ id: 'payment', required: false }],
    status: 200,
  });
  expect(await isPending()).toBe(true);
  // The order is accepted but not carried out yet, so the plan still has its old setting.
  expect(await planWith(FAMILY.instanceId)).toMatchObject({ autoRenew: true });

  await client.call('POST', '/_sandbox/clock', { forward: 5 });
  expect(await isPending()).toBe(false);
  expect(await planWith(FAMILY.instanceId)).toMatchObject({ autoRenew: false });
});

test('a bigger plan costs the difference now, a smaller one waits for the next cycle', async () => {
  const [smaller, current, bigger] = ['SRV1110004002', 'SRV1110004003', 'SRV1110004004'];
  // A change of size is a pair inside the plan's item: the new step is added and the current one
  // deleted.
  const change = (step: string | undefined, applyChangeNextCycle: 'true' | 'false') => ({
    type: 'manage_offer',
    cartItem: [
      {
        action: 'modify',
        product: {
          id: FAMILY.id,
          productCharacteristic: characteristics({
            offerInstanceId: FAMILY.instanceId,
            applyChangeNextCycle,
          }),
        },
        cartItem: [
          { action: 'add', product: { id: step } },
          { action: 'delete', product: { id: current } },
        ],
      },
    ],
  });
  const { body: cart } = await client.call<Cart>('POST', CARTS, change(bigger, 'false'));
  expect(cart.cartTotalPrice[0]?.price.taxIncludedAmount.value).toBe(80.5);
  // The difference of 80.5 has not been paid, so the submission is refused.
  expect((await checkOut(cart)).status).toBe(400);

  const patch = (content: object) => client.call<Cart>('PATCH', `${CARTS}/${cart.id}`, content);
  // The same cart is now changed to the smaller size: at once it is not valid, for the next cycle
  // it is.
  const refused = (await patch(change(smaller, 'false'))).body;
  expect(refused.validationResults).toMatchObject({ valid: false, message: [{ code: 'SCM-021' }] });
  const accepted = (await patch(change(smaller, 'true'))).body;
  expect(accepted.validationResults.valid).toBe(true);
  expect((await checkOut(accepted)).status).toBe(200);

  // A minute is enough for an order to be carried out, yet price and parts must stay as they are
  // until the cycle ends.
  await client.call('POST', '/_sandbox/clock', { forward: 60 });
  expect(await planWith(FAMILY.instanceId)).toMatchObject({ purchasePrice: 155.25 });
  expect(await partOfTablet()).toBe(20);
  // Far enough to pass the end of the current cycle, where the smaller size takes over.
  await client.call('POST', '/_sandbox/clock', { forward: 18 * 24 * 60 * 60 });
  await client.signIn('966500000001');
  expect(await planWith(FAMILY.instanceId)).toMatchObject({ purchasePrice: 109.25 });
  // The tablet's part went from 20 to 10 GB because resizeProduct keeps each part in proportion to
  // the whole.
  expect(await partOfTablet()).toBe(10);
});

test('a bigger plan that two phones ask for at once is paid by one of them', async () => {
  const change = {
    type: 'manage_offer',
    payment: { paymentMethod: { '@type': 'WALLET' } },
    cartItem: [
      {
        action: 'modify',
        product: {
          id: FAMILY.id,
          productCharacteristic: characteristics({ offerInstanceId: FAMILY.instanceId }),
        },
        cartItem: [{ action: 'add', product: { id: 'SRV1110004013' } }],
      },
    ],
  };
  const { body: first } = await client.call<Cart>('POST', CARTS, change);
  const { body: second } = await client.call<Cart>('POST', CARTS, change);
  const pay = ({ id }: Cart) =>
    client.call('POST', `${CHECKOUT}/payment`, { shoppingCartId: id, details: [] });
  // Both carts get through the payment step before either is submitted. The first submission then
  // goes through, and the second is refused although its payment step had passed.
  expect((await pay(first)).status).toBe(200);
  expect((await pay(second)).status).toBe(200);
  expect((await checkOut(first)).status).toBe(200);
  expect((await checkOut(second)).status).toBe(400);
});

test('with time plans renew, start on their day, and end', async () => {
  const [renewing, waiting, ending] = [FAMILY.instanceId, 'PRD-1003', 'PRD-1002'];
  // The jumps add up: 11 days and then 8 more make 19 since the reset.
  const days = async (count: number) => {
    await client.call('POST', '/_sandbox/clock', { forward: count * 24 * 60 * 60 });
    await client.signIn('966500000001');
  };
  expect(await planWith(ending)).toBeDefined();
  await days(11);
  expect(await planWith(ending)).toBeUndefined();
  expect(await planWith(waiting)).toMatchObject({ manualTrigger: false });
  // Read while the old cycle still runs, so that exactly one renewal lies between the two
  // readings.
  const before = await planWith(renewing);
  await days(8);
  expect(await planWith(waiting)).toBeUndefined();
  const after = await planWith(renewing);
  // Comparing the two ends makes the test independent of the date it starts on. A missing plan
  // gives NaN, which fails below.
  const cycle = Date.parse(after?.endDate ?? '') - Date.parse(before?.endDate ?? '');
  expect(cycle).toBe(30 * 24 * 60 * 60 * 1000);
});

test('the parts of an allowance change as ordered, unless they are more than the whole', async () => {
  // Takes gigabytes by line and sends kilobytes. The id is the one of the bucket as the caller
  // last read it and may be left out; inside sharingDetails the same name means a line.
  const share = async (gigabytes: Record<string, number>, id?: string) =>
    client.call('PATCH', `${ACCOUNT}/buckets`, {
      '@type': 'offer-sharing',
      relatedEntities: [{ id: FAMILY.instanceId }],
      bucket: [
        {
          id,
          product: [{ id: 'ALW2001001' }],
          sharingDetails: Object.entries(gigabytes).map(([id, amount]) => ({
            product: [{ id }],
            reservedValue: { amount: amount * GIGABYTE },
          })),
        },
      ],
    });
  // Here the status tells: this query is answered with 400 while the change is under way, unlike
  // in the renewal test, where the items are counted.
  const isPending = async () =>
    (await client.call('GET', `${ORDERS}&orderType=SET_SHARING_LIMITS&state=OPEN.PROCESSING`))
      .status === 400;

  // 60 + 30 + 20 = 110 is more than the whole, while the 65 + 30 + 5 = 100 further down is
  // accepted.
  expect(await share({ 'SUB-0001': 60, 'SUB-0002': 30, 'SUB-0003': 20 })).toMatchObject({
    status: 400,
    body: { errorCode: 'SUM-E012' },
  });
  expect((await share({ 'SUB-0010': 5 })).status).toBe(404);
  const { buckets } = (
    await client.call<{ buckets: Bucket[] }>('GET', `${ACCOUNT}/buckets?externalId=ALW2001001`)
  ).body;
  // The id contains a hash of how the allowance is divided (see bucketsOf), so it is only good
  // until the next division. The last expectation sends it again, after the change, and is
  // refused.
  const idAsRead = buckets.find(({ isVirtual }) => !isVirtual)?.id;
  const parts = { 'SUB-0001': 65, 'SUB-0002': 30, 'SUB-0003': 5 };
  expect((await share(parts, idAsRead)).status).toBe(200);
  expect(await isPending()).toBe(true);
  // While the first change is pending, another one is turned down, and the tablet still has its
  // former 20 GB.
  expect((await share({ 'SUB-0003': 20 })).body).toMatchObject({ errorCode: 'SUM-E012' });
  expect(await partOfTablet()).toBe(20);
  await client.call('POST', '/_sandbox/clock', { forward: 5 });
  expect(await isPending()).toBe(false);
  expect(await partOfTablet()).toBe(5);
  // Somebody else has read it before that.
  expect((await share(parts, idAsRead)).body).toMatchObject({ errorCode: 'SUM-E012' });
});
