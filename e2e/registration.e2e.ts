/*
 * Takes a customer with a bought but unregistered line through the choice of its account: the one
 * it was bought in, a new one or somebody else's. The tests share the start in `beforeEach`, which
 * leaves them on the page with that choice. How the back end is to behave is set through `control`
 * before the step that meets it, and the page's notices then tell how the choice ended.
 */
import { type Page } from '@playwright/test';
import { BUYER, codeField, notice, openTab, press, typeNumberToJoin } from './steps';
import { expect, test } from './test';

/**
 * The tests type this number in its local form, 0500000010, while `codeOf` and `signIn` are given
 * it with the country code.
 */
const OWNER = '966500000010';

async function askToJoin(page: Page, number: string) {
  await typeNumberToJoin(page, number);
  // Two presses in one go ask for one code.
  await page.getByRole('button', { name: 'Send the code' }).dblclick();
}

test.beforeEach(async ({ page, remember }) => {
  await remember(BUYER);
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Register your number' })).toBeVisible();
});

test('into the account that the line was bought in, once the back end agrees', async ({
  page,
  control,
}) => {
  const refusal = { errorCode: 'ACM-E002', errorMessage: 'Busy' };
  // `times: 1` uses the fault up on the first press, so the same choice succeeds when it is made
  // again below.
  await control('faults', { path: 'validate-join', status: 400, body: refusal, times: 1 });
  await press(page, 'Add to this account');
  await expect(
    notice(page, 'This account can’t take a line right now. Try again later.'),
  ).toBeVisible();
  // This leads back to the choice and doesn't repeat the request, so the account has to be chosen
  // once more.
  await press(page, 'Try again');

  await press(page, 'Add to this account');
  await expect(notice(page, 'Second SIM')).toBeVisible();
  await press(page, 'Start');
  await expect(page.getByRole('button', { name: /^Layan/ })).toBeVisible();
});

test('into a new account when the one that the line was bought in turns out to be full', async ({
  page,
  control,
}) => {
  await control('lines', { msisdn: '966500000011', count: 5 });
  await press(page, 'Add to this account');
  await expect(
    notice(page, 'This account already has as many lines as it can have.'),
  ).toBeVisible();
  // A full account stays full, so unlike after a passing refusal the same choice must not be
  // offered again.
  await expect(page.getByRole('button', { name: 'Add to this account' })).toBeHidden();
  await press(page, 'Start a new account');
  await expect(page.getByText('Your new account is open')).toBeVisible();
});

test('whose answer is lost has succeeded, also for who then closes the app', async ({ page }) => {
  await page.route(/accounts\/ACC-1007$/, async (route) => {
    // The request does reach the back end and takes effect there; aborting afterwards makes the
    // page see a failed connection instead of the answer.
    await route.fetch();
    await route.abort();
  });
  await press(page, 'Add to this account');
  await expect(notice(page, 'Second SIM')).toBeVisible();
  // Reloading drops what the page held in memory, so the line has to be there without the notice
  // ever being confirmed.
  await page.reload();
  await expect(page.getByRole('button', { name: /^Layan/ })).toBeVisible();
});

test('into a new account, also when opening it fails at first', async ({ page, control }) => {
  await control('faults', { method: 'POST', path: 'accounts$', status: 500, times: 1 });
  await press(page, 'Start a new account');
  // A failed answer doesn't tell whether the account was opened, and the page says so instead of
  // reporting a refusal.
  await expect(page.getByText(/^We don’t know yet/)).toBeVisible();
  await press(page, 'Try again');
  await press(page, 'Start a new account');
  await expect(page.getByText('Your new account is open')).toBeVisible();
  await expect(page.getByText(/(First|Second|Third) SIM/)).toBeHidden();
  await press(page, 'Start');
  await expect(page.getByRole('button', { name: /^Layan/ })).toBeVisible();
});

test('into another account, whose owner then finds the line', async ({
  page,
  codeOf,
  control,
  received,
  signIn,
}) => {
  await press(page, 'Add to another account');
  await askToJoin(page, '0500000010');
  await expect(codeField(page)).toBeFocused();
  expect(await received('validate-join')).toHaveLength(1);
  // Moves past the life of the code, so that even the right one, typed next, is refused as
  // expired.
  await control('clock', { forward: 130 });
  await page.keyboard.type(await codeOf(OWNER));
  await expect(notice(page, 'The code has expired')).toBeVisible();
  await press(page, 'Send a new code');
  await expect(notice(page, 'The code has expired')).toBeHidden();
  // The new code may be read only after the second request has arrived; before that `codeOf` could
  // still give the expired one.
  await expect.poll(async () => (await received('validate-join')).length).toBe(2);

  const code = await codeOf(OWNER);
  await expect(codeField(page)).toBeFocused();
  // Picks a code that is sure to be wrong: 1111, or 2222 if 1111 happens to be the right one.
  await page.keyboard.type(code === '1111' ? '2222' : '1111');
  await expect(notice(page, '2 attempts left')).toBeVisible();
  // `keyboard.type` writes into whatever has the focus, so the field must have it back before the
  // right code follows.
  await expect(codeField(page)).toBeFocused();
  await page.keyboard.type(code);
  await expect(notice(page, 'Second SIM')).toBeVisible();

  // Puts the owner's session in place of the buyer's; the reload makes the page start from it.
  const record = JSON.stringify({ ...(await signIn(OWNER)), savedEnv: 'DEV' });
  await page.evaluate((text) => void (localStorage['secure:sessionData'] = text), record);
  await page.reload();
  await page.getByRole('button', { name: /^Huda/ }).click();
  await expect(page.getByRole('button', { name: /^Layan/ })).toBeVisible();
});

test('another account says why it can’t take the line', async ({ page }) => {
  await press(page, 'Add to another account');
  // Each round starts where the last one ended: "Try again" returns to the field with the number
  // still in it, and `fill` replaces that number with the next.
  for (const [number, reason] of [
    ['0555123456', 'This isn’t a Tavro number. Check it and try again.'],
    ['0500000011', 'Both numbers are in the same account already.'],
    ['0500000008', 'This account can’t take a line right now. Try again later.'],
    ['0500000021', 'This account already has as many lines as it can have.'],
  ] as const) {
    await askToJoin(page, number);
    await expect(notice(page, reason)).toBeVisible();
    await press(page, 'Try again');
    await expect(page.getByRole('textbox', { name: 'Mobile number' })).toHaveValue(number);
  }
});

test('the first code entry leads there too, with the session renewed on the way', async ({
  page,
  codeOf,
  control,
}) => {
  await control('flags', { 'enable-tvr-5493-otp-bruteforce-attack-prevent': false });
  await control('tokens', { always: true });
  // `beforeEach` has already loaded the page, so it takes a new load to start under the changed
  // flag.
  await page.reload();
  await press(page, 'Add to another account');
  await askToJoin(page, '0500000010');
  await expect(codeField(page)).toBeFocused();
  await page.keyboard.type(await codeOf(OWNER));
  // This code entry waits for a press, whereas the other one goes on as soon as the fourth digit
  // is typed.
  await press(page, 'Confirm');
  await expect(notice(page, 'Second SIM')).toBeVisible();
  await press(page, 'Start');
  await expect(openTab(page)).toHaveText('Home');
});
