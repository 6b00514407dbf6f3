/*
 * Makes the first request of each distinct kind go wrong in one chosen way, then checks that a
 * customer can still sign in, reach the home and register a line with what the page offers.
 * `FAILURES` holds the ways to go wrong; the route handler in the last test applies one when it
 * meets a call for the first time and lets repeats through. `insist` drives the page meanwhile,
 * acting and pressing until a goal shows. A shorter test checks that two pages whose data goes on
 * failing can be left by Back.
 */
import { setTimeout } from 'node:timers/promises';
import { type Locator, type Page, type Route } from '@playwright/test';
import { ADMIN, BUYER, codeField, notice, openTab, press, typeNumberToJoin } from './steps';
import { expect, test } from './test';

const OWNER = '966500000010';

const FAILURES: Record<string, (route: Route, page: Page) => Promise<void>> = {
  'an error': (route) => route.fulfill({ status: 500, json: { errorCode: '500' } }),
  'an empty answer': (route) => route.fulfill({ status: 200, body: '' }),
  'another shape': (route) => route.fulfill({ json: [null] }),
  'a page': (route) => route.fulfill({ contentType: 'text/html', body: '<title>Wi-Fi</title>' }),
  'a lost connection': (route) => route.abort(),
  'an answer after 20 seconds': async (route, page) => {
    // Only the page's clock jumps, so a time limit of its own can run out while the test hardly
    // waits. The request is still sent on afterwards, and its real answer arrives late.
    await waitTwentySeconds(page);
    await route.continue();
  },
};

const waits = new WeakMap<Page, Promise<void>>();

/** By the page's clock alone; calls that leave together wait together. */
function waitTwentySeconds(page: Page) {
  const wait = async () => {
    await setTimeout(200);
    // Forgotten before the jump, so that a call which the page makes because of the jump begins a
    // wait of its own. Two calls 50 ms apart share one promise instead, and the clock moves by 20
    // seconds for both, not by 40.
    waits.delete(page);
    await page.clock.fastForward(20_000);
  };
  const waiting = waits.get(page) ?? wait();
  waits.set(page, waiting);
  return waiting;
}

/** What holds only for customers who have nothing. */
const UNTRUE = /No plan yet|Nothing used/;

/**
 * Does something, and once more after each press on what a failure offers, until it leads to the
 * goal. A page that shows neither is a dead end, and fails the test.
 */
async function insist(page: Page, goal: Locator, act?: () => Promise<void>) {
  const wayOn = page
    .getByRole('button', { name: /^(Try again|Send a new code)$/i, disabled: false })
    .last();
  // No count ends this loop. It stops when the goal shows, when neither locator shows in time, or
  // when the test itself runs out of time.
  for (;;) {
    await act?.();
    await expect(goal.or(wayOn).first()).toBeVisible();
    // The goal wins if both show, so an offer to try again elsewhere on the page does not hold the
    // test up.
    if (await goal.first().isVisible()) return;
    // It may go by itself, if only some of the page had failed.
    await wayOn.click({ timeout: 1000 }).catch(() => {});
  }
}

for (const [link, path] of [
  ['recharge', 'offers/browse'],
  ['transfer-ownership', 'content/id-types'],
])
  test(`a page that keeps failing can be left: ${link}`, async ({ page, remember, control }) => {
    await remember(ADMIN);
    await control('faults', { path, status: 500 });
    await page.goto(`/${link}.html`);
    await press(page, 'Try again');
    await press(page, 'Back');
    await expect(openTab(page)).toHaveText('Home');
  });

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** Until the line that signed in is registered, each in its way. */
const REGISTRATIONS: ((
  page: Page,
  done: Locator,
  typeCode: () => Promise<void>,
) => Promise<void>)[] = [
  (page, done) => insist(page, done, () => press(page, 'Add to this account')),
  (page, done) => insist(page, done, () => press(page, 'Start a new account')),
  async (page, done, typeCode) => {
    const refusal = notice(page, 'Sorry about that');
    await press(page, 'Add to another account');
    await insist(page, done, async () => {
      await typeNumberToJoin(page, OWNER);
      await insist(page, codeField(page), () => press(page, 'Send the code'));
      // A refusal counts as an end here too, because typing the same code again would not help.
      // The outer `insist` then finds `done` missing, presses what is offered and begins again
      // with the number.
      await insist(page, done.or(refusal), typeCode);
    });
  },
];

Object.entries(FAILURES).forEach(([failure, fail], index) => {
  test(`with ${failure} to each first call there is a way to the home, and through registration`, async ({
    page,
    codeOf,
    signIn,
  }) => {
    test.slow();
    const shown: string[] = [];
    await page.exposeFunction('note', (text: string) => shown.push(text));
    // Notes the page's text at each change of its elements, so that a wrong sentence is caught
    // even if it shows for a moment. It has to be set up before the first visit; the body can
    // still be missing when the first changes come.
    await page.addInitScript(() => {
      const { note } = window as unknown as { note: (text: string) => void };
      new MutationObserver(() => note(document.body?.innerText ?? '')).observe(document, {
        childList: true,
        subtree: true,
      });
    });
    await page.clock.install();
    const asked = new Set<string>();
    // The flags decide which login there is, and are tried on their own.
    await page.route(/\/(texts|gateway)\/(?!.*\/flags\/)/, (route) => {
      const request = route.request();
      const { pathname, searchParams } = new URL(request.url());
      const fields = Object.keys(request.postDataJSON() ?? {});
      // Field names count, but their values do not: two POSTs to one path with `{a: 1}` and `{a:
      // 2}` are the same call, while `{b: 1}` is another and fails once by itself.
      const call = [request.method(), pathname, searchParams.get('type'), ...fields].join(' ');
      if (asked.has(call)) return route.continue();
      // Marked before the failure is played out, so a repeat gets through even while the first
      // call is still being held.
      asked.add(call);
      return fail(route, page);
    });
    const typeCode = (msisdn: string) => async () => {
      await expect(codeField(page)).toBeEditable();
      // The code is asked for at each attempt, since a new one may have been sent in between.
      await codeField(page).fill(await codeOf(msisdn));
    };

    await page.goto('/');
    await insist(page, button(page, 'Sign in'));
    await press(page, 'Sign in');
    await insist(page, codeField(page), async () => {
      await page.getByRole('textbox', { name: 'Mobile number' }).fill(ADMIN);
      await press(page, 'Continue');
    });
    const plan = page.getByRole('region').first();
    const isCodeRight = page.getByText('Your code was right');
    // Once the code is accepted it must not be typed again. This step therefore ends at either
    // sign, and the next one goes on to the plan by retries alone.
    await insist(page, plan.or(isCodeRight), typeCode(ADMIN));
    await insist(page, plan);
    await button(page, 'Refresh').press('Enter');
    await expect(page.getByText('145.75')).toBeVisible();
    // This customer has plans and usage, so either sentence would have been untrue at any moment.
    expect(shown.join()).not.toMatch(UNTRUE);

    const record = JSON.stringify({ ...(await signIn(BUYER)), savedEnv: 'DEV' });
    // Changes the customer without a second sign-in. `asked` is kept, so after the reload just
    // those calls fail that were not made before.
    await page.evaluate((text) => void (localStorage['secure:sessionData'] = text), record);
    await page.reload();
    await insist(page, button(page, 'Start a new account'));
    const done = button(page, /^(Start|Layan.*)$/);
    // Six failures share three registrations: positions 0 and 3 add to this account, 1 and 4 start
    // a new one, 2 and 5 join the account of `OWNER`. Reordering either list changes the pairs.
    await REGISTRATIONS[index % REGISTRATIONS.length]?.(page, done, typeCode(OWNER));
    // Some may still wait.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  });
});
