/*
 * Pins down how errors of one-time codes become notices, when an error is terminal and how long a
 * code is taken to hold. The translator set before each test returns the key followed by the lock
 * period, so one title shows both which text was chosen and which minutes went into it.
 */
import { updateConfigs } from '../configuration/configs';
import {
  getOtpErrorInfo,
  type OtpErrorInfo,
  toOtpErrorNotice,
  toOtpExpirySeconds,
} from './otpErrors';

const translate = (key: string, { lockPeriod }: Record<string, unknown> = {}) =>
  `${key} ${lockPeriod}`;
beforeEach(() => updateConfigs({ translate }));

// A missing lock period counts as 0, and 90 seconds are rounded up to 2 minutes. A toast is
// expected only while attempts are left; a custom title replaces the translated one whole, number
// included.
test.each<[OtpErrorInfo | undefined, string, string, boolean]>([
  [undefined, 'otp.v2.default.title 0', 'attemptsExceeded', false],
  [{ errorReference: 'unheard of' }, 'otp.v2.default.title 0', 'attemptsExceeded', false],
  [
    { errorReference: 'invalid', remainingAttempts: '2' },
    'otp.v2.errors.remainingAttempts.title 0',
    'attempts',
    true,
  ],
  [
    { errorReference: 'invalid', remainingAttempts: '0' },
    'otp.v2.errors.exceeded.title 0',
    'attemptsExceeded',
    false,
  ],
  [{ errorReference: 'expired' }, 'otp.v2.errors.expired.title 0', 'expired', false],
  [{ errorReference: '429' }, 'otp.v2.errors.locked.title 0', 'locked', false],
  [
    { errorReference: 'locked', lockPeriod: 90 },
    'otp.v2.errors.loggedOut.title 2',
    'locked',
    false,
  ],
  [{ errorReference: 'expired', customTitle: 'Too late' }, 'Too late', 'expired', false],
])('%j is shown as "%s"', (error, title, status, hasToast) => {
  const notice = getOtpErrorInfo(error);
  expect(notice).toMatchObject({ title, status });
  expect(Boolean(notice.toast)).toBe(hasToast);
});

test('only 401 ends the matter, as a number too', () => {
  // A lock period of 0 comes out as undefined.
  expect(toOtpErrorNotice({ errorCode: '401', lockPeriod: 0 })).toMatchObject({
    isTerminalError: true,
    lockPeriod: undefined,
  });
  expect(toOtpErrorNotice({ errorCode: 401 }).isTerminalError).toBe(true);
  expect(toOtpErrorNotice({ errorCode: '400' }).isTerminalError).toBe(false);
});

test.each([
  ['120', 120],
  ['0', 60],
  ['abc', 60],
  [undefined, 60],
])('a code said to hold for %s holds for %i seconds', (given, seconds) => {
  expect(toOtpExpirySeconds(given)).toBe(seconds);
});
