/*
 * Checks the lookup of a picture by its key, then the style that Icon gives to what it draws.
 */
import { render, screen } from '@testing-library/react-native';
import {
  ArrowLargeIcon,
  InfoIcon,
  InfoIconV2,
  PlayIcon,
  SecureCheck,
  SimIcon,
  WifiIcon,
} from '../../../assets';
import { getIconByName } from './getIconByName';
import { Icon } from './Icon';

// A key outside the table gives the wifi picture, even 'constructor', a name that plain objects
// inherit.
test.each([
  ['play', PlayIcon],
  ['Play', PlayIcon],
  ['Plan', SimIcon],
  ['Check', SecureCheck],
  ['Arrow', ArrowLargeIcon],
  ['details', InfoIcon],
  ['InfoV2', InfoIconV2],
  ['share', WifiIcon],
  ['constructor', WifiIcon],
  ['', WifiIcon],
  [undefined, WifiIcon],
])('the key %p gives its picture', (name, picture) => {
  expect(getIconByName(name)).toBe(picture);
});

test('an icon keeps within its size, has the asked colour and gives way to a style', () => {
  // The style comes after the bounds, so its 12 replaces the greatest width of 24 while the height
  // keeps 24.
  render(<Icon name="Share" size={24} tintColor="white" style={{ maxWidth: 12 }} />);
  expect(screen.root).toHaveStyle({
    minWidth: 10,
    maxWidth: 12,
    maxHeight: 24,
    tintColor: 'white',
  });
  expect(screen.root).not.toHaveStyle({ width: 24 });
});
