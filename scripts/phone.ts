import { setTimeout as wait } from 'node:timers/promises';
import { type Browser, type CDPSession } from '@playwright/test';

/** How much slower than a developer's machine a phone is. */
const SLOWER = 4;
const FRAME = 1000 / 60;

/** What the page does for the bench. */
const WATCH = `
  window.find = (path) =>
    document.evaluate(path, document, null, XPathResult.FIRST_ORDERED_NODE_TYPE).singleNodeValue;
  // Looks only after a change: looking at every frame would itself keep the page busy.
  window.see = (path, since = 0) => new Promise((done) => {
    const look = () => {
      if (!find(path) || document.querySelector('#splash.kept')) return;
      changes.disconnect();
      requestAnimationFrame(() => done(performance.now() - since));
    };
    const changes = new MutationObserver(look);
    const attributeFilter = ['class', 'aria-disabled'];
    changes.observe(document, { subtree: true, childList: true, attributeFilter });
    look();
  });
  window.press = (path, awaited) => {
    const since = performance.now();
    find(path).click();
    return see(awaited, since);
  };
  window.watchFrames = () => {
    window.list = [...document.querySelectorAll('div')]
      .filter((element) => getComputedStyle(element).overflowY === 'auto')
      .sort((one, other) => other.scrollHeight - one.scrollHeight)[0];
    window.frameTimes = [];
    window.longTasks = [0];
    new PerformanceObserver((list) => {
      for (const { duration } of list.getEntries()) longTasks.push(duration);
    }).observe({ type: 'longtask' });
    (function note(now) {
      frameTimes.push(now);
      requestAnimationFrame(note);
    })(performance.now());
  };`;

/**
 * A page spoken to without Playwright, whose pages have the debugger on: there each new error object costs
 * a search through the code, and a start takes a quarter of a second longer than it does for customers.
 */
async function attachPage(browser: CDPSession, targetId: string) {
  const { sessionId } = await browser.send('Target.attachToTarget', { targetId, flatten: false });
  let sent = 0;
  const send: CDPSession['send'] = (method, params) =>
    new Promise((resolve, reject) => {
      const id = (sent += 1);
      const hear = (heard: { sessionId: string; message: string }) => {
        const answer = JSON.parse(heard.message);
        if (heard.sessionId !== sessionId || answer.id !== id) return;
        browser.off('Target.receivedMessageFromTarget', hear);
        if (answer.error) reject(new Error(`${method}: ${answer.error.message}`));
        else resolve(answer.result);
      };
      browser.on('Target.receivedMessageFromTarget', hear);
      const message = JSON.stringify({ id, method, params });
      browser.send('Target.sendMessageToTarget', { sessionId, message }).catch(reject);
    });
  return {
    send,
    evaluate: async <Value>(expression: string): Promise<Value> => {
      const how = { awaitPromise: true, returnByValue: true };
      const { result, exceptionDetails } = await send('Runtime.evaluate', { expression, ...how });
      if (exceptionDetails) throw new Error(result.description ?? exceptionDetails.text);
      return result.value;
    },
    close: () => browser.send('Target.closeTarget', { targetId }),
  };
}

export type Page = Awaited<ReturnType<typeof attachPage>>;

/** A phone on which the app was never opened before, with someone signed in. */
export async function unpackPhone(browser: Browser, session = '') {
  const client = await browser.newBrowserCDPSession();
  const { browserContextId } = await client.send('Target.createBrowserContext');
  const remember = `if (location.protocol !== 'about:')
    localStorage['secure:sessionData'] ??= ${JSON.stringify(session)};`;
  return {
    openPage: async () => {
      const target = { url: 'about:blank', browserContextId };
      const { targetId } = await client.send('Target.createTarget', target);
      const page = await attachPage(client, targetId);
      const screen = { width: 375, height: 812, deviceScaleFactor: 1, mobile: false };
      await page.send('Emulation.setDeviceMetricsOverride', screen);
      await page.send('Emulation.setTouchEmulationEnabled', { enabled: true });
      await page.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
      await page.send('Page.enable');
      await page.send('Page.addScriptToEvaluateOnNewDocument', { source: remember + WATCH });
      return page;
    },
    close: async () => {
      await client.send('Target.disposeBrowserContext', { browserContextId });
      await client.detach();
    },
  };
}

export type Phone = Awaited<ReturnType<typeof unpackPhone>>;

/** Opens an address; gives the milliseconds until something is there to see. */
export async function openPage(phone: Phone, address: string, awaited: string) {
  const page = await phone.openPage();
  await page.send('Page.navigate', { url: address });
  return { page, time: await page.evaluate<number>(`see('${awaited}')`) };
}

/** The milliseconds from a press until what it opens is there. */
export const press = (page: Page, path: string, awaited: string) =>
  page.evaluate<number>(`press('${path}', '${awaited}')`);

/** Flings the longest list of a page to its end. */
export async function fling(page: Page) {
  await page.evaluate('watchFrames()');
  const gesture = { x: 180, y: 600, yDistance: -30_000, speed: 12_000 };
  const findRest = () =>
    page.evaluate<number>('list.scrollHeight - list.clientHeight - Math.ceil(list.scrollTop)');
  while ((await findRest()) > 1) await page.send('Input.synthesizeScrollGesture', gesture);
  const [times, tasks] = await page.evaluate<[number[], number[]]>('[frameTimes, longTasks]');
  const dropped = times
    .slice(1)
    .map((time, index) => Math.round((time - Number(times[index])) / FRAME) - 1)
    .reduce((sum, frames) => sum + Math.max(0, frames), 0);
  return { dropped, longestTask: Math.max(...tasks) };
}

/** The calls that waited for each other until a moment: each began when the one before had its answer. */
export async function findCallsInARow(page: Page, until: number): Promise<string[]> {
  const calls = await page.evaluate<{ path: string; start: number; end: number }[]>(
    `performance.getEntriesByType('resource').map(({ name, startTime, responseEnd }) =>
      ({ path: new URL(name).pathname, start: startTime, end: responseEnd }))`,
  );
  const answered = calls
    .filter(({ path }) => /^\/(gateway|texts|outside|content-server)\//.test(path))
    .sort((one, other) => one.end - other.end);
  const row: string[] = [];
  for (let moment = until; ;) {
    const last = answered.findLast(({ end }) => end <= moment);
    if (!last) return row;
    row.unshift(last.path.split('/').filter(Boolean).at(-1) ?? '');
    moment = last.start;
  }
}

/** Whether this machine has so much else to do that the clock tells nothing of the app. */
export async function isMachineBusy(): Promise<boolean> {
  let [worked, passed] = [0, 0];
  for (let attempt = 0; attempt < 10; attempt += 1) {
    const [start, before] = [performance.now(), process.cpuUsage()];
    while (performance.now() - start < 20);
    passed += performance.now() - start;
    const { user, system } = process.cpuUsage(before);
    worked += (user + system) / 1000;
    await wait(20);
  }
  return worked < 0.9 * passed;
}
