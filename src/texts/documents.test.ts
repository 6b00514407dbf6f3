/*
 * Checks which texts the backend hands to i18next when the server's answer, the stored copy and
 * the built-in texts compete, and which language the detector picks. Fetch is replaced for one
 * call at a time, while the storage functions are the app's own, so what one read stores is what
 * the next one finds. The order of steps inside a test therefore matters. The last test also swaps
 * the clock, to measure the wait without spending it.
 */
import { setImmediate } from 'node:timers/promises';
import type { BackendModule } from 'i18next';
import { getStorageData, setStorageData, storeText } from '../platform/storage';
import { builtInTexts } from './builtInTexts';
import { AsyncBackend } from './documents';
import { languageDetector } from './language';

// Detection goes on to these once the stored language is refused. "de" stands first so that an
// unsupported preference has to be skipped as well before "en" is reached.
jest.mock('../platform/languages', () => ({ getPreferredLanguages: () => ['de', 'en'] }));

/**
 * Turns the callback of the backend into a promise. The error is left out because the backend
 * passes null for it in every case; a missing document arrives as false.
 */
const read = () =>
  new Promise((resolve) =>
    (AsyncBackend as BackendModule).read('en', 'app', (_error, texts) => resolve(texts)),
  );

/**
 * Serves one fetch only, so each read needs its own call before it. The response has status 200,
 * which leaves the refusal of a bad body to the parsing and not to the check of response.ok.
 */
const answer = (body: string) =>
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(body));

test('good texts outlast an answer that is no translation document', async () => {
  // A record whose one key has no dot is not taken for texts, so this read starts as if nothing
  // were stored.
  await setStorageData('stored_en_translation', { errorCode: '500' });
  answer('{}');
  // Identity, not equality: the very object of the built-in texts is passed on when both the
  // answer and the stored record are refused.
  expect(await read()).toBe(builtInTexts);

  const texts = { 'login.title': 'Welcome' };
  answer(JSON.stringify(texts));
  expect(await read()).toEqual(texts);

  // Each body fails in its own way: a key without a dot, an array whose only key is "0", a null
  // without entries, and two texts that JSON.parse throws on. None may replace the stored
  // document, or the next round would no longer find it.
  for (const other of ['{"errorMessage":"Busy"}', '["login.title"]', 'null', '<html>', '']) {
    answer(other);
    expect(await read()).toEqual(texts);
  }
});

test('a stored language that the app does not speak counts as none', async () => {
  const detect = languageDetector.detect as () => Promise<string>;
  await storeText('@TAVRO:languageTag', 'fr');
  // "fr" is passed over, then "de", and "en" is the first supported one. The Arabic fallback must
  // not step in while a preference still fits.
  expect(await detect()).toBe('en');
  await storeText('@TAVRO:languageTag', 'ar');
  expect(await detect()).toBe('ar');
});

test('texts of an earlier start wait three seconds for newer ones, which count for the next', async () => {
  const [texts, newerTexts] = [{ 'login.title': 'Welcome' }, { 'login.title': 'Hello' }];
  await setStorageData('stored_en_translation', texts);
  // The promise's executor runs at once and puts the real resolver here; the empty function only
  // satisfies the type until then.
  let answerLate = (_response: Response) => {};
  const late = new Promise<Response>((resolve) => (answerLate = resolve));
  jest.spyOn(globalThis, 'fetch').mockReturnValueOnce(late);
  jest.useFakeTimers();
  const done = jest.fn();
  // Not awaited, since the read can't end before the fake clock is moved below.
  void read().then(done);
  // One millisecond short of the limit the read must still be waiting; the single one after it
  // completes the 3000.
  await jest.advanceTimersByTimeAsync(2999);
  expect(done).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(done).toHaveBeenCalledWith(texts);
  jest.useRealTimers();

  // The read has long been answered, but the fetch behind it goes on and stores what differs from
  // the stored document.
  answerLate(new Response(JSON.stringify(newerTexts)));
  // Nobody awaits that write, so the test gives the pending promises a turn before it looks into
  // the storage.
  await setImmediate();
  expect(await getStorageData('stored_en_translation')).toEqual(newerTexts);
});
