/*
 * Checks which picture or letter an avatar ends up with, and how large its letters are.
 */
import { render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { GiftIcon, UserIcon } from '../../../assets';
import { Avatar, AvatarSizesEnum } from './Avatar';

// Only 'image' with a value shows that value; an empty text, a picture given as initials, and a
// text without a fallback all end at UserIcon.
test.each<[Partial<ComponentProps<typeof Avatar>>, object]>([
  [{ fallback: 'image', value: 'https://a/b.png' }, { source: { uri: 'https://a/b.png' } }],
  [{ fallback: 'image', value: GiftIcon }, { source: GiftIcon }],
  [{ fallback: 'initials', value: '' }, { source: UserIcon }],
  [{ fallback: 'initials', value: GiftIcon }, { source: UserIcon }],
  [{ value: 'FL' }, { source: UserIcon }],
])('%j shows its picture', (props, picture) => {
  render(<Avatar size={AvatarSizesEnum.ONE} {...props} />);
  expect(screen.root.findByType('Image' as never).props).toMatchObject(picture);
});

test('initials are the first character alone, beside the number of the badge', () => {
  render(
    <Avatar
      size={AvatarSizesEnum.FOUR}
      fallback="initials"
      value="fl"
      state="badge"
      badgeValue="3"
    />,
  );
  // Size FOUR gives 14 for the letter and 8 for the badge; the line height is 1.25 times that, so
  // 17.5 and 10.
  expect(screen.getByText('F')).toHaveStyle({ fontSize: 14, lineHeight: 17.5 });
  expect(screen.getByText('3')).toHaveStyle({ fontSize: 8, lineHeight: 10 });
});

// The palm takes two UTF-16 units. Array.from splits by code point and keeps it whole, where
// value[0] would cut it in half.
test('a name that begins with a picture is shown by it', () => {
  render(<Avatar size={AvatarSizesEnum.ONE} fallback="initials" value="🌴 Layan" />);
  expect(screen.getByText('🌴')).toBeTruthy();
});
