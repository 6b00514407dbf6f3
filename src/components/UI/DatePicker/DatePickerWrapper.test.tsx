import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { scale } from '../../../theme';
import { DatePickerWrapper } from './DatePickerWrapper';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('only a wheel that the customer has moved changes the date', () => {
  const setDateCalendar = jest.fn();
  render(<DatePickerWrapper isHijri={false} date="15-04-1988" setDateCalendar={setDateCalendar} />);
  const day = screen.getByLabelText(/day/i);
  const restAt = (entry: number) => {
    const contentOffset = { x: 0, y: entry * scale(32) };
    fireEvent.scroll(day, { nativeEvent: { contentOffset } });
    act(() => jest.runAllTimers());
  };
  // It opens at the 15th; a busy phone pauses on the way.
  restAt(4);
  expect(setDateCalendar).not.toHaveBeenCalled();
  fireEvent(day, 'scrollBeginDrag');
  restAt(15);
  // Stopped with the finger still on it.
  restAt(20);
  expect(setDateCalendar.mock.calls).toEqual([['16/4/1988'], ['21/4/1988']]);

  // A press brings the wheel to its place, where it may pause too.
  fireEvent.press(screen.getByRole('radio', { name: '3' }));
  restAt(10);
  expect(setDateCalendar).toHaveBeenLastCalledWith('3/4/1988');
});
