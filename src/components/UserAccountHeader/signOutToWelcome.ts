import { signOut } from 'tavro_library';
import { AuthStackEnum, resetNavigation } from '../../navigation';

/** Ends the session and leads to the welcome page. */
export function signOutToWelcome() {
  signOut();
  resetNavigation([{ name: AuthStackEnum.AUTH }]);
}
