import { act, useContext } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { ShopBasketContext } from '../foundation/holders/shopBasket';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { BasketProductType } from '../foundation/values/basket';
import { useBasketEditLogic } from './useBasketEditLogic';
import { useShopBasket } from './useShopBasket';

const backEnd = startBackEnd(startSandbox);
const CARTS = 'shopping-carts';

async function open() {
  const [onRefused, onProceed] = [jest.fn(), jest.fn()];
  const screen = await renderHook(
    () => {
      const { basket } = useContext(ShopBasketContext);
      const { addNewProductToBasket } = useShopBasket('en');
      const logic = useBasketEditLogic({ basket, language: 'en', onRefused, onProceed });
      return { basket, addNewProductToBasket, ...logic };
    },
    undefined,
    ShopProviders,
  );
  await act(() =>
    screen.result().addNewProductToBasket({
      productId: 'SRV1110002005',
      type: BasketProductType.PRODUCT,
      productPriceType: 'MONTHLY',
      productContent: { renditions: [] },
    }),
  );
  const change = (quantity: number) =>
    act(async () => {
      const { basket, changeQuantity } = screen.result();
      const [line] = basket.basketItems;
      if (line) changeQuantity(line, quantity);
    });
  const proceed = () => act(() => screen.result().proceed());
  return { ...screen, change, proceed, onRefused, onProceed };
}

test('goes on to the checkout only with what the server has agreed to', async () => {
  const { result, change, proceed, onProceed, onRefused } = await open();
  await change(2);
  expect(result().isChanging).toBe(true);
  await proceed();
  expect([result().isChanging, onProceed.mock.calls.length]).toEqual([false, 1]);

  await backEnd.tell('faults', {
    path: CARTS,
    status: 409,
    body: { errorCode: 'SCM-011' },
    times: 1,
  });
  await change(3);
  await proceed();
  expect(onRefused.mock.calls).toEqual([['SCM-011']]);
  expect([result().basket.totalQuantity, onProceed.mock.calls.length]).toEqual([2, 1]);
  await proceed();
  expect(onProceed).toHaveBeenCalledTimes(2);
});

test('more is offered only of what the basket can add', async () => {
  const { result } = await open();
  await act(() =>
    result().addNewProductToBasket({
      productId: 'SRV1110210010',
      productParentId: 'SRV1110210000',
      type: BasketProductType.BUNDLE,
      productContent: { renditions: [] },
    }),
  );
  const { basket, getMaxQuantity } = result();
  expect(basket.basketItems.map(getMaxQuantity)).toEqual([undefined, 1]);
});

test('a basket that can not be emptied is full again, with a word, unless its cart is gone', async () => {
  const { result, onRefused } = await open();
  await backEnd.tell('faults', { path: CARTS, status: 500, times: 1 });
  await act(async () => result().clear());
  await act(backEnd.settle);
  expect(result().basket.totalQuantity).toBe(1);
  expect(onRefused.mock.calls).toEqual([[undefined]]);
  await backEnd.tell('faults', { path: CARTS, status: 404, times: 1 });
  await act(async () => result().clear());
  await act(backEnd.settle);
  expect(result()).toMatchObject({ canProceed: false, basket: { id: '' } });
});
