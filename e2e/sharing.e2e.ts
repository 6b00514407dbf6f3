/*
 * Splits a shared plan anew with a slider and follows the result from the rows through the saved
 * request to the home. What one line gains, its neighbour gives up, so the total stays at 100 GB.
 * A row's name contains its share, which is why `row` both finds a line and checks its amount, and
 * why a changed line has to be looked up under its new amount.
 */
import { type Locator, type Page } from '@playwright/test';
import { expect, test } from './test';
import { press } from './steps';

/** Shares a plan of 100 GB between four lines: 40 for Turki, 30 for Hessa, 20 for Badr, 10 for the last. */
const ADMIN = '966500000021';
/**
 * Counted in kilobytes, the unit in which shares are sent: 40 GB are 41,943,040.
 */
const GIGABYTE = 1024 * 1024;

const familyPlan = (page: Page) => page.getByRole('region', { name: 'Family' });

const openShares = async (page: Page) => {
  await page.goto('/');
  await familyPlan(page).getByRole('button', { name: 'Share' }).click();
};

/** A line's row, which says what it has. */
const row = (page: Page, name: string, share: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}: ${share} GB`) });

const drag = async (page: Page, handle: Locator, distance: number) => {
  // Hovering scrolls the handle into view and puts the pointer on its middle, so its position must
  // be read after this. A negative distance then drags upwards.
  await handle.hover();
  const { x = 0, y = 0, width = 0, height = 0 } = (await handle.boundingBox()) ?? {};
  await page.mouse.down();
  await page.mouse.move(x + width / 2, y + height / 2 + distance, { steps: 12 });
  await page.mouse.up();
};

test('100 GB are shared anew by dragging, and the home then shows it', async ({
  page,
  remember,
  control,
  received,
}) => {
  await remember(ADMIN);
  await openShares(page);
  await row(page, 'Badr', '20.0').click();
  const share = page.getByRole('slider', { name: 'Share of Badr' });
  // Two pixels move 1 GB: 30 upwards take 15 GB from Hessa, the line above, so Badr goes from 20
  // to 35 and Hessa from 30 to 15.
  await drag(page, share, -30);
  await expect(row(page, 'Badr', '35.0')).toBeVisible();
  await expect(row(page, 'Hessa', '15.0')).toBeVisible();
  await share.press('ArrowDown');
  await expect(row(page, 'Badr', '34.0')).toBeVisible();

  await press(page, 'Save');
  await expect(page.getByRole('dialog', { name: 'Saved' })).toBeVisible();
  const sent = (await received('/buckets')).find(({ method }) => method === 'PATCH')?.body;
  // The arrow key gave 1 GB back, hence 16 for Hessa and 34 for Badr; with 40 and 10 untouched the
  // sum is still 100.
  expect(sent).toMatchObject({
    bucket: [
      {
        sharingDetails: [40, 16, 34, 10].map((gigabytes) => ({
          reservedValue: { amount: gigabytes * GIGABYTE, units: 'kilobytes' },
        })),
      },
    ],
  });

  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).first().click();
  await expect(familyPlan(page)).toBeVisible();
  await familyPlan(page).getByRole('button', { name: 'Share' }).click();
  // A saved split isn't in force at once, and until the clock moves on the page says so when it is
  // opened again.
  await expect(page.getByText(/still on its way/)).toBeVisible();
  await press(page, 'Go back');

  await control('clock', { forward: 60 });
  await page.getByRole('button', { name: /^Turki/ }).click();
  await page.getByRole('button', { name: /^Badr/ }).click();
  await expect(familyPlan(page).getByLabel(/^Data: .* of 34 GB left/)).toBeVisible();
});

test('changes are undone, kept when asked about, and refused when a line has used more', async ({
  page,
  remember,
}) => {
  await remember(ADMIN);
  await openShares(page);
  await row(page, 'Turki', '40.0').click();
  // The first line has none above it, so dragging up shrinks it: 76 pixels are 38 GB, which leaves
  // 2 of 40.
  await drag(page, page.getByRole('slider'), -76);
  await expect(row(page, 'Turki', '2.0')).toBeVisible();
  await press(page, 'Undo changes');
  // Finding the row under 40.0 is also the proof that the change was undone.
  await row(page, 'Turki', '40.0').click();
  await drag(page, page.getByRole('slider'), -76);

  await press(page, 'Cancel');
  const question = page.getByRole('dialog', { name: /aren’t saved yet/ });
  // Cancelling the question means staying, with the changes kept, so the save below still sends
  // the 2 GB that are refused.
  await question.getByRole('button', { name: 'Cancel' }).click();
  await press(page, 'Save');
  await expect(page.getByText(/needs at least what it has used/)).toBeVisible();
});

test('of 100 lines, those whose parts change stay in sight beside the pill', async ({
  page,
  remember,
  control,
}) => {
  await control('lines', { msisdn: ADMIN, count: 100 });
  await remember(ADMIN);
  await openShares(page);
  await row(page, 'Badr', '20.0').click();
  const share = page.getByRole('slider', { name: 'Share of Badr' });
  // An element that is scrolled out of sight still counts as visible, so with 100 lines the
  // viewport itself has to be checked.
  await expect(share).toBeInViewport();
  await share.press('ArrowUp');
  await expect(row(page, 'Badr', '21.0')).toBeInViewport();
  await expect(row(page, 'Hessa', '29.0')).toBeInViewport();
  await row(page, 'Badr', '21.0').click();
  await expect(row(page, 'Line 100', '0.0')).toBeVisible();
});
