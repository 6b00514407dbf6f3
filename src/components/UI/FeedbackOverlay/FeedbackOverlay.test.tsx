import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { FeedbackOverlay } from './FeedbackOverlay';

test.each([
  [true, ['remove', 'close']],
  [false, ['remove']],
])('closes after an action: %s', (closeOnAction, expected) => {
  const steps: string[] = [];
  render(
    <FeedbackOverlay
      isVisible
      message="not drawn"
      TransElement={<Text>Remove this plan?</Text>}
      buttons={[{ label: 'Remove', action: () => steps.push('remove') }]}
      closeOnAction={closeOnAction}
      onClose={() => steps.push('close')}
    />,
  );
  expect(screen.queryByText('not drawn')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Remove' }));
  expect(steps).toEqual(expected);
  fireEvent.press(screen.getByRole('button', { name: 'accessibility.close' }));
  expect(steps).toEqual([...expected, 'close']);
});
