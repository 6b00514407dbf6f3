/*
 * Checks two ways of getting recommendations: on render for a product that is looked at, and on
 * demand after something was added to the cart. Each has its own status and list, and the tests
 * make sure that the finish callback tells whether the second way found anything.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { mapCatalogProductsToInAppProducts } from './inAppProducts';
import { useRecommendedProductsLogic } from './useRecommendedProductsLogic';

const backEnd = startBackEnd(startSandbox);
const BUDS = 'SRV1110216000';

const onFinishCallback = jest.fn();
// The callback is shared by the tests, and the cases below compare its whole list of calls, so
// earlier ones have to be gone.
beforeEach(() => jest.clearAllMocks());

const open = (productOfferId?: string) =>
  renderHook(
    () =>
      useRecommendedProductsLogic({
        language: 'en',
        translator: (key) => key,
        productOfferId,
        shouldFetchOnRender: true,
        onAddToCartSelection: () => {},
        onFinishCallback,
      }),
    undefined,
    ShopProviders,
  );

test('a product is shown with what goes with it', async () => {
  const screen = await open(BUDS);
  await screen.until(({ detailsFetchStatus }) => detailsFetchStatus === 'success');
  const { detailsRecommendedProducts, fetchStatus } = screen.result();
  // Nothing was added yet, so the request for that case is untouched while the one for the product
  // has succeeded.
  expect(fetchStatus).toBe('waiting');
  const buy = jest.fn();
  const shown = mapCatalogProductsToInAppProducts(detailsRecommendedProducts, buy);
  expect(shown.map(({ title }) => title)).toEqual(['Music for a month', 'Games card']);
  shown[0]?.buyAction();
  // The action passes on the id and the catalogue product itself, not the mapped item.
  expect(buy).toHaveBeenCalledWith('SRV1110003003', detailsRecommendedProducts[0]);
});

test.each<[string, object | undefined, string, number, boolean]>([
  ['something', undefined, 'success', 3, true],
  ['nothing', { path: 'recommendations', body: [] }, 'success', 0, false],
  ['only a failure', { path: 'product-catalog', status: 500 }, 'error', 0, false],
])('after an add there is %s to recommend', async (_what, fault, status, count, hasProducts) => {
  if (fault) await backEnd.tell('faults', fault);
  const screen = await open();
  await act(() => screen.result().fetchRecommendedProducts('CART-1'));
  expect(screen.result().fetchStatus).toBe(status);
  expect(screen.result().recommendedProducts).toHaveLength(count);
  // With [[true]] the callback ran exactly once with one argument. A failure finishes too and
  // reports false, just like an empty answer.
  expect(onFinishCallback.mock.calls).toEqual([[hasProducts]]);
});
