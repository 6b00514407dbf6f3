/*
 * Checks both code entries from the outside: what can be typed, when a new code can be asked for
 * and whether the countdown shows. The tests play the owner, passing a request's progress and its
 * refusal through `rerender` and calling the callback that `handleResendCode` received. Time moves
 * only when a test advances the fake clock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { type OtpErrorNotice } from 'tavro_library';
import { OtpValidatorOld } from '../OtpValidatorOld/OtpValidatorOld';
import { OtpValidator } from './OtpValidator';

jest.useFakeTimers();

const RESEND = 'otp.v2.default.resendButton';

const handleSubmit = jest.fn();
const handleResendCode = jest.fn();
// The mocks are shared by all tests, and one of them compares the full list of calls, which must
// not hold those of an earlier test.
beforeEach(() => jest.clearAllMocks());

const callbacks = { handleSubmit, handleResendCode, handleClose: () => {} };
const receiver = { receiverIdentification: '966500000001' };

/**
 * Returns the element without rendering it, so that the same helper serves `render` and
 * `rerender`. Props given later replace the defaults.
 */
const draw = (props: Partial<ComponentProps<typeof OtpValidator>> = {}) => (
  <OtpValidator {...receiver} {...callbacks} durationInSeconds={120} {...props} />
);
const drawOld = (props: Partial<ComponentProps<typeof OtpValidatorOld>> = {}) => (
  <OtpValidatorOld {...receiver} {...callbacks} durationInSeconds={120} {...props} />
);

/**
 * The status doubles as title, which lets a test find the notice by that text.
 */
const refusal = (status: OtpErrorNotice['status']): OtpErrorNotice => ({
  title: status,
  description: '',
  type: status === 'attempts' ? 'warning' : 'error',
  status,
});

// Also while the sign of loading covers them.
const covered = { includeHiddenElements: true };
const field = () => screen.getByLabelText('accessibility.code', covered);
const type = (code: string) => fireEvent.changeText(field(), code);
const resendButton = () => screen.getByRole('button', { name: RESEND });
/**
 * The clock moves inside `act` so that the state set by the timer is applied before the next
 * check.
 */
const letTimePass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
const look = () => ({
  canType: field().props.editable,
  canResend: !resendButton().props.accessibilityState?.disabled,
  hasTimer: screen.queryByRole('timer') !== null,
});

test.each([
  ['the newer', draw],
  ['the older', drawOld],
])('%s entry hands the code on with its last digit', (_name, drawEntry) => {
  // Typed in Arabic-Indic digits to show that the code is handed on in ASCII. Three digits stay
  // below the default length of four and submit nothing.
  render(drawEntry());
  type('١٢٣');
  expect(handleSubmit).not.toHaveBeenCalled();
  type('١٢٣٤');
  expect(handleSubmit.mock.calls).toEqual([['1234']]);
});

test.each([
  { status: 'attempts', canType: true, canResend: false, hasTimer: true },
  { status: 'attemptsExceeded', canType: false, canResend: true, hasTimer: false },
  { status: 'expired', canType: false, canResend: true, hasTimer: false },
  { status: 'locked', canType: false, canResend: false, hasTimer: false },
] as const)('a code refused as "$status"', ({ status, ...expected }) => {
  const { rerender } = render(draw());
  type('1234');
  // Loading has to go on and off again: OtpValidator empties the field at the end of a request,
  // not on the arrival of an error.
  rerender(draw({ isLoading: true }));
  expect(field()).toHaveProp('editable', false);
  rerender(draw({ error: refusal(status) }));
  expect(screen.getByText(status)).toBeTruthy();
  expect(field()).toHaveProp('value', '');
  expect(look()).toEqual(expected);
});

test('the time runs through a refusal to its end; a new code brings all of it back', () => {
  const { rerender } = render(draw());
  // 100 of the 120 seconds pass before the refusal, so 00:20 shows that the countdown was not
  // started over. The next 20 seconds use it up, which also wipes the two digits typed meanwhile.
  letTimePass(100);
  rerender(draw({ error: refusal('attempts') }));
  expect(screen.getByText('00:20')).toBeTruthy();
  type('12');
  letTimePass(20);
  expect(look()).toEqual({ canType: false, canResend: true, hasTimer: false });
  expect(field()).toHaveProp('value', '');

  fireEvent.press(resendButton());
  // The argument of the last call is `onResent`. It lifts the expiry and resets the timer, while
  // the refusal goes only with the `rerender` that follows.
  act(() => handleResendCode.mock.lastCall[0]());
  rerender(draw());
  expect(look()).toEqual({ canType: true, canResend: false, hasTimer: true });
  expect(screen.getByText('02:00')).toBeTruthy();
});

test('a code that was long in coming has its full time', () => {
  // This refusal hides the countdown, so there is no timer to reset until the loading render,
  // which comes without the error, mounts one. The 15 seconds of waiting must not be taken from
  // the new code's time.
  const { rerender } = render(draw({ error: refusal('attemptsExceeded') }));
  fireEvent.press(resendButton());
  rerender(draw({ isLoading: true }));
  letTimePass(15);
  act(() => handleResendCode.mock.lastCall[0]());
  expect(screen.getByText('02:00', covered)).toBeTruthy();
});

test('the older entry keeps a refused code in view until there is a new one', () => {
  const { rerender } = render(drawOld());
  type('1234');
  rerender(drawOld({ hasExternalError: true, customErrorMessage: 'Wrong' }));
  expect(screen.getByText('Wrong')).toBeTruthy();
  // OtpValidatorOld doesn't use `clear` from useCodeEntry, so a refusal leaves the digits standing
  // in a disabled field.
  expect(field()).toHaveProp('value', '1234');
  expect(look()).toEqual({ canType: false, canResend: true, hasTimer: false });
});
