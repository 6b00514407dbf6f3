import {
  isUserRegistered,
  SessionProviderRoleEnum,
  UserAccountType,
  type UserSession,
} from 'tavro_library';
import type { Navigate } from './navigate';
import { AppStackScreensEnum, HelpStackScreensEnum } from './screenNames';

const ROLES_WITHOUT_MIREL = [SessionProviderRoleEnum.GUEST_BAU, SessionProviderRoleEnum.INITIAL];

export type LinkSession = Pick<
  UserSession,
  'isUserAuthenticated' | 'userType' | 'SSOStatus' | 'role'
>;

interface MirelPlace {
  session: LinkSession;
  isPelmar1732LoyaltyIt1Enabled?: boolean;
}

/** Whether the loyalty tab takes the place of the help tab. */
export const isMirelOnTabbar = ({ session, isPelmar1732LoyaltyIt1Enabled }: MirelPlace): boolean =>
  session.userType === UserAccountType.CUSTOMER &&
  session.isUserAuthenticated &&
  isUserRegistered(session.SSOStatus) &&
  !ROLES_WITHOUT_MIREL.includes(session.role) &&
  isPelmar1732LoyaltyIt1Enabled === true;

/** Opens the help, wherever the session's tabs keep it. */
export function navigateToHelpStack({ navigate, ...place }: MirelPlace & { navigate: Navigate }) {
  const help = {
    screen: AppStackScreensEnum.HELP_STACK,
    params: { screen: HelpStackScreensEnum.HELP },
  };
  navigate(
    AppStackScreensEnum.APP,
    isMirelOnTabbar(place) ? { screen: AppStackScreensEnum.MORE_STACK, params: help } : help,
  );
}
