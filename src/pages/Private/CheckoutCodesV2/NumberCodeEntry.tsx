/*
 * Adapts what a number-proving unit returns to the props of CodeEntry. The presence of error sets
 * the error state, while otpError and customErrorMessage are passed on for display; a resend uses
 * the same msisdn that is shown as the receiver.
 */
import type { useCheckoutRegisteredNumberValidation } from 'tavro_library';
import { CodeEntry } from '../../../components/UI-V2/CodeEntry/CodeEntry';
import type { useNumberStep } from './useNumberStep';

/**
 * Derived from the hooks' return types, so a renamed or removed member there fails type checking
 * here.
 */
type NumberCodeEntryProps = ReturnType<typeof useNumberStep>['entry'] &
  Pick<
    ReturnType<typeof useCheckoutRegisteredNumberValidation>,
    'error' | 'otpError' | 'customErrorMessage' | 'onSubmitOtp' | 'onSubmitMsisdn' | 'onCloseOtp'
  > & { msisdn: string };

/** The code entry of a step that proves a known number. */
export const NumberCodeEntry = ({
  msisdn,
  error,
  otpError,
  customErrorMessage,
  onSubmitOtp,
  onSubmitMsisdn,
  onCloseOtp,
  handleClose,
  ...entry
}: NumberCodeEntryProps) => (
  <CodeEntry
    {...entry}
    receiverIdentification={msisdn}
    error={otpError}
    hasError={error !== undefined}
    customErrorMessage={customErrorMessage}
    handleSubmit={(code) => void onSubmitOtp(code)}
    handleResendCode={(onResent) => void onSubmitMsisdn(msisdn, onResent)}
    handleClose={() => {
      // The unit is closed before handleClose, which leaves the step.
      onCloseOtp();
      handleClose();
    }}
  />
);
