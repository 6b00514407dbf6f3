/*
 * Runs the call control hook against a sandbox back end, from the lists a line has to the basket
 * that is sent. A shared helper mounts the hook and returns small tools that press something, list
 * the shown ids and read the last basket. The tests follow one state through several presses, so
 * their order matters: a list is switched on by answering questions, edited, and only then
 * submitted.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import {
  ServiceManagementActionEnum,
  ServiceManagementTabEnum,
} from '../foundation/values/lineServices';
import type { ServiceManagementData } from './serviceLists';
import { useServiceManagement } from './useServiceManagement';

const backEnd = startBackEnd(startSandbox);
beforeEach(() => signIn(backEnd, '966500000021'));
afterEach(signOut);

const { BLACKLIST, WHITELIST } = ServiceManagementTabEnum;
const ALLOWED: ServiceManagementData = {
  id: WHITELIST,
  initialListType: 'white',
  // Nobody knows the last one.
  countries: ['EG', 'AE', 'ZZ'],
  numbers: ['201001234567'],
  offerInstanceId: 'INS-0021',
};

async function openLists(initialData: ServiceManagementData) {
  const onBasketCreateCallback = jest.fn();
  const { result, until } = await renderHook(
    useServiceManagement,
    { language: 'en', initialData, onBasketCreateCallback },
    SessionProvider,
  );
  // A failed load of the countries ends the wait as well, otherwise the test of the failure would
  // never get past this line.
  await until(({ countryList, hasError }) => countryList.length > 0 || hasError);
  return {
    result,
    until,
    onBasketCreateCallback,
    // The result is read at the moment of the press, so the action gets the callbacks of the
    // latest render. Two edits made with the callbacks of one render would both start from the
    // same list.
    press: (action: (shown: ReturnType<typeof result>) => unknown) =>
      act(async () => void (await action(result()))),
    ids: () => result().listOfServiceControlledNumbers.items.map(({ id }) => id),
    /** The characteristics of the list that was sent last. */
    sent: async () => {
      // Several baskets may have been sent by now; the last one counts.
      const { body } = (await backEnd.getCalls('shopping-carts')).at(-1) ?? {};
      const { cartItem } = body as {
        cartItem: { product: { productCharacteristic: { name: string; value: string }[] } }[];
      };
      const { productCharacteristic = [] } = cartItem[0]?.product ?? {};
      return Object.fromEntries(productCharacteristic.map(({ name, value }) => [name, value]));
    },
  };
}

test('a changed list is sent whole, with what can not be shown of it', async () => {
  const { result, press, ids, sent, onBasketCreateCallback } = await openLists(ALLOWED);
  expect(ids()).toEqual(['EG', 'AE', '201001234567']);
  expect(result()).toMatchObject({
    selectedTab: WHITELIST,
    isEnabled: true,
    isSubmitEnabled: false,
  });

  // A number that is on the list already is reported with true and not added a second time.
  await press(({ onAddNumber }) => expect(onAddNumber('201001234567')).toBe(true));
  await press(({ onAddNumber }) => expect(onAddNumber('966500000022')).toBe(false));
  await press(({ onRemoveItem }) => onRemoveItem('EG'));
  // Both calls come from the same render, where nothing is loading yet, so the check in the hook
  // stops neither. That a single basket is made rests on the basket hook below it.
  await press(({ onSubmitServiceList: submit }) => Promise.all([submit(), submit()]));
  expect(await backEnd.getCalls('shopping-carts')).toHaveLength(1);
  // EG was removed. ZZ was never shown, but is added again behind the shown entries, which gives
  // "AE,ZZ".
  expect(await sent()).toEqual({
    ListType: 'white',
    LastListType: 'white',
    CountryList: 'AE,ZZ',
    PhoneNumberList: '201001234567,966500000022',
    offerInstanceId: 'INS-0021',
  });
  expect(onBasketCreateCallback).toHaveBeenCalledWith(expect.anything(), 'control', 'modify');
});

test('the other list goes on after two questions, and is empty', async () => {
  const { result, press, ids, sent } = await openLists(ALLOWED);
  const ask = () =>
    press(({ onPressAction }) => onPressAction(ServiceManagementActionEnum.ENABLE_BLACKLIST));
  const answer = (position: number) =>
    press(({ confirmationModal }) => confirmationModal.content?.actions[position]?.onPress());

  await press(({ onChangeTab }) => onChangeTab(BLACKLIST));
  await ask();
  // Position 1 goes on from the first question to the second, and position 0 gives up there, so
  // the list stays off.
  await answer(1);
  await answer(0);
  expect(result()).toMatchObject({ isEnabled: false, confirmationModal: { isOpen: false } });

  await ask();
  // Giving up dropped the question altogether, so asking again starts from the first one.
  expect(result().confirmationModal.iteration).toBe(0);
  await answer(1);
  await answer(1);
  expect(result()).toMatchObject({ isEnabled: true, isManagingList: true });
  expect(ids()).toEqual([]);
  await press(({ onSubmitServiceList }) => onSubmitServiceList());
  // The last type stays "white", because it comes from the data the line was loaded with and not
  // from the switch made on the screen.
  expect(await sent()).toMatchObject({ ListType: 'black', LastListType: 'white', CountryList: '' });

  await press(({ onChangeTab }) => onChangeTab(WHITELIST));
  expect(result().isEnabled).toBe(false);
  // EG, AE and the number are back. ZZ is on this list too but can not be shown.
  expect(ids()).toHaveLength(3);
});

test('the first list of a line needs one answer, and holds twenty entries', async () => {
  // Without an id no list is switched on yet, so there is no other one to ask about and the first
  // question is also the last.
  const { result, press } = await openLists({ countries: [], numbers: [] });
  await press(({ onPressAction }) => onPressAction(ServiceManagementActionEnum.ENABLE_BLACKLIST));
  await press(({ confirmationModal }) => confirmationModal.content?.actions[1]?.onPress());
  expect(result().isManagingList).toBe(true);
  // The numbers run from 966500000101 to 966500000120. They must differ, since a repeated one
  // would not lengthen the list.
  for (let count = 1; count <= 20; count += 1) {
    expect(result().hasReachedLimitItems).toBe(false);
    await press(({ onAddNumber }) => onAddNumber(String(966500000100 + count)));
  }
  expect(result().hasReachedLimitItems).toBe(true);
});

test('what failed can be tried again', async () => {
  await backEnd.tell('faults', { path: 'content/countries', status: 500, times: 1 });
  const { result, press, until } = await openLists(ALLOWED);
  expect(result().mainActions).toEqual([]);
  // No basket has failed, so clearing the error loads the countries again.
  await press(({ clearError }) => clearError());
  await until(({ isEnabled }) => isEnabled);
  expect(result().hasError).toBe(false);
});
