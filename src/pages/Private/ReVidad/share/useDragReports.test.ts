/*
 * Drives the hook with fake timers, which also move Date.now, so each report is recorded with its
 * exact time.
 */
import { renderHook } from '@testing-library/react-native';
import { useDragReports } from './useDragReports';

test('reports at most every 150 ms, where the finger rests, and where it lets go', () => {
  jest.useFakeTimers();
  const reported: [at: number, value: number][] = [];
  const start = Date.now();
  const { result, unmount } = renderHook(() =>
    useDragReports((value: number) => reported.push([Date.now() - start, value])),
  );
  // Values come at 0, 40, 80, 120 and 160 ms: 4 replaces 2 and 3 before 150, and 5 waits until
  // 300.
  for (const value of [1, 2, 3, 4, 5]) {
    result.current.reportNow(value);
    jest.advanceTimersByTime(40);
  }
  jest.advanceTimersByTime(1000);
  result.current.reportNow(6);
  result.current.reportNow(7);
  result.current.reportEnd(8);
  jest.advanceTimersByTime(1000);
  expect(reported).toEqual([
    [0, 1],
    [150, 4],
    [300, 5],
    [1200, 6],
    [1200, 8],
  ]);

  // 9 goes out at once; 10 is still waiting when unmounting cancels it.
  result.current.reportNow(9);
  result.current.reportNow(10);
  unmount();
  jest.runAllTimers();
  expect(reported.map(([, value]) => value)).toEqual([1, 4, 5, 6, 8, 9]);
});
