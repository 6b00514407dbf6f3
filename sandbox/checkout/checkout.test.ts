/*
 * Runs whole purchases against a sandbox server as a client of its gateway would: a cart is
 * opened, its open steps are answered, it is paid, and the order is carried out as the clock goes
 * forward. One client serves all tests and holds the current session, so signing in or out inside
 * a test changes who makes the calls after it. What the gateway isn't asked for, such as moving
 * the clock, approving an identity or choosing the fate of an order, goes through the _sandbox
 * paths.
 */
import { startTestClient } from '../testClient';
import { answerSteps, item, openCart as open } from './testCart';

/**
 * Signed in before each test, with the account ACC-1001. Identity 1023456789 in the tests below is
 * the one this number is registered to.
 */
const ADMIN = '966500000001';
/**
 * Has the account ACC-1010, and the identity 1089012345 is theirs.
 */
const CUSTOMER = '966500000010';
/**
 * No line has it after a reset; a test may buy it.
 */
const NEW_NUMBER = '966512345678';
/** With another operator. */
const CONTACT = '966551234570';
const PLAN = 'SRV1110002005';
const [ADD_ON, PHONE] = ['SRV1110003002', 'SRV1110210010'];
const NEW_LINE = 'SRV1110010010';
const [SIM, ESIM] = ['BND1000001', 'BND1000003'];
const [NEW_SIM, SIM_TO_ESIM] = ['SRV1110010020', 'SRV1110010021'];
const SIMS = '/gateway/tvr-exp-resource-v1/resource';
/**
 * In seconds, which is what the clock is forwarded by.
 */
const DAY = 24 * 60 * 60;

let client: Awaited<ReturnType<typeof startTestClient>>;
beforeAll(async () => {
  client = await startTestClient();
});
afterAll(() => client.close());
beforeEach(async () => {
  // Undoes what the test before has bought or moved, so the tests don't depend on their order. The
  // sign-in comes after it, to start from the fresh state.
  await client.call('POST', '/_sandbox/reset');
  await client.signIn(ADMIN);
});

const openCart = (cartItem: object[], more?: object) => open(client, cartItem, more);

/**
 * Reads ACC-1001 whoever is signed in, so it is called while ADMIN is. It gives undefined when
 * there is no wallet bucket.
 */
const walletOf = async () =>
  (
    await client.call<{ buckets: { availableAmount: number }[] }>(
      'GET',
      '/gateway/tvr-exp-account-v1/accounts/ACC-1001/buckets?type=wallet',
    )
  ).body.buckets[0]?.availableAmount;

// Signed in as ADMIN. A SIM card adds a delivery; an eSIM asks for personal data and an
// authentication in its place, and a swap picks no number.
test.each([
  ['a plan', [item(PLAN)], ['payment']],
  ['a phone', [item(PHONE)], ['delivery_method', 'payment']],
  [
    'a new line with a SIM card',
    [item(NEW_LINE, SIM)],
    [
      'delivery_method',
      'identity_id_validation',
      'identity_msisdn_validation',
      'number_selection',
      'payment',
    ],
  ],
  [
    'a new line with an eSIM',
    [item(NEW_LINE, ESIM)],
    [
      'iam_authentication',
      'identity_id_validation',
      'identity_msisdn_validation',
      'number_selection',
      'payment',
      'personal_data',
    ],
  ],
  [
    'another SIM card',
    [item(NEW_SIM, SIM)],
    ['delivery_method', 'government_verification', 'payment'],
  ],
  [
    'an eSIM in place of the card',
    [item(SIM_TO_ESIM)],
    ['iam_authentication', 'identity_id_validation', 'otp', 'personal_data', 'payment'],
  ],
])('%s needs its steps', async (_what, items, steps) => {
  const { listOpenSteps } = await openCart(items);
  expect((await listOpenSteps()).sort()).toEqual(steps.sort());
});

// These lists are compared as they stand with a sorted result, so they have to be in alphabetical
// order.
test.each([
  ['a plan', PLAN, ['number_validation']],
  [
    'a new line',
    NEW_LINE,
    ['identity_id_validation', 'identity_msisdn_validation', 'registered_number_validation'],
  ],
  [
    'another SIM card',
    NEW_SIM,
    ['identity_id_validation', 'identity_msisdn_validation', 'service_verification'],
  ],
])('a visitor who buys %s says who it is', async (_what, id, steps) => {
  client.signOut();
  const { listOpenSteps } = await openCart([item(id)]);
  // Leaves out payment, delivery and the choice of a number, which the table above covers.
  const isAboutTheBuyer = (step: string) => /identity|validation|verification/.test(step);
  expect((await listOpenSteps()).filter(isAboutTheBuyer).sort()).toEqual(steps);
});

test('a code for an identity goes only to a number of that person', async () => {
  const { post, listOpenSteps } = await openCart([item(NEW_SIM)]);
  const ask = (customerId: string) =>
    post<{ otpTransactionId: string }>('otp', { msisdn: ADMIN, customerId, customerIdType: '1' });
  // COJ-E032 is what checkHolder refuses with: the number is ADMIN's, the identity CUSTOMER's.
  expect(await ask('1089012345')).toMatchObject({ body: { errorCode: 'COJ-E032' } });
  const { otpTransactionId } = (await ask('1023456789')).body;
  await post('otp/validate', { otpTransactionId, otp: await client.codeOf(ADMIN) });
  expect(await listOpenSteps()).toEqual(['payment']);
});

test('who gives another identity tells the rest of it again', async () => {
  const { post, change, listOpenSteps } = await openCart([item(NEW_LINE, ESIM)]);
  const tell = async (id: string) => {
    // The month is enough: checkIdentity compares no more than the first seven characters.
    const user = { id, idType: '2', birthDate: '1990-08' };
    await post('user/validate', { user });
    await post('user/phoneNumber/validate', { user: { ...user, phoneNumber: CONTACT } });
    await change({
      contactMedium: [
        { mediumType: 'personal_address', mediumCharacteristic: { street1: 'King Fahd Road' } },
      ],
    });
  };
  await tell('2987654321');
  const steps = ['number_selection', 'iam_authentication', 'payment'];
  expect((await listOpenSteps()).sort()).toEqual(steps.sort());
  // Another id makes forgetFormer drop the proven contact number and the personal address, so both
  // steps open again.
  await post('user/validate', { user: { id: '2987654322', idType: '2', birthDate: '1990-08' } });
  expect(await listOpenSteps()).toEqual(
    expect.arrayContaining(['identity_msisdn_validation', 'personal_data']),
  );
});

test('cart and order take only the approval of their own buyer', async () => {
  const GOVERNMENT = '/gateway/tvr-exp-gov-auth-v1/identityAuthorization';
  // Asks for an authorization, has the sandbox approve it in the person's place, and fetches the
  // token; the approval has to lie between the two calls to the gateway.
  const approve = async (id: string) => {
    const characteristic = ['sourceTransactionId', 'service'].map((name) => ({ name, value: '1' }));
    const { transactionId } = (
      await client.call<{ transactionId: string }>('POST', GOVERNMENT, { id, characteristic })
    ).body;
    await client.call('POST', '/_sandbox/approvals', { idNumber: id, isGiven: true });
    const url = `${GOVERNMENT}?transactionId=${transactionId}`;
    const { iamAppToken } = (await client.call<{ iamAppToken: string }>('GET', url)).body;
    return { iamAppToken, transactionId };
  };
  const [buyer, somebodyElse] = [await approve('1023456789'), await approve('1089012345')];

  const { post, change, pay, read } = await openCart([item(PLAN)]);
  // The cart has to know its buyer before an approval can be measured against one. 1408-08 is a
  // month of the Hijri calendar, which monthsOf accepts beside the Gregorian one.
  await post('user/validate', { user: { id: '1023456789', idType: '1', birthDate: '1408-08' } });
  const give = async ({ iamAppToken, transactionId }: typeof buyer) => {
    const values = { iamToken: iamAppToken, iamTransactionId: transactionId };
    const characteristics = Object.entries(values).map(([name, value]) => ({ name, value }));
    return (await change({ characteristics })).status;
  };
  // The two run in order, the stranger's first, so nothing of the buyer's approval is on the cart
  // yet when that one is refused.
  expect([await give(somebodyElse), await give(buyer)]).toEqual([400, 200]);

  await pay('WALLET');
  const order = `/gateway/tvr-exp-order-management-v1/order/${(await read()).productOrder?.id}`;
  const vouch = async ({ iamAppToken }: typeof buyer) =>
    (await client.call('POST', `${order}?action=validateBiometricData`, { iamAppToken })).body;
  // The order tells of a wrong approval in its answer, where the cart refuses with a 400.
  expect(await vouch(somebodyElse)).toMatchObject({ status: 'failed' });
  expect(await vouch(buyer)).toEqual({ status: 'success' });
});

test('a new line can be signed in with and registered once its SIM card has come', async () => {
  const { items, post, change, listOpenSteps, pay, read } = await openCart([item(NEW_LINE, SIM)]);
  const user = { id: '1012345678', idType: '1', birthDate: '1999-05-15', contactNumber: CONTACT };
  await post('user/validate', { user });
  // The list replaces the one before, so the new line is sent with its bare id to stay. Were it
  // left out, changeItems would drop it. The number hangs on it by the relationship, which is how
  // numberOf finds it, and the shipping item becomes the delivery method of the cart rather than
  // an item.
  await change({
    cartItem: [
      { id: items[0]?.id },
      {
        action: 'add',
        product: {
          id: 'SRV1002626',
          productCharacteristic: [{ name: 'msisdnNumber', value: NEW_NUMBER }],
        },
        cartItemRelationship: [{ id: items[0]?.id, relationshipType: 'depends_on' }],
      },
      {
        action: 'add',
        product: {
          id: 'STANDARD',
          productCharacteristic: [{ name: 'chargeType', value: 'shipping' }],
        },
      },
    ],
    contactMedium: [{ mediumType: 'postal_address', mediumCharacteristic: {} }],
  });
  expect(await listOpenSteps()).toEqual(['payment']);
  expect((await pay('DELIVERY')).status).toBe(200);
  // The first payment has submitted the cart, so a second is refused.
  expect((await pay('DELIVERY')).status).toBe(400);
  expect((await read()).productOrder?.id).toBeDefined();

  const askForCode = () => client.authenticate({ msisdn: NEW_NUMBER });
  // The card is still on its way, so the number can't be signed in with yet.
  expect((await askForCode()).status).not.toBe(200);
  await client.call('POST', '/_sandbox/clock', { forward: 2 * DAY });
  // The line lands in the account that ADMIN bought it with, though the identity given for it is
  // another.
  expect(await client.signIn(NEW_NUMBER)).toMatchObject({
    status: 'created',
    accountId: 'ACC-1001',
  });
});

test('a visitor buys for a line of the operator alone, and finds the order', async () => {
  client.signOut();
  const { post, pay, read } = await openCart([item(PLAN)]);
  const askForCode = (msisdn: string) =>
    post<{ otpTransactionId: string; errorCode?: string }>('otp', { msisdn });
  expect((await askForCode(NEW_NUMBER)).body.errorCode).toBe('COJ-E042');
  const { otpTransactionId } = (await askForCode(CUSTOMER)).body;
  await post('otp/validate', { otpTransactionId, otp: await client.codeOf(CUSTOMER) });
  // The validated code signs the visitor in as well, without a second one.
  await client.signInWith({ msisdn: CUSTOMER, otpTransactionId });
  await pay('APPLEPAY', { appleTransactionId: '1' });
  const url = `/gateway/tvr-exp-order-management-v1/order?includeShoppingCart=true&phoneNumber=${CUSTOMER}`;
  const orderId = (await read()).productOrder?.id ?? '';
  expect(JSON.stringify((await client.call('GET', url)).body)).toContain(orderId);
});

test('a payment from the wallet takes what the plan costs, and the history tells of it', async () => {
  const before = (await walletOf()) ?? 0;
  const { pay } = await openCart([item(PLAN)]);
  expect((await pay('WALLET')).status).toBe(200);
  const cost = before - ((await walletOf()) ?? 0);
  expect(cost).toBeGreaterThan(0);
  const { body } = await client.call<{ id: string }[]>(
    'GET',
    `/gateway/tvr-exp-payment-management-v1/payment-management/payments?startDate=2020-01-01`,
  );
  // A difference of decimals can be off by a hair, as 0.3 - 0.1 gives 0.19999999999999998; rounded
  // to cents it reads 0.2 and can be found in the answer's text.
  expect(JSON.stringify(body)).toContain(String(Math.round(cost * 100) / 100));
});

test('a payment by card waits for the bank, whose refusal leaves the cart as it was', async () => {
  const { pay, read } = await openCart([item(PLAN)]);
  // Pays and then answers in the bank's place. The cart waits in paymentProcessing until that
  // call.
  const payByCard = async (answer: string) => {
    const { body } = await pay('CC', { tokenName: 'TOKEN', cardNumber: '411111******1111' });
    expect((await read()).status).toBe('paymentProcessing');
    // Only the path is taken from the address in the answer, as the test's server listens at
    // client.address.
    const bank = new URL(body.details[0]?.value ?? '').pathname;
    await fetch(`${client.address}${bank}${answer}`, { method: 'POST' });
    return (await read()).status;
  };
  expect(await payByCard('refused')).toBe('open');
  expect(await payByCard('approved')).toBe('submitted');
});

test.each([
  ['refused', 'failed'],
  ['stuck', 'submitted'],
])('an order can be %s', async (next, status) => {
  // Has to be set before the payment, since it decides about the next order.
  await client.call('POST', '/_sandbox/orders', { next });
  const { pay, read } = await openCart([item(PLAN)]);
  await pay('WALLET');
  await client.call('POST', '/_sandbox/clock', { forward: DAY });
  expect((await read()).status).toBe(status);
});

test('a guest without a line names an active one that the plan is for', async () => {
  await client.signIn('966500000004');
  const { change, listOpenSteps, post, submit } = await openCart([item(PLAN)]);
  expect(await listOpenSteps()).toEqual(['payment', 'target_subscription_designation']);
  const name = (id: string) => post('subscription/target', { target: [{ id, type: 'msisdn' }] });
  // No line has this number, so it is refused and the step stays open.
  expect(await name(NEW_NUMBER)).toMatchObject({ status: 400, body: { errorCode: 'COJ-E042' } });
  await name(ADMIN);
  expect(await listOpenSteps()).toEqual(['payment']);

  // What takes its place may be for somebody else.
  await change({ cartItem: [item(ADD_ON)] });
  expect(await listOpenSteps()).toEqual(['payment', 'target_subscription_designation']);
  expect((await submit()).status).toBe(400);
  await name(ADMIN);
  expect(await listOpenSteps()).toEqual(['payment']);
  // A phone is used without a line, so the question falls away with the add-on.
  await change({ cartItem: [item(PHONE)] });
  expect(await listOpenSteps()).not.toContain('target_subscription_designation');
});

test('a card from a shop is activated once', async () => {
  // Gives 200 for a card that can still be activated, 404 for one that is taken.
  const check = async (serialNumber: string) =>
    (await client.call('GET', `${SIMS}/${serialNumber}?type=offlineSim`)).status;
  const [card, other] = ['8996600123456789012', '8996600123456789013'];
  expect([await check(other), await check(card)]).toEqual([200, 200]);
  const cart = await openCart([item('SRV1110010030')]);
  await answerSteps(client, cart, { msisdn: CONTACT, id: '1055555558', birthDate: '1990-01' });
  expect((await cart.pay('APPLEPAY', { appleTransactionId: '1' })).status).toBe(200);
  // The card is taken with the payment, before the clock has moved on for the order.
  expect([await check(other), await check(card)]).toEqual([200, 404]);
  await client.call('POST', '/_sandbox/clock', { forward: DAY });
  expect(await check(card)).toBe(404);
});

test.each([
  ['alone', [PLAN]],
  ['beside a new line', [PLAN, NEW_LINE]],
])('a guest who is signed in buys a plan for a line %s', async (_where, ids) => {
  const guest = '966500000004';
  await client.signIn(guest);
  const relatedEntity = [{ id: guest, type: 'msisdn' }];
  // Only the plan carries the number: the spread of false adds nothing to the new line.
  const { refusals } = await openCart(
    ids.map((id) => ({ ...item(id), product: { id, ...(id === PLAN && { relatedEntity }) } })),
  );
  expect(refusals).toEqual([]);
});

test("a stranger's identity turns no SIM card into an eSIM", async () => {
  const { post } = await openCart([item(SIM_TO_ESIM)]);
  const tell = (id: string, birthDate: string) =>
    post('user/validate', { user: { id, idType: '1', birthDate, contactNumber: CONTACT } });
  expect(await tell('1055555558', '1988-04')).toMatchObject({ body: { errorCode: 'COJ-E032' } });
  // This person's birth month is 1408-08 in another test; 1988-04 stands for the same date in the
  // other calendar.
  expect((await tell('1023456789', '1988-04')).status).toBe(200);
});

test('a recharge arrives in the wallet', async () => {
  const before = (await walletOf()) ?? 0;
  const { pay } = await openCart([item('SRV1110009050')], { type: 'recharge' });
  expect((await pay('APPLEPAY', { appleTransactionId: '1' })).status).toBe(200);
  await client.call('POST', '/_sandbox/clock', { forward: 60 });
  // Apple Pay has paid, so nothing but the 50 moves the wallet.
  expect(await walletOf()).toBe(before + 50);
});

const LINES = '/gateway/tvr-exp-account-v1/accounts/ACC-1010/products?type=SIM';

/** How often the customer has the plan. */
const countPlans = async () => {
  // Takes over the session, so a test signs in or out again after counting.
  await client.signIn(CUSTOMER);
  const url =
    '/gateway/tvr-exp-account-v1/accounts/ACC-1010/products?type=groupOffer,subscriptionOffer';
  // Splitting gives one piece more than there are matches, 1 for none and 2 for one, so the result
  // is good for comparing two counts.
  return JSON.stringify((await client.call('GET', url)).body).split(PLAN).length;
};

test('what a guest buys with a new line goes to nobody whom something else was for', async () => {
  const before = await countPlans();
  await client.signIn('966500000004');
  // The add-on is for CUSTOMER, and the next change replaces it. The plan then goes with the new
  // line, so the earlier choice mustn't carry over to it.
  const cart = await openCart([item(ADD_ON)]);
  await cart.post('subscription/target', { target: [{ id: CUSTOMER, type: 'msisdn' }] });
  await cart.change({ cartItem: [item(PLAN), item(NEW_LINE, ESIM)] });
  await answerSteps(client, cart, { msisdn: CONTACT, id: '1055555558', birthDate: '1990-01' });
  expect((await cart.pay('APPLEPAY', { appleTransactionId: '1' })).status).toBe(200);
  await client.call('POST', '/_sandbox/clock', { forward: 60 });
  expect(await countPlans()).toBe(before);
});

test('a visitor who comes back to prove another number buys for that line', async () => {
  const before = await countPlans();
  client.signOut();
  const { post, pay } = await openCart([item(PLAN)]);
  // One after the other, since the number proven last is the one the plan is for.
  for (const msisdn of [ADMIN, CUSTOMER]) {
    const { otpTransactionId } = (await post<{ otpTransactionId: string }>('otp', { msisdn })).body;
    await post('otp/validate', { otpTransactionId, otp: await client.codeOf(msisdn) });
  }
  await pay('APPLEPAY', { appleTransactionId: '1' });
  await client.call('POST', '/_sandbox/clock', { forward: 60 });
  expect(await countPlans()).toBeGreaterThan(before);
});

test('a visitor gets another SIM only for a line of their own, whose number gets the code', async () => {
  const huda = { msisdn: CUSTOMER, id: '1089012345', birthDate: '1975-05' };
  const readSim = async () => JSON.stringify((await client.call('GET', LINES)).body);
  await client.signIn(CUSTOMER);
  const before = await readSim();
  client.signOut();
  const cart = await openCart([item(NEW_SIM)]);
  const tell = (contactNumber: string) =>
    cart.post('user/validate', { user: { ...huda, idType: '1', contactNumber } });
  // ADMIN's number is somebody else's, and CONTACT has no line here at all; checkContact refuses
  // both with the same error.
  for (const number of [ADMIN, CONTACT])
    expect(await tell(number)).toMatchObject({ status: 400, body: { errorCode: 'COJ-E032' } });

  await tell(CUSTOMER);
  const { otpTransactionId } = (
    await cart.post<{ otpTransactionId: string }>('otp', { msisdn: CONTACT })
  ).body;
  // The right code for CONTACT, and still no proof for the line, which takes one sent to its own
  // number.
  const otp = await client.codeOf(CONTACT);
  expect((await cart.post('otp/validate', { otpTransactionId, otp })).status).toBe(400);
  expect(await cart.listOpenSteps()).toContain('service_verification');

  await answerSteps(client, cart, huda);
  expect((await cart.pay('APPLEPAY', { appleTransactionId: '1' })).status).toBe(200);
  // One is enough, until it has come.
  expect((await openCart([item(SIM_TO_ESIM)])).refusals).toHaveLength(1);
  await client.call('POST', '/_sandbox/clock', { forward: 2 * DAY });
  expect(await readSim()).not.toBe(before);
  // The first order is through, so nothing is under way for the line any more.
  expect((await openCart([item(SIM_TO_ESIM)])).refusals).toEqual([]);
});

test('whoever gives another number proves that one too', async () => {
  client.signOut();
  const buyer = { msisdn: CONTACT, id: '1055555558', birthDate: '1988-04' };
  const cart = await openCart([item(NEW_LINE, SIM)]);
  await answerSteps(client, cart, buyer);
  await cart.post('user/validate', { user: { ...buyer, idType: '1', contactNumber: NEW_NUMBER } });
  // The identity is the same, so its steps stay passed; the new number alone has to be proven.
  expect(await cart.listOpenSteps()).toEqual(['payment', 'registered_number_validation']);
});

test('who loses a chosen number to a quicker buyer is asked for another before the payment', async () => {
  client.signOut();
  const order = async (id: string) => {
    const cart = await openCart([item(NEW_LINE, ESIM)]);
    const buyer = { msisdn: CONTACT, id, birthDate: '1988-04' };
    return { cart, numbers: await answerSteps(client, cart, buyer) };
  };
  const slow = await order('1055555558');
  // Sixteen minutes are enough for the number that the slow buyer has chosen to be offered again;
  // the check on the numbers makes sure that both have the same.
  await client.call('POST', '/_sandbox/clock', { forward: 16 * 60 });
  const quick = await order('1055555559');
  expect(quick.numbers).toEqual(slow.numbers);
  expect(await slow.cart.listOpenSteps()).toEqual(['payment']);
  await quick.cart.pay('APPLEPAY', { appleTransactionId: '1' });
  // The choice is lost at the quick buyer's payment, not when the number was offered again.
  expect(await slow.cart.listOpenSteps()).toEqual(['payment', 'number_selection']);
});

test('who has bought a line finds its number in the order, and can change their e-mail', async () => {
  client.signOut();
  const cart = await openCart([item(NEW_LINE, SIM)]);
  const buyer = { msisdn: CONTACT, id: '1055555558', birthDate: '1408-08' };
  const [number = ''] = await answerSteps(client, cart, buyer);
  await cart.pay('APPLEPAY', { appleTransactionId: '1' });
  const { body: orders } = await client.call<{ shoppingCart: { items: { name: string }[] } }[]>(
    'GET',
    `/gateway/tvr-exp-order-management-v1/order?includeShoppingCart=true&phoneNumber=${CONTACT}`,
  );
  expect(orders[0]?.shoppingCart.items.map(({ name }) => name)).toContain(number);

  await client.call('POST', '/_sandbox/clock', { forward: 2 * DAY });
  const { ssoId } = await client.signIn(number);
  const contacts = '/gateway/tvr-exp-customer-management-v1/contact';
  const { body: contact } = await client.call<object>('GET', `${contacts}/${ssoId}`);
  // Given as the Hijri month 1408-08, it comes back as a Gregorian day within that month.
  expect(contact).toMatchObject({ birthDate: '19/03/1988' });
  const changed = {
    ...contact,
    contactMedium: { characteristic: { emailAddress: 'noura@example.com' } },
  };
  expect((await client.call('PATCH', contacts, changed)).status).toBe(200);
});

test.each([
  ['a second SIM for one line', [item(NEW_SIM), item(SIM_TO_ESIM)], 'SCM-011'],
  [
    'a SIM for the line of another account',
    [
      {
        ...item(NEW_SIM),
        product: { id: NEW_SIM, relatedEntity: [{ id: CUSTOMER, type: 'msisdn' }] },
      },
    ],
    'SCM-024',
  ],
  ['a number without a line', [item('SRV1002626')], 'SCM-024'],
])('%s is not sold', async (_what, items, code) => {
  const { refusals, post } = await openCart(items);
  // One refusal for the whole cart, even where two items clash.
  expect(refusals.map((refusal) => refusal.code)).toEqual([code]);
  expect((await post('payment')).status).toBe(400);
});

test('each of two new lines is signed in with, and takes its plan where it is registered', async () => {
  client.signOut();
  const buyer = { msisdn: CONTACT, id: '1055555558', birthDate: '1988-04' };
  const cart = await openCart([item(NEW_LINE, ESIM), item(NEW_LINE, ESIM), item(PLAN)]);
  const numbers = await answerSteps(client, cart, buyer);
  expect(numbers).toHaveLength(2);
  await cart.pay('APPLEPAY', { appleTransactionId: '1' });
  await client.call('POST', '/_sandbox/clock', { forward: 60 });
  const orderId = (await cart.read()).productOrder?.id;

  const plans: string[][] = [];
  for (const number of numbers) {
    // A session of the line's own, in which its account is made and the line is put into it.
    const { account_subscriptions: lines, ...claims } = await client.signIn(number);
    expect(claims.status).toBe('created');
    const accounts = '/gateway/tvr-exp-account-v1/accounts';
    const { id } = (await client.call<{ id: string }>('POST', accounts, { name: '' })).body;
    const product = {
      id: (await client.call<{ product: { id: string }[] }>('GET', `${accounts}?msisdn=${number}`))
        .body.product[0]?.id,
      isAccountAdmin: true,
      relatedEntities: [{ id: orderId, type: 'order' }],
    };
    const url = `${accounts}/${id}`;
    const answer = await client.call('PATCH', url, { accounts: [{ products: [product] }] });
    expect(answer.status).toBe(200);
    const { products } = (
      await client.call<{ products: { name: string }[] }>(
        'GET',
        `${url}/products?type=groupOffer,subscriptionOffer`,
      )
    ).body;
    // The prefix keeps the plans and drops the other products.
    plans.push(products.map(({ name }) => name).filter((name) => name.startsWith('SRV11100020')));
  }
  // SRV1110002007 wasn't in the cart and comes with both lines; the bought plan goes to the first
  // number alone.
  expect(plans).toEqual([['SRV1110002007', PLAN], ['SRV1110002007']]);
});
