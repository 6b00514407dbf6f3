import { act, fireEvent, render, screen } from '@testing-library/react-native';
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

test('a period is chosen where the strip comes to rest, not on the way there', () => {
  render(
    <ValidityCarousel
      planId="plan"
      planValidity={{ title: 'Validity in', unitType: 'days', values }}
      selectedValidityId="plan-7"
      onValidityChange={onValidityChange}
    />,
  );
  // On its way by itself, it pauses on a busy phone.
  scrollTo(60);
  act(() => jest.runAllTimers());
  fireEvent(strip(), 'scrollBeginDrag');
  scrollTo(60);
  scrollTo(118);
  expect(onValidityChange).not.toHaveBeenCalled();
  act(() => jest.runAllTimers());
  expect(onValidityChange.mock.calls).toEqual([['plan-30']]);

  // Moved and let go: it is still the same.
  scrollTo(20);
  scrollTo(0);
  act(() => jest.runAllTimers());
  fireEvent.press(screen.getByRole('radio', { name: '15 days' }));
  expect(onValidityChange.mock.calls).toEqual([['plan-30'], ['plan-15']]);
});
