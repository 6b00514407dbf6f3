/*
 * Checks where back leads from the header, and when the steps are drawn. Each row of the first
 * test presses the header's button and then, if the header listens for it, the phone's own back
 * button; both must end in the same action.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { NavigationHeaderTitle } from './NavigationHeaderTitle';

const mockGoBack = jest.fn();
// Jest lifts this call above the imports, so the factory may run before `mockGoBack` has its
// value. Reading it inside `useNavigation` delays that until the header is drawn.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ goBack: mockGoBack }),
  useIsFocused: () => true,
}));

// An open panel goes before `customBack`, and that before the navigator; the panel counts only if
// `isOpen` and `handleAction` are both given.
test.each([
  ['closes the open panel', { isOpen: true, panel: true, custom: true }, 'panel'],
  ['does what the screen says', { isOpen: true, panel: false, custom: true }, 'custom'],
  ['ignores a closed panel', { isOpen: false, panel: true, custom: false }, 'navigator'],
])('back %s', (_, { isOpen, panel, custom }, expected) => {
  const done: string[] = [];
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  // Spying again on the same method can return the same spy, with the calls of the row before.
  // Without this, `lastCall` could find a listener in the last row, where there should be none.
  listen.mockClear();
  mockGoBack.mockImplementation(() => done.push('navigator'));
  render(
    <NavigationHeaderTitle
      title="Gift"
      isOpen={isOpen}
      handleAction={panel ? (open) => done.push(open ? 'opened' : 'panel') : undefined}
      customBack={custom ? () => done.push('custom') : undefined}
    />,
  );
  fireEvent.press(screen.getByRole('button'));
  expect(done).toEqual([expected]);

  // Of a plain step back, the navigator knows by itself.
  const pressPhonesBack = listen.mock.lastCall?.[1];
  expect(Boolean(pressPhonesBack)).toBe(expected !== 'navigator');
  pressPhonesBack?.({ type: 'hardwareBackPress', timeStamp: 0 });
  // `done` holds two equal entries where the phone's button was pressed too, such as "panel"
  // twice, and one in the navigator's row. As sets they compare alike.
  expect(new Set(done)).toEqual(new Set([expected]));
});

test('steps are drawn only when both numbers are given', () => {
  // Steps count from 1, so 0 is treated like a missing number.
  const { rerender } = render(<NavigationHeaderTitle stepperTotal={2} stepperActive={0} />);
  expect(screen.queryByRole('img')).toBeNull();
  rerender(<NavigationHeaderTitle stepperTotal={2} stepperActive={1} />);
  expect(screen.getByRole('img')).toBeOnTheScreen();
});
