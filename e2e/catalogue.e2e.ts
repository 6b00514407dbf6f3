import { AxeBuilder } from '@axe-core/playwright';
import { type Page } from '@playwright/test';
import { startSandbox } from '../sandbox/server';
import { bundleFor } from '../scripts/bundles';
import { builtPage } from '../scripts/page';
import { expect, test as base } from './test';

/** What Storybook offers to the page that it runs in. */
interface Storybook {
  __STORYBOOK_PREVIEW__: {
    storyStoreValue: { storyIndex: { entries: Record<string, unknown> } };
    currentSelection: { storyId: string };
  };
  __STORYBOOK_ADDONS_CHANNEL__: {
    once: (event: string, listener: (id: string) => void) => void;
    emit: (event: string, value: unknown) => void;
  };
}

const test = base.extend({
  sandbox: async ({}, provide) => {
    const sandbox = await startSandbox({ page: builtPage(await bundleFor('catalogue')) });
    await provide(sandbox);
    await sandbox.close();
  },
});

const listStories = (page: Page) =>
  page.evaluate(() => {
    const { __STORYBOOK_PREVIEW__: preview } = window as unknown as Storybook;
    return Object.keys(preview.storyStoreValue.storyIndex.entries);
  });

const showStory = (page: Page, storyId: string) =>
  page.evaluate((id) => {
    const { __STORYBOOK_ADDONS_CHANNEL__: channel, __STORYBOOK_PREVIEW__: preview } =
      window as unknown as Storybook;
    if (preview.currentSelection.storyId === id) return;
    return new Promise<string>((resolve) => {
      channel.once('storyRendered', resolve);
      channel.emit('setCurrentStory', { storyId: id });
    });
  }, storyId);

// The catalogue has to be built first.
test.describe.configure({ timeout: 300_000 });

test('every component can be used with a screen reader and a keyboard', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Light', exact: true }).waitFor();

  for (const story of await listStories(page)) {
    await showStory(page, story);
    const { violations } = await new AxeBuilder({ page })
      .setLegacyMode()
      // The story and what it opens above the page, without the catalogue's own lists and panels.
      .include('div[dir="ltr"], body > div:not(#root)')
      // The brand's orange and white are what they are.
      .disableRules('color-contrast')
      .analyze();
    const faults = violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
    expect.soft(faults, story).toEqual([]);
  }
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
