/*
 * These tests follow a gift from the product to its cart, against a sandbox server and with a
 * signed-in giver. A test chooses a recipient, submits, and then reads the last cart call to see
 * what was sent. They also hold the rules around it: a new cart for each gift, a bundle with its
 * parts, and no call at all when something needed is missing.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { signIn, signOut } from '../foundation/testing/signIn';
import { BasketProductType } from '../foundation/values/basket';
import { ProvisioningTypeEnum } from '../foundation/values/catalogue';
import type { BasketAddProductInput } from './basketAddProduct';
import { useShopGiftableProductLogic } from './useShopGiftableProductLogic';

const backEnd = startBackEnd(startSandbox);
const CARTS = 'shopping-carts';
const [NOURA, MAJED, KHALID] = ['966500000001', '966500000005', '966500000009'];

/**
 * Has the provisioning info that a gift can't do without; the tests below take it away or add a
 * parent to it.
 */
const present: BasketAddProductInput = {
  productId: 'SRV1110002005',
  type: BasketProductType.PRODUCT,
  productContent: { renditions: [], title: 'Student 20' },
  productPriceType: 'MONTHLY',
  productProvisioningInfo: { provisioningType: ProvisioningTypeEnum.SUBSCRIPTION, value: '' },
};

/**
 * Signs in before rendering, because the giver's number in the cart comes from the session.
 */
async function open(product?: BasketAddProductInput) {
  await signIn(backEnd, NOURA);
  return renderHook(
    useShopGiftableProductLogic,
    { product, language: 'en', translator: (key: string) => key },
    ShopProviders,
  );
}
afterEach(() => act(async () => signOut()));

test('each gift has a cart of its own, with its words, its colours and its recipient', async () => {
  const { result } = await open(present);
  expect(result().selectedPackageOptions).toEqual({ message: '', packageId: '3', ribbonId: '2' });
  // Three changes in one batch. Each builds on the options left by the one before, so none of them
  // is lost.
  await act(async () => {
    result().updatePackageOptions('message', 'Well done');
    result().updatePackageOptions('package', '1');
    result().updatePackageOptions('ribbon', '6');
  });
  const onDone = jest.fn();
  // Choosing and submitting are separate `act` calls: `onSubmit` uses the contact of the render it
  // came from, so it has to be read again after the choice.
  const give = async (msisdn: string) => {
    await act(() => result().onSelectContact({ msisdn }));
    await act(() => result().onSubmit(onDone));
    return (await backEnd.getCalls(CARTS)).at(-1);
  };
  expect(await give(MAJED)).toMatchObject({
    method: 'POST',
    body: {
      type: 'gift',
      target: [{ id: MAJED }],
      cartItem: [
        {
          product: {
            relatedEntity: [{ id: MAJED }],
            productCharacteristic: [
              { name: 'setGiftShop', value: 'true' },
              { value: 'Well done' },
              { value: '1' },
              { value: '6' },
              { value: NOURA },
            ],
          },
        },
      ],
    },
  });
  // Puts back the package and the ribbon, and leaves the message as it was written.
  await act(async () => result().onDefaultPackageSelected());
  expect(result().selectedPackageOptions.message).toBe('Well done');

  // Again a POST, although a gift cart exists already: the old one is dropped first, since a
  // changed cart would keep the first recipient. This recipient has an account too, and the cart
  // names it as a second target.
  expect(await give(KHALID)).toMatchObject({
    method: 'POST',
    body: { target: [{ id: KHALID }, { id: 'ACC-1009' }] },
  });
  // `onDone` gets the same basket that the hook now holds as `giftBasket`.
  expect(onDone).toHaveBeenLastCalledWith(
    expect.objectContaining({ basket: expect.objectContaining({ id: result().giftBasket.id }) }),
  );
  // Works as long as there is a gift basket. After the reset there is none to change, and the same
  // call rejects.
  await act(() => result().updateGiftPaymentMethod('CC'));
  await act(async () => result().handleResetGiftBasket());
  await expect(result().updateGiftPaymentMethod('CC')).rejects.toThrow();
});

test('a bundle is given with all its parts', async () => {
  // The product given is the kind of SIM and its parent is the bundle. The test names the plan
  // nowhere in its input, yet it has to be in the cart.
  const [newLine, plan, eSim] = ['SRV1110010010', 'SRV1110002007', 'BND1000003'];
  const { result } = await open({
    ...present,
    type: BasketProductType.BUNDLE,
    productId: eSim,
    productParentId: newLine,
  });
  await act(() => result().onSelectContact({ msisdn: MAJED }));
  await act(() => result().onSubmit());
  expect((await backEnd.getCalls(CARTS)).at(-1)?.body).toMatchObject({
    cartItem: [
      {
        product: { id: newLine, isBundle: true },
        cartItem: [{ product: { id: plan } }, { product: { id: eSim } }],
      },
    ],
  });
});

// A missing product is an error from the first render. Missing provisioning info shows up when the
// gift is submitted, as the cart can't be built without it.
test.each([
  ['no product', undefined],
  ['a product that is for nobody knows whom', { ...present, productProvisioningInfo: undefined }],
])('%s is no gift', async (_what, product) => {
  const { result } = await open(product);
  expect(result().hasError).toBe(product === undefined);
  const onDone = jest.fn();
  await act(() => result().onSubmit(onDone));
  expect(result().hasError).toBe(true);
  expect(onDone).not.toHaveBeenCalled();
  // Both cases stop before the server is asked, so no half-made cart is left there.
  expect(await backEnd.getCalls(CARTS)).toEqual([]);
});
