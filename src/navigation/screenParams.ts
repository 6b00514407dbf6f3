import { useRoute } from '@react-navigation/native';
import type {
  AccountAddon,
  BasketAddProductInput,
  CampaignParams,
  CartActionEnum,
  MirelPartner,
  MoreOptionActionEnum,
  PlanActionButton,
  PlanPillsEntry,
  ProductData,
  ProductInfoActionsData,
  RegisterOrderInformation,
  RegisterTypeEnum,
  SharedProductOffer,
  ShopBasketOptions,
} from 'tavro_library';
import type { RouteParams } from './routeParams';
import type {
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

export interface ProductPageParams extends CampaignParams {
  /** Of its offer. */
  id?: string;
  /** What is known of it already. */
  product?: ProductData;
  /** Opened from the account home, for an add-on that the customer has. */
  fromReVidad?: boolean;
  addon?: AccountAddon;
  /** Opened by a link, which nothing that lies below belongs to. */
  fromDynaLink?: boolean;
  /** The tab to return to, when the page has a tab of its own: tabs go back to the first one. */
  openedFrom?: string;
}

/** A change of a line that was asked for. */
export interface ServiceManagingData {
  managingService?: `${MoreOptionActionEnum}`;
  cartAction?: `${CartActionEnum}`;
  /** The line. */
  selectedNumber?: string;
}

interface CheckoutParams extends ShopBasketOptions {
  serviceManagingData?: ServiceManagingData;
  /** Whoever comes back from a recharge has another balance. */
  refreshWallet?: boolean;
  screen?: string;
}

interface RechargeParams {
  /** Anything else that a link brings is a recharge by amount. */
  rechargeType?: string;
  /** What is missing for a purchase. */
  defaultRechargeValue?: number;
  /** Whoever comes from a purchase goes back to it. */
  shouldGoBack?: boolean;
  basketBuyNowId?: string;
}

interface LoginParams {
  /** Where to go after the login: a tab, one of its screens, and the parameters of that. */
  nextStack?: string;
  nextScreen?: string;
  nextParams?: RouteParams & { resetTo?: { name: string; params?: RouteParams }[] };
}

/** What screens can be opened with, by the names of their routes. */
export interface ScreenParams {
  [AuthStackEnum.LOGIN]: LoginParams;
  [AuthStackEnum.LOGIN_PASSCODE]: { phoneNumber?: string };
  [RegisterStackScreensEnum.REGISTER_SUCCESS]: {
    /** Place of the line among those of the account. */
    numberOfSubscriptions: number;
    registrationType: RegisterTypeEnum;
    registeredNumber: string;
  };
  [RegisterStackScreensEnum.REGISTER_ANOTHER_ACCOUNT]: {
    registerOrderInformation?: RegisterOrderInformation;
  };

  [ReVidadStackScreensEnum.PROFILE]: { isInvoice?: boolean };
  [ReVidadStackScreensEnum.PRODUCT_DETAIL]: ProductPageParams;
  [ReVidadStackScreensEnum.SHARED]: {
    /** The purchase, and the offer that was bought. */
    planInstanceId?: string;
    planId?: string;
    actions?: readonly PlanActionButton[];
    productOffersArray?: readonly SharedProductOffer[];
  };
  [ReVidadStackScreensEnum.UPGRADE_DOWNGRADE]: {
    productData?: ProductInfoActionsData;
    /** What is left in the plan. */
    pillsData?: PlanPillsEntry | undefined;
    actions?: readonly PlanActionButton[];
  };
  [ReVidadStackScreensEnum.MORE_OPTIONS]: { selectedNumber?: string };
  [ReVidadStackScreensEnum.SELF_ACTIVATION_DOWNLOAD]: { activationCode?: string };

  [AppStackScreensEnum.SHOP_STACK]: InnerScreen & { selectedCategory?: string };
  [ShopStackScreensEnum.SHOP]: { selectedCategory?: string };
  [ShopStackScreensEnum.SHOP_PRODUCT_DETAILS]: ProductPageParams;
  [ShopStackScreensEnum.SHOP_SIM_BYOP]: { product?: ProductData };
  [ShopStackScreensEnum.GIFT_STACK]: { screen: string; product?: BasketAddProductInput };

  [AppStackScreensEnum.CHECKOUT_STACK]: CheckoutParams;
  [AppStackScreensEnum.CHECKOUT_V2_STACK]: CheckoutParams;
  [AppStackScreensEnum.RECHARGE_STACK]: RechargeParams;
  [CheckoutScreensEnum.CHECKOUT_RECHARGE_STACK]: RechargeParams;
  [CheckoutStackV2ScreensEnum.RECHARGE]: RechargeParams;

  [MirelStackScreensEnum.PARTNER_DETAILS]: {
    partnerNavigationData?: MirelPartner;
    partnerId?: string;
  };
  [AppStackScreensEnum.PAYMENT_PREFERENCES]: { shouldReload?: boolean };
  [AppStackScreensEnum.ESIM_INSTALL]: { activationCode?: string };
}

type NameIn<Names extends Record<string, string>> = Names[keyof Names];

type RouteName =
  | NameIn<typeof AppStackScreensEnum>
  | NameIn<typeof AuthStackEnum>
  | NameIn<typeof CheckoutScreensEnum>
  | NameIn<typeof CheckoutStackV2ScreensEnum>
  | NameIn<typeof HelpStackScreensEnum>
  | NameIn<typeof MirelStackScreensEnum>
  | NameIn<typeof RechargeStackScreensEnum>
  | NameIn<typeof RegisterStackScreensEnum>
  | NameIn<typeof ReVidadStackScreensEnum>
  | NameIn<typeof ShopStackScreensEnum>;

/** One of the screens inside a navigator, with what it is opened with. */
type InnerScreen =
  | {
      [Name in keyof ScreenParams]: { screen: Name; params?: ScreenParams[Name] };
    }[keyof ScreenParams]
  | { screen: Exclude<RouteName, keyof ScreenParams>; params?: InnerScreen };

/** Of a route whose name is only known while the app runs, everything is taken. */
export type ParamsOf<Name extends string> = Name extends keyof ScreenParams
  ? ScreenParams[Name]
  : Name extends RouteName
    ? InnerScreen
    : RouteParams;

const NONE = {};

/** What the screen was opened with; another object each time it is opened with something. */
export const useScreenParams = <Name extends keyof ScreenParams>() =>
  (useRoute().params ?? NONE) as Partial<ScreenParams[Name]>;
