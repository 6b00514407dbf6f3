import { defineConfig } from '@playwright/test';
import suite from '../../playwright.config';

const projects = ['en-light', 'en-dark', 'ar-light', 'ar-dark'].map((name) => ({ name }));

/** Pictures of every screen, for people to look at: nothing here passes or fails by itself. */
export default defineConfig(suite, {
  testDir: '.',
  testMatch: 'take.ts',
  globalSetup: '../buildPage.ts',
  outputDir: '../../test-results/pictures',
  timeout: 240_000,
  reporter: 'line',
  projects,
});
