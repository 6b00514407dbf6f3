/*
 * Ties the session operations to the attempt lock and to navigation. A request for a code, first
 * or repeated, passes through askForCode before createUserOtp runs; a successful sign-in clears
 * the count of attempts and opens the next screen.
 */
import { useFeedbackOperations, useSessionOperationsV2 } from 'tavro_library';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { useAttemptLock } from './useAttemptLock';
import { useLoginNavigation } from './useLoginNavigation';

/** The second generation of the login. */
export function useLoginUILogic({ onCodeSent }: { onCodeSent: (lifetime: number) => void }) {
  const { isLoading } = useFeedbackOperations();
  const { openNext } = useLoginNavigation();
  const { showToastError } = useToast();
  const { askForCode, resetRetry } = useAttemptLock({ isOn: true });
  const {
    otpError,
    loginError,
    finishLogin,
    resetLoginStatus,
    createUserOtp,
    authenticateUserByOtp,
  } = useSessionOperationsV2({ showToastErrorCallback: showToastError });

  return {
    otpError,
    loginError,
    finishLogin,
    isLoading,
    resetLoginStatus,
    authenticateUserByOtp,

    startLogin: (msisdn: string, onResent?: () => void) =>
      askForCode(() =>
        createUserOtp(msisdn, (lifetime) => {
          // The new lifetime is handed over before onResent runs. A first request has no onResent,
          // so only the lifetime is reported.
          onCodeSent(lifetime);
          onResent?.();
        }),
      ),

    onLoginSuccess: (isRegistered: boolean) => {
      // Not awaited, so moving on doesn't wait for the count to be cleared.
      void resetRetry();
      openNext(isRegistered);
    },
  };
}
