import { ADMIN, press } from './steps';
import { expect, test } from './test';

const SEARCH = '/outside/search/1/indexes/*/queries';

test('while one types, no older answer takes the place of a newer one', async ({
  page,
  remember,
  control,
  received,
}) => {
  await remember(ADMIN);
  await page.goto('/');
  await page.getByRole('navigation').getByRole('button', { name: 'More' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Search' }).click();
  await expect(page.getByText('Change your plan')).toBeVisible();

  await control('faults', { path: '/outside/search', delay: 1000, times: 1 });
  const field = page.getByRole('textbox');
  await field.pressSequentially('esim');
  await expect(page.getByText('Install an eSIM')).toBeVisible();
  await expect(page.getByText('Change your plan')).toBeHidden();
  // The first letter's answer, which holds more, comes last.
  await expect
    .poll(async () => (await received(SEARCH)).every(({ status }) => status === 200))
    .toBe(true);
  await expect(page.getByText('Change your plan')).toBeHidden();

  await field.fill('nothing of the kind');
  await expect(page.getByText('Nothing found. Try another word.')).toBeVisible();
});

test('the help leads to its videos, its pages and a chat', async ({ page, remember, control }) => {
  await remember(ADMIN);
  await control('faults', { path: 'help-page', status: 500, times: 1 });
  await page.goto('/help.html');
  await press(page, 'Try again');

  const video = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'Install an eSIM' }).click();
  await expect((await video).getByText('How to install your eSIM')).toBeVisible();

  await press(page, '5G near you');
  await expect(page.frameLocator('iframe').getByText('Where you have 5G')).toBeVisible();
  await press(page, 'Close');

  const chat = page.waitForEvent('popup');
  await press(page, 'Chat');
  await expect((await chat).getByText('Hello Noura, how can we help?')).toBeVisible();

  await control('faults', { path: 'live-chat', status: 500, times: 1 });
  await press(page, 'Chat');
  await expect(page.getByText(/The chat can't be opened right now/)).toBeVisible();
});
