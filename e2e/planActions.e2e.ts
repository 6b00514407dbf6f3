/*
 * Drives the plan cards on the home page in a real browser: switching auto-renew, starting a
 * waiting plan, buying one again, and making one bigger or smaller. The hook before each test
 * remembers ADMIN and opens the home, so the tests start there at once. `control` steers the back
 * end by planting faults or moving its clock, and `received` tells what it was sent. An accepted
 * change leaves its control disabled until the clock moves, so the tests check the pending state
 * first, then call `letOrdersHappen`, then check the outcome.
 */
import { type Page } from '@playwright/test';
import { expect, test } from './test';
import { ADMIN, follow, press } from './steps';

/**
 * Narrows a search to one plan's card, since buttons such as 'Customise' or 'Start' can stand on
 * several cards. The name is matched as a substring, so it must be distinctive among the regions
 * on the page.
 */
const plan = (page: Page, name: string) => page.getByRole('region', { name });

/** Orders are carried out after a moment, and the home then shows it by itself. */
const letOrdersHappen = (control: (path: string, body: unknown) => Promise<void>) =>
  control('clock', { forward: 5 });

// The account is remembered before the first navigation, so the home already opens with it.
test.beforeEach(async ({ page, remember }) => {
  await remember(ADMIN);
  await page.goto('/');
});

test('a renewal is switched off and on again, and a refusal can be tried again', async ({
  page,
  control,
}) => {
  const renewal = plan(page, 'Family').getByRole('switch', { name: 'Auto-renew' });
  await expect(renewal).toBeChecked();
  await renewal.click();
  await expect(page.getByRole('dialog', { name: 'Turn off auto-renew' })).toBeVisible();
  // Planted after the dialog has opened and before Confirm, so that it meets the validation which
  // Confirm sets off. With `times: 1` it is used up there, and 'Try again' gets through.
  await control('faults', { path: 'checkout/validate', status: 500, times: 1 });
  await press(page, 'Confirm');
  await press(page, 'Try again');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(renewal).not.toBeChecked();
  // Off and disabled together mean that the order was accepted but not yet carried out. The switch
  // shows the wanted state already and takes no second change until then.
  await expect(renewal).toBeDisabled();

  // A page that starts anew finds the change under way.
  await page.reload();
  await expect(renewal).toBeDisabled();
  await letOrdersHappen(control);
  await expect(renewal).toBeEnabled();
  // Once the order is carried out, the switch must keep the new state and not fall back to the one
  // it had at the start.
  await expect(renewal).not.toBeChecked();
  await renewal.click();
  await expect(page.getByRole('dialog', { name: 'Turn on auto-renew' })).toContainText('155.25');
});

test('a renewal that is not switched off says so wherever its customer is, and waits for them', async ({
  page,
  control,
}) => {
  await plan(page, 'Family').getByRole('switch', { name: 'Auto-renew' }).click();
  // The two seconds before the refusal leave time to go to the shop, so the failure arrives when
  // the home is no longer in view.
  await control('faults', { path: 'checkout/validate', status: 500, times: 1, delay: 2000 });
  await press(page, 'Confirm');
  await follow(page, '/shop.html');
  // Away from its card the message has to name the plan itself, which is why 'Family' is part of
  // the pattern.
  const news = page.getByText(/^We couldn’t confirm this for Family/);
  await expect(news).toBeVisible();
  await page.getByRole('navigation').getByRole('button', { name: 'Home' }).click();
  // Back at the home the message that followed the customer goes, and the retry is offered in its
  // place.
  await expect(news).toHaveCount(0);
  await press(page, 'Try again');
  await expect(plan(page, 'Family').getByRole('switch', { name: 'Auto-renew' })).toBeDisabled();
});

test('who tries again to switch a renewal off has it off, whatever the home shows meanwhile', async ({
  page,
  control,
}) => {
  // `includeHidden` lets this match even when the switch is left out of the accessibility tree, as
  // content behind a modal dialog is. Its state is read below while the retry is still on offer.
  // `first()` takes whichever switch comes first on the page, so this test depends on the order of
  // the plans.
  const renewal = page.getByRole('switch', { name: 'Auto-renew', includeHidden: true }).first();
  // The home looks for its plans some seconds after a start.
  await plan(page, 'Gulf travel').getByRole('button', { name: 'Start', exact: true }).click();
  await press(page, 'Confirm');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await renewal.click();
  // The order goes through although its answer is a 504, and the next fault makes the reading of
  // the cart fail as well. With both, the page can't learn what became of the order and has to
  // offer a retry.
  await control('faults', {
    path: 'checkout/submit',
    status: 504,
    isCarriedOut: true,
    times: 1,
  });
  await control('faults', { path: 'shopping-carts/', method: 'GET', status: 500, times: 1 });
  await press(page, 'Confirm');
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await letOrdersHappen(control);
  // The order whose answer was lost has taken effect by now, and the home behind the retry shows
  // the renewal as off. The retry must still mean "off": if it just reversed what the switch
  // shows, it would turn the renewal on again.
  await expect(renewal).not.toBeChecked();
  await press(page, 'Try again');
  await expect(renewal).toBeDisabled();
  await letOrdersHappen(control);
  // The final state is read after a fresh load, so that it can't be something the page merely kept
  // from before.
  await page.reload();
  await expect(renewal).toBeEnabled();
  await expect(renewal).not.toBeChecked();
});

test('a waiting plan is started', async ({ page }) => {
  const gulf = plan(page, 'Gulf travel');
  // Without `exact`, 'Start' would match any button whose name only contains that word.
  await gulf.getByRole('button', { name: 'Start', exact: true }).click();
  await expect(page.getByText(/^Gulf travel starts now/)).toBeVisible();
  await press(page, 'Confirm');
  await expect(gulf.getByRole('button', { name: 'Start', exact: true })).toHaveCount(0);
  // Matched exactly, because a substring search for 7 would also accept 17 or 70.
  await expect(gulf.getByText('7', { exact: true })).toBeVisible();
});

test('a plan is bought again in a checkout of its own', async ({ page, received }) => {
  await plan(page, 'Weekend data').getByRole('button', { name: 'Buy again' }).click();
  await expect(page.getByRole('dialog', { name: 'Buy again' })).toContainText('17.25');
  await press(page, 'Confirm');
  await expect(page.getByRole('heading', { name: 'Payment' })).toBeVisible();
  // `received` is read once and doesn't retry, so the Payment heading is awaited first.
  // `toMatchObject` allows extra fields but no extra array elements: the cart must hold this one
  // product and nothing else.
  expect((await received('shopping-carts'))[0]?.body).toMatchObject({
    type: 'buynow',
    cartItem: [{ product: { id: 'SRV1110002002' } }],
  });
});

test('a plan grows at once for the difference, and shrinks with the next cycle', async ({
  page,
  received,
}) => {
  await plan(page, 'Family').getByRole('button', { name: 'Customise' }).click();
  await press(page, 'More Data');
  await expect(page.getByText('SAR 235')).toBeVisible();
  await press(page, 'Continue');
  await press(page, 'Change plan');
  // Growing leads to a payment, and what is due is the difference of 80.50, not the new price of
  // 235. `last()` is there because the amount can stand in more than one place.
  await expect(page.getByText('80.50').last()).toBeVisible();
  await press(page, 'Back');

  // The first step down takes back the growth chosen above, and the second goes below the plan as
  // it is now. Going below is what brings up the dialog about the next cycle.
  await press(page, 'Less Data');
  await press(page, 'Less Data');
  await page.getByRole('dialog').getByRole('button', { name: 'Change it then' }).click();
  await expect(page.getByText('SAR 109')).toBeVisible();
  await press(page, 'Continue');
  await press(page, 'Change plan');
  // Shrinking is submitted without a payment step. The count is polled because nothing on the page
  // is awaited first, and exactly one submit also shows that the growth left by 'Back' was never
  // ordered.
  await expect.poll(async () => (await received('checkout/submit')).length).toBe(1);
});

test('a plan is changed as a whole, also from a line that has no part in its minutes', async ({
  page,
}) => {
  await press(page, 'Noura');
  await press(page, 'Tablet');
  // Waits until the other line's plans are on screen, so that 'Family' is then customised from
  // that line and not from the one before.
  await expect(plan(page, 'Tablet 50')).toBeVisible();
  await plan(page, 'Family').getByRole('button', { name: 'Customise' }).click();
  await press(page, 'Less Calls');
  await page.getByRole('dialog').getByRole('button', { name: 'Change it then' }).click();
  // Only the calls were lowered, but both amounts are checked: the data must stay at 100 GB, and
  // the minutes must be there although this line has no share in them.
  await expect(page.getByLabel('Calls: 100 minutes')).toBeVisible();
  await expect(page.getByLabel('Data: 100 GB')).toBeVisible();
  await press(page, 'Continue');
  await expect(page.getByRole('button', { name: 'Change plan' })).toBeVisible();
});

test('what became of a payment is told also when the balance is read anew meanwhile', async ({
  page,
  control,
}) => {
  const renewal = plan(page, 'Family').getByRole('switch', { name: 'Auto-renew' });
  await renewal.click();
  // Its order is carried out some seconds later.
  await press(page, 'Confirm');
  await expect(renewal).toBeDisabled();
  await plan(page, 'Family').getByRole('button', { name: 'Customise' }).click();
  await press(page, 'More Data');
  await press(page, 'Continue');
  await press(page, 'Change plan');
  // Planted only now because switching the renewal goes through the same submit and would have
  // used up the single fault. The eight seconds let that earlier order be carried out, and the
  // balance change, while the payment is still unanswered.
  await control('faults', { path: 'checkout/submit', delay: 8000, times: 1 });
  await press(page, 'Pay now');
  await expect(page.getByRole('heading', { name: 'Your order is placed' })).toBeVisible();
});

test('a plan that grows is not changed again until it has grown', async ({ page, control }) => {
  // A locator is looked up afresh at each use, so this one still works after the way through
  // payment and back.
  const customise = plan(page, 'Family').getByRole('button', { name: 'Customise' });
  await customise.click();
  await press(page, 'More Data');
  await press(page, 'Continue');
  await press(page, 'Change plan');
  await press(page, 'Pay now');
  await expect(page.getByRole('heading', { name: 'Your order is placed' })).toBeVisible();
  await press(page, 'To my lines');
  // The growth is paid for but not carried out yet, so a further change would start from a plan
  // that isn't there. Moving the clock is what frees the button.
  await expect(customise).toBeDisabled();
  await letOrdersHappen(control);
  await expect(customise).toBeEnabled();
});
