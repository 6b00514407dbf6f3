/*
 * Checks the comparing of versions and the forced update rule built on it, with plain values and
 * no back end.
 */
import { checkForceUpdate, compareVersions } from './versions';

// Parts compare as numbers, so 2.10.0 is above 2.9.0 and "02" equals "2". Texts without exactly
// three numbers give 0.
test.each([
  ['2.10.0', '2.9.0', 1],
  ['2.9.9', '2.10.0', -1],
  ['1.02.0', '1.2.0', 0],
  ['2.0', '1.0.0', 0],
  ['2.0.0', '1.0.0-beta', 0],
])('%s against %s: %i', (one, other, expected) => {
  expect(compareVersions(one, other)).toBe(expected);
});

/**
 * Shuts out 2.2.0 and whatever is below it.
 */
const floor = { version: '2.2.0', includePrevious: true };

// With two floors the first one counts: 2.5.0 is above 2.2.0, and the 3.0.0 entry then matches
// only 3.0.0 itself.
test.each([
  ['a version of the list', '2.3.0', [{ version: '2.3.0' }], undefined, true],
  [
    'a version of the list, with nothing newer in the store',
    '2.3.0',
    [{ version: '2.3.0' }],
    '2.3.0',
    false,
  ],
  ['a version below the floor', '2.1.9', [floor], '2.4.0', true],
  ['the floor itself', '2.2.0', [floor], '2.4.0', true],
  ['a version above the floor', '2.2.1', [floor], '2.4.0', false],
  [
    'only the first floor',
    '2.5.0',
    [floor, { version: '3.0.0', includePrevious: true }],
    undefined,
    false,
  ],
  ['an entry without a proper version', '2.3.0', [{ version: 'all' }, {}], undefined, false],
  ['a build without a proper version', 'dev', [{ version: '2.3.0' }], undefined, false],
])('%s', (_what, localVersion, blackList, storeVersion, expected) => {
  expect(checkForceUpdate(localVersion, blackList, storeVersion)).toBe(expected);
});
