/*
 * Checks that the modal leaves closing to its owner: a press on the backdrop is only reported, and
 * `onModalClose` waits until the content has gone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Modal } from './Modal';

// Hiding takes time, so the test moves the clock by hand.
jest.useFakeTimers();

test('reports a press beside the sheet, and hides only when told to', () => {
  const onBackdropPress = jest.fn();
  const onModalClose = jest.fn();
  const draw = (isVisible: boolean) => (
    <Modal
      isVisible={isVisible}
      height={80}
      onBackdropPress={onBackdropPress}
      onModalClose={onModalClose}
    >
      <Text>Code</Text>
    </Modal>
  );
  const { rerender } = render(draw(true));
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  expect(onBackdropPress).toHaveBeenCalledTimes(1);
  // The press alone changed nothing, as `isVisible` is still true.
  expect(screen.getByText('Code')).toBeTruthy();

  rerender(draw(false));
  // Clearing `isVisible` only starts the hiding; its end is reported once, within the next 1000
  // ms.
  expect(onModalClose).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1000));
  expect(onModalClose).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Code')).toBeNull();
});
