// Takes a picture of every screen in both languages and modes, and lays them out as one page to look
// through: dist/pictures/index.html. Beside it lies a small choice of them, as the README shows it.
import { readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium } from '@playwright/test';
import { findBrowser } from './browser';
import { runCommand } from './runCommand.mjs';

const FOLDER = join('dist', 'pictures');
const MODES = ['en-light', 'en-dark', 'ar-light', 'ar-dark'];
/**
 * Each entry is a picture's file name without its ending. The widths fit the page below: six
 * columns of 174 and five gaps of 15 make 1119, and margins of 10 on both sides bring it to 1139,
 * just under the viewport's 1140.
 */
const CHOICE = [
  'home.Home.en-light',
  'shop.Product.en-dark',
  'shop.Shop.ar-light',
  'home.History.en-light',
  'home.SharePlan.ar-dark',
  'home.RechargeStack.en-light',
  'loyalty.AccountDetails.ar-light',
  'visitor.Onboarding.en-dark',
  'home.ActivationCode.en-light',
  'checkout-v2.Payment.ar-dark',
  'visitor.Help.en-light',
  'home.Manage.ar-dark',
];

// The list of screens is read from this folder, so a picture left from an earlier run would show
// up as a present screen.
rmSync(FOLDER, { recursive: true, force: true });
const wanted = process.argv.slice(2);
/**
 * A failed run doesn't stop here: the pages are still built from what was taken, and the status is
 * handed on at the end.
 */
const status = await runCommand('playwright', [
  'test',
  '--config=e2e/pictures/config.ts',
  ...wanted,
]);

/**
 * 'home.Home.en-light.png' becomes 'home.Home', and the set folds a screen's modes into one entry.
 */
const screens = new Set(
  readdirSync(FOLDER)
    .filter((name) => name.endsWith('.png'))
    .map((name) => name.split('.').slice(0, 2).join('.')),
);
/**
 * The picture names are relative, so the page has to lie in the same folder.
 */
const row = (screen: string) =>
  `<section><h2>${screen}</h2>${MODES.map((mode) => `<img src="${screen}.${mode}.png" alt="${mode}">`).join('')}</section>`;
const writePage = (name: string, style: string, body: string) => {
  const page = join(FOLDER, name);
  writeFileSync(page, `<!doctype html><meta charset="utf-8"><style>${style}</style>\n${body}`);
  return page;
};
const page = writePage(
  'index.html',
  `body { font: 14px sans-serif; margin: 16px; background: #ddd }
  h2 { font-size: 14px; margin: 16px 0 4px }
  img { width: 280px; margin-inline-end: 8px; vertical-align: top }`,
  [...screens].sort().map(row).join('\n'),
);
const choice = writePage(
  'choice.html',
  `body { display: grid; grid-template-columns: repeat(6, 174px); gap: 16px 15px; margin: 12px 10px }
  img { width: 174px; border-radius: 14px; box-shadow: 0 1px 8px #0003 }`,
  CHOICE.map((name) => `<img src="${name}.png" alt="">`).join('\n'),
);

const browser = await chromium.launch({ executablePath: findBrowser() });
const overview = await browser.newPage({ viewport: { width: 1140, height: 600 } });
// A file URL needs an absolute path, which resolve makes of the relative one.
await overview.goto(pathToFileURL(resolve(choice)).href);
await overview.screenshot({ path: join(FOLDER, 'choice.png'), fullPage: true });
await browser.close();

console.log(`${screens.size} screens: ${page}`);
process.exit(status);
