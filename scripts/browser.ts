/*
 * Looks for a Chromium to run and gives its path. The search stops at the first step that yields
 * one, so nothing is installed while `CHROMIUM_PATH` or a known name leads to a browser.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { chromium } from '@playwright/test';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/**
 * An unknown name prints nothing, and without `which` itself there is no output at all; both
 * become undefined.
 */
const onPath = (name: string) =>
  spawnSync('which', [name], { encoding: 'utf8' }).stdout?.trim() || undefined;

function installFromDebian(): string | undefined {
  // Windows has no `getuid`, so there, as for users other than root, Playwright's browser is next.
  if (process.getuid?.() !== 0 || !onPath('apt-get')) return undefined;
  console.log('Installing Chromium …');
  execFileSync('apt-get', ['update'], { stdio: 'ignore' });
  execFileSync('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], {
    stdio: 'ignore',
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
  return onPath('chromium');
}

/** Playwright's own, fetched when it isn't there yet. */
function findPlaywrights(): string {
  const browser = chromium.executablePath();
  if (!existsSync(browser))
    execFileSync('npx', ['playwright', 'install', 'chromium'], { stdio: 'inherit' });
  return browser;
}

/** The browser for tests: one that the machine has, or else can get. */
export const findBrowser = (): string =>
  process.env.CHROMIUM_PATH ||
  NAMES.map(onPath).find(Boolean) ||
  installFromDebian() ||
  findPlaywrights();
