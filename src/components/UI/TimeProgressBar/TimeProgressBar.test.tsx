import { act, render, screen } from '@testing-library/react-native';
import { TimeProgressBar } from './TimeProgressBar';

jest.useFakeTimers();

const letTimePass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test.each([
  [300, '05:00'],
  [17.5, '00:17'],
  [6000, '100:00'],
  [0, '00:00'],
])('%s seconds begin at %s', (seconds, text) => {
  render(<TimeProgressBar durationInSeconds={seconds} onFinish={() => {}} />);
  expect(screen.getByText(text)).toBeTruthy();
});

test('ends once, on the wall clock', () => {
  const onFinish = jest.fn();
  const draw = (seconds: number) => (
    <TimeProgressBar durationInSeconds={seconds} onFinish={onFinish} />
  );
  const { rerender } = render(draw(90));
  // The phone slept in between, and no frame was drawn.
  jest.setSystemTime(Date.now() + 89_000);
  letTimePass(20);
  expect(screen.getByText('00:00')).toBeTruthy();
  expect(onFinish).not.toHaveBeenCalled();

  rerender(draw(500));
  letTimePass(1100);
  expect(onFinish.mock.calls).toEqual([[true]]);
});

test('taken down early, it never ends', () => {
  const onFinish = jest.fn();
  render(<TimeProgressBar durationInSeconds={1} onFinish={onFinish} />).unmount();
  letTimePass(2000);
  expect(onFinish).not.toHaveBeenCalled();
});
