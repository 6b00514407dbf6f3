/*
 * Checks which entries of the More menu are left visible for a role, a sign-on status and a set of
 * feature flags, and in which order.
 */
import {
  emptyUserSession,
  SessionProviderRoleEnum,
  SSOStatusEnum,
  UserAccountType,
  type FeatureFlags,
} from 'tavro_library';
import { moreOptionsList } from './moreOptionsList';

const { ADMIN, GUEST_BAU, INITIAL, NONE, USER } = SessionProviderRoleEnum;

// The last column holds the ids in menu order, joined by spaces. The third row expects EarnRewards
// although enableHideMgmFunctions is on, which holds only if hasGamesKit is true where the tests
// run. In the fourth row neither rewards entry is left.
test.each<[SessionProviderRoleEnum, SSOStatusEnum, (keyof FeatureFlags)[], string]>([
  [NONE, SSOStatusEnum.ACTIVE, ['isAlgoliaSearchActive'], 'Search TermsConditions'],
  [
    USER,
    SSOStatusEnum.ACTIVE,
    [],
    'Inbox History PaymentPreferences Rewards MyOrder TermsConditions',
  ],
  [
    ADMIN,
    SSOStatusEnum.ACTIVE,
    ['enableCMSGamificationOnReVidad', 'isPelmar1732LoyaltyIt1Enabled', 'enableHideMgmFunctions'],
    'Inbox History PaymentPreferences EarnRewards MyOrder Help TermsConditions',
  ],
  [
    ADMIN,
    SSOStatusEnum.ACTIVE,
    ['enableHideMgmFunctions'],
    'Inbox History PaymentPreferences MyOrder TermsConditions',
  ],
  [ADMIN, SSOStatusEnum.CREATED, ['isPelmar1732LoyaltyIt1Enabled'], 'TermsConditions'],
  [
    GUEST_BAU,
    SSOStatusEnum.ACTIVE,
    ['isPelmar1732LoyaltyIt1Enabled', 'isAlgoliaSearchActive'],
    'MyOrder TermsConditions',
  ],
  [INITIAL, SSOStatusEnum.ACTIVE, ['isAlgoliaSearchActive'], 'History MyOrder TermsConditions'],
])('the role %s, %s, with the flags %j finds %s', (role, SSOStatus, flags, shown) => {
  // Only NONE counts as signed out. Flags that a row doesn't list are absent here, not false, so
  // the rules must treat undefined as off.
  const options = moreOptionsList({
    session: {
      ...emptyUserSession,
      isUserAuthenticated: role !== NONE,
      userType: UserAccountType.CUSTOMER,
      role,
      SSOStatus,
    },
    featureToggle: Object.fromEntries(flags.map((flag) => [flag, true])),
  });
  const ids = options.filter(({ hidden }) => !hidden).map(({ id }) => id);
  expect(ids.join(' ')).toBe(shown);
});
