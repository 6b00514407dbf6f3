/*
 * Tests the editor with a faked location and maps service, so that a place is found without
 * network or permission. One test enters a new address and repeats a failed save, the other
 * changes a stored address. The handlers write into one shared list, calls, which shows their
 * order across handlers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { getMapsService, ProfileCategoryContentTypeEnum } from 'tavro_library';
import { ProfileAddressCreateEdit } from './ProfileAddressCreateEdit';

jest.mock('../../../../platform/location', () => ({
  didUserAllowFindLocation: async () => true,
  requestUserLocation: async () => true,
  getCurrentLocation: async () => undefined,
}));

const CITIES = [{ id: 'LOC-JED', name: 'جدة', code: 'JED', hasAvailableStock: true }];
const PLACE = {
  address: '1 شارع فلسطين',
  city: 'جدة',
  stateOrProvince: 'الحمراء',
  postalCode: '23411',
  country: 'السعودية',
};
const OFFICE = {
  id: 'ADR-1',
  title: 'Office',
  text: '',
  isEditable: true,
  type: ProfileCategoryContentTypeEnum.ADDRESS,
  default: true,
  street: 'Palestine Street',
  city: 'Jeddah',
  locationId: 'LOC-JED',
};

const calls: string[] = [];
const handleSave = jest.fn((..._: unknown[]) => void calls.push('save'));

async function open(changes: Partial<ComponentProps<typeof ProfileAddressCreateEdit>> = {}) {
  const props = {
    open: true,
    deliveryCities: CITIES,
    handleSave,
    isLoading: false,
    hasError: false,
    handleResetError: () => void calls.push('reset'),
    onClose: () => void calls.push('close'),
    ...changes,
  };
  render(<ProfileAddressCreateEdit {...props} />);
  // Lets the promises of the location and the maps service settle, so that the first place is in
  // the form before a test goes on.
  await act(async () => undefined);
  // The changes are laid over the first props, not over the previous redraw: after isLoading:
  // true, a redraw with hasError alone brings loading back to false.
  return (next: typeof changes) =>
    screen.rerender(<ProfileAddressCreateEdit {...props} {...next} />);
}
const save = () => screen.getByRole('button', { name: 'profile.saveLabel' });

beforeEach(() => {
  jest.clearAllMocks();
  // clearAllMocks empties the record of handleSave but not this plain array.
  calls.length = 0;
  jest
    .spyOn(getMapsService(), 'fetchGooglePlaceDetailsByGeoCode')
    .mockImplementation(async ({ lat, lng }) => ({ ...PLACE, lat, lng }));
});

test('a new address needs a name beside its place, and is sent again after a failure', async () => {
  const redraw = await open();
  // The place is there already; only the name is missing.
  expect(save()).toBeDisabled();
  await act(async () =>
    fireEvent.changeText(screen.getByLabelText('profile.delivery.title'), 'البيت'),
  );
  fireEvent.press(save());
  expect(handleSave).toHaveBeenCalledWith(
    expect.objectContaining({
      title: 'البيت',
      street: PLACE.address,
      district: PLACE.stateOrProvince,
      locationId: 'LOC-JED',
      cityCode: 'JED',
      preferred: false,
    }),
    undefined,
  );
  redraw({ isLoading: true });
  // Going back is ignored while saving, so no 'close' turns up in calls.
  fireEvent.press(screen.getByRole('button', { name: 'accessibility.back' }));
  redraw({ hasError: true });
  fireEvent.press(screen.getByRole('button', { name: 'error.action.tryAgain' }));
  // Cleared afterwards, the new try would no longer show.
  expect(calls).toEqual(['save', 'reset', 'save']);
});

test('an address that is changed keeps its name, its city and its preference, and gets a new place', async () => {
  await open({ addressToEdit: OFFICE });
  expect(screen.getByLabelText('accessibility.address').props.value).toBe('Palestine Street');
  // The stored city is spelled 'Jeddah' and the offered one 'جدة'; what they share is LOC-JED.
  screen.getByRole('button', { name: 'جدة' });
  // The stored name and street aren't enough: the form has no place from the map until the map is
  // pressed.
  expect(save()).toBeDisabled();
  await act(async () =>
    fireEvent(screen.getByLabelText('accessibility.map'), 'press', {
      coordinate: { latitude: 21.5, longitude: 39.1 },
    }),
  );
  fireEvent.press(save());
  expect(handleSave).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'Office', preferred: true, lat: 21.5, lng: 39.1 }),
    'ADR-1',
  );
});
