import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { DEFAULT_FEATURE_TOGGLES_CONTEXT, FeatureTogglesContext } from 'tavro_library';
import { onNextOwnMessage } from '../../../platform/textMessages';
import { VerifyOTP } from './VerifyOTP';

jest.mock('../../../platform/textMessages');
jest.useFakeTimers();

const CONFIRM = 'modals.buttons.confirm';
const RESEND = 'modals.buttons.resetCode';
const REFUSED = 'modals.validateNumber.errors.codeMessage';

const onConfirm = jest.fn();
const resendCode = jest.fn();
beforeEach(() => jest.clearAllMocks());

const draw = (props: Partial<ComponentProps<typeof VerifyOTP>> = {}) => (
  <FeatureTogglesContext
    value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, enableRetrieveOTPFromSMS: true }}
  >
    <VerifyOTP isVisible timerDuration={1} {...{ onConfirm, resendCode }} {...props} />
  </FeatureTogglesContext>
);

const field = () => screen.getByLabelText(/accessibility.code|otp.input/);
const type = (code: string) => fireEvent.changeText(field(), code);
const press = (title: string) => fireEvent.press(screen.getByRole('button', { name: title }));
const canPress = (title: string) =>
  screen.getByRole('button', { name: title }).props.accessibilityState?.disabled !== true;
const runOut = () => act(() => jest.advanceTimersByTime(1100));

test('a full code can be confirmed, and arrives in ASCII digits', () => {
  render(draw());
  type('١٢٣');
  expect(canPress(CONFIRM)).toBe(false);
  type('١٢٣٤');
  press(CONFIRM);
  expect(onConfirm).toHaveBeenCalledWith('1234');
  expect(canPress(RESEND)).toBe(false);
});

test('a refused code makes room for another', () => {
  const { rerender } = render(draw());
  type('1234');
  press(CONFIRM);
  rerender(draw({ isLoading: true, hasError: true }));
  expect(screen.queryByText(REFUSED)).toBeNull();
  rerender(draw({ hasError: true }));
  expect(screen.getByText(REFUSED)).toBeTruthy();
  expect(field()).toHaveProp('value', '');
});

test('when the time is up only a new code helps', () => {
  render(draw());
  type('12');
  runOut();
  expect(field()).toHaveProp('editable', false);
  expect(canPress(CONFIRM)).toBe(false);
  press(RESEND);
  expect(resendCode).toHaveBeenCalledTimes(1);
  expect(field()).toHaveProp('editable', true);
  expect(field()).toHaveProp('value', '');
  expect(canPress(RESEND)).toBe(false);
});

test.each([
  { isMocked: false, confirmed: [['12345']], isLocked: false },
  { isMocked: true, confirmed: [], isLocked: true },
])('of 4 to 6 digits, confirms 5 unless mocked: $isMocked', ({ isMocked, confirmed, isLocked }) => {
  render(draw({ minLength: 4, maxLength: 6, isMocked }));
  type('12345');
  press(CONFIRM);
  expect(onConfirm.mock.calls).toEqual(confirmed);
  expect(canPress(RESEND)).toBe(isLocked);
  expect(field()).toHaveProp('value', '12345');
});

test('a message that comes before the modal fills it; hidden again, it starts afresh', () => {
  const { rerender } = render(draw({ isVisible: false }));
  act(() => jest.mocked(onNextOwnMessage).mock.lastCall?.[0]('Your code is 4821.'));
  rerender(draw());
  expect(field()).toHaveProp('value', '4821');
  rerender(draw({ isVisible: false }));
  rerender(draw());
  expect(field()).toHaveProp('value', '');
});
