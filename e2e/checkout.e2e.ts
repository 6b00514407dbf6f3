/*
 * Takes baskets through the checkout, from an empty one to an order whose answer got lost. Before
 * each test the home page is up for a remembered customer, since the checkout is then entered from
 * within the running page. The orders that the server received are counted, because the page alone
 * can't tell one order from two.
 */
import type { Page } from '@playwright/test';
import { ADMIN, buy, CARTS, type Navigation, notice, offered, openTab, press } from './steps';
import { expect, test } from './test';

const PLAN = 'SRV1110002005';
/** Costs nothing. */
const BARRING = 'SRV1110006554';

const SUBMIT = '/checkout/submit';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test.beforeEach(async ({ page, remember }) => {
  await remember(ADMIN);
  await page.goto('/');
  await expect(page.getByRole('navigation')).toBeVisible();
});

// Runs the same two tests for both checkouts; the name in the title keeps the titles apart, which
// the runner demands within a file.
for (const checkout of ['CheckoutStack', 'CheckoutV2Stack']) {
  test(`${checkout}: without a basket it says so, and leads to the shop`, async ({ page }) => {
    const navigation = await offered<Navigation>(page, 'navigation');
    await navigation.evaluate(({ navigate }, name) => navigate(name, {}), checkout);
    await expect(notice(page, 'Your basket is empty')).toBeVisible();
    await press(page, 'To the shop');
    await expect(openTab(page)).toHaveText('Shop');
  });

  test(`${checkout}: what needs nothing is ordered at once, what costs something is paid first`, async ({
    page,
    received,
  }) => {
    await buy(page, PLAN, checkout);
    await expect(heading(page, 'Payment')).toBeVisible();
    await press(page, 'Back');
    await expect(heading(page, 'Payment')).toBeHidden();
    await expect(page.getByRole('navigation')).toBeVisible();

    await buy(page, BARRING, checkout);
    await expect(heading(page, 'Your order is placed')).toBeVisible();
    // The plan that was left at the payment was not ordered: the one submission is the barring's.
    expect(await received(SUBMIT)).toHaveLength(1);
    await press(page, 'To my lines');
    await expect(page.getByRole('navigation')).toBeVisible();
    await expect(heading(page, 'Your order is placed')).toBeHidden();
  });
}

test('a checkout that could not be checked goes on when it is tried again', async ({
  page,
  control,
}) => {
  await control('faults', { path: 'checkout/validate', status: 500, times: 1 });
  await buy(page, PLAN);
  // The help doesn't cost them the order.
  await press(page, 'Contact support');
  await expect(heading(page, 'Ask us')).toBeVisible();
  await press(page, 'Back');
  await press(page, 'Try again');
  await expect(heading(page, 'Payment')).toBeVisible();
});

test('an order whose answer was lost is found again, not placed twice', async ({
  page,
  control,
  received,
}) => {
  // Three faults, each used up by one request: the order's answer fails, and reading the basket
  // back fails twice. That leaves the page unable to tell what became of the order.
  await control('faults', { path: SUBMIT, status: 502, isCarriedOut: true, times: 1 });
  await control('faults', { method: 'GET', path: `${CARTS}/.+`, times: 1 });
  await control('faults', { method: 'GET', path: `${CARTS}/.+`, status: 502, times: 1 });
  await buy(page, BARRING);
  await expect(page.getByText(/We can’t tell yet whether your order went through/)).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).dblclick();
  await expect(heading(page, 'Your order is placed')).toBeVisible();
  // Trying again found the order by reading; a second submission would have been counted here.
  expect(await received(SUBMIT)).toHaveLength(1);
});
