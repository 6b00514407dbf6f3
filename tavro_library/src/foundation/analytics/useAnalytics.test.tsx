/*
 * Checks what useAnalytics hands to the host's logEvent, here a mock placed in the configs before
 * each test, and that a failing host does not disturb the caller.
 */
import { SystemEnum } from '../configuration/clientValues';
import { updateConfigs } from '../configuration/configs';
import { emptyUserSession } from '../session/userSession';
import { renderHook } from '../testing/renderHook';
import { useAnalytics } from './useAnalytics';

const logEvent = jest.fn();

beforeEach(() => updateConfigs({ analytics: { logEvent }, system: SystemEnum.AppIOS }));
// Restores the real clock that the login test replaces, and clears both the recorded calls and the
// throwing implementation, which would otherwise reach later tests.
afterEach(() => {
  jest.useRealTimers();
  logEvent.mockReset();
});

// Month 2 is March, as months count from 0. The passed user_id "other" must lose to the session's
// "sso".
test('a login is told of the session that it began, not of the one before', async () => {
  const { logLogin } = (await renderHook(useAnalytics, undefined)).result();
  jest.useFakeTimers({ now: new Date(2024, 2, 1) });
  const session = { ...emptyUserSession, SSOId: 'sso', accountId: 'account' };
  logLogin({ login_method: 'phone_number', user_id: 'other' }, session);
  expect(logEvent).toHaveBeenCalledWith(
    'login',
    {
      login_method: 'phone_number',
      login_platform: 'APP_IOS',
      account_name: 'account',
      last_login_date: '2024-03-01',
      user_id: 'sso',
    },
    { user_id: 'sso', account_name: 'account', last_login_date: '2024-03-01' },
  );
});

test('a screen goes on when the analytics fail', async () => {
  const { logError } = (await renderHook(useAnalytics, undefined)).result();
  logEvent.mockImplementation(() => {
    throw new Error('No analytics');
  });
  expect(() => logError({ section: 'Login' })).not.toThrow();
  expect(logEvent).toHaveBeenCalledTimes(1);
});
