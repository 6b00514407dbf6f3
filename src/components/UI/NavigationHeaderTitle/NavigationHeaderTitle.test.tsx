import { fireEvent, render, screen } from '@testing-library/react-native';
import { NavigationHeaderTitle } from './NavigationHeaderTitle';

const mockGoBack = jest.fn();
jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({ goBack: mockGoBack }) }));

test.each([
  ['closes the open panel', { isOpen: true, panel: true, custom: true }, 'panel'],
  ['does what the screen says', { isOpen: true, panel: false, custom: true }, 'custom'],
  ['ignores a closed panel', { isOpen: false, panel: true, custom: false }, 'navigator'],
])('back %s', (_, { isOpen, panel, custom }, expected) => {
  const done: string[] = [];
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
});

test('steps are drawn only when both numbers are given', () => {
  const { rerender } = render(<NavigationHeaderTitle stepperTotal={2} stepperActive={0} />);
  expect(screen.queryByRole('img')).toBeNull();
  rerender(<NavigationHeaderTitle stepperTotal={2} stepperActive={1} />);
  expect(screen.getByRole('img')).toBeOnTheScreen();
});
