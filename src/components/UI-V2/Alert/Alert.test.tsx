/*
 * Draws an alert with two buttons and checks its content and which handlers the presses reach.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { AlertWithActions } from './Alert';

test('is answered with its buttons, and says when it is to close', () => {
  const steps: string[] = [];
  render(
    <AlertWithActions
      title="Remove the line?"
      alignment="row"
      handleClose={() => steps.push('close')}
      actions={['Keep', 'Remove'].map((title) => ({ title, action: () => steps.push(title) }))}
    >
      <Text>It ends today.</Text>
    </AlertWithActions>,
  );
  expect(screen.getByText('It ends today.')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Remove' }));
  fireEvent.press(screen.getByRole('button', { name: 'Keep' }));
  // The handlers ran in the order of the presses, and the missing 'close' shows that answering
  // does not call handleClose by itself.
  expect(steps).toEqual(['Remove', 'Keep']);
});
