/*
 * Checks where links, logins and the way back lead, and which tabs each kind of customer finds.
 * The first two groups of tests come from tables, one test for each row. Where the screen doesn't
 * show enough, offered hands out objects of the running app, so that a test can read the routes
 * and the basket or choose a line itself.
 */
import { ADMIN, addToBasket, follow, offered, openAddOns, openTab, press } from './steps';
import { expect, test } from './test';

/**
 * No number means that nobody is signed in: that row starts in the shop, the others at the root.
 * The first text only goes into the name of the test.
 */
const tabsOf: [who: string, msisdn: string | undefined, tabs: string[]][] = [
  ['a customer', ADMIN, ['Home', 'Shop', 'Recharge', 'Mirel', 'More']],
  ['an initial guest', '966500000004', ['Home', 'Shop', 'Help', 'More']],
  ['a customer of the guest programme', '966500000005', ['Help', 'More']],
  ['a visitor in the shop', undefined, ['Home', 'Shop', 'Recharge', 'Help', 'More']],
];

for (const [who, msisdn, tabs] of tabsOf) {
  test(`${who} finds the tabs ${tabs.join(', ')}`, async ({ page, remember }) => {
    if (msisdn) await remember(msisdn);
    await page.goto(msisdn ? '/' : '/shop.html');
    const buttons = page.getByRole('navigation').getByRole('button');
    // A list of patterns also checks how many tabs there are and their order. Each has to end with
    // its name, but may have something before it.
    await expect(buttons).toHaveText(tabs.map((tab) => new RegExp(`${tab}$`)));
    const current = openTab(page);
    // Who is signed in starts on the first of their tabs, which is "Help" for the guest programme
    // and "Home" for the others.
    await expect(current).toHaveText(msisdn ? (tabs[0] ?? '') : 'Shop');
  });
}

/**
 * The last entry is a pattern for the request to slow down: '/order\\?(?!type)' fits /order?page=1
 * but not /order?type=x.
 */
const linked: [page: string, title: string, call: string][] = [
  ['profile', 'My profile', 'contact/'],
  ['recharge', 'Recharge', 'offers/browse'],
  ['my-orders', 'My orders', '/order\\?(?!type)'],
];

for (const [name, title, call] of linked) {
  test(`${name}, opened by a link, has a way back also while it loads`, async ({
    page,
    remember,
    control,
  }) => {
    await remember(ADMIN);
    // Eight seconds keep the page loading while its title and "Back" are tried.
    await control('faults', { path: call, delay: 8000 });
    await page.goto(`/${name}.html`);
    await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible();
    // The link was the first thing opened, so there is no page to return to and "Back" has to lead
    // home.
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(openTab(page)).toHaveText('Home');
  });
}

/**
 * Like the two below, it names only what the tests use. Nothing checks these shapes when a test
 * runs.
 */
interface Navigation {
  getRootState: () => { routes: { name: string }[] };
  getCurrentRoute: () => { name: string };
}

interface Basket {
  basket: { id: string };
  updateBasket: unknown;
}

interface Session {
  session: { accountSubscriptions: { id: string }[] };
  selectAccountOrSubscription: (id: string) => void;
}

test('a link to an account leads who has none home', async ({ page, remember }) => {
  await remember('966500000004');
  await page.goto('/manage-account.html');
  await expect(page.getByRole('navigation')).toBeVisible();
  await expect(openTab(page)).toHaveText('Home');
  await expect(page.getByText('Manage account')).toBeHidden();
});

test('several refused requests end on one login with an empty basket; a late one changes nothing', async ({
  page,
  remember,
  control,
}) => {
  await remember(ADMIN);
  await openAddOns(page);
  await addToBasket(page, 'Extra minutes');
  const navigation = await offered<Navigation>(page, 'navigation');
  await press(page, 'Checkout');
  await expect(page.getByRole('navigation')).toBeHidden();

  // Each line that comes into view is asked for its messages; the last answer comes late.
  const refused = { path: '/messages', status: 401, times: 1 };
  // Each of the three is used up by one request, so three lines have to be asked for.
  for (const delay of [300, 300, 1500]) await control('faults', { ...refused, delay });
  // Counting starts before the lines are chosen, or an early answer would be missed.
  let answers = 0;
  // Plans that were still loading may be refused as well.
  page.on('response', (response) => {
    if (response.status() === 401 && response.url().includes('/messages')) answers += 1;
  });
  const session = await offered<Session>(page, 'session');
  await session.evaluate(
    async ({ session: { accountSubscriptions }, selectAccountOrSubscription }) => {
      // The line on show goes last, as choosing it first would change nothing: with A shown of A,
      // B and C, the order is B, C, A. The pause lets each choice take effect before the next.
      const [shown, ...others] = accountSubscriptions;
      for (const line of [...others, shown]) {
        selectAccountOrSubscription(line?.id ?? '');
        await new Promise((resolve) => setTimeout(resolve, 50));
      }
    },
  );

  // The current route is added behind those of the root, so App and Login together mean that one
  // route is left at the root and the login is on show. A second login or a leftover checkout
  // would make the list longer.
  const getRoutes = () =>
    navigation.evaluate(({ getRootState, getCurrentRoute }) => [
      ...getRootState().routes.map(({ name }) => name),
      getCurrentRoute().name,
    ]);
  await expect(page.getByText('You’ve been signed out')).toBeVisible();
  await expect.poll(getRoutes).toEqual(['App', 'Login']);
  // Only after the third answer does the second look at the routes prove that the late one changed
  // nothing.
  await expect.poll(() => answers).toBe(3);
  expect(await getRoutes()).toEqual(['App', 'Login']);
  const { basket: left } = await (await offered<Basket>(page, 'basket')).jsonValue();
  expect(left.id).toBe('');
});

test('what stands open above a page makes way for a link to that very page', async ({
  page,
  remember,
}) => {
  await remember(ADMIN);
  await openAddOns(page);
  const dialog = page.getByRole('dialog');
  await page.getByRole('button', { name: 'Buy: Extra minutes' }).first().click();
  await expect(dialog).toBeVisible();
  await follow(page, '/plans.html');
  await expect(dialog).toBeHidden();
  await expect(page.getByRole('tab', { name: 'Plans', selected: true })).toBeVisible();

  // "More" opens a dialog above the page, which has to make way for a link as well.
  await page.getByRole('navigation').getByRole('button', { name: 'More' }).click();
  await expect(dialog).toBeVisible();
  await follow(page, '/shop.html');
  await expect(dialog).toBeHidden();
});
