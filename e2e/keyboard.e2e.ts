/*
 * Uses the pages as somebody without a mouse does, and checks where the focus stands whenever
 * something opens, closes, loads or fails. A remembered customer is on the start page before each
 * test begins. Openers are mostly pressed with Enter rather than clicked, which puts the focus on
 * them first, so that the way back has a known place to return to. The last tests walk through a
 * product page by Tab and edit a new card in both checkouts.
 */
import { ADMIN, buy, holdAnswers, type Navigation, offered, openFromMenu, press } from './steps';
import { expect, test } from './test';

const SUBMIT = '/checkout/submit';

test.beforeEach(async ({ page, remember }) => {
  await remember(ADMIN);
  await page.goto('/');
  await expect(page.getByRole('navigation')).toBeVisible();
});

test('whoever goes on pressing Enter pays once, and stands at the button again when it has failed', async ({
  page,
  control,
  received,
}) => {
  await buy(page, 'SRV1110002005');
  await press(page, 'Account balance');
  const pay = page.getByRole('button', { name: /^Pay SAR/ });
  // Pressing a key doesn't wait for the button to be enabled, as a click would, so the test has
  // to.
  await expect(pay).toBeEnabled();
  const body = { errorCode: 'PMS-E005' };
  // The delay keeps the payment on its way while the keys below are pressed. The failure comes
  // once, and after them.
  await control('faults', { path: SUBMIT, status: 422, body, delay: 1500, times: 1 });
  await pay.press('Enter');
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeFocused();
  // Presses Enter where the focus stands, one place after it and one place before it: Tab goes one
  // on, the two Shift+Tab go two back. If one of these reached the button, a second payment would
  // be sent.
  for (const key of ['Enter', 'Tab', 'Enter', 'Shift+Tab', 'Shift+Tab', 'Enter'])
    await page.keyboard.press(key);
  await expect(page.getByRole('alert')).toContainText('That didn’t go through');
  await expect(pay).toBeFocused();
  expect(await received(SUBMIT)).toHaveLength(1);
});

test('what is shown again has the focus where it was', async ({ page }) => {
  await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).press('Enter');
  await page.getByRole('tab', { name: 'Devices' }).press('Enter');
  const back = page.getByRole('button', { name: 'Back' });
  // A list in the place of another, and a page of its own.
  for (const name of ['See all: Phones', /Saqr Lite/]) {
    // Looked up anew at each use, so it also finds a button that was drawn again after the way
    // back.
    const opener = page.getByRole('button', { name }).first();
    await opener.press('Enter');
    await expect(back).toBeVisible();
    // The keyboard goes on at the beginning of what has come.
    await page.keyboard.press('Tab');
    await expect(back).toBeFocused();
    await page.keyboard.press('Enter');
    // The second round starts from the same list of devices, so the first has to end there.
    await expect(opener).toBeFocused();
  }
});

test('a page is read from its beginning when it opens, and the way back leads to the button that opened it', async ({
  page,
}) => {
  const focused = page.locator(':focus');
  await openFromMenu(page, 'My orders');
  await expect(focused).toContainText('My orders');
  const navigation = await offered<Navigation & { goBack: () => void }>(page, 'navigation');
  // Goes back from within the page's own navigation, without a button that would take the focus.
  await navigation.evaluate(({ goBack }) => goBack());
  await expect(focused).toHaveText(/More$/);
});

test('the keyboard goes on beside a field whose button makes way for the sign of loading', async ({
  page,
}) => {
  await page.getByRole('navigation').getByRole('button', { name: 'Recharge' }).press('Enter');
  await page.getByRole('button', { name: 'With a payment card' }).press('Enter');
  const field = page.getByRole('textbox', { name: 'Mobile number' });
  await expect(field).toBeVisible();
  // Held before the number is typed, so the sign of loading stays until `answer` is called and Tab
  // can reach it.
  const answer = await holdAnswers(page, 'action=validation');
  // What already stands in the field is selected, so that typing replaces it.
  await field.selectText();
  await page.keyboard.type('0500000021');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeFocused();
  answer();
  // The button takes the place of the sign of loading and has to take over its focus as well.
  await expect(page.getByRole('button', { name: 'Clear' })).toBeFocused();
});

test('the keyboard goes on in what has taken the place of the pressed button, and in what covers it', async ({
  page,
}) => {
  await buy(page, 'SRV1110002005');
  await page.getByRole('button', { name: 'Account balance' }).press('Enter');
  await expect(page.getByRole('button', { name: /^Pay SAR/ })).toBeEnabled();
  await expect(page.locator(':focus')).toContainText('Order summary');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Back' })).toBeFocused();

  await page.goto('/help.html');
  const opener = page.getByRole('button', { name: '5G near you' });
  await opener.press('Enter');
  await expect(opener).toBeHidden();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Load again' })).toBeFocused();
  await page.getByRole('button', { name: 'Close' }).press('Enter');
  await expect(opener).toBeFocused();

  // Keys pressed inside an iframe don't reach the document around it, so Escape has to work from
  // both places.
  for (const leave of [
    () => page.keyboard.press('Escape'),
    // The keyboard is in the page that is shown.
    () => page.frameLocator('iframe').locator('body').press('Escape'),
  ]) {
    await opener.press('Enter');
    // The second way out needs the inner page to be there before it gets the key.
    await expect(page.frameLocator('iframe').getByText('Where you have 5G')).toBeVisible();
    await leave();
    await expect(opener).toBeFocused();
  }
  await expect(page).toHaveTitle('Tavro');
});

test('whatever the keyboard reaches on the page of a product has a name', async ({ page }) => {
  // The sandbox has one picture of each.
  const repeat = (name: string, value: unknown) =>
    name === 'assets' && Array.isArray(value) ? [...value, ...value] : value;
  // Fetches the real answer and hands it on. `repeat` sees each value as the JSON is parsed and
  // doubles lists called assets, so [a] becomes [a, a]; answers that aren't JSON pass unchanged.
  await page.route('**/gateway/**', async (route) => {
    const response = await route.fetch();
    const isData = response.headers()['content-type']?.includes('json');
    await route.fulfill({
      response,
      ...(isData && { json: JSON.parse(await response.text(), repeat) }),
    });
  });
  await page.goto('/shop.html?dl_itemid=SRV1110211000');
  // The choice stands for a loaded product. Without this wait the Tabs could run over a half-built
  // page.
  await expect(page.getByRole('radio', { name: '128 GB', checked: true })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).focus();
  await page.keyboard.press('Tab');
  const focused = page.locator(':focus');
  await expect(focused).toHaveAccessibleName('Pictures of Saqr Lite');
  const end = page.getByRole('button', { name: 'Buy now' });
  // Counts one as soon as the focused element is the last button. Each stop on the way needs a
  // name of at least one character.
  while (!(await focused.and(end).count())) {
    await page.keyboard.press('Tab');
    await expect(focused).toHaveAccessibleName(/./);
  }
  // Requests can still be in the handler when the test ends; their errors mustn't fail it.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

for (const { checkout, bought, opener, date, code } of [
  {
    checkout: 'CheckoutStack',
    bought: ['SRV1110009050', 'recharge'],
    opener: 'Pay with another card',
    date: 'MM/YY',
    code: 'CVV',
  },
  {
    checkout: 'CheckoutV2Stack',
    bought: ['SRV1110002005'],
    opener: 'Credit card',
    date: 'Valid until (MM/YY)',
    code: 'Security code',
  },
])
  test(`a new card can be corrected in the middle, and filled in at once, in the ${checkout}`, async ({
    page,
  }) => {
    // The second row has no type, so `buy` gets undefined for it.
    const [product = '', type] = bought;
    await buy(page, product, checkout, type);
    await press(page, opener);
    const field = (name: string) => page.getByRole('textbox', { name });
    /** Takes two letters away that stand so far from the end, and types others there. */
    const correct = async (name: string, text: string, fromEnd: number, instead: string) => {
      await field(name).click();
      await page.keyboard.type(text);
      for (let steps = 0; steps < fromEnd; steps++) await page.keyboard.press('ArrowLeft');
      for (const key of ['Backspace', 'Backspace']) await page.keyboard.press(key);
      await page.keyboard.type(instead);
    };
    // The field shows 4111 2211 1111 1111. Twelve steps from the end, spaces included, the caret
    // is behind 22; both go, and a western and an Arabic 1 take their place.
    await correct('Card number', '4111221111111111', 12, '1١');
    await expect(field('Card number')).toHaveValue('4111 1111 1111 1111');
    // The first time, only what stands between the digits is there to be taken.
    await correct(date, '1139', 2, '2');
    // From 11/39 with the caret before 39, the first Backspace takes the slash and the second a 1;
    // typing 2 leaves 12/39.
    await expect(field(date)).toHaveValue('12/39');

    // As browsers do.
    const filled = { 'Card number': '5297412500009004', [date]: '09/2039', [code]: '123' };
    await page.evaluate((values) => {
      for (const [name, text] of Object.entries(values)) {
        const input = document.querySelector<HTMLInputElement>(`input[aria-label="${name}"]`);
        // Calls the setter all inputs share, with this input as its target. A setter put on the
        // element itself is passed by, and the page learns of the value from the event alone.
        Reflect.set(HTMLInputElement.prototype, 'value', text, input);
        input?.dispatchEvent(new Event('input', { bubbles: true }));
      }
    }, filled);
    await expect(field('Card number')).toHaveValue('5297 4125 0000 9004');
    // The year may be kept with two digits or with four.
    await expect(field(date)).toHaveValue(/^09\/(20)?39$/);
    await expect(field(code)).toHaveValue('123');

    // As they are copied from messages, over the old ones.
    for (const [name, text] of [
      ['Card number', ' \u200e٤١١١-1111 1111 1111 '],
      [date, '\u200e١١ / ٢٠٣٨ '],
      [code, ' 456'],
    ] as const) {
      await field(name).selectText();
      // Inserts the text in one go without key events, so a field that watches only keys would
      // miss it. The texts bring Arabic digits, hyphens, spaces and an invisible direction mark.
      await page.keyboard.insertText(text);
      if (name === date) continue;
      // A full field takes no more, wherever it is typed.
      await page.keyboard.press('Home');
      await page.keyboard.type('5');
    }
    // The 5 typed at the very beginning has neither been added nor pushed a digit out.
    await expect(field('Card number')).toHaveValue('4111 1111 1111 1111');
    await expect(field(date)).toHaveValue(/^11\/(20)?38$/);
    await expect(field(code)).toHaveValue('456');
  });
