/*
 * Holds the number and the lifetime of the code, and joins the login logic to the shared page.
 * Going on asks for a code; once it is sent, its lifetime arrives through onCodeSent and opens the
 * code entry over the same number. Errors reach the code entry while it is open, and otherwise
 * take the place of the page.
 */
import { useState } from 'react';
import { NewLogo } from '../../../assets';
import {
  joinPhoneNumber,
  NO_NUMBER,
} from '../../../components/UI/Controls/PhoneNumberInput/phoneNumbers';
import { OtpValidator } from '../../../components/UI-V2/OtpValidator/OtpValidator';
import { LoginPage } from './LoginPage';
import { useLoginUILogic } from './useLoginUILogic';

/** The login of the second generation. */
export function LoginV2() {
  const [phoneNumber, setPhoneNumber] = useState(NO_NUMBER);
  /** How long the code holds, in seconds; set while it is asked for. */
  const [codeLifetime, setCodeLifetime] = useState<number>();
  const {
    otpError,
    finishLogin,
    loginError,
    isLoading,
    resetLoginStatus,
    startLogin,
    authenticateUserByOtp,
    onLoginSuccess,
  } = useLoginUILogic({ onCodeSent: setCodeLifetime });

  const msisdn = joinPhoneNumber(phoneNumber);
  // All three resets belong together: if the code entry closed while an otpError was still set,
  // hasFailed would turn true and show the failure instead of an empty form.
  const startAgain = () => {
    resetLoginStatus();
    setPhoneNumber(NO_NUMBER);
    setCodeLifetime(undefined);
  };

  // Compared with undefined, so even a lifetime of 0 counts as a code sent. Once finishLogin is
  // set the code was right, and the entry gives way to the page's retry.
  const isCodeEntryOpen = codeLifetime !== undefined && !finishLogin;
  // While the code entry is open it shows otpError itself, so a mistyped code doesn't replace the
  // whole page.
  const hasFailed = !isCodeEntryOpen && Boolean(loginError ?? otpError);

  return (
    <LoginPage
      logo={NewLogo}
      hasDisclaimer
      isSaudiOnly
      phoneNumber={phoneNumber}
      setPhoneNumber={setPhoneNumber}
      onContinue={() => void startLogin(msisdn)}
      failure={
        hasFailed
          ? {
              subtitle: loginError?.subtitle ?? otpError?.description,
              message: loginError?.actionTitle ?? otpError?.title,
              isGuestNumber: loginError?.isGuestBauError,
            }
          : undefined
      }
      finishLogin={finishLogin}
      onStartAgain={startAgain}
    >
      {isCodeEntryOpen && (
        <OtpValidator
          receiverIdentification={msisdn}
          durationInSeconds={codeLifetime}
          error={otpError}
          isLoading={isLoading}
          handleSubmit={(otp) =>
            void authenticateUserByOtp({ otp, msisdn, onSuccess: onLoginSuccess })
          }
          handleResendCode={(onResent) => void startLogin(msisdn, onResent)}
          handleClose={startAgain}
        />
      )}
    </LoginPage>
  );
}
