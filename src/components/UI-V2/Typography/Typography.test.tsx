/*
 * Checks which source wins when the type, the `weight` prop and the `style` prop each have a say
 * in how a text looks.
 */
import { render, screen } from '@testing-library/react-native';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from './Typography';

test('a weight replaces the one of the type, and a style the colour', () => {
  render(
    <>
      <TypographyV2 type={TypographyTypeV2.BodyS}>Plain</TypographyV2>
      <TypographyV2
        type={TypographyTypeV2.H1}
        weight={TypographyWeight.Medium}
        style={{ color: 'red' }}
      >
        Changed
      </TypographyV2>
    </>,
  );
  expect(screen.getByText('Plain')).toHaveStyle({
    color: '#212224',
    fontFamily: 'Tavro-Regular',
    fontSize: 12,
    lineHeight: 16,
    letterSpacing: 0.12,
  });
  // Medium takes the place of the bold that H1 brings, while the size stays at the 32 of H1.
  expect(screen.getByText('Changed')).toHaveStyle({
    color: 'red',
    fontFamily: 'Tavro-Medium',
    fontSize: 32,
  });
});
