/*
 * Checks the arithmetic of the pill on allowances built by share, where a line's msisdn is its own
 * index, so '2' selects the third line. Most cases add up to 100 units on a height of 200, which
 * makes one unit 2 high. The drag cases go full circle: amounts become boundaries, a circle is
 * moved, and the new boundaries are turned back into amounts.
 */
import { resolveMultipleHeightsToValue, type SharedAllowance } from 'tavro_library';
import {
  findTrade,
  getSecondUserSelected,
  isSectionSelected,
  isUserSelected,
  moveCircle,
  resolveUserIsActive,
  resolveUserValues,
} from './reservedPill';

/** The lines' parts, which are also their numbers' places; `null` for a line that doesn't share. */
const share = (...parts: (number | null)[]) =>
  ({
    maxAmount: parts.reduce<number>((sum, part) => sum + (part ?? 0), 0),
    subscriptions: parts.map((part, index) => ({
      data: { msisdn: `${index}` },
      usage: { maxAmount: part ?? 0, isShareActive: part !== null },
    })),
  }) as SharedAllowance;

const placesWhere = (count: number, isSo: (place: number) => boolean) =>
  Array.from({ length: count }, (_, place) => place).filter(isSo);

// At 200 high, 50 of 100 takes 100 and 30 takes 60, hence 0, 100, 160. A null line gets no
// boundary at all, while a line with 0 begins where the next one does, hence 140 twice. With a
// total of 0 nothing is divided and both boundaries stay at 0.
test.each([
  [share(50, 30, 20), [0, 100, 160]],
  [share(40, null, 30, 0, 30), [0, 80, 140, 140]],
  [share(0, 0), [0, 0]],
])('bands are as tall as their parts', (allowance, boundaries) => {
  expect(resolveUserValues(allowance, 200)).toEqual(boundaries);
});

// Circles and bands are counted among sharing lines, rows among all lines. In the last case the
// selected line is row 3 but position 2, because row 0 doesn't share.
test.each([
  ['the first two trade with each other', share(50, 30, 20), '0', [0, 1], [0, 1], [0, 1]],
  ['the third with the second', share(50, 30, 20), '2', [2], [1, 2], [1, 2]],
  ['past an emptied line', share(40, 30, 0, 30), '3', [3], [1, 3], [1, 3]],
  ['lines that do not share do not count', share(null, 50, 30, 20), '3', [2], [1, 2], [2, 3]],
])('%s', (_rule, allowance, selected, circles, bands, rows) => {
  expect(placesWhere(3 + 1, (place) => isUserSelected(place, allowance, selected))).toEqual(
    circles,
  );
  expect(placesWhere(4, (place) => isSectionSelected(place, allowance, selected))).toEqual(bands);
  const active = allowance.subscriptions.flatMap((line, place) =>
    resolveUserIsActive(allowance, line, selected) ? [place] : [],
  );
  expect(active).toEqual(rows);
});

test('with two lines there is no other partner, with nobody before it a line is its own', () => {
  expect(getSecondUserSelected(share(5, 5), 1)).toBe(-1);
  expect(getSecondUserSelected(share(0, 0, 5), 2)).toBe(2);
});

// Dragging to 100 on 40, 30, 0, 30 moves the boundaries 0, 80, 140, 140 to 0, 80, 100, 100: the
// partner keeps 10, the emptied line stays at 0 and the last gets 50. Dragging to -20 stops at 80,
// where the partner begins.
test.each([
  ['down', share(50, 30, 20), '0', 120, [60, 20, 20]],
  ['down, as far as the next', share(50, 30, 20), '0', 190, [80, 0, 20]],
  ['down, the last as far as the end', share(50, 30, 20), '2', 300, [50, 50, 0]],
  ['up, past an emptied line', share(40, 30, 0, 30), '3', 100, [40, 10, 0, 50]],
  ['up, as far as the partner begins', share(40, 30, 0, 30), '3', -20, [40, 0, 0, 60]],
  ['down, past an emptied line', share(40, 30, 0, 30), '3', 180, [40, 50, 0, 10]],
  ['down, with nothing before it', share(0, 0, 100), '2', 50, [0, 25, 75]],
])('a circle is dragged %s', (_way, allowance, selected, to, parts) => {
  const boundaries = resolveUserValues(allowance, 200);
  const moved = moveCircle(boundaries, findTrade(allowance, selected), to);
  expect(resolveMultipleHeightsToValue(moved, 100, 200)).toEqual(parts);
});
