import { expect, test as base } from '@playwright/test';
import { startSandbox, type Sandbox } from '../sandbox/server';
import { rememberedSession, signIn, type Tokens } from '../sandbox/signIn';
import type { ReceivedCall } from '../sandbox/world';
import { builtPage } from '../scripts/page';

export interface Options {
  /** So many times slower than this machine is the phone on which a customer has the page. */
  slower: number;
  /** The most that an answer of the back end takes, in milliseconds. */
  lag: number;
}

interface Fixtures {
  /** A back end of the test's own, which serves the page too. */
  sandbox: Sandbox;
  /** Changes the sandbox through its control address. */
  control: (path: string, body: unknown) => Promise<void>;
  /** The calls so far whose path ends so, in their order. */
  received: (path: string) => Promise<ReceivedCall[]>;
  /** The code that was last sent to a number. */
  codeOf: (msisdn: string) => Promise<string>;
  /** Signs a number in at the back end, from a device that it knows if one is given. */
  signIn: (msisdn: string, deviceKey?: string) => Promise<Tokens>;
  /** Lets the page start with a user whom it remembers. */
  remember: (msisdn: string) => Promise<void>;
}

export const test = base.extend<Fixtures & Options>({
  slower: [1, { option: true }],
  lag: [0, { option: true }],
  sandbox: async ({ lag }, provide) => {
    const page = builtPage(process.env.BUILT_PAGE ?? 'dist/web');
    const sandbox = await startSandbox({ page, lag });
    await provide(sandbox);
    await sandbox.close();
  },
  baseURL: async ({ sandbox }, provide) => provide(sandbox.address),
  control: async ({ request }, provide) => {
    await provide(async (path, data) => {
      expect(await request.post(`/_sandbox/${path}`, { data })).toBeOK();
    });
  },
  received: async ({ request }, provide) => {
    await provide(async (path) => {
      const calls: ReceivedCall[] = await (await request.get('/_sandbox/requests')).json();
      return calls.filter((call) => call.path.endsWith(path));
    });
  },
  codeOf: async ({ request }, provide) => {
    const readCode = async (msisdn: string): Promise<string | undefined> =>
      (await (await request.get(`/_sandbox/codes/${msisdn}`)).json()).code;
    await provide(async (msisdn) => {
      let code: string | undefined;
      // It may still be on its way when the page already asks for it.
      await expect.poll(async () => (code = await readCode(msisdn))).toBeTruthy();
      return code ?? '';
    });
  },
  signIn: async ({ sandbox }, provide) => {
    await provide((msisdn, deviceKey) => signIn(sandbox.address, msisdn, deviceKey));
  },
  remember: async ({ page, sandbox }, provide) => {
    await provide(async (msisdn) => {
      await page.addInitScript(
        (record) => {
          // Only for the first start: what the app forgets later stays forgotten.
          localStorage['secure:sessionData'] ??= record;
        },
        await rememberedSession(sandbox.address, msisdn),
      );
    });
  },
  page: async ({ page, slower }, provide) => {
    const errors: string[] = [];
    page.on('pageerror', ({ message }) => errors.push(message));
    page.on('console', (message) => {
      // Answers with an error status are part of what is tested; the browser reports each of them.
      if (message.type() === 'error' && !message.text().startsWith('Failed to load resource'))
        errors.push(message.text());
    });
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: slower });
    await provide(page);
    expect(errors).toEqual([]);
  },
});

export { expect };
