/*
 * Checks the button's colours, border and handler as it is pressed, disabled and enabled again,
 * and its height and letters by size. The expected heights and borders are the unscaled ones, so
 * they hold only while scale leaves a number as it is.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ButtonSize, ButtonType } from 'tavro_library';
import { CartIcon } from '../../../assets';
import { lightThemeV1 } from '../../../theme/themes';
import { ButtonV2 } from './Button';

const { tertiary } = lightThemeV1.theme.V2.button;

test('shows a press, and takes none while disabled', () => {
  const onPress = jest.fn();
  const props = { title: 'Buy', buttonType: ButtonType.Tertiary, onPress };
  const { rerender } = render(<ButtonV2 {...props} />);
  const button = screen.getByRole('button', { name: 'Buy' });
  // Only pressIn is fired, so the button still counts as pressed when it is disabled next.
  fireEvent(button, 'pressIn');
  expect(button).toHaveStyle({ backgroundColor: tertiary.pressed.background, borderWidth: 2 });

  // The press disables the button before the finger has left it.
  rerender(<ButtonV2 {...props} disabled />);
  fireEvent.press(button);
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.getByText('Buy')).toHaveStyle({ color: tertiary.disabled.text });

  rerender(<ButtonV2 {...props} />);
  // Without the reset on disabling, the old press would show again here, with its border of 2.
  expect(button).toHaveStyle({ backgroundColor: tertiary.standard.background, borderWidth: 1 });
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);
});

// An icon lifts the small height from 28 to 32 and leaves the letters at 14.
test.each([
  ['by default', {}, 40, 16],
  ['when small', { size: ButtonSize.Small }, 28, 14],
  ['when small with an icon', { size: ButtonSize.Small, rightIcon: CartIcon }, 32, 14],
])('has its height %s', (_, props, height, fontSize) => {
  render(<ButtonV2 title="Buy" {...props} />);
  expect(screen.getByRole('button')).toHaveStyle({ height });
  expect(screen.getByText('Buy')).toHaveStyle({ fontSize });
});
