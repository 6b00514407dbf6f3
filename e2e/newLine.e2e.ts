import type { Page } from '@playwright/test';
import {
  codeField,
  fillIn,
  NATIONAL_ADDRESS,
  payWithApple,
  press,
  searchMapFor,
  takeNewNumber,
} from './steps';
import { expect, test } from './test';

const ID_NUMBER = '1055555558';
/** With another operator, as the buyer's phone is at first. */
const CONTACT = { typed: '0551234570', msisdn: '966551234570' };
const OLD = { typed: '0561234567', msisdn: '966561234567', operator: 'Najd Mobile' };

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

interface Buyer {
  page: Page;
  control: (path: string, body: object) => Promise<void>;
  /** Reads a text message on the phone that it was sent to. */
  codeOf: (msisdn: string) => Promise<string>;
}

async function chooseNewLine(page: Page, kindOfSim: string) {
  await press(page, 'Get a new SIM');
  await page
    .getByRole('button', { name: /^New line with Smart 30/ })
    .first()
    .click();
  await page.getByRole('radio', { name: kindOfSim, exact: true }).click();
  await press(page, 'Buy now');
}

async function sayWhoBuys({ page, codeOf }: Buyer) {
  await fillIn(page, {
    'ID or iqama number': ID_NUMBER,
    'Hijri month': '8',
    'Hijri year': '1408',
    'Mobile number': CONTACT.typed,
  });
  await press(page, 'Verify');
  await codeField(page).fill(await codeOf(CONTACT.msisdn));
}

async function seeCode(page: Page) {
  await expect(heading(page, 'Your eSIM is on its way')).toBeVisible();
  await page.clock.runFor(18_000);
  await expect(heading(page, 'Your eSIM is waiting for you')).toBeVisible();
  // Who went on now would never see the code that they have paid.
  await expect(page.getByRole('button', { name: 'Continue' })).toHaveCount(0);
  await press(page, 'Install the eSIM');
  await expect(page.getByRole('img', { name: 'Activation code of your eSIM' })).toBeVisible();
  await press(page, 'Back');
}

/** Up to the code that the phone takes the eSIM from. */
async function getESim({ page, control }: Buyer) {
  await fillIn(page, NATIONAL_ADDRESS);
  await press(page, 'Continue');
  await press(page, 'Start');
  await expect(page.getByText('Time left')).toBeVisible();
  await control('approvals', { idNumber: ID_NUMBER, isGiven: true });
  await press(page, 'Continue');
  await payWithApple(page);
  await expect(heading(page, 'Your eSIM is on its way')).toBeVisible();
  await control('clock', { forward: 60 });
  await seeCode(page);
}

/** The number as the page of the order names it. */
const readNumber = async (page: Page) =>
  (await page.getByText(/^966\s5\d\d\s\d{3}\s\d{3}$/).innerText()).replaceAll(/\s/g, ' ');

/** From the guest's home, which says what to do, to that of the new line. */
async function signInWith({ page, codeOf }: Buyer, number: string) {
  await expect(page.getByText(/sign in with its number/)).toBeVisible();
  await page
    .getByRole('button', { name: /^966 551 234 570/ })
    .first()
    .click();
  await press(page, 'Sign out');
  await press(page, 'Sign in');
  const msisdn = number.replaceAll(/\D/g, '');
  await page.getByRole('textbox', { name: 'Mobile number' }).fill(msisdn.replace(/^966/, '0'));
  await press(page, 'Continue');
  await codeField(page).fill(await codeOf(msisdn));
  await press(page, 'Add to this account');
  await press(page, 'Start');
  await expect(page.getByRole('button', { name: number }).first()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Balance: SAR 0' })).toBeVisible();
}

// Each is as long as several of the others.
test.describe.configure({ timeout: 240_000 });

test.beforeEach(async ({ page }) => {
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
  await press(page, 'Riyadh');
  await searchMapFor(page, 'Olaya Street');
  await press(page, 'Deliver here');
  await fillIn(page, { 'Name of who receives it': 'Sami' });
  await press(page, 'Confirm delivery');
  await payWithApple(page);
  await expect(heading(page, 'Your order is placed')).toBeVisible();
  const number = await readNumber(page);
  await press(page, 'See the order');
  await expect(heading(page, 'On their way')).toBeVisible();
  await control('clock', { forward: 2 * 24 * 60 * 60 + 60 });
  await page.getByRole('navigation').getByRole('button', { name: 'Home' }).click();
  await signInWith(buyer, number);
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
  await seeCode(page);
  await press(page, 'Continue');
  await expect(page.getByText(/sign in with its number/)).toBeVisible();
  await page.reload();
  await signInWith(buyer, number);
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
