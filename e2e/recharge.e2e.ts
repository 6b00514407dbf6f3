/*
 * Drives recharging by bank card, wallet, Apple Pay or recharge card, for the own line or another
 * one, and also in the middle of a purchase. Each test starts on the home with ADMIN remembered.
 * The balance shown at the end and the number of submits tell whether money moved once and with
 * the right amount. Lost answers, double presses and changed amounts are the ways in which it
 * could move twice or wrongly.
 */
import type { Page } from '@playwright/test';
import { ADMIN, buy, CARTS, follow, press, type } from './steps';
import { expect, test } from './test';

const SUBMIT = '/checkout/submit';

const field = (page: Page, name: string) => page.getByRole('textbox', { name });
/**
 * The pattern asks for 'Pay SAR' at the beginning, so 'Pay with Apple Pay' isn't taken for it.
 */
const pay = (page: Page) => page.getByRole('button', { name: /^Pay SAR/ });
const balance = (page: Page, amount: string) =>
  page.getByRole('button', { name: new RegExp(amount) });
/**
 * The bank's page is in a frame, which a search on the page itself doesn't enter.
 */
const approve = (page: Page) =>
  page
    .frameLocator('iframe[title="Your bank’s page"]')
    .getByRole('button', { name: 'Approve' })
    .click();

async function openRecharge(page: Page, way: string) {
  await page.getByRole('navigation').getByRole('button', { name: 'Recharge' }).click();
  await press(page, way);
}

/**
 * Clicking the number field opens a dialog, and the name is looked for only inside it.
 */
async function choosePerson(page: Page, name: string) {
  await field(page, 'Mobile number').click();
  await page.getByRole('dialog').getByRole('button', { name }).click();
}

test.beforeEach(async ({ page, remember }) => {
  await remember(ADMIN);
  await page.goto('/');
});

test('four presses recharge the own line with a saved card', async ({ page, received }) => {
  await openRecharge(page, 'With a payment card');
  // In an empty field the own number would stand again.
  await expect(page.getByRole('button', { name: 'Clear' })).toHaveCount(0);
  // A double press must open the payment just once. The count of balance requests below would show
  // a second start of the recharge.
  await page.getByRole('button', { name: 'Go to payment' }).dblclick();
  await expect(field(page, 'Security code')).toBeFocused();
  // Once by the home, once by the recharge.
  const balances = (await received('/buckets')).filter(({ query }) => query === 'type=wallet');
  expect(balances).toHaveLength(2);
  await type(field(page, 'Security code'), '123');
  await pay(page).dblclick();
  await approve(page);
  await expect(page.getByRole('heading', { name: 'Recharged' })).toBeVisible();
  // The double press on the pay button must lead to one submit. The balance then tells the same:
  // 145.75 before and 165.75 after, for a recharge of 20.
  expect(await received(SUBMIT)).toHaveLength(1);
  await press(page, 'To my lines');
  await expect(balance(page, '165.75')).toBeVisible();
});

test('who chooses another amount after the bank or the wallet was asked pays that', async ({
  page,
  codeOf,
}) => {
  const choose = async (amount: string) => {
    await field(page, 'From SAR 10').fill(amount);
    await press(page, 'Go to payment');
  };
  await openRecharge(page, 'With a payment card');
  await choose('200');
  await type(field(page, 'Security code'), '123');
  await pay(page).click();
  await expect(page.getByTitle('Your bank’s page')).toBeVisible();
  // The bank has been asked for the 200 by now, but nothing was approved, so this attempt must
  // leave no trace in what is paid later.
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  // The first 'Back' leads from the card to the ways to pay, the second to the amount. Further
  // down a single one is enough to pick the wallet.
  await press(page, 'Back');
  await press(page, 'Back');

  await choose('100');
  // The amount due is 15 percent above the one recharged: 115.00 for 100, and 23.00 for the 20
  // chosen at the end.
  await expect(pay(page)).toHaveText(/115\.00/);
  await press(page, 'Back');
  await press(page, 'VekPay');
  await field(page, 'Mobile number').fill('0500000053');
  await press(page, 'Send me a code');
  await field(page, 'Code from the message').fill(await codeOf('966500000053'));
  await pay(page).click();
  await page.getByRole('dialog').getByRole('button').last().click();
  await press(page, 'Back');
  await press(page, 'Back');

  await choose('20');
  // The wallet was asked for the 100 and may still ask the customer for it, so the payment of the
  // 20 has to warn of that.
  await expect(page.getByText(/If the VekPay app still asks for it/)).toBeVisible();
  await type(field(page, 'Security code'), '123');
  await expect(pay(page)).toHaveText(/23\.00/);
  await pay(page).click();
  await approve(page);
  await expect(page.getByRole('heading', { name: 'Recharged' })).toBeVisible();
  await press(page, 'To my lines');
  // Only the last amount may arrive: 145.75 and 20 make 165.75. If the 100 or the 200 had gone
  // through as well, the balance would be higher.
  await expect(balance(page, '165.75')).toBeVisible();
});

test('the first pages of a payment, too, tell of a recharge that its wallet still asks for', async ({
  page,
  control,
  codeOf,
}) => {
  // The hook has already opened the page, so it is loaded again to start with the flag off.
  await control('flags', { 'enable-migration-new-checkout-phase2': false });
  await page.reload();
  await openRecharge(page, 'With a payment card');
  await press(page, 'Go to payment');
  await press(page, 'VekPay');
  await press(page, 'Pay now');
  await page
    .getByRole('dialog')
    .getByRole('textbox')
    .fill(await codeOf(ADMIN));
  // This answer says that the customer has yet to accept in the wallet. It isn't a final refusal,
  // which is why the later recharge must still mention it.
  const body = { errorCode: '4013', errorMessage: 'Waiting customer to accept the payment' };
  await control('faults', { path: SUBMIT, status: 400, body, times: 1 });
  await press(page, 'Confirm');
  await press(page, 'Try again');
  await press(page, 'Back');
  await press(page, 'Back');
  await field(page, 'From SAR 10').fill('30');
  await press(page, 'Go to payment');
  // The warning about the earlier request and the new amount have to stand together: 30 is what is
  // being recharged now.
  await expect(page.getByText(/If the VekPay app still asks for it/)).toBeVisible();
  await expect(page.getByText('You are recharging SAR 30')).toBeVisible();
});

test('a promo code that could not be sent is sent before a recharge is paid', async ({
  page,
  control,
}) => {
  await control('flags', { 'enable-migration-new-checkout-phase2': false });
  await page.reload();
  await openRecharge(page, 'With a payment card');
  await press(page, 'Go to payment');
  // Set up after the payment page has opened, so that the request which fails is the one carrying
  // the promo code.
  await control('faults', { method: 'PATCH', path: CARTS, status: 500, times: 1 });
  await field(page, 'Promo code').fill('WELCOME10');
  await field(page, 'Promo code').press('Enter');
  // Being in the viewport is more than being visible: the message must be seen without scrolling.
  await expect(page.getByText('We couldn’t check this code. Try again.')).toBeInViewport();
  // The first press doesn't pay yet. It sends the code once more and shows that it is applied, so
  // the customer can see this before paying. The second press goes on.
  await press(page, 'Apple Pay');
  await expect(page.getByText('Your promo code is applied')).toBeVisible();
  await press(page, 'Apple Pay');
  await expect(page.getByText('Your promo code is applied')).toBeHidden();
});

test('nothing is said to be entered before there was something to choose', async ({
  page,
  control,
}) => {
  // Planted before the recharge is opened, so that the very first loading of the offers fails and
  // there is no form yet that could have been filled in.
  await control('faults', { path: 'offers/browse', status: 500, times: 1 });
  await openRecharge(page, 'With a payment card');
  await expect(page.getByRole('alert')).toContainText('Recharging isn’t available just now');
  await expect(page.getByText('What you entered')).toHaveCount(0);
  await press(page, 'Try again');
  await expect(page.getByRole('button', { name: 'Go to payment' })).toBeEnabled();
});

test('a friend is recharged with a recharge card, once a number and a code are right', async ({
  page,
}) => {
  await openRecharge(page, 'With a Dovi recharge card');
  await choosePerson(page, 'Maha');
  await expect(page.getByRole('alert')).toContainText('Maha isn’t with Tavro');
  await press(page, 'Recharge another number');
  await choosePerson(page, 'Faisal');
  // Whoever goes on at once isn't drawn back when the list has gone.
  await field(page, 'Recharge code').focus();
  await expect(page.getByText('Maha')).toHaveCount(0);
  // The focus is read only after the list has gone, since its closing is the moment at which it
  // could be drawn back to the number field.
  await expect(field(page, 'Recharge code')).toBeFocused();
  await field(page, 'Recharge code').fill('9000-9000-9000-90');
  await press(page, 'Recharge now');
  await expect(page.getByRole('alert')).toContainText('This recharge card was used already');
  await press(page, 'Try again');
  // After a refusal the code stays in the field to be corrected. Its dashes are dropped:
  // 9000-9000-9000-90 has become 90009000900090.
  await expect(field(page, 'Recharge code')).toHaveValue('90009000900090');
  await field(page, 'Recharge code').fill('50005000500050');
  await page.getByRole('button', { name: 'Recharge now' }).dblclick();
  await expect(page.getByText('Recharged: Faisal Al Otaibi')).toBeVisible();
  await press(page, 'Recharge another number');

  // Clearing the number brings the own one back, so the next code goes to the own line without a
  // number being typed.
  await page.getByRole('button', { name: 'Clear' }).click();
  await field(page, 'Recharge code').fill('20002000200020');
  await press(page, 'Recharge now');
  await expect(page.getByText('Recharged: Noura')).toBeVisible();
  await press(page, 'Recharge another number');
  // Only the second card was for the own line: 145.75 and 20 make 165.75. What the other person
  // received must not appear here.
  await expect(balance(page, '165.75')).toBeVisible();
});

test('a recharge card whose answer was lost is found to have paid, by one press', async ({
  page,
  control,
  received,
}) => {
  await openRecharge(page, 'With a Dovi recharge card');
  await field(page, 'Recharge code').fill('20002000200020');
  // Its result is there already.
  await page.route('**/RechargeSubScreens*.js', (route) => route.abort());
  // The card is used although the answer is a 502, so sending the code again would be wrong and
  // the page has to look for the result.
  await control('faults', { path: SUBMIT, status: 502, isCarriedOut: true, times: 1 });
  const look = `**${CARTS}/*`;
  // Only reading a cart is cut off. Other methods pass, so the submit still reaches the back end.
  await page.route(look, (route) =>
    route.request().method() === 'GET' ? route.abort() : route.continue(),
  );
  await press(page, 'Recharge now');
  await press(page, 'Try again');
  // The retry couldn't find out either, so there has to be a way to leave besides trying once
  // more.
  await expect(page.getByRole('button', { name: 'Leave this page' })).toBeVisible();
  await page.unroute(look);
  await press(page, 'Try again');
  await expect(page.getByText('Recharged: Noura')).toBeVisible();
  // The retries only looked for the outcome: the code was submitted once.
  expect(await received(SUBMIT)).toHaveLength(1);

  await follow(page, '/recharge.html?dl_payment=dovi_card');
  // A code that has paid must not be offered again when the recharge is opened anew.
  await expect(field(page, 'Recharge code')).toHaveValue('');
});

test('a recharge card whose answer was lost is no matter of the next recharge', async ({
  page,
  control,
}) => {
  await openRecharge(page, 'With a Dovi recharge card');
  await field(page, 'Recharge code').fill('50005000500050');
  await control('faults', { path: SUBMIT, status: 502, isCarriedOut: true, times: 1 });
  // The pattern needs something after the carts path, so it meets the reading of one cart and not
  // the creation of a cart. Together with the fault before, it leaves the outcome unknown.
  await control('faults', { method: 'GET', path: `${CARTS}/.+`, status: 502, times: 1 });
  await press(page, 'Recharge now');
  await expect(page.getByText(/^We can’t tell yet/)).toBeVisible();
  await follow(page, '/shop.html');
  await openRecharge(page, 'With a payment card');
  // The lost answer has been found in the meantime. It is told in passing, and the new recharge
  // opens as usual, without a dialog about the old one.
  await expect(page.getByText('Your last order went through')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Recharge', exact: true })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a purchase waits while the balance is recharged', async ({ page, control }) => {
  // The home has to be there before the purchase is started from it.
  await expect(page.getByRole('navigation')).toBeVisible();
  await buy(page, 'SRV1110002008');
  await press(page, 'Account balance');
  // The balance doesn't cover the purchase, so it can be chosen as the way to pay but not used
  // yet.
  await expect(pay(page)).toBeDisabled();
  await control('faults', { path: 'offers/browse', status: 503, times: 1 });
  await press(page, 'Recharge');
  await press(page, 'Try again');
  // The field already holds what is missing. A balance of 145.75 and the 198.10 recharged here
  // make the 343.85 that the purchase shows afterwards.
  await expect(field(page, 'From SAR 10')).toHaveValue('198.1');
  await press(page, 'Go to payment');
  await press(page, 'Apple Pay');
  await press(page, 'Pay with Apple Pay');
  const sheet = page.getByRole('dialog', { name: 'Apple Pay' });
  await sheet.getByRole('combobox').selectOption('A refused card');
  await sheet.getByRole('button', { name: 'Pay' }).click();
  await press(page, 'Try again');
  // No card is selected this time: the retry opens the sheet anew, and the refused card must not
  // be carried over.
  await sheet.getByRole('button', { name: 'Pay' }).click();
  await press(page, 'Back to your purchase');
  await expect(page.getByText('Account balance (343.85 SAR)')).toBeVisible();
  // The purchase waited as it was, with the balance still chosen, so one press now completes it.
  await pay(page).click();
  await expect(page.getByRole('heading', { name: 'Your order is placed' })).toBeVisible();
});
