/*
 * Drives a product's own page, and the sheet in which an add-on is bought for a line. On the page,
 * colour and size together decide the price, the stock and the id that is sold. The page shows
 * only names, so the tests also look into the cart requests with `received` to see which variant
 * or line was really sent.
 */
import type { Page } from '@playwright/test';
import { ADMIN, follow } from './steps';
import { expect, test } from './test';

/** In three colours, each with 128 or 256 GB; the larger one in sky is sold out. */
const PHONE = 'SRV1110211000';
const WATCH = 'SRV1110215000';
const linkTo = (productId: string) => `/shop.html?dl_itemid=${productId}`;

async function openPhone(page: Page) {
  await page.goto(linkTo(PHONE));
  // The page picks 128 GB by itself. Waiting for that gives every test the same variant to start
  // from.
  await page.getByRole('radio', { name: '128 GB', checked: true }).waitFor();
}
const choose = (page: Page, name: string) => page.getByRole('radio', { name }).click();
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const price = (page: Page, amount: string) => page.getByRole('img', { name: `${amount} SAR` });

/** What the back end was asked to put into a cart, by the id that it is sold under. */
const soldIn = (body: unknown) => JSON.stringify(body).match(/SRV11102110[1-9]\d/g);

test('price and stock follow the colour and the size, and what was chosen goes into the basket', async ({
  page,
  remember,
  received,
}) => {
  await remember(ADMIN);
  await openPhone(page);
  await expect(price(page, '1099.00')).toBeVisible();

  await choose(page, '256 GB');
  await expect(price(page, '1299.00')).toBeVisible();
  await choose(page, 'Sky');
  // The larger size is sold out in sky, so the change of colour falls back to 128 GB. It can still
  // be picked by hand, and then the page says 'Sold out' and hides 'Buy now'.
  await expect(page.getByRole('radio', { name: '128 GB', checked: true })).toBeVisible();
  await expect(price(page, '1099.00')).toBeVisible();
  await choose(page, '256 GB');
  await expect(button(page, 'Sold out')).toBeDisabled();
  await expect(button(page, 'Buy now')).toBeHidden();
  await choose(page, 'Midnight');
  // Midnight has the larger size in stock, so this time the size stays as it was chosen.
  await expect(page.getByRole('radio', { name: '256 GB', checked: true })).toBeVisible();

  await button(page, 'Add to basket').click();
  const company = page.getByRole('dialog', { name: 'Goes well with it' });
  await expect(company).toBeVisible();
  const [added] = await received('/shopping-carts');
  // `soldIn` finds only ids whose last two digits are 10 or more. SRV1110211031 counts, while the
  // product's own id, ending in 00, does not, so this fails if the phone was sent without a
  // variant.
  expect(soldIn(added?.body)).toEqual(['SRV1110211031']);
  // The message above it, which tells of the basket, has one too.
  const close = company.getByRole('button', { name: 'Close' }).first();
  await close.click();
  await expect(company).toBeHidden();

  // The same again joins its line in the basket, and is still told.
  await button(page, 'Add to basket').click();
  // Clicking waits for the button to appear, so this also shows that the sheet came up a second
  // time.
  await close.click();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('tab', { name: 'Devices' })).toBeVisible();
});

test('a guest follows a link from one product to another, and buys it at once, pressing twice', async ({
  page,
  received,
  control,
}) => {
  await page.goto(linkTo(WATCH));
  // The first product has to be on screen before the link is followed. Otherwise its heading being
  // hidden later would prove nothing.
  await page.getByRole('heading', { name: 'Wahj Watch' }).waitFor();
  await follow(page, linkTo(PHONE));
  await page.getByRole('heading', { name: 'Saqr Lite' }).waitFor();
  await expect(page.getByRole('heading', { name: 'Wahj Watch' })).toBeHidden();
  await choose(page, 'Sky');
  // Refuses one cart only, so that the next press on 'Buy now' is accepted.
  await control('faults', {
    path: 'shopping-carts',
    status: 409,
    body: { errorCode: 'SCM-024' },
    times: 1,
  });
  await button(page, 'Buy now').click();
  await expect(
    page.getByText('This product can’t be ordered for this account or line.'),
  ).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();

  await button(page, 'Buy now').dblclick();
  await expect(page.getByRole('heading', { name: 'Where should it go?' })).toBeVisible();
  // The refused attempt reached the back end as well and is left out by its status. What remains
  // must be a single cart, so a double click that sent two would fail here.
  const carts = (await received('/shopping-carts')).filter(({ status }) => status !== 409);
  expect(carts.map(({ body }) => soldIn(body))).toEqual([['SRV1110211020']]);
});

test('the sheet of a card sells an add-on for the line that was chosen', async ({
  page,
  remember,
  received,
}) => {
  await remember(ADMIN);
  await page.goto('/shop.html?dl_shopcat=Add-Ons');
  await button(page, 'Buy: Extra 5 GB').first().click();
  const sheet = page.getByRole('dialog', { name: 'Extra 5 GB' });
  await sheet.getByRole('radio', { name: 'Faisal' }).click();
  await sheet.getByRole('button', { name: 'Add to basket' }).click();
  await expect(page.getByRole('dialog', { name: 'Goes well with it' })).toBeVisible();
  await expect(sheet).toBeHidden();
  const [added] = await received('/shopping-carts');
  // The body is compared as text, so this holds only while `id` is written before `type`. The
  // number shows that the add-on went to the line picked in the sheet.
  expect(JSON.stringify(added?.body)).toContain(
    '"relatedEntity":[{"id":"966500000002","type":"msisdn"}]',
  );
});
