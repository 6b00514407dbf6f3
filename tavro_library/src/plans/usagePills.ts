/*
 * Joins the buckets of an account's usage to plans and add-ons and turns them into gauges with a
 * maximum and an amount. For plans, `matchBuckets` pairs each plan with its product and buckets,
 * and the results are written into the plan records themselves. `addSharedUsagePillsToPlans` first
 * adds the account's totals through `addUsagePillsToPlans` and then fills the entry that this left
 * empty with the share of each line. Add-ons are copied instead. `filterPlansWithUsage` comes last
 * and drops plans whose entries stayed empty.
 */
import type { Translate } from '../foundation/configuration/libraryConfig';
import {
  getAllowanceDisplayValue,
  getUnitLabel,
  isUnlimitedValue,
} from '../foundation/helpers/allowanceUnits';
import { findBucketsOfProduct, hasNoBucketTotal } from '../foundation/helpers/buckets';
import { roundToDecimals } from '../foundation/helpers/numbers';
import { raise } from '../foundation/requests/raise';
import type { UserSession } from '../foundation/session/userSession';
import { PillEnum, TypePillEnum } from '../foundation/values/allowances';
import {
  type AccountBucket,
  type AccountUsage,
  findAllowanceOfBucket,
  findLineOfBucket,
  getAllowanceUnit,
  getBucketTotalAmount,
  getBucketUsedAmount,
  getOwnUsedAmount,
} from './accountBuckets';
import type {
  AccountAddon,
  AccountPlan,
  ExtraPill,
  LineUsageEntry,
  PlanExtrasEntry,
  PlanPillsEntry,
  UsagePill,
} from './accountPlans';
import type { AccountProduct } from './accountProducts';

/**
 * Converts into the unit for display, so 205 MB come out as 0.2 in gigabytes.
 */
const getAvailableAmount = ({ unit, availableAmount }: AccountBucket) =>
  getAllowanceDisplayValue(unit, availableAmount);

/**
 * Builds the plain gauge that extras, lines and add-ons use as it is, and that `measureAllowance`
 * extends. The `amount` must already be in the unit for display; just the maximum is converted
 * here.
 */
const measureBucket = (
  bucket: AccountBucket,
  product: AccountProduct,
  amount: number | string,
  translate: Translate,
): ExtraPill => {
  // The total is converted by its own unit, not by the bucket's: a product may state 2 GB while
  // its bucket counts in kilobytes.
  const maxValue = getAllowanceDisplayValue(
    getAllowanceUnit(bucket, product),
    getBucketTotalAmount(bucket, product),
  );
  // An amount has to be unlimited or a finite number; for anything else `raise` is called, so that
  // NaN doesn't reach a gauge. `payloadUnit` keeps the bucket's own unit beside the label.
  return {
    minValue: 0,
    maxValue,
    amount: isUnlimitedValue(amount) || Number.isFinite(Number(amount)) ? amount : raise(),
    unit: getUnitLabel(bucket.unit, translate, false, maxValue),
    payloadUnit: bucket.unit,
  };
};

/**
 * Words such as "unlimited" pass through untouched.
 */
const roundNumber = (amount: number | string, decimals: number) =>
  typeof amount === 'number' ? roundToDecimals(amount, decimals) : amount;

/**
 * Measures a bucket that belongs to the plan itself. It needs the matching allowance from the
 * product and throws when there is none, which stops the whole run of `addUsagePillsToPlans`.
 */
function measureAllowance(
  bucket: AccountBucket,
  product: AccountProduct,
  type: TypePillEnum,
  translate: Translate,
): UsagePill {
  const { id, name } = product;
  const allowance = findAllowanceOfBucket(bucket, product);
  if (!allowance)
    throw new Error(
      `could not find related entity matching bucket allowance id ${bucket.allowanceId} in product ${id}-${name} plan ${id}-${name}`,
    );
  const amount =
    type === TypePillEnum.available ? getAvailableAmount(bucket) : getBucketUsedAmount(bucket);
  const pill = measureBucket(bucket, product, amount, translate);
  // The order of the keys matters, as later ones win: `unit` replaces the one from
  // `measureBucket`, and for voice the rounded values replace the exact ones. A total of 99.5
  // minutes shows as 100 and 66.667 used as 66.7. For data the last spread adds nothing.
  return {
    id: bucket.allowanceId,
    byopCatalogId: allowance.byopCatalogueId ?? '',
    ...pill,
    // It heads a gauge, and says in a change of the plan what is changed.
    unit: getUnitLabel(bucket.unit, translate),
    ...(bucket.type === PillEnum.voice && {
      maxValue: roundNumber(pill.maxValue, 0),
      amount: roundNumber(amount, 1),
    }),
  };
}

/** Other kinds of allowances, such as messages, have no gauge of their own. */
const PILL_KINDS: Partial<Record<string, 'data' | 'voice'>> = {
  [PillEnum.data]: 'data',
  [PillEnum.voice]: 'voice',
};

/**
 * A plan without a product, or without buckets, is left out and so gets no entries at all.
 */
const matchBuckets = (
  plans: readonly AccountPlan[],
  { buckets = [] }: AccountUsage,
  products: readonly AccountProduct[],
) =>
  plans.flatMap((plan) => {
    // The id and the name must both match, as they do in the search for buckets on the next step.
    const product = products.find(({ id, name }) => id === plan.id && name === plan.name);
    const planBuckets = findBucketsOfProduct(plan.id, plan.name, buckets);
    return product && planBuckets.length > 0 ? [{ plan, product, planBuckets }] : [];
  });

/**
 * Adds to each plan what is left of its allowances, or what was used of them. The plans that it is
 * given are filled, so that those before a bucket that can't be read keep what they have.
 */
export function addUsagePillsToPlans(
  translate: Translate,
  type: TypePillEnum.available | TypePillEnum.used,
  plans: readonly AccountPlan[],
  usage: AccountUsage,
  products: readonly AccountProduct[],
) {
  for (const { plan, product, planBuckets } of matchBuckets(plans, usage, products)) {
    // Both entries are attached to the plan while still empty and filled afterwards through these
    // references. If a bucket throws, what was measured until then is already in the plan.
    const pills: PlanPillsEntry = { type };
    const extras: PlanExtrasEntry = { type };
    (plan.pills ??= []).push(pills);
    // `push` returns the new length, so one less is the index of this entry. It becomes part of
    // the ids, which keeps those of a second run on the same plan apart from the first.
    const extrasIndex = (plan.extras ??= []).push(extras) - 1;
    planBuckets.forEach((bucket, position) => {
      // Skipped buckets still count in `position`, so the ids of extras may have gaps.
      if (hasNoBucketTotal(bucket)) return;
      const kind = PILL_KINDS[bucket.type];
      // A later bucket of the same kind replaces the gauge of an earlier one.
      if (bucket.inPlan && kind) pills[kind] = measureAllowance(bucket, product, type, translate);
      // For `used` the list of extras stays unset here, and `addSharedUsagePillsToPlans` fills it
      // with the lines.
      if (!bucket.inPlan && extras.type === TypePillEnum.available)
        (extras.extras ??= []).push({
          id: `${extrasIndex}-allowanceavailable-${position}`,
          allowanceId: bucket.allowanceId,
          name: bucket.name,
          pill: measureBucket(bucket, product, getAvailableAmount(bucket), translate),
        });
    });
  }
}

/** Adds to each plan of the account what was used of it, in all and by each line. */
export function addSharedUsagePillsToPlans(
  translate: Translate,
  { accountSubscriptions }: Pick<UserSession, 'accountSubscriptions'>,
  plans: readonly AccountPlan[],
  usage: AccountUsage,
  accountUsage: AccountUsage,
  products: readonly AccountProduct[],
) {
  // Has to run first, because the loop below looks for the `used` entry that this adds. The totals
  // come from `accountUsage`, the shares of the lines from `usage`.
  addUsagePillsToPlans(translate, TypePillEnum.used, plans, accountUsage, products);
  for (const { plan, product, planBuckets } of matchBuckets(plans, usage, products)) {
    // Points to the entry added last. Without extras it is -1, the lookup gives undefined, and the
    // check on the type passes over the plan.
    const extrasIndex = (plan.extras?.length ?? 0) - 1;
    const extras = plan.extras?.[extrasIndex];
    if (extras?.type !== TypePillEnum.used) continue;

    // Collects one entry for each line, so that its data and its minutes end up side by side. A
    // `Map` keeps the order in which the lines first appeared.
    const lines = new Map<string | undefined, LineUsageEntry>();
    const shares = planBuckets.filter(({ isVirtual, inPlan }) => isVirtual && inPlan);
    shares.forEach((bucket, position) => {
      const kind = PILL_KINDS[bucket.type];
      if (!kind || hasNoBucketTotal(bucket)) return;
      const subId = findLineOfBucket(bucket);
      // A line that the session doesn't list still gets its entry, without an alias or a number.
      const { alias, msisdn } = accountSubscriptions.find(({ id }) => id === subId) ?? {};
      // The entry so far is spread after the new id, so the first share of a line settles its `id`
      // and `allowanceId`, and the gauge comes last so that it is added or replaced. With
      // `extrasIndex` 0, data at position 0 and voice at 1 give one entry with the id
      // "0-allowanceused-0", a `dataPill` and a `voicePill`.
      lines.set(subId, {
        id: `${extrasIndex}-allowanceused-${position}`,
        allowanceId: bucket.allowanceId,
        subId,
        alias,
        number: msisdn,
        ...lines.get(subId),
        [`${kind}Pill`]: measureBucket(bucket, product, getOwnUsedAmount(bucket), translate),
      });
    });
    extras.extras = [...lines.values()];
  }
}

/** Gives new records. The last of an add-on's buckets is the one that shows. */
export const addUsageToAddons = (
  translate: Translate,
  addons: readonly AccountAddon[],
  { buckets = [] }: AccountUsage,
  products: readonly AccountProduct[],
) =>
  addons.map((addon): AccountAddon => {
    // Here the type is part of the search as well, unlike for plans.
    const addonBuckets = findBucketsOfProduct(addon.id, addon.name, buckets, addon.type);
    // An add-on without buckets is returned as it came, so its `usage` is not touched.
    if (addonBuckets.length === 0) return addon;

    // Found by id and type, not by name. If there is no such product, the gauges are undefined but
    // `usage` is still set.
    const product = products.find(({ id, type }) => id === addon.id && type === addon.type);
    const pills = addonBuckets
      .filter((bucket) => !hasNoBucketTotal(bucket))
      .map(
        (bucket) =>
          product && measureBucket(bucket, product, getAvailableAmount(bucket), translate),
      );
    // With no buckets left after the filter this is false, and the add-on gets the type
    // `available` without a gauge.
    const isUnlimited = pills.some((pill) => isUnlimitedValue(pill?.maxValue));
    return {
      ...addon,
      usage: {
        type: isUnlimited ? TypePillEnum.used : TypePillEnum.available,
        pill: pills.at(-1),
      },
    };
  });

/** A plan of which nothing can be shown is none to the customer. */
export const filterPlansWithUsage = (plans: readonly AccountPlan[]) =>
  plans.filter(
    ({ pills = [], extras = [] }) =>
      pills.some(({ data, voice }) => data || voice) ||
      extras.some((entry) => entry.extras?.length),
  );
