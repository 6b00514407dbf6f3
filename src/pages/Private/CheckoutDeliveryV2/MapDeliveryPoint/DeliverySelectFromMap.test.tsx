/*
 * Drives the map step through its rendered controls and checks when a place is looked up, when it
 * can be confirmed and which hint shows. The callbacks are mocks that change no props, so a test
 * plays the part of the logic above by passing new props to redraw. Fake timers let it stop one
 * millisecond before a pause ends and then step over it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { OverlayHost } from '../../../../components/overlay/OverlayHost';
import { DeliverySelectFromMap } from './DeliverySelectFromMap';

type Props = ComponentProps<typeof DeliverySelectFromMap>;

const CITY = { id: 'LOC-RUH', name: 'Riyadh', code: 'RUH', hasAvailableStock: true };
const HOME = { lat: 24.7, lng: 46.6, address: '1 Olaya Street' };
const CONFIRM = 'checkout.delivery.subSteps.selectAddress.footer.confirm.button';
const UNSUPPORTED = 'checkout.delivery.subSteps.selectAddress.unsupportedLocation.title';

/**
 * The map reports latitude and longitude while the expectations use lat and lng, so the conversion
 * on the way is covered as well.
 */
const at = (latitude: number, longitude: number) => ({ coordinate: { latitude, longitude } });

function open(changes: Partial<Props> = {}) {
  const props: Props = {
    selectedAddressInfo: { isValid: true, addressInfo: HOME, selectedCity: CITY },
    confirmAddressButtonEnabled: true,
    userHasMovedPin: true,
    isUpdatingLocation: false,
    currentLocation: { lat: 24.8, lng: 46.8 },
    changeMapCoordinates: jest.fn(async () => true),
    moveToCurrentLocation: jest.fn(async () => true),
    googleSearchValue: '',
    googleSuggestions: undefined,
    onChangeGoogleSearchValue: jest.fn(),
    getGoogleSuggestions: jest.fn(async () => undefined),
    onSelectGoogleSuggestion: jest.fn(async () => true),
    onClearGoogleSearchValue: jest.fn(),
    confirmDeliveryAddress: jest.fn(async () => undefined),
    openCityList: jest.fn(),
    ...changes,
  };
  // Each draw starts again from the props given to open, with next laid over them, so values from
  // one redraw do not carry over to the following one.
  const draw = (next?: Partial<Props>) => (
    <OverlayHost>
      <DeliverySelectFromMap {...props} {...next} />
    </OverlayHost>
  );
  const { rerender } = render(draw());
  return { props, redraw: (next: Partial<Props>) => rerender(draw(next)) };
}

const onMap = (event: string, data?: object) =>
  fireEvent(screen.getByLabelText('accessibility.map'), event, data);
/**
 * Inside act, React applies the state changes that the timers cause before the next expectation
 * runs.
 */
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const canConfirm = () =>
  !screen.getByRole('button', { name: CONFIRM }).props.accessibilityState.disabled;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('looks up the last place only, and takes no yes until then', () => {
  const { props } = open();
  expect(canConfirm()).toBe(true);
  onMap('touchStart');
  onMap('press', at(24.71, 46.61));
  expect(canConfirm()).toBe(false);
  // One millisecond short of the 500 ms pause, so the first lookup is still waiting when the next
  // touch drops it.
  wait(499);
  onMap('touchStart');
  onMap('moveStart');
  onMap('touchEnd');
  // The map glides on.
  wait(2000);
  // Far more than the pause has gone by, but the touch dropped the first run and no new place has
  // been reported, so confirming stays disabled.
  expect(canConfirm()).toBe(false);
  onMap('moveEnd', at(24.72, 46.62));
  // The pause counts from the end of the glide: no lookup after 499 ms, then a single one at 500
  // ms, for the second place only.
  wait(499);
  expect(props.changeMapCoordinates).not.toHaveBeenCalled();
  wait(1);
  expect(props.changeMapCoordinates).toHaveBeenCalledTimes(1);
  expect(props.changeMapCoordinates).toHaveBeenCalledWith({ lat: 24.72, lng: 46.62 });
});

test('a touch that changes nothing leaves everything as it was', () => {
  const { props } = open();
  // No place is waiting here, so the end of the touch just enables the confirm button again.
  onMap('touchStart');
  onMap('touchEnd');
  wait(1000);
  expect(canConfirm()).toBe(true);

  onMap('press', at(24.71, 46.61));
  // This touch drops the waiting run, and its end without a move schedules the same place anew, so
  // the lookup is delayed but not lost.
  onMap('touchStart');
  onMap('touchEnd');
  wait(1000);
  expect(props.changeMapCoordinates).toHaveBeenCalledWith({ lat: 24.71, lng: 46.61 });
});

test('what is chosen by other means replaces a place that was about to be looked up', () => {
  const { props } = open();
  onMap('press', at(24.71, 46.61));
  // The handler drops the waiting place first. Otherwise its lookup would still run within these
  // 1000 ms and follow the move to the current location.
  fireEvent.press(screen.getByRole('button', { name: 'map.myLocation.button.title' }));
  wait(1000);
  expect(props.moveToCurrentLocation).toHaveBeenCalledTimes(1);
  expect(props.changeMapCoordinates).not.toHaveBeenCalled();
});

test('a hint says why the pin has to move, but not while it does', () => {
  // The hints are asked for in the order in which getHint picks them: a pin not yet moved, then no
  // address, then an address that is not valid.
  const { redraw } = open({ userHasMovedPin: false, confirmAddressButtonEnabled: false });
  screen.getByText('checkout.delivery.subSteps.selectAddress.movePin');
  redraw({ userHasMovedPin: true, selectedAddressInfo: { isValid: false } });
  screen.getByText('map.noAddress.title');
  redraw({
    userHasMovedPin: true,
    selectedAddressInfo: { isValid: false, addressInfo: { address: 'Tabuk' } },
  });
  screen.getByText(UNSUPPORTED);
  // The props still call the place invalid; the touch alone hides the hint.
  onMap('touchStart');
  expect(screen.queryByText(UNSUPPORTED)).toBeNull();
  // Missing stock is told in the footer and not as a hint, and only for a place that is valid.
  redraw({ selectedAddressInfo: { isValid: true, selectedCity: CITY, isOutOfStock: true } });
  screen.getByText('checkout.delivery.stocks.noLocation');
});

test('a place can be searched for', async () => {
  const { props, redraw } = open();
  const search = 'checkout.delivery.subSteps.selectLocation.input.placeholder';
  fireEvent.press(screen.getByRole('button', { name: search }));
  const field = screen.getByDisplayValue('');
  // Both changes fall within the 200 ms pause, so the second drops the first and only Olaya is
  // asked for. Advancing the timers asynchronously also lets the awaited request finish, without
  // which no notice would show.
  fireEvent.changeText(field, 'Ola');
  fireEvent.changeText(field, 'Olaya');
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(props.getGoogleSuggestions).toHaveBeenCalledTimes(1);
  expect(props.getGoogleSuggestions).toHaveBeenCalledWith('Olaya');
  // The notice appears only when the field's text equals the text last searched for, and the mock
  // does not update it, so the redraw has to. Suggestions that are still undefined count as a
  // failed search, an empty list as a search without a match.
  redraw({ googleSearchValue: 'Olaya' });
  screen.getByText('map.searchFailed');
  redraw({ googleSearchValue: 'Olaya', googleSuggestions: [] });
  screen.getByText('checkout.delivery.addressNotFound');
  redraw({ googleSuggestions: [{ placeId: 'place-1', description: 'Olaya Street' }] });
  fireEvent.press(screen.getByRole('button', { name: 'Olaya Street' }));
  expect(props.onSelectGoogleSuggestion).toHaveBeenCalledWith('place-1');
});
