import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { emptyBasket } from '../foundation/holders/clientBasket';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { emptyUserSession } from '../foundation/session/userSession';
import { buildMonthlyBundleCart } from './planCarts';
import { useVirtualBasket } from './useVirtualBasket';

const backEnd = startBackEnd(startSandbox);
const MIX = 'SRV1110002001';

/** A plan with so much data. */
const mix = (stepId: string): ServerShoppingCart => ({
  ...buildMonthlyBundleCart(
    {
      productId: MIX,
      bundleCartItems: [
        {
          action: 'add',
          product: { id: stepId, '@type': 'product' },
          cartItemRelationship: [{ relationshipType: 'addons' }],
        },
      ],
    },
    emptyUserSession,
  ),
});

test('the server prices one choice after the other in one cart, until the basket is reset', async () => {
  const { result } = await renderHook(useVirtualBasket, { language: 'en' });
  const choose = async (stepId: string) => {
    const created: unknown[] = [];
    await act(() =>
      result().addNewProductToBasket(mix(stepId), (...told) => void created.push(told)),
    );
    const { id, pricing, validationResult } = result().virtualBasket;
    expect(created).toEqual([
      [id, validationResult, expect.objectContaining({ basket: { ...result().virtualBasket } })],
    ]);
    return { id, price: pricing.taxIncludedAmount.value };
  };
  const small = await choose('SRV1110004001');
  const big = await choose('SRV1110004004');
  expect(big.id).toBe(small.id);
  expect(big.price).toBe(207);
  expect(result().getProductsAdded([MIX, 'another'])).toEqual([
    { id: MIX, cartItems: [{ id: 'SRV1110004004', relationshipType: 'addons' }] },
  ]);

  await act(async () => result().resetVirtualBasket());
  expect(result().virtualBasket).toEqual(emptyBasket);
  expect(result().getProductsAdded([MIX])).toEqual([]);
  expect((await choose('SRV1110004001')).id).not.toBe(big.id);
});

test('a basket without a cart can not be paid, nor take a coupon or a refund', async () => {
  const { result } = await renderHook(useVirtualBasket, { language: 'en' });
  const { updateBasketPaymentMethod, updateBasketWithPromoCode, updateBasketRefundMethod } =
    result();
  await expect(updateBasketPaymentMethod('CC')).rejects.toThrow('An unexpected error');
  await expect(updateBasketWithPromoCode([])).rejects.toThrow('An unexpected error');
  await expect(updateBasketRefundMethod(true, false, '')).rejects.toThrow('An unexpected error');
  expect(await result().addNewProductToBasket()).toBeUndefined();
  expect(await backEnd.getCalls()).toEqual([]);
});
