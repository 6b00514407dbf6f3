/*
 * Checks which buttons a product gets, in which order and state, and which open orders count as a
 * pending change of a plan. The first table compares buttons as short words, and the second builds
 * orders from name and value pairs.
 */
import type { AccountProduct } from './accountProducts';
import { buildPlanActionButtons } from './planActionButtons';
import { hasPendingAutoRenewOrder, hasPendingSizeOrder } from './planOrders';

/**
 * The defaults offer nothing by themselves: one active line and both flags off. A row overrides
 * what it needs.
 */
const SETTINGS = {
  numberOfAccountSubscriptions: 1,
  isOutOfScope: false,
  isTvr3824Enabled: false,
};
/**
 * Together these two fields make a product wait for its start; the row that uses them expects the
 * `play` button.
 */
const waiting = { manualTrigger: true, status: '5' } as const;
const available = { lifecycleStatus: 'AVAILABLE' } as const;
const reserved = { shareable: true, shareType: 'RESERVED_POOL' } as const;

// The second row pairs a changeable auto-renew with an available offer and still expects no
// `buyAgain`, as the two exclude each other. The third lacks `allowChangeAutoRenew`, so `buyAgain`
// takes its place.
test.each<[string, Partial<AccountProduct>, Partial<typeof SETTINGS>, string[]]>([
  ['can be renewed', { autoRenew: true, allowChangeAutoRenew: true }, {}, ['autoRenew']],
  [
    'could be renewed, and bought again',
    { autoRenew: false, allowChangeAutoRenew: true, ...available },
    {},
    ['autoRenew off'],
  ],
  ['renews whether one wants or not', { autoRenew: true, ...available }, {}, ['buyAgain']],
  ['has nobody to share with', reserved, {}, []],
  ['can be shared', reserved, { numberOfAccountSubscriptions: 2 }, ['sharePlan']],
  ['can be shared by one line', reserved, { isTvr3824Enabled: true }, ['sharePlan']],
  [
    'goes to who comes first',
    { ...reserved, shareType: 'SHARED_POOL' },
    { numberOfAccountSubscriptions: 2, isTvr3824Enabled: true },
    [],
  ],
  [
    'waits to be started',
    { ...waiting, upgradeDowngrade: true, renewNow: true },
    {},
    ['upgradeDowngrade off disabled', 'play', 'renewNow off disabled'],
  ],
  ['could be renewed at once', { renewNow: true }, { isOutOfScope: true }, []],
  [
    'can be given and extended',
    { giftSend: true, extendValidity: true },
    {},
    ['sendBenefits', 'extendPlan'],
  ],
])('the actions of a plan that %s', (_what, plan, settings, expected) => {
  const buttons = buildPlanActionButtons({
    ...SETTINGS,
    ...settings,
    plan: { id: 'P1', name: 'OFFER', ...plan },
  });
  // Writes the exceptional states alone: an active, enabled button is just its id, while one that
  // is inactive and disabled reads `renewNow off disabled`.
  const described = buttons.map(({ id, isActive, isDisabled }) =>
    [id, !isActive && 'off', isDisabled && 'disabled'].filter(Boolean).join(' '),
  );
  expect(described).toEqual(expected);
});

const OF_PLAN = { offerInstanceId: 'P1' };
// The expected pair is auto-renew first, then size. A size change counts as pending when it
// applies now, so `applyChangeNextCycle` of `'true'` gives false for both. An order also has to
// match the plan by purchase and by offer.
test.each([
  ['changes its auto-renew', 'OFFER', { ...OF_PLAN, setRecurrence: 'DISABLE' }, [true, false]],
  ['changes its size now', 'OFFER', { ...OF_PLAN, applyChangeNextCycle: 'false' }, [false, true]],
  ['changes its size later', 'OFFER', { ...OF_PLAN, applyChangeNextCycle: 'true' }, [false, false]],
  ['changes something else', 'OFFER', OF_PLAN, [false, false]],
  [
    'is for another purchase',
    'OFFER',
    { offerInstanceId: 'P2', setRecurrence: 'ENABLE', applyChangeNextCycle: 'false' },
    [false, false],
  ],
  ['is for another offer', 'OTHER', { ...OF_PLAN, setRecurrence: 'ENABLE' }, [false, false]],
])('a plan whose open order %s', (_what, offerId, characteristics, expected) => {
  const productCharacteristics = Object.entries(characteristics).map(([name, value]) => ({
    name,
    value,
  }));
  const item = { productOffering: { id: offerId }, product: { productCharacteristics } };
  // The first entry has no item, so the checks must get past it to find the order behind it.
  const orders = { orderItems: [{}, { item }] };
  const plan = { id: 'P1', name: 'OFFER' };
  expect([hasPendingAutoRenewOrder(plan, orders), hasPendingSizeOrder(plan, orders)]).toEqual(
    expected,
  );
});
