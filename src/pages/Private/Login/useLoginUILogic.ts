import { useFeedbackOperations, useSessionOperationsV2 } from 'tavro_library';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { useAttemptLock } from './useAttemptLock';
import { useLoginNavigation } from './useLoginNavigation';

/** The second generation of the login. */
export function useLoginUILogic({ onCodeSent }: { onCodeSent: (lifetime: number) => void }) {
  const { isLoading } = useFeedbackOperations();
  const { openNext } = useLoginNavigation();
  const { mayAskForCode, resetRetry } = useAttemptLock();
  const { otpError, loginError, resetLoginStatus, createUserOtp, authenticateUserByOtp } =
    useSessionOperationsV2({ showToastErrorCallback: useToast().showToastError });

  return {
    otpError,
    loginError,
    isLoading,
    resetLoginStatus,
    authenticateUserByOtp,

    startLogin: async (msisdn: string, onResent?: () => void) => {
      if (!(await mayAskForCode())) return;
      await createUserOtp(msisdn, (lifetime) => {
        onCodeSent(lifetime);
        onResent?.();
      });
    },

    onLoginSuccess: (isRegistered: boolean) => {
      void resetRetry();
      openNext(isRegistered);
    },
  };
}
