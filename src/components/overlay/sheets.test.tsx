import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { BottomSheet } from './BottomSheet';
import { SnapSheet, type SheetPosition } from './SnapSheet';

jest.useFakeTimers();
const letTimePass = () => act(() => jest.advanceTimersByTime(3000));

test('a sheet closed by a tap beside it stays closed until it is opened anew', () => {
  const calls: string[] = [];
  const draw = (isVisible: boolean) => (
    <BottomSheet
      isVisible={isVisible}
      onOverlayPress={() => calls.push('pressed')}
      onClosed={() => calls.push('closed')}
    >
      <Text>sheet</Text>
    </BottomSheet>
  );
  const { rerender } = render(draw(true));
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  letTimePass();
  expect(calls).toEqual(['pressed', 'closed']);
  expect(screen.queryByText('sheet')).toBeNull();

  rerender(draw(false));
  rerender(draw(true));
  expect(screen.getByText('sheet')).toBeTruthy();
});

test('a sheet with two heights goes where it is told and says when it is there', () => {
  const onReach = jest.fn();
  const draw = (position: SheetPosition) => (
    <SnapSheet position={position} height={500} restHeight={60} onReach={onReach}>
      <Text>basket</Text>
    </SnapSheet>
  );
  const { rerender } = render(draw('rest'));
  letTimePass();
  expect(onReach).not.toHaveBeenCalled();

  for (const position of ['top', 'closed'] as const) {
    rerender(draw(position));
    letTimePass();
    expect(onReach).toHaveBeenLastCalledWith(position);
  }
  expect(onReach).toHaveBeenCalledTimes(2);
});
