import { ADMIN, buy, press } from './steps';
import { expect, test } from './test';

const SUBMIT = '/checkout/submit';

test.beforeEach(async ({ page, remember }) => {
  await remember(ADMIN);
  await page.goto('/');
  await expect(page.getByRole('navigation')).toBeVisible();
});

test('whoever goes on pressing Enter pays once, and stands at the button again when it has failed', async ({
  page,
  control,
  received,
}) => {
  await buy(page, 'SRV1110002005');
  await press(page, 'Account balance');
  const pay = page.getByRole('button', { name: /^Pay SAR/ });
  await expect(pay).toBeEnabled();
  await control('faults', { path: SUBMIT, status: 422, delay: 1500, times: 1 });
  await pay.press('Enter');
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeFocused();
  for (const key of ['Enter', 'Tab', 'Enter', 'Shift+Tab', 'Shift+Tab', 'Enter'])
    await page.keyboard.press(key);
  await expect(page.getByRole('alert')).toContainText('That didn’t go through');
  await expect(pay).toBeFocused();
  expect(await received(SUBMIT)).toHaveLength(1);
});

test('what is shown again has the focus where it was', async ({ page }) => {
  await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).press('Enter');
  await page.getByRole('tab', { name: 'Devices' }).press('Enter');
  const back = page.getByRole('button', { name: 'Back' });
  // A list in the place of another, and a page of its own.
  for (const name of ['See all: Phones', /Saqr Lite/]) {
    const opener = page.getByRole('button', { name }).first();
    await opener.press('Enter');
    await expect(back).toBeVisible();
    // The keyboard goes on at the beginning of what has come.
    await page.keyboard.press('Tab');
    await expect(back).toBeFocused();
    await page.keyboard.press('Enter');
    await expect(opener).toBeFocused();
  }
});
