/*
 * Exercises the delivery step through its hook, with a sandbox answering the requests and mocks
 * standing for the surrounding checkout and the device. A test usually opens the hook, fills the
 * basket, makes choices through the returned helpers and then looks at two things: the state of
 * the hook and the calls that reached the back end. The back end and the three mocks are shared by
 * the whole file, so what a test changes on them can reach the next one. Faults are told to the
 * back end just before the request they are meant for.
 */
import { setImmediate } from 'node:timers/promises';
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { useShopBasket } from '../catalogue/useShopBasket';
import {
  CheckoutBasketProvider,
  type CheckoutManager,
  CheckoutManagerProvider,
  useCheckoutBasketContext,
} from '../checkout/checkoutContexts';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { updateConfigs } from '../foundation/configuration/configs';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { signIn, signOut } from '../foundation/testing/signIn';
import { BasketProductType } from '../foundation/values/basket';
import { CheckoutJourneyStatus, CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import type { MapPoint } from './addressInfo';
import { DeliveryStepsEnum as Step, useCheckoutDeliveryLogic } from './useCheckoutDeliveryLogic';

const backEnd = startBackEnd(startSandbox);
// Set before each test, because one of them replaces it with a configuration that has no maps.
beforeEach(() =>
  updateConfigs({
    env: 'DEV',
    geolocation: { mapsKey: 'key', mapsEndpoint: `${backEnd.address()}/outside/places` },
  }),
);
afterEach(signOut);

/** Addresses in Riyadh, and in Jeddah (the preferred one). */
const WITH_GOOD_ADDRESSES = '966500000001';
/** One in Tabuk, where nothing is delivered. */
const WITH_A_FAR_ADDRESS = '966500000002';
/** One in Riyadh, stored without its place on the map. */
const WITH_A_VAGUE_ADDRESS = '966500000003';
/**
 * The tests compare these points as numbers in the selection, but as strings in what is stored,
 * since addresses keep their position as text.
 */
const [RIYADH, JEDDAH, TABUK] = [
  { lat: 24.7117, lng: 46.6744 },
  { lat: 21.5222, lng: 39.1772 },
  { lat: 28.3835, lng: 36.5662 },
];
const PHONE = {
  productId: 'SRV1110210020',
  type: BasketProductType.PRODUCT,
  productPriceType: 'ONETIME',
  productType: 'devices',
  productContent: { title: 'A phone', smallDescription: '', renditions: [] },
};
/** Never sold out. */
const WATCH = { ...PHONE, productId: 'SRV1110215010' };
/**
 * The empty agent code skips the check of that code, so submitting this form goes straight on to
 * the cart.
 */
const FORM = {
  contactName: 'Noura',
  phoneNumber: '0512345678',
  additionalInfo: '',
  emailAddress: '',
  agentReferralCode: '',
};

/**
 * The flags given to open are spread over these, so a test can switch a single one off. With
 * isTvr6728Enabled a stored address needs a position, and one that lacked it can be corrected.
 */
const FLAGS = {
  ...DEFAULT_FEATURE_TOGGLES_CONTEXT,
  enableStockManagement: true,
  isTvr4930Enabled: true,
  isTvr6179Enabled: true,
  isTvr6728Enabled: true,
};

const submitStep = jest.fn(async () => {});
const checkoutGoBack = jest.fn();
const getCurrentLocation = jest.fn(async (): Promise<MapPoint | undefined> => undefined);
// mockClear forgets the calls but keeps the implementation. A test that gives getCurrentLocation
// another answer has to put the old one back itself.
beforeEach(() => {
  for (const mock of [submitStep, checkoutGoBack, getCurrentLocation]) mock.mockClear();
});

async function open({
  flags = {},
  language = LanguageEnum.EN,
  ...given
}: { flags?: object; language?: LanguageEnum; summary?: object; isCCP?: true } = {}) {
  const checkout: CheckoutManager = {
    steps: [],
    status: CheckoutJourneyStatus.Steps,
    currentStepIndex: 0,
    numberOfSteps: 1,
    summary: given.summary,
    submitStep,
    forgetBuyer: () => {},
    validateCheckout: async () => {},
    reopenStep: async () => false,
    goBack: () => {},
    leave: () => {},
    completeCheckout: () => {},
    errorsInfo: { hasPendingOrdersError: false },
  };
  // useShopBasket is called in a component of its own, below the other providers, and its value
  // goes into the context that both the test and the delivery step read.
  const Checkout = ({ children }: { children: ReactNode }) => (
    <CheckoutManagerProvider value={checkout}>
      <CheckoutBasketProvider value={useShopBasket('en')}>{children}</CheckoutBasketProvider>
    </CheckoutManagerProvider>
  );
  const Providers = ({ children }: { children: ReactNode }) => (
    <ShopProviders>
      <FeatureTogglesContext value={{ ...FLAGS, ...flags }}>
        <Checkout>{children}</Checkout>
      </FeatureTogglesContext>
    </ShopProviders>
  );
  // Both hooks are rendered together, so that a product added through shop is in the very basket
  // that delivery submits.
  const screen = await renderHook(
    () => ({
      shop: useCheckoutBasketContext(),
      delivery: useCheckoutDeliveryLogic({
        language,
        checkoutGoBack,
        checkLocationPermission: async () => true,
        getCurrentLocation,
        isCCP: given.isCCP,
      }),
    }),
    undefined,
    Providers,
  );
  // The hook sends requests as soon as it is mounted. Their answers have to be in the state before
  // a test looks at it.
  await act(backEnd.settle);
  // These are functions because each render brings a new result. A value kept from an earlier
  // render would show old state and carry old handlers.
  const delivery = () => screen.result().delivery;
  const address = () => delivery().deliverToAddressResult;
  // Looks the city up by its shown name in the list as it is filtered at the moment, and fails
  // loudly instead of choosing undefined.
  const chooseCity = (name: string) => {
    const city = address().availableDeliveryCities.find((each) => each.name === name);
    if (!city) throw new Error(`${name} is not in the list`);
    return act(() => address().onSelectCity(city));
  };
  const movePin = (point: MapPoint) => act(() => address().changeMapCoordinates(point));
  // Products go in one after the other, each waiting for the back end, so that no two changes of
  // the cart overlap.
  const fillBasket = async (...products: (typeof PHONE)[]) => {
    for (const product of products) {
      await act(() => screen.result().shop.addNewProductToBasket(product));
      await act(backEnd.settle);
    }
  };
  return { delivery, address, chooseCity, movePin, fillBasket };
}

test('a new address goes from the pin into the cart, once', async () => {
  const { delivery, address, chooseCity, movePin, fillBasket } = await open();
  await fillBasket(PHONE);
  expect(delivery().deliveryStep).toBe(Step.SelectCityList);
  expect(await backEnd.getCalls('/address')).toEqual([]);

  // A city in stock makes the selection valid, yet the button stays off: it also asks for a pin
  // that the customer has moved.
  await chooseCity('Riyadh');
  expect(delivery().deliveryStep).toBe(Step.SelectAddress);
  expect(address().selectedAddressInfo).toMatchObject({ isValid: true, isOutOfStock: false });
  expect(address().confirmAddressButtonEnabled).toBe(false);
  // Outside the delivery cities the chosen city stays Riyadh, while the address shrinks to the
  // position and its text and is no longer valid.
  await movePin(TABUK);
  expect(address().selectedAddressInfo).toEqual({
    isValid: false,
    selectedCity: expect.objectContaining({ name: 'Riyadh' }),
    addressInfo: { ...TABUK, address: expect.stringContaining('Tabuk') },
  });
  await movePin(JEDDAH);
  expect(address().confirmAddressButtonEnabled).toBe(true);

  await act(delivery().confirmDeliveryAddress);
  expect(delivery().deliveryStep).toBe(Step.DeliveryDetails);
  // Both calls come from the same render and so see the same rendered state. The second one stops
  // only because the hook reads the live submission status, which the first has already set to
  // InProgress.
  const { submitDeliveryDetails } = delivery();
  await act(async () => {
    await Promise.all([
      submitDeliveryDetails(FORM, jest.fn()),
      submitDeliveryDetails(FORM, jest.fn()),
    ]);
  });
  // City, location and code follow the pin in Jeddah and not Riyadh, which was picked from the
  // list before.
  const delivered = {
    ...FORM,
    ...JEDDAH,
    address: expect.stringContaining('Palestine Street'),
    city: 'Jeddah',
    locationId: 'LOC-JED',
    cityCode: 'JED',
    deliveryMethodId: 'STANDARD',
  };
  expect(submitStep.mock.calls).toEqual([
    [
      {
        id: CheckoutStepIdentifierEnum.Delivery,
        payload: { address: expect.objectContaining(delivered) },
      },
    ],
  ]);
  // Filling the basket calls the cart as well, so only the PATCH requests are counted. A single
  // one shows that the second submission ended before it wrote anything.
  const writes = (await backEnd.getCalls('shopping-carts/')).filter(
    ({ method }) => method === 'PATCH',
  );
  expect(writes).toHaveLength(1);
  expect(writes[0]?.body).toMatchObject({
    contactMedium: [
      { mediumCharacteristic: { locationId: 'LOC-JED', latitude: String(JEDDAH.lat) } },
    ],
  });
});

// Without maps the step on the map drops out of the history, which leaves the city list and the
// details. Choosing a city therefore leads straight to the form, and going back from there leads
// straight to the list.
test('where no maps are configured a city will do', async () => {
  updateConfigs({ env: 'UAT', geolocation: {} });
  const { delivery, chooseCity, fillBasket } = await open();
  await fillBasket(PHONE);
  await chooseCity('Riyadh');
  expect(delivery().deliveryStep).toBe(Step.DeliveryDetails);
  await act(() => delivery().submitDeliveryDetails({ phoneNumber: '0512345678' }, jest.fn()));
  expect(submitStep).toHaveBeenCalledWith(
    expect.objectContaining({
      payload: { address: expect.objectContaining({ city: 'Riyadh', locationId: 'LOC-RUH' }) },
    }),
  );
  await act(async () => delivery().handleGoBack());
  expect(delivery().deliveryStep).toBe(Step.SelectCityList);
});

test('what is sold out in the chosen city is told there, and can go elsewhere', async () => {
  const { delivery, address, chooseCity, movePin, fillBasket } = await open();
  await fillBasket(WATCH, PHONE);
  const submit = () => act(() => delivery().submitDeliveryDetails(FORM, jest.fn()));
  const isOutOfStock = () => address().selectedAddressInfo.isOutOfStock;
  // Abha still counts as in stock here. The shortage comes to light only when the cart is written.
  await chooseCity('Abha');
  expect(isOutOfStock()).toBe(false);
  await act(delivery().confirmDeliveryAddress);
  await submit();
  // A sold-out product is no error to retry: the submission goes back to Waiting and the city is
  // marked instead.
  expect([delivery().hasError, isOutOfStock()]).toEqual([false, true]);
  expect(submitStep).not.toHaveBeenCalled();
  // With an address the cart would count as ready to be paid.
  const changes = (await backEnd.getCalls('shopping-carts/')).map(({ body }) => body);
  expect(JSON.stringify(changes)).not.toContain('postal_address');

  // Starting over goes to the first step of the history, which is the city list as no stored
  // addresses were loaded.
  await act(async () => delivery().selectOtherAddress());
  expect(delivery().deliveryStep).toBe(Step.SelectCityList);
  // The refusal is remembered for the city, so choosing it again shows the shortage without
  // another submission.
  await chooseCity('Abha');
  expect(isOutOfStock()).toBe(true);
  await movePin(JEDDAH);
  expect(address().confirmAddressButtonEnabled).toBe(true);
  // Somebody else takes the last one meanwhile.
  await backEnd.tell('faults', { path: 'stockOrder/reserve', status: 409, times: 1 });
  // The selection is read when the form is submitted, whichever step is shown, so the pin needs no
  // confirmation first. The refused reservation then marks Jeddah just as Abha was marked.
  await submit();
  expect([delivery().hasError, isOutOfStock()]).toEqual([false, true]);
  // Riyadh was never refused, so this submission gets through and is the only one of the three to
  // reach submitStep.
  await movePin(RIYADH);
  await submit();
  expect(submitStep).toHaveBeenCalledTimes(1);
});

test('the last choice counts, however late the answer to an earlier one comes', async () => {
  const { delivery, address, chooseCity } = await open();
  await chooseCity('Abha');
  // The delay is meant for one request only, the one for the pin in Riyadh. The one for Jeddah is
  // answered at once and overtakes it.
  await backEnd.tell('faults', { path: 'geocode', delay: 200, times: 1 });
  await act(async () => {
    const earlier = address().changeMapCoordinates(RIYADH);
    // Choosing Abha made the first geocode call, so the second is the pin in Riyadh. Waiting for
    // it makes sure that the delay is used up by that request before Jeddah is asked for.
    while ((await backEnd.getCalls('geocode')).length < 2) await setImmediate();
    // The result tells whether the choice still counted when its answer came: true for the later
    // pin, false for the one that was overtaken.
    expect(await address().changeMapCoordinates(JEDDAH)).toBe(true);
    expect(await earlier).toBe(false);
  });
  expect(address()).toMatchObject({
    selectedAddressInfo: { addressInfo: JEDDAH, selectedCity: { name: 'Jeddah' } },
    isUpdatingLocation: false,
  });

  // Nor does the slow answer to a city bring back who has left the list.
  await act(async () => delivery().openCityList());
  await backEnd.tell('faults', { path: 'geocode', delay: 200, times: 1 });
  const [city] = address().availableDeliveryCities;
  // The choice is deliberately not awaited before going back. The list is the first step here, so
  // going back leaves through checkoutGoBack while the geocode request is still open.
  await act(async () => {
    const choice = city && address().onSelectCity(city);
    delivery().handleGoBack();
    await choice;
  });
  expect(checkoutGoBack).toHaveBeenCalledTimes(1);
});

test('a city whose place is not found is shown without an address, and a search leads on', async () => {
  const { address, chooseCity } = await open();
  // Choosing a city looks up its place, and this lookup fails. The city stays selected, but there
  // is no address and the selection isn't valid.
  await backEnd.tell('faults', { path: 'geocode', status: 500, times: 1 });
  await chooseCity('Dammam');
  expect(address().selectedAddressInfo).toEqual({
    isValid: false,
    selectedCity: expect.objectContaining({ name: 'Dammam' }),
  });
  await act(() => address().getGoogleSuggestions('olaya'));
  const [found] = address().googleSuggestions ?? [];
  // Picking a suggestion empties the list of suggestions, takes over the city of the place and
  // counts as moving the pin, which is why the button is on without any movePin.
  await act(() => address().onSelectGoogleSuggestion(found?.placeId ?? ''));
  expect(address()).toMatchObject({
    googleSuggestions: undefined,
    selectedAddressInfo: { selectedCity: { name: 'Riyadh' } },
    confirmAddressButtonEnabled: true,
  });
  // An unknown place leaves the city and the position as they were, but takes the address text and
  // the validity away, and the updating flag must not stay on.
  await act(() => address().onSelectGoogleSuggestion('no such place'));
  expect(address()).toMatchObject({
    selectedAddressInfo: { isValid: false, selectedCity: { name: 'Riyadh' } },
    isUpdatingLocation: false,
  });
  expect(address().selectedAddressInfo.addressInfo).toEqual({
    lat: expect.any(Number),
    lng: expect.any(Number),
  });
});

test('where the phone is can be chosen once that is known', async () => {
  const { address, chooseCity } = await open();
  const listCities = () => address().availableDeliveryCities.map(({ id }) => id);
  // Nothing is known about the device yet, so the list begins with a real city.
  expect(listCities()[0]).toBe('LOC-RUH');
  getCurrentLocation.mockResolvedValue(RIYADH);
  await act(address().checkLocation);
  // The search narrows the cities only. The entry for the current location is put in front of the
  // filtered list and stays, whatever is typed.
  await act(async () => address().onChangeSearchValue('jed'));
  expect(listCities()).toEqual(['CURRENT_LOCATION', 'LOC-JED']);
  // The entry is found by its translation key, which is the name it has in these tests. Choosing
  // it ends in the city around the position, Riyadh, and not in the entry itself.
  await chooseCity('checkout.delivery.subSteps.selectAddress.currentLocation');
  expect(address()).toMatchObject({
    selectedAddressInfo: { selectedCity: { name: 'Riyadh' } },
    confirmAddressButtonEnabled: true,
  });
  // A device that refuses doesn't make the call throw: it resolves to false, and the permission
  // counts as withdrawn.
  getCurrentLocation.mockReset().mockRejectedValue(new Error('off'));
  await act(async () => expect(await address().moveToCurrentLocation()).toBe(false));
  expect(address()).toMatchObject({
    isUpdatingLocation: false,
    isLocationPermissionAllowed: false,
  });
  // Puts back the answer that the other tests start from, as clearing the mock between tests would
  // leave the rejection in place.
  getCurrentLocation.mockReset().mockResolvedValue(undefined);
});

test('the preferred stored address is picked, in whichever language, and goes along with its id', async () => {
  await signIn(backEnd, WITH_GOOD_ADDRESSES);
  const { delivery, address, fillBasket } = await open({ language: LanguageEnum.AR });
  await fillBasket(PHONE);
  expect((await backEnd.getCalls('/address'))[0]?.query).toContain('preferred=true');
  expect(delivery().deliveryStep).toBe(Step.SelectSavedAddress);
  // Nothing was chosen by hand: the id was set when the addresses arrived. The city is compared in
  // English although the hook runs in Arabic, because the stored text isn't translated.
  const { id } = address().selectedSavedAddressInfo;
  expect(address().savedAddresses.find((each) => each.id === id)).toMatchObject({
    preferred: true,
    characteristic: { city: 'Jeddah' },
  });
  await act(address().confirmSavedAddressSelection);
  expect(delivery().deliveryStep).toBe(Step.DeliveryDetails);

  const onFieldError = jest.fn();
  const submit = (agentReferralCode: string) =>
    act(() => delivery().submitDeliveryDetails({ ...FORM, agentReferralCode }, onFieldError));
  // A refused code is reported at its field and ends the submission before the cart is touched.
  // The status returns to Waiting, so the next attempt isn't blocked.
  await submit('0500000000');
  expect(onFieldError).toHaveBeenCalledWith({
    field: 'agentReferralCode',
    error: 'checkout.delivery.agentCode.invalid',
  });
  expect(submitStep).not.toHaveBeenCalled();

  // This time the code is accepted and writing the cart fails. Retrying takes the error away, and
  // the form is then submitted once more.
  await backEnd.tell('faults', { path: 'shopping-carts/', method: 'PATCH', status: 500, times: 1 });
  await submit('0555000001');
  expect(delivery().hasError).toBe(true);
  await act(async () => delivery().retry());
  expect(delivery().hasError).toBe(false);
  await submit('0555000001');
  expect(submitStep).toHaveBeenCalledWith({
    id: CheckoutStepIdentifierEnum.Delivery,
    payload: { address: expect.objectContaining({ id, lat: JEDDAH.lat, city: 'Jeddah' }) },
  });

  // The customer went from the stored address straight to the details, yet going back passes the
  // map and the city list too, since it follows the history and not the path that was taken.
  for (const step of [Step.SelectAddress, Step.SelectCityList, Step.SelectSavedAddress]) {
    await act(async () => delivery().handleGoBack());
    expect(delivery().deliveryStep).toBe(step);
  }
  await act(async () => delivery().handleGoBack());
  expect(checkoutGoBack).toHaveBeenCalledTimes(1);
});

/**
 * Loading the stored addresses calls the same path, so only PATCH requests count as corrections.
 */
const getAddressChanges = async () =>
  (await backEnd.getCalls('/address')).filter(({ method }) => method === 'PATCH');

test('a stored address without a place is corrected on the map of its own town, and keeps its name', async () => {
  await signIn(backEnd, WITH_A_VAGUE_ADDRESS);
  const { delivery, address, movePin } = await open();
  await act(address().confirmSavedAddressSelection);
  expect(delivery().deliveryStep).toBe(Step.SelectAddress);
  // The city alone isn't enough while a position is needed, so the address is left out altogether
  // and only the mark of a stored address remains.
  expect(address().selectedAddressInfo).toEqual({ isValid: false, isSavedAddress: true });

  // Confirming a pin outside the delivery cities stores nothing, because the little that is known
  // there would overwrite the fields of the stored address.
  await movePin(TABUK);
  await act(delivery().confirmDeliveryAddress);
  expect(await getAddressChanges()).toEqual([]);
  await movePin(RIYADH);
  // The second confirmation builds the same record as the first, finds it equal to the last
  // correction and sends nothing.
  await act(delivery().confirmDeliveryAddress);
  await act(delivery().confirmDeliveryAddress);
  expect(await getAddressChanges()).toHaveLength(1);
  expect(delivery().deliveryStep).toBe(Step.DeliveryDetails);
  // Loads the addresses again to see what the back end has kept. The description survives because
  // the new place has none of its own.
  await act(address().fetchSavedAddresses);
  expect(address().savedAddresses).toMatchObject([
    {
      characteristic: {
        description: 'National Address',
        city: 'Riyadh',
        locationId: 'LOC-RUH',
        latitude: String(RIYADH.lat),
      },
    },
  ]);
});

test('a street in another town is another address: the stored one stays as it is', async () => {
  await signIn(backEnd, WITH_A_FAR_ADDRESS);
  const { delivery, address, movePin } = await open();
  await act(address().confirmSavedAddressSelection);
  // The pin is valid, but Riyadh isn't the town of the stored address in Tabuk. Delivery goes on
  // to the new place while the stored address is left alone.
  await movePin(RIYADH);
  await act(delivery().confirmDeliveryAddress);
  expect(delivery().deliveryStep).toBe(Step.DeliveryDetails);
  expect(await getAddressChanges()).toEqual([]);
});

test('a roaming customer of the care portal gets the new SIM at the fixed address', async () => {
  await signIn(backEnd, WITH_GOOD_ADDRESSES);
  // The fixed address needs all of these together: the SIM swap, the roaming customer, the care
  // portal and the flag given below.
  const summary = {
    invoiceDetails: { isSimSwap: true },
    identityIdValidationDetails: { isCustomerRoaming: true },
  };
  const { delivery, address } = await open({
    summary,
    isCCP: true,
    flags: { isTvr69Enabled: true },
  });
  expect(delivery().deliveryStep).toBe(Step.DeliveryDetails);
  expect(address().selectedAddressInfo.addressInfo?.city).toBe('Ardah');
  // With a fixed address the stored ones aren't even requested, and the details are the only step,
  // so going back leaves at once.
  expect(await backEnd.getCalls('/address')).toEqual([]);
  await act(async () => delivery().handleGoBack());
  expect(checkoutGoBack).toHaveBeenCalledTimes(1);
});

test.each([
  ['the second checkout', true],
  ['a step that brings none along', false],
])('in %s, cities that did not come can be asked for again', async (_, isTvr4930Enabled) => {
  // Has to be told before the hook is opened, because the cities are requested on mount.
  await backEnd.tell('faults', { path: 'delivery-content', status: 500, times: 1 });
  const { delivery, address } = await open({ flags: { isTvr4930Enabled } });
  expect(delivery().hasError).toBe(true);
  await act(async () => delivery().retry());
  // retry starts the request without returning a promise, so the answer has to be waited for
  // separately.
  await act(backEnd.settle);
  expect(delivery().hasError).toBe(false);
  expect(address().availableDeliveryCities).toHaveLength(5);
});
