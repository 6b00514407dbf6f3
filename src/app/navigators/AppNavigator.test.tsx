/*
 * Runs the real navigators with the session, basket and feedback providers around them, and mocks
 * the pages. A test signs somebody in, navigates or presses a tab, and then compares the path of
 * routes on screen. Pages can be told to load or to refuse being left through two module
 * variables. The contexts are read through a probe inside the tree, which lets a test change the
 * session or the basket from outside.
 */
import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import {
  use,
  useLayoutEffect,
  useSyncExternalStore,
  type ComponentProps,
  type ContextType,
} from 'react';
import { Pressable } from 'react-native';
import {
  BasketProvider,
  createStore,
  emptyUserSession,
  FeedbackContext,
  FeedbackProvider,
  SessionContext,
  SessionProvider,
  SessionProviderRoleEnum,
  ShopBasketContext,
  SSOStatusEnum,
  UserAccountType,
  type UserSession,
} from 'tavro_library';
import { BasketContext, BasketManager } from '../../components/Basket/BasketManager';
import { exampleBasket } from '../../components/Basket/exampleBasket';
import {
  getStateOfLink,
  handleCheckoutNavigation,
  navigate,
  navigationRef,
  openProductAbove,
  push,
  resetNavigation,
  useStay,
} from '../../navigation';
import { exampleProduct } from '../../pages/Private/Shop/exampleProducts';
import { AppNavigator } from './AppNavigator';
import { NavigationContainer } from './NavigationContainer';
import type { PageProps } from './createRouteStack';

/** The page that is not to be left. */
const held = createStore<string | undefined>(undefined);
// The store outlives a test, so a page left held would block the navigation of the next one.
afterEach(() => held.set(undefined));

/** Pages load as they are opened. */
let mockLoads = false;

// Where the pages lead to is their own matter.
function MockPage({ customBack, route }: PageProps) {
  // The page holds itself while the store has its route's name, so a test can hold and release it
  // without touching the page.
  useStay(useSyncExternalStore(held.subscribe, held.get) === route.name);
  const { showLoading } = use(FeedbackContext);
  // The flag is read when a page is mounted, so it has to be set before the change that draws new
  // pages.
  useLayoutEffect(() => {
    if (mockLoads) showLoading();
  }, [showLoading]);
  // The button exists only for a page that was given customBack, so finding it also proves that
  // the navigator passed one.
  return (
    customBack && <Pressable role="button" aria-label="accessibility.back" onPress={customBack} />
  );
}
// Jest moves this call above the imports and lets the factory use outer names only if they begin
// with mock, in whatever case.
jest.mock('./page', () => ({ page: () => MockPage }));

const { ADMIN, GUEST_BAU, INITIAL, USER } = SessionProviderRoleEnum;

const signedInAs = (role: SessionProviderRoleEnum, SSOStatus = SSOStatusEnum.ACTIVE) => ({
  ...emptyUserSession,
  isUserAuthenticated: true,
  userType: UserAccountType.CUSTOMER,
  role,
  SSOStatus,
});

type Holders = ContextType<typeof SessionContext> &
  ContextType<typeof ShopBasketContext> &
  ContextType<typeof BasketContext> &
  ContextType<typeof FeedbackContext>;
/**
 * Replaced whenever the probe renders, so read it afresh after each act; a copy taken earlier
 * keeps the old values.
 */
let holders: Holders;

/**
 * Has to be drawn below all four providers, or a context would give its default value.
 */
function HolderProbe() {
  holders = {
    ...use(SessionContext),
    ...use(ShopBasketContext),
    ...use(BasketContext),
    ...use(FeedbackContext),
  };
  return null;
}

// Tab presses finish with a later frame, and fake timers let a test decide when that comes.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Without an initial state the navigators choose where to begin; a link passes its own.
 */
function draw(initialState?: ComponentProps<typeof NavigationContainer>['initialState']) {
  render(
    <FeedbackProvider>
      <SessionProvider>
        <BasketProvider>
          <BasketManager>
            <HolderProbe />
            <NavigationContainer initialState={initialState}>
              <AppNavigator />
            </NavigationContainer>
          </BasketManager>
        </BasketProvider>
      </SessionProvider>
    </FeedbackProvider>,
  );
}

/**
 * The session comes first, in an act of its own, so that the routes of the role exist when the
 * reset asks for them.
 */
function start(session: UserSession) {
  draw();
  act(() => holders.setSession(session));
  act(() => resetNavigation([{ name: 'App' }]));
}

/**
 * Changes state, so it has to be called within act.
 */
const fillBasket = () => holders.updateBasket(exampleBasket);

/** The routes on screen, from the root to the innermost. */
function getShown() {
  const names: string[] = [];
  let state: ReturnType<typeof navigationRef.getRootState> | undefined =
    navigationRef.getRootState();
  // Follows the focused route of each navigator downwards and ends at one without a nested state,
  // which gives a path such as 'App > ShopStack > Shop'.
  while (state) {
    const route: (typeof state.routes)[number] | undefined = state.routes[state.index];
    if (route) names.push(route.name);
    state = route?.state as typeof state;
  }
  return names.join(' > ');
}

/**
 * The tabs are the children of the first root route, whatever has been opened above it.
 */
const getTabs = () => navigationRef.getRootState()?.routes[0]?.state?.routes;

function pressTab(name: string) {
  fireEvent.press(screen.getByRole('button', { name: `common.navigation.${name}` }));
  // A stack whose tab is pressed returns to its first screen with the next frame.
  act(() => jest.runOnlyPendingTimers());
}

const profile = { screen: 'ReVidadStack', params: { screen: 'Profile' } };

// The same reset to App ends on different first pages by role, nested params lead past the first
// page, and an account in the state CREATED arrives at the registration.
test.each([
  [{ name: 'App' }, signedInAs(ADMIN), 'App > ReVidadStack > Home'],
  [{ name: 'App' }, signedInAs(INITIAL), 'App > ReVidadStack > Home'],
  [{ name: 'App' }, signedInAs(GUEST_BAU), 'App > HelpStack > Help'],
  [{ name: 'App', params: profile }, signedInAs(ADMIN), 'App > ReVidadStack > Profile'],
  [
    { name: 'RegisterStack' },
    signedInAs(ADMIN, SSOStatusEnum.CREATED),
    'App > Auth > RegisterStack > Register',
  ],
])(
  'a reset to %j arrives, though signing in removes the login that asks',
  (route, session, shown) => {
    start(emptyUserSession);
    // The first round resets in the same act as the sign-in, before the new routes are drawn; the
    // second resets afterwards. Both orders have to arrive at the same page.
    for (const isDrawnFirst of [false, true]) {
      act(() => holders.setSession(emptyUserSession));
      act(() => navigate('Login'));
      expect(getShown()).toBe('App > Auth > Login');
      act(() => {
        holders.setSession(session);
        if (!isDrawnFirst) resetNavigation([route]);
      });
      if (isDrawnFirst) act(() => resetNavigation([route]));
      expect(getShown()).toBe(shown);
    }
  },
);

test.each([true, false])(
  'what loads for the tabs of one user ends with them, unless the next ones load too: %s',
  (loads) => {
    start(signedInAs(ADMIN));
    // This loading belongs to the admin's pages, which the change of session below takes away.
    act(() => holders.showLoading());
    mockLoads = loads;
    act(() => holders.setSession(signedInAs(GUEST_BAU)));
    // Turned off before the checks, as the variable would otherwise reach into later tests.
    mockLoads = false;
    expect(getShown()).toBe('App > HelpStack > Help');
    expect(holders.isLoading).toBe(loads);
  },
);

// The first case stays on the page where the registration begins, the second moves on to its
// success page.
test.each([
  ['Register', () => {}],
  ['RegisterSuccess', () => navigate('RegisterSuccess')],
])('the registration ends on its page %s, though the session knows of it by then', (page, open) => {
  start(signedInAs(ADMIN, SSOStatusEnum.CREATED));
  act(open);
  // The session turns active here while the registration is open, and that alone must not close
  // it.
  act(() => holders.setSession(signedInAs(ADMIN)));
  expect(getShown()).toBe(`App > Auth > RegisterStack > ${page}`);
  act(() => resetNavigation([{ name: 'App' }]));
  expect(getShown()).toBe('App > ReVidadStack > Home');
  // Once the registration was left, an active account can't get back to it, so the page stays the
  // same.
  act(() => navigate('RegisterStack'));
  expect(getShown()).toBe('App > ReVidadStack > Home');
});

// An undefined last column means that the role may not go there. The same target can differ by
// role: the Inbox is refused to GUEST_BAU and opened for USER.
test.each<[SessionProviderRoleEnum, Parameters<typeof navigate>, string | undefined]>([
  [GUEST_BAU, ['App', { screen: 'ShopStack' }], undefined],
  [GUEST_BAU, ['More', { screen: 'Inbox' }], undefined],
  [GUEST_BAU, ['More', { screen: 'myOrder' }], 'App > More > myOrder'],
  [INITIAL, ['App', { screen: 'RechargeStack' }], undefined],
  [INITIAL, ['Auth', { screen: 'Login' }], undefined],
  [USER, ['Login'], undefined],
  [USER, ['More', { screen: 'Inbox' }], 'App > More > Inbox'],
  [USER, ['GiftPackageSelector'], 'App > ShopStack > GiftStack'],
  [USER, ['ReVidadStack', { screen: 'Profile' }], 'App > ReVidadStack > Profile'],
])('for the role %s, going to %j leads to %s', (role, target, shown) => {
  start(signedInAs(role));
  // Starting from the checkout makes a refusal visible, since the path then still reads
  // CheckoutStack and not the first page of some tab.
  act(() => navigate('CheckoutStack'));
  act(() => navigate(...target));
  expect(getShown()).toBe(shown ?? 'CheckoutStack');
});

test('the shop basket has one checkout, and a basket bought at once another above it', () => {
  start(signedInAs(USER));
  // Returns the names of the root routes, so a checkout opened twice shows up twice. The last
  // argument plays whether the page that asks is still in focus.
  const openCheckout = (basketBuyNowId?: string, isStillThere = true) => {
    act(() =>
      handleCheckoutNavigation({
        navigation: { push, isFocused: () => isStillThere },
        navigateToNewCheckout: true,
        basketBuyNowId,
      }),
    );
    return navigationRef.getRootState()?.routes.map(({ name }) => name);
  };
  openCheckout();
  // Another page is opened in between, and the shop's checkout still must not appear a second
  // time.
  act(() => navigate('SimSelfActivation'));
  expect(openCheckout()).toEqual(['App', 'CheckoutV2Stack']);
  expect(openCheckout('CART-2')).toEqual(['App', 'CheckoutV2Stack', 'CheckoutV2Stack']);
  // Whoever has left the page of the purchase isn't led to its payment.
  openCheckout('CART-4', false);
  // CART-4 was asked for by a page out of focus, so the checkout of CART-2 is still the current
  // one.
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ basketBuyNowId: 'CART-2' });

  // As for the result of an earlier one, which somebody asks to see.
  act(() => held.set('CheckoutV2Stack'));
  // The count stays at three while the current checkout is held. After the release, going back
  // leads to CART-3 and not to the shop's checkout.
  expect(openCheckout('CART-3')).toHaveLength(3);
  act(() => held.set(undefined));
  act(() => navigationRef.goBack());
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ basketBuyNowId: 'CART-3' });
});

test('a product opens above another one, and from where no stack has its page in the shop', () => {
  start(signedInAs(USER));
  // Opens the product directly under App, so there is no shop stack yet to put another product in.
  act(() => navigate('App', { screen: 'ShopProductDetails', params: { id: 'P0' } }));
  expect(getShown()).toBe('App > ShopProductDetails');
  act(() => openProductAbove(exampleProduct('P1')));
  // Both products share a route name, yet P2 must not replace P1: going back has to find P1 again.
  act(() => openProductAbove(exampleProduct('P2')));
  expect(getShown()).toBe('App > ShopStack > ShopProductDetails');
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ id: 'P2' });
  act(() => navigationRef.goBack());
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ id: 'P1' });
});

test.each([ADMIN, INITIAL])('a forced logout of the role %s is served once', (role) => {
  start(signedInAs(role));
  act(fillBasket);
  // Opened above the tabs, so the check for a single root route below shows that the logout has
  // removed it.
  act(() => navigate('CheckoutStack'));
  act(() => holders.clearUserSession(true));
  expect(getShown()).toBe('App > Auth > Login');
  expect(navigationRef.getRootState()?.routes).toHaveLength(1);
  expect(holders.basket.id).toBe('');

  // Another request of the same moment is refused too.
  const before = navigationRef.getRootState();
  // Filled again so that a second clearing would be noticed: CART-1 has to survive the repeated
  // logout.
  act(fillBasket);
  act(() => holders.clearUserSession(true));
  expect(navigationRef.getRootState()).toEqual(before);
  expect(holders.basket.id).toBe('CART-1');
  // The mark of a forced logout must not stay behind.
  expect(holders.session.wasLogoutForced).toBe(false);
});

test('no page of a user stays open for the next one', () => {
  start(signedInAs(USER));
  act(() => openProductAbove(exampleProduct('P1')));
  // Here the logout is not forced, so the visitor stays in the shop, but on its first page instead
  // of the product.
  act(() => holders.clearUserSession());
  expect(getShown()).toBe('App > ShopStack > Shop');
});

test('whoever is signed out while the app starts begins at the login', () => {
  start(signedInAs(USER));
  screen.unmount();
  // Calls the function kept from the tree just removed, so the logout has happened before the next
  // tree renders for the first time.
  holders.clearUserSession(true);
  draw();
  expect(getShown()).toBe('App > Auth > Login');
});

test('the back button of the More area leads to the first tab, and the area begins anew', () => {
  start(signedInAs(USER));
  // Visits the shop first, so that arriving at Home shows that the button leads to the first tab
  // and not to the one before.
  pressTab('shop');
  act(() => navigate('More', { screen: 'Inbox' }));
  fireEvent.press(screen.getByRole('button', { name: 'accessibility.back' }));
  expect(getShown()).toBe('App > ReVidadStack > Home');
  act(() => navigate('More'));
  // The area was left at its Inbox; opening it without a screen has to give Search again.
  expect(getShown()).toBe('App > More > Search');
});

test('the arrow of a page that a link has led to leads on to the first page', () => {
  start(signedInAs(USER));
  act(() => resetNavigation([{ name: 'ShopStack' }]));
  // Profile is opened with no Home beneath it in its stack, as a link would do it.
  act(() => navigate('ReVidadStack', { screen: 'Profile' }));
  // The source is the key of the route whose arrow was pressed, which tells a late press on a page
  // already left from one on the current page.
  const pressArrow = (source?: string) =>
    act(() => navigationRef.dispatch({ ...CommonActions.goBack(), source }));
  // One that was left already.
  pressArrow('Home-1');
  expect(getShown()).toBe('App > ReVidadStack > Profile');
  pressArrow(navigationRef.getCurrentRoute()?.key);
  expect(getShown()).toBe('App > ReVidadStack > Home');
});

describe.each(['CheckoutV2Stack', 'RechargeStack'])('while %s has to stay', (page) => {
  beforeEach(() => {
    start(signedInAs(USER));
    act(() => navigate(page));
    act(() => held.set(page));
    // Both of these are refused while the page is held, and the later one, Profile, is what gets
    // remembered.
    act(() => navigate('More', { screen: 'Inbox' }));
    act(() => navigate('ReVidadStack', { screen: 'Profile' }));
    expect(getShown()).toMatch(page);
  });
  // Asks for the shop, so a test that ends on Profile shows that the remembered target went before
  // the one asked for.
  const leave = () => act(() => resetNavigation([{ name: 'ShopStack' }]));

  test('whoever is led away goes there when its end was seen', () => {
    act(() => held.set(undefined));
    // The release alone moves nobody; the remembered target waits until the page is left.
    expect(getShown()).toMatch(page);
    leave();
    expect(getShown()).toBe('App > ReVidadStack > Profile');
  });

  test('whoever then chooses where to go arrives there', () => {
    act(() => held.set(undefined));
    // A choice made after the release counts for more than the remembered Profile.
    act(() => navigate('More', { screen: 'myOrder' }));
    expect(getShown()).toBe('App > More > myOrder');
  });

  test('nobody goes where the user before was led', () => {
    // Another sign-in follows with the same role, so it is the logout and not a lack of rights
    // that makes the app forget Profile.
    act(() => holders.clearUserSession());
    act(() => holders.setSession(signedInAs(USER)));
    leave();
    expect(getShown()).toBe('App > ShopStack > Shop');
  });
});

test('the help opens above what has to stay, and leads nowhere else', () => {
  start(signedInAs(USER));
  act(() => navigate('CheckoutV2Stack'));
  act(() => held.set('CheckoutV2Stack'));
  act(() => navigate('JourneyHelp'));
  // Tried from the help itself, which must not become a way around the page held beneath it.
  act(() => navigate('More', { screen: 'Inbox' }));
  expect(getShown()).toBe('JourneyHelp');
  act(() => navigationRef.goBack());
  expect(getShown()).toBe('CheckoutV2Stack');
});

test('a link starts the app in its tab, and means nothing to later visits of the tab', () => {
  // The category in the address arrives as selectedCategory in the params of the tab, not of a
  // page inside it.
  const url = 'https://x/shop.html?dl_shopcat=Plans';
  draw(getStateOfLink({ link: { url }, session: emptyUserSession }));
  const getCategory = () => getTabs()?.find(({ name }) => name === 'ShopStack')?.params;
  expect(getShown()).toBe('App > ShopStack > Shop');
  expect(getCategory()).toMatchObject({ selectedCategory: 'Plans' });

  pressTab('helpScreen');
  pressTab('shop');
  expect(getShown()).toBe('App > ShopStack > Shop');
  // The key itself has to be gone: a category left in the params would choose Plans again on this
  // visit.
  expect(getCategory()).not.toHaveProperty('selectedCategory');
});

test('a link to a category brings it to the shop, which can forget it', () => {
  start(signedInAs(USER));
  // The mocked page may draw nothing at all, so it can't be found by role or text and is looked up
  // by its component.
  const getShop = () =>
    screen.UNSAFE_getAllByType(MockPage).find(({ props }) => props.route.name === 'Shop')?.props;
  act(() =>
    navigate('App', { screen: 'ShopStack', params: { screen: 'Shop', selectedCategory: 'Plans' } }),
  );
  expect(getShop()?.params).toMatchObject({ selectedCategory: 'Plans' });
  // The page clears the choice through the navigation of its stack, as the category was given to
  // the stack and not to the page alone.
  act(() => getShop()?.shopStackNavigation.setParams({ selectedCategory: '' }));
  expect(getShop()?.params).toMatchObject({ selectedCategory: '' });
  expect(getShown()).toBe('App > ShopStack > Shop');
});

test('the shop button returns to the shop, or opens the basket once there is something in it', () => {
  start(signedInAs(USER));
  pressTab('shop');
  // With an empty basket the press below closes this page and shows the shop's first one.
  act(() => navigate('ShopSIMBYOP'));
  pressTab('shop');
  expect(getShown()).toBe('App > ShopStack > Shop');

  act(() => navigate('ShopSIMBYOP'));
  act(fillBasket);
  pressTab('shop');
  // The same press with a filled basket opens the basket and leaves the page beneath it as it was.
  expect(getShown()).toBe('App > ShopStack > ShopSIMBYOP');
  expect(holders.basketStatus.basketUIStatus).toBe('open');
});

test('what is open above the tabs closes when another page comes into view', () => {
  start(signedInAs(ADMIN));
  const option = 'common.reVidad.actionLabels.doviRecharge';
  pressTab('recharge');
  expect(screen.getByText(option)).toBeTruthy();
  act(() => navigate('App', { screen: 'ShopStack' }));
  // Pending timers have to run before the option may be expected to be gone.
  act(() => jest.runOnlyPendingTimers());
  expect(screen.queryByText(option)).toBeNull();

  act(fillBasket);
  pressTab('shop');
  expect(holders.basketStatus.basketUIStatus).toBe('open');
  // Leaving for another page has to close the basket too, not just the options for recharging.
  act(() => navigate('More', { screen: 'Inbox' }));
  expect(holders.basketStatus.basketUIStatus).toBe('closed');
});

test('recharging asks a visitor to sign in, and offers a customer what the role may do', () => {
  start(emptyUserSession);
  // Begins in the shop, so that the login below can only come from the press on the tab.
  act(() => navigate('App', { screen: 'ShopStack' }));
  pressTab('recharge');
  expect(getShown()).toBe('App > Auth > Login');

  const manage = 'header.topNavigation.manageBalance';
  // Pairs a role with how often the option to manage the balance is offered: not at all for USER,
  // once for ADMIN.
  for (const [role, optionCount] of [
    [USER, 0],
    [ADMIN, 1],
  ] as const) {
    act(() => holders.setSession(signedInAs(role)));
    act(() => resetNavigation([{ name: 'App' }]));
    pressTab('recharge');
    expect(screen.queryAllByText(manage)).toHaveLength(optionCount);
  }
  // Relies on ADMIN being last in the list above, whose options are still open here.
  fireEvent.press(screen.getByText('common.reVidad.actionLabels.doviRecharge'));
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'RechargeStack',
    params: { rechargeType: 'dovi_card' },
  });
});
