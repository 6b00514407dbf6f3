/*
 * Buys things in a browser through both checkouts and checks what the customer is shown when a
 * payment is refused, slow, lost or cut off. The hook before each test opens the page signed in;
 * most tests then get to a way to pay, set up a fault through `control` or `page.route`, pay, and
 * wait for what the page says. Order counts: a fault with `times` is used up by the calls that
 * match it first, so it is set after the calls that have to succeed. Where paying twice would be
 * the mistake, `received(SUBMIT)` counts the submissions at the end.
 */
import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from '@playwright/test';
import {
  addToBasket,
  ADMIN,
  buy,
  CARTS,
  follow,
  openAddOns,
  openBasket,
  openTab,
  payWithApple,
  press,
  proveNumber,
} from './steps';
import { expect, test } from './test';

const PLAN = 'SRV1110002005';
const RECHARGE = 'SRV1110009050';
/**
 * Serves as the path of a fault, as the filter of `received` and, behind `**`, as the pattern of
 * `page.route`, so it has to stay a bare path with its leading slash.
 */
const SUBMIT = '/checkout/submit';

/**
 * This one ends in an alert before any bank's page is answered, while GOOD gets as far as that
 * page, where the test itself chooses Refuse or Approve.
 */
const REFUSED = '4000000000000002';
const GOOD = '5297412500009004';

const placed = (page: Page) => page.getByRole('heading', { name: 'Your order is placed' });
/**
 * The button of the first checkout. Callers mostly add `.last()`, as Playwright throws when a
 * click matches more than one element.
 */
const payNow = (page: Page) => page.getByRole('button', { name: 'Pay now' });
/**
 * The button of the second checkout carries the amount in its name, so only the beginning is
 * matched.
 */
const pay = (page: Page) => page.getByRole('button', { name: /^Pay SAR/ });
const field = (page: Page, name: string) => page.getByRole('textbox', { name });
/**
 * Waits for the alert to go, so that a later check of an alert can't be met by the message of the
 * attempt before.
 */
const correct = async (page: Page) => {
  await press(page, 'Change the card details');
  await expect(page.getByRole('alert')).toBeHidden();
};
/**
 * The title has a typographic apostrophe, and a straight one would match nothing. The frame is
 * looked up anew at each use, so this can be called before the bank's page is there.
 */
const bank = (page: Page) => page.frameLocator('iframe[title="Your bank’s page"]');

/** In the second checkout, up to the bank. */
async function payWithSavedCard(page: Page, securityCode = '123') {
  await buy(page, PLAN);
  await press(page, 'Use this card: Visa 1111');
  // In these tests 123 leads on to the bank's page, while 000 is refused before it.
  await field(page, 'Security code').fill(securityCode);
  // Returns right after the click; the caller has to wait for the bank's page or the refusal.
  await pay(page).click();
}

test.beforeEach(async ({ page, remember }) => {
  // Comes before `goto`, so that the very first load already finds the customer signed in.
  await remember(ADMIN);
  await page.goto('/');
  await expect(page.getByRole('navigation')).toBeVisible();
});

test('a card that was refused can be corrected, and pays when its bank agrees', async ({
  page,
  sandbox,
}) => {
  await buy(page, RECHARGE, 'CheckoutStack', 'recharge');
  await press(page, 'Pay with another card');
  // Hides the `field` of the file within this test and has the page bound already.
  const field = (name: string) => page.getByRole('textbox', { name });
  await field('Card number').fill(REFUSED);
  await field('MM/YY').fill('0939');
  await field('CVV').fill('123');
  // Everything but the name is filled in here, so it is the missing name alone that holds the
  // button back.
  await expect(payNow(page).last()).toBeDisabled();
  await field('Name on the card').fill('Noura');
  await payNow(page).last().click();
  await expect(page.getByRole('alert')).toHaveText(/The bank could not confirm the card/);
  await correct(page);

  // Only the number is typed again: the date, the code and the name have to outlast the correction
  // for the payment to go on.
  await field('Card number').fill(GOOD);
  await payNow(page).last().click();
  await bank(page).getByRole('button', { name: 'Refuse' }).click();
  await expect(page.getByRole('alert')).toHaveText(/The card was not accepted/);
  await correct(page);
  // Nothing is typed this time. A refusal on the bank's page must leave the whole form as it was.
  await payNow(page).last().click();
  await bank(page).getByRole('button', { name: 'Approve' }).click();
  await expect(placed(page)).toBeVisible();

  // Whoever looks at what was sent and kept finds no card.
  const calls = await (await page.request.get(`${sandbox.address}/_sandbox/requests`)).text();
  // The spread turns the storage into a plain object of its keys and values, which then crosses
  // from the browser as one string.
  const kept = await page.evaluate(() => JSON.stringify({ ...localStorage }));
  for (const number of [REFUSED, GOOD]) expect(calls + kept + page.url()).not.toContain(number);
});

test('an error of the card gateway is told at once, and the card can be tried again', async ({
  page,
  control,
}) => {
  await buy(page, RECHARGE, 'CheckoutStack', 'recharge');
  await page.getByRole('button', { name: 'mada card' }).click();
  await press(page, 'Scan the card');
  await page.getByRole('textbox', { name: 'CVV' }).fill('123');
  // Fails one call only: the first attempt meets the 503, and the second, with the same card and
  // code, gets through to the bank.
  await control('faults', { path: '/FortAPI/paymentPage', status: 503, times: 1 });
  await payNow(page).last().click();
  await correct(page);
  await payNow(page).last().click();
  // The amount on the bank's page is proof enough that the second attempt got there, so the test
  // ends without approving it.
  await expect(bank(page).getByText('SAR 57.50')).toBeVisible();
});

test("whoever closes the bank's page can pay another way", async ({ page }) => {
  await buy(page, RECHARGE, 'CheckoutStack', 'recharge');
  await page.getByRole('button', { name: 'mada card' }).click();
  const scan = page.getByRole('button', { name: 'Scan the card' });
  await scan.first().click();
  await page.getByRole('textbox', { name: 'CVV' }).fill('123');
  await payNow(page).last().click();
  await expect(bank(page).getByText('SAR 57.50')).toBeVisible();
  // Locators of the page don't reach into a frame, so this is the button of the dialog around the
  // bank's page and not one of the bank's own.
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  // Closing has to release the button; one still waiting for the bank would leave the customer
  // stuck.
  await expect(payNow(page).last()).toBeEnabled();
  await press(page, 'Back');

  await page.getByRole('button', { name: 'Apple Pay' }).click();
  await press(page, 'Pay with Apple Pay');
  const sheet = page.getByRole('dialog', { name: 'Apple Pay' });
  await sheet.getByRole('combobox').selectOption('A refused card');
  await sheet.getByRole('button', { name: 'Pay' }).click();
  await expect(page.getByText(/The bank refuses this card/)).toBeVisible();
  await press(page, 'Try again');
  // No card is chosen for the second attempt, so the sheet has to offer an accepted one by itself
  // after the refusal.
  await sheet.getByRole('button', { name: 'Pay' }).click();
  await expect(placed(page)).toBeVisible();
});

// Two checkouts times two fates of the request make four tests. `as const` keeps each row a pair,
// so that `checkout` is typed as one of the two names and `button` as a text or a pattern.
for (const [checkout, button] of [
  ['CheckoutStack', 'Pay now'],
  ['CheckoutV2Stack', /^Pay SAR/],
] as const)
  for (const isCarriedOut of [true, false])
    test(`a payment from the balance ${isCarriedOut ? 'whose answer was lost' : 'that was lost'} is found out about, not repeated, in the ${checkout}`, async ({
      page,
      control,
      received,
    }) => {
      await buy(page, PLAN, checkout);
      // The first checkout pays this plan from the balance without being asked; the second wants
      // it chosen.
      if (checkout === 'CheckoutV2Stack') await press(page, 'Account balance');
      const payNow = page.getByRole('button', { name: button });
      await expect(payNow).toBeEnabled();
      // With `isCarriedOut` the order is placed and just the answer is a 502; without it the order
      // isn't placed either. The page sees the same in both cases.
      await control('faults', { path: SUBMIT, status: 502, isCarriedOut, times: 1 });
      // The look at the cart that follows the 502 fails too, which leaves the page with nothing to
      // go by, and it has to say that it can't tell yet.
      await control('faults', { method: 'GET', path: `${CARTS}/.+`, status: 502, times: 1 });
      // A double click, as an impatient customer makes it, must still send a single submission;
      // the count at the end would show a second one.
      await payNow.dblclick();
      await expect(page.getByText(/^We can’t tell yet/)).toBeVisible();
      // This looks at what became of the order and doesn't submit: where the order was carried
      // out, the count stays at 1.
      await page.getByRole('button', { name: 'Try again' }).dblclick();
      // It may still arrive. To pay the same once more is safe, and nothing is said against it.
      if (!isCarriedOut) await payNow.click();
      await expect(placed(page)).toBeVisible();
      // Carried out: the submission answered with 502 is the only one. Lost: that one and the
      // later click on the pay button make 2.
      expect(await received(SUBMIT)).toHaveLength(isCarriedOut ? 1 : 2);
    });

test('a saved card that was refused pays with the right security code', async ({ page }) => {
  await buy(page, RECHARGE, 'CheckoutStack', 'recharge');
  await press(page, 'Use this card: Visa 1111');
  const code = page.getByRole('textbox', { name: 'CVV' });
  await payNow(page).last().click();
  // Paying without a code sends the customer to the empty field instead of to the bank.
  await expect(code).toBeFocused();
  await code.fill('000');
  // The value of the field itself is masked, so three digits read back as three stars.
  await expect(code).toHaveValue('***');
  await payNow(page).last().click();
  await expect(page.getByText(/The bank refuses this card/)).toBeVisible();
  await press(page, 'Try again');
  await press(page, 'Clear');
  await code.fill('123');
  await payNow(page).last().click();
  await bank(page).getByRole('button', { name: 'Approve' }).click();
  await expect(placed(page)).toBeVisible();
});

test("the operator's wallet pays with a new code after a wrong one", async ({ page, codeOf }) => {
  await buy(page, RECHARGE, 'CheckoutStack', 'recharge');
  await press(page, 'VekPay');
  // Takes a function and not a code, because the code is fetched only after the pay button was
  // pressed and the field has shown up. One read earlier could belong to the attempt before.
  const confirm = async (getCode: () => Promise<string>) => {
    await payNow(page).last().click();
    const field = page.getByRole('dialog').getByRole('textbox');
    await expect(field).toBeVisible();
    await field.fill(await getCode());
    await press(page, 'Confirm');
  };
  await confirm(() => Promise.resolve('0000'));
  await press(page, 'Try again');
  await confirm(() => codeOf(ADMIN));
  await expect(placed(page)).toBeVisible();
});

test('an order to be paid at the door is tried again after a failure', async ({
  page,
  control,
  received,
}) => {
  // Adds a way to pay to the real answer, whose status and headers are kept by passing `response`
  // on. It has to be in place before `buy` opens the checkout.
  await page.route('**/checkout/validate*', async (route) => {
    const response = await route.fetch();
    const text = await response.text();
    // `$&` puts the match back, so `{"id":"VEKPAY","a":1}` becomes
    // `{"id":"VEKPAY","a":1},{"id":"DELIVERY"}`. The match ends at the first closing brace, so the
    // entry must hold no object of its own. Without a match the text stays as it is and the
    // delivery button is missed below.
    const body = text.replace(/\{"id":"VEKPAY"[^}]*\}/, '$&,{"id":"DELIVERY"}');
    await route.fulfill({ response, body });
  });
  await buy(page, RECHARGE, 'CheckoutStack', 'recharge');
  await page.getByRole('button', { name: /delivery/i }).click();
  // A 400 is a clear no, unlike the 502 of the tests above, so here trying again does submit anew:
  // one failed and one accepted submission make 2.
  await control('faults', { path: SUBMIT, status: 400, times: 1 });
  await press(page, 'Place the order');
  await press(page, 'Try again');
  await expect(placed(page)).toBeVisible();
  expect(await received(SUBMIT)).toHaveLength(2);
});

test.describe('the second checkout', () => {
  const failure = (page: Page, text: string | RegExp) => page.getByRole('alert').getByText(text);

  test('a full basket is paid with a new card, once its bank agrees', async ({
    page,
    sandbox,
    received,
  }) => {
    await openAddOns(page);
    await addToBasket(page, 'Extra minutes');
    await openBasket(page);
    await press(page, 'Go to checkout');
    await press(page, 'Pay with another card');
    await field(page, 'Card number').fill(GOOD);
    await field(page, 'Valid until').fill('0939');
    await field(page, 'Security code').fill('123');
    await expect(pay(page)).toBeDisabled();
    await field(page, 'Name on the card').fill('Noura');
    // Clicked twice on purpose; the single submission counted below shows that the second click
    // did nothing.
    await pay(page).dblclick();
    await expect(bank(page).getByText('SAR 11.50')).toBeVisible();
    await bank(page).getByRole('button', { name: 'Approve' }).click();
    await expect(placed(page)).toBeVisible();
    expect(await received(SUBMIT)).toHaveLength(1);

    const calls = await (await page.request.get(`${sandbox.address}/_sandbox/requests`)).text();
    const kept = await page.evaluate(() => JSON.stringify({ ...localStorage }));
    expect(calls + kept + page.url()).not.toContain(GOOD);
  });

  test('a saved card that was refused can be tried again, and left for the balance', async ({
    page,
  }) => {
    await payWithSavedCard(page, '000');
    await expect(failure(page, /The bank refuses this card/)).toBeVisible();
    await press(page, 'Try again');
    await field(page, 'Security code').fill('123');
    await pay(page).click();
    await bank(page).getByRole('button', { name: 'Refuse' }).click();
    // The pattern matches any text at all: that the refusal is told matters here, not its wording.
    await expect(failure(page, /./).first()).toBeVisible();
    // Goes back to the ways to pay within the same order, so the balance pays what the card
    // didn't, without buying again.
    await press(page, 'Back');
    await press(page, 'Account balance');
    await pay(page).dblclick();
    await expect(placed(page)).toBeVisible();
  });

  test('a saved card pays', async ({ page, received }) => {
    await payWithSavedCard(page);
    await bank(page).getByRole('button', { name: 'Approve' }).click();
    await expect(placed(page)).toBeVisible();
    expect(await received(SUBMIT)).toHaveLength(1);
  });

  test("the operator's bank sends another code after a wrong one", async ({ page, codeOf }) => {
    await buy(page, PLAN);
    await press(page, 'VekPay');
    await field(page, 'Mobile number').fill('0500000001');
    await press(page, 'Send me a code');
    await field(page, 'Code from the message').fill('0000');
    await pay(page).click();
    await press(page, 'Send a new code');
    await expect(pay(page)).toBeVisible();
    // Read after the new code was asked for, since the customer's latest code is the one that has
    // to be typed.
    await field(page, 'Code from the message').fill(await codeOf(ADMIN));
    await pay(page).click();
    await expect(placed(page)).toBeVisible();
  });

  test("the operator's bank has taken the money where its answer was lost", async ({
    page,
    control,
    codeOf,
    received,
  }) => {
    await buy(page, PLAN);
    await press(page, 'VekPay');
    await field(page, 'Mobile number').fill('0500000001');
    await press(page, 'Send me a code');
    await field(page, 'Code from the message').fill(await codeOf(ADMIN));
    // Asking for the code is a submission too, so this fault is set only after the code is there.
    // Set earlier, it would hit that request instead of the payment.
    await control('faults', { path: SUBMIT, status: 502, isCarriedOut: true, times: 1 });
    // Two looks fail: the one right after the lost answer and the one of the first "Try again".
    // The second "Try again" gets through and finds the order paid.
    await control('faults', { method: 'GET', path: `${CARTS}/.+`, status: 502, times: 2 });
    await pay(page).click();
    await press(page, 'Try again');
    await expect(page.getByRole('button', { name: 'Leave this page' })).toBeVisible();
    await press(page, 'Try again');
    await expect(placed(page)).toBeVisible();
    // The first was for the code.
    expect(await received(SUBMIT)).toHaveLength(2);
  });
});

test("the bank's page holds until it is clear what became of the payment", async ({
  page,
  received,
}) => {
  await payWithSavedCard(page);
  const approve = bank(page).getByRole('button', { name: 'Approve' });
  await expect(approve).toBeVisible();
  // A link within the app must not take the customer away while the bank still waits for an
  // answer.
  await follow(page, '/shop.html');
  await expect(approve).toBeVisible();
  // The browser's own ways out ask first.
  const question = page.waitForEvent('dialog');
  // With `runBeforeUnload` the page may ask before it closes, and the call doesn't wait for it to
  // be gone. The wait for the dialog is started first, or its event could be missed.
  await page.close({ runBeforeUnload: true });
  // Dismissing means to stay, so the bank's page has to be there still.
  await (await question).dismiss();
  await expect(approve).toBeVisible();
  // As in the app of the bank, of which its page doesn't hear.
  const frame = await page.getByTitle('Your bank’s page').getAttribute('src');
  // Approves from outside the frame by turning `/?` in its address into `/approved?`, with the
  // query kept. The address of the page serves as the base if the frame's is a relative one.
  await page.request.post(new URL(frame?.replace('/?', '/approved?') ?? '', page.url()).href);
  // As the frame has reported nothing, closing it has to make the page find out by itself that the
  // order is paid.
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await expect(placed(page)).toBeVisible();
  expect(await received(SUBMIT)).toHaveLength(1);
});

test('who buys anew is told before paying that the bank still asks for the first payment', async ({
  page,
}) => {
  await payWithSavedCard(page);
  // The first payment has to have reached the bank before it is left, or there would be no earlier
  // order to warn about.
  await expect(bank(page).getByRole('button', { name: 'Approve' })).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await press(page, 'Back');
  await press(page, 'Back');
  await expect(openTab(page)).toHaveText('Home');
  await buy(page, PLAN);
  await expect(page.getByText('Your earlier order can still go through')).toBeVisible();
  // It stands in nobody's way.
  await press(page, 'Back');
  await buy(page, PLAN);
  await expect(page.getByText('Your earlier order can still go through')).toBeVisible();
  await press(page, 'Account balance');
  await pay(page).click();
  await expect(placed(page)).toBeVisible();
});

test('who wants to pay another way learns that the first one has paid', async ({
  page,
  control,
  received,
}) => {
  await buy(page, PLAN);
  // Waits for the checkout to be loaded, as its own calls for the cart could otherwise use up the
  // single fault set for them below.
  await expect(page.getByRole('button', { name: 'Apple Pay' })).toBeVisible();
  await control('faults', { path: SUBMIT, status: 502, isCarriedOut: true, times: 1 });
  await control('faults', { method: 'GET', path: `${CARTS}/.+`, status: 502, times: 1 });
  await payWithApple(page);
  await expect(page.getByText(/^We can’t tell yet/)).toBeVisible();
  // Going back looks at the order once more, and this time the look succeeds: the customer ends at
  // the placed order and not at the ways to pay.
  await press(page, 'Back');
  await expect(placed(page)).toBeVisible();
  expect(await received(SUBMIT)).toHaveLength(1);
});

test('who leaves an unclear payment after another look is told what became of it', async ({
  page,
  control,
  received,
}) => {
  await payWithSavedCard(page);
  // Set after the checkout has opened, so that the failing looks fall into the time after the
  // approval and last for both messages below.
  await control('faults', { method: 'GET', path: `${CARTS}/.+`, status: 502, times: 4 });
  await bank(page).getByRole('button', { name: 'Approve' }).click();
  await expect(page.getByText(/^We can’t tell yet/)).toBeVisible();
  const leave = page.getByRole('button', { name: 'Leave this page' });
  // Leaving is offered only after a second look has failed too. The locator is evaluated at each
  // use, so the same one finds the button later.
  await expect(leave).toHaveCount(0);
  await press(page, 'Try again');
  await expect(page.getByText(/^We still can’t tell/)).toBeVisible();
  await leave.click();
  await expect(openTab(page)).toHaveText('Home');
  // The notice is also the way to the order it speaks of.
  await page.getByText('Your last order went through').click();
  await expect(placed(page)).toBeVisible();
  expect(await received(SUBMIT)).toHaveLength(1);
});

/**
 * Ends with the click and doesn't wait for an outcome, so that callers can act while the payment
 * is under way.
 */
const payFromBalance = async (page: Page) => {
  await buy(page, PLAN);
  await press(page, 'Account balance');
  await pay(page).click();
};
/**
 * Pays without a checkout, yet ends in a request to the same SUBMIT path, which the tests below
 * wait for.
 */
const rechargeByCode = async (page: Page) => {
  await follow(page, '/recharge.html?dl_payment=dovi_card');
  await field(page, 'Recharge code').fill('20002000200020');
  await press(page, 'Recharge now');
};
/** The request arrives all the same. */
const payAndLoseAnswer = async (page: Page) => {
  // The request is sent on without waiting for it, and its errors are swallowed because the page
  // may be gone by the time it ends; an unhandled rejection would fail the test.
  await page.route(`**${SUBMIT}`, async (route) => {
    void route.fetch().catch(() => {});
    // Gives the request half a second to get out before the page sees its connection break. With
    // the delay of 5000 set by the test, no answer is there by then.
    await wait(500);
    await route.abort();
  });
  await payFromBalance(page);
  await expect(page.getByText(/^We can’t tell yet/)).toBeVisible();
};
const loadAnew = (page: Page) => page.reload();
const lookAtHelp = (page: Page) => follow(page, '/help.html');

for (const [what, start, turnAway] of [
  ['loads the page anew', payFromBalance, loadAnew],
  ['loads it anew after a recharge card', rechargeByCode, loadAnew],
  ['looks at the help', payFromBalance, lookAtHelp],
  ['does so after the connection broke', payAndLoseAnswer, lookAtHelp],
] as const)
  test(`who ${what} while a payment takes its time is told once it is known`, async ({
    page,
    control,
    received,
  }) => {
    // Opens a gap of five seconds between the request and its answer, in which the customer turns
    // away.
    await control('faults', { path: SUBMIT, delay: 5000 });
    // Started before the payment, since a request that goes out before anyone waits for it is
    // missed.
    const isPaying = page.waitForRequest(`**${SUBMIT}`);
    await start(page);
    // Turning away any sooner could cancel the request before it was sent, and there would be no
    // payment to hear of.
    await isPaying;
    await turnAway(page);
    // Matches good and bad news alike. Waiting for the good one would overlook a wrong message
    // shown before it.
    const news = page.getByText(/^Your last order/).first();
    await news.waitFor();
    // Whatever came first stands there.
    expect(await news.textContent()).toBe('Your last order went through');
    // Checks two things at once: there was one submission, and it was answered with 200.
    expect((await received(SUBMIT)).map(({ status }) => status)).toEqual([200]);
  });

test('another tab promises nothing while a payment takes its time', async ({
  page,
  context,
  control,
  received,
}) => {
  await control('faults', { path: SUBMIT, delay: 5000 });
  await payFromBalance(page);
  // Counts the calls that fetched a single cart, which is how a page finds out about an order.
  const looks = async () =>
    (await received('')).filter(
      ({ method, path }) => method === 'GET' && path.startsWith(`${CARTS}/`),
    ).length;
  const before = await looks();
  const tab = await context.newPage();
  await tab.goto('/');
  // Waits for a fresh look at a cart after the other tab was opened. Without it, the missing
  // message at the end would prove little, as there might have been no look yet.
  await expect.poll(looks).toBeGreaterThan(before);
  await expect(placed(page)).toBeVisible();
  await expect(tab.getByText('Your last order didn’t go through')).toHaveCount(0);
});

test('who loses the network during a payment finds out what became of it', async ({
  page,
  context,
  received,
}) => {
  await buy(page, PLAN);
  await press(page, 'Account balance');
  const look = `**${CARTS}/*`;
  // The payment is let through to its answer first. Then the looks are blocked and the network is
  // cut, and only after that does the page see its request fail, so that it can't find out too
  // early.
  await page.route(`**${SUBMIT}`, async (route) => {
    await route.fetch();
    await page.route(look, (later) => later.abort());
    await context.setOffline(true);
    await route.abort();
  });
  await pay(page).click();
  const offline = page.getByText('You’re offline');
  await expect(offline).toBeVisible();
  await context.setOffline(false);
  // The network is back but the looks are still blocked, so the page has to move from being
  // offline to not being able to tell.
  await press(page, 'Try again');
  await expect(offline).toBeHidden();
  await expect(page.getByText(/^We can’t tell yet/)).toBeVisible();
  // Takes the pattern it was set with. From here on a look gets through, and trying again finds
  // the order without a second submission.
  await page.unroute(look);
  await press(page, 'Try again');
  await expect(placed(page)).toBeVisible();
  expect(await received(SUBMIT)).toHaveLength(1);
});

for (const [checkout, button] of [
  ['CheckoutStack', 'Pay now'],
  ['CheckoutV2Stack', /^Pay SAR/],
] as const)
  test(`who has paid sees it, though its page can no longer be fetched, in the ${checkout}`, async ({
    page,
  }) => {
    await buy(page, PLAN, checkout);
    if (checkout === 'CheckoutV2Stack') await press(page, 'Account balance');
    const payNow = page.getByRole('button', { name: button });
    await expect(payNow).toBeEnabled();
    // Blocks the script of the last screen only once the checkout is ready, as though it had
    // vanished from the server in the meantime. The payment must be confirmed without it.
    await page.route('**/Conclusion*.js', (route) => route.abort());
    await payNow.click();
    await expect(placed(page)).toBeVisible();
  });

test('who is signed out during a payment hears of it after signing in again', async ({
  page,
  control,
  codeOf,
}) => {
  await buy(page, PLAN);
  await press(page, 'Account balance');
  // The order is carried out although the answer says that the session is over, so there is news
  // to give after the next sign-in.
  await control('faults', { path: SUBMIT, status: 401, isCarriedOut: true, times: 1 });
  await pay(page).click();
  await expect(page.getByText('You’ve been signed out')).toBeVisible();
  // Nothing about the order may show while nobody is signed in.
  await expect(page.getByText(/went through/)).toHaveCount(0);
  await proveNumber(page, ADMIN, codeOf);
  await expect(page.getByText('Your last order went through')).toBeVisible();
});

for (const [checkout, type, bought, code, button] of [
  ['CheckoutStack', 'recharge', RECHARGE, 'CVV', 'Pay now'],
  ['CheckoutV2Stack', 'buynow', PLAN, 'Security code', /^Pay SAR/],
] as const)
  test(`whose session has run out before a card pays signs in again, in the ${checkout}`, async ({
    page,
    control,
  }) => {
    await buy(page, bought, checkout, type);
    await press(page, 'Use this card: Visa 1111');
    await field(page, code).fill('123');
    // No call before it may notice.
    await page.route('**/checkout/payment', async (route) => {
      // 8 × 24 × 60 × 60 = 691200 seconds, or eight days. The clock is moved before the call goes
      // on, which makes this call the first to meet the expired session.
      await control('clock', { forward: 8 * 24 * 60 * 60 });
      await route.continue();
    });
    await page.getByRole('button', { name: button }).last().click();
    await expect(page.getByText('You’ve been signed out')).toBeVisible();
    await expect(field(page, 'Mobile number')).toBeVisible();
  });

test('a mistyped code of the wallet can be corrected, though no other can be sent', async ({
  page,
  control,
  codeOf,
}) => {
  await control('flags', { 'enable-tvr-7435-vek-pay-update': false });
  // The hook has already loaded the page with the flag as it was, so it is loaded again to pick up
  // the change.
  await page.reload();
  await buy(page, PLAN);
  await press(page, 'VekPay');
  await page.getByRole('textbox').fill('0500000001');
  await press(page, 'Send me a code');
  const code = page.getByRole('textbox', { name: 'Code from the message' });
  await code.fill('0000');
  await pay(page).click();
  // Set after the first code was sent, so it is the request for another one that fails.
  await control('faults', { path: '/checkout/payment', status: 503, times: 1 });
  await press(page, 'Send a new code');
  // The button coming back shows that the failed call is over. The code typed next is still the
  // first one, as no other was sent.
  await expect(page.getByRole('button', { name: 'Send a new code' })).toBeEnabled();
  await code.fill(await codeOf(ADMIN));
  await pay(page).click();
  await expect(placed(page)).toBeVisible();
});

test.describe('a paid plan stands on the account home', () => {
  // Without `exact`, a longer name that contains this one would match as well.
  const plan = (page: Page, name: string) => page.getByRole('region', { name, exact: true });
  // `choose` runs between opening the plans and buying, which is the only part in which the ways
  // to a plan differ.
  const buyPlan = async (page: Page, choose: () => Promise<void>) => {
    await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).click();
    await page.getByRole('tab', { name: 'Plans', exact: true }).click();
    await choose();
    await press(page, 'Buy now');
    await press(page, 'Apple Pay');
    await press(page, 'Pay with Apple Pay');
    const sheet = page.getByRole('dialog', { name: 'Apple Pay' });
    await sheet.getByRole('button', { name: 'Pay' }).click();
  };
  const goHome = async (page: Page, control: (path: string, body: unknown) => Promise<void>) => {
    await press(page, 'To my lines');
    // Orders are carried out after a moment.
    await control('clock', { forward: 5 });
  };

  test('as the shop sells it', async ({ page, control }) => {
    await buyPlan(page, async () => {
      await page.getByRole('radio', { name: 'Unlimited calls' }).click();
      await page.getByRole('radio', { name: 'Smart 30' }).click();
    });
    await goHome(page, control);
    await expect(plan(page, 'Smart 30')).toContainText('109.25');
  });

  test('as the customer has put it together', async ({ page, control }) => {
    await buyPlan(page, () => press(page, 'More data'));
    await goHome(page, control);
    // The account has a plan of this name from the start, which the next test steps up without
    // buying it, so the new one is the last.
    await expect(plan(page, 'Family').last()).toContainText('SAR92');
  });

  test('stepped up', async ({ page, control }) => {
    await plan(page, 'Family').getByRole('button', { name: 'Customise' }).click();
    await press(page, 'More Data');
    await press(page, 'Continue');
    await press(page, 'Change plan');
    await payNow(page).click();
    await goHome(page, control);
    // No `.last()` here: the plan is changed in place, and a second one of its name would make the
    // check fail.
    await expect(plan(page, 'Family')).toContainText('235.75');
  });
});
