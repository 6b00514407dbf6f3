/*
 * Drives the builder in which a plan for a new line is mixed from data, minutes and a duration, up
 * to the basket or the checkout. Each step changes the total, and what is bought has to be the mix
 * that this total was worked out for. One test gets there by a link to the product, the others
 * through the shop's tab with `openBuilder`. Slowed or failing requests show that a price which
 * isn't settled can't be bought and that every failure here can be retried.
 */
import type { Page } from '@playwright/test';
import { ADMIN, CARTS, press } from './steps';
import { expect, test } from './test';

/**
 * `exact` matters for amounts: without it '7.50 SAR' would be found in '57.50 SAR' too.
 */
const total = (page: Page, amount: string) =>
  page.getByRole('img', { name: `${amount} SAR`, exact: true });
const pill = (page: Page, name: string) => page.getByRole('group', { name, exact: true });

async function openBuilder(page: Page) {
  await page.goto('/');
  await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).click();
  await page.getByRole('tab', { name: 'SIM and eSIM' }).click();
  await page.getByText('New line, your own mix').first().click();
}

test('a plan is put together for a new line, its price follows, and it is bought as it was priced', async ({
  page,
  remember,
  received,
}) => {
  await remember(ADMIN);
  await openBuilder(page);
  await expect(page.getByText('VAT and delivery included')).toBeVisible();
  await page.getByRole('radio', { name: 'eSIM' }).click();
  await expect(total(page, '57.50')).toBeVisible();
  await press(page, 'More data');
  await expect(total(page, '86.25')).toBeVisible();
  await press(page, 'More minutes');
  await expect(total(page, '103.50')).toBeVisible();
  await page.getByRole('radio', { name: '7 days' }).click();
  // Another duration brings amounts and prices of its own, so the steps made before don't carry
  // over. The total falls from 103.50 to 23.00, and one step of data now adds 11.50, where it
  // added 28.75 for the longer duration.
  await expect(pill(page, 'Data: 3 GB')).toBeVisible();
  await expect(total(page, '23.00')).toBeVisible();
  await press(page, 'More data');
  await expect(total(page, '34.50')).toBeVisible();

  await press(page, 'Buy now');
  await expect(page.getByRole('navigation')).toBeHidden();
  // Pricing sends carts as well, so the purchase is the last of these requests. The hidden
  // navigation is awaited first, since `received` gives only what has arrived by then.
  const bought = (await received(CARTS)).at(-1)?.body;
  expect(bought).toMatchObject({
    type: 'buynow',
    cartItem: [
      {
        product: { id: 'SRV1110010012' },
        cartItem: [
          { product: { id: 'BND1000003' } },
          {
            cartItem: [{ product: { id: 'SRV1110010122' } }, { product: { id: 'SRV1110010131' } }],
          },
        ],
      },
    ],
  });
});

test('quick steps with slow answers end in what is marked, and only that can be bought', async ({
  page,
  remember,
  control,
}) => {
  await remember(ADMIN);
  // A link leads to the product's own page, which can't sell it as it stands.
  await page.goto('/shop.html?dl_itemid=SRV1110010012');
  await press(page, 'Buy now');
  await page.getByRole('radio', { name: 'eSIM' }).click();
  await expect(total(page, '57.50')).toBeVisible();
  // No `times` here, so every cart request from now on is slow and the presses below run ahead of
  // their prices.
  await control('faults', { path: CARTS, delay: 300 });
  await press(page, 'More data');
  await press(page, 'More data');
  await press(page, 'More minutes');
  await press(page, 'Less data');
  const add = page.getByRole('button', { name: 'Add to basket' });
  // While the price is behind the steps, nothing can be added. Two steps up and one down leave the
  // data one step up, with the minutes one step up too: the same mix that cost 103.50 in the test
  // before.
  await expect(add).toBeDisabled();
  await expect(pill(page, 'Data: 30 GB')).toBeVisible();
  await expect(add).toBeEnabled();
  await expect(total(page, '103.50')).toBeVisible();
  await add.click();
  await expect(
    page.getByRole('button', { name: 'In your basket: 1. Total: 103.50 SAR', exact: true }),
  ).toBeVisible();
});

test('whatever fails can be tried again', async ({ page, remember, control }) => {
  await remember(ADMIN);
  // Each fault is used up by one request, so it has to be planted just before the press that is
  // meant to meet it.
  const fail = (path: string) => control('faults', { path, status: 500, times: 1 });
  await fail('offers/SRV1110010012');
  await openBuilder(page);
  await expect(page.getByText('Something went wrong on our side.')).toBeVisible();
  await fail(CARTS);
  await press(page, 'Try again');
  await expect(page.getByText(/^We couldn’t work out the price/)).toBeVisible();
  // The retry after a failed price asks for the offers again too, so this fault turns the next
  // attempt into the general failure.
  await fail('offers/browse');
  await press(page, 'Try again');
  await expect(page.getByText('Something went wrong on our side.')).toBeVisible();
  await press(page, 'Try again');
  // No eSIM was chosen in this test, hence 74.75 and not the 57.50 that the other tests begin
  // with.
  await expect(total(page, '74.75')).toBeVisible();
});
