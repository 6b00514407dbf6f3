import type { Page } from '@playwright/test';
import { answerSteps, item, openCart } from '../sandbox/checkout/testCart';
import { startTestClient } from '../sandbox/testClient';
import {
  buy,
  codeField,
  fillIn,
  follow,
  NATIONAL_ADDRESS,
  openBasket,
  openTab,
  payWithApple,
  press,
  proveNumber,
  searchMapFor,
  takeNewNumber,
} from './steps';
import { expect, test } from './test';

/** With another operator, as the buyer's phone is at first. */
const NEWCOMER = {
  id: '1055555558',
  hijriBirth: ['8', '1408'],
  typed: '0551234570',
  msisdn: '966551234570',
};
/** Has a line of ours, but isn't signed in. */
const HUDA = {
  id: '1089012345',
  hijriBirth: ['5', '1395'],
  typed: '0500000010',
  msisdn: '966500000010',
};
/** Finds only their own line in the app. */
const MEMBER = '966500000002';
const NOURAS_NUMBER = '0500000001';
const NEW_LINE = 'SRV1110010010';
const SIM_TO_ESIM = 'SRV1110010021';
const OLD = { typed: '0561234567', msisdn: '966561234567', operator: 'Najd Mobile' };

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

interface Buyer {
  page: Page;
  control: (path: string, body: object) => Promise<void>;
  /** Reads a text message on the phone that it was sent to. */
  codeOf: (msisdn: string) => Promise<string>;
}

async function chooseNewLine(page: Page, kindOfSim: string, button = 'Buy now') {
  await press(page, 'Get a new SIM');
  await chooseKindOfSim(page, kindOfSim, button);
}

/** Where new lines are sold. */
async function chooseKindOfSim(page: Page, kindOfSim: string, button: string) {
  await page
    .getByRole('button', { name: /^New line with Smart 30/ })
    .first()
    .click();
  await page.getByRole('radio', { name: kindOfSim, exact: true }).click();
  await press(page, button);
}

const closeRecommended = (page: Page) =>
  page
    .getByRole('dialog', { name: 'Goes well with it' })
    .getByRole('button', { name: 'Close' })
    .first()
    .click();

async function sayIdentity(page: Page, person = NEWCOMER) {
  const [month = '', year = ''] = person.hijriBirth;
  await fillIn(page, {
    'ID or iqama number': person.id,
    'Hijri month': month,
    'Hijri year': year,
    'Mobile number': person.typed,
  });
  await press(page, 'Verify');
}

async function sayWhoBuys({ page, codeOf }: Buyer, person = NEWCOMER) {
  await sayIdentity(page, person);
  await codeField(page).fill(await codeOf(person.msisdn));
}

async function haveItDelivered(page: Page) {
  await press(page, 'Riyadh');
  await searchMapFor(page, 'Olaya Street');
  await press(page, 'Deliver here');
  await fillIn(page, { 'Name of who receives it': 'Sami' });
  await press(page, 'Confirm delivery');
}

async function awaitESim(page: Page) {
  await expect(heading(page, 'Your eSIM is on its way')).toBeVisible();
  await page.keyboard.press('Tab');
  await page.clock.runFor(18_000);
  await expect(heading(page, 'Your eSIM is waiting for you')).toBeVisible();
  await page.clock.runFor(100);
  await expect(page.locator(':focus')).toContainText('Your eSIM is waiting for you');
}

async function install(page: Page, button = 'Install the eSIM') {
  await press(page, button);
  await expect(page.getByRole('img', { name: 'Activation code of your eSIM' })).toBeVisible();
  await press(page, 'Back');
}

async function seeCode(page: Page) {
  await awaitESim(page);
  // Who went on now would never see the code that they have paid.
  await expect(page.getByRole('button', { name: 'Continue' })).toHaveCount(0);
  await install(page);
}

async function payForESim(
  { page, control }: Pick<Buyer, 'page' | 'control'>,
  person = NEWCOMER,
  address: Readonly<Record<string, string>> = NATIONAL_ADDRESS,
) {
  await fillIn(page, address);
  await press(page, 'Continue');
  await press(page, 'Start');
  await expect(page.getByText('Time left')).toBeVisible();
  await control('approvals', { idNumber: person.id, isGiven: true });
  await press(page, 'Continue');
  await payWithApple(page);
  await expect(heading(page, 'Your eSIM is on its way')).toBeVisible();
  // No link takes a visitor away from the code that they have paid.
  await follow(page, '/my-tavro.html');
  await control('clock', { forward: 60 });
}

/** Up to the code that the phone takes the eSIM from. */
async function getESim(buyer: Buyer) {
  await payForESim(buyer);
  await seeCode(buyer.page);
}

/** The number as the page of the order names it. */
const readNumber = async (page: Page) =>
  (await page.getByText(/^966\s5\d\d\s\d{3}\s\d{3}$/).innerText()).replaceAll(/\s/g, ' ');

/** From the home of one number to that of a new line. */
async function changeTo(
  { page, codeOf }: Buyer,
  [from, number]: [from: string, number: string],
  where: 'Add to this account' | 'Start a new account',
) {
  await page.getByRole('button', { name: from }).first().click();
  await press(page, 'Sign out');
  await press(page, 'Sign in');
  await proveNumber(page, number.replaceAll(/\D/g, ''), codeOf);
  await press(page, where);
  await press(page, 'Start');
  await expect(page.getByRole('button', { name: number }).first()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Balance: SAR 0' })).toBeVisible();
}

/** The guest's home says what to do. */
async function signInWith(buyer: Buyer, number: string) {
  await expect(buyer.page.getByText(/sign in with its number/)).toBeVisible();
  await changeTo(buyer, ['966 551 234 570', number], 'Add to this account');
}

test.beforeEach(async ({ page }) => {
  // Each is as long as several of the others.
  test.slow();
  await page.clock.install();
  await page.goto('/');
});

test('a visitor gets a SIM by post and signs in with its number', async ({
  page,
  control,
  codeOf,
}) => {
  const buyer = { page, control, codeOf };
  await chooseNewLine(page, 'SIM card');
  await takeNewNumber(page);
  await sayWhoBuys(buyer);
  await haveItDelivered(page);
  await payWithApple(page);
  await expect(heading(page, 'Your order is placed')).toBeVisible();
  const number = await readNumber(page);
  await press(page, 'See the order');
  await expect(heading(page, 'On their way')).toBeVisible();
  await press(page, 'Details');
  // They will sign in with it.
  await expect(page.getByText(number)).toBeVisible();
  await control('clock', { forward: 2 * 24 * 60 * 60 + 60 });
  await page.getByRole('navigation').getByRole('button', { name: 'Home' }).click();
  await signInWith(buyer, number);
});

test('a visitor whose number is bought by somebody else meanwhile chooses another one', async ({
  page,
  sandbox,
  control,
  codeOf,
  received,
}) => {
  await chooseNewLine(page, 'SIM card');
  await takeNewNumber(page);
  await sayWhoBuys({ page, control, codeOf });
  await haveItDelivered(page);
  await expect(page.getByRole('button', { name: 'Apple Pay' })).toBeVisible();

  const reserved = (await received('/resource')).findLast(({ method }) => method === 'POST');
  await control('clock', { forward: 16 * 60 });
  await control('faults', { path: '/resource', body: { content: [reserved?.body] }, times: 1 });
  const quick = await startTestClient(sandbox);
  const cart = await openCart(quick, [item(NEW_LINE, 'BND1000001')]);
  const buyer = { msisdn: '966551234571', id: '1055555559', birthDate: '1988-04' };
  await answerSteps(quick, cart, buyer);
  await cart.pay('APPLEPAY', { appleTransactionId: '1' });

  await payWithApple(page);
  await expect(page.getByText(/Somebody else was quicker to buy your number/)).toBeVisible();
  await takeNewNumber(page);
  await payWithApple(page);
  await expect(heading(page, 'Your order is placed')).toBeVisible();
});

test('a visitor with one phone gets an eSIM and signs in with its number', async ({
  page,
  control,
  codeOf,
}) => {
  const buyer = { page, control, codeOf };
  await chooseNewLine(page, 'eSIM');
  await takeNewNumber(page);
  await sayWhoBuys(buyer);
  await getESim(buyer);
  const number = await readNumber(page);

  // Whoever closes the app now finds the code again, until they have gone on.
  await page.reload();
  await install(page);
  await press(page, 'Continue');
  await expect(page.getByText(/sign in with its number/)).toBeVisible();
  await page.reload();
  await signInWith(buyer, number);
});

test('a member of an account finds an eSIM again until they have seen its code', async ({
  page,
  control,
  remember,
}) => {
  await remember(MEMBER);
  await page.reload();
  await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).click();
  await page.getByRole('tab', { name: 'SIM and eSIM' }).click();
  await chooseKindOfSim(page, 'eSIM', 'Buy now');
  await takeNewNumber(page);
  await sayIdentity(page);
  await payForESim({ page, control });
  // They have a line to go on with.
  await expect(openTab(page)).toHaveText('Home');

  await page.reload();
  await awaitESim(page);
  await expect(page.getByText(/profile/)).toHaveCount(0);
  await press(page, 'Continue');
  await expect(openTab(page)).toHaveText('Home');

  await page.reload();
  await awaitESim(page);
  await install(page);
  // Who has closed the app to type the code in elsewhere finds it once more, without waiting.
  await page.reload();
  await press(page, 'Continue');
  await expect(openTab(page)).toHaveText('Home');
  await expect.poll(() => page.evaluate(() => localStorage['secure:paidESim'])).toBeUndefined();
});

test('a visitor who takes a SIM card after all is kept waiting for no eSIM', async ({
  page,
  control,
  codeOf,
  received,
}) => {
  await chooseNewLine(page, 'eSIM', 'Add to basket');
  await closeRecommended(page);
  await press(page, 'Back');
  await openBasket(page);
  await press(page, 'Go to checkout');
  await takeNewNumber(page);
  await sayWhoBuys({ page, control, codeOf });
  await fillIn(page, NATIONAL_ADDRESS);
  await press(page, 'Continue');
  await expect(page.getByRole('button', { name: 'Start' })).toBeVisible();
  for (const button of ['Back', 'Back', 'Close', 'Back', 'Another one', 'Back', 'Close'])
    await press(page, button);
  await page.getByRole('tab', { name: 'SIM and eSIM' }).click();
  await chooseKindOfSim(page, 'SIM card', 'Add to basket');
  await closeRecommended(page);
  await press(page, 'Back');
  await openBasket(page);
  await page.getByRole('group', { name: /eSIM/ }).getByRole('button', { name: 'Remove' }).click();
  await expect(page.getByRole('group', { name: /eSIM/ })).toHaveCount(0);
  await press(page, 'Go to checkout');
  await takeNewNumber(page);
  await haveItDelivered(page);
  await payWithApple(page);
  await expect(heading(page, 'Your order is placed')).toBeVisible();

  // An order is kept as long as nobody has looked whether it brings an eSIM.
  const ordered = (await received('/submit')).at(-1)?.body as { shoppingCartId: string };
  await page.evaluate((id) => (localStorage['secure:paidESim'] = id), ordered.shoppingCartId);
  await page.reload();
  await expect.poll(() => page.evaluate(() => localStorage['secure:paidESim'])).toBeUndefined();
  await expect(page.getByText(/sign in with its number/)).toBeVisible();
  await expect(heading(page, 'Your order is placed')).toHaveCount(0);
});

test('a visitor brings a number along to an eSIM and signs in with it', async ({
  page,
  control,
  codeOf,
}) => {
  const buyer = { page, control, codeOf };
  await chooseNewLine(page, 'eSIM');
  await press(page, 'The number you have');
  await press(page, OLD.operator);
  await fillIn(page, { 'Mobile number': OLD.typed });
  await press(page, 'Continue');
  await codeField(page).fill(await codeOf(OLD.msisdn));
  await expect(heading(page, 'Your identity')).toBeVisible();
  await fillIn(page, { 'Mobile number': OLD.typed });
  await expect(page.getByText(/can’t be reached until it works on the new SIM/)).toBeVisible();
  await sayWhoBuys(buyer);
  await getESim(buyer);
  await press(page, 'Continue');
  await signInWith(buyer, '966 561 234 567');
});

test('a visitor buys two lines and a plan, which goes along into an account of its own', async ({
  page,
  control,
  codeOf,
}) => {
  const buyer = { page, control, codeOf };
  await chooseNewLine(page, 'eSIM', 'Add to basket');
  await closeRecommended(page);
  await press(page, 'Back');
  await page.getByRole('tab', { name: 'Plans' }).click();
  await press(page, 'Add to basket');
  await closeRecommended(page);
  await openBasket(page);
  await page
    .getByRole('group', { name: 'New line with Smart 30' })
    .getByRole('button', { name: 'One more' })
    .click();
  await press(page, 'Go to checkout');
  const withoutNumber = page.getByRole('button', { name: /^Choose a number/ });
  for (const left of [2, 1]) {
    await expect(withoutNumber).toHaveCount(left);
    await withoutNumber.first().click();
    await takeNewNumber(page);
  }
  await sayWhoBuys(buyer);
  await payForESim(buyer);
  await awaitESim(page);
  const toInstall = page.getByRole('button', { name: /^Install/ });
  await expect(toInstall).toHaveCount(2);
  const buttons = await toInstall.allInnerTexts();
  for (const button of buttons) await install(page, button);
  const [first = '', second = ''] = buttons.map((name) => name.replace('Install ', ''));
  await press(page, 'Continue');

  await changeTo(buyer, ['966 551 234 570', first], 'Start a new account');
  await expect(page.getByRole('button', { name: /^Text messages.*500 SMS/ })).toBeVisible();
  await changeTo(buyer, [first, second], 'Add to this account');
});

test('a visitor gets an eSIM for the line that they prove to be theirs, and for no other', async ({
  page,
  control,
  codeOf,
}) => {
  const buyer = { page, control, codeOf };
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  await buy(page, SIM_TO_ESIM);
  await expect(page.getByText(/^The line that gets the new SIM/)).toBeVisible();
  await fillIn(page, {
    'ID or iqama number': HUDA.id,
    'Hijri month': '5',
    'Hijri year': '1395',
    'Mobile number': NOURAS_NUMBER,
  });
  await press(page, 'Verify');
  await expect(page.getByText(/mobile number isn’t registered to it/)).toBeVisible();
  await sayWhoBuys(buyer, HUDA);
  await payForESim(buyer, HUDA, {});
  await awaitESim(page);
  await install(page);
});

for (const isSecond of [true, false])
  test(`a visitor who buys two SIMs and a phone hears of each in the ${isSecond ? 'second' : 'first'} checkout`, async ({
    page,
    sandbox,
    control,
    remember,
  }) => {
    await control('flags', { 'enable-tvr-4930-checkout-redesign': isSecond });
    const visitor = await startTestClient(sandbox);
    const lines = [item(NEW_LINE, 'BND1000001'), item(NEW_LINE, 'BND1000003')];
    const cart = await openCart(visitor, [item('SRV1110210010'), ...lines]);
    const buyer = { msisdn: '966551234571', id: '1055555559', birthDate: '1988-04' };
    const [, numberOfESim = ''] = await answerSteps(visitor, cart, buyer);
    await cart.pay('DELIVERY');
    const { id = '', productOrder } = await cart.read();

    await remember(buyer.msisdn);
    await page.addInitScript((cartId) => (localStorage['secure:paidESim'] = cartId), id);
    await page.reload();
    await expect(page.getByText(/Your order is placed\. We are (still )?checking/)).toBeVisible();
    await control('clock', { forward: 60 });
    await control('faults', { path: productOrder?.id, status: 500, times: 1 });
    await page.clock.runFor(18_000);
    if (!isSecond) await press(page, 'Get my eSIM');
    // However long the eSIM takes, the number of the SIM card can be signed in with.
    await expect(
      page.getByRole('button', { name: isSecond ? 'Back' : 'To my lines', exact: true }),
    ).toBeVisible();
    await press(page, isSecond ? 'Try again' : 'Get my eSIM');
    await page.clock.runFor(18_000);
    await expect(page.getByText(/on its way to you\. You pay when it arrives/)).toBeVisible();
    await expect(page.getByText(productOrder?.id ?? '')).toBeVisible();
    const number = new RegExp(numberOfESim.replaceAll(/(...)(?=.)/g, '$1\\s'));
    await expect(
      isSecond
        ? page.getByRole('button', { name: number })
        : // Above its code, among what is known of the line, and in the invoice.
          page.getByText(number),
    ).toHaveCount(isSecond ? 1 : 3);
  });
