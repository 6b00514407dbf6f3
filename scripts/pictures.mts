// Takes a picture of every screen in both languages and modes, and lays them out as one page to look
// through: dist/pictures/index.html, with a small overview beside it.
import { readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium } from '@playwright/test';
import { findBrowser } from './browser';
import { runCommand } from './runCommand.mjs';

const FOLDER = join('dist', 'pictures');
const MODES = ['en-light', 'en-dark', 'ar-light', 'ar-dark'];

rmSync(FOLDER, { recursive: true, force: true });
const wanted = process.argv.slice(2);
const status = await runCommand('playwright', [
  'test',
  '--config=e2e/pictures/config.ts',
  ...wanted,
]);

const screens = new Set(
  readdirSync(FOLDER)
    .filter((name) => name.endsWith('.png'))
    .map((name) => name.split('.').slice(0, 2).join('.')),
);
const row = (screen: string) =>
  `<section><h2>${screen}</h2>${MODES.map((mode) => `<img src="${screen}.${mode}.png" alt="${mode}">`).join('')}</section>`;
const page = join(FOLDER, 'index.html');
writeFileSync(
  page,
  `<!doctype html><meta charset="utf-8"><title>Every screen</title>
<style>
  body { font: 14px sans-serif; margin: 16px; background: #ddd }
  h2 { font-size: 14px; margin: 16px 0 4px }
  img { width: 280px; margin-inline-end: 8px; vertical-align: top }
  .small section { display: inline-block; margin: 0 6px 6px 0 }
  .small h2 { display: none }
  .small img { width: 56px; margin-inline-end: 2px }
</style>
${[...screens].sort().map(row).join('\n')}`,
);

const browser = await chromium.launch({ executablePath: findBrowser() });
const overview = await browser.newPage({ viewport: { width: 1240, height: 800 } });
await overview.goto(pathToFileURL(resolve(page)).href);
await overview.evaluate(() => document.body.classList.add('small'));
await overview.screenshot({ path: join(FOLDER, 'overview.png'), fullPage: true });
await browser.close();

console.log(`${screens.size} screens: ${page}`);
process.exit(status);
