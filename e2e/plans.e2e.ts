/*
 * Drives the shop's Plans tab, where a plan is chosen by its card or by a sideways fling, then
 * priced and bought for a line. Some prices come from a cart request sent only for pricing. The
 * tests fail that request or hold it back to see that no false price appears and that the other
 * plans stay on sale. Faults and held answers are set up before `openPlans`, because the first
 * pricing starts as soon as the tab opens.
 */
import { type Page } from '@playwright/test';
import { ADMIN, CARTS, holdAnswers, press } from './steps';
import { expect, test } from './test';

const TRAVEL_30_DAYS = 'SRV1110002103';

const card = (page: Page, name: string) => page.getByRole('radio', { name });
const openPlans = async (page: Page) => {
  await page.goto('/');
  await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).click();
  await page.getByRole('tab', { name: 'Plans', exact: true }).click();
};
/** Beside what scrolls by itself. */
const fling = async (page: Page, distance: number) => {
  const pill = await page.getByRole('img', { name: /^Data: / }).boundingBox();
  // `boundingBox` gives null for an element that isn't visible, and there would be no point to
  // start from.
  if (!pill) throw new Error('No pill to fling');
  const [x, y] = [pill.x + pill.width / 2, pill.y + 20];
  await page.mouse.move(x, y);
  await page.mouse.down();
  // Moving in five steps gives the page a drag to follow and not a single jump. A positive
  // distance drags to the right, and the 5 pixels downwards keep the movement from being perfectly
  // level.
  await page.mouse.move(x + distance, y + 5, { steps: 5 });
  await page.mouse.up();
};

test('a plan whose price can not be worked out leaves the others to be bought', async ({
  page,
  remember,
  control,
}) => {
  await remember(ADMIN);
  // Without `times` the fault stays in force for the whole test, so 'Try again' fails as well and
  // the second plan must be ready to buy all the same.
  await control('faults', { path: CARTS, status: 500 });
  await openPlans(page);
  const failure = page.getByText(/^We couldn’t work out the price/);
  await expect(failure).toBeVisible();
  await press(page, 'Try again');
  await expect(failure).toBeVisible();
  await page.getByRole('radio').nth(1).click();
  await expect(page.getByRole('button', { name: 'Buy now' })).toBeEnabled();
  await page.getByRole('tab', { name: 'Add-ons' }).click();
  await expect(page.getByRole('button', { name: /^Buy: / }).first()).toBeVisible();
});

test('a plan that is still being priced shows no price', async ({ page, remember }) => {
  await remember(ADMIN);
  const answer = await holdAnswers(page, CARTS);
  await openPlans(page);
  await expect(page.getByText('VAT included')).toBeVisible();
  // A zero shown while the answer is held back would read as a real price.
  await expect(page.getByRole('img', { name: '0.00 SAR' })).toBeHidden();
  answer();
  await expect(page.getByRole('img', { name: '57.50 SAR' })).toBeVisible();
});

test('a plan is chosen by its card or by a fling, for as long as the journey is, and bought for a line', async ({
  page,
  remember,
  control,
  received,
}) => {
  await remember(ADMIN);
  await openPlans(page);
  await card(page, 'Unlimited calls').click();
  await card(page, 'Smart 30').click();
  await expect(page.getByRole('img', { name: 'Data: 30 GB' })).toBeVisible();
  await fling(page, 100);
  await expect(card(page, 'Tablet 50')).toBeChecked();
  await card(page, 'No limits').click();
  await expect(page.getByRole('img', { name: 'Data: Unlimited' })).toBeVisible();
  // The path is a pattern, so the question mark is escaped to stand for itself. Two product
  // requests take a second each, and the fling must still end on the right card.
  await control('faults', { path: 'product\\?', delay: 1000, times: 2 });
  await fling(page, -100);
  await expect(card(page, 'World travel')).toBeChecked();

  await card(page, '30 days').click();
  // Choosing a longer duration keeps the plan that was chosen and changes its amount and price.
  await expect(card(page, 'World travel, 5 GB, 136.85')).toBeChecked();
  await press(page, 'Buy now');
  const lines = page.getByRole('dialog', { name: 'Which line is the plan for:' });
  await lines.getByRole('radio').nth(1).click();
  await lines.getByRole('button', { name: 'Confirm' }).click();
  await expect(page.getByRole('navigation')).toBeHidden();
  // What was put together before was only priced, in a cart of its own.
  const [bought] = (await received(CARTS)).filter(({ method }) => method === 'POST').slice(-1);
  expect(bought?.body).toMatchObject({
    type: 'buynow',
    cartItem: [{ product: { id: TRAVEL_30_DAYS, relatedEntity: [{ type: 'msisdn' }] } }],
  });
});
