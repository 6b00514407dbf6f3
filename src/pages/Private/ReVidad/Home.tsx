/*
 * Chooses between three homes by the session's role and sign-on status, and keeps no state itself.
 */
import { SessionProviderRoleEnum, SSOStatusEnum, useSession } from 'tavro_library';
import { HomePage } from './HomePage';
import { RegisteringHome } from './unfinished/RegisteringHome';
import { ReVidadGuestHome } from './unfinished/ReVidadGuestHome';

/** The first tab of those who are signed in. */
export function Home() {
  const { role, SSOStatus } = useSession().session;
  // Tested before the status, so the INITIAL role gets the guest home whatever its SSOStatus is.
  if (role === SessionProviderRoleEnum.INITIAL) return <ReVidadGuestHome />;
  if (SSOStatus !== SSOStatusEnum.ACTIVE) return <RegisteringHome userSSOStatus={SSOStatus} />;
  return <HomePage />;
}
