/*
 * Checks the home's plans: what is left and used, their details, and what shows while parts are
 * late, failing or out of date. The tests steer the sandbox by faults, held answers and its clock,
 * and then look for the plan by its accessible name. Plans, usage, balance and content come by
 * separate calls, so one may fail while the rest has to stay in view.
 */
import { type Page } from '@playwright/test';
import { ADMIN, holdAnswers, openTab } from './steps';
import { expect, test } from './test';

const WITHOUT_PLANS = '966500000011';

const familyPlan = (page: Page) => page.getByRole('region', { name: 'Family' });

test('an admin sees what each line and the whole account have left and used', async ({
  page,
  remember,
}) => {
  await remember(ADMIN);
  await page.goto('/');
  const plan = familyPlan(page);
  // The figures of the line alone. Choosing "My account" below changes the same region to those of
  // the whole account, 62.1 of 100.
  await expect(plan.getByLabel('Data: 35.4 of 50 GB left')).toBeVisible();

  await page.getByRole('button', { name: /^Noura/ }).click();
  await page.getByRole('button', { name: 'My account' }).click();
  await expect(plan.getByLabel('Data: 62.1 of 100 GB left')).toBeVisible();
  await expect(plan.getByRole('button', { name: 'Calls abroad' })).toBeVisible();

  await plan.getByLabel('What is left of the plan, and what was used').press('ArrowRight');
  await expect(plan.getByLabel('Page 2 of 2')).toBeVisible();
  // What is used completes what is left: 100 - 62.1 = 37.9. Being in the viewport shows that the
  // key really turned the page, as the second one might exist out of sight.
  await expect(plan.getByLabel('Data: 37.9 of 100 GB used')).toBeInViewport();
  await expect(plan.getByText('Faisal')).toBeVisible();
  await expect(plan.getByRole('button', { name: 'Calls abroad' })).toBeHidden();
});

test('the details of a plan open from the list that holds what finds no room', async ({
  page,
  remember,
}) => {
  await remember(ADMIN);
  await page.goto('/');
  await familyPlan(page).getByRole('button', { name: 'More options' }).click();
  await page.getByRole('button', { name: 'Details' }).last().click();
  const details = page.getByRole('dialog', { name: 'Family' });
  await details.getByRole('tab', { name: 'Validity' }).click();
  await expect(details.getByText('Good for 30 days.')).toBeVisible();
  await details.getByRole('button', { name: 'Close' }).click();
  await expect(details).toBeHidden();
});

// Two different calls lead to the same outcome, as a plan cannot be shown properly without either
// of them.
for (const [call, path] of [
  ['the plans', 'products.type=groupOffer'],
  ['their usage', 'buckets.externalId'],
]) {
  test(`without ${call} the home offers to load them again, and never says that there are none`, async ({
    page,
    remember,
    control,
  }) => {
    await remember(ADMIN);
    await control('faults', { path, status: 500, times: 1 });
    await page.goto('/');
    // Without their usage, the add-ons below say the same a moment later.
    await expect(page.getByRole('alert').first()).toHaveText(/couldn’t load this/);
    // The balance shows that the failure stays within its own section.
    await expect(page.getByText('145.75')).toBeVisible();
    await expect(page.getByText('No plan yet')).toBeHidden();

    await page.getByRole('button', { name: 'Try again' }).first().click();
    await expect(familyPlan(page)).toBeVisible();
  });
}

test('plans are there before their content and without it, and their details load again', async ({
  page,
  remember,
  control,
}) => {
  await remember(ADMIN);
  await control('faults', { path: 'variant', status: 500, times: 1 });
  // Held before the visit, so the plans are first seen without their content. The fault above adds
  // one failure, which comes to light when the answers are let go.
  const answer = await holdAnswers(page, 'product/variant');
  await page.goto('/');
  const weekend = page.getByRole('region').nth(1);
  await expect(weekend.getByRole('button', { name: 'Details' })).toBeDisabled();
  // The usage names them in English, whatever the customer reads.
  await expect(familyPlan(page).getByText('Calls abroad')).toBeHidden();
  answer();
  await expect(familyPlan(page).getByText('Calls abroad')).toBeVisible();
  await weekend.getByRole('button', { name: 'Details' }).click();
  // The content that failed is asked for again from the dialog, and the details are then opened
  // anew.
  await page.getByRole('dialog').getByRole('button', { name: 'Try again' }).click();
  await weekend.getByRole('button', { name: 'Details' }).click();
  await expect(page.getByRole('dialog', { name: 'Weekend data' })).toBeVisible();
});

test('an allowance that is pressed as soon as it can be shows its details', async ({
  page,
  remember,
}) => {
  await remember(ADMIN);
  const answer = await holdAnswers(page, 'product/variant');
  await page.goto('/');
  const calls = familyPlan(page).getByRole('button', { name: '/ 60 min' });
  await expect(calls).toBeDisabled();
  // Presses from within the page, as a test's own click would come too late to meet the first
  // moment. Clicking a disabled button does nothing, so the loop runs on until a dialog is there.
  // Nothing waits for it, which lets the test go on and release the answer.
  await calls.evaluate((button: HTMLButtonElement) => {
    const press = () => {
      button.click();
      if (!document.querySelector('[role=dialog]')) setTimeout(press);
    };
    press();
  });
  answer();
  await expect(page.getByRole('dialog', { name: 'Calls abroad' })).toBeVisible();
});

test('a customer without plans finds the way to the shop', async ({ page, remember }) => {
  await remember(WITHOUT_PLANS);
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'No plan yet' })).toBeVisible();
  await page.getByRole('button', { name: 'Buy now' }).click();
  await expect(openTab(page)).toHaveText('Shop');
});

test('who comes back to the open app after a day sees what is left by then', async ({
  page,
  remember,
  control,
}) => {
  const showPage = (visibilityState: DocumentVisibilityState) =>
    page.evaluate((state) => {
      // `configurable` allows the property to be defined a second time, when the page is shown
      // again.
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange'));
    }, visibilityState);
  const DAY = 24 * 60 * 60;
  await remember(ADMIN);
  await page.goto('/');
  const weekend = page.getByRole('region', { name: 'Weekend data' });
  await expect(weekend).toBeVisible();
  await showPage('hidden');
  // Sandbox and page are moved by the same day, or they would disagree about what has expired. The
  // sandbox counts in seconds, 86,400 of them, and the page in milliseconds, hence the factor of
  // 1000.
  await control('clock', { forward: DAY });
  await page.evaluate((day) => {
    // The original function is taken out first; calling `Date.now` inside its own replacement
    // would never end.
    const { now } = Date;
    Date.now = () => now() + day * 1000;
  }, DAY);
  await showPage('visible');
  // The weekend plan has run out within the day, while the family plan goes on. Coming back into
  // view must be enough to show this, without a refresh.
  await expect(weekend).toHaveCount(0);
  await expect(familyPlan(page)).toBeVisible();
});
