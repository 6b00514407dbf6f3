// Measures what customers wait for, next to an empty app that is built and opened in the same way:
// machines differ, and so do their days.
import { readFile, readdir } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium, type Browser, type Page } from '@playwright/test';
import { startSandbox } from '../sandbox/server';
import { rememberedSession } from '../sandbox/signIn';
import { findBrowser } from './browser';
import { bundleFor, type Platform } from './bundles';
import { fillUsageHistory, HEAVY_USER } from './longHistory';
import { builtPage } from './page';
import { runCommand } from './runCommand.mjs';

const GOALS = { javaScript: 450, start: 2.5, task: 200 };
const RUNS = 9;
const FLUNG = { records: 2000, rounds: 5 };
const ADMIN = '966500000001';
const PLANS = '//*[@role="region"]//*[contains(@aria-label, " left")]';
const HISTORY = '//*[text()="Usage and payments"]';
const FRAME = 1000 / 60;

const median = (values: number[]) =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)] ?? NaN;

const inKilobytes = (bytes: number) => Math.round(bytes / 1024);

const report = (what: string, result: string, isMissed = false) =>
  console.log(`${isMissed ? '✗' : ' '} ${what.padEnd(44)}${result}`);

async function sizeOf(files: string[]) {
  const contents = await Promise.all(files.map((file) => readFile(file)));
  return inKilobytes(contents.reduce((sum, content) => sum + gzipSync(content).length, 0));
}

/** What the page names itself, and the code of the home. */
async function findFirstScripts(folder: string) {
  const html = await readFile(join(folder, 'index.html'), 'utf8');
  const named = [...html.matchAll(/<script src="([^"]+)"/g)].map(([, address]) => String(address));
  const scripts = await readdir(join(folder, '_expo/static/js/web'));
  const home = scripts.find((name) => /^Home-.*\.js$/.test(name));
  if (!named.length || !home) throw new Error('The page names its scripts in another way now');
  return [...named, `_expo/static/js/web/${home}`].map((path) => join(folder, path));
}

async function findNativeBundle(platform: Platform) {
  const folder = join(await bundleFor(platform), '_expo/static/js', platform);
  return (await readdir(folder)).map((name) => join(folder, name));
}

async function buildEmptyApp() {
  const folder = resolve('dist/empty');
  const command = ['export', '--platform', 'web', '--output-dir', folder];
  if ((await runCommand('expo', command, { cwd: 'scripts/emptyApp' })) !== 0)
    throw new Error('The empty app could not be built');
  return folder;
}

/** Tells how long after a moment something came into view; the page itself looks, at every frame. */
const WATCH = `
  window.seeAfter = (path, since = 0) => new Promise((found) => {
    (function look() {
      if (document.evaluate(path, document, null, XPathResult.BOOLEAN_TYPE).booleanValue)
        found(performance.now() - since);
      else requestAnimationFrame(look);
    })();
  });`;

/** Opens an address as for the first time. */
async function open(browser: Browser, address: string, awaited: string, session?: string) {
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    locale: 'en-GB',
    hasTouch: true,
  });
  const remember = session
    ? `localStorage['secure:sessionData'] = ${JSON.stringify(session)};`
    : '';
  await context.addInitScript({ content: remember + WATCH });
  const page = await context.newPage();
  await page.goto(address, { waitUntil: 'commit' });
  const duration = await page.evaluate<number>(`seeAfter('${awaited}')`);
  return { page, duration };
}

/** Kilobytes of what the page has fetched so far, by the end or a part of its address. */
async function measureFetched(page: Page, kinds: RegExp[]) {
  const fetched = await page.evaluate<[string, number][]>(
    `performance.getEntriesByType('resource').map(({ name, encodedBodySize }) => [name, encodedBodySize])`,
  );
  const sumOf = (kind: RegExp) =>
    fetched.reduce((sum, [address, size]) => (kind.test(address) ? sum + size : sum), 0);
  return kinds.map((kind) => `${inKilobytes(sumOf(kind))} KB`).join(', ');
}

async function measurePress(page: Page) {
  await page.evaluate(`addEventListener('pointerup', () => {
    window.next = seeAfter('${HISTORY}', performance.now());
  }, { capture: true, once: true })`);
  await page.getByRole('button', { name: 'See history' }).click();
  return page.evaluate<number>('next');
}

/** Flings the home from its top to its end. */
async function measureScrolling(page: Page) {
  await page.evaluate(`window.frames = []; (function note(now) {
    frames.push(now);
    requestAnimationFrame(note);
  })(performance.now())`);
  const client = await page.context().newCDPSession(page);
  const gesture = { x: 180, y: 600, yDistance: -3000, speed: 2000 };
  await client.send('Input.synthesizeScrollGesture', gesture);
  const times = await page.evaluate<number[]>('frames');
  const late = times
    .slice(1)
    .map((time, index) => Math.round((time - Number(times[index])) / FRAME) - 1);
  return late.reduce((sum, frames) => sum + Math.max(0, frames), 0);
}

/** Flings a long history to its end, on a processor slowed four times; gives the longest task. */
async function measureLongHistory(browser: Browser, address: string, session: string) {
  const { page } = await open(
    browser,
    `${address}/history.html`,
    '//*[text()="All details"]',
    session,
  );
  const client = await page.context().newCDPSession(page);
  await client.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.evaluate(`
    window.tasks = [0];
    new PerformanceObserver((list) => tasks.push(...list.getEntries().map(({ duration }) => duration)))
      .observe({ type: 'longtask' });
    window.list = [...document.querySelectorAll('div')]
      .filter((element) => getComputedStyle(element).overflowY === 'auto')
      .sort((one, other) => other.scrollHeight - one.scrollHeight)[0];
    0`);
  const gesture = { x: 180, y: 600, yDistance: -30_000, speed: 12_000 };
  const findRest = () =>
    page.evaluate<number>('list.scrollHeight - list.clientHeight - Math.ceil(list.scrollTop)');
  while ((await findRest()) > 1) await client.send('Input.synthesizeScrollGesture', gesture);
  const longest = await page.evaluate<number>('Math.max(...tasks)');
  await page.context().close();
  return longest;
}

const app = await bundleFor('web');
const empty = await buildEmptyApp();
const javaScript = await sizeOf(await findFirstScripts(app));
const native = {
  android: await sizeOf(await findNativeBundle('android')),
  ios: await sizeOf(await findNativeBundle('ios')),
};

const sites = {
  app: await startSandbox({ page: builtPage(app) }),
  empty: await startSandbox({ page: builtPage(empty) }),
};
const session = await rememberedSession(sites.app.address, ADMIN);
const browser = await chromium.launch({ executablePath: findBrowser() });

const durations: Record<'plans' | 'text' | 'press' | 'dropped', number[]> = {
  plans: [],
  text: [],
  press: [],
  dropped: [],
};
let besides = '';
// The first round only warms up.
for (let round = 0; round <= RUNS; round += 1) {
  const text = await open(browser, sites.empty.address, '//*[text()="Empty"]');
  await text.page.context().close();
  const plans = await open(browser, sites.app.address, PLANS, session);
  besides = await measureFetched(plans.page, [/\.ttf$/, /\.png$/, /\/texts\//]);
  const dropped = await measureScrolling(plans.page);
  const press = await measurePress(plans.page);
  await plans.page.context().close();
  if (round === 0) continue;
  durations.text.push(text.duration);
  durations.plans.push(plans.duration);
  durations.press.push(press);
  durations.dropped.push(dropped);
}
await fillUsageHistory(sites.app.address, FLUNG.records);
const heavySession = await rememberedSession(sites.app.address, HEAVY_USER);
const tasks: number[] = [];
while (tasks.length < FLUNG.rounds)
  tasks.push(await measureLongHistory(browser, sites.app.address, heavySession));
await browser.close();
await Promise.all([sites.app.close(), sites.empty.close()]);

const start = median(durations.plans) / median(durations.text);
const inMilliseconds = (values: number[]) => `${Math.round(median(values))} ms`;
console.log();
report(
  'JavaScript before the first screen',
  `${javaScript} KB with gzip (goal: ${GOALS.javaScript})`,
  javaScript > GOALS.javaScript,
);
report('Fonts, pictures, texts besides', besides);
report('Bundle for Android, for iPhone', `${native.android} KB, ${native.ios} KB with gzip`);
report(
  'From opening the page to readable plans',
  `${inMilliseconds(durations.plans)}, ${start.toFixed(1)} times the ${inMilliseconds(durations.text)} of an empty app (goal: ${GOALS.start})`,
  start > GOALS.start,
);
report('From a press to the next screen', inMilliseconds(durations.press));
report('Frames dropped while the home scrolls', String(median(durations.dropped)));
report(
  `Longest task while ${FLUNG.records} records are flung`,
  `${inMilliseconds(tasks)} (goal: ${GOALS.task})`,
  median(tasks) > GOALS.task,
);
