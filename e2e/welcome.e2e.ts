import { expect, test } from './test';

test('the app speaks English, then Arabic from right to left, after one restart', async ({
  page,
}) => {
  let starts = 0;
  page.on('domcontentloaded', () => (starts += 1));

  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');

  await page.getByRole('button', { name: 'العربية' }).click();
  await expect(page.getByRole('button', { name: 'تسجيل الدخول' })).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
  expect(starts).toBe(2);
});

test('a wide window frames the app, beside the people and their codes', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 900 });
  await page.goto('/');
  await expect(page.frameLocator('iframe').getByRole('button', { name: 'Sign in' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^9665/ }).first()).toBeVisible();
});
