import { useSessionOperations } from 'tavro_library';
import { AuthStackEnum, resetNavigation } from '../../navigation';
import { leaveLiveChat } from '../../platform/liveChat';

/** Ends the session and leads to the welcome page. */
export function useSignOut() {
  const { clearUserSession } = useSessionOperations();
  return () => {
    leaveLiveChat();
    clearUserSession();
    resetNavigation([{ name: AuthStackEnum.AUTH }]);
  };
}
