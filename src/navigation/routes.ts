import { SessionProviderRoleEnum } from 'tavro_library';
import { isRouteParams, type RouteParams } from './routeParams';
import {
  AppStackScreensEnum,
  AuthStackEnum,
  CheckoutScreensEnum,
  CheckoutStackV2ScreensEnum,
  HelpStackScreensEnum,
  MirelStackScreensEnum,
  RechargeStackScreensEnum,
  RegisterStackScreensEnum,
  ReVidadStackScreensEnum,
  ShopStackScreensEnum,
} from './screenNames';
import { isCustomer, isMirelOnTabbar, isSignedIn, type Visitor } from './visitor';

type VisitorRule = (visitor: Visitor) => boolean;

export interface RouteRule {
  /** Who finds the route; everyone when not given. */
  isFor?: VisitorRule;
  /** Who may finish there once it is open, though it isn't for them any more. */
  mayStay?: VisitorRule;
}

export interface TabRule extends RouteRule {
  /** On which of the tab's screens the tab bar shows. */
  bar: 'everywhere' | 'nowhere' | { exceptOn: readonly string[] } | { onlyOn: readonly string[] };
  /** Who has a button for it; everyone when not given. */
  hasButton?: VisitorRule;
}

type Routes<Rule = RouteRule> = Readonly<Record<string, Rule | undefined>>;

const App = AppStackScreensEnum;
const Home = ReVidadStackScreensEnum;

const not =
  (rule: VisitorRule): VisitorRule =>
  (visitor) =>
    !rule(visitor);
const nobody = () => false;

const isSignedInWithFullMenu: VisitorRule = (visitor) =>
  isSignedIn(visitor) && visitor.session.role !== SessionProviderRoleEnum.GUEST_BAU;

/** An initial guest has neither an account nor a line yet. */
const hasAccount: VisitorRule = ({ session }) => session.role !== SessionProviderRoleEnum.INITIAL;

const holdAll = (names: Readonly<Record<string, string>>): Routes =>
  Object.fromEntries(Object.values(names).map((name) => [name, {}]));

/** The screens of each stack, in its order; the first is the one that it opens on. */
export const stacks = {
  [App.MY_TAVRO_STACK]: {
    [Home.HOME]: {},
    [Home.PROFILE]: {},
    [Home.MORE_OPTIONS]: {},
    [Home.SELF_ACTIVATION_DOWNLOAD]: {},
    [Home.PRODUCT_DETAIL]: {},
    [Home.SHARED]: {},
    [Home.UPGRADE_DOWNGRADE]: {},
    [Home.MANAGE]: { isFor: hasAccount },
  },
  [AuthStackEnum.AUTH]: {
    [AuthStackEnum.REGISTER_STACK]: {
      isFor: (visitor) => isSignedIn(visitor) && !isCustomer(visitor),
      // Its last page tells of the success, when the session may know of it already.
      mayStay: isSignedIn,
    },
    [AuthStackEnum.ONBOARDING_STACK]: {},
    [AuthStackEnum.LOGIN]: { isFor: not(isSignedIn) },
    [AuthStackEnum.LOGIN_PASSCODE]: { isFor: not(isSignedIn) },
  },
  [AuthStackEnum.ONBOARDING_STACK]: { [AuthStackEnum.ONBOARDING]: {} },
  [AuthStackEnum.REGISTER_STACK]: {
    [RegisterStackScreensEnum.REGISTER]: {},
    [RegisterStackScreensEnum.REGISTER_SUCCESS]: {},
    [RegisterStackScreensEnum.REGISTER_ANOTHER_ACCOUNT]: {},
  },
  [App.SHOP_STACK]: {
    [ShopStackScreensEnum.SHOP]: {},
    [ShopStackScreensEnum.SHOP_PRODUCT_DETAILS]: {},
    [ShopStackScreensEnum.SHOP_SIM_BYOP]: {},
    [ShopStackScreensEnum.GIFT_STACK]: {},
  },
  [ShopStackScreensEnum.GIFT_STACK]: {
    [ShopStackScreensEnum.GIFT]: {},
    [ShopStackScreensEnum.GIFT_PACKAGE_SELECTOR]: {},
  },
  [App.HELP_STACK]: {
    [HelpStackScreensEnum.HELP]: {},
    [HelpStackScreensEnum.TROUBLESHOOTING]: {},
  },
  [App.MIREL_STACK]: {
    [MirelStackScreensEnum.ACCOUNT_DETAILS]: {},
    [MirelStackScreensEnum.PARTNERS]: {},
    [MirelStackScreensEnum.PARTNER_DETAILS]: {},
    [MirelStackScreensEnum.HISTORY]: {},
  },
  [App.RECHARGE_STACK]: {
    [RechargeStackScreensEnum.RECHARGE]: {},
    [RechargeStackScreensEnum.RECHARGE_SUB_SCREENS]: {},
  },
  [App.MORE_STACK]: {
    [App.SEARCH]: {},
    [App.HELP_STACK]: {},
    [App.INBOX]: { isFor: isSignedInWithFullMenu },
    [App.MY_ORDER]: { isFor: isSignedIn },
    [App.REWARDS]: { isFor: isSignedInWithFullMenu },
    [App.EARN_REWARDS]: { isFor: isSignedInWithFullMenu },
    [App.PAYMENT_PREFERENCES]: { isFor: isSignedInWithFullMenu },
    [App.PAYMENT_PREFERENCES_ADD]: { isFor: isSignedInWithFullMenu },
    [App.HISTORY]: { isFor: isSignedInWithFullMenu },
  },
  // Found by name from within: which steps there are is the checkout's own matter.
  [App.CHECKOUT_STACK]: holdAll(CheckoutScreensEnum),
  [App.CHECKOUT_V2_STACK]: holdAll(CheckoutStackV2ScreensEnum),
} satisfies Record<string, Routes>;

const outOfSight = { bar: 'nowhere', hasButton: nobody } as const;
const shop = { bar: { exceptOn: [ShopStackScreensEnum.SHOP_PRODUCT_DETAILS] } };

/** The tabs of each navigator, in their order; the first that the visitor finds is shown first. */
const tabNavigators = {
  AppStack: {
    [App.MY_TAVRO_STACK]: {
      isFor: isCustomer,
      bar: { exceptOn: [Home.SHARED, Home.MORE_OPTIONS, Home.MANAGE] },
    },
    [AuthStackEnum.AUTH]: { bar: 'nowhere', hasButton: not(isCustomer) },
    [App.SHOP_STACK]: shop,
    [App.SHOP_PRODUCT_DETAILS]: outOfSight,
    [App.TRANSFER_OWNERSHIP_ACTIVATION]: outOfSight,
    [App.RECHARGE_STACK]: { bar: 'nowhere' },
    [App.MIREL_STACK]: {
      isFor: isMirelOnTabbar,
      bar: {
        exceptOn: [
          MirelStackScreensEnum.PARTNER_DETAILS,
          MirelStackScreensEnum.PARTNERS,
          MirelStackScreensEnum.HISTORY,
        ],
      },
    },
    [App.HELP_STACK]: { isFor: not(isMirelOnTabbar), bar: 'everywhere' },
    [App.MORE_STACK]: { bar: { onlyOn: [App.MY_ORDER, App.HELP_STACK] } },
  },
  AppStackInitialGuest: {
    [App.MY_TAVRO_STACK]: { bar: 'everywhere' },
    [App.SHOP_STACK]: shop,
    [App.SHOP_PRODUCT_DETAILS]: outOfSight,
    [App.HELP_STACK]: { bar: 'everywhere' },
    [App.MORE_STACK]: { bar: 'everywhere' },
    [App.TRANSFER_OWNERSHIP_ACTIVATION]: outOfSight,
  },
  AppStackGuestBau: {
    [App.HELP_STACK]: { bar: 'everywhere' },
    [App.MORE_STACK]: { bar: 'everywhere' },
  },
} satisfies Record<string, Routes<TabRule>>;

type TabNavigatorName = keyof typeof tabNavigators;
/** The first of them has every tab that the others have. */
export type TabName = keyof typeof tabNavigators.AppStack;

const navigatorsOfGuests: Partial<Record<SessionProviderRoleEnum, TabNavigatorName>> = {
  [SessionProviderRoleEnum.INITIAL]: 'AppStackInitialGuest',
  [SessionProviderRoleEnum.GUEST_BAU]: 'AppStackGuestBau',
};

export const getTabNavigatorName = (role?: SessionProviderRoleEnum): TabNavigatorName =>
  (role && navigatorsOfGuests[role]) ?? 'AppStack';

export const getTabs = (visitor?: Visitor): Readonly<Partial<Record<TabName, TabRule>>> =>
  tabNavigators[getTabNavigatorName(visitor?.session.role)];

/** The root's routes. Only the first holds others; the rest are journeys of their own. */
const rootRoutes: Routes = {
  [App.APP]: {},
  [App.CHECKOUT_STACK]: {},
  [App.CHECKOUT_V2_STACK]: {},
  [App.ESIM_INSTALL]: {},
  [App.SIM_SELF_ACTIVATION]: {},
  [App.JOURNEY_HELP]: {},
};

/** Without a visitor, whether anyone does. */
const isHeld = (rule: RouteRule | undefined, visitor?: Visitor) =>
  rule !== undefined && (!visitor || !rule.isFor || rule.isFor(visitor));

/** The names of the routes that the visitor finds, or may stay on, in their order. */
export const getHeldRoutes = <Name extends string>(
  routes: Readonly<Partial<Record<Name, RouteRule>>>,
  visitor?: Visitor,
  openRoute?: string,
): Name[] =>
  (Object.keys(routes) as Name[]).filter(
    (name) =>
      isHeld(routes[name], visitor) ||
      (name === openRoute && visitor && routes[name]?.mayStay?.(visitor)),
  );

const getRoutesInside = (name: string, visitor?: Visitor): Routes | undefined =>
  name === App.APP ? getTabs(visitor) : (stacks as Record<string, Routes>)[name];

/**
 * The page on which a tab's route opens, or the route itself where it holds no others. The navigation
 * knows it only once the code of the stack in it has been loaded.
 */
export function findFirstPage(name: string, visitor: Visitor): string {
  const inside = name in rootRoutes ? undefined : getRoutesInside(name, visitor);
  const [first] = inside ? getHeldRoutes(inside, visitor) : [];
  return first ? findFirstPage(first, visitor) : name;
}

/**
 * The names that lead from the root to a route; nothing where the visitor, or anyone if none is given,
 * finds no such route.
 */
export function findWay(
  name: string,
  visitor?: Visitor,
  routes: Routes = rootRoutes,
): string[] | undefined {
  if (isHeld(routes[name], visitor)) return [name];
  for (const outer of getHeldRoutes(routes, visitor)) {
    const inside = getRoutesInside(outer, visitor);
    const way = inside && findWay(name, visitor, inside);
    if (way) return [outer, ...way];
  }
  return undefined;
}

/** Whether the visitor finds the screens that the parameters reach into. */
export function holdsScreens(
  name: string,
  params: RouteParams | undefined,
  visitor: Visitor,
): boolean {
  const inside = getRoutesInside(name, visitor);
  const { screen, params: inner } = params ?? {};
  if (!inside || typeof screen !== 'string') return true;
  return (
    isHeld(inside[screen], visitor) &&
    holdsScreens(screen, isRouteParams(inner) ? inner : undefined, visitor)
  );
}
