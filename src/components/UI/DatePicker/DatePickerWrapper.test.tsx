/*
 * Drives the day wheel with made-up layout and scroll events and checks which dates reach the
 * callback. Turning the wheel by hand reports each new entry, while the entries passed after a
 * press stay silent.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { scale } from '../../../theme';
import { DatePickerWrapper } from './DatePickerWrapper';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Has to equal the entry height in DateWheel, since offsets are counted in entries. Positions
 * start at 0, so 14 is the 15th.
 */
const ENTRY = scale(32);

test('the date is what stands in the middle, not what a wheel passes by itself', () => {
  const setDateCalendar = jest.fn();
  render(<DatePickerWrapper isHijri={false} date="15-04-1988" setDateCalendar={setDateCalendar} />);
  const day = screen.getByLabelText(/day/i);
  const scrollTo = (entry: number) => {
    const contentOffset = { x: 0, y: entry * ENTRY };
    fireEvent.scroll(day, { nativeEvent: { contentOffset, layoutMeasurement: { width: 72 } } });
  };
  fireEvent(day, 'layout', { nativeEvent: { layout: { width: 72, height: 5 * ENTRY } } });
  // April's 30 days and the room of two entries at either end make 34.
  fireEvent(day, 'contentSizeChange', 72, 34 * ENTRY);
  // It opens at the 15th.
  scrollTo(14);
  expect(setDateCalendar).not.toHaveBeenCalled();
  scrollTo(15);
  scrollTo(20);
  expect(setDateCalendar.mock.calls).toEqual([['16/4/1988'], ['21/4/1988']]);
  act(() => jest.runAllTimers());

  // A press brings the wheel to its place; a busy phone pauses on the way.
  fireEvent.press(screen.getByRole('radio', { name: '3' }));
  scrollTo(10);
  act(() => jest.runAllTimers());
  scrollTo(2);
  expect(setDateCalendar.mock.calls.slice(2)).toEqual([['3/4/1988']]);
});
