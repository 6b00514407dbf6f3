/*
 * Checks that the lines of an account get different pictures while there are enough, and that a
 * picture is found for other numbers too.
 */
import { getLinePicture } from './LinePicture';

const asLines = (...msisdns: string[]) => msisdns.map((msisdn) => ({ msisdn }));

test('lines of one account differ, and keep their picture when a later one comes or goes', () => {
  // Eight pictures: the numbers of the last two would lead to that of the first.
  const lines = asLines('966500000001', '966500000002', '966500000009', '966500000017');
  // The endings 001 and 002 take places 1 and 2; 009 and 017 also lead to 1 and move on to 3 and
  // 4.
  const pictures = lines.map(({ msisdn }) => getLinePicture(msisdn, lines));
  expect(new Set(pictures).size).toBe(lines.length);
  const fewer = lines.slice(0, 3);
  expect(fewer.map(({ msisdn }) => getLinePicture(msisdn, fewer))).toEqual(pictures.slice(0, 3));
});

test('a company with more lines than pictures, and a number of nobody, still get one', () => {
  // After eight lines each place is taken, and pictures repeat.
  const lines = asLines(...Array.from({ length: 30 }, (_, index) => `9665000000${index + 10}`));
  for (const { msisdn } of [...lines, ...asLines('966555555555', '', 'unknown')])
    expect(getLinePicture(msisdn, lines)).toBeDefined();
});
