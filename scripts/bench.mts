// Measures what customers wait for on a phone: a processor four times slower than ours, answers after
// 100 ms. A missed goal ends it with an error. Calls and bytes are the same on every machine; times are
// not, so a goal that is missed by the clock counts only while the machine has little else to do.
import { chromium } from '@playwright/test';
import { startSandbox } from '../sandbox/server';
import { rememberedSession } from '../sandbox/signIn';
import { findBrowser } from './browser';
import { bundleFor } from './bundles';
import { fillUsageHistory, HEAVY_USER } from './longHistory';
import { builtPage } from './page';
import {
  findCallsInARow,
  fling,
  isMachineBusy,
  openPage,
  type Phone,
  press,
  unpackPhone,
} from './phone';
import { GOAL_FOR_START, sizeOfCode, sizeOfStart } from './sizes';

const ADMIN = '966500000001';
/** Her account is filled with lines. */
const OWNER = '966500000010';
const LINES = 100;
const RECORDS = 2000;

const ROUNDS = 5;
const ANSWERS_AFTER = 100;
/** So late that it outweighs all else, yet within what a start waits for its texts. */
const CLEARLY_LATE = 2000;

const PLANS = '//*[@role="region"]//*[contains(@aria-label, " left")]';
const LINE_SWITCHER = '//*[@aria-expanded][not(@aria-disabled)][contains(., "Huda")]';
const LINE = '//*[text()="Line 5"]';

/** What waits for one another until the first plan is there. */
const STARTS = [
  { name: 'first start', calls: 4 },
  { name: 'later start', calls: 3 },
];

/** What a press on the home opens. */
const PRESSES = [
  {
    name: `Line switcher of an account with ${LINES} lines`,
    who: OWNER,
    press: LINE_SWITCHER,
    shows: LINE,
  },
  {
    name: 'Next screen',
    who: ADMIN,
    press: '//*[text()="See history"]',
    shows: '//*[text()="Usage and payments"]',
  },
];

/** Long lists that must scroll smoothly: each needs a line here, with a link or a press that opens it. */
const LISTS: {
  name: string;
  who: string;
  link?: string;
  press?: string;
  shows: string;
  /** How many times as long as the home it may take to open by its link, on a new phone. */
  opensWithin?: number;
}[] = [
  { name: 'The home', who: ADMIN, shows: PLANS },
  {
    name: 'A shop of 500 devices',
    who: ADMIN,
    link: '/shop.html?dl_shopcat=Devices',
    shows: '//*[text()="Saqr 12"]',
    opensWithin: 1.5,
  },
  {
    name: `${RECORDS} records of usage`,
    who: HEAVY_USER,
    link: '/history.html',
    shows: '//*[text()="All details"]',
  },
  { name: `${LINES} lines`, who: OWNER, press: LINE_SWITCHER, shows: LINE },
];

const GOALS = {
  /** Milliseconds. */
  plans: 2000,
  press: 400,
  /** The longest that a list may keep the processor from anything else, a press among it. */
  task: 200,
  // Kilobytes with gzip. All screens are one bundle there. It has room for three times as many as there are today; what
  // outgrows it is a package too many, or pictures and tables that belong to the back end.
  android: 4000,
};

const median = (values: number[]) =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)] ?? NaN;

interface ReportOptions {
  unit?: string;
  goal?: number;
  remark?: string;
  /** Too busy for the clock to be believed. */
  isBusy?: boolean;
}

function report(
  what: string,
  value: number,
  { unit = '', goal, remark = '', isBusy = false }: ReportOptions,
) {
  const isMissed = goal !== undefined && !(value <= goal);
  if (isMissed && !isBusy) process.exitCode = 1;
  const sign = isMissed ? (isBusy ? '?' : '✗') : ' ';
  const aim = goal === undefined ? '' : `goal: ${goal}`;
  const note = isMissed && isBusy ? 'the machine is busy: measure again' : remark;
  console.log(
    `${sign} ${what.padEnd(52)}${`${Math.round(value)} ${unit}`.padStart(9)}  ${aim.padEnd(12)}${note}`,
  );
}

const app = await bundleFor('web');
const android = await sizeOfCode(await bundleFor('android'), 'android');
const iphone = await sizeOfCode(await bundleFor('ios'), 'ios');
const browser = await chromium.launch({ executablePath: findBrowser() });

/** A back end that takes its time with every answer. */
async function startBackEnd(delay: number) {
  const { address, close } = await startSandbox({ page: builtPage(app) });
  const tell = (path: string, body: object) =>
    fetch(`${address}/_sandbox/${path}`, { method: 'POST', body: JSON.stringify(body) });
  await tell('lines', { msisdn: OWNER, count: LINES });
  await tell('shop', { hasManyDevices: true });
  await fillUsageHistory(address, RECORDS);
  const sessions = new Map<string, string>();
  for (const msisdn of [ADMIN, OWNER, HEAVY_USER])
    sessions.set(msisdn, await rememberedSession(address, msisdn));
  await tell('faults', { path: '.', delay });
  return { address, close, unpackPhone: (who: string) => unpackPhone(browser, sessions.get(who)) };
}

/** The medians of several rounds, each on a phone of its own. */
async function measure(who: string, look: (phone: Phone) => Promise<number[]>) {
  const rounds: number[][] = [];
  let isBusy = false;
  while (rounds.length < ROUNDS) {
    isBusy = (await isMachineBusy()) || isBusy;
    const phone = await backEnd.unpackPhone(who);
    rounds.push(await look(phone));
    await phone.close();
  }
  const medians = rounds[0]?.map((_, place) => median(rounds.map((round) => Number(round[place]))));
  return { medians: medians ?? [], isBusy };
}

console.log();
report('Bundle for Android', android, { unit: 'KB', goal: GOALS.android });
report('Bundle for iPhone', iphone, { unit: 'KB' });

const lateBackEnd = await startBackEnd(CLEARLY_LATE);
const latePhone = await lateBackEnd.unpackPhone(ADMIN);
for (const { name, calls } of STARTS) {
  const { page, time } = await openPage(latePhone, lateBackEnd.address, PLANS);
  const row = await findCallsInARow(page, time);
  report(`Calls in a row before the first plan, ${name}`, row.length, {
    goal: calls,
    remark: row.join(', '),
  });
  await page.close();
}
await latePhone.close();
await lateBackEnd.close();
report('JavaScript before the plans', await sizeOfStart(app), {
  unit: 'KB',
  goal: GOAL_FOR_START,
});

const backEnd = await startBackEnd(ANSWERS_AFTER);
const starts = await measure(ADMIN, async (phone) => {
  const times: number[] = [];
  while (times.length < STARTS.length) {
    const { page, time } = await openPage(phone, backEnd.address, PLANS);
    times.push(time);
    await page.close();
  }
  return times;
});
STARTS.forEach(({ name }, place) =>
  report(`Readable plans, ${name}`, Number(starts.medians[place]), {
    unit: 'ms',
    goal: GOALS.plans,
    isBusy: starts.isBusy,
  }),
);

for (const { name, who, press: pressed, shows } of PRESSES) {
  const { medians, isBusy } = await measure(who, async (phone) => {
    const { page } = await openPage(phone, backEnd.address, pressed);
    return [await press(page, pressed, shows)];
  });
  report(name, Number(medians[0]), { unit: 'ms', goal: GOALS.press, isBusy });
}

for (const { name, who, link = '/', press: pressed, shows, opensWithin } of LISTS) {
  const { medians, isBusy } = await measure(who, async (phone) => {
    const { page, time } = await openPage(phone, backEnd.address + link, pressed ?? shows);
    if (pressed) await press(page, pressed, shows);
    const { dropped, longestTask } = await fling(page);
    return [longestTask, dropped, time];
  });
  const [longestTask, dropped, time] = medians.map(Number);
  if (opensWithin)
    report(`${name}, opened by its link`, Number(time), {
      unit: 'ms',
      goal: Math.round(opensWithin * Number(starts.medians[0])),
      isBusy,
    });
  report(`${name}, scrolled: longest task`, Number(longestTask), {
    unit: 'ms',
    goal: GOALS.task,
    remark: `${dropped} frames dropped`,
    isBusy,
  });
}
await browser.close();
await backEnd.close();
