/*
 * Takes two signed-in visitors through the life of one reserved number by HTTP calls, against a
 * client that is started before the test and closed after it. The steps build on each other: the
 * number that the first visitor finds, reserves and puts into a cart is then refused to the
 * second, until the clock is moved on.
 */
import { startTestClient } from './testClient';

const RESOURCES = '/gateway/tvr-exp-resource-v1/resource';
const [NOURA, TURKI] = ['966500000001', '966500000021'];

let client: Awaited<ReturnType<typeof startTestClient>>;
beforeAll(async () => {
  client = await startTestClient();
});
afterAll(() => client.close());

test('a number is kept for who chose it, for a while, and sold only as what it is', async () => {
  const listFirst = async () => {
    const query = 'type=msisdn&category=VIP%20class&page=0&size=1';
    const { body } = await client.call<{ content: { id: string }[] }>(
      'GET',
      `${RESOURCES}?${query}`,
    );
    return body.content[0]?.id ?? '';
  };
  const reserve = async (id: string) =>
    (await client.call('POST', RESOURCES, { id, action: 'reserve' })).status;
  const buyAs = async (offerId: string, msisdn: string) => {
    const characteristic = { name: 'msisdnNumber', value: msisdn };
    const product = { id: offerId, productCharacteristic: [characteristic] };
    const cart = { type: 'basket', cartItem: [{ action: 'add', product }] };
    const carts = '/gateway/tvr-exp-shopping-cart-v1/shopping-carts';
    return (await client.call('POST', carts, cart)).status;
  };

  await client.signIn(NOURA);
  const number = await listFirst();
  expect(await buyAs('SRV1002722', number)).toBe(409);
  expect([await reserve(number), await reserve(number)]).toEqual([200, 200]);
  // The class is checked before the reservation, so another class gives 400 although this visitor
  // holds the number.
  expect(await buyAs('SRV1002626', number)).toBe(400);
  expect(await buyAs('SRV1002722', number)).toBe(201);

  await client.signIn(TURKI);
  expect(await listFirst()).not.toBe(number);
  expect(await reserve(number)).toBe(409);
  // Being in a cart neither orders the number nor makes it a line, so once its fifteen minutes are
  // over it is free again.
  await client.call('POST', '/_sandbox/clock', { forward: 60 * 60 });
  expect(await listFirst()).toBe(number);
  expect(await reserve(number)).toBe(200);
});
