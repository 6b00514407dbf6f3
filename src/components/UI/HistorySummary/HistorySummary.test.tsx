/*
 * Checks that totals turn into radio buttons when a selection is asked for, and that long numbers
 * are written smaller.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { HistorySummary } from './HistorySummary';

const items = [
  { type: 'DATA', value: 3.2, label: 'GB' },
  { type: 'SMS', value: 12, label: 'SMS' },
];

test('totals are there to read, and to choose from where that is asked for', () => {
  const { rerender } = render(<HistorySummary items={items} />);
  expect(screen.getByText('3.2')).toBeOnTheScreen();
  expect(screen.queryAllByRole('radio')).toEqual([]);

  const onSelectItem = jest.fn();
  rerender(<HistorySummary items={items} selectedItem="DATA" onSelectItem={onSelectItem} />);
  // The drawn text has no blank between value and unit, while the name used for the press below
  // has one.
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('3.2GB');
  fireEvent.press(screen.getByRole('radio', { name: '12 SMS' }));
  expect(onSelectItem).toHaveBeenCalledWith('SMS');
});

// Digits decide, not characters: 12.34 and 10000 are equally long, but four digits stay at 32 and
// five drop to 20.
test.each([
  [12.34, 32],
  [1234, 32],
  [123.45, 20],
  [10000, 20],
])('%p is written as large as it fits', (value, fontSize) => {
  render(<HistorySummary items={[{ type: 'DATA', value, label: 'MB' }]} />);
  expect(screen.getByText(String(value))).toHaveStyle({ fontSize });
});
