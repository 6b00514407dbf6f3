/*
 * Tests the tab by its handlers: what a press sends, and what is sent again once a request has
 * failed. No request is made; the tests play the part of the caller by redrawing the same
 * component with another addressFeedback, from idle to BUSY to FAILED. The component's own state
 * outlives those redraws, and the repeated calls rest on it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ProfileCategoryContentTypeEnum, type ProfileAddress } from 'tavro_library';
import { DeliveryAddress } from './DeliveryAddress';

// The editor has tests of its own, so here it draws nothing and adds no buttons to the queries.
jest.mock('./ProfileAddressCreateEdit', () => ({ ProfileAddressCreateEdit: () => null }));

const address = (id: string, isDefault = false): ProfileAddress => ({
  id,
  title: id,
  text: id,
  isEditable: true,
  type: ProfileCategoryContentTypeEnum.ADDRESS,
  default: isDefault,
});
const CITY = { id: 'LOC-RUH', name: 'Riyadh', code: 'RUH', hasAvailableStock: true };

const handleCreateAddress = jest.fn();
const handleEditAddress = jest.fn();
const handleDeleteAddress = jest.fn();
const handleResetError = jest.fn();
const addresses = [address('Home'), address('Office', true)];

const draw = (addressFeedback = { isLoading: false, hasError: false }) => (
  <DeliveryAddress
    categoryData={{ addresses, cities: [CITY] }}
    isLoading={false}
    hasError={false}
    errorComponent={null}
    addressFeedback={addressFeedback}
    {...{ handleCreateAddress, handleEditAddress, handleDeleteAddress, handleResetError }}
  />
);
const BUSY = { isLoading: true, hasError: false };
const FAILED = { isLoading: false, hasError: true };
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

beforeEach(() => jest.clearAllMocks());

test('a change of the preferred address blocks the others, and is repeated as it was meant', () => {
  render(draw());
  fireEvent.press(screen.getByRole('switch', { name: /Home/ }));
  const change = [
    'Home',
    expect.objectContaining({ title: 'Home', preferred: true }),
    expect.anything(),
  ];
  expect(handleEditAddress.mock.lastCall).toEqual(change);

  // Home counts as loading now and Office as disabled; neither may be edited meanwhile.
  screen.rerender(draw(BUSY));
  for (const button of screen.getAllByRole('button', { name: 'profile.delivery.edit' }))
    expect(button).toBeDisabled();

  // Home still has default false in the list, so the retry works out preferred: true once more.
  screen.rerender(draw(FAILED));
  screen.getByText('profile.errorMessage');
  press('error.action.tryAgain');
  expect(handleEditAddress).toHaveBeenCalledTimes(2);
  expect(handleEditAddress.mock.lastCall).toEqual(change);
});

test('deletes only after a yes, and again where that failed', () => {
  render(draw());
  const ask = () => {
    const [first] = screen.getAllByRole('button', { name: 'profile.delivery.delete' });
    if (first) fireEvent.press(first);
  };
  ask();
  press('profile.delivery.delete.cancel');
  expect(screen.queryByText('profile.delivery.delete.label')).toBeNull();
  expect(handleDeleteAddress).not.toHaveBeenCalled();
  ask();
  press('profile.delivery.delete.delete');
  screen.rerender(draw(BUSY));
  // Closing is ignored while busy. Otherwise deleteId would be lost here, the retry would have
  // nothing to delete and the list below would hold a single 'Home'.
  press('accessibility.close');
  screen.rerender(draw(FAILED));
  press('error.action.tryAgain');
  expect(handleDeleteAddress.mock.calls.map(([id]) => id)).toEqual(['Home', 'Home']);
});
