/*
 * Acts out what an account holder does with a line's options, from barring calls abroad to buying
 * the call control, filling its lists and ending it. The tests set the server's faults and clock
 * and count the requests it received. Each one says who is remembered before it loads the account
 * page, because what is allowed depends on whose line it is. Several buttons are clicked twice in
 * a row, and the counts show that only one request went out. An order can stand as “Changing”
 * until the clock is moved on.
 */
import type { Page } from '@playwright/test';
import { ADMIN, CARTS, codeField, follow, holdAnswers, press } from './steps';
import { expect, test } from './test';

/** Has a line with an allow list: two countries and three numbers. */
const TURKI = '966500000021';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const toggle = (page: Page, name: string) => page.getByRole('switch', { name });
/**
 * Takes a pattern because the button's name carries its state as well, such as “Call control, On”;
 * one that ends before the comma fits whatever the state is.
 */
const option = (page: Page, name: RegExp) => page.getByRole('button', { name });
/**
 * Names are otherwise matched as part of a longer one and in upper or lower case, so “Add” would
 * find “Add numbers” too, and a click that finds two buttons fails.
 */
const pressExactly = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).click();

const pressOptions = (page: Page, line: string) =>
  page.getByRole('group', { name: line }).getByRole('button', { name: 'More options' }).click();

/**
 * Loads the page anew, so what is seen next doesn't rest on what the open page had in memory.
 */
async function openOptions(page: Page, line: string) {
  await page.goto('/manage-account.html');
  await pressOptions(page, line);
}

test('calls and messages abroad are barred with a code, by the line itself', async ({
  page,
  remember,
  codeOf,
  received,
}) => {
  await remember(ADMIN);
  await openOptions(page, 'Faisal');
  await option(page, /^Block calls and messages abroad/).click();
  await expect(page.getByText('Only from the line itself')).toBeVisible();
  await press(page, 'Got it');

  await openOptions(page, 'Noura');
  await option(page, /^Block calls and messages abroad/).click();
  await expect(page.getByRole('button', { name: 'Continue' })).toBeDisabled();
  // Barring both includes the calls: this one switch turns the other on with it.
  await toggle(page, 'Neither calls nor messages').click();
  await expect(toggle(page, 'No international calls')).toBeChecked();
  await page.getByRole('button', { name: 'Continue' }).dblclick();
  await expect(codeField(page)).toBeFocused();
  // Counted once the code field has the focus: the second click on Continue has sent nothing more.
  expect(await received('service/validate')).toHaveLength(1);
  await page.keyboard.type(await codeOf(ADMIN));
  await page.getByRole('button', { name: 'Confirm' }).dblclick();
  await expect(heading(page, 'Your change is on its way')).toBeVisible();
  expect(await received('service/submit')).toHaveLength(1);
  await expect(page.getByRole('dialog')).toBeHidden();

  await press(page, 'Close');
  await openOptions(page, 'Noura');
  await expect(option(page, /^Block calls and messages abroad, On/)).toBeVisible();

  await option(page, /^Block calls and messages abroad/).click();
  await toggle(page, 'No international calls').click();
  await press(page, 'Continue');
  await expect(codeField(page)).toBeFocused();
  const code = await codeOf(ADMIN);
  // A wrong code whatever the right one is: for 1111 it types 2222, for any other 1111.
  await page.keyboard.type(code === '1111' ? '2222' : '1111');
  await press(page, 'Confirm');
  await expect(heading(page, 'Sorry about that')).toBeVisible();
  await press(page, 'Try again');
  await expect(page.getByRole('group', { name: 'Noura' })).toBeVisible();
});

test('who takes calls abroad for blocked hears that they aren’t', async ({
  page,
  remember,
  codeOf,
  control,
}) => {
  await remember(ADMIN);
  await openOptions(page, 'Noura');
  await option(page, /^Block calls and messages abroad/).click();
  await toggle(page, 'No international calls').click();
  await press(page, 'Continue');
  await expect(codeField(page)).toBeFocused();
  await page.keyboard.type(await codeOf(ADMIN));
  await control('faults', { path: 'service/submit', status: 500, times: 1 });
  // The refusal is held back until refuse() lets it go, which has to be arranged before Confirm is
  // pressed. It then arrives when the customer is already in the shop.
  const refuse = await holdAnswers(page, 'service/submit');
  await press(page, 'Confirm');
  await follow(page, '/shop.html');
  await expect(page.getByRole('tab', { name: 'Devices' })).toBeVisible();
  refuse();
  await expect(page.getByText(/^We couldn’t confirm this for 966/)).toBeVisible();
});

test('a list holds twenty numbers and countries, is saved, and goes with the call control', async ({
  page,
  remember,
  control,
  received,
}) => {
  await remember(TURKI);
  await openOptions(page, 'Turki');
  await option(page, /^Call control, On/).click();
  await press(page, 'Your lists');
  await option(page, /^Allow list/).click();
  await press(page, 'Remove: Egypt');
  await press(page, 'Back');
  // Nothing is changed before it is saved, which can be done here, too.
  await expect(page.getByRole('button', { name: 'Save the list' })).toBeEnabled();
  // The count takes in what isn't saved yet: five entries less Egypt are four.
  await option(page, /^Allow list.*\(4\)/).click();

  await pressExactly(page, 'Add');
  await press(page, 'Numbers');
  const field = page.getByRole('textbox');
  const add = page.getByRole('button', { name: 'Add', exact: true });
  // The first two numbers are turned down: one lacks the country code, the other is on the list.
  // The third one empties the field, and makes it five entries again.
  await field.fill('0500000022');
  await add.click();
  await expect(page.getByText(/^Type the number with its country code/)).toBeVisible();
  await field.fill('966500000022');
  await add.click();
  await expect(page.getByText('This number is on the list already.')).toBeVisible();
  await field.fill('966500000024');
  await add.click();
  await expect(field).toHaveValue('');
  await press(page, 'Done');

  await pressExactly(page, 'Add');
  await press(page, 'Countries');
  await page.getByRole('textbox', { name: 'Search' }).fill('an');
  // Looks for its boxes anew at each use. A box that was ticked drops out, so first() is then the
  // next free one.
  const free = page.getByRole('checkbox', { checked: false });
  // Starts from the five entries there are now and ticks fifteen countries, up to twenty. The
  // search has to leave at least sixteen unticked, as the check after the loop needs one more.
  for (let entries = 5; entries < 20; entries += 1) {
    await expect(free.first()).toBeEnabled();
    await free.first().click();
  }
  await expect(free.first()).toBeDisabled();
  await expect(page.getByText(/^The list is full/)).toBeVisible();
  await press(page, 'Done');
  await expect(heading(page, 'Allow list (20)')).toBeVisible();

  await control('faults', { method: 'POST', path: CARTS, status: 500, times: 1 });
  await press(page, 'Save the list');
  await expect(heading(page, 'Sorry about that')).toBeVisible();
  await press(page, 'Try again');
  await page.getByRole('button', { name: 'Save the list' }).dblclick();
  await expect(heading(page, 'Your list is saved')).toBeVisible();
  expect(await received('checkout/submit')).toHaveLength(1);
  await press(page, 'Close');
  await expect(page.getByRole('group', { name: 'Turki' })).toBeVisible();

  await control('clock', { forward: 60 });
  await openOptions(page, 'Turki');
  await option(page, /^Call control, On/).click();
  await press(page, 'Your lists');
  await option(page, /^Allow list.*\(20\)/).click();
  await expect(page.getByRole('button', { name: 'Remove: 966500000024' })).toBeVisible();
  await press(page, 'Back');
  await press(page, 'Back');

  await press(page, 'End it');
  await page.getByRole('button', { name: 'End it' }).dblclick();
  await expect(page.getByText(/^Call control ends for this line/)).toBeVisible();
  // Counts from the start of the test: one for the list, one for the end of the call control.
  expect(await received('checkout/submit')).toHaveLength(2);
  await control('clock', { forward: 60 });
  await openOptions(page, 'Turki');
  await expect(option(page, /^Call control, Decide/)).toBeVisible();
});

test('the call control is bought, and then has its first list', async ({
  page,
  remember,
  control,
  received,
}) => {
  await remember(ADMIN);
  await openOptions(page, 'Noura');
  await option(page, /^Call control/).click();
  await expect(page.getByText('SAR 10.35 a month')).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).dblclick();
  await expect(heading(page, 'Payment')).toBeVisible();
  // The basket may be read at the same address, so only what was posted counts.
  expect((await received(CARTS)).filter(({ method }) => method === 'POST')).toHaveLength(1);
  // Whoever comes back and goes on again buys it once.
  await press(page, 'Back');
  await press(page, 'Continue');
  // Exact, so that “SAR 10.35 a month” from the step before can't pass for the amount to pay.
  await expect(page.getByText('SAR 10.35', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Pay now' }).dblclick();
  await expect(heading(page, 'Call control is on its way')).toBeVisible();
  // The account page still has the balance from before.
  const isReadAgain = page.waitForRequest(/type=wallet/);
  // The wait has begun before this press, since a request sent at once would otherwise be missed.
  await press(page, 'Close');
  await isReadAgain;
  // Without loading the page anew: the change takes only a few seconds.
  await pressOptions(page, 'Noura');
  await option(page, /^Call control, Changing/).click();
  await expect(page.getByText(/^Call control is being changed for this line/)).toBeVisible();

  await control('clock', { forward: 60 });
  await openOptions(page, 'Noura');
  await option(page, /^Call control, On/).click();
  await press(page, 'Your lists');
  await toggle(page, 'Use the block list').click();
  await pressExactly(page, 'Continue');
  await press(page, 'Add numbers');
  await page.getByRole('textbox').fill('201001234567');
  await page.getByRole('button', { name: 'Add', exact: true }).click();
  await press(page, 'Done');
  await press(page, 'Save the list');
  await expect(heading(page, 'Your list is saved')).toBeVisible();
});
