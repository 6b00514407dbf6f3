import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ButtonSize,
  ButtonType,
  DEFAULT_OTP_EXPIRATION_IN_SECONDS,
  getDisabledByStatus,
  type OtpErrorNotice,
} from 'tavro_library';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { ButtonV2 } from '../Button/Button';
import { CodeFieldV2 } from '../CodeField/CodeField';
import { Notification, NotificationStateTypes } from '../NotificationComponent/Notification';
import { TimerBar } from '../TimerBar/TimerBar';
import { OtpModal, type OtpModalProps } from './OtpModal';
import { useCodeEntry } from './useCodeEntry';

export interface OtpValidatorProps extends OtpModalProps {
  numOfDigits?: number | undefined;
  /** How long the code holds. */
  durationInSeconds?: number | undefined;
  /** Why the last code was refused, or none was sent. */
  error?: OtpErrorNotice | undefined;
  /** The code is complete; its digits are ASCII. */
  handleSubmit: (code: string) => void;
  /** Asks for a new code; `onResent` is to be called once there is one. */
  handleResendCode: (onResent: () => void) => void;
}

/** The code entry that goes by the kind of the last error. */
export function OtpValidator({
  numOfDigits = 4,
  durationInSeconds = DEFAULT_OTP_EXPIRATION_IN_SECONDS,
  error,
  handleSubmit,
  handleResendCode,
  isLoading = false,
  ...frame
}: OtpValidatorProps) {
  const { t } = useTranslation();
  const { code, isExpired, timer, clear, handleChange, handleTimerEnd, onResent } = useCodeEntry({
    handleSubmit,
    numOfDigits,
  });
  const { statusCodeFieldDisabled, statusHideTimer, statusResendDisabled } = getDisabledByStatus(
    error?.status,
  );

  const [wasLoading, setWasLoading] = useState(isLoading);
  const [requests, setRequests] = useState(0);
  if (isLoading !== wasLoading) {
    setWasLoading(isLoading);
    if (!isLoading) {
      clear();
      setRequests(requests + 1);
    }
  }

  const notice =
    getOtpNotificationContent(error) ??
    (isExpired
      ? {
          notificationState: NotificationStateTypes.ERROR,
          title: t('otp.v2.errors.expired.title'),
          description: t('otp.v2.errors.expired.description'),
        }
      : undefined);
  const cannotResend = !isExpired && (statusResendDisabled || isLoading);

  return (
    <OtpModal {...frame} isLoading={isLoading}>
      {notice && <Notification isOpen {...notice} style={styles.notice} />}
      <CodeFieldV2
        // Takes the focus again for the next try.
        key={requests}
        numOfDigits={numOfDigits}
        value={code}
        handleChange={handleChange}
        disabled={statusCodeFieldDisabled || isLoading || isExpired}
      />
      {!statusHideTimer && !isExpired && (
        <View style={styles.countdown}>
          <TimerBar ref={timer} durationInSeconds={durationInSeconds} onTimerEnd={handleTimerEnd} />
        </View>
      )}
      <View style={styles.foot}>
        <ButtonV2
          title={t('otp.v2.default.resendButton')}
          size={ButtonSize.Large}
          buttonType={cannotResend ? ButtonType.Ghost : ButtonType.Primary}
          disabled={cannotResend}
          onPress={() => handleResendCode(onResent)}
        />
      </View>
    </OtpModal>
  );
}

/** What to show of an error, when it says how serious it is. */
const getOtpNotificationContent = (notice?: OtpErrorNotice) =>
  notice?.type && {
    notificationState: noticeStates[notice.type],
    title: notice.title || '',
    description: notice.description || '',
  };

const noticeStates = {
  error: NotificationStateTypes.ERROR,
  warning: NotificationStateTypes.WARNING,
};

const styles = StyleSheet.create({
  notice: { alignSelf: 'stretch' },
  countdown: { width: scale(200) },
  foot: { flexGrow: 1, alignSelf: 'stretch', justifyContent: 'flex-end' },
});
