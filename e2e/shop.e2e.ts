/*
 * Walks through the shop as a remembered customer: sorting, favourites, basket, a category that
 * fails and links to a category. `openShop` goes there through the navigation, while the link
 * tests start on the link itself. Besides what is shown, the first test reads the calls that the
 * back end received, to see that favourites and recommendations were asked for with the right
 * parameters.
 */
import { type Page } from '@playwright/test';
import { ADMIN, follow } from './steps';
import { expect, test } from './test';

const category = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
/**
 * The name is matched in part, so "Saqr 12" may find several hearts; callers narrow the result
 * where that matters.
 */
const heart = (page: Page, name: string) =>
  page.getByRole('checkbox', { name: `Favourite: ${name}` });
const sortBy = async (page: Page, order: string) => {
  await page.getByRole('button', { name: 'Sort' }).click();
  await page.getByRole('button', { name: order }).click();
};
const openShop = async (page: Page, name: string) => {
  await page.goto('/');
  await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).click();
  await category(page, name).click();
};

test('a customer finds the cheapest phone, keeps it, and puts something else into the basket', async ({
  page,
  remember,
  received,
}) => {
  await remember(ADMIN);
  await openShop(page, 'Devices');
  await page.getByRole('button', { name: 'See all: Phones' }).click();
  await expect(page.getByText('Lawh 11')).toBeHidden();
  await sortBy(page, 'Lowest price first');
  const phones = page.getByRole('checkbox', { name: /^Favourite: (Saqr|Najm)/ });
  // Hidden hearts may stand earlier in the document, so they are filtered out before the first one
  // is taken as the cheapest.
  await expect(phones.filter({ visible: true }).first()).toHaveAccessibleName(
    'Favourite: Saqr Lite',
  );
  await heart(page, 'Saqr Lite').filter({ visible: true }).click();
  await page.getByRole('button', { name: 'Back' }).click();

  // A new start shows that the favourite outlives the page's memory.
  await page.reload();
  await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).click();
  await page.getByRole('button', { name: 'Favourites, 1' }).click();
  await expect(heart(page, 'Saqr Lite').filter({ visible: true })).toBeChecked();
  // Earlier categories have called the same address, so the last call is the one for the
  // favourites; with one favourite its filter holds a single product code.
  const [favourites] = (await received('offers/browse')).slice(-1);
  expect(new URLSearchParams(favourites?.query).get('filter')).toBe('productCode=SRV1110211000');

  await category(page, 'Add-ons').click();
  await page.getByRole('button', { name: 'Buy: Social week' }).click();
  await page.getByRole('button', { name: 'Add to basket' }).click();
  const recommendations = page.getByRole('dialog', { name: 'Goes well with it' });
  await expect(recommendations.getByRole('button', { name: /Extra 5 GB/ })).toBeVisible();
  // What has just been added must not be recommended again.
  await expect(recommendations.getByText('Social week')).toBeHidden();
  // The plans, on which the shop opens, ask for their price with a cart of their own.
  const carts = (await received('shopping-carts')).filter(({ method }) => method === 'POST');
  expect(JSON.stringify(carts.at(-1)?.body)).toContain('SRV1110003005');
  const [asked] = await received('offers/recommendations');
  // The recommendations depend on the basket, so the request has to name a cart, whichever it is.
  expect(new URLSearchParams(asked?.query).get('shoppingCartId')).toBeTruthy();

  await recommendations.getByRole('button', { name: /Extra 5 GB/ }).click();
  await expect(recommendations).toBeHidden();
  await expect(page.getByText('Extra 5 GB').filter({ visible: true }).first()).toBeVisible();
});

test('a category that fails leaves the way to the others, and loads again', async ({
  page,
  remember,
  control,
}) => {
  await remember(ADMIN);
  await openShop(page, 'Add-ons');
  // Waits until this category has loaded, so that its own request can't use up one of the faults
  // set next.
  await expect(heart(page, 'Social week')).toBeVisible();
  // One fault is for Devices and one for SIM and eSIM; the request after "Try again" is then the
  // first to succeed.
  await control('faults', { path: 'offers/browse', status: 500, times: 2 });
  await category(page, 'Devices').click();
  await expect(page.getByRole('alert')).toHaveText(/couldn’t load this/);
  await category(page, 'SIM and eSIM').click();
  await expect(page.getByRole('alert')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  // The retry must load the category chosen last, not the one that failed first.
  await expect(category(page, 'SIM and eSIM')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('checkbox', { name: /^Favourite: New line/ }).first()).toBeVisible();
});

test('a link opens its category whatever is open, and each time it is followed', async ({
  page,
  remember,
}) => {
  await remember(ADMIN);
  // The link writes "Add-Ons" where the tab is called "Add-ons".
  const link = '/shop.html?dl_shopcat=Add-Ons';
  await page.goto('/shop.html?dl_shopcat=Devices');
  await expect(category(page, 'Devices')).toHaveAttribute('aria-selected', 'true');
  // Opens a list within the shop, so that the link also has to lead out of it.
  await page.getByRole('button', { name: 'See all: Phones' }).click();
  await follow(page, link);
  await expect(heart(page, 'Social week')).toBeVisible();

  await category(page, 'Devices').click();
  await expect(heart(page, 'Saqr 12').first()).toBeVisible();
  // The address is the same as before, yet it must take effect again after the customer has moved
  // on to another category.
  await follow(page, link);
  await expect(heart(page, 'Social week')).toBeVisible();
});
