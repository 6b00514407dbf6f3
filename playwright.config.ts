import { defineConfig } from '@playwright/test';
import type { Options } from './e2e/test';
import { findBrowser } from './scripts/browser';

const slower = Number(process.env.SLOWER ?? 1);
const lag = Number(process.env.LAG ?? 0);

export default defineConfig<Options>({
  testDir: 'e2e',
  testMatch: '*.e2e.ts',
  globalSetup: './e2e/buildPage.ts',
  outputDir: `test-results/${process.pid}`,
  fullyParallel: true,
  // A page that starts while others build something takes its time, and the longest journey waits for
  // some sixty answers in a row.
  timeout: (90_000 + 60 * lag) * slower,
  expect: { timeout: 15_000 * slower },
  // A busy machine can lose a browser. What passes only at the second try is reported as flaky, and
  // hides a fault as often as not.
  retries: 1,
  forbidOnly: Boolean(process.env.CI),
  reporter: process.env.PLAYWRIGHT_JSON_OUTPUT_FILE ? [['list'], ['json']] : 'list',
  use: {
    slower,
    lag,
    viewport: { width: 375, height: 812 },
    locale: 'en-GB',
    hasTouch: true,
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findBrowser(),
      // On a busy machine a headless browser can stop for good while it hands a canvas to its graphics
      // process, as the animations of the app do.
      args: ['--disable-accelerated-2d-canvas'],
    },
  },
});
