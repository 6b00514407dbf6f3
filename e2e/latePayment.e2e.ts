/*
 * Checks what becomes of a payment that the page has given up on when it reaches the back end
 * after a second one. The first request is caught and dropped, the basket is changed and paid for
 * again, and then the caught request is sent after all.
 */
import type { Page, Request, Route } from '@playwright/test';
import { addToBasket, ADMIN, openAddOns, openBasket, press } from './steps';
import { expect, test } from './test';

const SUBMIT = '/checkout/submit';

const pay = (page: Page) => page.getByRole('button', { name: /^Pay SAR/ });
const placed = (page: Page) => page.getByRole('heading', { name: 'Your order is placed' });

/** Loses the next payment on its way. What this gives lets it arrive after all, and tells the answer. */
async function losePayment(page: Page) {
  let held: Request | undefined;
  const lose = (route: Route) => {
    held = route.request();
    return route.abort();
  };
  // Only one request is caught, so the second payment gets through.
  await page.route(`**${SUBMIT}*`, lose, { times: 1 });
  return async () => {
    if (!held) throw new Error('Nothing was paid yet');
    // The request is sent from outside the page, so the sign-in has to be copied from the lost
    // one.
    const { authorization = '' } = await held.allHeaders();
    const answer = await page.request.post(held.url(), {
      headers: { authorization },
      data: held.postDataJSON(),
    });
    return answer.status();
  };
}

test('a payment that arrives late buys nothing once its buyer has paid for another basket', async ({
  page,
  remember,
}) => {
  await remember(ADMIN);
  await openAddOns(page);
  await addToBasket(page, 'Extra minutes');
  const payFromBalance = async () => {
    await press(page, 'Account balance');
    await pay(page).click();
  };
  // Has to stand before the first payment is pressed, or there is nothing to hold.
  const arrive = await losePayment(page);
  await openBasket(page);
  await press(page, 'Go to checkout');
  await payFromBalance();
  await expect(page.getByText(/^We can’t tell yet/)).toBeVisible();
  await press(page, 'Back');
  await press(page, 'Back');

  await openBasket(page);
  // Makes the basket another one than the lost payment was for.
  await press(page, 'One more');
  await press(page, 'Go to checkout');
  const news = page.getByText('Your last order didn’t go through');
  await expect(news).toBeVisible();
  await payFromBalance();
  await expect(placed(page)).toBeVisible();
  // Beside this one it would be taken for it.
  await expect(news).toBeHidden();
  // The refusal is returned as a status, not thrown.
  expect(await arrive()).toBe(404);
});
