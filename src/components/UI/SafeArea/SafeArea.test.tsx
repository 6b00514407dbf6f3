/*
 * Checks on which side the paddings of `SafeArea` end up, with the writing direction mocked and
 * the insets supplied through the context.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { isRightToLeft } from '../../../platform/direction';
import { SafeArea } from './SafeArea';

jest.mock('../../../platform/direction');

/**
 * Left and right differ so that a swap shows; top and bottom are not 0, so the first case also
 * proves that the default edges ignore them.
 */
const notchOnTheLeft = { top: 47, right: 0, bottom: 34, left: 12 };

test.each([
  [false, { paddingStart: 12, paddingEnd: 0, paddingTop: 0, paddingBottom: 0 }],
  [true, { paddingStart: 0, paddingEnd: 12 }],
])('right-to-left %s: keeps clear of a notch on the left', (rightToLeft, padding) => {
  jest.mocked(isRightToLeft).mockReturnValue(rightToLeft);
  render(
    <SafeAreaInsetsContext value={notchOnTheLeft}>
      <SafeArea>
        <Text>Screen</Text>
      </SafeArea>
    </SafeAreaInsetsContext>,
  );
  expect(screen.root).toHaveStyle(padding);
});

// No provider surrounds the component here, so even the requested top edge gets 0.
test('draws where nothing measures the insets', () => {
  render(<SafeArea insets={['top']} color="red" />);
  expect(screen.root).toHaveStyle({ paddingTop: 0, backgroundColor: 'red' });
});
