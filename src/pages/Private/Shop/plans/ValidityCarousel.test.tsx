/*
 * Checks that the carousel reports a period both when it is scrolled to the middle and when it is
 * pressed, and reports nothing while the choice stays the same. Fake timers let the test run out
 * whatever is pending between the two.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ValidityCarousel } from './ValidityCarousel';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const values = ['7', '15', '30'].map((value) => ({ id: `plan-${value}`, value }));
const onValidityChange = jest.fn();

/** Each period is 60 wide. */
const scrollTo = (x: number) =>
  fireEvent.scroll(strip(), {
    nativeEvent: {
      contentOffset: { x, y: 0 },
      contentSize: { width: 500, height: 50 },
      layoutMeasurement: { width: 375, height: 50 },
    },
  });

const strip = () => screen.getByLabelText('Validity in days');

test('a period is chosen as soon as it stands in the middle, or by a press', () => {
  const Validity = () => {
    // The carousel keeps no choice itself, so this wrapper feeds each reported id back as the
    // selected one.
    const [selected, select] = useState('plan-7');
    return (
      <ValidityCarousel
        planId="plan"
        planValidity={{ title: 'Validity in', unitType: 'days', values }}
        selectedValidityId={selected}
        onValidityChange={(id) => {
          onValidityChange(id);
          select(id);
        }}
      />
    );
  };
  render(<Validity />);
  // 20 / 60 is about 0.3, still nearest to the first period, which is already chosen; 118 / 60 is
  // about 1.97, nearest to position 2, "plan-30".
  scrollTo(20);
  expect(onValidityChange).not.toHaveBeenCalled();
  scrollTo(118);
  expect(onValidityChange.mock.calls).toEqual([['plan-30']]);
  act(() => jest.runAllTimers());
  fireEvent.press(screen.getByRole('radio', { name: '15 days' }));
  expect(onValidityChange.mock.calls).toEqual([['plan-30'], ['plan-15']]);
});
