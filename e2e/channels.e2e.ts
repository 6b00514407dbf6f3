/*
 * Sorts and connects the contact channels of a profile, by mouse and by key, in English and in
 * Arabic. The order is read from the handles by which the cards are moved, and read again after
 * loading the page, which shows that it was saved. Connecting goes by a code sent to an address or
 * through the network's own frame, and both ways end in a dialog that is closed before the next
 * step.
 */
import type { Page } from '@playwright/test';
import { ADMIN, codeField, press } from './steps';
import { expect, test } from './test';

const MOVE = /^Move /;

/**
 * Lists the channels in the order of their handles on the page, with the first word cut off the
 * label: “Move In the app” gives “In the app”. It doesn't wait for a change to arrive.
 */
const channels = (page: Page) =>
  page
    .getByRole('slider', { name: MOVE })
    .evaluateAll((handles) =>
      handles.map((handle) => (handle.getAttribute('aria-label') ?? '').replace(/^\S+ /, '')),
    );

/**
 * Asks again until the order fits, because channels() takes only what is there at that moment. One
 * name too many or too few fails as well.
 */
const expectOrder = (page: Page, ...names: string[]) =>
  expect.poll(() => channels(page)).toEqual(names);

async function open(page: Page, tab = 'Contact') {
  await page.goto('/profile.html');
  await page.getByRole('tab', { name: tab }).click();
}

/** Takes a card by its handle, to where another one's is. */
async function drag(page: Page, name: string, target: string) {
  const handle = page.getByRole('slider', { name });
  // Both places are measured before the mouse goes down, as the cards may shift once one is being
  // moved.
  const from = await handle.boundingBox();
  const to = await page.getByRole('slider', { name: target }).boundingBox();
  if (!from || !to) throw new Error('A handle is out of sight');
  const x = from.x + from.width / 2;
  await page.mouse.move(x, from.y + 20);
  await page.mouse.down();
  // Goes in small steps by way of the middle, at an unchanged x. From a handle at 100 to one at
  // 180, the mouse is at 120, then 140, and at last 200.
  await page.mouse.move(x, (from.y + to.y) / 2, { steps: 5 });
  await page.mouse.move(x, to.y + 20, { steps: 5 });
  await page.mouse.up();
}

const readFeedback = async (page: Page, text: string) => {
  await expect(page.getByRole('dialog')).toContainText(text);
  await page.getByRole('dialog').getByText('Close', { exact: true }).click();
};

test('channels are ordered by hand or by key, and stay so', async ({ page, remember, control }) => {
  await remember(ADMIN);
  await open(page);
  await expectOrder(page, 'Text message', 'Email', 'In the app', 'WhatsApp', 'Twitter');
  await drag(page, 'Move Text message', 'Move Email');
  await expectOrder(page, 'Email', 'Text message', 'In the app', 'WhatsApp', 'Twitter');

  const handle = page.getByRole('slider', { name: 'Move Twitter' });
  await handle.focus();
  // Twitter starts as the fifth, so four presses bring it to the top. It must keep the focus each
  // time, or the next key would not reach it.
  for (const position of [4, 3, 2, 1]) {
    await page.keyboard.press('ArrowUp');
    await expect(handle).toHaveAttribute('aria-valuetext', `${position} of 5`);
    await expect(handle).toBeFocused();
  }
  await control('faults', { path: '/contact$', method: 'PATCH', status: 400, times: 1 });
  await press(page, 'Save');
  await readFeedback(page, 'Your choices weren’t saved.');
  await page.getByRole('button', { name: 'Save' }).dblclick();
  await readFeedback(page, 'Saved.');
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled();

  await open(page);
  await expectOrder(page, 'Twitter', 'Email', 'Text message', 'In the app', 'WhatsApp');
});

test.describe('in Arabic', () => {
  test.use({ locale: 'ar-SA' });

  test('a card at the list’s edge takes the list along', async ({ page, remember }) => {
    await remember(ADMIN);
    await open(page, 'التواصل');
    const first = page.getByRole('slider', { name: 'نقل رسالة نصية' });
    const box = await first.boundingBox();
    if (!box) throw new Error('No handle');
    // At the end of the line, which is at the left.
    expect(box.x).toBeLessThan(100);
    await page.mouse.move(box.x + 20, box.y + 20);
    await page.mouse.down();
    await page.mouse.move(box.x + 20, 700, { steps: 10 });
    await expect(page.getByRole('button', { name: 'حفظ' })).toBeInViewport();
    // Let go only when the button below the list is in view: before that, the list may still be
    // moving, and the card might not end up last.
    await page.mouse.up();
    await expect(first).toHaveAttribute('aria-valuetext', '5 من 5');
  });
});

test('channels are connected with a code or at the social network', async ({
  page,
  remember,
  codeOf,
}) => {
  await remember(ADMIN);
  await open(page);
  await press(page, 'Email is connected. Disconnect');
  await page.getByRole('dialog').getByRole('button', { name: 'Disconnect' }).click();
  await readFeedback(page, 'Disconnected.');
  await press(page, 'Connect Email');
  const address = page.getByRole('textbox', { name: 'Email address' });
  await address.fill('noura@work.example');
  await press(page, 'Send the code');
  const code = await codeOf('noura@work.example');
  // Once the form before it is gone, too, what is typed is the code.
  await expect(address).toHaveCount(0);
  await expect(codeField(page)).toBeFocused();
  await page.keyboard.type(code === '0000' ? '1111' : '0000');
  await press(page, 'Confirm');
  await expect(page.getByRole('alert')).toBeVisible();
  // Replaces the wrong digits, whereas typing would add to them.
  await codeField(page).fill(code);
  await press(page, 'Confirm');
  await readFeedback(page, 'Connected.');

  // The one before it may still be leaving.
  const network = page.frameLocator('iframe').last();
  // Used twice, as a refusal leaves Twitter unconnected and its button in place.
  const ask = () => press(page, 'Connect Twitter');
  await ask();
  await network.getByRole('button', { name: 'Refuse' }).click();
  await expect(network.getByText('Nothing was connected.')).toBeVisible();
  await press(page, 'Close');
  await ask();
  await network.getByRole('button', { name: 'Allow' }).click();
  await readFeedback(page, 'Connected.');
  await expect(page.getByRole('button', { name: 'Twitter is connected.' })).toBeVisible();
});
