/*
 * Draws the older code entry from the same parts as OtpValidator: OtpModal as frame and
 * useCodeEntry for the digits and the expiry. A complete code goes to the owner and the countdown
 * is then frozen. A refusal comes back as `hasExternalError`, which locks the field until the
 * owner withdraws it.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonType, DEFAULT_OTP_EXPIRATION_IN_SECONDS } from 'tavro_library';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { ErrorWarning } from '../../UI/Controls/Input/ErrorWarning';
import { ButtonV2 } from '../Button/Button';
import { CodeFieldV2 } from '../CodeField/CodeField';
import { OtpModal } from '../OtpValidator/OtpModal';
import { type OtpValidatorProps } from '../OtpValidator/OtpValidator';
import { useCodeEntry } from '../OtpValidator/useCodeEntry';
import { TimerBar } from '../TimerBar/TimerBar';

interface OtpValidatorOldProps extends Omit<OtpValidatorProps, 'error'> {
  /** The code was refused, or none could be sent. */
  hasExternalError?: boolean | undefined;
  /**
   * Read only while `hasExternalError` is set. An empty string is not replaced by the default text
   * and shows no message.
   */
  customErrorMessage?: string | undefined;
}

/** The code entry that knows of an error only that there is one. */
export function OtpValidatorOld({
  numOfDigits = 4,
  durationInSeconds = DEFAULT_OTP_EXPIRATION_IN_SECONDS,
  hasExternalError = false,
  customErrorMessage,
  handleSubmit,
  handleResendCode,
  isLoading = false,
  ...frame
}: OtpValidatorOldProps) {
  const { t } = useTranslation();
  // `clear` is left out on purpose of the view: a refused code stays readable until `onResent` or
  // the end of the time empties it.
  const { code, isExpired, timer, handleChange, handleTimerEnd, onResent } = useCodeEntry({
    numOfDigits,
    handleSubmit: (complete) => {
      handleSubmit(complete);
      timer.current?.freezeTimer();
    },
  });

  // A refusal takes precedence over expiry, so only one message appears. With neither the value is
  // false and nothing is drawn.
  const errorMessage = hasExternalError
    ? (customErrorMessage ?? t('otp.v2.default.invalidCode'))
    : isExpired && t('otp.v2.default.expired');

  // Resending opens only after expiry or a refusal. `onResent` resets the expiry and the digits
  // but can't touch `hasExternalError`; unless the owner drops that flag, the field stays
  // disabled.
  return (
    <OtpModal {...frame} isLoading={isLoading}>
      <CodeFieldV2
        numOfDigits={numOfDigits}
        value={code}
        handleChange={handleChange}
        hasError={hasExternalError}
        disabled={isExpired || hasExternalError}
      />
      {!hasExternalError && !isLoading && (
        <View style={styles.countdown}>
          <TimerBar ref={timer} durationInSeconds={durationInSeconds} onTimerEnd={handleTimerEnd} />
        </View>
      )}
      {errorMessage ? (
        <View>
          <ErrorWarning errorMessage={errorMessage} />
        </View>
      ) : null}
      <ButtonV2
        title={t('otp.v2.default.resendButton')}
        buttonType={ButtonType.Ghost}
        disabled={!isExpired && !hasExternalError}
        onPress={() => handleResendCode(onResent)}
      />
    </OtpModal>
  );
}

const styles = StyleSheet.create({ countdown: { width: scale(200) } });
