/*
 * Drives the two pill editors through their slider handle, with made-up touches and with screen
 * reader actions, and checks what they report. EditablePill reports one limit,
 * ReservedEditablePill the parts of all lines. In the cases here those parts keep their sum of
 * 100: what one line gains, the line before it loses.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { SharedAllowance } from 'tavro_library';
import { EditablePill } from './EditablePill';
import { ReservedEditablePill } from './ReservedEditablePill';

/**
 * Ids and numbers are the indexes as strings, so a selectedUser of "2" means the third part.
 */
const share = (maxAmount: number, ...parts: number[]) =>
  ({
    maxAmount,
    type: 'Data',
    payloadUnit: 'kilobytes',
    unit: 'GB',
    subscriptions: parts.map((part, index) => ({
      data: { id: `${index}`, msisdn: `${index}` },
      usage: { maxAmount: part, isShareActive: true },
    })),
  }) as SharedAllowance;

/** A finger goes down on the handle, over the given distances from there, and leaves. */
function drag(...distances: number[]) {
  const handle = screen.getByRole('slider');
  // Has to grow with each touch, because PanResponder skips a move whose time stamp it has already
  // dealt with.
  let time = 1;
  let previousPageY = 0;
  const touch = (type: string, currentPageY: number) => {
    time += 1;
    const times = { previousTimeStamp: time - 1, currentTimeStamp: time };
    const place = { previousPageX: 0, currentPageX: 0, previousPageY, currentPageY };
    previousPageY = currentPageY;
    const touchHistory = {
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: time,
      numberActiveTouches: 1,
      touchBank: [{ touchActive: true, ...times, ...place }],
    };
    act(() => void fireEvent(handle, type, { nativeEvent: { touches: [] }, touchHistory }));
  };
  // Distances count from the start and not from the last move, so -10 and then -40 ends 40 up, not
  // 50.
  touch('responderGrant', 0);
  for (const distance of distances) touch('responderMove', distance);
  touch('responderRelease', distances.at(-1) ?? 0);
}

// 40 up turns 5 of 10 into 7, so the full 10 takes a drag of 200. Going there and back has to give
// exactly 6.6 again, and a limit of 12 above the maximum stays as it is if the finger doesn't
// move.
test.each<[string, SharedAllowance, number[], number]>([
  ['up', share(10, 5), [-10, -40], 7],
  ['beyond the top', share(10, 5), [-300], 10],
  ['beyond the bottom', share(10, 5), [300], 0],
  ['there and back', share(9.9, 6.6), [-40, 0], 6.6],
  ['nowhere', share(9.9, 6.6), [], 6.6],
  ['nowhere, above the maximum', share(10, 12), [], 12],
  ['over nothing', share(0, 0), [-40], 0],
])('a limit is dragged %s', (_way, allowance, distances, limit) => {
  const report = jest.fn();
  render(<EditablePill allowanceData={allowance} selectedUser="0" handleChangingValues={report} />);
  drag(...distances);
  expect(report).toHaveBeenLastCalledWith(limit, 'Data');
});

test('parts are reported as they are when the finger leaves', () => {
  const report = jest.fn();
  render(
    <ReservedEditablePill
      allowanceData={share(100, 50, 30, 20)}
      selectedUser="2"
      handleChangingValues={report}
    />,
  );
  drag();
  expect(report).not.toHaveBeenCalled();
  // Here too 200 is the whole, so 5 up moves 2.5 of 100 from the second line to the third. The
  // stop at 10 would make 25 and 25, but no call is expected for it, just the first move and the
  // final place.
  drag(-5, -10, -20);
  expect(report.mock.calls).toEqual([
    [[50, 27.5, 22.5], 'Data'],
    [[50, 20, 30], 'Data'],
  ]);
});

// The step is 1 of 100: the second line's 30 becomes 31 or 29, and in the reserved editor the
// first line makes up the difference while the third keeps its 20.
test.each([
  [ReservedEditablePill, 'increment', [49, 31, 20]],
  [ReservedEditablePill, 'decrement', [51, 29, 20]],
  [EditablePill, 'increment', 31],
])('a screen reader changes them in steps', (Editor, actionName, result) => {
  const report = jest.fn();
  render(
    <Editor
      allowanceData={share(100, 50, 30, 20)}
      selectedUser="1"
      handleChangingValues={report}
    />,
  );
  fireEvent(screen.getByRole('slider'), 'accessibilityAction', { nativeEvent: { actionName } });
  expect(report).toHaveBeenCalledWith(result, 'Data');
});
