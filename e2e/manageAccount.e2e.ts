/*
 * Plays an admin who removes lines, moves them to other accounts and names a successor. Every test
 * begins on the page of the account, signed in as ADMIN. An action starts from the group of its
 * line, passes through enterCode where the line's owner has to agree, and ends with answer, which
 * awaits a notice before it presses a button. Failures and delays are prepared with control or
 * holdAnswers ahead of the press that meets them.
 */
import type { Page } from '@playwright/test';
import { ADMIN, codeField, follow, holdAnswers, notice, press, typeNumberToJoin } from './steps';
import { expect, test } from './test';

/**
 * FAISAL is a line in the account of ADMIN, HUDA belongs to the account that ADMIN moves to. Codes
 * are looked up for the one who has to agree.
 */
const [FAISAL, HUDA] = ['966500000002', '966500000010'];

/** A number as customers read it. */
const inGroups = (msisdn: string) => msisdn.replace(/...(?=.)/g, '$& ');

const line = (page: Page, name: string) => page.getByRole('group', { name });
const start = (page: Page, name: string, action: string) =>
  line(page, name).getByRole('button', { name: action }).click();
/**
 * Awaiting the question first keeps the press from hitting a button of the step before. The text
 * may stand in more than one place, hence last; the button has to be the only one of exactly that
 * name.
 */
async function answer(page: Page, question: string, button: string) {
  await expect(notice(page, question).last()).toBeVisible();
  await page.getByRole('button', { name: button, exact: true }).click();
}

/**
 * Unlike at the login, typing the digits isn't enough here: "Confirm" sends them.
 */
async function enterCode(page: Page, code: string) {
  await expect(codeField(page)).toBeFocused();
  await page.keyboard.type(code);
  await answer(page, 'Enter your code', 'Confirm');
}

// remember has to come before goto, so that the page already opens for ADMIN.
test.beforeEach(async ({ page, remember }) => {
  await remember(ADMIN);
  await page.goto('/manage-account.html');
});

test('an admin of three lines removes one, gives one its own account, and leaves with the last', async ({
  page,
  codeOf,
  control,
  received,
}) => {
  // A single answer that shows a removal still in progress, which leads to "Not just yet". With
  // times: 1 it is used up by then, and the second try goes through.
  const orders = [{ state: 'OPEN.PROCESSING' }];
  await control('faults', {
    path: 'orderType=TERMINATE_SUBSCRIPTION',
    status: 200,
    body: orders,
    times: 1,
  });
  await start(page, 'Faisal', 'Remove the line');
  await enterCode(page, await codeOf(FAISAL));
  await answer(page, 'Not just yet', 'Close');

  await start(page, 'Faisal', 'Remove the line');
  await enterCode(page, await codeOf(FAISAL));
  // Looked for inside the dialog, since the lines behind it have buttons of the same name. The
  // double press must lead to one order, which the count of submissions below confirms.
  await page.getByRole('dialog').getByRole('button', { name: 'Remove the line' }).dblclick();
  // inGroups puts a space after every three digits that have another behind them: 966500000002
  // becomes 966 500 000 002, with none at the end.
  await answer(page, `${inGroups(FAISAL)} is removed.`, 'Close');
  expect(await received('checkout/submit')).toHaveLength(1);
  await expect(page.getByRole('navigation')).toBeVisible();
  // Until then the account has one more line, which its admin can't leave alone.
  await control('clock', { forward: 5 });

  await page.goto('/manage-account.html');
  await start(page, 'Tablet', 'Move to an account of its own');
  // Exact, because "Move" is also the start of "Move to an account of its own".
  await page.getByRole('button', { name: 'Move', exact: true }).click();
  await answer(page, '966 500 000 003 has an account of its own.', 'Close');
  await expect(page.getByRole('navigation')).toBeVisible();

  await page.goto('/manage-account.html');
  // Noura is awaited first, as a page that is still loading would show neither of the other two
  // either.
  await expect(line(page, 'Noura')).toBeVisible();
  await expect(line(page, 'Faisal').or(line(page, 'Tablet'))).toHaveCount(0);
  await start(page, 'Noura', 'Move to another account');
  await expect(page.getByText(/balance .* can’t be used any more/)).toBeVisible();
  await press(page, 'Cancel');
  // Nobody is left who would need another admin.
  await start(page, 'Noura', 'Remove the line');
  // Noura is the admin's own line, so the code is the one sent to ADMIN. Removing it ends the
  // login as well.
  await enterCode(page, await codeOf(ADMIN));
  await page.getByRole('dialog').getByRole('button', { name: 'Remove the line' }).click();
  await answer(page, `Your number ${inGroups(ADMIN)} is removed.`, 'Close');
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
});

test('the only admin moves to another account once there is a successor', async ({
  page,
  codeOf,
}) => {
  await start(page, 'Noura', 'Move to another account');
  await page.getByRole('button', { name: 'Move', exact: true }).click();
  // Nobody is chosen yet, and without a successor the account would be left without an admin.
  await expect(page.getByRole('button', { name: 'Confirm' })).toBeDisabled();
  await page.getByRole('radio', { name: 'Faisal' }).click();
  await answer(page, 'Lines', 'Confirm');
  await answer(page, 'Make Faisal the admin?', 'Confirm');

  // The number of FAISAL, who is in this very account, so it is turned down. "Try again" then
  // shows it as 966500000002, with 966 in place of the leading 0.
  await typeNumberToJoin(page, '0500000002');
  await answer(page, 'Lines', 'Confirm');
  await expect(page.getByText('This number is in the same account.')).toBeVisible();
  await press(page, 'Try again');
  await expect(page.getByRole('textbox', { name: 'Mobile number' })).toHaveValue('966500000002');
  await typeNumberToJoin(page, '0500000010');
  await answer(page, 'Lines', 'Confirm');

  const code = await codeOf(HUDA);
  await expect(page.getByRole('dialog').getByText(inGroups(HUDA))).toBeVisible();
  // A wrong code first, then the right one from the same look-up, since the miss leaves it valid.
  await enterCode(page, code === '1111' ? '2222' : '1111');
  await expect(page.getByRole('alert')).toBeVisible();
  await enterCode(page, code);
  await answer(page, `Your number ${inGroups(ADMIN)} has moved.`, 'Close');
  await expect(page.getByRole('button', { name: /^Noura/ })).toBeVisible();
});

test('a line that is not removed says so wherever its admin is, and waits for them', async ({
  page,
  codeOf,
  control,
}) => {
  await start(page, 'Faisal', 'Remove the line');
  await enterCode(page, await codeOf(FAISAL));
  // The request will fail once, and its answer is held back until the admin has gone to the shop.
  // Both have to be in place before the press that sends it.
  await control('faults', { path: 'checkout/validate', status: 500, times: 1 });
  const refuse = await holdAnswers(page, 'checkout/validate');
  await page.getByRole('dialog').getByRole('button', { name: 'Remove the line' }).click();
  await follow(page, '/shop.html');
  await expect(page.getByRole('tab', { name: 'Devices' })).toBeVisible();
  refuse();
  const news = page.getByText(/^We couldn’t confirm this for Faisal/);
  await expect(news).toBeVisible();
  await follow(page, '/manage-account.html');
  // On the page of the account the message gives way to a "Try again" that has waited there. The
  // failure was for one time, so this try succeeds, without another code.
  await expect(news).toHaveCount(0);
  await press(page, 'Try again');
  await answer(page, `${inGroups(FAISAL)} is removed.`, 'Close');
});

test('a line that has left by its own phone is no longer the admin’s to manage', async ({
  page,
  signIn,
}) => {
  // Makes sure that the account was read with Faisal in it before he leaves.
  await expect(line(page, 'Faisal')).toBeVisible();
  await press(page, 'Back');
  // Faisal signs in beside the page, and his request goes straight to the gateway, so the open app
  // isn't told of the move. Coming back to the page has to bring the change to light.
  const { authToken } = await signIn(FAISAL);
  const moved = await page.request.post(
    '/gateway/tvr-exp-account-v1/accounts/subscriptions/transfer',
    {
      headers: { Authorization: authToken },
      data: { source: { phoneNumber: FAISAL }, target: { accountType: 'new' } },
    },
  );
  expect(moved).toBeOK();
  await page.getByRole('button', { name: /^Noura/ }).click();
  await press(page, 'Manage account');
  await expect(line(page, 'Tablet')).toBeVisible();
  await expect(line(page, 'Faisal')).toHaveCount(0);
});
