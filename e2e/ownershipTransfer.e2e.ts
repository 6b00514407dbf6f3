/*
 * Hands a line from one user to another, from the offer through acceptance or refusal to the
 * purchase of a plan. The first test plays both sides in one browser: the owner makes the offer,
 * then the stored session is exchanged for the next owner's and she accepts. The second starts
 * from offers that exist already, one of which has ended. Both finish by loading the offers again,
 * to see which are still listed.
 */
import type { Page } from '@playwright/test';
import { rememberedSession } from '../sandbox/signIn';
import { ADMIN, type Navigation, offered, payWithApple, press, searchMapFor } from './steps';
import { expect, test } from './test';

/** Rakan and Maha have offered their lines to her; hers is too late to take. */
const HUDA = { msisdn: '966500000010', idNumber: '1089012345' };

/**
 * Exact, because a plain string would also match any heading that merely contains it.
 */
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const offer = (page: Page, number: string) => page.getByRole('group', { name: number });
const field = (page: Page, name: string) => page.getByRole('textbox', { name });

async function findOffers(page: Page) {
  await page.goto('/transfer-ownership.html');
  await field(page, 'Your ID number').fill(HUDA.idNumber);
  await press(page, 'Continue');
}

/**
 * The caller decides how a request fails; this function only picks the moment. Needs the owner's
 * session to be in place.
 */
async function offerLine(page: Page, failOnce: (path: string) => Promise<void>) {
  await page.goto('/manage-account.html');
  await page
    .getByRole('group', { name: 'Noura' })
    .getByRole('button', { name: 'More options' })
    .click();
  await page.getByRole('button', { name: /^Transfer of ownership/ }).click();
  await press(page, 'Continue');
  await field(page, 'New owner’s ID number').fill(HUDA.idNumber);
  await field(page, 'New owner’s mobile number').fill('0500000010');
  // Set right before the press, so that the single failure meets this request and the next attempt
  // gets through.
  await failOnce('/validate');
  await press(page, 'Continue');
  await press(page, 'Try again');
  await press(page, 'Continue');
  // What was typed is still there.
  await expect(field(page, 'New owner’s ID number')).toHaveValue(HUDA.idNumber);
  await press(page, 'Continue');
  // The local form of 966 500 000 001, the line being offered, which can't be its own contact
  // number. The next value differs in the last digit and is accepted.
  await field(page, 'Another mobile number').fill('0500000001');
  await expect(page.getByText(/^That is this line’s own number/)).toBeVisible();
  await field(page, 'Another mobile number').fill('0500000002');
  await press(page, 'Continue');
  await page.getByRole('radio', { name: /Faisal/ }).click();
  await press(page, 'Continue');
  await press(page, 'Offer the line');
  await expect(heading(page, 'The line is offered')).toBeVisible();
}

/**
 * Starts at the identity step, with the month field on the screen, and goes through address and
 * recipient to the payment.
 */
async function checkOut(page: Page) {
  await field(page, 'Month').fill('5');
  await field(page, 'Year').fill('1395');
  await press(page, 'Verify');
  await press(page, 'Riyadh');
  await searchMapFor(page, 'Olaya Street');
  await press(page, 'Deliver here');
  await field(page, 'Name of who receives it').fill('Huda');
  await press(page, 'Confirm delivery');
  await payWithApple(page);
}

test('a line goes from its owner to the next, who buys a plan for it', async ({
  page,
  remember,
  sandbox,
  control,
}) => {
  await remember(ADMIN);
  await offerLine(page, (path) => control('faults', { path, status: 500, times: 1 }));

  const session = await rememberedSession(sandbox.address, HUDA.msisdn);
  // Storage belongs to the site that is open, so this comes after the pages of the first user.
  // findOffers then loads the page anew, which lets it start with Huda's session.
  await page.evaluate((record) => (localStorage['secure:sessionData'] = record), session);
  await findOffers(page);
  await offer(page, '966 500 000 001').getByRole('button', { name: 'Accept' }).click();
  await press(page, 'Choose a plan');
  await press(page, 'Smart 30 · SAR 109.25');
  await press(page, 'Continue');
  // Nothing lies between the plan and the identity: the line keeps its number.
  await expect(field(page, 'Month')).toBeVisible();
  // Back and forth once: the plan has to be still chosen, and the identity step has to come again,
  // for checkOut to begin.
  await press(page, 'Back');
  await press(page, 'Continue');
  await checkOut(page);
  await expect(heading(page, 'The line is yours')).toBeVisible();

  await findOffers(page);
  // The offer that stays is awaited first. A count of 0 would also hold for a list that has not
  // loaded yet.
  await expect(offer(page, '966 500 000 041')).toBeVisible();
  await expect(offer(page, '966 500 000 001')).toHaveCount(0);
});

test('a line is declined, and another is accepted too late', async ({ page, remember }) => {
  await remember(HUDA.msisdn);
  await findOffers(page);
  await offer(page, '966 500 000 042').getByRole('button', { name: 'Accept' }).click();
  await expect(page.getByRole('alert')).toContainText('This offer has ended.');
  await press(page, 'Go back');

  await offer(page, '966 500 000 041').getByRole('button', { name: 'Decline' }).click();
  // Pressed twice in quick succession: the second press must not disturb the result of the first.
  await page.getByRole('dialog').getByRole('button', { name: 'Decline' }).dblclick();
  await expect(heading(page, 'You declined')).toBeVisible();
  await press(page, 'Close');
  await expect(page.getByRole('navigation')).toBeVisible();

  const navigation = await offered<Navigation>(page, 'navigation');
  // Goes to the screen inside the running app, without a page load that would clear its state. The
  // empty field shows that the ID number typed before was not kept.
  await navigation.evaluate(({ navigate }) =>
    navigate('App', { screen: 'TransferOwnershipActivation' }),
  );
  await expect(field(page, 'Your ID number')).toHaveValue('');
  await findOffers(page);
  // Accepting it failed, but it is listed still; the declined one alone is gone.
  await expect(offer(page, '966 500 000 042')).toBeVisible();
  await expect(offer(page, '966 500 000 041')).toHaveCount(0);
});
