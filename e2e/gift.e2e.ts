/*
 * Follows a gift from the shop to the payment, with failures, double clicks and a step back on the
 * way. The first test sends an add-on to a number that can receive it, after one that cannot, and
 * then counts the carts that were really asked for. The second returns from the payment and
 * expects the words as they were typed. `giveTo` enters the number for both.
 */
import type { Page } from '@playwright/test';
import { ADMIN, CARTS, holdAnswers, openAddOns, press } from './steps';
import { expect, test } from './test';

const FRIEND = '0500000021';
const STRANGER = '0500000099';

/**
 * Requests may have come without a body, so an absent one simply counts as no gift.
 */
const isGift = (cart: unknown) => (cart as { type?: string } | undefined)?.type === 'gift';

async function giveTo(page: Page, number: string) {
  await page.getByRole('textbox', { name: 'Mobile number' }).click();
  // The first field opens a dialog that holds another of the same name, so the search is narrowed
  // to the dialog before the number is typed.
  const field = page.getByRole('dialog').getByRole('textbox', { name: 'Mobile number' });
  await field.fill(number);
  await field.press('Enter');
}

test('a gift is wrapped for a friend and paid, once', async ({
  page,
  remember,
  received,
  control,
}) => {
  await remember(ADMIN);
  await openAddOns(page);
  await page.getByRole('button', { name: 'Buy: Extra 5 GB' }).first().click();
  await page.getByRole('button', { name: 'Send as a gift' }).last().click();
  await expect(page.getByRole('img', { name: '28.75 SAR' })).toBeVisible();
  await giveTo(page, STRANGER);
  await expect(page.getByText(/isn’t with Tavro/)).toBeVisible();
  await press(page, 'Choose somebody else');
  // The same number as `FRIEND` in its international form: the leading 0 gives way to 966. The
  // fault strikes once, so trying again succeeds.
  await control('faults', { path: 'products/966500000021', status: 500, times: 1 });
  await giveTo(page, FRIEND);
  await expect(page.getByText(/^We couldn’t check whether/)).toBeVisible();
  await press(page, 'Try again');
  await press(page, 'Wrap the gift');
  await expect(page.getByText(/^For: 966\s500\s000\s021$/)).toBeVisible();

  const next = page.getByRole('button', { name: 'Go to payment' });
  await expect(next).toBeDisabled();
  const usual = page.getByRole('switch', { name: 'Our usual box, without words' });
  await usual.click();
  await expect(next).toBeEnabled();
  await page.getByRole('radio', { name: 'Orange', exact: true }).click();
  // Choosing a colour turns the usual box off again, and the gift then gets words of its own.
  await expect(usual).not.toBeChecked();
  await page.getByRole('textbox', { name: 'Your words' }).fill('Well done');
  await control('faults', { method: 'POST', path: CARTS, status: 500, times: 1 });
  await next.click();
  await press(page, 'Try again');
  await press(page, 'Wrap the gift');
  // The second click of the pair must not make another cart.
  await next.dblclick();

  await press(page, 'Account balance');
  await page.getByRole('button', { name: /^Pay SAR/ }).dblclick();
  await expect(page.getByRole('heading', { name: 'Your order is placed' })).toBeVisible();
  // The shop opens on a plan that is put together, whose price comes from a cart of its own.
  const carts = (await received(CARTS)).filter(({ body }) => isGift(body));
  // The 500 is the planned failure and the 201 its retry. A third entry would mean that the double
  // click had been taken twice.
  expect(carts.map(({ status }) => status)).toEqual([500, 201]);
  // The words were typed before the failure, so finding them in the second cart shows that they
  // outlived it.
  expect(JSON.stringify(carts[1])).toContain('Well done');
});

test('whoever comes back from the payment finds the gift as it was', async ({
  page,
  remember,
  control,
}) => {
  await control('flags', { 'enable-tvr-4930-checkout-redesign': false });
  await remember(ADMIN);
  await openAddOns(page);
  await page.getByRole('button', { name: 'Buy: Extra 5 GB' }).first().click();
  await page.getByRole('button', { name: 'Send as a gift' }).last().click();
  await giveTo(page, FRIEND);
  await press(page, 'Wrap the gift');
  const words = page.getByRole('textbox', { name: 'Your words' });
  await words.fill('Well done');
  // Holding the cart's answer keeps the page in its waiting state long enough to look at it. The
  // release comes after both checks.
  const answer = await holdAnswers(page, CARTS);
  await press(page, 'Go to payment');
  await expect(page.getByRole('progressbar')).toBeVisible();
  // What is chosen now would be missing from the gift.
  await expect(page.getByRole('radio', { name: 'Orange', exact: true })).toBeHidden();
  answer();
  await expect(page.getByRole('heading', { name: 'Payment', exact: true })).toBeVisible();
  await press(page, 'Back');
  await expect(words).toHaveValue('Well done');
});
