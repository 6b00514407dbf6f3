/*
 * Runs the product page's hook together with the variants hook against a sandbox back end, and
 * checks what the two give a page. The product that the first hook returns is the input of the
 * second, and the variant selected there goes back into the product's button actions. A press then
 * ends in a shopping cart call and in one of two mocked callbacks, so the tests look at both ends:
 * what was sent and what was told.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { useShopProductDetailsLogic } from './useShopProductDetailsLogic';
import { useShopVariantsQuery } from './useShopVariantsQuery';
import { isVariantSoldOut } from './variants';

const backEnd = startBackEnd(startSandbox);
const PHONE = 'SRV1110210000';
const WATCH = 'SRV1110215000';
const LITE = 'SRV1110211000';

/**
 * Shared by the tests of this file and cleared before each one, so that call counts such as the 1
 * and 2 further down start from zero.
 */
const onBuyNowSelection = jest.fn();
const onAddToCartSelection = jest.fn();
beforeEach(() => jest.clearAllMocks());

/**
 * The product id is the prop of the rendered hook, so a test can move on to another product with
 * rerender while the hook keeps its state.
 */
const open = (productId: string) =>
  renderHook(
    (shownId: string) => {
      const details = useShopProductDetailsLogic({
        productId: shownId,
        language: 'en',
        translator: (key) => key,
        campaignParams: { campaignId: 'C', campaignSegment: 'gold' },
        onBuyNowSelection,
        onAddToCartSelection,
      });
      return { ...details, variants: useShopVariantsQuery(details.product) };
    },
    productId,
    ShopProviders,
  );

test('a phone is bought in the colour and size that were chosen, for its campaign', async () => {
  const screen = await open(PHONE);
  await screen.until(({ product, categories }) => Boolean(product && categories.length));
  expect(screen.result().variants).toMatchObject({
    selectedVariant: { productId: 'SRV1110210010', price: '2499' },
    variantAssets: [{ renditions: [{ path: expect.stringContaining('phone-midnight') }] }],
  });

  // Nothing was chosen before this, so the midnight variant at 2499 was the default. The result
  // has to be read again afterwards, as the earlier one belongs to the render before the choice.
  await act(async () => screen.result().variants.onVariantChange('SRV1110210021'));
  const { selectedVariant, variantAssets } = screen.result().variants;
  expect(variantAssets[0]?.renditions?.[0]?.path).toContain('phone-coral');
  await act(async () =>
    screen.result().product?.uiActions?.detailsPage[0]?.onPress({ selectedVariant }),
  );
  await act(backEnd.settle);
  await act(backEnd.settle);
  expect(onBuyNowSelection).toHaveBeenCalledWith(
    expect.objectContaining({ basketId: expect.any(String) }),
  );
  const [created] = await backEnd.getCalls('shopping-carts');
  // The phone is the outer item and the chosen variant the one nested in it. The campaign comes
  // from campaignParams, with campaignId sent as id and campaignSegment as segment.
  expect(created?.body).toMatchObject({
    type: 'buynow',
    campaign: { id: 'C', segment: 'gold' },
    cartItem: [{ product: { id: PHONE }, cartItem: [{ product: { id: 'SRV1110210021' } }] }],
  });
});

test('one colour of a phone opens the phone in that colour, with the others to choose from', async () => {
  const screen = await open('SRV1110210021');
  await screen.until(({ product }) => Boolean(product));
  const { product, variants } = screen.result();
  expect(product?.id).toBe(PHONE);
  expect(product?.variants.map(({ label }) => label)).toEqual(['Midnight', 'Coral', 'Sand']);
  // The price tells that the opened variant is selected: the default one of this phone costs 2499,
  // this one 2899.
  expect(variants.selectedVariant).toMatchObject({ productId: 'SRV1110210021', price: '2899' });
});

test('two presses add one to the basket, the next one another', async () => {
  const screen = await open(WATCH);
  await screen.until(({ isLoading }) => !isLoading);
  const { product, variants } = screen.result();
  const press = () =>
    product?.uiActions?.modal[1]?.onPress({ selectedVariant: variants.selectedVariant });
  const countAdded = async () => (await backEnd.getCalls('shopping-carts')).length;
  // Both presses start before either has ended, and they share one call and one callback. The
  // third press starts after that has ended, so it counts again and both numbers go from 1 to 2.
  await act(() => Promise.all([press(), press()]));
  expect([onAddToCartSelection.mock.calls.length, await countAdded()]).toEqual([1, 1]);
  await act(async () => press());
  expect([onAddToCartSelection.mock.calls.length, await countAdded()]).toEqual([2, 2]);
});

test('what is bought leads to its checkout also when the sheet was closed meanwhile', async () => {
  const screen = await open(WATCH);
  await screen.until(({ isLoading }) => !isLoading);
  const { product, variants } = screen.result();
  // Not awaited yet: the hook has to be unmounted while the purchase is still under way, and the
  // callback must be called all the same.
  const bought = product?.uiActions?.modal[0]?.onPress({
    selectedVariant: variants.selectedVariant,
  });
  await screen.unmount();
  await bought;
  expect(onBuyNowSelection).toHaveBeenCalledWith(
    expect.objectContaining({ basketId: expect.any(String) }),
  );
});

test('another product takes the place of the first, also when that comes late or not at all', async () => {
  // Holds back the phone's first answer, so that the watch is asked for while the phone is still
  // due. The name is checked after settling, when a late phone could have replaced the watch.
  await backEnd.tell('faults', { path: PHONE, delay: 150, times: 1 });
  const screen = await open(PHONE);
  await screen.rerender(WATCH);
  await screen.until(({ product }) => product !== undefined);
  await act(backEnd.settle);
  expect(screen.result().product?.name).toBe('Wahj Watch');

  // Fails once, so the load for the new id ends in an error and the reload after it succeeds. In
  // between the product is undefined: the watch must not stay on show under another product's id.
  await backEnd.tell('faults', { path: 'offers/', status: 500, times: 1 });
  await screen.rerender('SRV1110213000');
  await screen.until(({ hasError }) => hasError);
  expect(screen.result().product).toBeUndefined();
  await act(async () => screen.result().reload());
  await screen.until(({ product }) => product?.name === 'Lawh 11');
  expect(screen.result().hasError).toBe(false);
});

test('of the variants, only what is left nowhere is sold out', async () => {
  const screen = await open(LITE);
  await screen.until(({ isLoading }) => !isLoading);
  const { variants = [], hasAvailableStock } = screen.result().product ?? {};
  expect(hasAvailableStock).toBe(true);
  // Gives a row for each colour, its label followed by one flag for each size. Sky has one size
  // sold out and one left, which leaves hasAvailableStock true.
  expect(
    variants.map(({ label, variants: sizes = [] }) => [label, ...sizes.map(isVariantSoldOut)]),
  ).toEqual([
    ['Mint', false, false],
    ['Sky', false, true],
    ['Midnight', false, false],
  ]);
});
