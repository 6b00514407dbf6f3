/*
 * Takes orders for eSIMs and SIM cards from the shop to the finished order, and reads the QR codes
 * that come out of them. A picture, from a screenshot or a download, goes through scan, which
 * unpacks it in the browser and decodes it in the test. changeToEsim and approve carry the steps
 * that several tests share, in both kinds of checkout. Two clocks matter: page.clock moves the
 * timers of the page, while control('clock') moves the time of the back end, and an eSIM becomes
 * ready in the page after both have moved.
 */
import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import readQrCode from 'jsqr';
import {
  ADMIN,
  buy,
  codeField,
  fillIn,
  NATIONAL_ADDRESS,
  payWithApple,
  press,
  takeNewNumber,
} from './steps';
import { expect, test } from './test';

/** Takes the place of a line's SIM card. */
const ESIM = 'SRV1110010021';
/**
 * The identity that verifyIdentity enters and that approve confirms by default. The two must
 * agree, or the approval is given for somebody else's request.
 */
const RESIDENT = '2987654321';
/** Of the signed-in customer, as whose line the SIM is replaced. */
const OWN_ID = '1023456789';
/**
 * Anchored at both ends, with the dollar signs escaped because they are part of the code.
 * 'LPA:1$esim.tavro.example$AB12' matches, while the empty string that scan gives for an
 * unreadable picture does not.
 */
const CODE = /^LPA:1\$esim\.tavro\.example\$\w+$/;

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** What another phone's camera makes of a picture. */
async function scan(page: Page, png: Buffer) {
  // The browser does the unpacking of the PNG, which travels there as a data address. What
  // evaluate returns is serialised, so the dots come back as a plain array.
  const { data, width, height } = await page.evaluate(
    async (address) => {
      const picture = new Image();
      picture.src = address;
      // Until the picture is decoded its width and height are not known, and the canvas would get
      // no size.
      await picture.decode();
      const canvas = new OffscreenCanvas(picture.width, picture.height);
      const context = canvas.getContext('2d');
      context?.drawImage(picture, 0, 0);
      const dots = context?.getImageData(0, 0, picture.width, picture.height);
      // Four numbers a dot (red, green, blue, alpha), so a picture of 200 by 200 gives 160,000 of
      // them.
      return { data: [...(dots?.data ?? [])], width: picture.width, height: picture.height };
    },
    `data:image/png;base64,${png.toString('base64')}`,
  );
  // The decoder wants the clamped bytes again, and gives null where it finds no code. The empty
  // string lets the caller's expectation fail with a readable message.
  return readQrCode(Uint8ClampedArray.from(data), width, height)?.data ?? '';
}

/**
 * The screenshot holds what is really drawn, so a code that is too small or covered fails here as
 * it would for a camera.
 */
const scanScreen = async (page: Page) =>
  scan(page, await page.getByRole('img', { name: 'Activation code of your eSIM' }).screenshot());

async function scanDownload(page: Page, button: string) {
  // The wait starts before the press, since a download that begins at once would otherwise be
  // missed.
  const saving = page.waitForEvent('download');
  await press(page, button);
  return scan(page, readFileSync(await (await saving).path()));
}

/** With another operator. */
const CONTACT = '0551234570';

async function verifyIdentity(page: Page) {
  await fillIn(page, { 'ID or iqama number': RESIDENT, Month: '8', Year: '1990' });
  await page.getByRole('textbox', { name: 'Mobile number' }).fill(CONTACT);
  await press(page, 'Verify');
}

type Control = (path: string, body: object) => Promise<void>;

/**
 * The countdown shows that the request is open, so the approval is given after it appears and
 * before 'Continue'. Leaving start undefined gives 'Start'.
 */
async function approve(page: Page, control: Control, start = 'Start', idNumber = RESIDENT) {
  await press(page, start);
  await expect(page.getByText('Time left')).toBeVisible();
  await control('approvals', { idNumber, isGiven: true });
  await press(page, 'Continue');
}

interface Steered {
  page: Page;
  control: Control;
  codeOf: (msisdn: string) => Promise<string>;
}

/** The same line without its card, up to the payment. */
async function changeToEsim({ page, control, codeOf }: Steered, checkout?: string) {
  await buy(page, ESIM, checkout);
  // Month 8 of 1408 in the Islamic calendar falls in March and April of 1988, so both forms are
  // told of the same birth, each in another calendar.
  const birth = checkout ? { Month: '4', Year: '1988' } : { Month: '8', Year: '1408' };
  await fillIn(page, { 'ID or iqama number': OWN_ID, ...birth });
  if (!checkout) await page.getByRole('textbox', { name: 'Mobile number' }).fill(CONTACT);
  await press(page, checkout ? 'Continue' : 'Verify');
  await press(page, 'Continue');
  // The wait is set up before the approval, whose last press leads to the sending of the code.
  // codeOf is asked once the answer is in, so that it finds the code just sent.
  const sending = page.waitForResponse(/checkout\/otp/);
  // Without a checkout the expression is undefined, and approve falls back to 'Start'. The number
  // is the customer's own, in place of the default RESIDENT.
  await approve(page, control, checkout && 'Confirm with Nafath', OWN_ID);
  await sending;
  await codeField(page).fill(await codeOf(ADMIN));
  if (checkout) await press(page, 'Confirm');
}

test.beforeEach(async ({ page, remember }) => {
  await remember(ADMIN);
  // Installed before the page loads, so that its timers are made on the clock that the tests wind
  // forward.
  await page.clock.install();
  await page.goto('/');
  await expect(page.getByRole('navigation')).toBeVisible();
});

test('an eSIM from the shop is checked, scanned and installed', async ({ page, control }) => {
  // Not every cart names the kind of its SIM.
  await page.route(/shopping-carts/, async (route) => {
    const response = await route.fetch();
    // The real answer is passed on with its status and headers, and just the quoted value is
    // emptied, wherever it occurs in the body.
    const body = (await response.text()).replaceAll('"ESIM"', '""');
    await route.fulfill({ response, body });
  });
  await page.getByRole('navigation').getByRole('button', { name: 'Shop' }).click();
  await page.getByRole('tab', { name: 'SIM and eSIM' }).click();
  await page
    .getByRole('button', { name: /^New line with Smart 30/ })
    .first()
    .click();
  await page.getByRole('radio', { name: 'eSIM' }).click();
  await press(page, 'Buy now');
  await takeNewNumber(page);
  await verifyIdentity(page);
  await press(page, 'Nationality');
  await press(page, 'Egypt');
  await fillIn(page, NATIONAL_ADDRESS);
  await press(page, 'Continue');
  await approve(page, control);
  await payWithApple(page);
  await expect(heading(page, 'Your eSIM is on its way')).toBeVisible();
  // The back end's clock has not been moved, so the page's waiting runs out first. After 60 more
  // seconds there, the second round of 18 seconds finds the eSIM ready.
  await page.clock.runFor(18_000);
  await expect(heading(page, 'It’s taking longer than usual')).toBeVisible();
  await control('clock', { forward: 60 });
  await press(page, 'Try again');
  await page.clock.runFor(18_000);
  await press(page, 'Install the eSIM');
  const code = await scanScreen(page);
  expect(code).toMatch(CODE);

  // The code holds a colon and dollar signs, which are encoded to pass through the address
  // unchanged.
  await page.goto(`/esim-install.html?activationCode=${encodeURIComponent(code)}`);
  await press(page, 'Another phone');
  expect(await scanDownload(page, 'Share the code')).toBe(code);
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).first().click();

  await press(page, 'This phone');
  // The listener has to be in place before the press that opens the browser's dialog, as
  // Playwright dismisses dialogs nobody listens for. With once, the first answer is not given
  // again to the second dialog.
  const answerPhone = async (answer: 'accept' | 'dismiss') => {
    page.once('dialog', (dialog) => dialog[answer]());
    await press(page, 'Install now');
    await page.getByRole('button', { name: 'Install', exact: true }).last().click();
  };
  await answerPhone('dismiss');
  await expect(page.getByText('The eSIM wasn’t installed')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).last().click();
  await answerPhone('accept');
  await press(page, 'Yes, go on');
  await expect(page.getByRole('textbox', { name: 'Mobile number' })).toBeVisible();
});

test('the first checkout saves the code as a picture', async ({ page, control, codeOf }) => {
  await changeToEsim({ page, control, codeOf }, 'CheckoutStack');
  await expect(page.getByRole('button', { name: 'Pay now' })).toBeVisible();
  // Whoever goes back is sent another code.
  const sending = page.waitForResponse(/checkout\/otp/);
  await press(page, 'Back');
  await sending;
  // An empty field shows that the code typed before is not kept, so the new one has to be entered.
  await expect(codeField(page)).toHaveValue('');
  await codeField(page).fill(await codeOf(ADMIN));
  await press(page, 'Confirm');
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

test('who finds the eSIM among their lines needn’t wait for it at the first checkout', async ({
  page,
  control,
  codeOf,
}) => {
  await changeToEsim({ page, control, codeOf }, 'CheckoutStack');
  await press(page, 'Pay now');
  const toLines = page.getByRole('button', { name: 'To my lines' });
  await expect(page.getByRole('button', { name: 'Get my eSIM' })).toBeDisabled();
  // The way out is not offered at first. It appears below, once a try has found the eSIM not
  // ready.
  await expect(toLines).toHaveCount(0);
  // However long the answers take, its order takes longer.
  await control('clock', { forward: -60 });
  await page.clock.runFor(18_000);
  await press(page, 'Get my eSIM');
  await expect(page.getByText('It isn’t ready yet. Try again in a moment.')).toBeVisible();
  await toLines.click();
  await expect(page.getByRole('navigation')).toBeVisible();

  // These 120 seconds outweigh the 60 taken off above, so the order is through by the time the
  // profile is opened.
  await control('clock', { forward: 120 });
  await page.goto('/profile.html');
  await page.getByRole('tab', { name: 'Details' }).click();
  await press(page, 'Scan the code to install your eSIM.');
  expect(await scanScreen(page)).toMatch(CODE);
});

test('an identity that is refused is told with its reason', async ({ page, control, codeOf }) => {
  // Set before anything is bought, since it steers the next order.
  await control('orders', { next: 'refused', identityError: 'PersonIdExpired' });
  await changeToEsim({ page, control, codeOf });
  await payWithApple(page);
  await expect(heading(page, 'Your eSIM is on its way')).toBeVisible();
  await control('clock', { forward: 60 });
  await page.clock.runFor(18_000);
  await expect(page.getByText(/Your identity document has expired/)).toBeVisible();
  await expect(page.getByText(/Your money goes back to your card in Apple Pay/)).toBeVisible();
  await press(page, 'To my lines');
  await expect(page.getByRole('navigation')).toBeVisible();
});

test('a SIM card from a shop gets its plan and its number', async ({ page, control }) => {
  await page.goto('/sim-self-activation.html');
  const field = page.getByRole('textbox', { name: 'Serial number' });
  await field.fill('8996600');
  await press(page, 'Continue');
  await expect(page.getByRole('alert')).toHaveText(/If yours works already, sign in/);
  // Arabic digits, with spaces between the groups and one at the end, have to be taken as the
  // plain 19-digit number 8996600123456789012.
  await field.fill('٨٩٩٦٦٠٠ ١٢٣٤٥٦ ٧٨٩٠١٢ ');
  await press(page, 'Continue');
  await press(page, 'Choose a plan');
  await press(page, 'Smart 30');
  await press(page, 'Activate with this plan');
  await takeNewNumber(page);
  await verifyIdentity(page);
  await approve(page, control);
  await payWithApple(page);
  await expect(heading(page, 'Your order is placed')).toBeVisible();
  await expect(page.getByText('Smart 30').last()).toBeVisible();
});
