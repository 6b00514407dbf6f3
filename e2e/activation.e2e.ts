import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import readQrCode from 'jsqr';
import { ADMIN, buy, codeField, press } from './steps';
import { expect, test } from './test';

/** Takes the place of a line's SIM card. */
const ESIM = 'SRV1110010021';
const CODE = /^LPA:1\$esim\.tavro\.example\$\w+$/;

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** What another phone's camera makes of a picture. */
async function scan(page: Page, png: Buffer) {
  const { data, width, height } = await page.evaluate(
    async (address) => {
      const picture = new Image();
      picture.src = address;
      await picture.decode();
      const canvas = new OffscreenCanvas(picture.width, picture.height);
      const context = canvas.getContext('2d');
      context?.drawImage(picture, 0, 0);
      const dots = context?.getImageData(0, 0, picture.width, picture.height);
      return { data: [...(dots?.data ?? [])], width: picture.width, height: picture.height };
    },
    `data:image/png;base64,${png.toString('base64')}`,
  );
  return readQrCode(Uint8ClampedArray.from(data), width, height)?.data ?? '';
}

const scanScreen = async (page: Page) =>
  scan(page, await page.getByRole('img', { name: 'Activation code of your eSIM' }).screenshot());

async function scanDownload(page: Page, button: string) {
  const saving = page.waitForEvent('download');
  await press(page, button);
  return scan(page, readFileSync(await (await saving).path()));
}

/** Up to its payment; the buyer's data are in the cart already. */
async function buyEsim(page: Page, codeOf: (msisdn: string) => Promise<string>, checkout?: string) {
  const sending = page.waitForResponse(/checkout\/otp$/);
  await buy(page, ESIM, checkout, 'buynow', [
    {
      mediumType: 'personal_address',
      mediumCharacteristic: { contactType: 'personal', recipientId: '1012345678' },
    },
  ]);
  await sending;
  await codeField(page).fill(await codeOf(ADMIN));
  if (checkout) await press(page, 'Confirm');
}

async function payWithApple(page: Page) {
  await press(page, 'Apple Pay');
  await press(page, 'Pay with Apple Pay');
  await page
    .getByRole('dialog', { name: 'Apple Pay' })
    .getByRole('button', { name: 'Pay' })
    .click();
}

test.beforeEach(async ({ page, remember }) => {
  await remember(ADMIN);
  await page.clock.install();
  await page.goto('/');
  await expect(page.getByRole('navigation')).toBeVisible();
});

test('an eSIM is checked, scanned and installed', async ({ page, control, codeOf }) => {
  await buyEsim(page, codeOf);
  await payWithApple(page);
  await expect(heading(page, 'Your eSIM is on its way')).toBeVisible();
  await page.clock.runFor(18_000);
  await expect(heading(page, 'It takes longer than usual')).toBeVisible();
  await control('clock', { forward: 60 });
  await press(page, 'Try again');
  await page.clock.runFor(18_000);
  await press(page, 'Install the eSIM');
  const code = await scanScreen(page);
  expect(code).toMatch(CODE);

  await page.goto(`/esim-install.html?activationCode=${encodeURIComponent(code)}`);
  await press(page, 'Another phone');
  expect(await scanDownload(page, 'Share the code')).toBe(code);
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).first().click();

  await press(page, 'This phone');
  const answerPhone = async (answer: 'accept' | 'dismiss') => {
    page.once('dialog', (dialog) => dialog[answer]());
    await press(page, 'Install now');
    await page.getByRole('button', { name: 'Install', exact: true }).click();
  };
  await answerPhone('dismiss');
  await expect(page.getByText("The eSIM wasn't installed")).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).last().click();
  await answerPhone('accept');
  await press(page, 'Yes, go on');
  await expect(page.getByRole('textbox', { name: 'Mobile number' })).toBeVisible();
});

test('the first checkout saves the code as a picture', async ({ page, control, codeOf }) => {
  await buyEsim(page, codeOf, 'CheckoutStack');
  await press(page, 'Pay now');
  const button = page.getByRole('button', { name: 'Get my eSIM' });
  await expect(button).toBeDisabled();
  await control('clock', { forward: 60 });
  await page.clock.runFor(18_000);
  await button.click();
  await expect(heading(page, 'Your eSIM is ready')).toBeVisible();
  const code = await scanScreen(page);
  expect(code).toMatch(CODE);
  expect(await scanDownload(page, 'Save the code')).toBe(code);
  await expect(page.getByRole('button', { name: 'How to install it' })).toBeVisible();
});

test('an identity that is refused is told with its reason', async ({ page, control, codeOf }) => {
  await control('orders', { next: 'refused', identityError: 'PersonIdExpired' });
  await buyEsim(page, codeOf);
  await payWithApple(page);
  await expect(heading(page, 'Your eSIM is on its way')).toBeVisible();
  await control('clock', { forward: 60 });
  await page.clock.runFor(18_000);
  await expect(page.getByText(/Your identity document has expired/)).toBeVisible();
  await press(page, 'To my lines');
  await expect(page.getByRole('navigation')).toBeVisible();
});
