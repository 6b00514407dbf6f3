/*
 * Runs the example portal from the docs as a separate program and buys from it by card, from
 * signing in with a code to the bank's approval. The `portal` fixture starts it against the test's
 * own sandbox, passes its address on and stops it afterwards. Faults then hide the result of the
 * payment, to show that a retry finds the order that exists and doesn't place another.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { expect, test as base } from './test';

const CUSTOMER = '966500000001';

const test = base.extend<{ portal: string }>({
  portal: async ({ sandbox }, provide) => {
    // The path is relative, so the tests must run from the directory that holds `docs`. The first
    // thing the program prints is taken as its address, so nothing may be printed before that.
    const program = spawn(process.execPath, ['docs/open-portal.mjs', sandbox.address]);
    const [address] = await once(program.stdout, 'data');
    await provide(String(address).trim());
    program.kill();
  },
});

test('the shop that the library’s guide shows sells by card, and never twice', async ({
  page,
  portal,
  control,
  codeOf,
  received,
}) => {
  const press = (name: string) => page.getByRole('button', { name }).click();
  const pay = async (cardNumber: string) => {
    await page.getByLabel('Card number').fill(cardNumber);
    await press('Credit card');
  };

  await page.goto(portal);
  await page.getByLabel('Mobile number').fill('050 000 0001');
  await press('Send me a code');
  await page.getByLabel('Code').fill(await codeOf(CUSTOMER));
  // The order counts: each press leads to the step that has the next button.
  for (const name of ['Sign in', 'Buy now', 'Deliver there', 'at the door']) await press(name);
  await page.getByLabel('Valid until').fill('05/39');
  await page.getByLabel('Security code').fill('123');
  await page.getByLabel('Name on the card').fill('Noura');

  await pay('4000 0000 0000 0002');
  await expect(page.getByRole('alert')).toContainText('Nothing was paid');
  await press('Try again');

  await pay('4111 1111 1111 1111');
  // It is paid, but nothing that would tell is answered.
  await control('faults', { path: 'shopping-carts/', method: 'get', status: 502, times: 3 });
  const bank = page.frameLocator('iframe[title="Your bank"]');
  await bank.getByRole('button', { name: 'Approve' }).click();
  await expect(page.getByRole('alert')).toContainText('can’t tell yet');
  await press('Try again');
  await expect(page.getByText(/Order ORD-.*ordered, SAR 2891.1$/)).toBeVisible();
  // One submit in all, across the refused card, the approved one and the retry after the lost
  // answers.
  expect(await received('checkout/submit')).toHaveLength(1);
});
