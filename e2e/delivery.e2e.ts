/*
 * Has goods delivered in several ways: to a pin on a map, to an address searched for in the first
 * checkout, and to a visitor while every feature flag is off. The tests go from the address to who
 * receives it and on to the payment, and along the way a city can turn out to have no stock. Flags
 * are set before the page is opened, and faults before the step that is to meet them.
 */
import type { Page } from '@playwright/test';
import { FEATURE_FLAG_KEYS } from 'tavro_library';
import { ADMIN, buy, codeField, notice, openTab, press, searchMapFor } from './steps';
import { expect, test } from './test';

const PHONE = 'SRV1110211000';
/** Sold out in Abha alone. */
const CORAL_PHONE = 'SRV1110210021';
/** One pair is left in each city. */
const LAST_BUDS = 'SRV1110216030';
const OTHERS_NUMBER = '966500000021';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/**
 * Takes the map up and to the right under a pin that stays, so the pin gets another address. On a
 * map 400 wide and 500 high, the mouse goes from 100, 400 to 200, 300 within it.
 */
async function dragMap(page: Page) {
  const box = await page.getByRole('application', { name: 'Map' }).boundingBox();
  const { x, y, width, height } = box ?? { x: 0, y: 0, width: 0, height: 0 };
  await page.mouse.move(x + width / 4, y + height * 0.8);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, y + height * 0.6, { steps: 5 });
  await page.mouse.up();
}

test('a phone goes to the door that the pin shows, and is paid next', async ({
  page,
  remember,
  control,
  received,
}) => {
  await remember(ADMIN);
  await page.goto(`/shop.html?dl_itemid=${PHONE}`);
  await press(page, 'Buy now');

  await press(page, 'New address');
  await press(page, 'Riyadh');
  const deliverHere = page.getByRole('button', { name: 'Deliver here' });
  await expect(notice(page, 'Move the map until the pin stands at your door')).toBeVisible();
  await expect(deliverHere).toBeDisabled();
  await searchMapFor(page, 'Harbour Avenue');
  await expect(notice(page, 'We don’t deliver here yet')).toBeVisible();
  await expect(deliverHere).toBeDisabled();
  await searchMapFor(page, 'Olaya Street');
  await expect(deliverHere).toBeEnabled();

  // Four digits, a street, the city and five digits. The locator is looked up anew at each use, so
  // it reads the address both before and after the map is moved.
  const address = page.getByText(/^\d{4} .+, Riyadh \d{5}/);
  const searched = await address.textContent();
  // The slow answer keeps the button disabled long enough to be seen. Without that state, the old
  // address could be confirmed for the pin's new place.
  await control('faults', { path: 'geocode', delay: 1500, times: 1 });
  await dragMap(page);
  await expect(deliverHere).toBeDisabled();
  await expect(deliverHere).toBeEnabled();
  const shown = await address.textContent();
  expect(shown).not.toBe(searched);
  await deliverHere.click();

  await page.getByRole('textbox', { name: 'Name of who receives it' }).fill('Noura');
  await press(page, 'Confirm delivery');
  await expect(heading(page, 'Payment')).toBeVisible();
  // The last PATCH has to carry the street just as the page showed it after the drag, not as it
  // was searched for before.
  const writes = (await received('')).filter(({ method }) => method === 'PATCH');
  expect(JSON.stringify(writes.at(-1)?.body)).toContain(`"street1":"${shown}"`);
});

test('a phone that is sold out in the chosen city can go to another one', async ({
  page,
  remember,
}) => {
  await remember(ADMIN);
  await page.goto('/');
  await expect(page.getByRole('navigation')).toBeVisible();
  await buy(page, [LAST_BUDS, CORAL_PHONE]);

  const name = page.getByRole('textbox', { name: 'Name of who receives it' });
  // The map is moved for each address, since one can't be confirmed while its pin is unplaced.
  const deliverTo = async (city: string) => {
    await press(page, 'New address');
    await press(page, city);
    await dragMap(page);
    await press(page, 'Deliver here');
  };
  await deliverTo('Abha');
  await name.fill('Noura');
  await press(page, 'Confirm delivery');
  await expect(page.getByRole('alert')).toContainText('isn’t in stock for this city');
  await press(page, 'Another address');
  await deliverTo('Jeddah');
  await expect(name).toHaveValue('Noura');
  await press(page, 'Confirm delivery');
  await expect(heading(page, 'Payment')).toBeVisible();

  // What the customer holds now is the last of it.
  await press(page, 'Back');
  // One pair was there, and the first confirmation took it. Confirming again must count it as
  // theirs and not as sold out.
  await press(page, 'Confirm delivery');
  await expect(heading(page, 'Payment')).toBeVisible();
});

test('in the first checkout, a city without stock is told, and the number at the door proven', async ({
  page,
  remember,
  control,
  codeOf,
}) => {
  await remember(ADMIN);
  await control('flags', {
    'enable-tvr-4930-checkout-redesign': false,
    'enable-tvr-3037-checkout-delivery-refactor': false,
  });
  await page.goto('/');
  await expect(page.getByRole('navigation')).toBeVisible();
  await buy(page, CORAL_PHONE, 'CheckoutStack');

  await press(page, 'Another address');
  const confirmAddress = page.getByRole('button', { name: 'Confirm this address' });
  await expect(confirmAddress).toBeEnabled();
  // Types key by key, as the suggestions follow the typing, and then picks one by its full name.
  const searchAddress = async (text: string, found: string) => {
    await press(page, 'Clear');
    await page.getByRole('textbox', { name: 'Address' }).pressSequentially(text);
    await page.getByRole('button', { name: found, exact: true }).click();
  };
  await searchAddress('Harbour', 'Harbour Avenue, Manama, Bahrain');
  await expect(notice(page, 'We don’t deliver here yet')).toBeVisible();
  await searchAddress('Abha', 'Abha, Saudi Arabia');
  // Pressing the city that has no stock opens the dialog from which deliverTo picks another, so
  // the two are called in this order.
  const expectNoStockIn = async (city: string) => {
    await expect(page.getByText('isn’t in stock for this city')).toBeVisible();
    await expect(confirmAddress).toBeDisabled();
    await press(page, city);
  };
  const deliverTo = async (city: string) => {
    await page.getByRole('dialog').getByRole('button', { name: city }).click();
    await confirmAddress.click();
  };
  await expectNoStockIn('Abha');
  await deliverTo('Jeddah');

  const phone = page.getByRole('textbox', { name: 'Mobile number' });
  const proceed = async (number: string) => {
    await phone.fill(number);
    await press(page, 'Confirm delivery');
    await expect(codeField(page)).toBeVisible();
  };
  await proceed('0500000031');
  await press(page, 'Close');
  await proceed(OTHERS_NUMBER);
  // Somebody else takes the last one meanwhile.
  await control('faults', { path: 'stockOrder/reserve', status: 409, times: 1 });
  await codeField(page).fill(await codeOf(OTHERS_NUMBER));
  // Exact, because “Confirm delivery” would match as well.
  await page.getByRole('button', { name: 'Confirm', exact: true }).click();
  await expectNoStockIn('Jeddah');
  await deliverTo('Riyadh');
  // No code is asked for this time: the number was proven before the stock ran out, and stays so.
  await press(page, 'Confirm delivery');
  await expect(heading(page, 'Payment')).toBeVisible();
});

test('with every flag off, a visitor buys a phone, and is led only to what a visitor has', async ({
  page,
  control,
  codeOf,
}) => {
  // Takes the keys from the library's own list, so a flag added there is off here as well.
  const keys = Object.values(FEATURE_FLAG_KEYS);
  await control('flags', Object.fromEntries(keys.map((key) => [key, false])));
  await page.goto(`/shop.html?dl_itemid=${PHONE}`);
  await press(page, 'Buy now');
  await press(page, 'Confirm this address');
  await expect(notice(page, 'We’ll confirm this number by a code')).toBeVisible();
  await page.getByRole('textbox', { name: 'Name of who receives it' }).fill('Noura');
  // Typed without its country code; the code is then read for 966 followed by these nine digits.
  await page.getByRole('textbox', { name: 'Mobile number' }).fill('533333333');
  await press(page, 'Confirm delivery');
  await codeField(page).fill(await codeOf('966533333333'));
  await press(page, 'Confirm');
  await press(page, 'Pay on delivery');
  await press(page, 'Place the order');
  await expect(heading(page, 'Your order is placed')).toBeVisible();
  await expect(page.getByText(/^Order number \S/)).toBeVisible();
  // The list has one entry, so there must be just this one button, and none that leads to the
  // lines, which a visitor doesn't have.
  await expect(page.getByRole('button')).toHaveText(['Continue']);
  await press(page, 'Continue');
  await expect(openTab(page)).toHaveText('Shop');
});
