/*
 * Walks buyers through the checkout in a browser and checks what they must prove before the
 * payment: a mobile number by a code, an identity by a document, or both. The `control` fixture
 * bends flags and answers of the back end, `codeOf` reads the code sent to a number, and
 * `received` gives the requests the back end got, so a test can check what was really sent.
 * Visitors start from the page with its sign-in button, known customers are remembered before the
 * page opens. One test is run for two checkouts, which differ in the way to the code entry.
 */
import type { Page } from '@playwright/test';
import {
  ADMIN,
  buy,
  codeField,
  notice,
  payWithApple,
  press,
  proveNumber,
  takeNewNumber,
} from './steps';
import { expect, test } from './test';

const PLAN = 'SRV1110002005';
const NEW_LINE = 'SRV1110010010';
const NEW_SIM = 'SRV1110010020';
const TOO_YOUNG = '1000000037';
const HUDA = '1089012345';
const NOURA = '1023456789';
/** Nobody's. */
const CONTACT = '966512345678';

/**
 * The exact name keeps out headings that merely contain the word.
 */
const payment = (page: Page) => page.getByRole('heading', { name: 'Payment', exact: true });

/**
 * Fills the fields one after another; the keys are the labels to look for, the values what is
 * typed.
 */
const tellIdentity = async (page: Page, texts: Record<string, string>) => {
  for (const [name, text] of Object.entries(texts))
    await page.getByRole('textbox', { name }).fill(text);
};

test('a visitor proves a number and an identity on the way to the payment', async ({
  page,
  control,
  codeOf,
  received,
}) => {
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  await buy(page, PLAN);
  await page.getByRole('textbox', { name: 'Mobile number' }).fill('٠٥٠٠٠٠٠٠٠١');
  await press(page, 'Continue');
  await expect(codeField(page)).toBeVisible();
  const code = await codeOf(ADMIN);
  // Whatever the real code is, this one is wrong: 2222 if it is 1111, else 1111.
  await codeField(page).fill(code === '1111' ? '2222' : '1111');
  await expect(notice(page, '2 attempts left')).toBeVisible();

  // A plan alone asks for no identity.
  const step = { required: true, completed: false, availableOptions: [] };
  // Has to be in place before the right code is filled in, as it changes the next answer from that
  // path and no later one. The answer then lists two steps, the identity and the payment.
  await control('faults', {
    path: 'checkout/validate',
    times: 1,
    body: ['identity_id_validation', 'payment'].map((id) => ({ id, ...step })),
  });
  await codeField(page).fill(code);
  const idNumber = page.getByRole('textbox', { name: 'ID or iqama number' });
  // The birth date is the same for this ID and for the one accepted below, so the refusal hangs on
  // the ID and not on what is typed beside it.
  await idNumber.fill(TOO_YOUNG);
  await page.getByRole('textbox', { name: 'Month' }).fill('٨');
  await page.getByRole('textbox', { name: 'Year' }).fill('1408');
  await press(page, 'Verify');
  await expect(notice(page, 'You need to be older to buy a line.')).toBeVisible();

  // Reads 1023456789 in western digits. Month and year aren't typed again, so they must have
  // outlived the refusal to reach the second request.
  await idNumber.fill('١٠٢٣٤٥٦٧٨٩');
  await press(page, 'Verify');
  await expect(payment(page)).toBeVisible();
  // The first request is the refused one, so the second is taken. Its month was typed as a single
  // Arabic digit and has to arrive as 08.
  const [, accepted] = await received('/checkout/user/validate');
  expect(accepted?.body).toMatchObject({ user: { id: '1023456789', birthDate: '1408-08' } });
});

test('a visitor who goes back and proves another number buys for that one', async ({
  page,
  codeOf,
}) => {
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  await buy(page, PLAN);
  await proveNumber(page, ADMIN, codeOf);
  await expect(payment(page)).toBeVisible();
  await press(page, 'Back');
  await proveNumber(page, '966500000010', codeOf);
  await payWithApple(page);
  await expect(page.getByRole('heading', { name: 'Your order is placed' })).toBeVisible();
  // The anchors allow nothing beside the number, and it has to be the second one proved, not
  // ADMIN.
  await expect(page.getByText(/^966\s500\s000\s010$/)).toBeVisible();
});

test('the first checkout takes a birth date from the wheels, in the calendar of the document', async ({
  page,
  remember,
  control,
  received,
}) => {
  // Set before the page is opened, so that it starts with both turned off.
  await control('flags', {
    'enabled-tvr-4729-datepicker_only_inputs': false,
    'enabled-tvr-2637-birthdate_removing_day_input': false,
  });
  await remember(ADMIN);
  await page.goto('/');
  await expect(page.getByRole('navigation')).toBeVisible();
  const step = { required: true, completed: false, availableOptions: [] };
  const body = ['identity_id_validation', 'payment'].map((id) => ({ id, ...step }));
  await control('faults', { path: 'checkout/validate', times: 1, body });
  await buy(page, PLAN, 'CheckoutStack');
  await page.getByRole('textbox', { name: 'ID or iqama number' }).fill('1023456789');
  await page.getByRole('textbox', { name: 'Date of birth' }).click();
  const wheels = page.getByRole('dialog', { name: 'Date of birth' });
  // Comes before the entries, since Sha’ban is a month of the Hijri calendar and wouldn't be found
  // in the other.
  await wheels.getByRole('switch', { name: 'Hijri date' }).click();
  // Year, month and day in turn. Sha’ban is the eighth month, hence 1408-08-28 in the request
  // below.
  for (const entry of ['1408', 'Sha’ban', '28'])
    await wheels.getByRole('radio', { name: entry, exact: true }).click();
  await press(page, 'Done');
  await press(page, 'Continue');
  await expect(payment(page)).toBeVisible();
  const [accepted] = await received('/checkout/user/validate');
  expect(accepted?.body).toMatchObject({ user: { birthDate: '1408-08-28' } });
});

const RESIDENT = { 'ID or iqama number': '2987654321', Month: '8', Year: '1990' };
const CONTACT_FIELD = { 'Mobile number': CONTACT };

/**
 * The keys are handed to `buy` as the checkout to use; the functions lead from there to the code
 * entry. The first tells identity and contact number on two pages, the second in one form.
 */
const waysToAnIdentity = {
  CheckoutStack: async (page: Page) => {
    await press(page, 'New number');
    await page
      .getByRole('button', { name: /^9665\d{8}, Free$/ })
      .first()
      .click();
    await press(page, 'Choose this number');
    await press(page, 'Continue');
    await tellIdentity(page, RESIDENT);
    await press(page, 'Continue');
    await tellIdentity(page, CONTACT_FIELD);
    await press(page, 'Continue');
  },
  CheckoutV2Stack: async (page: Page) => {
    await takeNewNumber(page);
    await tellIdentity(page, { ...RESIDENT, ...CONTACT_FIELD });
    await press(page, 'Verify');
  },
};

for (const [checkout, tellWhoBuys] of Object.entries(waysToAnIdentity))
  test(`a visitor who buys a line proves the number given with the identity, in the ${checkout}`, async ({
    page,
    codeOf,
    received,
  }) => {
    await page.goto('/');
    await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
    await buy(page, NEW_LINE, checkout);
    await tellWhoBuys(page);
    await expect(codeField(page)).toBeVisible();
    // The code goes to the contact number that was typed, not to the new line being bought.
    await codeField(page).fill(await codeOf(CONTACT));
    await expect(payment(page)).toBeVisible();
    const [signIn] = await received('/users/authenticate');
    expect(signIn).toMatchObject({ status: 200, body: { msisdn: CONTACT } });
  });

test('another SIM card goes only to whom the line is registered', async ({
  page,
  remember,
  codeOf,
}) => {
  await remember(ADMIN);
  await page.goto('/');
  await expect(page.getByRole('navigation')).toBeVisible();
  await buy(page, NEW_SIM);
  const idNumber = page.getByRole('textbox', { name: 'ID or iqama number' });
  const refusal = page.getByText(
    /^We can’t find this ID, or the mobile number isn’t registered to it/,
  );
  await idNumber.fill(HUDA);
  await press(page, 'Continue');
  await expect(refusal).toBeVisible();
  await idNumber.fill(NOURA);
  // The refusal has to go as soon as the ID is changed, before anything is sent again.
  await expect(refusal).toBeHidden();
  await press(page, 'Continue');
  await expect(codeField(page)).toBeVisible();
  await codeField(page).fill(await codeOf(ADMIN));
  await press(page, 'Confirm');
  await expect(payment(page)).toBeVisible();
});
