import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { patchBasketForPhase } from '../catalogue/basketRequests';
import { placeOrder } from '../checkout/placeOrder';
import { createCheckoutPayment } from '../foundation/calls/checkoutManagement';
import { buildPaymentMethodUpdate } from '../foundation/helpers/payments';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { type ModeUpdatePillEnum, TypePillEnum } from '../foundation/values/allowances';
import type { UsagePill } from './accountPlans';
import { usePillsLogic } from './usePillsLogic';

const backEnd = startBackEnd(startSandbox);
beforeEach(() => signIn(backEnd, '966500000001'));
afterEach(signOut);

const onBasketBuyNow = jest.fn();
beforeEach(() => onBasketBuyNow.mockClear());

const pill = (byopCatalogId: string) => ({ byopCatalogId }) as UsagePill;
/** 100 GB and 500 minutes. */
const FAMILY = {
  planId: 'SRV1110002001',
  instanceId: 'PRD-1001',
  pillsData: {
    type: TypePillEnum.available,
    data: pill('SRV1110004003'),
    voice: pill('SRV1110004012'),
  },
  initialPrice: 155.25,
  recurringPeriodType: 'MONTHLY',
};

async function openPlan(plan: Partial<typeof FAMILY> = {}) {
  const { result } = await renderHook(
    usePillsLogic,
    { ...FAMILY, ...plan, language: 'en', translator: (key: string) => key, onBasketBuyNow },
    SessionProvider,
  );
  const run = async (using?: (pills: ReturnType<typeof result>) => void) => {
    await act(async () => using?.(result()));
    await act(() => backEnd.settle());
  };
  await run();
  const step = (kind: 'data' | 'voice', mode: `${ModeUpdatePillEnum}`) =>
    run(({ selectedPills, updatePill }) => {
      const selection = selectedPills[kind];
      if (selection) updatePill(selection, mode, kind === 'data' ? 'DATA' : 'VOICE');
    });
  return {
    result,
    run,
    more: (kind: 'data' | 'voice') => step(kind, 'INCREMENT'),
    less: (kind: 'data' | 'voice') => step(kind, 'DECREMENT'),
    sizes: () => {
      const { data, voice } = result().selectedPills;
      return [data?.selected.allowance.value, voice?.selected.allowance.value];
    },
    prices: () => {
      const { oldPlanPrice, newPlanPrice, priceToPay } = result();
      return [oldPlanPrice, newPlanPrice, priceToPay].map(({ value }) => value);
    },
  };
}

interface SentCart {
  cartItem: {
    product: { productCharacteristic: { name: string; value: string }[] };
    cartItem: { action: string; product: { id: string } }[];
  }[];
}

/** The steps that each cart put in and took out, and when it was to hold. */
const getChanges = async () =>
  (await backEnd.getCalls('shopping-carts')).map(({ body }) => {
    const [item] = (body as SentCart).cartItem;
    const isNext = item?.product.productCharacteristic.find(
      ({ name }) => name === 'applyChangeNextCycle',
    )?.value;
    const steps = item?.cartItem.map(({ action, product }) => `${action} ${product.id.slice(-2)}`);
    return [isNext === 'true' ? 'next cycle' : 'now', ...(steps ?? [])].join(', ');
  });

test('a bigger plan is priced at each step, and goes to the checkout with its basket', async () => {
  const plan = await openPlan();
  expect(plan.sizes()).toEqual([100, 500]);
  expect(plan.prices()).toEqual(['155.25', '155.25', '0']);
  expect(plan.result().pillValuesChanged).toBe(false);
  await plan.run(({ addPlanToBasket }) => addPlanToBasket());
  expect(onBasketBuyNow).not.toHaveBeenCalled();

  await plan.more('data');
  await plan.more('data');
  expect(plan.sizes()).toEqual([200, 500]);
  expect(plan.prices()).toEqual(['155.25', '235.75', '80.5']);
  await plan.more('voice');
  expect(await getChanges()).toEqual([
    'now, add 04, delete 03',
    'now, add 04, delete 03, add 13, delete 12',
  ]);
  expect(plan.result().pillValuesChanged).toBe(true);

  await plan.run(({ addPlanToBasket }) => addPlanToBasket());
  const [{ basketId, basketData }] = onBasketBuyNow.mock.lastCall;
  expect(basketData.basket).toMatchObject({ id: basketId, type: 'manage_offer' });
  expect(basketData.basket.pricing.taxIncludedAmount.value).toBe(97.75);
});

test('a smaller plan may wait for the next cycle, and says what it will cost then', async () => {
  const plan = await openPlan();
  await plan.less('data');
  expect(plan.sizes()).toEqual([100, 500]);
  expect(plan.result().shouldShowDowngradePopUp).toEqual({
    hasDataError: true,
    hasVoiceError: false,
  });
  await plan.run(({ onPopUpAction }) => onPopUpAction(true, 'DATA'));
  expect(await getChanges()).toEqual(['now, add 02, delete 03', 'next cycle, add 02, delete 03']);
  expect(plan.sizes()).toEqual([50, 500]);
  expect(plan.prices()).toEqual(['155.25', '109.25', '0']);
  expect(plan.result().shouldShowDowngradePopUp.hasDataError).toBe(false);
});

test('a bigger plan holds at once, also after a smaller one was to wait', async () => {
  const plan = await openPlan();
  await plan.less('data');
  await plan.run(({ onPopUpAction }) => onPopUpAction(true, 'DATA'));
  await plan.more('data');
  await plan.more('data');
  expect((await getChanges()).at(-1)).toBe('now, add 04, delete 03');
  expect(plan.prices()).toEqual(['155.25', '235.75', '80.5']);
});

test('what was declined leaves the basket, and the kind stepped last is asked about', async () => {
  const plan = await openPlan();
  await plan.less('voice');
  await plan.run(({ onPopUpAction }) => onPopUpAction(false, 'VOICE'));
  await plan.run(({ addPlanToBasket }) => addPlanToBasket());
  expect(onBasketBuyNow).not.toHaveBeenCalled();

  await plan.more('data');
  await plan.less('voice');
  expect(plan.result().shouldShowDowngradePopUp.hasVoiceError).toBe(true);
  await plan.run(({ onPopUpAction }) => onPopUpAction(false, 'VOICE'));
  expect((await getChanges()).slice(1)).toEqual([
    'now, add 04, delete 03',
    'now, add 04, delete 03, add 11, delete 12',
    'now, add 04, delete 03',
  ]);
  expect(plan.sizes()).toEqual([200, 500]);
  expect(plan.prices()).toEqual(['155.25', '235.75', '80.5']);
});

test.each([
  ['the call fails', { path: 'shopping-carts', status: 500 }, {}],
  ['the plan has no period', undefined, { recurringPeriodType: '' }],
])('when %s, the page can start over', async (_when, fault, changed) => {
  const plan = await openPlan(changed);
  if (fault) await backEnd.tell('faults', { ...fault, times: 1 });
  await plan.more('data');
  expect(plan.result().hasBasketError).toBe(true);
  await plan.run(({ handleReload }) => handleReload());
  expect(plan.result().hasBasketError).toBe(false);
  expect(plan.sizes()).toEqual([100, 500]);
});

test('a plan without steps says so, and loads them when asked to', async () => {
  await backEnd.tell('faults', { path: 'offers/browse', status: 500, times: 1 });
  const plan = await openPlan();
  expect(plan.result().hasError).toBe(true);
  await plan.run(({ handleReload }) => handleReload());
  expect(plan.result().hasError).toBe(false);
  expect(plan.sizes()).toEqual([100, 500]);
});

test('a step that is no longer sold begins at the smallest, and can not be swapped', async () => {
  const plan = await openPlan({ pillsData: { ...FAMILY.pillsData, data: pill('GONE') } });
  expect(plan.result().initialPillValues.data).toBeUndefined();
  expect(plan.sizes()).toEqual([20, 500]);
  await plan.more('voice');
  expect(await getChanges()).toEqual(['now, add 13, delete 12']);
});

test.each([
  ['the same step is not sold again until the bigger plan is there', 'more', [true, false]],
  ['a smaller plan that waits for the next cycle keeps nobody from changing it', 'less', [false]],
] as const)('%s', async (_what, change, expected) => {
  const plan = await openPlan();
  await plan[change]('data');
  await plan.run(({ onPopUpAction }) => onPopUpAction(true, 'DATA'));
  await plan.run(({ addPlanToBasket }) => addPlanToBasket());
  const [{ basketId }] = onBasketBuyNow.mock.lastCall;
  await patchBasketForPhase({
    basketId,
    payload: { payment: buildPaymentMethodUpdate('WALLET') },
    isUserAuthenticated: true,
    language: 'en',
  });
  await createCheckoutPayment({ shoppingCartId: basketId }, { language: 'en' });
  expect(await placeOrder(basketId, 'en', [])).toMatchObject({ outcome: 'done' });

  for (const hasPendingOrders of expected) {
    const next = await openPlan();
    expect(next.result()).toMatchObject({ hasPendingOrders, hasError: false });
    expect(next.sizes()).toEqual(hasPendingOrders ? [undefined, undefined] : [100, 500]);
    await backEnd.tell('clock', { forward: 5 });
  }
});
