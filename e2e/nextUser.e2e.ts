/*
 * Plays one phone that passes from one user to the next against a sandbox back end, and checks
 * what may still reach the screen. The page first has to store its device record, because pushes
 * go to a msisdn and need a phone that is known by then. After that a session ends by a 401, by a
 * sign-out or by the clock, and pushes, received requests and the next sign-in show what is left
 * of it.
 */
import type { Page } from '@playwright/test';
import { ADMIN, press, signInWithCode } from './steps';
import { expect, test } from './test';

/** Has a line and an account of her own. */
const NEXT = '966500000010';

const account = (page: Page, name: string) =>
  page.getByRole('button', { name: RegExp(`^${name}`) });

/** The phone becomes known to the back end a moment after the start. */
const waitForDevice = (page: Page) =>
  page.waitForFunction(() => localStorage.getItem('NOTIFICATION_DATA'));

/** The back end goes on sending the messages of who was signed in. */
async function signOutUnheard(page: Page) {
  // The abort happens in the browser, so the request never gets to the back end. It has to be in
  // place before the press, and it holds until the routes are taken away.
  await page.route('**/users/session', (route) => route.abort());
  await account(page, 'Noura').click();
  await press(page, 'Sign out');
}

test('who signs in next meets nothing of the one before, whatever still comes', async ({
  page,
  control,
  codeOf,
  signIn,
}) => {
  const { authToken } = await signIn(ADMIN);
  await page.goto('/');
  await waitForDevice(page);
  await signInWithCode(page, ADMIN, codeOf);
  await expect(account(page, 'Noura')).toBeVisible();

  const push = (inAppId: string) => control('push', { msisdn: ADMIN, data: { inAppId } });
  await push('PUSH-1');
  await expect(page.getByRole('dialog', { name: 'More data for the weekend' })).toBeVisible();
  // Sent while the first dialog is still open, so that one notice is shown and another waits
  // behind it when the session ends.
  await push('PUSH-2');
  // The session ends while both notices wait.
  await control('faults', { path: '/messages\\?', status: 401, times: 1 });
  await push('PUSH-1');
  await expect(page.getByText('You’ve been signed out')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await page.reload();
  // No times here, unlike the 401 above: gateway answers go on carrying the former user's token
  // through the sign-in and the reload. Huda has to be there after both, on the screen and from
  // what was stored.
  await control('faults', { path: 'gateway', headers: { newlightweighttoken: authToken } });
  await signInWithCode(page, NEXT, codeOf);
  await expect(account(page, 'Huda')).toBeVisible();
  await page.reload();
  await expect(account(page, 'Huda')).toBeVisible();
});

test('a sign-out that the back end has missed ends the messages at the next start', async ({
  page,
  request,
  codeOf,
  received,
}) => {
  await page.goto('/');
  await waitForDevice(page);
  await signInWithCode(page, ADMIN, codeOf);
  const push = async () => {
    const data = { msisdn: ADMIN, data: { inAppId: 'PUSH-1' } };
    return (await request.post('/_sandbox/push', { data })).status();
  };

  await signOutUnheard(page);
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  // Shows that pushes still go out after the sign-out; without it the 404 at the end would prove
  // nothing.
  expect(await push()).toBe(204);

  // The route has to go before the reload, or the sign-out sent at the next start would be aborted
  // too.
  await page.unrouteAll();
  await page.reload();
  await expect.poll(async () => (await received('users/session')).length).toBe(1);
  expect(await push()).toBe(404);
});

test('a notice that still comes for who has signed out goes when the next one signs in', async ({
  page,
  control,
  codeOf,
  received,
}) => {
  await page.goto('/');
  await waitForDevice(page);
  await signInWithCode(page, ADMIN, codeOf);
  await signOutUnheard(page);
  // The page listens for pushes anew.
  const countStreams = async () =>
    (await received('/events')).filter(({ path }) => path.startsWith('/outside/push')).length;
  // One stream from the start and one from after the sign-out. A push sent before the second is
  // open could get lost.
  await expect.poll(countStreams).toBe(2);
  await control('push', { msisdn: ADMIN, data: { inAppId: 'PUSH-2' } });
  await expect(page.getByText('Your plan ends tomorrow')).toBeVisible();
  await signInWithCode(page, NEXT, codeOf);
  await expect(account(page, 'Huda')).toBeVisible();
  await expect(page.getByText('Your plan ends tomorrow')).toBeHidden();
});

test('the messages of a session that has run out reach the phone no longer', async ({
  page,
  codeOf,
  control,
  received,
}) => {
  await page.goto('/');
  await waitForDevice(page);
  await signInWithCode(page, ADMIN, codeOf);
  await control('clock', { forward: 8 * 24 * 60 * 60 });
  await page.reload();
  // The back end sends them to a token that is nobody's any more.
  const countTokens = async () =>
    new Set((await received('/devices')).map(({ body }) => JSON.stringify(body))).size;
  // Equal bodies count once in the set, so 2 means that the phone was registered with two
  // different contents, however often each was sent.
  await expect.poll(countTokens).toBe(2);
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
});
