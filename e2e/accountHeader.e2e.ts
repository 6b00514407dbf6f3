/*
 * Drives the header of the home page in a browser as ADMIN: switching the line in view, following
 * shortcuts, retrying a failed balance, taking a right away and signing out. Buttons are found by
 * the names a user reads, so the name on the account button doubles as proof of which line is in
 * view. Where a test needs a failure, it orders it through control before opening the page that
 * will meet it.
 */
import { type Page } from '@playwright/test';
import { ADMIN, notice, offered, type Navigation, press } from './steps';
import { expect, test } from './test';

const account = (page: Page, name: string) => page.getByRole('button', { name });
const balance = (page: Page, amount: string) =>
  page.getByRole('button', { name: `Balance: SAR ${amount}` });
test.beforeEach(async ({ remember }) => remember(ADMIN));

test('the account header changes the line in view', async ({ page }) => {
  await page.goto('/');
  await account(page, 'Noura').click();
  await press(page, 'Faisal');
  // Noura's button has to be gone before Faisal's is pressed, so that the next press opens the
  // header for the new line.
  await expect(account(page, 'Noura')).toHaveCount(0);
  await account(page, 'Faisal').click();
  await press(page, 'My account');
  await expect(account(page, 'My account')).toBeVisible();
  await expect(account(page, 'Faisal')).toHaveCount(0);
});

test('a shortcut opens its page', async ({ page }) => {
  await page.goto('/');
  await account(page, 'Noura').click();
  await press(page, 'Manage account');
  await expect(page.getByRole('heading', { name: 'Manage account' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Sign out' })).toHaveCount(0);
});

test('the one for a new SIM leads to the SIMs, wherever the shop was left', async ({ page }) => {
  await page.goto('/shop.html?dl_itemid=SRV1110002005');
  await expect(page.getByRole('button', { name: 'Buy now' })).toBeVisible();
  // Navigating through the app's own object keeps the page loaded, with the shop left on its
  // product. A goto would load everything anew and lose that state.
  const navigation = await offered<Navigation>(page, 'navigation');
  await navigation.evaluate(({ navigate }) => navigate('App', { screen: 'ReVidadStack' }));
  await account(page, 'Noura').click();
  await press(page, 'Buy a new SIM');
  await expect(page.getByRole('tab', { name: 'SIM and eSIM', selected: true })).toBeVisible();
  await expect(page.getByRole('button', { name: /^New line with Smart 30/ }).first()).toBeVisible();
});

test('a balance that could not be read is read again from its pop-up', async ({
  page,
  control,
}) => {
  // The path is a regular expression, hence the escaped question mark. With times at 1 the first
  // read of the wallet fails and shows as '-', and the one after 'Try again' gets through.
  await control('faults', { path: 'buckets\\?type=wallet', status: 500, times: 1 });
  await page.goto('/');
  await balance(page, '-').click();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('145.75')).toBeVisible();
  await page.getByRole('button', { name: 'With a payment card' }).click();
  await expect(page.getByRole('heading', { name: 'Recharge', exact: true })).toBeVisible();
});

test('an admin takes the balance from a line', async ({ page }) => {
  await page.goto('/');
  await balance(page, '145.75').click();
  await page.getByRole('button', { name: 'Manage balance' }).click();
  await page.getByRole('radio', { name: 'Faisal' }).click();
  const access = page.getByRole('switch', { name: 'Account balance' });
  await expect(access).toBeChecked();
  await access.click();
  await expect(
    notice(page, 'Your change is on its way. It takes effect in a few moments.'),
  ).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).last().click();
  await expect(access).not.toBeChecked();
});

test('logging out ends the session everywhere, for good', async ({ page, received }) => {
  await page.goto('/');
  await account(page, 'Noura').click();
  await press(page, 'Sign out');
  const welcome = page.getByRole('heading', { name: 'Welcome', level: 1 });
  await expect(welcome).toBeVisible();
  // The next person needn't wait for it.
  const findEnds = async () =>
    (await received(''))
      .flatMap(({ method, path }) =>
        method === 'DELETE' || path.includes('live-chat') ? [path] : [],
      )
      .sort();
  // The calls may still be under way when the welcome page shows, so they are polled for. Sorting
  // makes their order of arrival irrelevant, and toEqual accepts exactly these two, so a second
  // DELETE would fail.
  await expect
    .poll(findEnds)
    .toEqual([expect.stringMatching('users/session$'), '/outside/live-chat/leave']);
  // A session still kept in the browser would bring the signed-in page back here.
  await page.reload();
  await expect(welcome).toBeVisible();
});
