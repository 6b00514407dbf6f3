/*
 * Checks the history of usage and payments against the data that the sandbox is built from. The
 * expected number of messages is worked out from `createModel`, not written down, because the
 * records move with the current date. The first test goes through the three tabs, with a filter
 * and a choice of days; the second scrolls a longer list to its end in one go.
 */
import { type Page } from '@playwright/test';
import { createModel } from '../sandbox/model';
import { fillUsageHistory } from '../scripts/longHistory';
import { press } from './steps';
import { expect, test } from './test';

/** Has used and paid for things for a year. */
const CUSTOMER = '966500000031';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const apply = (page: Page) =>
  page.getByRole('dialog').getByRole('button', { name: 'Show', exact: true }).click();
/**
 * Must match the calendar's labels in full, such as "1 May 2025". Without `exact`, that name would
 * also be found in "11 May 2025" and "21 May 2025".
 */
const day = (page: Page, date: Date) => {
  const month = date.toLocaleDateString('en-GB', { month: 'long' });
  return page.getByRole('button', {
    name: `${date.getDate()} ${month} ${date.getFullYear()}`,
    exact: true,
  });
};

test('a customer sees where data and money went, and on which day', async ({
  page,
  remember,
  control,
  received,
}) => {
  await remember(CUSTOMER);
  await page.goto('/history.html');
  await expect(tab(page, 'Usage')).toHaveAttribute('aria-selected', 'true');

  // To the last record: the list goes on loading while it is scrolled.
  const { usage } = createModel(new Date());
  const sent = usage.filter(({ lineId, kind }) => lineId === 'SUB-0031' && kind === 'SMS');
  const from = new Date();
  from.setHours(0, 0, 0, 0);
  // Six days back from today's midnight makes seven days with today: on the 10th, the week begins
  // on the 4th at 00:00 local time. ISO texts in UTC sort by time, so comparing them as strings is
  // enough.
  from.setDate(from.getDate() - 6);
  const ofWeek = sent.filter(({ at }) => at >= from.toISOString());
  await page.getByRole('radio', { name: `${ofWeek.length} SMS` }).click();
  await expect(page.getByRole('button', { name: 'All details' })).toHaveCount(ofWeek.length);

  await page.getByRole('button', { name: 'All details' }).first().click();
  const details = page.getByRole('dialog', { name: 'Messages' });
  await expect(details).toContainText('Taken from');
  await details.getByRole('button', { name: 'Back' }).click();

  await tab(page, 'Payments').click();
  await press(page, 'Show only');
  await page.getByRole('checkbox', { name: 'Gift' }).click();
  await apply(page);
  await expect(page.getByRole('radio', { name: '57.5 SAR out' })).toBeVisible();
  await press(page, 'Show more');
  await expect(page.getByText('Recharge card')).toBeVisible();

  // A whole day by the customer's own clock, also when its payments have to be asked for twice.
  await page.getByRole('button', { name: /^Choose days/ }).click();
  await press(page, 'Previous month');
  // Counted from the month in which the week began, not from today's: on 3 May that is 27 April,
  // so the chosen day is 1 March. In January, month -1 rolls over to December of the year before.
  const chosen = new Date(from.getFullYear(), from.getMonth() - 1, 1);
  await day(page, chosen).click();
  await control('faults', { path: 'payments\\?', status: 500, times: 1 });
  await apply(page);
  await press(page, 'Try again');
  // The last request is the retry, and it must ask for the same day as the one that failed. Local
  // midnight is sent in UTC: three hours ahead of it, 1 May begins at 21:00 on 30 April.
  expect((await received('/payments')).at(-1)?.query).toContain(
    `startDate=${encodeURIComponent(chosen.toISOString())}`,
  );

  await tab(page, 'Plans and add-ons').click();
  await expect(page.getByText('Bought, not started yet')).toBeVisible();
});

test('a long list that is flung to its end at once goes on there', async ({
  page,
  sandbox,
  remember,
  received,
}) => {
  await fillUsageHistory(sandbox.address, 60);
  await remember(CUSTOMER);
  await page.goto('/history.html');
  // The wheel scrolls whatever lies under the pointer, so the pointer is put on the list first.
  await page.getByRole('button', { name: 'All details' }).first().hover();
  await page.mouse.wheel(0, 99_999);
  await expect
    .poll(async () => (await received('/usage')).map(({ query }) => query).join())
    .toContain('start=60');
});
