import { source as axeSource, type AxeResults } from 'axe-core';
import { startSandbox } from '../sandbox/server';
import { bundleFor } from '../scripts/bundles';
import { builtPage } from '../scripts/page';
import { expect, test as base } from './test';

/** What the page holds: Storybook's own parts, and the access check once it was put there. */
interface Catalogue {
  __STORYBOOK_PREVIEW__: {
    storyStoreValue: { storyIndex: { entries: Record<string, unknown> } };
    currentSelection: { storyId: string };
  };
  __STORYBOOK_ADDONS_CHANNEL__: {
    once: (event: string, listener: () => void) => void;
    emit: (event: string, value: unknown) => void;
  };
  axe: { run: (elements: string, options: object) => Promise<AxeResults> };
}

const test = base.extend<object, { catalogue: string }>({
  catalogue: [
    async ({}, provide) => provide(await bundleFor('catalogue')),
    { scope: 'worker', timeout: 300_000 },
  ],
  sandbox: async ({ catalogue }, provide) => {
    const sandbox = await startSandbox({ page: builtPage(catalogue) });
    await provide(sandbox);
    await sandbox.close();
  },
});

/** Shows one story after the other and lists what is wrong in them; runs in the page, to be quick. */
async function findFaults(): Promise<string[]> {
  const {
    axe,
    __STORYBOOK_ADDONS_CHANNEL__: channel,
    __STORYBOOK_PREVIEW__: preview,
  } = window as unknown as Catalogue;
  // The story and what it opens above the page, without the catalogue's own lists and panels.
  const elements = 'div[dir="ltr"], body > div:not(#root)';
  const options = {
    resultTypes: ['violations'],
    rules: {
      // The brand's orange and white are what they are.
      'color-contrast': { enabled: false },
      // Takes two texts side by side for one word.
      'label-content-name-mismatch': { enabled: false },
    },
  };

  const faults: string[] = [];
  for (const storyId of Object.keys(preview.storyStoreValue.storyIndex.entries)) {
    if (preview.currentSelection.storyId !== storyId)
      await new Promise<void>((resolve) => {
        channel.once('storyRendered', resolve);
        channel.emit('setCurrentStory', { storyId });
      });
    // What opens above the page gets its role a moment later.
    await new Promise((resolve) => requestIdleCallback(resolve, { timeout: 1000 }));
    const { violations } = await axe.run(elements, options);
    for (const { id, nodes } of violations)
      faults.push(...nodes.map(({ html }) => `${storyId}: ${id}: ${html}`));
  }
  return faults;
}

// In one worker, which builds the catalogue once.
test.describe.configure({ mode: 'default' });

test('every component can be used with a screen reader and a keyboard', async ({ page }) => {
  test.slow();
  await page.goto('/');
  await page.getByRole('button', { name: 'Light', exact: true }).waitFor();
  await page.evaluate(axeSource);
  expect(await page.evaluate(findFaults)).toEqual([]);
});

test('a story can be looked at from right to left', async ({ page }) => {
  await page.goto('/?STORYBOOK_STORY_ID=switch--on');
  await page.getByRole('button', { name: 'Right to left' }).click();
  await page.getByRole('button', { name: 'Left to right' }).waitFor();
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
});

test('the space bar presses switches and choices as it does buttons', async ({ page }) => {
  await page.goto('/?STORYBOOK_STORY_ID=switch--on');
  const renewal = page.getByRole('switch');
  await renewal.press('Space');
  await expect(renewal).not.toBeChecked();
  await renewal.press('Space');
  await expect(renewal).toBeChecked();
});

test('a toast stands above a modal above a sheet, and each closed one gives the focus back', async ({
  page,
}) => {
  await page.goto('/?STORYBOOK_STORY_ID=overlay--toast-above-modal-above-sheet');
  const openSheet = page.getByRole('button', { name: 'Open sheet' });
  const openModal = page.getByRole('button', { name: 'Open modal' });
  const showToast = page.getByRole('button', { name: 'Show toast' });
  await openSheet.click();
  await openModal.click();
  await showToast.click();
  const toast = page.getByRole('alert');
  // A trial finds out whether anything else would take the click.
  await toast.getByText('Toast').click({ trial: true });

  await page.keyboard.press('Escape');
  await expect(showToast).toBeHidden();
  await expect(openModal).toBeFocused();
  await expect(toast).toBeVisible();

  await page.keyboard.press('Escape');
  await expect(openModal).toBeHidden();
  await expect(openSheet).toBeFocused();
});

test('a link within a text opens by keyboard too', async ({ page }) => {
  await page.goto('/?STORYBOOK_STORY_ID=htmlparser--all-scenarios');
  const opened = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'our shop' }).press('Enter');
  await opened;
});
