/*
 * Tests the carousel by the roles it exposes: radios for the lines and a button for the gift.
 * `draw` renders two lines, the second without an alias, and returns the mock that receives the
 * presses.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { UsersCarousel } from './UsersCarousel';

const lines = [
  { id: '1', msisdn: '966500000001', alias: 'Noura' },
  { id: '2', msisdn: '966500000002' },
];

const draw = (props: Partial<ComponentProps<typeof UsersCarousel>> = {}) => {
  const handleCardPress = jest.fn();
  render(<UsersCarousel subscriptions={lines} handleCardPress={handleCardPress} {...props} />);
  return handleCardPress;
};

test('marks the picked line and tells which one is pressed, by its number alone if need be', () => {
  const handleCardPress = draw({ selectedSubscriptionsMsisdn: '966500000001' });
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(/^Noura/);
  // With two lines and one of them picked, exactly one radio is unchecked. getByRole needs that,
  // as it throws when several match.
  fireEvent.press(screen.getByRole('radio', { checked: false }));
  expect(handleCardPress).toHaveBeenCalledWith('966500000002');
});

test('ends with a gift only where something can be given and there is a way to it', () => {
  const navigateToGift = jest.fn();
  draw({ navigateToGift });
  draw({ isGiftable: true });
  expect(screen.queryByRole('button')).toBeNull();
  draw({ isGiftable: true, navigateToGift });
  fireEvent.press(screen.getByRole('button'));
  expect(navigateToGift).toHaveBeenCalled();
});
