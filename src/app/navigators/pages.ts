/*
 * Ties the route names of the tabs and of the journeys above them to the components that draw
 * them. Most pages are wrapped in page, whose import runs only when the page is loaded, so listing
 * one here doesn't fetch its code. Stacks are pages as well and can be nested, as Auth does with
 * OnboardingStack and RegisterStack. The keys given to each stack must match its entry in stacks,
 * or the type check fails. The stacks are created once, as the module loads: creating one during a
 * render would give a new component each time and lose its open screens.
 */
import { AppStackScreensEnum, stacks, type TabName } from '../../navigation';
import { createRouteStack, type Page } from './createRouteStack';
import { createMoreStack } from './createMoreStack';
import { Home, Onboarding, Shop } from './firstPages';
import { page } from './page';

/**
 * Stands under two names: as ProductDetail in ReVidadStack and as the tab route
 * ShopProductDetails. Both share this one constant, so code loaded for one is there for the other.
 * The route ShopProductDetails inside ShopStack is a different page with an import of its own. The
 * import is renamed to Details so that it doesn't shadow the constant.
 */
const ProductDetails = page(() =>
  import('../../pages/Private/Shop/ProductDetails/ProductDetails').then(
    ({ ProductDetails: Details }) => Details,
  ),
);

/**
 * Used in three places: as a tab route of its own, inside the More stack, and by the help of the
 * journeys. Each place mounts it separately and so has its own open screens; only the component
 * and the loaded code are shared. It has to be defined before tabPages, which reads it while the
 * module loads. No props are handed on here, so a customBack given to the stack would not reach
 * Help or TroubleShooting.
 */
const HelpStack = createRouteStack(stacks.HelpStack, {
  Help: page(() => import('../../pages/Private/Help/Help').then(({ Help }) => Help)),
  TroubleShooting: page(() =>
    import('../../pages/Private/Help/TroubleShooting/TroubleShooting').then(
      ({ TroubleShooting }) => TroubleShooting,
    ),
  ),
});

/** The screen of each tab, and below it those of its stack. */
export const tabPages: Readonly<Record<TabName, Page>> = {
  ReVidadStack: createRouteStack(stacks.ReVidadStack, {
    Home,
    Profile: page(() =>
      import('../../pages/Private/Profile/MyProfile').then(({ MyProfile }) => MyProfile),
    ),
    moreOptions: page(() =>
      import('../../pages/Private/MoreOptions/MoreOptions').then(({ MoreOptions }) => MoreOptions),
    ),
    selfActivationDownload: page(() =>
      import('../../pages/Private/SimActivation/SelfActivationDownload').then(
        ({ SelfActivationDownload }) => SelfActivationDownload,
      ),
    ),
    ProductDetail: ProductDetails,
    Shared: page(() =>
      import('../../pages/Private/ReVidad/share/SharePlans').then(({ SharePlans }) => SharePlans),
    ),
    upgradeDowngrade: page(() =>
      import('../../pages/Private/ReVidad/change/UpgradeDowngrade').then(
        ({ UpgradeDowngrade }) => UpgradeDowngrade,
      ),
    ),
    Manage: page(() =>
      import('../../pages/Private/Manage/ManageAccount').then(({ ManageAccount }) => ManageAccount),
    ),
  }),
  Auth: createRouteStack(stacks.Auth, {
    OnboardingStack: createRouteStack(stacks.OnboardingStack, { Onboarding }),
    Login: page(() =>
      import('../../pages/Private/Login/LoginFTWrapper').then(
        ({ LoginFTWrapper }) => LoginFTWrapper,
      ),
    ),
    LoginPasscode: page(() =>
      import('../../pages/Private/Login/LoginPasscode').then(({ LoginPasscode }) => LoginPasscode),
    ),
    RegisterStack: createRouteStack(stacks.RegisterStack, {
      Register: page(() =>
        import('../../pages/Private/Register/Register').then(({ Register }) => Register),
      ),
      RegisterSuccess: page(() =>
        import('../../pages/Private/Register/RegisterSuccess').then(
          ({ RegisterSuccess }) => RegisterSuccess,
        ),
      ),
      RegisterAnotherAccount: page(() =>
        import('../../pages/Private/Register/RegisterAnotherAccount').then(
          ({ RegisterAnotherAccount }) => RegisterAnotherAccount,
        ),
      ),
    }),
  }),
  ShopStack: createRouteStack(
    stacks.ShopStack,
    {
      Shop,
      ShopProductDetails: page(() =>
        import('../../pages/Private/Shop/ProductDetails/ShopProductDetails').then(
          ({ ShopProductDetails }) => ShopProductDetails,
        ),
      ),
      ShopSIMBYOP: page(() =>
        import('../../pages/Private/Shop/plans/SIMPlansBYOP').then(
          ({ SIMPlansBYOP }) => SIMPlansBYOP,
        ),
      ),
      GiftStack: page(() => import('./GiftStack').then(({ GiftStack }) => GiftStack)),
    },
    {
      // The route and navigation here belong to ShopStack itself, not to the Shop screen inside
      // it. If the tab is opened with { category: 'a' }, Shop finds that in params, while its own
      // route.params stays separate. Calling setParams on shopStackNavigation changes the
      // parameters of the tab's route, and the new ones come back through params. The names differ
      // from route and navigation because these props are spread over the screen's own and would
      // replace them otherwise. The other screens of this stack get nothing extra.
      Shop: ({ route, navigation }) => ({ params: route.params, shopStackNavigation: navigation }),
    },
  ),
  ShopProductDetails: ProductDetails,
  TransferOwnershipActivation: page(() =>
    import('../../pages/Private/TransferOwnershipActivation/TransferOwnershipActivation').then(
      ({ TransferOwnershipActivation }) => TransferOwnershipActivation,
    ),
  ),
  RechargeStack: page(() =>
    import('./recharge/RechargeStack').then(({ RechargeStack }) => RechargeStack),
  ),
  MirelStack: createRouteStack(stacks.MirelStack, {
    AccountDetails: page(() =>
      import('../../pages/Private/Mirel/MirelContent').then(({ MirelHome }) => MirelHome),
    ),
    Partners: page(() =>
      import('../../pages/Private/Mirel/partners/MirelPartners').then(
        ({ MirelPartners }) => MirelPartners,
      ),
    ),
    PartnerDetails: page(() =>
      import('../../pages/Private/Mirel/partners/MirelPartnerDetails').then(
        ({ MirelPartnerDetails }) => MirelPartnerDetails,
      ),
    ),
    History: page(() =>
      import('../../pages/Private/Mirel/history/MirelHistory').then(
        ({ MirelHistory }) => MirelHistory,
      ),
    ),
  }),
  HelpStack,
  More: createMoreStack({
    Search: page(() => import('../../pages/Private/Search/Search').then(({ Search }) => Search)),
    HelpStack,
    Inbox: page(() => import('../../pages/Private/Inbox/Inbox').then(({ Inbox }) => Inbox)),
    myOrder: page(() =>
      import('../../pages/Private/Orders/MyOrder').then(({ MyOrder }) => MyOrder),
    ),
    Rewards: page(() =>
      import('../../pages/Private/Rewards/Rewards').then(({ Rewards }) => Rewards),
    ),
    EarnRewards: page(() =>
      import('../../pages/Private/Rewards/EarnRewards').then(({ EarnRewards }) => EarnRewards),
    ),
    PaymentPreferences: page(() =>
      import('../../pages/Private/PaymentPreferences/PaymentPreferences').then(
        ({ PaymentPreferences }) => PaymentPreferences,
      ),
    ),
    AddPaymentPreferences: page(() =>
      import('../../pages/Private/PaymentPreferences/CreatePaymentPage').then(
        ({ CreatePaymentPage }) => CreatePaymentPage,
      ),
    ),
    History: page(() =>
      import('../../pages/Private/History/History').then(({ History }) => History),
    ),
  }),
};

/** The journeys that cover the tabs. */
export const journeyPages = {
  [AppStackScreensEnum.CHECKOUT_STACK]: page(() =>
    import('./checkout/CheckoutStack').then(({ CheckoutStack }) => CheckoutStack),
  ),
  [AppStackScreensEnum.CHECKOUT_V2_STACK]: page(() =>
    import('./checkout/CheckoutStackV2').then(({ CheckoutStackV2 }) => CheckoutStackV2),
  ),
  [AppStackScreensEnum.ESIM_INSTALL]: page(() =>
    import('../../pages/Private/SimActivation/ESimInstall').then(({ ESimInstall }) => ESimInstall),
  ),
  [AppStackScreensEnum.SIM_SELF_ACTIVATION]: page(() =>
    import('../../pages/Private/SimActivation/SimSelfActivation').then(
      ({ SimSelfActivation }) => SimSelfActivation,
    ),
  ),
  [AppStackScreensEnum.JOURNEY_HELP]: page(() =>
    import('./createJourneyHelp').then(({ createJourneyHelp }) => createJourneyHelp(HelpStack)),
  ),
};
