import { defineConfig } from '@playwright/test';
import { findBrowser } from './scripts/browser';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.e2e.ts',
  globalSetup: './e2e/buildPage.ts',
  outputDir: `test-results/${process.pid}`,
  fullyParallel: true,
  // A page that starts while others build something takes its time.
  timeout: 90_000,
  expect: { timeout: 15_000 },
  // Side by side the journeys keep a machine so busy that now and then a press is lost. What passes
  // only at the second try is reported as flaky.
  retries: 1,
  forbidOnly: Boolean(process.env.CI),
  reporter: process.env.PLAYWRIGHT_JSON_OUTPUT_FILE ? [['list'], ['json']] : 'list',
  use: {
    viewport: { width: 375, height: 812 },
    locale: 'en-GB',
    hasTouch: true,
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: findBrowser() },
  },
});
