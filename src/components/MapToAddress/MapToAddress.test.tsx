/*
 * Tests the address step from the map to the confirm button, with the real city hook from the
 * library around it. The location and the maps service are replaced, and each look-up waits in
 * `lookUps` until the test answers it. That lets a test check the screen while an answer is
 * pending, or give answers out of order. `open` has to come first, then events on the map or the
 * field, then the answers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { getMapsService, updateConfigs, useMapToCity, type AddressInfo } from 'tavro_library';
import { getCurrentLocation } from '../../platform/location';
import { OverlayHost } from '../overlay/OverlayHost';
import { MapToAddress } from './MapToAddress';

jest.mock('../../platform/location', () => ({
  didUserAllowFindLocation: jest.fn(async () => true),
  requestUserLocation: jest.fn(async () => true),
  getCurrentLocation: jest.fn(async () => undefined),
}));

/**
 * Abha is known but has no stock, which is a different refusal from a city that is not in this
 * list.
 */
const CITIES = [
  { id: 'LOC-RUH', name: 'Riyadh', code: 'RUH', hasAvailableStock: true },
  { id: 'LOC-JED', name: 'Jeddah', code: 'JED', hasAvailableStock: true },
  { id: 'LOC-AHB', name: 'Abha', code: 'AHB', hasAvailableStock: false },
];
/**
 * Has a street and a city but no coordinates, so it cannot be placed on the map by itself.
 */
const SAVED = { id: 'ADR-1', characteristic: { street1: 'Old Street', city: 'Riyadh' } };

/** The answers of the maps service, given when the test says so. */
const lookUps: { asked: string; answer: (found?: AddressInfo) => Promise<void> }[] = [];
const askLater = (asked: string) =>
  new Promise<AddressInfo>((resolve, reject) => {
    lookUps.push({
      asked,
      // Called without a place it rejects, as a failed look-up does. A place without coordinates
      // gets 1,1, and its own would win over these. `act` lets the screen take in the result
      // before the test goes on.
      answer: (found) =>
        act(async () => (found ? resolve({ lat: 1, lng: 1, ...found }) : reject(new Error()))),
    });
  });
/**
 * Throws when nothing was asked, so a test fails with a clear reason instead of on an undefined
 * value.
 */
const lastLookUp = () => {
  const last = lookUps.at(-1);
  if (!last) throw new Error('Nothing was looked up');
  return last;
};

const onSelectAddress = jest.fn();
const onComplete = jest.fn();

/**
 * The hook holds the chosen city and its validity, so choices made on the screen take effect as
 * they would in the app. `props` come last and can replace anything the hook gives.
 */
function Screen(props: Partial<ComponentProps<typeof MapToAddress>>) {
  const { filteredDeliveryCities, ...city } = useMapToCity({ availableDeliveryCities: CITIES });
  return (
    <OverlayHost>
      <MapToAddress
        {...city}
        availableDeliveryCities={filteredDeliveryCities}
        buttonLabel="Confirm"
        onSelectAddress={onSelectAddress}
        onComplete={onComplete}
        {...props}
      />
    </OverlayHost>
  );
}

const open = async (props: ComponentProps<typeof Screen> = {}) => {
  render(<Screen {...props} />);
  // Lets the promises started on mount, such as the question about location access, settle inside
  // `act`.
  await act(async () => undefined);
};
/**
 * `mapReady` is sent without a place; its coordinates are then undefined.
 */
const onMap = (event: string, latitude?: number, longitude?: number) =>
  act(async () =>
    fireEvent(screen.getByLabelText('accessibility.map'), event, {
      coordinate: { latitude, longitude },
    }),
  );
const getAddress = () => screen.getByLabelText('accessibility.address').props.value;
const canConfirm = () =>
  !screen.getByRole('button', { name: 'Confirm' }).props.accessibilityState.disabled;

beforeEach(() => {
  jest.clearAllMocks();
  lookUps.length = 0;
  // `clearAllMocks` forgets calls but keeps set answers, so a location set by one test would
  // otherwise reach the next.
  jest.mocked(getCurrentLocation).mockResolvedValue(undefined);
  const maps = getMapsService();
  jest
    .spyOn(maps, 'fetchGooglePlaceDetailsByGeoCode')
    .mockImplementation(({ lat, lng }) => askLater(`${lat},${lng}`));
  // Both look-ups land in one list: a place is noted as "lat,lng" and a city by its name.
  jest.spyOn(maps, 'fetchGooglePlaceDetailsByCity').mockImplementation((city) => askLater(city));
});

test('hands over the address of the place below the pin, once it is known', async () => {
  await open();
  // With no location and no earlier place, the look-up starts at the centre of `INITIAL_CAMERA`.
  expect(lastLookUp().asked).toBe('24.743423,46.681606');
  await lastLookUp().answer({ address: 'Start', city: 'Riyadh' });
  expect(getAddress()).toBe('Start');
  expect(canConfirm()).toBe(true);

  await onMap('moveStart');
  expect(canConfirm()).toBe(false);
  await onMap('moveEnd', 21.5, 39.1);
  // Kept, because the press below asks again and becomes the last look-up.
  const first = lastLookUp();
  await onMap('press', 21.6, 39.2);
  expect(canConfirm()).toBe(false);
  await lastLookUp().answer({ address: 'Corniche', city: 'Jeddah' });
  // The older question is answered last, and must not replace the address of the newer one.
  await first.answer({ address: 'Too late', city: 'Riyadh' });
  expect(getAddress()).toBe('Corniche');
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  expect(onSelectAddress).toHaveBeenCalledWith(
    expect.objectContaining({ address: 'Corniche', locationId: 'LOC-JED', cityCode: 'JED' }),
    undefined,
  );
});

const DELIVERY = 'checkout.delivery';

// The three refusals: Abha is listed without stock, Tabuk is not listed, and an undefined place
// makes the look-up reject.
test.each([
  ['without stock', { address: 'A', city: 'Abha' }, `${DELIVERY}.stocks.noLocation`],
  [
    'that nothing is delivered to',
    { address: 'T', city: 'Tabuk' },
    `${DELIVERY}.subSteps.selectAddress.unsupportedLocation.title`,
  ],
  ['that was not found', undefined, 'map.noAddress.title'],
])('takes no place in a city %s, and says why', async (_case, found, reason) => {
  await open();
  await lastLookUp().answer(found);
  expect(canConfirm()).toBe(false);
  screen.getByText(reason);
});

test('a city chosen from the list stays chosen while its address is looked up', async () => {
  await open();
  await lastLookUp().answer({ address: 'Start', city: 'Riyadh' });
  // The first press opens the list by its header, which bears the name of the chosen city; the
  // second picks a row.
  fireEvent.press(screen.getByRole('button', { name: 'Riyadh' }));
  fireEvent.press(screen.getByRole('button', { name: 'Jeddah' }));
  await act(async () => undefined);
  expect(lastLookUp().asked).toBe('Jeddah');
  // Checked before the answer arrives: the header has to show the new city while the look-up is
  // pending.
  screen.getByRole('button', { name: 'Jeddah' });
  expect(canConfirm()).toBe(false);
  await lastLookUp().answer({ address: 'Jeddah, Saudi Arabia', city: 'Jeddah' });
  expect(getAddress()).toBe('Jeddah, Saudi Arabia');
  expect(canConfirm()).toBe(true);
});

test('says what was found once it was searched for', async () => {
  const suggest = jest.spyOn(getMapsService(), 'fetchGoogleMapSuggestionsForText');
  await open();
  await lastLookUp().answer({ address: 'Start', city: 'Riyadh' });
  fireEvent.press(screen.getByRole('button', { name: 'accessibility.clear' }));
  const type = (text: string) =>
    fireEvent.changeText(screen.getByLabelText('accessibility.address'), text);
  suggest.mockResolvedValue([{ id: 'a', placeId: 'a', description: 'Olaya Street' }]);
  type('O');
  // One letter has been typed and no search has ended, so nothing may be called missing yet.
  expect(screen.queryByText(`${DELIVERY}.addressNotFound`)).toBeNull();
  // Typed letter by letter, since the field drops changes that do not look like typing.
  for (const text of ['Ol', 'Ola', 'Olay']) type(text);
  expect(await screen.findByText(`${DELIVERY}.addressesFound`)).toBeTruthy();
  suggest.mockResolvedValue([]);
  type('Olayx');
  expect(await screen.findByText(`${DELIVERY}.addressNotFound`)).toBeTruthy();
});

test('a saved address waits for a place, and what is typed stays', async () => {
  await open({ selectedSavedAddress: SAVED });
  expect(getAddress()).toBe('Old Street');
  // Opening with a saved address asks for no place, and the step reports itself as incomplete.
  expect(lookUps).toHaveLength(0);
  expect(onComplete.mock.lastCall).toEqual([false]);

  await onMap('press', 21.6, 39.2);
  const field = screen.getByLabelText('accessibility.address');
  // Two characters at once are dropped and the text stays; taking one away below is accepted.
  await act(async () => fireEvent.changeText(field, 'Old Street 5'));
  expect(getAddress()).toBe('Old Street');
  await act(async () => fireEvent.changeText(field, 'Old Stree'));
  await lastLookUp().answer({ address: 'Corniche', city: 'Jeddah' });
  // The look-up began before the edit, so its late answer must not overwrite what was typed.
  expect(getAddress()).toBe('Old Stree');
  expect(canConfirm()).toBe(false);
});

test('starts where the user is, unless a place was chosen before', async () => {
  jest.mocked(getCurrentLocation).mockResolvedValue({ lat: 24.6, lng: 46.7 });
  await open({ previousSelectedLocation: { coordinates: { lat: 21.5, lng: 39.1 } } });
  await onMap('mapReady');
  // One look-up in all: the user's own location must not cause a second one.
  expect(lookUps.map(({ asked }) => asked)).toEqual(['21.5,39.1']);
  screen.unmount();
  // Coordinates of 0,0 count as no earlier place, so the user's location is used.
  await open({ previousSelectedLocation: { coordinates: { lat: 0, lng: 0 } } });
  await onMap('mapReady');
  expect(lastLookUp().asked).toBe('24.6,46.7');
});

test('without a map, nothing is chosen that nobody can see', async () => {
  updateConfigs({ hasHms: true });
  await open();
  // Set back right after the render and before the checks, so a failing check cannot leave later
  // tests without a map.
  updateConfigs({ hasHms: false });
  screen.getByText('map.notAvailable');
  expect(lookUps).toHaveLength(0);
  expect(canConfirm()).toBe(false);
});
