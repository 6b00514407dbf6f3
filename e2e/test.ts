import { expect, test as base } from '@playwright/test';
import { startSandbox, type Sandbox } from '../sandbox/server';
import { builtPage } from '../scripts/page';

interface Fixtures {
  /** A back end of the test's own, which serves the page too. */
  sandbox: Sandbox;
  /** Changes the sandbox through its control address. */
  control: (path: string, body: unknown) => Promise<void>;
}

export const test = base.extend<Fixtures>({
  sandbox: async ({}, provide) => {
    const sandbox = await startSandbox({ page: builtPage(process.env.BUILT_PAGE ?? 'dist/web') });
    await provide(sandbox);
    await sandbox.close();
  },
  baseURL: async ({ sandbox }, provide) => provide(sandbox.address),
  control: async ({ request }, provide) => {
    await provide(async (path, data) => {
      expect(await request.post(`/_sandbox/${path}`, { data })).toBeOK();
    });
  },
  page: async ({ page }, provide) => {
    const errors: string[] = [];
    page.on('pageerror', ({ message }) => errors.push(message));
    page.on('console', (message) => {
      // Answers with an error status are part of what is tested; the browser reports each of them.
      if (message.type() === 'error' && !message.text().startsWith('Failed to load resource'))
        errors.push(message.text());
    });
    await provide(page);
    expect(errors).toEqual([]);
  },
});

export { expect };
