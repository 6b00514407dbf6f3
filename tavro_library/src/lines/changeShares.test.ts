/*
 * Runs the functions that move amounts between the lines of a shared allowance, then the payload
 * builder that turns a changed allowance into what is sent. A small fixture builds an allowance
 * from a list of parts, and a reader turns the result back into such a list, so each case is a
 * before and an after. The amounts mostly test rounding: whatever happens to single parts, the
 * whole has to stay the same.
 */
import { AllowanceDataEnum, SharePlanTypeEnum } from '../foundation/values/allowances';
import type { SharedAllowance } from '../plans/sharedAllowances';
import { buildShareBucketsPayload } from '../plans/sharePayload';
import { changeLimit, changeParts, switchShare } from './changeShares';

const { DATA, VOICE } = AllowanceDataEnum;

/** Lines that share the whole between them; `null` for one that doesn't share. */
function share(parts: readonly (number | null)[], more: Partial<SharedAllowance> = {}) {
  // The whole is the sum of the parts, null counting as 0, so a case starts with everything
  // reserved. Cases that need another whole override it through `more`, which is spread last.
  const maxAmount = parts.reduce<number>((sum, part) => sum + (part ?? 0), 0);
  return {
    id: 'A1',
    maxAmount,
    availableAmount: maxAmount,
    unit: 'GB',
    payloadUnit: 'kilobytes',
    unitServer: 'GB',
    type: DATA,
    subscriptions: parts.map((part, index) => ({
      data: { id: `${index}`, msisdn: `${index}` },
      usage: { maxAmount: part ?? 0, availableAmount: part ?? 0, isShareActive: part !== null },
    })),
    ...more,
  } as SharedAllowance;
}

const partsOf = ({ subscriptions }: SharedAllowance) =>
  subscriptions.map(({ usage }) => (usage.isShareActive ? usage.maxAmount : null));

// In the first case the parts round to 2.3, 2.3 and 5.5, which is 0.1 over the whole of 10, so the
// first of the two smallest drops to 2.2. In the case of minutes 10, 10 and 9 leave one over; it
// goes to the 9, the smallest part that differs from before.
test.each([
  ['the smallest part makes up for rounding', [4, 3, 3], [2.26, 2.26, 5.48], DATA, [2.2, 2.3, 5.5]],
  ['minutes are whole', [10, 12, 8], [10.4, 10.4, 9.2], VOICE, [10, 10, 10]],
  ['an emptied part stays empty', [2, 3, 3, 2], [0, 2.24, 2.24, 5.52], DATA, [0, 2.3, 2.2, 5.5]],
  ['who was not touched keeps the same', [1, 4, 5], [1, 2.15, 6.85], DATA, [1, 2.2, 6.8]],
  ['only sharing lines get a part', [4, null, 6], [5, 5], DATA, [5, null, 5]],
  ['parts for other lines change nothing', [4, 6], [2, 2, 6], DATA, [4, 6]],
])('%s', (_rule, before, values, type, after) => {
  const allowance = share(before);
  expect(partsOf(changeParts(allowance, allowance, values, type))).toEqual(after);
});

// The first line has used 5 of its 6. A part of 8 leaves 3; a part of 3 would leave -2, which is
// held at 0.
test('a line keeps what it has used', () => {
  const loaded = share([6, 4]);
  const [first] = loaded.subscriptions;
  if (first) first.usage.availableAmount = 1;
  const left = (values: number[]) =>
    changeParts(loaded, loaded, values, DATA).subscriptions[0]?.usage.availableAmount;
  expect([left([8, 2]), left([3, 7])]).toEqual([3, 0]);
});

test.each([
  ['the next line gets the part', [5, 3, 2], '1', [5, null, 5]],
  ['of the last, the one before', [5, 3, 2], '2', [5, 5, null]],
  ['lines that do not share are passed over', [5, null, 5], '0', [null, null, 10]],
  ['the only one goes on sharing', [null, 10], '1', [null, 10]],
  ['a line joins with nothing', [null, 10], '0', [0, 10]],
])('switching a share: %s', (_rule, before, msisdn, after) => {
  expect(partsOf(switchShare(share(before), msisdn))).toEqual(after);
});

// Limits may overlap, unlike reserved parts: both lines may take the whole 8. A limit of 2 is 25
// percent of that, and what is available is the lesser of the limit and the 5 left in the pool.
test('a limit is stored as it comes, with its share of the whole', () => {
  const pool = share([8, 8], { maxAmount: 8, availableAmount: 5 });
  expect(changeLimit(pool, '1', 2).subscriptions[1]?.usage).toMatchObject({
    maxAmount: 2,
    sharedPercentage: 25,
    availableAmount: 2,
  });
});

describe('what is sent of reserved parts', () => {
  // Gives the amounts per line, or undefined when the payload has no entry.
  const send = (before: number[], after: number[], more: Partial<SharedAllowance> = {}) =>
    buildShareBucketsPayload({
      shareType: SharePlanTypeEnum.ALLOCATED,
      allowanceData: [share(before, more)],
      updatedAllowanceData: [share(after, more)],
      forceChanges: false,
    })[0]?.sharingDetails.map(({ reservedValue }) => reservedValue.amount);

  test.each([
    // Rounded one by one, these would ask for two kilobytes more than there is.
    [
      [0.2, 0.2, 0.2, 0.2, 0.2],
      [0.1, 0.1, 0.1, 0.1, 0.6],
    ],
    [
      [10, 5, 5],
      [0, 13.3, 6.7],
    ],
    // And this less than there is.
    [
      [1, 1],
      [0.4, 1.6],
    ],
  ])('%j to %j add up to the whole', (before, after) => {
    // Gigabytes become kilobytes by 1024 twice, so amounts such as 0.1 turn into fractions that
    // have to be rounded.
    const whole = before.reduce((sum, part) => sum + part, 0) * 1024 * 1024;
    const sent = send(before, after) ?? [];
    expect(sent.reduce((sum, amount) => sum + amount, 0)).toBe(Math.round(whole));
    expect(Math.min(...sent)).toBeGreaterThanOrEqual(0);
  });

  test('is refused when it is more than there is, and nothing when nothing changed', () => {
    expect(() => send([10, 10], [10, 10.1])).toThrow('cannot be higher');
    expect(send([10, 10], [10, 10])).toBeUndefined();
    // The unit is recognised in capitals too, while minutes to minutes, below, go out unconverted.
    const capitals = { unitServer: 'GB', payloadUnit: 'KILOBYTES' };
    expect(send([2, 0], [1, 1], capitals)).toEqual([1024 * 1024, 1024 * 1024]);
    expect(send([60, 40], [50, 50], { unitServer: 'MIN', payloadUnit: 'MIN' })).toEqual([50, 50]);
  });
});
