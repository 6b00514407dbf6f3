/*
 * Checks the stored addresses of a signed-in customer and their changes against a sandbox back
 * end. open signs in, draws the hook and waits for the first load; listed then gives the titles in
 * short form. The tests compare that list after a change, a lost answer, a failure and a switch to
 * another line, and count requests to see that no extra load was needed.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { signIn, signOut } from '../foundation/testing/signIn';
import { selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { useProfileAddresses } from './useProfileAddresses';

const backEnd = startBackEnd(startSandbox);
// The tests share one session, so a customer left signed in would still be there in the next test.
afterEach(signOut);

const NEW = {
  title: 'Gym',
  street: '1 Station Road',
  city: 'Riyadh',
  district: 'Al Olaya',
  postalCode: '12211',
  country: 'Saudi Arabia',
  lat: 24.6511,
  lng: 46.7411,
  locationId: 'LOC-RUH',
  cityCode: 'RUH',
  preferred: true,
};

async function open() {
  await signIn(backEnd, '966500000001');
  const { result } = await renderHook(useProfileAddresses, { language: 'en' }, ShopProviders);
  await act(backEnd.settle);
  // A star marks the preferred address: ['Home', 'Office*'] means that Office is the preferred
  // one. National addresses are not in this list.
  const listed = () =>
    result().addresses?.map(({ title, default: preferred }) => title + (preferred ? '*' : ''));
  return { result, listed };
}

test('lists what the customer has stored, apart from the national address', async () => {
  const { result, listed } = await open();
  expect(listed()).toEqual(['Home', 'Office*']);
  expect(result().nationalAddresses).toMatchObject([{ isEditable: false }]);
  expect(result().addresses?.[0]).toMatchObject({
    text: '2841 King Fahd Road Riyadh 12211',
    district: 'Al Olaya',
    latitude: '24.7117',
  });
  expect(result().cities?.[0]).toMatchObject({ name: 'Riyadh', hasAvailableStock: true });
});

test('changes show without another load, and only one address is preferred', async () => {
  const { result, listed } = await open();
  // Counts loads and changes alike, as both go to paths with '/address' in them. The difference at
  // the end shows what the changes have cost.
  const loads = (await backEnd.getCalls('/address')).length;
  const onSuccess = jest.fn();
  await act(() => result().handleCreateAddress(NEW, onSuccess));
  // The new address comes first and, being preferred, takes the star from Office.
  expect(listed()).toEqual(['Gym*', 'Home', 'Office']);

  // Gym now stands at 0, so Home has moved to 1.
  const home = result().addresses?.[1];
  if (!home) throw new Error('No address');
  await act(() =>
    result().handleEditAddressField(home.id, { ...home, preferred: true }, onSuccess),
  );
  expect(listed()).toEqual(['Gym', 'Home*', 'Office']);
  // Its place on the map was not picked anew.
  expect(result().addresses?.[1]).toEqual({ ...home, default: true });

  await act(() => result().handleDeleteAddress(home.id, onSuccess));
  expect(listed()).toEqual(['Gym', 'Office']);
  expect(onSuccess).toHaveBeenCalledTimes(3);
  // One request for each of the three changes, and none to read the list again.
  expect(await backEnd.getCalls('/address')).toHaveLength(loads + 3);

  // Now the list is read anew, and what the back end stores matches what was worked out on the
  // phone.
  await act(async () => result().handleTryAgain());
  await act(backEnd.settle);
  expect(listed()).toEqual(['Gym', 'Office']);
});

test('an address whose answer was lost is stored once', async () => {
  const { result, listed } = await open();
  // The address is stored although the answer is a 500. Sending it again would make a second Gym,
  // so the creation has to be recognised in the stored list instead.
  await backEnd.tell('faults', {
    path: '/address$',
    method: 'POST',
    status: 500,
    isCarriedOut: true,
  });
  await act(() => result().handleCreateAddress(NEW));
  expect(result().hasError.create).toBe(false);
  expect(listed()).toEqual(['Gym*', 'Home', 'Office']);
});

test('a failure leaves the list as it was, until it is tried again', async () => {
  const { result, listed } = await open();
  // Two failures, because a change that fails may be followed by a look at the stored list, which
  // asks a path that matches as well.
  await backEnd.tell('faults', { path: '/address', status: 500, times: 2 });
  const onError = jest.fn();
  const id = result().addresses?.[0]?.id ?? '';
  await act(() => result().handleDeleteAddress(id, undefined, onError));
  expect(onError).toHaveBeenCalledTimes(1);
  expect(result().hasError).toMatchObject({ delete: true, edit: false });
  // Clears the mark of the failure only; the list still holds both addresses.
  await act(async () => result().handleResetError());
  expect(result().hasError.delete).toBe(false);
  expect(listed()).toEqual(['Home', 'Office*']);
  await act(() => result().handleDeleteAddress(id));
  expect(listed()).toEqual(['Office*']);
});

test('the addresses of one line never show under another', async () => {
  const { result } = await open();
  // Holds the creation back long enough for the line to change while it is under way.
  await backEnd.tell('faults', { path: '/address$', delay: 100, times: 1 });
  const { handleCreateAddress } = result();
  await act(async () => {
    const created = handleCreateAddress(NEW);
    // Switched before the creation is awaited. Its answer belongs to the first customer, so Gym
    // must not turn up beside Parents.
    selectAccountOrSubscription('SUB-0002');
    await created;
  });
  await act(backEnd.settle);
  expect(result().addresses?.map(({ title }) => title)).toEqual(['Parents']);
});
