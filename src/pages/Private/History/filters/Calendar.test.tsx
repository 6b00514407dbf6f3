/*
 * Checks how the calendar turns presses into ranges and that it keeps to days already reached. The
 * first test feeds each chosen range back in as the next dates, as a real parent would; the second
 * fixes the clock and watches the callback alone.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { HistoryDates } from 'tavro_library';
import { Calendar } from './Calendar';

const today = new Date();
/**
 * Without a day this is the first of the month, and in January it falls in December of the year
 * before.
 */
const lastMonth = new Date(today.getFullYear(), today.getMonth() - 1);
const dayOf = (month: Date, day: number) => new Date(month.getFullYear(), month.getMonth(), day);

/** Texts are their own keys here. */
const getDay = (day: number) =>
  screen.getByRole('button', {
    name: new RegExp(`^${day} calendar.month.\\w+ ${lastMonth.getFullYear()}$`),
  });
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('a first day begins a choice, a second one ends it, on whichever side it lies', () => {
  const choices: HistoryDates[] = [];
  function Chooser() {
    const [dates, setDates] = useState<HistoryDates>({
      selectedStartDate: dayOf(lastMonth, 2),
      selectedEndDate: today,
    });
    // Recorded on each render, so the last entry is the range now in force.
    choices.push(dates);
    const choose = (selectedStartDate: Date, selectedEndDate: Date) =>
      setDates({ selectedStartDate, selectedEndDate });
    return <Calendar dates={dates} onDayPress={choose} />;
  }
  render(<Chooser />);
  // In the previous month each day has passed, so the test doesn't depend on the date it runs on.
  press('calendar.previousMonth');
  // Each entry gives the pressed day and the range expected from it. The 10th replaces the initial
  // range, the 15th completes it, the 12th starts anew, and the 5th, being earlier, becomes the
  // start.
  for (const [day, from, to] of [
    [10, 10, 10],
    [15, 10, 15],
    [12, 12, 12],
    [5, 5, 12],
  ] as const) {
    fireEvent.press(getDay(day));
    expect(choices.at(-1)).toEqual({
      selectedStartDate: dayOf(lastMonth, from),
      selectedEndDate: dayOf(lastMonth, to),
    });
  }
  expect(getDay(8)).toBeSelected();
  expect(getDay(13)).not.toBeSelected();
});

test('nothing that lies ahead can be chosen', () => {
  // One minute before midnight the 14th is still today and the 15th still ahead. The clock has to
  // be set before rendering, since the calendar reads it then.
  jest.useFakeTimers({ now: new Date(2026, 1, 14, 23, 59) });
  const onDayPress = jest.fn();
  render(<Calendar dates={{}} onDayPress={onDayPress} />);
  expect(screen.queryByRole('button', { name: 'calendar.nextMonth' })).toBeNull();
  press('15 calendar.month.february 2026');
  expect(onDayPress).not.toHaveBeenCalled();
  press('14 calendar.month.february 2026');
  expect(onDayPress).toHaveBeenCalledTimes(1);

  press('calendar.previousMonth');
  press('calendar.nextMonth');
  expect(screen.queryByRole('button', { name: 'calendar.nextMonth' })).toBeNull();
  jest.useRealTimers();
});
