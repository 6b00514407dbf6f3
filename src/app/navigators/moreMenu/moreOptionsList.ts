/*
 * Decides which entries the More menu offers to a visitor. A single table holds the entries in the
 * order of the menu, each with a rule named isFor that looks at the session and the feature flags.
 * moreOptionsList runs each rule and returns all the entries, with the rule replaced by a hidden
 * mark, so the caller has to filter them before drawing.
 */
import { SessionProviderRoleEnum, type FeatureFlags } from 'tavro_library';
import {
  AppStackScreensEnum,
  isCustomer,
  isMirelOnTabbar,
  type LinkSession,
} from '../../../navigation';
import { hasGamesKit } from '../../../platform/games';
import { EnvironmentConfig } from '../../../settings';

interface MenuVisitor {
  session: LinkSession;
  /**
   * Flags may be absent. The rules test them with === true or with !, and both take undefined as
   * off.
   */
  featureToggle: Partial<FeatureFlags>;
}

interface MenuEntry {
  /**
   * Has to be unique, since the menu uses it as the React key of the row.
   */
  id: string;
  /** The route of the More stack that it opens. */
  stack?: string;
  /** What it opens outside the app instead. */
  url?: { ar: string; en: string };
  /** A key of the icon table. */
  icon: string;
  /** The key of its text. */
  label: string;
}

export interface MoreOption extends MenuEntry {
  hidden: boolean;
}

type MenuRule = (visitor: MenuVisitor) => boolean;

const { GUEST_BAU, INITIAL } = SessionProviderRoleEnum;

/**
 * Builds a rule that first asks for a customer and then turns away the roles listed. For example,
 * a customer with the role INITIAL passes isCustomerExcept(GUEST_BAU) and sees History, but fails
 * hasFullMenu and doesn't see Inbox.
 */
const isCustomerExcept =
  (...roles: SessionProviderRoleEnum[]): MenuRule =>
  (visitor) =>
    isCustomer(visitor) && !roles.includes(visitor.session.role);
const hasFullMenu = isCustomerExcept(GUEST_BAU, INITIAL);

const entries: readonly (MenuEntry & { isFor: MenuRule })[] = [
  {
    id: 'Inbox',
    stack: AppStackScreensEnum.INBOX,
    icon: 'Email',
    label: 'header.sideNavigation.inbox',
    isFor: hasFullMenu,
  },
  {
    id: 'History',
    stack: AppStackScreensEnum.HISTORY,
    icon: 'History',
    label: 'header.sideNavigation.history',
    isFor: isCustomerExcept(GUEST_BAU),
  },
  {
    id: 'PaymentPreferences',
    stack: AppStackScreensEnum.PAYMENT_PREFERENCES,
    icon: 'Wallet',
    label: 'header.sideNavigation.paymentPreferences',
    isFor: hasFullMenu,
  },
  {
    id: 'Rewards',
    stack: AppStackScreensEnum.REWARDS,
    icon: 'Rewards',
    label: 'header.sideNavigation.rewards',
    // enableCMSGamificationOnReVidad keeps this entry and EarnRewards from appearing together.
    // Both can be hidden at once: with that flag off and enableHideMgmFunctions on, neither rule
    // holds.
    isFor: (visitor) =>
      hasFullMenu(visitor) &&
      !visitor.featureToggle.enableCMSGamificationOnReVidad &&
      !visitor.featureToggle.enableHideMgmFunctions,
  },
  {
    id: 'EarnRewards',
    stack: AppStackScreensEnum.EARN_REWARDS,
    icon: 'Rewards',
    label: 'header.sideNavigation.earnRewards',
    // Without games and invitations its page would be empty.
    isFor: (visitor) =>
      hasFullMenu(visitor) &&
      visitor.featureToggle.enableCMSGamificationOnReVidad === true &&
      (hasGamesKit || !visitor.featureToggle.enableHideMgmFunctions),
  },
  {
    id: 'Search',
    stack: AppStackScreensEnum.SEARCH,
    icon: 'Search',
    label: 'header.sideNavigation.search',
    // Doesn't ask for a customer, unlike most entries, so people who aren't signed in find the
    // search too once its flag is on.
    isFor: ({ session, featureToggle }) =>
      ![GUEST_BAU, INITIAL].includes(session.role) && featureToggle.isAlgoliaSearchActive === true,
  },
  {
    id: 'MyOrder',
    stack: AppStackScreensEnum.MY_ORDER,
    icon: 'MyOrder',
    label: 'header.sideNavigation.myOrders',
    isFor: isCustomer,
  },
  {
    id: 'Help',
    stack: AppStackScreensEnum.HELP_STACK,
    icon: 'Help',
    label: 'modals.tabmenu.more.options.help',
    // isMirelOnTabbar takes the flags beside the session in one flat object, hence the spread.
    isFor: ({ session, featureToggle }) => isMirelOnTabbar({ session, ...featureToggle }),
  },
  {
    id: 'TermsConditions',
    url: {
      ar: EnvironmentConfig.TERMS_AND_CONDITIONS_LINK_AR,
      en: EnvironmentConfig.TERMS_AND_CONDITIONS_LINK_EN,
    },
    icon: 'InfoV2',
    label: 'modals.tabmenu.more.options.termsAndConditions',
    isFor: () => true,
  },
];

/** The menu's entries in their order, those that the visitor doesn't see marked as hidden. */
export const moreOptionsList = (visitor: MenuVisitor): MoreOption[] =>
  entries.map(({ isFor, ...entry }) => ({ ...entry, hidden: !isFor(visitor) }));
