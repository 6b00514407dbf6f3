/*
 * Films the screen while a page that remembers dark mode reloads, then lets the same browser
 * measure every recorded frame.
 */
import { type Page } from '@playwright/test';
import { expect, test } from './test';

/** How bright a picture is on average, from 0 to 255. */
const getBrightness = (page: Page, jpeg: Buffer) =>
  page.evaluate(
    async (address) => {
      const picture = new Image();
      picture.src = address;
      await picture.decode();
      const canvas = new OffscreenCanvas(1, 1).getContext('2d');
      // Squeezed into one pixel, the picture leaves a single colour to read.
      canvas?.drawImage(picture, 0, 0, 1, 1);
      // Without a canvas context the pixel counts as white, so a measurement that isn't possible
      // fails the test instead of passing it.
      const [red = 255, green = 255, blue = 255] = canvas?.getImageData(0, 0, 1, 1).data ?? [];
      return (red + green + blue) / 3;
    },
    `data:image/jpeg;base64,${jpeg.toString('base64')}`,
  );

test('a start in dark mode never flashes light', async ({ page }) => {
  const expectStarted = async () => {
    await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
    await expect(page.locator('#splash')).toBeHidden();
  };
  await page.goto('/');
  await expectStarted();
  await page.evaluate(() => localStorage.setItem('themeMode', 'dark'));
  await page.reload();
  await expectStarted();

  // What the screen shows from one dark page to the next.
  const frames: Buffer[] = [];
  await page.screencast.start({ onFrame: ({ data }) => frames.push(data) });
  await page.reload();
  await expectStarted();
  await page.screencast.stop();

  const brightness = await Promise.all(frames.map((frame) => getBrightness(page, frame)));
  expect(Math.max(...brightness)).toBeLessThan(128);
  // The maximum of no frames is -Infinity, which would pass the line above, so something must
  // really have been recorded.
  expect(frames.length).toBeGreaterThan(1);
});
