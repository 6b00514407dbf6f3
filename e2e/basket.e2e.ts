/*
 * Fills the basket in the shop, changes it and takes it to the payment, as an admin with several
 * lines, as a guest and as one person after another. Most steps go through the page by the names a
 * user reads, with the basket's own dialog as the scope so that products in the shop behind it are
 * not met by mistake. Failures are ordered through control or by changing answers on the way. Two
 * tests also call the back end directly, so that something changes there without the page knowing.
 */
import { type Page } from '@playwright/test';
import {
  ADMIN,
  addToBasket,
  CARTS,
  holdAnswers,
  openAddOns,
  openBasket,
  press,
  signInWithCode,
} from './steps';
import { expect, test } from './test';

const CHECKOUT = '/gateway/tvr-exp-checkout-management-v1/checkout';

/** Signed in, without a line of ours. */
const GUEST = '966500000004';

const REFUSAL = 'This product can’t be ordered for this account or line.';

const basket = (page: Page) => page.getByRole('dialog', { name: 'Your basket' });
const mark = (page: Page, count: number) =>
  page.getByRole('img', { name: `Items in your basket: ${count}` });

/**
 * \s also matches the no-break spaces that may part the groups of a number. The end is anchored
 * and the start is open, so it fits both 'For 966…' in the basket and the same words after a
 * product's name in the order summary.
 */
const FOR_NOURA = /For 966\s500\s000\s001$/;
const FOR_FAISAL = /For 966\s500\s000\s002$/;

const enterCode = async (page: Page, code: string) => {
  const field = basket(page).getByRole('textbox', { name: 'Promo code' });
  // Filling replaces what the field held, so a second code takes the place of the first.
  await field.fill(code);
  await field.press('Enter');
};

test('what was added is at hand everywhere, and can be changed until nothing is left', async ({
  page,
  remember,
}) => {
  await remember(ADMIN);
  await openAddOns(page);
  await addToBasket(page, 'Extra minutes');
  await expect(mark(page, 1)).toBeVisible();
  await addToBasket(page, 'Social week');
  await expect(mark(page, 2)).toBeVisible();
  await openBasket(page);

  const minutes = basket(page).getByRole('group', { name: 'Extra minutes' });
  await minutes.getByRole('button', { name: 'One more' }).click();
  // The sum for two of 'Extra minutes' and one 'Social week', so it appears once the added piece
  // has been counted.
  await expect(basket(page).getByText('36.80')).toBeVisible();
  await basket(page)
    .getByRole('group', { name: 'Social week' })
    .getByRole('button', { name: 'Remove' })
    .click();
  // One group left means that the removal took out the right product and not the whole basket.
  await expect(basket(page).getByRole('group')).toHaveCount(1);

  await basket(page).getByRole('button', { name: 'Go to checkout' }).click();
  await expect(basket(page)).toBeHidden();
  await expect(page.getByRole('navigation')).toBeHidden();
  await press(page, 'Back');
  await openBasket(page);
  await press(page, 'Empty the basket');
  await expect(basket(page).getByText('Your basket is empty')).toBeVisible();
  await press(page, 'Keep shopping');
  // The pattern leaves the count open, so a mark that still showed 0 would fail too.
  await expect(page.getByRole('img', { name: /^Items in your basket/ })).toHaveCount(0);
});

test('what is for one line stays apart from what is for another, in any language, up to the payment', async ({
  page,
  remember,
}) => {
  await remember(ADMIN);
  await openAddOns(page);
  // The same product is bought once a line. The line has to be chosen in the pop-up before adding,
  // so that the basket gets two entries and not one with a count of 2.
  for (const line of ['Noura', 'Faisal']) {
    await page.getByRole('button', { name: 'Buy: Extra minutes' }).first().click();
    await page.getByRole('dialog').getByRole('radio', { name: line }).click();
    await press(page, 'Add to basket');
    await press(page, 'Close');
  }
  await openBasket(page);
  // Given a list, toHaveText checks the number of matches and their order as well as their words.
  await expect(basket(page).getByText(/^For 966/)).toHaveText([FOR_NOURA, FOR_FAISAL]);
  await enterCode(page, 'WELCOME10');
  // Twice the 10.35 that one pack costs with this code, so the code works on the entries of both
  // lines.
  await expect(basket(page).getByText('20.70')).toBeVisible();

  await press(page, 'Go to checkout');
  await press(page, 'Credit card');
  // The step up to the parent takes in the rows that stand beside the heading.
  const order = page.getByRole('heading', { name: 'Order summary' }).locator('..');
  await expect(order.getByText(/^Extra minutes/)).toHaveText([FOR_NOURA, FOR_FAISAL]);
  // Picks each amount with two decimals out of the summary, a discount with its minus sign. The
  // last one is the total: from 20.00, -2.00 and 18.00 it leaves 20 and -2, whose sum must be 18.
  // Comparing closely and not exactly allows for the rounding of binary fractions.
  const amounts = (await order.innerText()).match(/-?\d+\.\d\d/g)?.map(Number) ?? [];
  const total = amounts.pop();
  expect(amounts.reduce((sum, amount) => sum + amount, 0)).toBeCloseTo(total ?? 0);

  await press(page, 'Back');
  await press(page, 'Back');
  await page.getByRole('navigation').getByRole('button', { name: 'More' }).click();
  await page.getByRole('radio', { name: 'العربية' }).click();
  // The page starts anew, from right to left.
  await page.getByRole('button', { name: /^في سلتك: 2/ }).click();
  // The basket outlives the new start, and its products now bear their Arabic names, still apart
  // by line.
  await expect(page.getByRole('group', { name: 'دقائق إضافية' })).toHaveCount(2);
});

test('a guest says anew whom something is for when they choose another product', async ({
  page,
  remember,
}) => {
  await remember(GUEST);
  await openAddOns(page);
  await addToBasket(page, 'Extra 5 GB');
  const checkOut = async () => {
    await openBasket(page);
    await press(page, 'Go to checkout');
  };
  const number = page.getByRole('textbox', { name: 'Tavro number' });
  // Goes back from the card to the basket and closes it, so that checkOut can open it again from
  // the shop.
  const leavePayment = async () => {
    await press(page, 'Back');
    await press(page, 'Back');
    await press(page, 'Close');
  };
  const expectToBeFor = async (line: RegExp) => {
    await press(page, 'Credit card');
    await expect(page.getByText(line)).toBeVisible();
  };
  await checkOut();
  // Typed in the local form with a leading 0, the number is shown with 966 in its place.
  await number.fill('0500000002');
  await press(page, 'Continue');
  await expectToBeFor(/^966\s500\s000\s002$/);
  await leavePayment();
  // With the basket unchanged, the number is not asked for again: the payment comes up straight
  // away, for the same line.
  await checkOut();
  await expectToBeFor(/^966\s500\s000\s002$/);
  await leavePayment();

  await addToBasket(page, 'Extra minutes');
  await openBasket(page);
  const old = basket(page).getByRole('group', { name: 'Extra 5 GB' });
  await old.getByRole('button', { name: 'Remove' }).click();
  // The removal has to be through before the checkout, so that the basket holds just the new
  // product by then.
  await expect(old).toBeHidden();
  await press(page, 'Go to checkout');
  // The question comes back with the earlier number filled in, as a proposal that the guest can
  // still change.
  await expect(number).toHaveValue('966500000002');
  await number.fill('0500000001');
  await press(page, 'Continue');
  await expectToBeFor(/^966\s500\s000\s001$/);
});

test('a code makes the basket cheaper, or says why it does not', async ({
  page,
  remember,
  control,
}) => {
  // On a short phone the basket has to be scrolled.
  await page.setViewportSize({ width: 375, height: 600 });
  await remember(ADMIN);
  await openAddOns(page);
  await addToBasket(page, 'Extra minutes');
  await openBasket(page);
  await enterCode(page, 'WELCOME10');
  await expect(basket(page).getByText('Your promo code is applied')).toBeVisible();
  await expect(basket(page).getByText('10.35')).toBeVisible();
  await enterCode(page, 'SUMMER25');
  await expect(basket(page).getByText('This code has been used already.')).toBeVisible();
  // A refused code stays in the basket and blocks the way to the checkout until it is removed.
  await expect(basket(page).getByRole('button', { name: 'Go to checkout' })).toBeDisabled();
  await enterCode(page, 'NOSUCH');
  await expect(basket(page).getByText('We don’t know this code.')).toBeInViewport();
  // One PATCH fails, so the first removal leaves the code where it was and the same button works
  // at the second press.
  await control('faults', { method: 'PATCH', path: CARTS, status: 500, times: 1 });
  await press(page, 'Remove the code NOSUCH');
  await expect(basket(page).getByText('We couldn’t remove this code. Try again.')).toBeVisible();
  await press(page, 'Remove the code NOSUCH');
  await expect(basket(page).getByRole('button', { name: 'Go to checkout' })).toBeEnabled();
});

test('a code that could not be sent says so, and is sent again on the way to the checkout', async ({
  page,
  remember,
  control,
}) => {
  await remember(ADMIN);
  await openAddOns(page);
  await addToBasket(page, 'Extra minutes');
  await openBasket(page);
  // The fault is used up by the first sending of the code. 'Go to checkout' sends it again, and
  // the reduced price shows that it arrived.
  await control('faults', { method: 'PATCH', path: CARTS, status: 500, times: 1 });
  await enterCode(page, 'WELCOME10');
  await expect(basket(page).getByText('We couldn’t check this code. Try again.')).toBeInViewport();
  await press(page, 'Go to checkout');
  await expect(basket(page).getByText('10.35')).toBeVisible();
});

test('that a code could not be removed is in sight', async ({ page, remember, control }) => {
  // The basket’s list ends above it.
  await page.setViewportSize({ width: 375, height: 700 });
  await remember(ADMIN);
  await openAddOns(page);
  await addToBasket(page, 'Extra minutes');
  await openBasket(page);
  await enterCode(page, 'WELCOME10');
  await expect(basket(page).getByText('Your promo code is applied')).toBeVisible();
  // Set after the code has been applied, or the fault would hit the sending of the code and not
  // its removal.
  await control('faults', { method: 'PATCH', path: CARTS, status: 500, times: 1 });
  await press(page, 'Remove the code WELCOME10');
  const failure = basket(page).getByText('We couldn’t remove this code. Try again.');
  // A ratio of 1 asks for the whole message. By default a sliver of it at the edge would be
  // enough.
  await expect(failure).toBeInViewport({ ratio: 1 });
});

test('nobody waits long for the check of a basket on the way to the checkout', async ({
  page,
  remember,
}) => {
  await remember(ADMIN);
  await openAddOns(page);
  await addToBasket(page, 'Extra minutes');
  // Set once the product is in the basket, so that adding it is not held up. The payment then has
  // to appear although these answers stay away.
  await holdAnswers(page, 'refreshToken');
  await openBasket(page);
  await press(page, 'Go to checkout');
  await expect(page.getByRole('heading', { name: 'Payment' })).toBeVisible();
});

test('a change that fails goes back, and one that does not fit is marked at its line', async ({
  page,
  remember,
  control,
}) => {
  await remember(ADMIN);
  await openAddOns(page);
  await addToBasket(page, 'Extra minutes');
  await openBasket(page);
  const line = basket(page).getByRole('group', { name: 'Extra minutes' });

  // The delay leaves time to see the count go to 2 before the answer comes. The failure then has
  // to bring it back to 1.
  await control('faults', { method: 'PATCH', path: CARTS, status: 500, delay: 300, times: 1 });
  await line.getByRole('button', { name: 'One more' }).click();
  await expect(line.getByText('2', { exact: true })).toBeVisible();
  await expect(page.getByText(/^Your basket stays as it was/)).toBeVisible();
  await expect(line.getByText('1', { exact: true })).toBeVisible();

  // The change really reaches the back end, and just the verdict in its answer is replaced. The
  // message names the first item by its id, which is how the page knows the line to mark.
  await page.route('**/shopping-carts/*', async (route) => {
    const answer = await route.fetch();
    const cart = await answer.json();
    const [{ id }] = cart.cartItem;
    const message = [{ code: 'SCM-011', type: 'error', cartItemRelationship: [{ id }] }];
    await route.fulfill({ json: { ...cart, validationResults: { valid: false, message } } });
  });
  await line.getByRole('button', { name: 'One more' }).click();
  await expect(basket(page).getByText('You can have only one of these products.')).toBeVisible();
  await expect(basket(page).getByText('Doesn’t go with your order')).toBeVisible();
  await expect(basket(page).getByRole('button', { name: 'Go to checkout' })).toBeDisabled();
});

test('what is for a line that has gone meanwhile is refused with its reason, and marked in the basket', async ({
  page,
  remember,
  request,
  signIn,
  control,
}) => {
  await remember(ADMIN);
  await openAddOns(page);
  await addToBasket(page, 'Social week');
  await page.getByRole('button', { name: 'Buy: Extra minutes' }).first().click();
  await page.getByRole('dialog').getByRole('radio', { name: 'Faisal' }).click();
  await press(page, 'Add to basket');
  await press(page, 'Close');
  await openBasket(page);
  await press(page, 'Go to checkout');
  await press(page, 'Account balance');

  // A sign-in of its own, apart from the page's, so that the line can be given up while the page
  // stands at the payment and learns nothing of it.
  const headers = { Authorization: (await signIn(ADMIN)).authToken };
  const relatedEntity = [{ id: '966500000002', type: 'msisdn' }];
  // Faisal's line is taken away by an order like any other: a cart with a delete in it, then its
  // submission. The basket in the page still holds the minutes for that number.
  const removal = { action: 'delete', product: { id: 'SRV1110000100', relatedEntity } };
  const data = { type: 'manage_subscription', cartItem: [removal] };
  const { id } = await (await request.post(CARTS, { headers, data })).json();
  const order = { headers, data: { shoppingCartId: id, details: [] } };
  expect(await request.post(`${CHECKOUT}/submit`, order)).toBeOK();
  // An order takes effect after some time, so the clock moves on before the page pays.
  await control('clock', { forward: 60 });

  await page.getByRole('button', { name: /^Pay SAR/ }).click();
  await expect(page.getByText(REFUSAL)).toBeVisible();
  await press(page, 'Back');
  await press(page, 'Back');
  await openBasket(page);
  // One alert in the whole basket: the entry for Noura's line stays unmarked.
  await expect(basket(page).getByRole('alert')).toHaveText(REFUSAL);
  const minutes = basket(page).getByRole('group', { name: 'Extra minutes' });
  await minutes.getByRole('button', { name: 'Remove' }).click();
  // Taking out the one entry that was refused clears the reason and opens the checkout again.
  await expect(basket(page).getByText(REFUSAL)).toBeHidden();
  await expect(basket(page).getByRole('button', { name: 'Go to checkout' })).toBeEnabled();
});

test('a basket that the back end has forgotten is checked out at the second try', async ({
  page,
  remember,
  request,
}) => {
  await remember(ADMIN);
  await openAddOns(page);
  await addToBasket(page, 'Extra minutes');
  // The page's own token is borrowed from its storage, so that the requests below act in the
  // session to which this basket belongs.
  const { authToken } = await page.evaluate(() =>
    JSON.parse(localStorage['secure:sessionData'] ?? '{}'),
  );
  const headers = { Authorization: authToken };
  // Waited for from before the basket opens, and finished before the deletion. Otherwise the check
  // on opening could already find the basket gone, and not the checkout.
  const isChecked = page.waitForResponse(/runValidations=true/);
  await openBasket(page);
  await isChecked;
  const open = await (await request.get(`${CARTS}?type=basket&status=open`, { headers })).json();
  // Whatever baskets are open are deleted behind the page's back, which goes on showing its
  // product.
  for (const { id } of open) await request.delete(`${CARTS}/${id}`, { headers });
  // The first try meets the deleted basket and fails. The second has to reach the payment without
  // the product being added again.
  await press(page, 'Go to checkout');
  await press(page, 'Try again');
  await expect(page.getByRole('heading', { name: 'Payment' })).toBeVisible();
});

test('whoever signs in next finds no basket', async ({ page, remember, codeOf }) => {
  await remember(ADMIN);
  await openAddOns(page);
  await addToBasket(page, 'Extra minutes');
  // The basket must be known to hold something first, or finding none after signing out would
  // prove nothing.
  await expect(mark(page, 1)).toBeVisible();

  await page.getByRole('navigation').getByRole('button', { name: 'Home' }).click();
  await page.getByRole('button', { name: /^Noura/ }).click();
  await press(page, 'Sign out');
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  await expect(page.getByRole('img', { name: /^Items in your basket/ })).toHaveCount(0);

  // Another number than ADMIN's, in the same browser, so that anything left behind in its storage
  // would come to light.
  await signInWithCode(page, '966500000002', codeOf);
  await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).click();
  await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).click();
  await expect(page.getByRole('tab', { name: 'Add-ons' })).toBeVisible();
  await expect(basket(page)).toBeHidden();
});
