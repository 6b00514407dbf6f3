import {
  isUserRegistered,
  SessionProviderRoleEnum,
  UserAccountType,
  type UserSession,
} from 'tavro_library';

/** What of the session decides who finds which routes. */
export type LinkSession = Pick<
  UserSession,
  'isUserAuthenticated' | 'userType' | 'SSOStatus' | 'role'
>;

/** Who is using the app. */
export interface Visitor {
  session: LinkSession;
  isPelmar1732LoyaltyIt1Enabled?: boolean;
}

const ROLES_WITHOUT_MIREL = [SessionProviderRoleEnum.GUEST_BAU, SessionProviderRoleEnum.INITIAL];

export const isSignedIn = ({ session }: Visitor): boolean => session.isUserAuthenticated;

/** Signed in, with a line that is registered. */
export const isCustomer = ({ session }: Visitor): boolean =>
  session.isUserAuthenticated && isUserRegistered(session.SSOStatus);

/** Whether the loyalty tab takes the place of the help tab. */
export const isMirelOnTabbar = (visitor: Visitor): boolean =>
  isCustomer(visitor) &&
  visitor.session.userType === UserAccountType.CUSTOMER &&
  !ROLES_WITHOUT_MIREL.includes(visitor.session.role) &&
  visitor.isPelmar1732LoyaltyIt1Enabled === true;
