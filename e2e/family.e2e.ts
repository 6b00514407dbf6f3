/*
 * Checks what an open page does when another line of the family changes the account behind its
 * back. Each test starts on the home with the data already loaded, then `otherPhone` acts straight
 * on the gateway with the other line's own tokens, so the page is not told. The page's next step
 * must then show the lines or the balance as they have become. The order matters throughout: the
 * page has to read the old state first, or there would be nothing outdated to correct.
 */
import type { APIRequestContext, Page } from '@playwright/test';
import type { Tokens } from '../sandbox/signIn';
import { ADMIN, addToBasket, buy, CARTS, holdAnswers, press } from './steps';
import { expect, test } from './test';

const FAISAL = '966500000002';

/** What another phone of the family does meanwhile. */
const otherPhone = (request: APIRequestContext, { authToken }: Tokens) => {
  // A refused call fails the test here, rather than later as a puzzling page that has not changed.
  const call = async (method: string, address: string, data: object) => {
    const answer = await request.fetch(address, {
      method,
      headers: { Authorization: authToken },
      data,
    });
    expect(answer).toBeOK();
    return answer;
  };
  return {
    leaveAccount: () =>
      call('POST', '/gateway/tvr-exp-account-v1/accounts/subscriptions/transfer', {
        source: { phoneNumber: FAISAL },
        target: { accountType: 'new' },
      }),
    // Buys a product in four steps that build on one another: the cart is made, the wallet is set
    // as its means of payment, the payment is made and the order is submitted. The id from the
    // first answer ties the later three to the same cart.
    payFromBalance: async (id: string) => {
      const cart = await call('POST', CARTS, {
        type: 'buynow',
        cartItem: [{ action: 'add', quantity: 1, product: { id, '@type': 'product' } }],
      });
      const { id: shoppingCartId } = await cart.json();
      const payment = { paymentMethod: { '@type': 'WALLET' } };
      await call('PATCH', `${CARTS}/${shoppingCartId}`, { payment });
      const checkout = '/gateway/tvr-exp-checkout-management-v1/checkout';
      await call('POST', `${checkout}/payment`, { shoppingCartId });
      const details = [{ key: 'language', value: 'en' }];
      await call('POST', `${checkout}/submit`, { shoppingCartId, details });
    },
  };
};

const radio = (page: Page, name: RegExp) => page.getByRole('radio', { name });

test.beforeEach(async ({ page, remember }) => {
  await remember(ADMIN);
  await page.goto('/');
  // Waiting for the plan makes sure that the home was loaded while Faisal still belonged to the
  // account.
  await expect(page.getByRole('region', { name: 'Family' })).toBeVisible();
});

test('nothing is bought for a line that has left by its own phone', async ({
  page,
  request,
  signIn,
}) => {
  await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).click();
  await page.getByRole('tab', { name: 'Add-ons' }).click();
  const buyMinutes = page.getByRole('button', { name: 'Buy: Extra minutes' });
  await buyMinutes.click();
  // Seen once before he leaves. This proves that the line was on offer, so that its absence
  // further down means something.
  await expect(radio(page, /^Faisal/)).toBeVisible();
  await press(page, 'Close');
  await otherPhone(request, await signIn(FAISAL)).leaveAccount();
  await buyMinutes.click();
  // The line that stays is awaited first. A count of zero would also hold while the list is still
  // empty, and the check below would pass too early.
  await expect(radio(page, /^Tablet/)).toBeVisible();
  await expect(radio(page, /^Faisal/)).toHaveCount(0);
});

test('what is in the basket for a line that has left is not paid for', async ({
  page,
  request,
  signIn,
}) => {
  await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).click();
  await page.getByRole('tab', { name: 'Add-ons' }).click();
  await page.getByRole('button', { name: 'Buy: Extra minutes' }).click();
  await radio(page, /^Faisal/).click();
  await press(page, 'Add to basket');
  await press(page, 'Close');
  // A second item that has nothing to do with the lost line. It stays in the basket after the
  // removal, so there is still something to check out.
  await addToBasket(page, 'Social week');
  await otherPhone(request, await signIn(FAISAL)).leaveAccount();
  // Answers about the cart are held back until `check()` is called, so checkout is pressed before
  // the page can know that an item no longer fits.
  const check = await holdAnswers(page, CARTS);
  await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).click();
  await press(page, 'Go to checkout');
  check();
  const basket = page.getByRole('dialog', { name: 'Your basket' });
  await expect(basket.getByRole('alert')).toContainText('can’t be ordered for this account');
  const minutes = basket.getByRole('group', { name: 'Extra minutes' });
  // Removing the one item that is refused must be enough: the same press then leads on to the
  // payment.
  await minutes.getByRole('button', { name: 'Remove' }).click();
  await press(page, 'Go to checkout');
  await expect(page.getByRole('heading', { name: 'Payment' })).toBeVisible();
});

test('the list of lines has those that there are now', async ({ page, request, signIn }) => {
  // He leaves after the home has loaded but before the list is opened, so a list drawn from what
  // the home had read would still name him.
  await otherPhone(request, await signIn(FAISAL)).leaveAccount();
  await page.getByRole('button', { name: /^Noura/ }).click();
  const account = page.getByRole('dialog', { name: 'My account' });
  await expect(account.getByRole('button', { name: /^Tablet/ })).toBeVisible();
  await expect(account.getByRole('button', { name: /^Faisal/ })).toHaveCount(0);
});

test('who refreshes the home of a line that has left comes to the own one', async ({
  page,
  request,
  signIn,
}) => {
  await page.getByRole('button', { name: /^Noura/ }).click();
  await page.getByRole('button', { name: /^Faisal/ }).click();
  // The home now shows Faisal's line, with his plan, and that is the view which loses its ground
  // when he leaves.
  await expect(page.getByRole('region', { name: 'Student 20' })).toBeVisible();
  await otherPhone(request, await signIn(FAISAL)).leaveAccount();
  // Nothing in view belongs to the account any more, so refreshing has to change the line as well
  // as the figures: back to Noura and the Family plan.
  await page.getByRole('button', { name: 'Refresh' }).press('Enter');
  await expect(page.getByRole('button', { name: /^Noura/ })).toBeVisible();
  await expect(page.getByRole('region', { name: 'Family' })).toBeVisible();
});

test('a plan is divided among the lines that there still are', async ({
  page,
  request,
  signIn,
}) => {
  await otherPhone(request, await signIn(FAISAL)).leaveAccount();
  await page.getByRole('region', { name: 'Family' }).getByRole('button', { name: 'Share' }).click();
  // What was reserved for it is free.
  await press(page, 'Take back');
  const share = (name: string) => page.getByRole('switch', { name: `${name} shares the plan` });
  // The switch of a line that stays shows that the list is drawn, before the other one is counted
  // as missing.
  await expect(share('Tablet').first()).toBeVisible();
  await expect(share('Faisal')).toHaveCount(0);
});

test('a balance that another line has spent meanwhile is told as it is now', async ({
  page,
  request,
  signIn,
}) => {
  const plan = 'SRV1110002007';
  await buy(page, plan, 'CheckoutV2Stack');
  await press(page, 'Account balance');
  // The page has read the balance by now. Had the other phone paid earlier, the lower sum would
  // have been shown from the start and the refusal could not be tried.
  await expect(page.getByText('Account balance (145.75 SAR)')).toBeVisible();
  await otherPhone(request, await signIn(FAISAL)).payFromBalance(plan);
  await press(page, 'Pay SAR');
  await expect(page.getByText(/not enough money/)).toBeVisible();
  await expect(page.getByText('Your balance is too low')).toBeVisible();
  // The refusal alone is not enough: the old sum must go too, or the customer would be told of too
  // little money beside a figure that says otherwise.
  await expect(page.getByText('Account balance (145.75 SAR)')).toHaveCount(0);
});
