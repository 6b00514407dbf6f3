import { expect, type Locator, type Page } from '@playwright/test';

/** A customer with several lines and plans. */
export const ADMIN = '966500000001';
/** Bought a line that isn't registered yet. */
export const BUYER = '966500000007';

export const press = (page: Page, name: string) => page.getByRole('button', { name }).click();

export const notice = (page: Page, text: string) => page.getByText(text, { exact: true });

export const codeField = (page: Page) => page.getByRole('textbox', { name: 'Code, 4 digits' });

/** Letter by letter, as `fill` doesn't. */
export async function type(field: Locator, text: string) {
  await field.click();
  await field.page().keyboard.type(text);
}

/** The button of the tab that is shown; none while something covers it. */
export const openTab = (page: Page) =>
  page.getByRole('navigation').locator('button[aria-current=page]');

type ReadCode = (msisdn: string) => Promise<string>;

/** On the page that asks for the number, with the code that is sent to it. */
export async function proveNumber(page: Page, msisdn: string, codeOf: ReadCode) {
  await page.getByRole('textbox', { name: 'Mobile number' }).fill(msisdn);
  await press(page, 'Continue');
  await codeField(page).fill(await codeOf(msisdn));
}

/** From the greeting to the home. */
export async function signInWithCode(page: Page, msisdn: string, codeOf: ReadCode) {
  await press(page, 'Sign in');
  await proveNumber(page, msisdn, codeOf);
  await expect(openTab(page)).toHaveText('Home');
}

/** Keeps the back end from answering until what this gives is called. */
export async function holdAnswers(page: Page, address: string) {
  let answer = () => {};
  const isAnswered = new Promise<void>((resolve) => (answer = resolve));
  await page.route(new RegExp(address), async (route) => {
    await isAnswered;
    await route.continue();
  });
  return answer;
}

/** Says whose account a line is to join. */
export async function typeNumberToJoin(page: Page, number: string) {
  await page.getByRole('textbox', { name: 'Mobile number' }).click();
  // The list of contacts opens over the field, with one of its own.
  const field = page.getByRole('dialog').getByRole('textbox', { name: 'Mobile number' });
  await expect(field).toBeFocused();
  await field.fill(number);
  await field.press('Enter');
}

/** Opens what has no tab of its own. */
export async function openFromMenu(page: Page, name: string) {
  await page.getByRole('navigation').getByRole('button', { name: 'More' }).click();
  await page.getByRole('dialog').getByRole('button', { name }).click();
}

/** Opens the shop where it sells what every line can have. */
export async function openAddOns(page: Page) {
  await page.goto('/');
  await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).click();
  await page.getByRole('tab', { name: 'Add-ons' }).click();
}

export async function addToBasket(page: Page, product: string) {
  await page
    .getByRole('button', { name: `Buy: ${product}` })
    .first()
    .click();
  await press(page, 'Add to basket');
  // What goes well with it is offered next.
  await press(page, 'Close');
}

/** From the shop, by its own tab: what peeks out of the basket is gone after five seconds. */
export const openBasket = (page: Page) =>
  page.getByRole('navigation').getByRole('button', { name: 'Shop' }).click();

/** Takes the first of the free numbers, in the second checkout. */
export async function takeNewNumber(page: Page) {
  await press(page, 'A new number');
  await page
    .getByRole('button', { name: /^9665\d{8}$/ })
    .first()
    .click();
  await press(page, 'Take it');
}

/** Moves the map on which a delivery's address is chosen. */
export async function searchMapFor(page: Page, place: string) {
  await press(page, 'Search for a street or place');
  await page.getByRole('textbox', { name: 'Search for a street or place' }).fill(place);
  await page.getByRole('button', { name: place }).first().click();
  // The panel lies over the map until it has gone.
  await expect(page.getByRole('textbox', { name: 'Search for a street or place' })).toHaveCount(0);
}

export const NATIONAL_ADDRESS = {
  City: 'Riyadh',
  District: 'Olaya',
  Street: 'King Fahd Road',
  'Building number': '1234',
  Postcode: '12345',
  'Additional no.': '4321',
  'Unit no.': '1111',
};

export async function fillIn(page: Page, fields: Readonly<Record<string, string>>) {
  for (const [name, text] of Object.entries(fields))
    await page.getByRole('textbox', { name }).fill(text);
}

export async function payWithApple(page: Page) {
  await press(page, 'Apple Pay');
  await press(page, 'Pay with Apple Pay');
  await page
    .getByRole('dialog', { name: 'Apple Pay' })
    .getByRole('button', { name: 'Pay' })
    .click();
}

/** As a link in a message does, without loading the page anew. */
export const follow = (page: Page, link: string) =>
  page.evaluate((to) => location.assign(to), link);

/** Lets the back end reach the page with what it sends to the number that the page remembers. */
export async function receivePushes(
  page: Page,
  signIn: (msisdn: string, deviceKey?: string) => Promise<unknown>,
  msisdn: string,
) {
  const readKey = () =>
    page.evaluate(() => JSON.parse(localStorage.getItem('NOTIFICATION_DATA') ?? '{}').id);
  await expect.poll(readKey).toBeTruthy();
  await signIn(msisdn, await readKey());
}

/** What the page offers for what no button of it does yet. */
export const offered = <Held extends object>(
  page: Page,
  name: 'navigation' | 'session' | 'basket',
) =>
  page.waitForFunction(
    (name) => (globalThis as { tavro?: Record<string, unknown> }).tavro?.[name] as Held,
    name,
  );

export interface Navigation {
  getRootState: object;
  navigate: (name: string, params: object) => void;
}

export const CARTS = '/gateway/tvr-exp-shopping-cart-v1/shopping-carts';

/** Buys something at once, as quick purchases and recharges do. */
export async function buy(
  page: Page,
  bought: string | string[],
  checkout = 'CheckoutV2Stack',
  type = 'buynow',
  contactMedium: object[] = [],
) {
  const { authToken } = await page.evaluate(() =>
    JSON.parse(localStorage['secure:sessionData'] ?? '{}'),
  );
  const response = await page.request.post(CARTS, {
    headers: authToken && { Authorization: authToken },
    data: {
      type,
      contactMedium,
      cartItem: [bought].flat().map((id) => ({
        action: 'add',
        quantity: 1,
        product: { id, '@type': 'product' },
      })),
    },
  });
  const { id: basketBuyNowId } = await response.json();
  const navigation = await offered<Navigation>(page, 'navigation');
  await navigation.evaluate(
    ({ navigate }, [name = '', cart]) => navigate(name, { basketBuyNowId: cart }),
    [checkout, basketBuyNowId],
  );
}
