/*
 * Checks the sections below the plans, namely last week's usage, special offers, add-ons and
 * games, and how customers without a finished line arrive at the home. Several tests use
 * `openLine` to change the line in view, because each section has to follow it. The last two begin
 * before the home can be shown and expect "Try again" to lead there.
 */
import { type Page } from '@playwright/test';
import { ADMIN } from './steps';
import { expect, test } from './test';

const REGISTERING = '966500000008';

/**
 * The button that opens the list carries the name of the line in view, so `from` has to match the
 * current line and `to` the wanted one.
 */
const openLine = async (page: Page, from: RegExp, to: string) => {
  await page.getByRole('button', { name: from }).click();
  await page.getByRole('button', { name: to }).click();
};

test('the usage of the last week loads by itself, and again when it failed', async ({
  page,
  remember,
  control,
}) => {
  await remember(ADMIN);
  await control('faults', { path: '/usage\\?', status: 500, times: 1 });
  await page.goto('/');
  await expect(page.getByRole('region', { name: 'Family' })).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  // The usage of the line in view. After the change to the whole account the sum must become
  // 204.1, so the figure may not be carried over.
  await expect(page.getByText('90.3')).toBeVisible();
  await openLine(page, /^Noura/, 'My account');
  await expect(page.getByText('204.1')).toBeVisible();
  await page.getByRole('button', { name: 'See history' }).click();
  await expect(page.getByRole('heading', { name: 'Usage and payments' })).toBeVisible();
});

test('each line has special offers of its own', async ({ page, remember }) => {
  await remember(ADMIN);
  await page.goto('/');
  const offers = page.getByRole('dialog', { name: 'Extra services' });
  const seeAll = page.getByRole('button', { name: 'See all' });
  // The list finds no room below it.
  await seeAll.evaluate((button) => button.scrollIntoView({ block: 'end' }));
  await seeAll.click();
  // The texts of neighbouring elements are joined without a space, so each name is checked
  // together with its own state.
  await expect(offers).toContainText('Family safetyActiveCaller tunesInactive');
  await expect(offers.getByText('Inactive')).toBeInViewport({ ratio: 1 });
  await offers.getByRole('button', { name: 'Close' }).click();

  await openLine(page, /^Noura/, 'Faisal');
  await seeAll.click();
  await expect(offers).toContainText('Caller tunesActive');
  await expect(offers).not.toContainText('Family safety');
});

test('more add-ons are for the line in view, which can be seen', async ({ page, remember }) => {
  await remember(ADMIN);
  await page.goto('/');
  await openLine(page, /^Noura/, 'Tablet');
  await page.getByRole('button', { name: 'Get more' }).click();
  await page.getByRole('button', { name: 'Buy: Extra minutes' }).click();
  const picked = page.getByRole('dialog').getByRole('radio', { checked: true });
  await expect(picked).toHaveText(/^Tablet/);
  // Being chosen is not enough: the line must lie wholly in view, or a customer could buy for it
  // without noticing.
  await expect(picked).toBeInViewport({ ratio: 1 });
});

test('the only game opens at once, several on a page of their own', async ({
  page,
  remember,
  control,
  received,
}) => {
  await remember(ADMIN);
  const onlyGame = [{ partnerId: 'GAME-2', title: 'Block tower', description: 'How high?' }];
  // Replaces the list of games for one answer. After the reload the sandbox's own list is back,
  // and the button has another name.
  await control('faults', { path: 'game-shortcuts', body: onlyGame, times: 1 });
  await page.goto('/');
  const opened = async () => (await received('/games/open')).map(({ body }) => body);
  const play = async (name: string, count: number) => {
    // Waits for the popup before the click, then for the sandbox to have received the opening.
    // Closing the popup leaves the page ready for the next round.
    const games = page.waitForEvent('popup');
    await page.getByRole('button', { name }).click();
    await expect.poll(opened).toHaveLength(count);
    await (await games).close();
  };
  await play('Block tower', 1);
  await page.reload();
  await play('Play and win', 2);
  // A single game is opened by its id. With several, none is named, and the customer chooses on
  // the page that opens.
  expect(await opened()).toEqual([
    { language: 'EN', msisdn: ADMIN, gameType: 'single', gameId: 'GAME-2' },
    { language: 'EN', msisdn: ADMIN },
  ]);
});

test('who is still registering comes to the home as soon as that is done', async ({
  page,
  remember,
  control,
}) => {
  await remember(REGISTERING);
  await page.goto('/');
  await expect(page.getByText('We’re still setting up your account')).toBeVisible();
  // 25 hours, given in seconds, takes the sandbox past the time that setting up needs.
  await control('clock', { forward: 25 * 60 * 60 });
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('heading', { name: 'Used in the last 7 days' })).toBeVisible();
});

test('a guest who has got a line comes to the home by asking again', async ({ page, signIn }) => {
  const tokens = await signIn(ADMIN);
  // Of the time before there was a line.
  const claims = JSON.parse(Buffer.from(tokens.authToken.split('.')[1] ?? '', 'base64').toString());
  const asGuest = JSON.stringify({ ...claims, userType: 'guest', groups: ['/initial'] });
  // The parts around the claims are left empty, but the dots stay, so that splitting the token
  // still finds the claims in second place.
  const authToken = `.${Buffer.from(asGuest).toString('base64url')}.`;
  await page.addInitScript(
    (record) => (localStorage['secure:sessionData'] ??= record),
    JSON.stringify({ ...tokens, authToken }),
  );
  await page.goto('/');
  await expect(page.getByText('You don’t have a Tavro line yet')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('heading', { name: 'Used in the last 7 days' })).toBeVisible();
});
