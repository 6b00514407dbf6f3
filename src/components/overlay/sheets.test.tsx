/*
 * Presses the backdrop of an open bottom sheet under fake timers and checks that it closes
 * although isVisible stays true, and that it comes back once the prop has gone through false.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { BottomSheet } from './BottomSheet';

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

  // Drawing with true alone would change nothing, as the prop has been true since the first
  // render.
  rerender(draw(false));
  rerender(draw(true));
  expect(screen.getByText('sheet')).toBeTruthy();
});
