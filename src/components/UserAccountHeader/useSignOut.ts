import { useSessionOperations } from 'tavro_library';
import { AuthStackEnum, resetNavigation } from '../../navigation';

/** Ends the session and leads to the welcome page. */
export function useSignOut() {
  const { clearUserSession } = useSessionOperations();
  return () => {
    clearUserSession();
    resetNavigation([{ name: AuthStackEnum.AUTH }]);
  };
}
