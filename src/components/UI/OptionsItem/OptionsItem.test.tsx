/*
 * Checks an option's switch: its name, what it asks for, when it takes no presses and what a
 * failed change shows. Each test draws one option through `draw`, which also presses the switch.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { RequestStatusEnum } from 'tavro_library';
import { OptionsItem, type OptionData } from './OptionsItem';

/**
 * In this file `Error` is the request's status, not JavaScript's own class.
 */
const { Error, InProgress } = RequestStatusEnum;

/**
 * Returns the mock, so a test can tell whether the press got through. The option is active unless
 * told otherwise.
 */
const draw = (optionData: Partial<OptionData>, isUpdating = false) => {
  const switchAction = jest.fn();
  render(
    <OptionsItem
      optionData={{ title: 'Roaming', isActive: true, ...optionData }}
      switchAction={switchAction}
      isUpdating={isUpdating}
      accessibilityLabel="roaming"
    />,
  );
  fireEvent.press(screen.getByRole('switch', { name: 'Roaming' }));
  return switchAction;
};

test('its switch is named by the title and asks for the opposite', () => {
  // The option is on, so the press asks for `false`. The switch still stands checked afterwards,
  // as only the owner can change `isActive`.
  expect(draw({})).toHaveBeenCalledWith(false);
  expect(screen.getByRole('switch')).toBeChecked();
  expect(screen.getByTestId('roaming')).toBeOnTheScreen();
});

// An option that is itself busy shows the loader at full opacity; one that merely waits for
// another has no loader and fades to half.
test.each([
  ['being saved', { status: InProgress }, true, { isBusy: true, isFaded: false }],
  ['beside one being saved', {}, true, { isBusy: false, isFaded: true }],
  ['with an open order', { hasOrderInProgress: true }, false, { isBusy: true, isFaded: false }],
])('an option %s takes no presses', (_, optionData, isUpdating, { isBusy, isFaded }) => {
  expect(draw(optionData, isUpdating)).not.toHaveBeenCalled();
  // The query that may find nothing is needed here, since one row expects no loader.
  expect(screen.queryAllByLabelText('accessibility.loading')).toHaveLength(isBusy ? 1 : 0);
  const { opacity } = StyleSheet.flatten(screen.getByTestId('switchLoader').props.style);
  expect(opacity).toBe(isFaded ? 0.5 : undefined);
});

test('a failed change says so', () => {
  draw({ status: Error });
  expect(screen.getByText('manage.balance.error.tryAgain')).toBeOnTheScreen();
});
