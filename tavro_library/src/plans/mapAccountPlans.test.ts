/*
 * Checks how account products become plans and add-ons: their price, their end date label, and the
 * allowance ids collected from them. The helpers spread a few overriding fields over one owned
 * product and return the first mapped entry, so a row names just the fields it is about. The
 * translator set up first answers with the key itself, which lets the expectations compare keys
 * rather than texts.
 */
import { updateConfigs } from '../foundation/configuration/configs';
import { type AccountProduct, collectAllowanceIds, getSharedBucketIds } from './accountProducts';
import { mapAccountAddons, mapAccountPlans } from './mapAccountPlans';

// The mappers read the translator from the shared configuration, so it must be set before they
// run. A count goes in front of the key, as in `2 calendar.days`; without one, the trim removes
// the leading blank.
beforeAll(() =>
  updateConfigs({ translate: (key, { count = '' } = {}) => `${count} ${key}`.trim() }),
);

const owned = { id: 'P1', name: 'OFFER', type: 'groupOffer' } as const;
const view = {
  isAccountSelected: true,
  selectedSubscriptionId: '',
  numberOfAccountSubscriptions: 1,
  isOutOfScope: false,
  isTvr3824Enabled: false,
};
const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();

const mapPlan = (plan: Partial<AccountProduct>) =>
  mapAccountPlans({ ...view, products: [{ ...owned, category: 'PLAN', ...plan }] })[0];
const mapAddon = (addon: Partial<AccountProduct>) =>
  mapAccountAddons({ ...view, products: [{ ...owned, category: 'REWARDCOUPON', ...addon }] })[0];

test.each<[string, Partial<AccountProduct>, number | undefined, number | undefined]>([
  ['what was last charged', { lastChargedAmount: 25, purchasePrice: 30 }, 25, 30],
  [
    'the price, before anything was charged',
    { lastChargedAmount: null, purchasePrice: 30 },
    30,
    30,
  ],
  [
    'nothing when there is no price',
    { lastChargedAmount: null, purchasePrice: null },
    undefined,
    undefined,
  ],
])('a plan costs %s', (_what, product, planPrice, addonPrice) => {
  // A plan without a currency falls back to SAR.
  expect(mapPlan({ ...product, currency: null })).toMatchObject({ unitPrice: 'SAR' });
  expect(mapPlan(product)?.purchasePrice).toBe(planPrice);
  // An add-on ignores the last charge: with 25 charged and a price of 30, the plan shows 25 and
  // the add-on 30.
  expect(mapAddon(product)?.purchasePrice).toBe(addonPrice);
});

// In the last row both dates are set, and the end of the cycle wins over the end date 30 days
// away.
test.each<[Partial<AccountProduct>, string, string]>([
  [{ endDate: inDays(-3) }, 'expires', 'today'],
  [{ endDate: inDays(1.4) }, 'expires', '1 calendar.days'],
  [
    { cycleEndTime: inDays(1.6), endDate: inDays(30), autoRenew: true },
    'renews',
    '2 calendar.days',
  ],
])('%j shows as "%s: %s"', (dates, label, timeLeft) => {
  const { renewOrExpireDate } = mapPlan(dates) ?? {};
  expect(renewOrExpireDate?.label).toBe(`reVidadPage.planAction.${label}`);
  expect(renewOrExpireDate?.timeLeft.replace('reVidadPage.planAction.', '')).toBe(timeLeft);
  expect(mapAddon(dates)?.renewOrExpireDate?.label).toBe(`productDetailPage.addonUsage.${label}In`);
});

test('allowances are asked for once, with their templates', () => {
  const first = { id: 'A1', type: 'allowance', templateId: 'T1', shareable: true } as const;
  const second = { id: 'A2', type: 'allowance' } as const;
  const line = { id: 'L1', type: 'subscription' } as const;
  const products: AccountProduct[] = [
    { ...owned, relatedEntities: [first, second] },
    { ...owned, type: 'subscriptionOffer', relatedEntities: [first, line] },
  ];
  // A1 belongs to both products but is listed once, joined to its template by a hyphen. The line
  // L1 is no allowance and is left out.
  expect(collectAllowanceIds(products)).toBe('A1-T1,A2');
  expect(getSharedBucketIds(products[0])).toEqual({
    sharedBucketsIds: ['A1'],
    sharedBucketsIdsWithTemplate: ['A1-T1'],
  });
});
