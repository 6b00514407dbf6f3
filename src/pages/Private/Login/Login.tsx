/*
 * Runs a login in two steps: a phone number on the page, then a one-time code in an overlay. The
 * session operations hold the request states and errors, while this component holds the number and
 * whether the code entry is open. A sent code opens the entry, a confirmed one leads to openNext.
 * The attempt lock toggle changes what a refused code does.
 */
import { useState } from 'react';
import {
  OtpCreateErrorCodesEnum,
  RequestStatusEnum,
  useFeatureTogglesContext,
  useFeedbackOperations,
  useSessionOperations,
} from 'tavro_library';
import { Logo, NewLogo } from '../../../assets';
import {
  joinPhoneNumber,
  NO_NUMBER,
} from '../../../components/UI/Controls/PhoneNumberInput/phoneNumbers';
import { VerifyOTP } from '../../../components/UI/VerifyOTP/VerifyOTP';
import { useTranslation } from '../../../texts';
import { LoginPage } from './LoginPage';
import { useAttemptLock } from './useAttemptLock';
import { useLoginNavigation } from './useLoginNavigation';

/** The login of the first generation. */
export function Login() {
  const { t } = useTranslation();
  const {
    enableSaudiNumbersRestriction,
    isTvr7488Enabled: hasDisclaimer,
    isTvr7658Enabled: hasAttemptLock,
  } = useFeatureTogglesContext();
  const { isLoading } = useFeedbackOperations();
  const { openNext } = useLoginNavigation();
  const { askForCode, resetRetry } = useAttemptLock({ isOn: hasAttemptLock });
  const {
    otpCreateStatus,
    otpSubmitStatus,
    errorCodeLogin,
    errorCodeOtp,
    loginErrorMessages,
    generateTemporaryToken,
    authenticateUserByOTP,
    finishLogin,
    resetLoginStatus,
  } = useSessionOperations();

  const [phoneNumber, setPhoneNumber] = useState(NO_NUMBER);
  const [isCodeEntryOpen, setIsCodeEntryOpen] = useState(false);
  // Derived on each render, so the request, the overlay and the confirmation use the same number.
  const msisdn = joinPhoneNumber(phoneNumber);

  // Resending takes this path too, so both requests pass through askForCode. The entry opens in
  // the callback, not at the press.
  const startLogin = () =>
    askForCode(() => generateTemporaryToken(msisdn, () => setIsCodeEntryOpen(true)));

  const closeCodeEntry = () => {
    resetLoginStatus();
    // With the lock the user starts from an empty number; without it the number stays and can be
    // corrected.
    if (hasAttemptLock) setPhoneNumber(NO_NUMBER);
    setIsCodeEntryOpen(false);
  };

  const isCodeRefused = otpSubmitStatus === RequestStatusEnum.Error;
  // A refused code counts as a failure of the page just with the lock on: the overlay hides and
  // the page shows the message. With it off, the overlay stays and shows the error itself.
  const hasFailed =
    otpCreateStatus === RequestStatusEnum.Error || (hasAttemptLock && isCodeRefused);

  return (
    <LoginPage
      logo={hasAttemptLock ? NewLogo : Logo}
      hasDisclaimer={hasDisclaimer}
      isSaudiOnly={enableSaudiNumbersRestriction}
      phoneNumber={phoneNumber}
      setPhoneNumber={setPhoneNumber}
      onContinue={() => void startLogin()}
      failure={
        hasFailed
          ? {
              subtitle: loginErrorMessages.subtitle,
              message: loginErrorMessages.actionTitle,
              isGuestNumber: errorCodeLogin === OtpCreateErrorCodesEnum.MSISDN_BAU,
            }
          : undefined
      }
      finishLogin={finishLogin}
      onStartAgain={closeCodeEntry}
    >
      <VerifyOTP
        phoneNumberToVerify={msisdn}
        isVisible={isCodeEntryOpen && !hasFailed && !finishLogin}
        onConfirm={(otp) =>
          void authenticateUserByOTP({
            otp,
            msisdn,
            onSuccess: (isRegistered) => {
              // Not waited for, so moving on doesn't depend on it.
              if (hasAttemptLock) void resetRetry();
              openNext(isRegistered);
            },
            // Without the lock the entry stays open for another try.
            onError: () => {
              if (hasAttemptLock) setIsCodeEntryOpen(false);
            },
          })
        }
        onClose={closeCodeEntry}
        resendCode={() => void startLogin()}
        hasError={isCodeRefused}
        customErrorMessage={errorCodeOtp ? undefined : t('otp.v2.default.invalidCode')}
        isLoading={isLoading}
      />
    </LoginPage>
  );
}
