/*
 * Follows customers through Mirel: joining, reading points, finding a partner, inviting a friend
 * and filtering the history. remember settles who is signed in before the first page loads, and
 * control changes what the sandbox answers or moves its clock. Where the screen can't tell, such
 * as how often a search was sent, the requests that the sandbox received are read back.
 */
import { type Page } from '@playwright/test';
import { ADMIN, notice, openFromMenu, press, type } from './steps';
import { expect, test } from './test';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/**
 * Kept to the navigation because a name given as a string matches in part: "Mirel" alone would
 * also find "Join Mirel".
 */
const openTabOf = (page: Page, name: string) =>
  page.getByRole('navigation').getByRole('button', { name }).click();

test('a customer joins, waits and becomes a member', async ({ page, remember, control }) => {
  await remember('966500000002');
  await page.goto('/');
  await openTabOf(page, 'Mirel');
  await press(page, 'Join Mirel');
  await expect(notice(page, 'Nearly there')).toBeVisible();
  await expect(button(page, 'Join Mirel')).toBeDisabled();

  // Twenty seconds are enough for the membership to come about. Leaving the tab and returning to
  // it has to bring the news.
  await control('clock', { forward: 20 });
  await openTabOf(page, 'Home');
  await openTabOf(page, 'Mirel');
  await expect(notice(page, 'Welcome to Mirel')).toBeVisible();
  await expect(notice(page, '0 points')).toBeVisible();
  await openTabOf(page, 'Home');
  await openTabOf(page, 'Mirel');
  // The points are awaited before the welcome is looked for, since it would also be missing while
  // the page loads. It is shown on one visit only.
  await expect(notice(page, '0 points')).toBeVisible();
  await expect(notice(page, 'Welcome to Mirel')).toBeHidden();
});

test('whose line is for data only can’t join, and may try again', async ({ page, remember }) => {
  await remember('966500000003');
  await page.goto('/');
  await openTabOf(page, 'Mirel');
  await press(page, 'Join Mirel');
  await expect(notice(page, 'You haven’t joined yet')).toBeVisible();
  // The order counts: the button rests for a while after the refusal and then comes back without
  // any press.
  await expect(button(page, 'Join Mirel')).toBeDisabled();
  await expect(button(page, 'Join Mirel')).toBeEnabled();
});

test('a member whose points can’t be read isn’t asked to join', async ({
  page,
  remember,
  control,
}) => {
  await remember(ADMIN);
  // Fails the first look at the points only, so that pressing the tab again after the dialog finds
  // all 2450.
  await control('faults', { path: 'mirelAccountDetails', status: 500, times: 1 });
  await page.goto('/');
  await openTabOf(page, 'Mirel');
  await expect(page.getByRole('dialog')).toContainText('We can’t look up your points');
  await expect(page.getByText('Join Mirel')).toHaveCount(0);
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).last().click();
  await openTabOf(page, 'Mirel');
  await expect(notice(page, '2450 points')).toBeVisible();
});

test('a member finds a partner among 300, also after a page has failed', async ({
  page,
  remember,
  control,
  received,
}) => {
  await remember(ADMIN);
  await page.goto('/');
  await openTabOf(page, 'Mirel');
  await button(page, /^Partners/).click();
  // Prepared before any scrolling, or the third page might already be there when the failure is
  // set.
  await control('faults', { path: 'partners.3.json', status: 500, times: 1 });
  // Stands for any row of the list, by the kind of shop in its name.
  const partners = button(page, /Café|Grocer|Fashion|Pharmacy|Furniture|Travel|Garage/);
  await partners.first().hover();
  await page.mouse.wheel(0, 4000);
  // The second page has to be on its way before the wheel is turned for the third.
  await expect.poll(async () => (await received('partners.2.json')).length).toBe(1);

  const again = button(page, 'Try again');
  // The list grows as pages arrive, so one turn of the wheel may stop short of its end. toPass
  // repeats the turn and the look, a second at a time, until the failure shows.
  await expect(async () => {
    await page.mouse.wheel(0, 8000);
    await expect(again).toBeVisible({ timeout: 1000 });
  }).toPass();
  await again.click();
  await expect(button(page, /Nakhla Café/)).toBeVisible();

  await page.getByRole('radio', { name: 'Food and drink' }).click();
  await page.getByRole('tab', { name: 'Earn points' }).click();
  const search = page.getByPlaceholder('Search by name');
  await type(search, 'sah');
  await expect(partners).toHaveText([/Sahab Café/]);
  // Requests without a search have an empty query and are dropped. That just name=sah is left
  // shows that nothing was sent for "s" or "sa".
  const searches = (await received('partners.earn.1.json')).map(({ query }) => query);
  expect(searches.filter(Boolean)).toEqual(['name=sah']);
  // New results must not take the focus from the search: the next key has to make "saha" of "sah".
  await expect(search).toBeFocused();
  await page.keyboard.type('a');
  await expect(search).toHaveValue('saha');

  await partners.click();
  // "Earn" is also found in "Earn points", the tab pressed before, so the last match is taken.
  await page.getByRole('tab', { name: 'Earn' }).last().click();
  await expect(button(page, 'Shop online')).toBeVisible();
});

test('an invitation is shared, accepted, and its points are in the history', async ({
  page,
  remember,
  control,
  received,
}) => {
  // Filled from inside the page: keep is a bridge to this array, and navigator.share is replaced
  // by a function that calls it. Both are set up before goto, so that the app finds them when it
  // starts.
  const shared: string[] = [];
  await page.exposeFunction('keep', (text: string) => void shared.push(text));
  await page.addInitScript(() => {
    const { keep } = window as unknown as { keep: (text: string) => void };
    navigator.share = async ({ text = '' } = {}) => keep(text);
  });
  await remember(ADMIN);
  await page.goto('/earn-rewards.html');
  await button(page, 'Share your code').last().click();
  await expect.poll(() => shared).toEqual([expect.stringMatching(/With my code \w{6} we both/)]);
  await expect
    .poll(async () => JSON.stringify((await received('/analytics/events')).map(({ body }) => body)))
    .toContain('sent_invites');

  // The friend accepts while the app is open, and nothing tells the page.
  await control('invitations', { msisdn: ADMIN, friend: '966500000004' });
  await press(page, 'Back');
  await openFromMenu(page, 'Earn rewards');
  await button(page, /^Invite family/).click();
  // One step back has to end on the page with the invitation, not further back.
  await press(page, 'Back');
  await expect(button(page, /^Invite family/)).toBeVisible();
  await press(page, 'Back');
  await openTabOf(page, 'Mirel');
  // The 2450 points from before and 300 for the friend, the same 300 that the history lists.
  await expect(notice(page, '2750 points')).toBeVisible();
  await button(page, 'Points history').click();
  await button(page, /Friend invited.*\+300/).click();
  const details = page.getByRole('dialog', { name: 'Details' });
  await expect(details).toContainText('INV-966500000004');
  await details.getByRole('button', { name: 'Back' }).click();

  // What is only looked at in the filter changes nothing.
  await press(page, 'All points');
  await page.getByRole('radio', { name: 'Spent' }).click();
  await press(page, 'Close');
  await expect(button(page, /Friend invited/)).toBeVisible();
  await press(page, 'All points');
  // Chosen once more because "Close" has dropped the first choice; "Show" is what applies it.
  await page.getByRole('radio', { name: 'Spent' }).click();
  await press(page, 'Show');
  await expect(button(page, /Friend invited/)).toBeHidden();
  // Shows that the list is filtered and not just empty, which would hide the friend too.
  await expect(button(page, /Reward from a partner/)).toBeVisible();
});
