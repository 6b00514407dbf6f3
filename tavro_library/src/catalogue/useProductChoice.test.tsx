/*
 * Checks what is settled before a product is bought: the line, the variant, and whether the line
 * may get another SIM. The hook runs with the session and shop providers against a sandbox back
 * end. The open helper renders it next to the session operations, so that a test can change the
 * line the app shows and watch the choice react. Signing out after each test lets the next one
 * begin as a guest unless it signs in itself.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { signIn, signOut } from '../foundation/testing/signIn';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { useSessionOperations } from '../foundation/session/useSessionOperations';
import { ProvisioningTypeEnum } from '../foundation/values/catalogue';
import { fetchProduct } from './fetchProduct';
import type { ProductData } from './productData';
import { useProductChoice } from './useProductChoice';

const backEnd = startBackEnd(startSandbox);
const [NOURA, FAISAL, TABLET] = ['966500000001', '966500000002', '966500000003'];

const product: ProductData = {
  id: 'P1',
  name: 'Extra',
  variants: [],
  tags: [],
  badges: [],
  isFavorite: false,
  isFeatureProduct: false,
  hasAvailableStock: true,
  provisioningType: ProvisioningTypeEnum.SUBSCRIPTION,
};

/**
 * The translator gives back its key, so messages can be compared by key instead of by wording.
 */
const open = (shown: Partial<ProductData> = {}) =>
  renderHook(
    (changes: Partial<ProductData>) => ({
      ...useProductChoice({ ...product, ...changes }, (key) => key),
      session: useSessionOperations(),
    }),
    shown,
    ShopProviders,
  );

afterEach(() => act(async () => signOut()));

test('a line chosen for a purchase counts until the app shows another one', async () => {
  await signIn(backEnd, NOURA);
  const screen = await open();
  expect(screen.result().linesToChoose).toHaveLength(3);
  expect(screen.result().selection.msisdn).toBe(NOURA);

  await act(async () => screen.result().selectLine(TABLET));
  expect(screen.result().selection.msisdn).toBe(TABLET);

  const { session } = screen.result().session;
  const faisal = session.accountSubscriptions.find(({ msisdn }) => msisdn === FAISAL);
  // The choice of TABLET was made while NOURA was shown and holds only that long. Once FAISAL is
  // shown, the selection falls back to the shown line.
  await act(async () =>
    screen.result().session.selectAccountOrSubscription(faisal?.id ?? 'nobody'),
  );
  expect(screen.result().selection.msisdn).toBe(FAISAL);

  // A product for the account isn't for a line, so the selection carries no msisdn even though the
  // app still shows one.
  await screen.rerender({ provisioningType: ProvisioningTypeEnum.ACCOUNT });
  expect(screen.result()).toMatchObject({ linesToChoose: [], selection: { msisdn: undefined } });
  await screen.rerender({ isBundle: true });
  expect(screen.result()).toMatchObject({ linesToChoose: [], canBuy: true });
});

test.each(['SRV1110003103', 'SRV1110002103'])(
  'a variant that is opened by itself, %s, is the one that is chosen',
  async (productId) => {
    // The product is fetched by the id of the variant itself, and that variant has to be selected
    // without any call to select it.
    const shown = await fetchProduct(
      { productId, language: 'en' },
      { isUserAuthenticated: false, isStockManaged: true, hasGameRewards: false },
    );
    const screen = await open(shown);
    expect(screen.result().selection.selectedVariant?.productId).toBe(productId);
  },
);

test('a guest buys without a line', async () => {
  const screen = await open({ isSimSwap: true });
  expect(screen.result()).toMatchObject({ canBuy: true, linesToChoose: [] });
  // Even for a SIM swap no orders are looked up here, as a guest has no line whose orders could be
  // checked.
  expect(await backEnd.getCalls('/order')).toEqual([]);
});

test('who has no line yet buys a new one or a device, whatever flags are on', async () => {
  const screen = await renderHook(
    (changes: Partial<ProductData>) => useProductChoice({ ...product, ...changes }, (key) => key),
    { isBundle: true },
    SessionProvider,
  );
  // Nobody is signed in, so there is no line to fall back on. The bundle passes because it goes
  // without one, while the same product without isBundle is refused below for its missing line.
  expect(screen.result()).toMatchObject({ canBuy: true, isLineMissing: false });
  await screen.rerender({ isBundle: false });
  expect(screen.result()).toMatchObject({ canBuy: false, isLineMissing: true });
});

const OPEN_ORDER = [{ state: 'OPEN.PROCESSING', relatedEntities: [] }];

test('each line is checked once before it gets another SIM, and again after a failure', async () => {
  await signIn(backEnd, NOURA);
  // The fault lasts for one call: the first check fails with it, and the repeated check gets the
  // sandbox's ordinary answer.
  await backEnd.tell('faults', { path: '/order', status: 500, times: 1 });
  const screen = await open({ isESimSwap: true });
  // Until the check has an answer, buying is held back.
  expect(screen.result()).toMatchObject({ isChecking: true, canBuy: false });
  await screen.until(({ isChecking }) => !isChecking);
  expect(screen.result().swapCheck.errorMessage).toBe('simSwap.validations.error');

  await act(async () => screen.result().swapCheck.checkAgain?.());
  await screen.until(({ canBuy }) => canBuy);
  expect(screen.result().swapCheck.errorMessage).toBe('');

  await backEnd.tell('faults', { path: '/order', status: 200, body: OPEN_ORDER });
  await act(async () => screen.result().selectLine(FAISAL));
  await screen.until(({ isChecking }) => !isChecking);
  expect(screen.result()).toMatchObject({
    canBuy: false,
    swapCheck: { errorMessage: 'simSwap.validations.pendingOrders' },
  });

  // The count is taken before going back to NOURA and must not grow. That line passed its check
  // earlier and the result is kept, so it can buy at once, without a wait, although orders were
  // since set to be reported as open.
  const checks = (await backEnd.getCalls('/order')).length;
  await act(async () => screen.result().selectLine(NOURA));
  expect(screen.result().canBuy).toBe(true);
  expect(await backEnd.getCalls('/order')).toHaveLength(checks);
});
