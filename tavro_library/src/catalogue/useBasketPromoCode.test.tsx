/*
 * Checks the promo code hook against a sandbox back end, with the real basket provider and basket
 * operations around it. Each test that needs a hook calls `open`, which renders it and adds one
 * product, then types and submits codes through `enter`. What the hook returns and what the basket
 * holds are compared after each step, so the steps within a test build on one another.
 * `getCouponType` is tested on its own, without rendering.
 */
import { act, type ReactNode, useContext } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { useShopBasket } from './useShopBasket';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { BasketProvider, ShopBasketContext } from '../foundation/holders/shopBasket';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { BasketProductType } from '../foundation/values/basket';
import { getCouponType, useBasketPromoCode } from './useBasketPromoCode';

const backEnd = startBackEnd(startSandbox);

// A referral code is a capital M and exactly five letters or digits. MTAV01 has TAV01 after the M;
// MTAV1 has four characters there, MTAV012 has six, and MTA-01 has a hyphen.
test.each([
  ['MTAV01', true, 'referral'],
  ['MTAV01', false, 'promo'],
  ['mTAV01', true, 'promo'],
  ['MTAV1', true, 'promo'],
  ['MTAV012', true, 'promo'],
  ['MTA-01', true, 'promo'],
  ['', true, undefined],
])('the code "%s" with referrals allowed: %s, is of the kind %s', (code, isAllowed, type) => {
  expect(getCouponType(code, isAllowed)).toBe(type);
});

async function open({ productType = 'devices', enableHideMgmFunctions = false } = {}) {
  // Built once, outside the wrapper, so the context value stays the same object from render to
  // render.
  const flags = { ...DEFAULT_FEATURE_TOGGLES_CONTEXT, enableHideMgmFunctions };
  const screen = await renderHook(
    () => {
      const { basket } = useContext(ShopBasketContext);
      const shop = useShopBasket('en');
      return { shop, basket, ...useBasketPromoCode({ ...shop, basket }) };
    },
    undefined,
    ({ children }: { children: ReactNode }) => (
      <FeatureTogglesContext value={flags}>
        <BasketProvider>{children}</BasketProvider>
      </FeatureTogglesContext>
    ),
  );
  await act(() =>
    screen.result().shop.addNewProductToBasket({
      productId: 'SRV1110002005',
      type: BasketProductType.PRODUCT,
      productPriceType: 'MONTHLY',
      productType,
      productContent: { renditions: [] },
    }),
  );
  const enter = async (code: string) => {
    // Typing and submitting need an `act` each: `handleSubmitCode` reads the code of its own
    // render, so `screen.result()` is asked again once the typed code is in.
    await act(async () => screen.result().handleChangeCouponCode(code));
    await act(() => screen.result().handleSubmitCode());
    const { couponCode, status, isCodeValid, basketCouponPromo } = screen.result();
    return [couponCode, status, isCodeValid, basketCouponPromo?.code];
  };
  const getCodes = () => screen.result().basket.coupon?.coupons.map(({ code }) => code);
  return { ...screen, enter, getCodes };
}

test('a code replaces the one of its kind, and one that is refused stays to be corrected', async () => {
  const { result, enter, getCodes } = await open();
  expect(await enter(' WELCOME10 ')).toEqual(['', 'success', true, 'WELCOME10']);
  expect(await enter('MTAV01')).toEqual(['', 'success', true, 'WELCOME10']);
  // SUMMER25 takes the place of WELCOME10, as both are promo codes, while the referral code stays.
  // The status is success because the server answered; the `errorCode` in the answer is what makes
  // the code invalid.
  expect(await enter('SUMMER25')).toEqual(['SUMMER25', 'success', false, undefined]);
  expect(getCodes()).toEqual(['MTAV01', 'SUMMER25']);
  expect(result().basket.coupon?.errorCode).toBe('SCM-017');

  // An answered code isn't sent again until the field changes, so the number of calls stays as it
  // was.
  const { length: calls } = await backEnd.getCalls('shopping-carts');
  await act(() => result().handleSubmitCode());
  expect(await backEnd.getCalls('shopping-carts')).toHaveLength(calls);
  await act(() => result().removeCouponCode('SUMMER25'));
  expect([getCodes(), result().couponCode]).toEqual([['MTAV01'], '']);
  // The fault is used up by one request: the first removal fails and keeps the coupon, the second
  // gets through.
  await backEnd.tell('faults', { path: 'shopping-carts', status: 500, times: 1 });
  await act(() => result().removeCouponCode('MTAV01'));
  expect([getCodes(), result().hasRemovalFailed]).toEqual([['MTAV01'], true]);
  await act(() => result().removeCouponCode('MTAV01'));
  expect([result().basket.coupon, result().hasRemovalFailed]).toEqual([undefined, false]);
  await expect(result().removeCouponCode('MTAV01')).rejects.toThrow('Error submitting coupon!!!');
});

test('nothing is sent for an empty field, and a failure leaves the code in it', async () => {
  const { result, enter } = await open();
  const countCalls = async () => (await backEnd.getCalls('shopping-carts')).length;
  const calls = await countCalls();
  // Two blanks are trimmed to an empty code, which has no kind, so the submit ends in an error
  // before any request.
  expect(await enter('  ')).toEqual(['  ', 'error', false, undefined]);
  expect(await countCalls()).toBe(calls);

  await backEnd.tell('faults', { path: 'shopping-carts', status: 500, times: 1 });
  expect(await enter('WELCOME10')).toEqual(['WELCOME10', 'error', false, undefined]);
  await act(async () => result().handleChangeCouponCode('WELCOME1'));
  expect(result().status).toBe('waiting');
});

// An add-on in the basket or the flag is enough to drop referrals from the placeholder.
test.each([
  [{}, 'promoOrReferralCode'],
  [{ productType: 'addons' }, 'promoCode'],
  [{ enableHideMgmFunctions: true }, 'promoCode'],
])('the field for %j asks for a %s', async (given, text) => {
  const { result } = await open(given);
  expect(result().promoCodeInputPlaceholder).toBe(`checkout.steps.payment.${text}`);
});
