/*
 * Plays a trip to the settings and back with AppState and Linking mocked, and checks when the
 * location is asked for again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, Linking, type AppStateStatus } from 'react-native';
import { SelectDeliveryCity } from './SelectDeliveryCity';

const ALLOW = 'checkout.delivery.subSteps.locationAccess.button';

test('who comes back from the settings is located again, and the notice goes once that works', async () => {
  // Replaced by the component's own listener once it is registered, so the test can report state
  // changes itself.
  let report = (_: AppStateStatus) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    report = listener;
    return { remove: () => {} };
  });
  jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  const checkLocation = jest.fn();
  const draw = (hasAccessToLocation: boolean) => (
    <SelectDeliveryCity
      availableDeliveryCities={[]}
      searchValue=""
      onChangeSearchValue={() => {}}
      onSelectCity={() => {}}
      isUpdatingLocation={false}
      hasAccessToLocation={hasAccessToLocation}
      checkLocation={checkLocation}
    />
  );
  const leaveAndReturn = () =>
    act(() => {
      report('background');
      report('active');
    });

  render(draw(false));
  // This return comes before the button was pressed, so it must not start a check.
  leaveAndReturn();
  expect(checkLocation).not.toHaveBeenCalled();
  // The async act lets the awaited opening of the settings finish before the app is reported as
  // left.
  await act(async () => fireEvent.press(screen.getByRole('button', { name: ALLOW })));
  leaveAndReturn();
  // The first return uses up the trip, so a second one without a new press adds no check.
  leaveAndReturn();
  expect(checkLocation).toHaveBeenCalledTimes(1);
  screen.rerender(draw(true));
  expect(screen.queryByRole('button', { name: ALLOW })).toBeNull();
});
