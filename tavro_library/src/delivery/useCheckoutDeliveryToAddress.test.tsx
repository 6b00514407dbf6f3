/*
 * Runs the hook against a sandbox back end and reads its state through result(), which is called
 * anew after each step because a render replaces the state. Each test mounts through open(),
 * changes one thing inside act and then checks the map, the chosen city or the requests that went
 * out. Who is signed in before open() decides which stored addresses the hook finds.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { signIn, signOut } from '../foundation/testing/signIn';
import { useCheckoutDeliveryToAddress } from './useCheckoutDeliveryToAddress';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

/**
 * Riyadh has stock and Jeddah has none, so choosing one or the other is enough to turn isValid on
 * or off.
 */
const cities = [
  { id: 'LOC-RUH', name: 'الرياض', code: 'RUH', hasAvailableStock: true },
  { id: 'LOC-JED', name: 'جدة', code: 'JED', hasAvailableStock: false },
];

async function open(basketId?: string) {
  const { result } = await renderHook(
    useCheckoutDeliveryToAddress,
    {
      availableDeliveryCities: cities,
      basketId,
      language: 'ar',
      updateBasket: jest.fn(),
    },
    ShopProviders,
  );
  // The loads that start on mounting have to end before result is handed out, else the tests would
  // read the state from before the addresses came.
  await act(backEnd.settle);
  return result;
}

test('the map opens on the city of the stored address that was picked, in whichever language', async () => {
  await signIn(backEnd, '966500000001');
  const result = await open();
  expect(result().showMap).toBe(false);
  expect(
    result().deliveryAddresses.map(({ characteristic }) => characteristic.description),
  ).toEqual(['Home', 'Office']);
  // The second address lies in Jeddah, so the map opens there, and isValid stays false since that
  // city has no stock.
  await act(async () => result().setSelectedSavedAddress(result().deliveryAddresses[1]));
  expect(result()).toMatchObject({
    showMap: true,
    selectedCity: { id: 'LOC-JED' },
    isValid: false,
    isInSavedTown: true,
  });
  // A street there is another address.
  await act(async () => result().onSelectCity('الرياض'));
  expect(result().isInSavedTown).toBe(false);
  await act(async () => result().setShowMap(false));
  expect(result().showMap).toBe(false);
});

test('a city where something turned out to be sold out is no good choice any more', async () => {
  const result = await open();
  await act(async () => result().onSelectCity('الرياض'));
  expect(result().isValid).toBe(true);
  // The city stays selected; it is its stock that is overruled, which takes isValid from true to
  // false.
  await act(async () => result().keepSoldOut('LOC-RUH'));
  expect(result()).toMatchObject({ isValid: false, selectedCity: { id: 'LOC-RUH' } });
});

test.each([
  ['a guest', undefined],
  ['who has only the national address', '966500000003'],
])('%s starts on the map', async (_case, msisdn) => {
  if (msisdn) await signIn(backEnd, msisdn);
  const result = await open();
  expect(result()).toMatchObject({
    showMap: true,
    deliveryAddresses: [],
    deliveryAddressesStatus: 'success',
    hasError: false,
  });
  // A guest sends no address request. The signed-in customer sends one, and what comes back is
  // filtered out of deliveryAddresses.
  expect(await backEnd.getCalls('/address')).toHaveLength(msisdn ? 1 : 0);
  expect(await backEnd.getCalls('shopping-carts/')).toEqual([]);
});

test('a basket that did not come can be asked for again', async () => {
  const result = await open('CART');
  expect(result().hasError).toBe(true);
  await act(async () => result().retry());
  await act(backEnd.settle);
  // One request comes from mounting and the second from retry.
  expect(await backEnd.getCalls('shopping-carts/CART')).toHaveLength(2);
});
