/*
 * Turns the text of a link into a call of the navigate function it is given. Small builders make
 * the targets, and tables keyed by page choose among them, depending on the session and the flags.
 * handleDynamicLink tries product details, the shop, the help and then the tables, stops at the
 * first match and otherwise falls back to the browser or a first page. getStateOfLink sends a link
 * down the same path with a navigate that records the target as an initial state.
 */
import type { InitialState } from '@react-navigation/native';
import { openOutside } from '../../platform/outside';
import { navigateToHelpStack } from '../help';
import type { Navigate } from '../navigate';
import type { RouteParams } from '../routeParams';
import {
  AppStackScreensEnum,
  AuthStackEnum,
  RechargeTypeEnum,
  ReVidadStackScreensEnum,
  ShopCategoryId,
  ShopStackScreensEnum,
} from '../screenNames';
import type { LinkSession } from '../visitor';
import { DynalinkPages, LinkKeys } from './pages';
import { parseURL, type LinkQuery, type ParsedLink } from './parseLink';

/**
 * handleDynamicLink collects these as the rest of its argument, so an option it doesn't take out
 * by name ends up among them. A flag left undefined counts as off.
 */
interface LinkFlags {
  isTvr5505Enabled?: boolean;
  isTvr8729Enabled?: boolean;
  isPelmar1732LoyaltyIt1Enabled?: boolean;
}

export interface DynamicLink extends LinkFlags {
  link?: { url?: unknown };
  session: LinkSession;
  navigate: Navigate;
  /** The product to open for a link whose path lies in the shop. */
  productId?: string;
  /** Added to the parameters of the product's details. */
  productParams?: RouteParams;
  /** Opens a link that the app doesn't know in the browser, instead of its own first page. */
  defaultToBrowser?: boolean;
}

type Target = [name: string, params?: RouteParams];
type TargetOfPage = (args: LinkQuery) => Target;

const { APP, SHOP_STACK, RECHARGE_STACK, TRANSFER_OWNERSHIP_ACTIVATION, MORE_STACK } =
  AppStackScreensEnum;
const HOME_STACK = AppStackScreensEnum.MY_TAVRO_STACK;

/** The home itself, not what its tab showed last. */
const accountHome: Target = [
  APP,
  { screen: HOME_STACK, params: { screen: ReVidadStackScreensEnum.HOME } },
];

/**
 * Leads to the stack directly and not through APP, so getStateOfLink gives undefined for these
 * pages.
 */
const inMore = (screen: string): Target => [MORE_STACK, { screen }];

const inShop = (params: RouteParams): Target => [APP, { screen: SHOP_STACK, params }];

const productDetails = (params: RouteParams): Target =>
  inShop({ screen: ShopStackScreensEnum.SHOP_PRODUCT_DETAILS, params });

/**
 * "dl_payment=" yields an empty string, which has to fall back to the default as a missing key
 * does; "??" would let it through.
 */
const rechargeParams = (args: LinkQuery) => ({
  rechargeType: args[LinkKeys.PaymentMethod] || RechargeTypeEnum.DEFAULT,
});

const profileParams = (args: LinkQuery) => ({ isInvoice: args[LinkKeys.Invoice] === 'true' });

const pagesOfCustomers: Record<string, TargetOfPage> = {
  [DynalinkPages.INBOX]: () => inMore(AppStackScreensEnum.INBOX),
  [DynalinkPages.PROFILE]: (args) => [
    HOME_STACK,
    { screen: ReVidadStackScreensEnum.PROFILE, params: profileParams(args) },
  ],
  [DynalinkPages.ORDERS]: () => inMore(AppStackScreensEnum.MY_ORDER),
  [DynalinkPages.TRANSFER_OWNERSHIP]: () => [
    APP,
    {
      screen: TRANSFER_OWNERSHIP_ACTIVATION,
      params: { screen: TRANSFER_OWNERSHIP_ACTIVATION },
    },
  ],
  [DynalinkPages.MANAGE_ACCOUNT]: () => [HOME_STACK, { screen: ReVidadStackScreensEnum.MANAGE }],
  [DynalinkPages.PAYMENT_PREFERENCES]: () => inMore(AppStackScreensEnum.PAYMENT_PREFERENCES),
  [DynalinkPages.PAYMENT_PREFERENCES_ADD]: () =>
    inMore(AppStackScreensEnum.PAYMENT_PREFERENCES_ADD),
  [DynalinkPages.USAGE_HISTORY]: () => inMore(AppStackScreensEnum.HISTORY),
  [DynalinkPages.REWARDS]: () => inMore(AppStackScreensEnum.REWARDS),
  [DynalinkPages.PLANS]: () =>
    inShop({ screen: ShopStackScreensEnum.SHOP, selectedCategory: ShopCategoryId.Plans }),
  [DynalinkPages.BOOSTERS]: () =>
    inShop({ screen: ShopStackScreensEnum.SHOP, selectedCategory: ShopCategoryId.Addons }),
  [DynalinkPages.REVIDAD]: () => accountHome,
  [DynalinkPages.RECHARGE]: (args) => [
    APP,
    { screen: RECHARGE_STACK, params: rechargeParams(args) },
  ],
};

/** Pages that need a customer: the login goes on to them. */
const pagesBehindLogin: Record<string, TargetOfPage> = {
  [DynalinkPages.RECHARGE]: (args) => [
    AuthStackEnum.LOGIN,
    {
      nextStack: RECHARGE_STACK,
      nextScreen: RECHARGE_STACK,
      nextParams: rechargeParams(args),
    },
  ],
  [DynalinkPages.PROFILE]: (args) => {
    const inHome = (params: RouteParams) => ({
      name: APP,
      params: { screen: HOME_STACK, params },
    });
    // The home comes before the profile in resetTo, and each entry is a whole route from APP down.
    return [
      AuthStackEnum.LOGIN,
      {
        nextStack: HOME_STACK,
        nextScreen: ReVidadStackScreensEnum.PROFILE,
        nextParams: {
          resetTo: [
            inHome({ screen: ReVidadStackScreensEnum.HOME }),
            inHome({ screen: ReVidadStackScreensEnum.PROFILE, params: profileParams(args) }),
          ],
        },
      },
    ];
  },
  [DynalinkPages.TRANSFER_OWNERSHIP]: () => [
    AuthStackEnum.LOGIN,
    { nextStack: TRANSFER_OWNERSHIP_ACTIVATION, nextScreen: TRANSFER_OWNERSHIP_ACTIVATION },
  ],
};

/**
 * Built anew for each link because it depends on the flags. A page that is switched off keeps its
 * key with undefined as value, and so ends in the fallback like an unknown one.
 */
const pagesOfEveryone = (flags: LinkFlags): Record<string, TargetOfPage | undefined> => ({
  [DynalinkPages.ESIM_INSTALL]: flags.isTvr5505Enabled
    ? (args) => [
        AppStackScreensEnum.ESIM_INSTALL,
        {
          screen: AppStackScreensEnum.ESIM_INSTALL,
          activationCode: args[LinkKeys.ActivationCode],
        },
      ]
    : undefined,
  [DynalinkPages.SIM_SELF_ACTIVATION]: flags.isTvr8729Enabled
    ? () => [
        AppStackScreensEnum.SIM_SELF_ACTIVATION,
        { screen: AppStackScreensEnum.SIM_SELF_ACTIVATION },
      ]
    : undefined,
  [DynalinkPages.SHOP]: () => inShop({ screen: ShopStackScreensEnum.SHOP }),
});

/** What a link into the shop names: a product, else a category. */
function targetInShop(
  { page, hasArgs, args }: ParsedLink,
  productParams?: RouteParams,
): Target | undefined {
  // asShopLink sets hasArgs when the caller brings a product; without that, a link with no query
  // would stop here.
  if (!hasArgs || page !== DynalinkPages.SHOP) return undefined;
  const id = args[LinkKeys.ItemId];
  const selectedCategory = args[LinkKeys.ShopCategory];
  // An empty id counts as none, so "dl_itemid=&dl_shopcat=Plans" goes on to the category.
  // productParams come last and win over the values set here.
  if (id) return productDetails({ id, fromReVidad: false, fromDynaLink: true, ...productParams });
  return selectedCategory
    ? inShop({ screen: ShopStackScreensEnum.SHOP, selectedCategory })
    : undefined;
}

/** A link somewhere below "/shop/" counts as one to the shop's page, with the caller's product. */
function asShopLink(parsed: ParsedLink, productId?: string): ParsedLink {
  // An id in the link wins over the caller's product. "/shop/sims" with productId P1 becomes page
  // "shop.html" with item P1.
  return {
    page: DynalinkPages.SHOP,
    hasArgs: parsed.hasArgs || Boolean(productId),
    args: { ...parsed.args, [LinkKeys.ItemId]: parsed.args[LinkKeys.ItemId] || productId },
  };
}

/** Turns a link into one navigation, whatever its scheme and host. */
export function handleDynamicLink({
  link,
  session,
  navigate,
  productId,
  productParams,
  defaultToBrowser,
  ...flags
}: DynamicLink): void {
  const url = link?.url;
  if (typeof url !== 'string' || !url) return;

  // Whitespace goes from the whole link, not just its ends: "shop .html" with a line break after
  // it is found as "shop.html".
  const address = url.replace(/\s/g, '');
  const parsed = parseURL(address);
  const { page, args } = parsed;

  const detailsId = args[LinkKeys.ProductId];
  // The page need only contain the name here, while the tables want an exact match. A link without
  // a product id goes on to the steps below.
  if (detailsId && page.includes(DynalinkPages.PRODUCT_DETAIL)) {
    const target = productDetails({
      id: detailsId,
      campaignId: args[LinkKeys.CampaignId],
      campaignSegment: args[LinkKeys.CampaignSegment],
      fromDynaLink: true,
    });
    return navigate(...target);
  }

  const isBelowShop = url.includes(DynalinkPages.SHOP_CAT_PROD);
  // The rewritten link serves this step alone. If it names no product or category, the page from
  // the link itself is looked up further down, so "/shop/plans.html" still opens the plans.
  const inShopTarget = targetInShop(
    isBelowShop ? asShopLink(parsed, productId) : parsed,
    productParams,
  );
  if (inShopTarget) return navigate(...inShopTarget);

  // Help has no entry in the tables, since its place depends on open journeys and on the session's
  // tabs.
  if (page === DynalinkPages.HELP) return navigateToHelpStack({ navigate, session, ...flags });

  // For a visitor, a customer's page that pagesBehindLogin lacks, such as the inbox, is unknown
  // here and ends in the fallback.
  const pages = {
    ...pagesOfEveryone(flags),
    ...(session.isUserAuthenticated ? pagesOfCustomers : pagesBehindLogin),
  };
  // A link may also name what every record has, as "constructor".
  const targetOfPage = Object.hasOwn(pages, page) ? pages[page] : undefined;
  if (targetOfPage) return navigate(...targetOfPage(args));

  // The browser comes before the question of who is logged in, so visitors are sent there too.
  if (defaultToBrowser) void openOutside(address);
  else if (session.isUserAuthenticated) navigate(...accountHome);
  else navigate(AuthStackEnum.AUTH, { screen: AuthStackEnum.ONBOARDING_STACK });
}

/** What the navigation begins with when a link leads into a tab, which needn't wait for the first. */
export function getStateOfLink(link: Omit<DynamicLink, 'navigate' | 'defaultToBrowser'>) {
  // Filled while handleDynamicLink runs, which calls navigate before it returns. It stays
  // undefined for targets outside APP, such as the login. "shop.html" gives the route App with
  // ShopStack inside it, whose params name the screen Shop.
  let state: InitialState | undefined;
  const navigate: Navigate = (name, { screen, params } = {}) => {
    if (name === APP && typeof screen === 'string')
      state = { routes: [{ name, state: { routes: [{ name: screen, params: params ?? {} }] } }] };
  };
  handleDynamicLink({ ...link, navigate });
  return state;
}
