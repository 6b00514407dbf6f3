/*
 * Runs the virtual basket hook against a sandbox back end and follows one cart through its life:
 * made by the first product, priced anew with each further choice, dropped by a reset. The larger
 * part deletes the cart on the server while the hook still holds its id, and checks that the next
 * request leads to a new cart with the same contents. Carts of several kinds are built for this,
 * since each has details of its own that must survive.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { deleteShoppingCart } from '../foundation/calls/shoppingCart';
import { emptyBasket } from '../foundation/holders/clientBasket';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { getSession } from '../foundation/session/sessionStore';
import { emptyUserSession } from '../foundation/session/userSession';
import { signIn, signOut } from '../foundation/testing/signIn';
import { BasketProductType } from '../foundation/values/basket';
import { PricingModelEnum } from '../foundation/values/internal/offers';
import { buildAddProductCart, buildSingleProductCartItem } from './addProductCart';
import { buildCartContext } from './basketRequests';
import { describeContents } from './cartItemContents';
import { buildMonthlyBundleCart } from './planCarts';
import { buildGiftCart, buildRechargeCart, toChoice } from './specialCarts';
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
    // Collects the arguments of each callback call. Comparing the whole array also proves that the
    // callback was called exactly once for a choice.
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
  // The second choice goes into the same cart and takes the place of the first: the price is that
  // of the plan with the bigger step, and just that step is listed below.
  expect(big.id).toBe(small.id);
  expect(big.price).toBe(207);
  // Ids that aren't in the basket are left out of the answer rather than returned empty.
  expect(result().getProductsAdded([MIX, 'another'])).toEqual([
    { id: MIX, cartItems: [{ id: 'SRV1110004004', relationshipType: 'addons' }] },
  ]);

  await act(async () => result().resetVirtualBasket());
  expect(result().virtualBasket).toEqual(emptyBasket);
  expect(result().getProductsAdded([MIX])).toEqual([]);
  // After a reset even a choice made before gets a cart with a new id.
  expect((await choose('SRV1110004001')).id).not.toBe(big.id);
});

test('a basket without a cart can not be paid, nor take a coupon or a refund', async () => {
  const { result } = await renderHook(useVirtualBasket, { language: 'en' });
  const { updateBasketPaymentMethod, updateBasketWithPromoCode, updateBasketRefundMethod } =
    result();
  // These three need the id of a cart and must reject while there is none, instead of sending a
  // request without one.
  await expect(updateBasketPaymentMethod('CC')).rejects.toThrow('An unexpected error');
  await expect(updateBasketWithPromoCode([])).rejects.toThrow('An unexpected error');
  await expect(updateBasketRefundMethod(true, false, '')).rejects.toThrow('An unexpected error');
  // Called without a cart it resolves to undefined. The empty list of calls after it shows that
  // none of the four attempts reached the back end.
  expect(await result().addNewProductToBasket()).toBeUndefined();
  expect(await backEnd.getCalls()).toEqual([]);
});

describe('a cart that the back end has forgotten begins anew as what it was', () => {
  // The carts below are built from the session, so a user has to be signed in before each test.
  beforeEach(() => signIn(backEnd, '966500000001'));
  afterEach(signOut);

  const friend = { id: 'LINE-9', msisdn: '966500000009', accountId: 'ACC-9' };
  const product = {
    type: BasketProductType.PRODUCT,
    productId: 'SRV1110003201',
    productPriceType: 'ONETIME',
    productContent: { renditions: [] },
  };
  // A change of a running plan: the given step is added and SRV1110004003 is taken away. With
  // SRV1110004004 the nested items are therefore an add and a delete, in that order. Pass a step
  // other than SRV1110004003, or both would be adds. The cartItemId names the item of an existing
  // cart that is to be changed; without it the plan goes in as a new item.
  const planChange = (stepId: string, cartItemId?: string): ServerShoppingCart => ({
    type: 'manage_offer',
    cartItem: [
      {
        ...(cartItemId && { id: cartItemId }),
        action: 'modify',
        product: {
          id: MIX,
          '@type': 'product',
          productCharacteristic: [toChoice('offerInstanceId', 'PRD-1001')],
        },
        itemPrice: [{ priceType: 'MONTHLY' }],
        cartItem: [stepId, 'SRV1110004003'].map((id) => ({
          action: id === stepId ? 'add' : 'delete',
          product: { id, '@type': 'product' },
          cartItemRelationship: [{ relationshipType: 'addons' }],
          itemPrice: [{ priceType: 'MONTHLY' }],
        })),
      },
    ],
  });
  // Functions rather than finished carts, because the table of tests is made before beforeEach has
  // signed anybody in, and getSession would be read too early.
  const kinds: Record<string, () => Promise<ServerShoppingCart> | ServerShoppingCart> = {
    'a gift': () => {
      const wrap = { packageId: 'red', ribbonId: 'gold', message: 'For you' };
      const item = buildSingleProductCartItem(product);
      return buildGiftCart(item, 'SUBSCRIPTION', getSession(), wrap, friend, false, false);
    },
    'a recharge of somebody else': () =>
      buildRechargeCart(
        {
          productLabel: 'Recharge',
          productId: 'SRV1110009020',
          productCharacteristic: [toChoice('rechargeAmount', '35')],
        },
        getSession(),
        friend,
      ),
    'what is paid with points': () =>
      buildAddProductCart(
        { ...product, productPricingModel: PricingModelEnum.LOYALTY },
        getSession(),
      ),
    'a bigger plan': () => planChange('SRV1110004004'),
  };

  const open = async (cart: ServerShoppingCart) => {
    const { result } = await renderHook(useVirtualBasket, { language: 'en' });
    await act(() => result().addNewProductToBasket(cart));
    const basketId = result().virtualBasket.id;
    // Deletes the cart directly on the server, past the hook, which goes on holding the old id.
    const lose = () => deleteShoppingCart({ basketId, context: buildCartContext(true) });
    return { result, lose, basketId };
  };
  /** What is bought, for whom, and what it costs. */
  const read = ({ type, target, cartItem = [], cartTotalPrice }: ServerShoppingCart = {}) => [
    type,
    target,
    cartTotalPrice,
    cartItem.map((item) => [item.action, item.quantity, item.description, describeContents(item)]),
  ];

  // Each entry is a name and a builder; the name fills the title of the test.
  test.each(Object.entries(kinds))('%s', async (_kind, build) => {
    const { result, lose, basketId } = await open(await build());
    // Has to be read before the loss, as the state of the hook is replaced when the cart is made
    // anew.
    const before = read(result().virtualBasketFromServer);
    await lose();
    // An empty list of coupons changes nothing in what is bought, so it serves as the plain
    // request that meets the missing cart. A new id with equal contents then proves that the cart
    // was rebuilt and not just found again.
    await act(() => result().updateBasketWithPromoCode([]));
    expect(result().virtualBasket.id).not.toBe(basketId);
    expect(read(result().virtualBasketFromServer)).toEqual(before);
  });

  test('a plan whose next step was chosen meanwhile holds that one', async () => {
    const { result, lose } = await open(planChange('SRV1110004004'));
    // The id of the plan's item in the cart about to be lost. The next choice still refers to it,
    // although the new cart can't know it.
    const itemId = result().virtualBasket.basketItems[0]?.cartIds[0];
    await lose();
    await act(() => result().addNewProductToBasket(planChange('SRV1110004002', itemId)));
    const [item, ...others] = result().virtualBasketFromServer?.cartItem ?? [];
    // The plan must be there once: neither the old choice nor the stale item id may leave a second
    // item.
    expect(others).toEqual([]);
    // The array must match in length, so there are exactly two nested items: the step chosen last,
    // SRV1110004002, and one more whose contents are left open. The earlier SRV1110004004 is not
    // the first any more.
    expect(item).toMatchObject({
      action: 'modify',
      cartItem: [{ product: { id: 'SRV1110004002' } }, {}],
    });
  });
});
