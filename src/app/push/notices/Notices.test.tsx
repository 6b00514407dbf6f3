/*
 * Checks that the queue in `Notices` moves on when drawing its first notice throws.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { InAppNotification } from 'tavro_library';
import { Notices } from './Notices';

jest.mock('tavro_library', () => ({
  ...jest.requireActual('tavro_library'),
  // Hands over each notice at once and without a type, so `Notices` draws it as an alert.
  useNotificationLogic: ({
    onNotification,
  }: {
    onNotification: (notice: Partial<InAppNotification>) => void;
  }) => ({ fetchNotification: (id: string) => onNotification({ id }) }),
}));
// Jest lifts this call above the imports and lets its factory name outside variables only if they
// start with "mock", in any case.
jest.mock('./AlertNotification', () => ({ AlertNotification: MockNotice }));

function MockNotice({ notification: { id } }: { notification: InAppNotification }) {
  if (id === 'BROKEN') throw new Error('No such picture');
  return <Text>{id}</Text>;
}

test('a notice that can’t be drawn makes way for the next one', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  render(<Notices pendingIds={['BROKEN', 'SOUND']} onFetch={() => {}} />);
  screen.getByText('SOUND');
});
