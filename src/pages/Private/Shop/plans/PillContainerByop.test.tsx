/*
 * Checks which step buttons appear at each size, and what a press reports. Buttons are found by
 * the keys of their texts.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { SelectedPill } from 'tavro_library';
import { PillContainerByop } from './PillContainerByop';

const pill = (value: number | string, minValue = 0, maxValue: number | string = 100) =>
  ({
    minValue,
    maxValue,
    selected: { allowance: { id: `${value}`, value, unit: 'GB' }, price: { currentValue: 10 } },
  }) satisfies SelectedPill;

const updatePill = jest.fn();
/**
 * The default voice pill has 0 as value, minimum and maximum, so it draws no buttons and the list
 * holds only those of the data pill.
 */
const draw = (data: SelectedPill, voice = pill(0, 0, 0)) =>
  render(<PillContainerByop selectedPills={{ data, voice }} updatePill={updatePill} />);
/**
 * Uses the query form, which gives an empty list where the get form would throw.
 */
const listButtons = () =>
  screen.queryAllByRole('button').map((button) => button.props.accessibilityLabel);

test.each([
  ['the smallest', pill(0), ['accessibility.moreData']],
  ['one between', pill(50), ['accessibility.moreData', 'accessibility.lessData']],
  ['the largest', pill(100), ['accessibility.lessData']],
  ['one below no limit', pill(50, 50, 'Unlimited'), ['accessibility.moreData']],
  ['no limit', pill('Unlimited', 50, 'Unlimited'), ['accessibility.lessData']],
])('%s can be left only where there is another', (_size, data, buttons) => {
  draw(data);
  expect(listButtons()).toEqual(buttons);
});

test('a press asks for the next size of its own kind', () => {
  // Different values, so that a mix-up of the two pills would fail the comparison.
  const [data, voice] = [pill(50), pill(20)];
  draw(data, voice);
  fireEvent.press(screen.getByRole('button', { name: 'accessibility.moreData' }));
  fireEvent.press(screen.getByRole('button', { name: 'accessibility.lessMinutes' }));
  expect(updatePill.mock.calls).toEqual([
    [data, 'INCREMENT', 'DATA'],
    [voice, 'DECREMENT', 'VOICE'],
  ]);
});
