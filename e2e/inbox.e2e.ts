/*
 * Follows messages from their arrival by push, through the count of unread ones in the navigation,
 * to the inbox, where they are read. The first test is one long story: its counts build on each
 * other, so its steps can't be moved about. The second makes a category fail once and asks for it
 * again.
 */
import type { Page } from '@playwright/test';
import { ADMIN, openFromMenu, openTab, press, receivePushes } from './steps';
import { expect, test } from './test';

const unread = (page: Page, count: number) =>
  page.getByRole('navigation').getByLabel(`Unread messages: ${count}`);

test('what a push brings is shown, counted once and read once', async ({
  page,
  control,
  received,
  remember,
  signIn,
}) => {
  await remember(ADMIN);
  await page.goto('/');
  await expect(unread(page, 2)).toBeVisible();
  await receivePushes(page, signIn, ADMIN);
  await expect.poll(async () => (await received('/events')).length).toBeGreaterThan(0);

  // The back end sends the message to the line; only its id differs between the calls.
  const push = (inAppId: string) => control('push', { msisdn: ADMIN, data: { inAppId } });
  await push('PUSH-1');
  const notice = page.getByRole('dialog', { name: 'More data for the weekend' });
  await expect(notice.getByRole('button', { name: 'Buy: Weekend data' })).toBeVisible();
  // One that waits its turn, and one that is shown already.
  await push('PUSH-2');
  await push('PUSH-1');
  await notice.getByRole('button', { name: 'Close' }).click();
  // PUSH-1 has come twice by now. Were its repetition waiting too, it would be shown again.
  await expect(notice).toBeHidden();
  // Two were unread at the start and two different messages came in three pushes: 2 + 2 = 4, not
  // 5.
  await expect(unread(page, 4)).toBeVisible();
  await press(page, 'See plans');
  await expect(page.getByRole('tab', { name: 'Plans', selected: true })).toBeVisible();
  await expect(page.getByText('Your plan ends tomorrow')).toBeHidden();

  await openFromMenu(page, 'Inbox');
  await expect(page.getByText('More data for the weekend')).toHaveCount(1);
  await expect(page.getByText('Off to the Gulf?')).toBeVisible();
  // Counts the requests so far, not the messages in them.
  const countRead = async () => (await received('/messages/inbox')).length;
  // Polled, because the list can be on the page before the request has arrived.
  await expect.poll(countRead).toBe(1);
  await press(page, 'Back');
  await expect(openTab(page)).toHaveText('Home');
  await expect(page.getByLabel(/Unread/)).toHaveCount(0);

  // Loads the page afresh, so what was read has to be known beyond the memory of the old page.
  await page.goto('/inbox.html');
  await expect(page.getByText('No new messages')).toBeVisible();
  await page.getByRole('tab', { name: 'Offers' }).click();
  await page.getByRole('button', { name: 'View' }).click();
  await expect(page.getByRole('heading', { name: 'Gulf roaming data' })).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByRole('tab', { name: 'Offers', selected: true })).toBeVisible();
  // Still the one request from before: opening an inbox with nothing new reports nothing.
  expect(await countRead()).toBe(1);

  // It covers the way back, so it can be pushed out of sight without being followed.
  await push('PUSH-2');
  // Hovering waits until the message is there and has stopped moving; the drag below uses bare
  // coordinates and waits for nothing.
  await page.getByText('Your plan ends tomorrow').hover();
  await page.mouse.move(180, 50);
  await page.mouse.down();
  // Goes up in five moves, so that the page sees a drag and not one jump.
  await page.mouse.move(180, 0, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByText('Your plan ends tomorrow')).toBeHidden();
  await expect(page.getByRole('tab', { name: 'Offers', selected: true })).toBeVisible();
});

test('a category that can’t be had says so, and comes when asked again', async ({
  page,
  control,
  remember,
}) => {
  await remember(ADMIN);
  // Fails one request with this in its address, so the first try shows the error and the second
  // gets the real answer.
  await control('faults', { path: 'category=Alerts', status: 500, times: 1 });
  await page.goto('/inbox.html');
  await page.getByRole('tab', { name: 'Alerts' }).click();
  await press(page, 'Try again');
  await expect(page.getByText('Weekend data ends today')).toBeVisible();
  await press(page, 'Open');
  await expect(page.getByRole('tab', { name: 'Add-ons', selected: true })).toBeVisible();
});
