/*
 * Drives the profile page: contact details, the line's name, addresses, the contract and the code
 * of an eSIM. Several tests leave a form by a link while it is open or while its save is still
 * unanswered, and then come back. What was typed has to be there again for the same detail of the
 * same line, and must not turn up for another.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { ADMIN, follow, holdAnswers, notice, press } from './steps';
import { expect, test } from './test';

/**
 * The switcher is found by the name of the line in view, so `from` must be that line, under its
 * present name.
 */
async function selectLine(page: Page, from: string, to: string) {
  await page.getByRole('button', { name: from }).first().click();
  await press(page, to);
}

type Control = (path: string, body: unknown) => Promise<void>;

/** Saves, and has gone where a notice leads before the back end refuses. */
async function failWhileAway(page: Page, control: Control, path: string, method: string) {
  // The fault and the hold are both in place before Save. The refusal is thus certain, but reaches
  // the page only when `answer` is called, after the form has been left. The `$` ends the pattern,
  // so longer paths aren't caught.
  await control('faults', { path: `${path}$`, method, status: 500, times: 1 });
  const answer = await holdAnswers(page, `${path}$`);
  await press(page, 'Save');
  await follow(page, '/inbox.html');
  await expect(page.getByRole('heading', { name: 'Inbox' })).toBeVisible();
  // While the form is still leaving, what is typed in it is there, too.
  await expect(page.locator('[role=dialog]')).toHaveCount(0);
  // Listening begins before the answer is let go, or the response could pass unnoticed.
  const hasFailed = page.waitForResponse((response) => response.status() === 500);
  answer();
  await hasFailed;
}

test('each detail is refused at its field, changed, and still there after a restart', async ({
  page,
  remember,
  control,
}) => {
  await remember(ADMIN);
  await page.goto('/profile.html');
  await press(page, 'Change: Email');
  const field = page.getByRole('textbox', { name: 'Email' });
  await field.fill('noura@');
  await expect(field).toHaveAccessibleDescription(/isn’t a complete email address/);
  // An incomplete address is refused at the field already, so it can't be sent at all.
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  await field.fill('noura@tavro.example');
  await control('faults', { path: '/contact$', method: 'PATCH', status: 500, times: 1 });
  await press(page, 'Save');
  await press(page, 'Try again');
  await expect(notice(page, 'noura@tavro.example')).toBeVisible();

  await press(page, 'Change: Date of birth');
  // The first group holds the day. Choosing 16 there, with the month and the year left alone,
  // gives 1988-04-16.
  await page.getByRole('radiogroup').first().getByRole('radio', { name: '16' }).click();
  await press(page, 'Save');
  await expect(notice(page, '1988-04-16')).toBeVisible();

  await selectLine(page, 'Noura', 'Tablet');
  await press(page, 'Change: Line name');
  // Its user looks after no account, unlike who changes the name.
  await expect(notice(page, 'User')).toBeVisible();
  await page.getByRole('textbox', { name: 'Line name' }).fill('Reading');
  await press(page, 'Save');
  // The account header has it too.
  await expect(page.getByRole('button', { name: 'Reading' })).toBeVisible();

  // Loads the page anew, so the changes have to come from what was saved and not from the page's
  // memory.
  await page.goto('/profile.html');
  await expect(notice(page, 'noura@tavro.example')).toBeVisible();
  await expect(notice(page, '1988-04-16')).toBeVisible();
  await selectLine(page, 'Noura', 'Reading');
  // The email belongs to the other line and must go when this one comes into view.
  await expect(notice(page, 'noura@tavro.example')).toBeHidden();
  await expect(notice(page, 'Reem Al-Harbi')).toBeVisible();
});

test('a change that fails while a notice leads elsewhere is tried again as it was made', async ({
  page,
  remember,
  control,
}) => {
  await remember(ADMIN);
  await page.goto('/profile.html');
  await press(page, 'Change: Email');
  await page.getByRole('textbox', { name: 'Email' }).fill('noura@tavro.example');
  await failWhileAway(page, control, '/contact', 'PATCH');
  await press(page, 'Back');
  // Nothing is typed again, so the address that appears next can only come from what the form
  // kept. The same goes for the new postal address below, which is sent with POST and not PATCH.
  await press(page, 'Try again');
  await expect(notice(page, 'noura@tavro.example')).toBeVisible();

  await page.getByRole('tab', { name: 'Addresses' }).click();
  await press(page, 'New address');
  await page.getByRole('textbox', { name: 'Name' }).fill('Summer house');
  await failWhileAway(page, control, '/address', 'POST');
  await press(page, 'Back');
  await press(page, 'Try again');
  await expect(page.getByRole('heading', { name: 'Summer house' })).toBeVisible();
});

test('that an address wasn’t changed is said of no other detail', async ({
  page,
  remember,
  control,
}) => {
  await remember(ADMIN);
  await page.goto('/profile.html');
  await page.getByRole('tab', { name: 'Addresses' }).click();
  // The refusal isn't limited in number, so it stays in force and the message can't go because a
  // later attempt worked.
  await control('faults', { path: '/address$', method: 'PATCH', status: 500 });
  await page.getByRole('switch').first().click();
  await expect(page.getByText('We couldn’t make this change')).toBeVisible();
  await follow(page, '/profile.html?inv=true');
  await page.getByRole('tab', { name: 'Details' }).click();
  await press(page, 'Change: Email');
  await expect(page.getByRole('textbox', { name: 'Email' })).toBeVisible();
  // Checked only once the email field is visible, since the message would also be absent from a
  // form that hasn't opened yet.
  await expect(page.getByText('We couldn’t make this change')).toBeHidden();
});

test('what was begun for one line isn’t saved for the next one in view', async ({
  page,
  remember,
  control,
}) => {
  await remember(ADMIN);
  await page.goto('/profile.html');
  await press(page, 'Change: Line name');
  await follow(page, '/inbox.html');
  await expect(page.getByRole('heading', { name: 'Inbox' })).toBeVisible();
  // The name form was left by a link and not closed, so what it held is still kept when the line
  // changes.
  await selectLine(page, 'Noura', 'Tablet');
  await press(page, 'Back');
  await press(page, 'Change: Line name');
  // The form has to begin with this line's own name. If it kept the other one, saving would rename
  // the wrong line.
  await expect(page.getByRole('textbox', { name: 'Line name' })).toHaveValue('Tablet');
  await press(page, 'Back');

  await page.getByRole('tab', { name: 'Addresses' }).click();
  await press(page, 'New address');
  await page.getByRole('textbox', { name: 'Name' }).fill('Summer house');
  await failWhileAway(page, control, '/address', 'POST');
  // The address that failed was meant for the line now being left. The form for 'Home' on the
  // other line must show 'Home', not the kept 'Summer house'.
  await selectLine(page, 'Tablet', 'Noura');
  await press(page, 'Back');
  await press(page, 'Change, Home');
  await expect(page.getByRole('textbox', { name: 'Name' })).toHaveValue('Home');
});

test('a contract is opened, and the code of an eSIM shown', async ({ page, remember }) => {
  await remember(ADMIN);
  await page.goto('/profile.html?inv=true');
  // Waiting for the download starts before the press that sets it off, so that the event can't be
  // missed.
  const opened = page.waitForEvent('download');
  await press(page, 'See your contract');
  // latin1 turns each byte into one character, so a file that isn't plain text can be searched
  // without decoding errors.
  const file = await readFile(await (await opened).path(), 'latin1');
  expect(file).toContain('Noura Al-Harbi');

  await selectLine(page, 'Noura', 'Faisal');
  await page.getByRole('tab', { name: 'Details' }).click();
  await press(page, 'Scan the code to install your eSIM.');
  await expect(page.getByRole('img', { name: 'Activation code of your eSIM' })).toBeVisible();
});
