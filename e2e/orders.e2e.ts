/*
 * Follows orders from payment to delivery or cancellation, and checks that the page tells the
 * state the back end has. Time is moved by the sandbox clock: one day on, the recipient's order is
 * shipped, and after two it is delivered. The cancellation tests open the newest order, press its
 * button and confirm in a dialog, while faults, a held answer or the clock decide how that ends.
 * What is shown is then compared after a reload, a retry or a visit to another page.
 */
import type { Page } from '@playwright/test';
import { ADMIN, buy, follow, holdAnswers, openFromMenu, press } from './steps';
import { expect, test } from './test';

/** Has a parcel that was only just ordered. */
const RECIPIENT = '966500000051';
const GAMES_CARD = 'SRV1110003110';
const HOUR = 60 * 60;
const ORDERS = '/my-orders.html';

const orders = (page: Page) => page.getByRole('group', { name: /^Order ORD-/ });

/** The newest order, opened. */
async function openNewest(page: Page) {
  await page.goto(ORDERS);
  const order = orders(page).first();
  await order.getByRole('button', { name: 'Details' }).click();
  // It opens above the button, which moves out of sight.
  await expect(page.locator(':focus')).toContainText('Questions about this order');
  return order;
}

/**
 * Needs the dialog to be open already. Its button bears the same name as the one in the order, so
 * it is looked for inside the dialog. It has to be disabled at first, which also proves that no
 * reason was kept from an earlier attempt.
 */
async function confirmCancellation(page: Page) {
  const dialog = page.getByRole('dialog');
  const confirm = dialog.getByRole('button', { name: 'Cancel order' });
  await expect(confirm).toBeDisabled();
  await dialog.getByRole('button', { name: 'Reason' }).click();
  await press(page, 'I ordered by mistake');
  await confirm.click();
}

test('a code that was paid for stands in its order and among the messages', async ({
  page,
  remember,
}) => {
  await remember(ADMIN);
  await page.goto('/');
  await expect(page.getByRole('navigation')).toBeVisible();
  await buy(page, GAMES_CARD);
  await press(page, 'Account balance');
  await page.getByRole('button', { name: /^Pay SAR/ }).click();
  await press(page, 'See the code');
  const order = orders(page).first();
  await expect(order.getByLabel('Delivered, done')).toBeVisible();
  await order.getByRole('button', { name: 'Details' }).click();
  // Three groups of four characters, such as AB12-CD34-EF56. The code is read from the order, so
  // that the inbox has to show the very same one.
  const code = await order.getByText(/^\w{4}-\w{4}-\w{4}$/).innerText();
  await openFromMenu(page, 'Inbox');
  await expect(page.getByText(`Your code is ${code}.`)).toBeVisible();
});

test('an order is followed to the door', async ({ page, remember, control }) => {
  await remember(RECIPIENT);
  const order = await openNewest(page);
  await expect(order.getByLabel('Ordered, now')).toBeVisible();
  await expect(order.getByText('Saqr 12')).toBeVisible();
  // Kept because the order is looked up by its name later, when it stands among the past orders
  // and may no longer be the first.
  const number = (await order.getAttribute('aria-label')) ?? '';

  await control('clock', { forward: 24 * HOUR });
  await openNewest(page);
  await expect(order.getByLabel('Shipped, now')).toBeVisible();
  await expect(order.getByRole('button', { name: 'Cancel order' })).toBeHidden();

  await control('clock', { forward: 24 * HOUR });
  await page.goto(ORDERS);
  await expect(page.getByRole('heading', { name: 'Past orders' })).toBeVisible();
  const delivered = page.getByRole('group', { name: number });
  await expect(delivered.getByLabel('Delivered, done')).toBeVisible();
});

test('an order that is looked up again has come further', async ({ page, remember, control }) => {
  await remember(RECIPIENT);
  await page.goto('/');
  await openFromMenu(page, 'My orders');
  // A locator is looked up anew at each use, so the same one serves again after the way through
  // Home.
  const order = orders(page).first();
  await expect(order.getByLabel('Ordered, now')).toBeVisible();
  await page.getByRole('navigation').getByRole('button', { name: 'Home' }).click();
  await control('clock', { forward: 24 * HOUR });
  await openFromMenu(page, 'My orders');
  await expect(order.getByLabel('Shipped, now')).toBeVisible();
});

test('an order is called off', async ({ page, remember }) => {
  await remember(RECIPIENT);
  await openNewest(page);
  await press(page, 'Cancel order');
  await confirmCancellation(page);
  await expect(page.getByText('Your order is cancelled.')).toBeVisible();
  await expect(page.getByLabel('Cancelled, done')).toHaveCount(2);
  await page.goto(ORDERS);
  // The same count as before the reload: what the page showed at once is also what the back end
  // tells.
  await expect(page.getByLabel('Cancelled, done')).toHaveCount(2);
});

test('whether an order is cancelled is found out by one more press, when no answer came', async ({
  page,
  remember,
  control,
}) => {
  await remember(RECIPIENT);
  const order = await openNewest(page);
  // The label reads like "Order ORD-12", so the second part, ORD-12, is the id.
  const id = (await order.getAttribute('aria-label'))?.split(' ')[1];
  await press(page, 'Cancel order');
  // The order is cancelled although the answer is a 504, and the look at the order that follows
  // fails once as well. With neither answer to go by, the page can't tell, until Try again asks
  // once more.
  await control('faults', { path: '/cancel', status: 504, isCarriedOut: true, times: 1 });
  await control('faults', { path: `order/${id}`, method: 'GET', status: 500, times: 1 });
  await confirmCancellation(page);
  await expect(page.getByRole('alert')).toContainText('We can’t tell yet');
  await press(page, 'Try again');
  await expect(page.getByText('Your order is cancelled.')).toBeVisible();
});

test('a cancellation begins anew, however the one before has ended', async ({
  page,
  remember,
  control,
}) => {
  await remember(RECIPIENT);
  await openNewest(page);
  const leave = async () => {
    await follow(page, '/inbox.html');
    await expect(page.getByRole('heading', { name: 'Inbox' })).toBeVisible();
  };
  // Two refusals, one for each of the confirmations below.
  await control('faults', { path: '/cancel', status: 409, times: 2 });
  await press(page, 'Cancel order');
  await confirmCancellation(page);
  await expect(page.getByRole('alert')).toContainText('isn’t cancelled');
  await leave();
  await follow(page, ORDERS);
  await orders(page).first().getByRole('button', { name: 'Details' }).click();
  await press(page, 'Cancel order');

  // Nobody has read yet what becomes of this one.
  const answer = await holdAnswers(page, '/cancel$');
  await confirmCancellation(page);
  await leave();
  // The wait begins before the answer is let go; begun afterwards, it could miss the response and
  // run into its timeout.
  const isRefused = page.waitForResponse(/cancel$/);
  answer();
  await isRefused;
  // Nor does everybody come back to look.
  await expect(page.getByText(/Order ORD-\d+ isn’t cancelled/)).toBeVisible();
  await follow(page, ORDERS);
  await expect(page.getByRole('alert')).toContainText(/Order ORD-\d+ isn’t cancelled/);
});

test('an order that has left meanwhile is not called off, and says so', async ({
  page,
  remember,
  control,
}) => {
  await remember(RECIPIENT);
  await openNewest(page);
  await press(page, 'Cancel order');
  // The clock moves while the dialog is open, so the page still offers what the back end has to
  // refuse by now.
  await control('clock', { forward: 24 * HOUR });
  await confirmCancellation(page);
  await expect(page.getByRole('alert')).toContainText('isn’t cancelled');
  await press(page, 'Try again');
  await expect(page.getByRole('dialog')).toBeHidden();
  // The retry does not cancel after all: it closes the dialog and brings the order up to date.
  await expect(page.getByLabel('Shipped, now')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Cancel order' })).toBeHidden();
});
