/*
 * Buys SIMs and gives each a phone number, in two different flows: by a new number, a special one,
 * or one brought from another operator after a code. Both tests begin from a remembered session
 * and buy the SIMs before they choose. They then go back, change or give back a number, and end at
 * the identity field, which is reached once no SIM is left without one.
 */
import type { Page } from '@playwright/test';
import { ADMIN, buy, codeField, notice, press } from './steps';
import { expect, test } from './test';

const SIM = 'SRV1110010010';
const OWN_NUMBER = '966541234567';

const row = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/**
 * Anchored at both ends: twelve digits and nothing else, so a row with more text after the number
 * is not matched.
 */
const freeNumbers = (page: Page) => row(page, /^9665\d{8}$/);

/** Takes one of the free numbers that are shown, and gives it. */
async function take(page: Page, at = 0) {
  // Read before the click, while the row is sure to be there; the caller looks for this number
  // later.
  const number = (await freeNumbers(page).nth(at).textContent()) ?? '';
  await freeNumbers(page).nth(at).click();
  await press(page, 'Take it');
  return number;
}

test('of three SIMs each gets its number: a new one, a special one, one brought along', async ({
  page,
  remember,
  codeOf,
}) => {
  await remember(ADMIN);
  await page.goto('/');
  await expect(page.getByRole('navigation')).toBeVisible();
  await buy(page, [SIM, SIM, SIM]);

  await row(page, 'Choose a number').first().click();
  await row(page, 'A new number').click();
  const regular = await take(page);
  await expect(row(page, regular)).toBeVisible();

  await row(page, 'Choose a number').first().click();
  await row(page, 'A new number').click();
  await page.getByRole('radio', { name: 'Special' }).click();
  await page.getByRole('textbox').fill('٧٧');
  // Typed in Arabic digits, found in Latin ones. The wait also keeps the click below from landing
  // on a row of the unfiltered list.
  await expect(freeNumbers(page).first()).toHaveText(/77/);
  await freeNumbers(page).first().click();
  await expect(page.getByRole('dialog').getByText('575 SAR')).toBeVisible();
  await press(page, 'Take it');

  // No first() this time: a click fails when several rows match, so this also proves that one SIM
  // alone is left.
  await row(page, 'Choose a number').click();
  await row(page, 'The number you have').click();
  await row(page, 'Najd Mobile').click();
  // OWN_NUMBER in its local form: 966541234567 with 966 replaced by 0. It is typed once and
  // outlasts the change of operator.
  await page.getByRole('textbox').fill('0541234567');
  await press(page, 'Continue');
  await press(page, 'Choose another operator');
  await row(page, 'Rabt').click();
  await press(page, 'Continue');
  await expect(codeField(page)).toBeVisible();
  await codeField(page).fill(await codeOf(OWN_NUMBER));
  const idNumber = page.getByRole('textbox', { name: 'ID or iqama number' });
  await expect(idNumber).toBeVisible();

  // Back, for another one.
  await press(page, 'Back');
  await expect(row(page, OWN_NUMBER)).toBeVisible();
  // One number is exchanged while the one brought along has to stay, so both are looked for
  // afterwards.
  await row(page, regular).click();
  await press(page, 'Another one');
  const other = await take(page, 2);
  await expect(idNumber).toBeVisible();
  await press(page, 'Back');
  await expect(row(page, other)).toBeVisible();
  await expect(notice(page, regular)).toBeHidden();
  await expect(row(page, OWN_NUMBER)).toBeVisible();
  await press(page, 'Continue');
  await expect(idNumber).toBeVisible();
});

test('in the first checkout numbers are given back and changed before the step is done', async ({
  page,
  remember,
  control,
  codeOf,
}) => {
  await remember(ADMIN);
  await page.goto('/');
  await expect(page.getByRole('navigation')).toBeVisible();
  await buy(page, [SIM, SIM], 'CheckoutStack');

  const takeFirst = async () => {
    await row(page, 'New number').first().click();
    await row(page, /^9665\d{8}, Free$/)
      .first()
      .click();
    await press(page, 'Choose this number');
  };
  // The first attempt to take a number is refused and the second goes through. Of two SIMs one is
  // then left, hence the count of 1 below.
  await control('faults', { method: 'POST', path: '/resource', status: 409, times: 1 });
  await takeFirst();
  await press(page, 'Try again');
  await takeFirst();
  await expect(row(page, 'New number')).toHaveCount(1);

  await row(page, 'Keep my number').click();
  await row(page, 'Rabt').click();
  const field = page.getByRole('textbox', { name: 'Rabt' });
  // Plus sign, spaces and hyphen are left in on purpose: the digits come to 966540000002, and the
  // answer about an open order shows that the number was still understood.
  await field.fill('+966 54-000 0002');
  await press(page, 'Check the number');
  await expect(page.getByText(/There is an open order for this number/)).toBeVisible();
  await field.fill(OWN_NUMBER);
  // Set after the first check, so that it meets the check of OWN_NUMBER. The same number then
  // passes at the next press, without being typed again.
  await control('faults', { path: 'customer/validate', status: 500, times: 1 });
  await press(page, 'Check the number');
  await expect(page.getByText(/Try again in a moment, or with another number/)).toBeVisible();
  await press(page, 'Check the number');
  await expect(codeField(page)).toBeVisible();
  await codeField(page).fill(await codeOf(OWN_NUMBER));
  await press(page, 'Confirm');
  await press(page, 'Bring this number');
  await expect(notice(page, 'New number')).toBeHidden();

  await press(page, `Choose another number than ${OWN_NUMBER}`);
  // Giving a number back leaves one SIM without any, and the step stays closed until takeFirst
  // fills the gap.
  await expect(row(page, 'Continue')).toBeDisabled();
  await takeFirst();
  await press(page, 'Continue');
  await expect(page.getByRole('textbox', { name: /ID/ })).toBeVisible();
});
