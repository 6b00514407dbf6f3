/*
 * Runs useProfileDocuments against the sandbox back end, from signing in to listing, filtering and
 * downloading documents. The tests that need the hook open it for one number, act on it through a
 * helper that waits for the back end to settle, and then read the result anew. The last test calls
 * the mapping alone.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { signIn, signOut } from '../foundation/testing/signIn';
import { DocumentTypeEnum } from '../foundation/values/profile';
import { mapProfileDocuments, useProfileDocuments } from './useProfileDocuments';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

async function open(msisdn: string) {
  await signIn(backEnd, msisdn);
  const { result } = await renderHook(useProfileDocuments, {}, ShopProviders);
  await act(backEnd.settle);
  return {
    result,
    // Repeated titles are folded into one, so the expected lists give the kinds in order of first
    // appearance and not the number of documents.
    titles: () => [...new Set(result().profileDocuments?.map(({ title }) => title))],
    does: async (work: () => unknown) => {
      // The promise of the work isn't awaited here; settling the back end afterwards is what lets
      // its requests finish.
      await act(async () => void work());
      await act(backEnd.settle);
    },
  };
}

test('a kind that was chosen shows alone once it is applied, and everything when it is taken back', async () => {
  const { result, titles, does } = await open('966500000031');
  const all = ['profile.titles.invoice', 'profile.titles.contract'];
  expect(titles()).toEqual(all);
  await does(() => result().onChangeFilter(DocumentTypeEnum.CONTRACT));
  // Choosing a kind doesn't load by itself, so the list is still the whole one.
  expect(titles()).toEqual(all);
  await does(() => result().onApplyFilters());
  expect(result().profileDocuments).toMatchObject([{ title: 'profile.titles.contract' }]);
  await does(() => result().onChangeFilter());
  expect(titles()).toEqual(all);
});

test('a line without documents of a kind says so, and another line shows its own', async () => {
  const { result, titles, does } = await open('966500000001');
  await does(() => result().onChangeFilter(DocumentTypeEnum.INVOICE));
  await does(() => result().onApplyFilters());
  // The hook treats an empty list as a failed load, which is why having no invoices shows as an
  // error.
  expect(result()).toMatchObject({ hasError: true, profileDocuments: undefined });
  await does(() => result().onClearFilters());
  expect(result().hasError).toBe(false);

  await does(() => selectAccountOrSubscription('SUB-0002'));
  expect(titles()).toContain('profile.titles.qrCode');
  await does(() => selectAccountOrSubscription('SUB-0003'));
  expect(titles()).toEqual(['profile.titles.contract', 'profile.titles.device']);
});

test('a document is a PDF; one that cannot be had is forgotten with the next try', async () => {
  const { result, does } = await open('966500000031');
  const [onContent, onFailure] = [jest.fn(), jest.fn()];
  for (const { id } of result().profileDocuments ?? [])
    await does(() => result().onSelectDocument(id, onContent, onFailure));
  expect(onContent.mock.calls.length).toBeGreaterThan(10);
  // The content is Base64. In the pattern, [^] also matches line breaks, which a dot would not.
  for (const [content] of onContent.mock.calls) expect(atob(content)).toMatch(/^%PDF[^]*%%EOF\n$/);
  expect(onFailure).not.toHaveBeenCalled();

  await does(() => result().onSelectDocument('CON-966500000010', onContent, onFailure));
  expect(onFailure).toHaveBeenCalledTimes(1);
  expect(result().hasError).toBe(true);
  // The error came from the download and not from the list, so trying again has to reset the
  // download too.
  await does(() => result().handleTryAgain());
  expect(result().hasError).toBe(false);
});

test('documents that are unknown here are left out', () => {
  // The first has an id but a kind without a look, the second has no id; either is enough to be
  // dropped.
  const documents = [{ id: 'A', documentType: 'Letter' }, { documentType: 'QRCODE' }];
  expect(mapProfileDocuments(documents as never)).toEqual([]);
});
