import { execFileSync, spawnSync } from 'node:child_process';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

const onPath = (name: string) =>
  spawnSync('which', [name], { encoding: 'utf8' }).stdout?.trim() || undefined;

function installFromDebian(): string | undefined {
  if (process.getuid?.() !== 0 || !onPath('apt-get')) return undefined;
  console.log('Installing Chromium …');
  execFileSync('apt-get', ['update'], { stdio: 'ignore' });
  execFileSync('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], {
    stdio: 'ignore',
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
  return onPath('chromium');
}

/** The browser for tests; without an answer, Playwright's own is used. */
export const findBrowser = (): string | undefined =>
  process.env.CHROMIUM_PATH || NAMES.map(onPath).find(Boolean) || installFromDebian();
