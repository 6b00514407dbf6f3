/*
 * Walks through the login in a browser, from the greeting to the home, with wrong, expired and
 * repeated codes, a lost network, Arabic input and numbers that are turned away. A code is looked
 * up with codeOf once the page has asked for one, so askForCode or its steps come first. Codes are
 * typed on the keyboard and not filled into a field, so they arrive only while the code field has
 * the focus.
 */
import { type Page } from '@playwright/test';
import { ADMIN, BUYER, codeField, follow, holdAnswers, notice, openTab, press } from './steps';
import { expect, test } from './test';

/**
 * Both get no code, but part ways after that: REFUSED is offered the guest website and no second
 * try, NOBODY may correct the number.
 */
const REFUSED = '966500000006';
const NOBODY = '966500000099';

/**
 * Expects the greeting to be open. It returns right after the press on Continue, without awaiting
 * an answer, so that a caller can look at the wait or at a refusal.
 */
async function askForCode(page: Page, number: string) {
  await press(page, 'Sign in');
  await page.getByRole('textbox', { name: 'Mobile number' }).fill(number);
  await press(page, 'Continue');
}

test('the greeting can be leafed through, in either direction', async ({ page }) => {
  // The wheel moves what lies under the mouse, so the pointer is put on a heading of the greeting
  // first.
  const leaf = async (by: number) => {
    await page.getByRole('heading').first().hover();
    await page.mouse.wheel(by, 0);
  };
  await page.goto('/');
  await leaf(375);
  await expect(page.getByRole('heading', { name: 'A plan that fits you' })).toBeInViewport();
  await expect(page.getByRole('img', { name: 'Page 2 of 4' })).toBeVisible();

  await press(page, 'العربية');
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
  // From right to left, what comes next lies on the left, so going on takes a negative number
  // here.
  await leaf(-375);
  await expect(page.getByRole('heading', { name: 'باقة على مقاسك' })).toBeInViewport();
});

test('a mistyped code costs an attempt, the right one opens the home', async ({ page, codeOf }) => {
  await page.goto('/');
  await askForCode(page, ADMIN);
  await expect(page.getByRole('timer')).toBeVisible();

  // One look-up serves both tries, since a miss leaves the code valid. The wrong one is '1111', or
  // '2222' should the code itself be '1111', so the first try can't succeed by chance.
  const code = await codeOf(ADMIN);
  // Typed without a press on the field, the second time too.
  await page.keyboard.type(code === '1111' ? '2222' : '1111');
  await expect(notice(page, '2 attempts left')).toBeVisible();
  // The field has to be ready again by itself, or the keys of the second try would go nowhere.
  await expect(codeField(page)).toBeFocused();
  await page.keyboard.type(code);
  await expect(openTab(page)).toHaveText('Home');
  await expect(codeField(page)).toBeHidden();
  // Well before it would go by itself.
  await expect(notice(page, 'That code isn’t right.')).toBeHidden({ timeout: 1500 });
});

test('a press beside the way back keeps what was typed', async ({ page }) => {
  await page.goto('/');
  await press(page, 'Sign in');
  const number = page.getByRole('textbox', { name: 'Mobile number' });
  await number.fill('50000');
  // boundingBox gives null for a button that isn't visible; the empty object and the zeros keep
  // the destructuring from throwing.
  const { y = 0, height = 0 } =
    (await page.getByRole('button', { name: 'Back' }).boundingBox()) ?? {};
  // Level with the middle of the button but to its side: with y = 20 and height = 40 the press
  // lands at 200, 40.
  await page.mouse.click(200, y + height / 2);
  await expect(number).toHaveValue('50000');
});

test('a short loss of the network takes nothing away from who is typing', async ({
  page,
  context,
  codeOf,
}) => {
  await page.goto('/');
  await askForCode(page, ADMIN);
  await expect(codeField(page)).toBeFocused();
  await context.setOffline(true);
  await expect(notice(page, 'You’re offline')).toBeVisible();
  await context.setOffline(false);
  await expect(notice(page, 'You’re offline')).toBeHidden();
  // Nothing has set the focus since the network went, so the code arrives only if the notice took
  // neither the focus nor the field away.
  await page.keyboard.type(await codeOf(ADMIN));
  await expect(openTab(page)).toHaveText('Home');
});

test('in Arabic, with Arabic digits and from right to left', async ({ page, codeOf }) => {
  await page.goto('/');
  await press(page, 'العربية');
  await press(page, 'تسجيل الدخول');
  // This is 0500000001 in Arabic digits. It has to be the number of ADMIN, whose code is looked up
  // below.
  await page.getByRole('textbox', { name: 'رقم الجوال' }).fill('٠٥٠٠٠٠٠٠٠١');
  await press(page, 'متابعة');

  const first = page.getByTestId('codeField_item_0');
  await expect(first).toBeVisible();
  const last = page.getByTestId('codeField_item_3');
  // Digits of a code run from left to right even on an Arabic page. A cell without a box fails the
  // check as well: undefined is no number, and the 0 for the last cell leaves no room to its left.
  expect((await first.boundingBox())?.x).toBeLessThan((await last.boundingBox())?.x ?? 0);

  // A press on a digit takes it back, with all that follow.
  const field = page.getByRole('textbox', { name: /^الرمز/ });
  await page.keyboard.type('٥٥٥');
  // The field lies over the cells. Once it would take a press, the sheet has come to rest.
  await field.click({ trial: true });
  // force is needed because the field covers the cell and would fail the check of who takes the
  // press. Cell 1 holds the second digit, so of 555 only the first 5 stays.
  await page.getByTestId('codeField_item_1').click({ force: true });
  await expect(field).toHaveValue('5');
  await first.click({ force: true });
  await expect(field).toHaveValue('');

  const code = await codeOf(ADMIN);
  // Each digit is the index of its Arabic counterpart, so 1204 would be typed as ١٢٠٤.
  await page.keyboard.type(code.replace(/\d/g, (digit) => '٠١٢٣٤٥٦٧٨٩'.charAt(Number(digit))));
  await expect(openTab(page)).toHaveText('الرئيسية');
});

test('an expired code is sent again; three wrong ones lock the number', async ({
  page,
  codeOf,
  control,
}) => {
  await page.goto('/');
  await askForCode(page, ADMIN);
  await expect(codeField(page)).toBeFocused();
  // Counted in seconds. The code typed next is the right one, so only its age can get it refused.
  await control('clock', { forward: 130 });
  await page.keyboard.type(await codeOf(ADMIN));
  await expect(notice(page, 'The code has expired')).toBeVisible();
  await press(page, 'Send a new code');

  // Looked up again because the press above has asked for a new code. It only serves to make sure
  // that what is typed below is wrong.
  const code = await codeOf(ADMIN);
  for (const text of ['2 attempts left', '1 attempt left', 'Locked for your safety']) {
    await expect(codeField(page)).toBeFocused();
    await page.keyboard.type(code === '1111' ? '2222' : '1111');
    await expect(notice(page, text)).toBeVisible();
  }
  await expect(page.getByText('You can try again in 15 minutes.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Send a new code' })).toBeDisabled();
});

test('the fourth code within half a minute has to wait', async ({ page }) => {
  await page.goto('/');
  await press(page, 'Sign in');
  const number = page.getByRole('textbox', { name: 'Mobile number' });
  // Three rounds use up what is allowed. If a double press counted twice, the second round would
  // already ask for the fourth code and its code field would not come. Awaiting the empty number
  // keeps a late clearing from wiping what the next round fills in.
  for (let count = 0; count < 3; count += 1) {
    await number.fill(ADMIN);
    // Two presses in one go ask for one code.
    await page.getByRole('button', { name: 'Continue' }).dblclick();
    await expect(codeField(page)).toBeFocused();
    await press(page, 'Close');
    await expect(number).toHaveValue('');
  }
  await number.fill(ADMIN);
  await press(page, 'Continue');
  await expect(page.getByText(/You can ask for another code in \d+ seconds/)).toBeVisible();
  await expect(codeField(page)).toBeHidden();
});

test('an unknown number can be corrected, one of the guest programme belongs elsewhere', async ({
  page,
}) => {
  await page.goto('/');
  await askForCode(page, NOBODY);
  await expect(notice(page, 'This isn’t a Tavro number.')).toBeVisible();
  await press(page, 'Try again');
  await expect(page.getByRole('textbox', { name: 'Mobile number' })).toHaveValue('');

  // The second refusal is answered with "Not now", after which Home has to bring the number field
  // back for the next number.
  await page.getByRole('textbox', { name: 'Mobile number' }).fill(NOBODY);
  await press(page, 'Continue');
  await press(page, 'Not now');
  await press(page, 'Home');

  await page.getByRole('textbox', { name: 'Mobile number' }).fill(REFUSED);
  await press(page, 'Continue');
  await expect(page.getByRole('button', { name: 'Open the guest website' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Try again' })).toBeHidden();
});

test('after the login the page of the link opens, or the registration', async ({
  page,
  codeOf,
}) => {
  // Expects the number field to be open already: the link to a page shows it straight away, while
  // the greeting needs a press on "Sign in" before.
  const signIn = async (msisdn: string) => {
    await page.getByRole('textbox', { name: 'Mobile number' }).fill(msisdn);
    await press(page, 'Continue');
    await expect(codeField(page)).toBeFocused();
    await page.keyboard.type(await codeOf(msisdn));
  };
  await page.goto('/recharge.html');
  await signIn(ADMIN);
  await expect(page.getByRole('heading', { name: 'Recharge' })).toBeVisible();

  // Without an emptied storage before the next load, the second part would not start as a visitor
  // who finds "Sign in".
  await page.evaluate(() => localStorage.clear());
  await page.goto('/');
  await press(page, 'Sign in');
  await signIn(BUYER);
  await expect(page.getByRole('heading', { name: 'Register your number' })).toBeVisible();
});

test('the first generation signs in too, by a button', async ({ page, codeOf, control }) => {
  // Set before the page loads. With these off, the last digit doesn't send the code, so "Confirm"
  // has to be pressed.
  await control('flags', {
    'enable-tvr-5493-otp-bruteforce-attack-prevent': false,
    'enable-tvr-8729-offline-sim-self-activation': false,
  });
  await page.goto('/');
  await askForCode(page, ADMIN);
  await expect(codeField(page)).toBeFocused();
  await page.keyboard.type(await codeOf(ADMIN));
  await press(page, 'Confirm');
  await expect(openTab(page)).toHaveText('Home');
});

test('a link leads away from a code that is still asked for', async ({ page }) => {
  // Held before the number is sent, so that the request is sure to be open when the link comes.
  // The function returned lets the answer go at the end.
  const answer = await holdAnswers(page, '/users/authenticate');
  await page.goto('/');
  await askForCode(page, ADMIN);
  await expect(page.getByRole('progressbar')).toBeVisible();
  await follow(page, '/shop.html');
  await expect(openTab(page)).toHaveText('Shop');
  await expect(page.getByRole('progressbar')).toBeHidden();
  answer();
});
