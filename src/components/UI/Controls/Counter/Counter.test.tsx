/*
 * Presses one button of a rendered counter per table row and checks what the counter asked its
 * owner for, then checks that a disabled counter has no buttons at all. Both callbacks of a row
 * report to one mock, so a single comparison shows which of them ran and with what.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Counter } from './Counter';

const MORE = 'accessibility.counter.more';
const LESS = 'accessibility.counter.less';
const REMOVE = 'accessibility.counter.remove';

test.each([
  { value: 2, press: MORE, asked: 3 },
  { value: 2, press: LESS, asked: 1 },
  { value: 1, press: LESS, asked: undefined },
  { value: 5, maxValue: 5, press: MORE, asked: undefined },
  { value: 6, maxValue: 5, press: MORE, asked: undefined },
  { value: 1, removable: true, press: REMOVE, asked: 'removal' },
  { value: 0, removable: true, press: LESS, asked: 'removal' },
  { value: 2, removable: true, press: LESS, asked: 1 },
])('at $value (removable: $removable) $press asks for $asked', (row) => {
  const ask = jest.fn();
  const { value, maxValue, press, asked, removable } = row;
  const onDelete = removable ? () => ask('removal') : undefined;
  render(<Counter value={value} maxValue={maxValue} onChange={ask} onDelete={onDelete} />);
  fireEvent.press(screen.getByRole('button', { name: press }));
  // An `asked` of undefined means no call at all, as for 5 of at most 5, while [[3]] means exactly
  // one call with 3.
  expect(ask.mock.calls).toEqual(asked === undefined ? [] : [[asked]]);
});

test('a disabled counter shows the quantity alone', () => {
  render(<Counter value={4} onChange={() => {}} disabled />);
  expect(screen.getByText('4')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
});
