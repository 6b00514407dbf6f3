/*
 * Starts the app under different conditions, such as a remembered session, a link, no network, a
 * push or a withdrawn version, and checks which screen comes up. Much of the proof comes from the
 * sandbox's record of received calls: `openedScreens` turns analytics events into a list of screen
 * names in the order received. That record grows throughout a test and outlasts reloads, so
 * expected lists and counts include what happened before.
 */
import { type Page } from '@playwright/test';
import type { ReceivedCall } from '../sandbox/world';
import { ADMIN, follow, openTab, receivePushes } from './steps';
import { expect, test } from './test';

/** What visitors see first. */
const expectOnboarding = (page: Page) =>
  expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();

/** The screens that were opened after the first one, as the analytics name them. */
const openedScreens = async (received: (path: string) => Promise<ReceivedCall[]>) =>
  (await received('/outside/analytics/events'))
    .map(({ body }) => body as { name: string; parameters: { screen_name?: string } })
    .filter(({ name }) => name === 'screen_view')
    .map(({ parameters }) => parameters.screen_name);

test('a remembered customer sees the home first, never the onboarding', async ({
  page,
  remember,
}) => {
  await remember(ADMIN);
  const shown: string[] = [];
  // The function and the script must both be in place before `goto`, since they are to catch the
  // very first thing shown.
  await page.exposeFunction('note', (text: string) => shown.push(text));
  await page.addInitScript(() => {
    const { note } = window as unknown as { note: (text: string) => void };
    // Watches the document itself because the body doesn't exist yet when this runs. Each time
    // elements are added or removed, the whole visible text is noted, so even a screen that
    // flashes up briefly leaves a trace.
    new MutationObserver(() => note(document.body?.innerText ?? '')).observe(document, {
      childList: true,
      subtree: true,
    });
  });

  await page.goto('/');
  await expect(openTab(page)).toHaveText('Home');
  await expect(page.getByRole('heading').first()).toBeVisible();
  // Proves that the recording worked; with nothing recorded, the check after it would pass for no
  // reason.
  expect(shown.join()).toContain('Home');
  expect(shown.join()).not.toContain('Sign in');
});

test('a start that takes long shows that it goes on', async ({ page, remember, control }) => {
  await remember(ADMIN);
  // The answer is late but doesn't fail, so the message has to give way to the home without any
  // press.
  await control('faults', { path: 'type=device', delay: 10_000 });
  await page.goto('/');
  await expect(page.getByText(/^Still working on it/)).toBeVisible();
  await expect(openTab(page)).toHaveText('Home');
});

test.describe('a link', () => {
  // Each entry lists the screens opened for a visitor and then for a customer. An empty list means
  // that no screen is reported after the first one.
  const targets: [link: string, visitor: string[], customer: string[]][] = [
    ['/inbox.html', [], ['Inbox']],
    ['/recharge.html?dl_payment=dovi_card', ['Login'], ['Recharge']],
    ['/en/shop/plans/summer?dl_itemid=BND1', ['ShopProductDetails'], ['ShopProductDetails']],
    ['/profile.html', ['Login'], ['Profile']],
    ['/help.html', ['Help'], ['Help']],
    ['/sim-self-activation.html', ['SimSelfActivation'], ['SimSelfActivation']],
  ];

  for (const [link, visitor, customer] of targets) {
    test(`${link} starts the app on its page, through the login where needed`, async ({
      page,
      remember,
      received,
    }) => {
      const screens = () => openedScreens(received);
      const start = async () => {
        // The wait has to begin before `goto`, or a request sent during loading would be missed.
        // Without it, an expected empty list would match before the app had done anything.
        const isMeasured = page.waitForRequest('/outside/attribution/start');
        await page.goto(link);
        await isMeasured;
      };
      await start();
      await expect.poll(screens).toEqual(visitor);
      await remember(ADMIN);
      await start();
      // The calls of the first start are still on record: for the profile link the list is Login
      // after the first start, and Login, Profile after the second.
      await expect.poll(screens).toEqual([...visitor, ...customer]);
    });
  }

  test('followed while the app runs opens its page without a new start', async ({ page }) => {
    await page.goto('/');
    await expectOnboarding(page);
    // The mark lives on the window and would be lost if the link loaded the page anew.
    await page.evaluate(() => Object.assign(window, { isSameStart: true }));
    await follow(page, '/shop.html');
    await expect(openTab(page)).toHaveText('Shop');
    expect(await page.evaluate(() => 'isSameStart' in window)).toBe(true);
  });

  test('is followed once, not again after a restart', async ({ page }) => {
    await page.goto('/shop.html');
    await expect(openTab(page)).toHaveText('Shop');
    // The link has to be gone from the address, because a reload would otherwise open the shop
    // again.
    await expect(page).toHaveURL('/');
    await page.reload();
    await expectOnboarding(page);
  });
});

test('an offline start shows the built-in notice, and goes on with the texts once back', async ({
  page,
  context,
}) => {
  // Only the app's own files are there, as on a phone.
  await context.setOffline(true);
  const isOfApp = ({ pathname }: URL) =>
    !/^\/(texts|gateway|outside|content-server)/.test(pathname);
  // `route.fetch` isn't bound by the page's offline state, so the app's own files still arrive,
  // while texts and back end calls run into the missing network.
  await page.route(isOfApp, async (route) => route.fulfill({ response: await route.fetch() }));

  await page.goto('/');
  // The old notice leaves while the next one comes.
  const notice = page.getByRole('alert').last();
  await expect(notice).toContainText('Internet connection is not stable.');

  const goOn = page.getByRole('button', { name: /try again/i }).last();
  // Still offline, so trying again must end at the notice once more.
  await goOn.click();
  await expect(notice).toBeVisible();

  await context.setOffline(false);
  // The network's return alone doesn't take the notice away; it takes the user's press.
  await expect(notice).toBeVisible();
  await goOn.click();
  await expectOnboarding(page);
  await expect(notice).toBeHidden();
  // Handlers may still be fetching when the test ends, and their errors would otherwise make it
  // fail.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

test('a lost network is told until the user goes on, who keeps the way back', async ({
  page,
  received,
  remember,
}) => {
  // Only said to be lost, so that the sandbox still hears what is measured.
  const setOnline = (isOnline: boolean) =>
    page.evaluate((value) => {
      // `configurable` lets the second call replace the getter of the first. Changing the value
      // raises no event, so the next line sends the one the app listens for.
      Object.defineProperty(navigator, 'onLine', { configurable: true, get: () => value });
      dispatchEvent(new Event(value ? 'online' : 'offline'));
    }, isOnline);
  const countNotices = async () =>
    (await received('/outside/analytics/events')).filter(({ body }) =>
      JSON.stringify(body).includes('"Network Error"'),
    ).length;

  await remember(ADMIN);
  await page.goto('/profile.html');
  await expect.poll(() => openedScreens(received)).toEqual(['Profile']);
  expect(await countNotices()).toBe(0);

  await setOnline(false);
  const goOn = page.getByRole('button', { name: 'Try again' });
  await goOn.click();
  // One notice for losing the network and one for the attempt made while it was still lost.
  await expect.poll(countNotices).toBe(2);
  // The second notice replaces the first rather than lying on top of it, so there is a single
  // button.
  await expect(goOn).toHaveCount(1);

  await setOnline(true);
  await goOn.click();
  await expect(goOn).toBeHidden();
  // The app was started on the profile by a link, so nothing was opened before it; going back
  // still has to lead to the home.
  await page.getByRole('button', { name: 'Back' }).click();
  await expect.poll(() => openedScreens(received)).toEqual(['Profile', 'Home']);
});

test('a push reaches the page under the number of its device, also after a restart', async ({
  page,
  control,
  received,
  signIn,
}) => {
  await page.goto('/');
  // Ties this device to the customer's number at the back end, while the page itself stays with a
  // visitor, as the onboarding below shows.
  await receivePushes(page, signIn, ADMIN);

  const data = { inAppId: 'PUSH-1', click_action: 'https://tavro.example/shop.html' };
  const countAcknowledged = async () =>
    (await received('/messages/push/PUSH-1')).filter(({ method }) => method === 'PATCH').length;

  await control('push', { msisdn: ADMIN, data });
  await expect.poll(countAcknowledged).toBe(1);
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await expectOnboarding(page);

  await page.reload();
  // The analytics address ends in `/events` too, so the push streams have to be told apart by the
  // start of their path.
  const countStreams = async () =>
    (await received('/events')).filter(({ path }) => path.startsWith('/outside/push')).length;
  // One stream for each load; the next push must wait for the second, or it might be sent before
  // the page listens.
  await expect.poll(countStreams).toBe(2);
  // Still one registration after the restart, so the device has kept its number.
  expect(await received('/devices')).toHaveLength(1);

  // A tapped push goes straight to the page it names, where the untapped one above opened a dialog
  // and left the visitor in place.
  await control('push', { msisdn: ADMIN, data, isTapped: true });
  await expect(openTab(page)).toHaveText('Shop');
  await expect.poll(countAcknowledged).toBe(2);
});

test('a withdrawn version leads to the store and nowhere else', async ({ page, control }) => {
  const body = { blackList: [{ version: '9.0.0', includePrevious: true }] };
  await control('faults', { path: 'app-versions-blacklist', body });
  await page.goto('/');
  const notice = page.getByRole('dialog', { name: 'Time for an update' });
  await expect(notice).toBeVisible();

  // Escape and a click beside the dialog are the usual ways to dismiss one, and neither may work
  // here.
  await page.keyboard.press('Escape');
  await page.mouse.click(5, 5);
  // Starts waiting before the press, since the new window could otherwise open unnoticed.
  const store = page.waitForEvent('popup');
  await notice.getByRole('button').click();
  await expect((await store).getByRole('heading')).toHaveText('Tavro in the app store');
  // Having visited the store doesn't open the app: the notice stays.
  await expect(notice).toBeVisible();
});
