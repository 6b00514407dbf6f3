/*
 * Checks that a view moved 300 away fades instead once reduced motion is reported while it is on
 * screen.
 */
import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Animated } from 'react-native';
import { Moving } from './Moving';

test('what would slide into its place fades there once nothing is to move', () => {
  // Read before anything renders, so the listener must be registered when the modules load, not by
  // the view.
  const report = jest.mocked(AccessibilityInfo.addEventListener).mock.calls[0]?.[1];
  render(<Moving testID="sheet" arrival={new Animated.Value(0)} away={{ translateY: 300 }} />);
  const moved = { transform: [{ translateX: 0 }, { translateY: 300 }] };
  expect(screen.getByTestId('sheet')).toHaveStyle(moved);
  act(() => report?.(true as never));
  expect(screen.getByTestId('sheet')).toHaveStyle({
    opacity: 0,
    transform: [{ translateX: 0 }, { translateY: 0 }],
  });
});
