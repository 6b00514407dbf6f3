/*
 * Exercises the gauges for plans and add-ons with small hand-made buckets and products. The
 * builders share the id P1, the name OFFER and the allowance A1, which is what ties a plan, its
 * product and its bucket together. `measure` runs a single plan through `addUsagePillsToPlans` and
 * returns its first entry. Other tests cover repeated buckets, an allowance that can't be found,
 * and add-ons with and without a limit.
 */
import { TypePillEnum } from '../foundation/values/allowances';
import type { AccountBucket } from './accountBuckets';
import type { AccountAddon, AccountPlan } from './accountPlans';
import type { AccountProduct } from './accountProducts';
import { addUsagePillsToPlans, addUsageToAddons, filterPlansWithUsage } from './usagePills';

const translate = (key: string) => key;
const shared = { id: 'P1', name: 'OFFER', isSubscriptionLevel: false, actions: [] };
/**
 * Makes a new plan on each call, because `addUsagePillsToPlans` writes into the plans it gets and
 * shared ones would collect entries from earlier cases.
 */
const createPlan = (): AccountPlan => ({ ...shared, isByop: false });

/**
 * By default a data bucket that belongs to the plan and has a total, so it passes each check on
 * the way to a gauge. A case overrides just what it is about.
 */
const bucket = (given: Partial<AccountBucket>): AccountBucket => ({
  type: 'Data',
  name: 'Allowance',
  unit: 'GB',
  totalAmount: 1,
  availableAmount: 0,
  usedAmount: 0,
  inPlan: true,
  allowanceId: 'A1',
  relatedEntities: [{ id: 'P1', name: 'OFFER', type: 'groupOffer' }],
  ...given,
});

/**
 * The value and unit sit on the related allowance and may differ from those of the bucket, which
 * some cases rely on.
 */
const product = (value: number | string, unit?: string): AccountProduct => ({
  id: 'P1',
  name: 'OFFER',
  type: 'groupOffer',
  relatedEntities: [{ id: 'A1', type: 'allowance', value, unit }],
});

function measure(
  type: TypePillEnum.available | TypePillEnum.used,
  buckets: AccountBucket[],
  owner: AccountProduct,
) {
  const plans = [createPlan()];
  addUsagePillsToPlans(translate, type, plans, { buckets }, [owner]);
  return plans[0]?.pills?.[0];
}

const { available, used } = TypePillEnum;
const minutes = { type: 'Voice', unit: 'MINUTES' };

test.each<[string, typeof available | typeof used, Partial<AccountBucket>, AccountProduct, object]>(
  [
    [
      'megabytes in gigabytes',
      available,
      { unit: 'MB', totalAmount: 512, availableAmount: 205 },
      product(512, 'MB'),
      { data: { maxValue: 0.5, amount: 0.2, payloadUnit: 'MB', unit: 'common.plans.data.unit' } },
    ],
    [
      'a total in another unit than the rest',
      used,
      { unit: 'KILOBYTES', totalAmount: 2_097_152, availableAmount: 1_048_576 },
      product(2, 'GB'),
      { data: { maxValue: 2, amount: 1 } },
    ],
    [
      'minutes rounded',
      used,
      { ...minutes, totalAmount: 100, availableAmount: 33.333 },
      product(99.5, 'MINUTES'),
      { voice: { maxValue: 100, amount: 66.7, unit: 'common.plans.voice.unit' } },
    ],
    [
      'unlimited data, however it is spelt',
      used,
      { totalAmount: 'Unlimited', availableAmount: 0 },
      product('UNLIMITED', 'GB'),
      { data: { maxValue: 'unlimited', amount: 0 } },
    ],
    [
      "a line's share by its own total, with what others have used of it",
      used,
      {
        isVirtual: true,
        creditAmount: 30,
        relatedBucketTotalAmount: 100,
        availableAmount: 17.66,
        usedAmount: 2,
      },
      product(100, 'MB'),
      { data: { maxValue: 30, amount: 12.3 } },
    ],
  ],
)('a gauge shows %s', (_what, type, given, owner, pill) => {
  // `toMatchObject` compares the listed fields and lets others differ, so each case names just
  // those it is about.
  expect(measure(type, [bucket(given)], owner)).toMatchObject({ type, ...pill });
});

test('of two buckets for data the last one shows, and one without a total never does', () => {
  const buckets = [
    bucket({ availableAmount: 1 }),
    bucket({ availableAmount: 2 }),
    bucket({ availableAmount: 3, totalAmount: 0 }),
  ];
  // The third bucket would put 3 here if it weren't skipped for its total of 0; the second
  // overwrites the first.
  expect(measure(available, buckets, product(5))?.data?.amount).toBe(2);
});

test('a bucket of an unknown allowance ends the mapping; the plans before it keep their gauges', () => {
  const plans = [createPlan(), { ...createPlan(), id: 'P2' }];
  // A9 is not among the allowances of product P2, so the bucket is matched to its plan but then
  // can't be measured.
  const stray = bucket({ allowanceId: 'A9', relatedEntities: [{ id: 'P2', name: 'OFFER' }] });
  const products = [product(1), { ...product(1), id: 'P2' }];
  expect(() =>
    addUsagePillsToPlans(translate, available, plans, { buckets: [bucket({}), stray] }, products),
  ).toThrow('allowance id A9 in product P2-OFFER');
  // P2 already has an entry when the error comes, but an empty one, so the filter removes it. P1
  // was finished before and stays.
  expect(filterPlansWithUsage(plans).map(({ id }) => id)).toEqual(['P1']);
});

// The total alone decides the type: "unlimited" turns the add-on's usage into `used`, and a total
// of 4 makes it `available`.
test('an add-on without limit counts what was used', () => {
  const addon: AccountAddon = { ...shared, type: 'groupOffer' };
  const measureAddon = (owner: AccountProduct) =>
    addUsageToAddons(translate, [addon], { buckets: [bucket({ availableAmount: 3 })] }, [owner])[0]
      ?.usage;
  expect(measureAddon(product('unlimited'))).toMatchObject({
    type: used,
    pill: { maxValue: 'unlimited', amount: 3 },
  });
  expect(measureAddon(product(4))).toMatchObject({ type: available, pill: { maxValue: 4 } });
});
