/*
 * Tries out the saved cards, which stand side by side in a strip, with the options of the one in
 * front below it. The tests scroll that strip and wait for a number to come into view, which tells
 * whose options they are about to press. Clicks right after a swipe and answers that are held back
 * check that a question or an error stays with the card it was meant for.
 */
import type { Page } from '@playwright/test';
import { ADMIN, fillIn, follow, holdAnswers, press } from './steps';
import { expect, test } from './test';

const METHODS = 'paymentMethods';

const cards = (page: Page) => page.getByRole('group', { name: 'Saved cards' });
const option = (page: Page, name: string) => page.getByRole('switch', { name });
/**
 * Waits until nine tenths of the number are in view, so a card that only shows at the edge doesn't
 * count.
 */
const cardInFront = (page: Page, number: string) =>
  expect(cards(page).getByText(number)).toBeInViewport({ ratio: 0.9 });

/**
 * Counts from 0 and takes a card to be as wide as the strip: at 400 wide, position 2 is scrolled
 * to 800. The position is handed over as an argument because the function runs in the page, where
 * the test's variables don't exist.
 */
const swipeTo = (page: Page, position: number) =>
  cards(page).evaluate((strip, index) => {
    strip.scrollLeft = index * strip.clientWidth;
  }, position);

test('what is pressed as soon as a card is in front is about that card', async ({
  page,
  remember,
}) => {
  await remember(ADMIN);
  await page.goto('/payment-preferences.html');
  await cardInFront(page, '4111 **** **** 1111');
  const remove = await page.getByRole('button', { name: 'Remove this card' }).elementHandle();
  await cards(page).evaluate(async (strip, button) => {
    strip.scrollLeft = 2 * strip.clientWidth;
    // One frame lets the page hear of the scrolling. Clicking from within the page, on a button
    // looked up beforehand, leaves the strip less time to settle than a click sent by the test.
    await new Promise(requestAnimationFrame);
    (button as HTMLElement).click();
  }, remove);
  await expect(page.getByRole('dialog')).toContainText('0077');
});

test('whether one card is to go isn’t asked of the next', async ({ page, remember }) => {
  await remember(ADMIN);
  await page.goto('/payment-preferences.html');
  await press(page, 'Remove this card');
  await expect(page.getByRole('dialog')).toContainText('1111');
  await follow(page, '/payment-preferences-add.html');
  const printed = { 'MM/YY': '0939', CVV: '123', 'Name on the card': 'Noura' };
  await fillIn(page, { 'Card number': '5297412500009004', ...printed });
  await press(page, 'Save card');
  await cardInFront(page, '5297 **** **** 9004');
  // Looked at only when the new card is in front; before that, a missing dialog would prove
  // nothing.
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('what fails for one card is said there, also when another has come in front', async ({
  page,
  remember,
  control,
}) => {
  await remember(ADMIN);
  await page.goto('/payment-preferences.html');
  await cardInFront(page, '4111 **** **** 1111');
  await control('faults', { path: METHODS, method: 'PATCH', status: 500, times: 1 });
  const refuse = await holdAnswers(page, `${METHODS}/`);
  await option(page, 'Pay plans automatically').click();
  await press(page, 'Confirm');
  await swipeTo(page, 1);
  await cardInFront(page, '5555 **** **** 4444');
  // Its own options stand below it once it has come to rest.
  await expect(option(page, 'Use as default card')).not.toBeChecked();
  refuse();
  await cardInFront(page, '4111 **** **** 1111');
});

test('saved cards are switched, removed and added', async ({ page, remember, received }) => {
  await remember(ADMIN);
  await page.goto('/payment-preferences.html');
  await cardInFront(page, '4111 **** **** 1111');

  // A card that was never used can't pay by itself.
  await swipeTo(page, 2);
  await expect(option(page, 'Pay plans automatically')).toBeHidden();
  await option(page, 'Use as default card').click();
  await cardInFront(page, '4000 **** **** 0077');
  await expect(option(page, 'Use as default card')).toBeChecked();

  // The change of another card leaves it in front.
  await swipeTo(page, 2);
  // The default card has moved to the start, so the order is now 0077, 1111, 4444, and the last
  // one is at position 2.
  await cardInFront(page, '5555 **** **** 4444');
  await option(page, 'Pay plans automatically').click();
  await expect(page.getByRole('dialog')).toContainText('Turn off “Pay plans automatically”');
  await press(page, 'Confirm');
  await expect(option(page, 'Pay plans automatically')).not.toBeChecked();
  await cardInFront(page, '5555 **** **** 4444');
  await press(page, 'Remove this card');
  // Within the dialog, as “Remove” would also match “Remove this card” behind it. The second click
  // must not take another card along.
  await page.getByRole('dialog').getByRole('button', { name: 'Remove' }).dblclick();
  await cardInFront(page, '4000 **** **** 0077');
  await expect(cards(page).getByText('5555 **** **** 4444')).toHaveCount(0);

  // With two cards left, position 2 is the place after them, which has no switches.
  await swipeTo(page, 2);
  await expect(page.getByRole('switch')).toHaveCount(0);
  await press(page, 'Add a card');
  const field = (name: string) => page.getByRole('textbox', { name });
  await field('Card number').fill('4000000000000002');
  await field('MM/YY').fill('0939');
  await field('CVV').fill('123');
  await field('Name on the card').fill('Noura');
  await press(page, 'Save card');
  await expect(page.getByRole('alert')).toContainText('The card couldn’t be saved.');
  await press(page, 'Try again');
  // Only the number is typed again, so the form must have kept the other three fields.
  await field('Card number').fill('5297412500009004');
  await page.getByRole('button', { name: 'Save card' }).dblclick();

  await cardInFront(page, '5297 **** **** 9004');
  await page.goto('/payment-preferences.html');
  await cardInFront(page, '5297 **** **** 9004');
  const saved = (await received(METHODS)).filter(({ method }) => method === 'POST');
  // One POST in all: neither the refused card nor the second click has added one.
  expect(saved).toHaveLength(1);
});
