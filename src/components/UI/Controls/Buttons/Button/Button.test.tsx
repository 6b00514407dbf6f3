/*
 * Checks which style a button ends up with, by comparing its colours with those of the light
 * theme, and that disabling it stops presses and overrides a custom title colour.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { ButtonStyleEnum, updateConfigs } from 'tavro_library';
import { lightThemeV1 } from '../../../../../theme/themes';
import { Button } from './Button';

const { background, title } = lightThemeV1.theme.button;
const { Primary, Secondary, Tertiary, Link } = ButtonStyleEnum;

// Columns are the case's name, the props, the operator's switch and the expected style. In the
// third row only `light` is given, so the pair is ignored and the default, Primary, applies.
test.each<[string, ComponentProps<typeof Button>, string, ButtonStyleEnum]>([
  ['its own style', { variant: Tertiary }, '', Tertiary],
  ['the style of the mode', { themeVariants: { light: Secondary, dark: Tertiary } }, '', Secondary],
  ['no half a pair of styles', { themeVariants: { light: Secondary } }, 'false', Primary],
  ["the operator's switch", { variant: Link }, 'true', Secondary],
])('follows %s', (_, props, isNotDefaultButton, expected) => {
  // Set before rendering, since the button reads the switch while it renders.
  updateConfigs({ remoteConfigValues: { isNotDefaultButton } });
  render(<Button title="Buy" {...props} />);
  expect(screen.getByRole('button', { name: 'Buy' })).toHaveStyle({
    backgroundColor: background[expected].active,
  });
  expect(screen.getByText('Buy')).toHaveStyle({ color: title[expected].active });
  // Otherwise the last row's switch would carry over and make the next test's button secondary.
  updateConfigs({ remoteConfigValues: {} });
});

test('takes no presses and no colour of its own while disabled', () => {
  const onPress = jest.fn();
  const props = { title: 'Buy', titleColor: 'pink', onPress };
  const { rerender } = render(<Button {...props} />);
  fireEvent.press(screen.getByText('Buy'));
  expect(screen.getByText('Buy')).toHaveStyle({ color: 'pink' });
  rerender(<Button {...props} disabled />);
  fireEvent.press(screen.getByText('Buy'));
  // Two presses were fired, but only the one before disabling counts.
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Buy')).toHaveStyle({ color: title.primary.disabled });
});
