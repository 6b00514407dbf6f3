/*
 * Checks the text that Price puts together, its empty case and its colours. Expected colours come
 * from the light theme itself, so a change of palette needs no change here.
 */
import { render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { lightV2 } from '../../../theme/themes';
import { SAUDI_RIYAL_SYMBOL } from '../Typography/Typography';
import { Price, PriceStateEnum, PriceTypographyTypeEnum } from './Price';

const draw = (props: Partial<ComponentProps<typeof Price>>) =>
  render(<Price typographyType={PriceTypographyTypeEnum.H4} {...props} />);

// An unknown currency such as `usd` falls back to riyals. An old price of 0 counts as none,
// whereas a price of 0 is written out, and a price that is no number leaves the sign alone.
test.each<[Partial<ComponentProps<typeof Price>>, string]>([
  [{ price: 0 }, `${SAUDI_RIYAL_SYMBOL}0.00`],
  [{ price: '7.5', currency: 'usd' }, `${SAUDI_RIYAL_SYMBOL}7.50`],
  [{ price: 12, oldPrice: '15' }, `${SAUDI_RIYAL_SYMBOL}12.00 15.00`],
  [{ price: 12, oldPrice: 0 }, `${SAUDI_RIYAL_SYMBOL}12.00`],
  [{ price: 'free' }, SAUDI_RIYAL_SYMBOL],
  [{ price: 12, currency: 'mrp' }, '12 currency.MRP'],
  [{ price: 12, currency: 'MRP', oldPrice: 15 }, '15 12 currency.MRP'],
])('%j reads %s', (props, text) => {
  draw(props);
  expect(screen.root).toHaveTextContent(text);
});

test('draws nothing without a price, even beside an old one', () => {
  draw({ oldPrice: 15 });
  expect(screen.toJSON()).toBeNull();
});

test('the state colours the price alone, and a style wins over it', () => {
  const props = { price: 12, oldPrice: 15, state: PriceStateEnum.DISCOUNT };
  draw(props);
  expect(screen.root).toHaveStyle({ color: lightV2.price.discount.color });
  expect(screen.getByText('15.00')).toHaveStyle({
    color: lightV2.price.old.color,
    textDecorationLine: 'line-through',
  });
  // The caller's style comes last in the style array of Price, so its colour beats that of the
  // state.
  draw({ ...props, style: { color: 'red' } });
  expect(screen.root).toHaveStyle({ color: 'red' });
});
