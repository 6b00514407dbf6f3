/*
 * Checks the list of recent searches and the test for a typed letter with plain values, without
 * drawing anything.
 */
import { addRecentSearch, type RecentSearch } from './recentSearches';
import { isTypedLetter } from './typedLetter';

test('keeps the last two searches, the newest last', () => {
  const descriptions = (recent: RecentSearch[]) => recent.map(({ description }) => description);
  const first = addRecentSearch([], 'Olaya', 'a', 'place-a');
  // Without an id the description takes its place, and the place id becomes "none".
  const second = addRecentSearch(first, 'Corniche');
  expect(second).toEqual([
    { id: 'a', description: 'Olaya', placeId: 'place-a' },
    { id: 'Corniche', description: 'Corniche', placeId: 'none' },
  ]);
  // Searching again for a kept id moves it to the end instead of listing it twice.
  expect(descriptions(addRecentSearch(second, 'Olaya', 'a', 'place-a'))).toEqual([
    'Corniche',
    'Olaya',
  ]);
  // A third search pushes out the oldest, here Olaya.
  expect(descriptions(addRecentSearch(second, 'Quba'))).toEqual(['Corniche', 'Quba']);
});

// The last row inserts a letter in the middle: "Olxaya" does not contain "Olaya", so it is refused
// although the lengths differ by one.
test.each([
  ['Olay', 'Olaya', true],
  ['Olaya', 'Olay', true],
  ['Olaya', 'laya', true],
  ['Olaya', 'Olaya', false],
  ['Olaya', 'Olaya S1', false],
  ['Olaya', 'Olbya', false],
  ['Olaya', 'Olxaya', false],
])('from "%s" to "%s" is a typed letter: %s', (previous, text, isTyped) => {
  expect(isTypedLetter(previous, text)).toBe(isTyped);
});
