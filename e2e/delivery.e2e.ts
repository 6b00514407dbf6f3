import type { Page } from '@playwright/test';
import { ADMIN, buy, CARTS, codeField, press } from './steps';
import { expect, test } from './test';

const PHONE = 'SRV1110210021';
/** In the first checkout alone, which knows what each city has left. */
const OLDER = { 'enable-tvr-4930-checkout-redesign': false };
const OLDEST = { ...OLDER, 'enable-tvr-3037-checkout-delivery-refactor': false };

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const deliverHere = (page: Page) => page.getByRole('button', { name: 'Deliver here' });

async function dragMap(page: Page, x: number, y: number) {
  const box = await page.getByRole('application', { name: 'Map' }).boundingBox();
  if (!box) throw new Error('There is no map');
  const [fromX, fromY] = [box.x + box.width / 2, box.y + box.height * 0.75];
  await page.mouse.move(fromX, fromY);
  await page.mouse.down();
  await page.mouse.move(fromX + x, fromY + y, { steps: 5 });
  await page.mouse.up();
}
