/*
 * Drives the built page through what a newcomer meets: the choice of language, its failure, and
 * the wide window that frames the app. The language tests press the button that names the other
 * language and read the result from the sign-in button, whose text differs between the two.
 */
import { press } from './steps';
import { expect, test } from './test';

test('the app speaks English, then Arabic from right to left, after one restart', async ({
  page,
}) => {
  // The first load counts as one, so a total of 2 means exactly one restart.
  let starts = 0;
  page.on('domcontentloaded', () => (starts += 1));

  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  await expect(page.locator('html[dir=ltr][lang=en]')).toBeVisible();

  await page.getByRole('button', { name: 'العربية' }).click();
  await expect(page.getByRole('button', { name: 'تسجيل الدخول' })).toBeVisible();
  await expect(page.locator('html[dir=rtl][lang=ar]')).toBeVisible();
  expect(starts).toBe(2);
});

test('a language whose texts don’t come leaves the one that works, also at the next start', async ({
  page,
}) => {
  await page.goto('/');
  const signIn = page.getByRole('button', { name: 'Sign in' });
  const texts = /translation\/ar/;
  await page.route(texts, (route) => route.fulfill({ status: 503, body: '' }));
  await press(page, 'العربية');
  await expect(page.getByText(/^The other language can’t be loaded/)).toBeVisible();
  // The texts still fail during this reload, so a stored choice of Arabic would show here.
  await page.reload();
  await expect(signIn).toBeVisible();

  await page.unroute(texts);
  await press(page, 'العربية');
  await expect(page.getByRole('button', { name: 'تسجيل الدخول' })).toBeVisible();
});

test('a wide window frames the app, beside the people and their codes', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 900 });
  await page.goto('/');
  await expect(page.frameLocator('iframe').getByRole('button', { name: 'Sign in' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^9665/ }).first()).toBeVisible();
});

test('an address can frame a page of the app, and nothing else', async ({ page, baseURL }) => {
  const framed = async (address: string) => {
    // Going from one hash to another on the same page loads nothing anew, and the script that
    // reads the hash would not run again.
    await page.goto('about:blank');
    await page.goto(`/frame.html#${address}`);
    return page.locator('iframe').getAttribute('src');
  };
  expect(await framed('/shop.html?a=1')).toBe(`${baseURL}/shop.html?a=1`);
  // This address and the next parse well but have another origin, so the frame falls back to the
  // start page.
  expect(await framed('javascript:document.title')).toBe('/');
  expect(await framed('//example.com/')).toBe('/');
});
