import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ContextType } from 'react';
import { SessionContext, updateConfigs, type UserSession } from 'tavro_library';
import { ErrorComponent } from './ErrorComponent';
import { SectionName } from './sectionName';

const logEvent = jest.fn();
beforeEach(() => {
  jest.useFakeTimers();
  logEvent.mockClear();
  updateConfigs({ analytics: { logEvent } });
});
afterEach(() => jest.useRealTimers());

const texts = { title: 'Oops!', subtitle: 'No connection', section: SectionName.NetworkError };

test.each([
  ['neither flag', {}, true],
  ['both flags', { isInitialAppError: true, isNetworkMissing: true }, true],
  ['only the first', { isInitialAppError: true }, false],
  ['only the second', { isNetworkMissing: true }, false],
])('with %s of the offline notice', (_, flags, isShown) => {
  render(<ErrorComponent {...texts} {...flags} actionButtons={[]} />);
  expect(screen.queryByText('No connection') !== null).toBe(isShown);
  expect(logEvent).toHaveBeenCalledTimes(1);
});

test('tells the analytics once, though it is shown later', () => {
  const action = jest.fn();
  const page = (visible: boolean) => (
    <ErrorComponent {...texts} visible={visible} actionButtons={[{ title: 'Retry', action }]} />
  );
  const session = { SSOId: 'sso', accountId: 'account', msisdn: '966500000001' } as UserSession;
  const { rerender } = render(page(false), {
    wrapper: ({ children }) => (
      <SessionContext value={{ session } as ContextType<typeof SessionContext>}>
        {children}
      </SessionContext>
    ),
  });
  rerender(page(true));
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  expect(action).toHaveBeenCalledTimes(1);
  expect(logEvent).toHaveBeenCalledTimes(1);
  expect(logEvent.mock.calls[0][1]).toMatchObject({
    user_id: 'sso',
    account_name: 'account',
    error_id: 'Oops!',
    error_message: 'Oops!; No connection',
    error_section: 'Network Error',
    error_type: 'Crash',
  });
});
