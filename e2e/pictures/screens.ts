import { CheckoutScreensEnum, CheckoutStackV2ScreensEnum } from '../../src/navigation/screenNames';
import { ADMIN, BUYER } from '../steps';

export interface Picture {
  name: string;
  /** What is opened, `More/History` where two have its name; without it the page stays as the picture before left it. */
  route?: string;
  params?: Record<string, unknown>;
  /** The English names of the buttons that lead on from there. */
  press?: string[];
}

interface Walk {
  /** Who is signed in; nobody if not given. */
  who?: string;
  /** What is in the cart of the checkout; each of its pictures is taken in one of its own. */
  buys?: { products: string | string[]; checkout: 'CheckoutStack' | 'CheckoutV2Stack' };
  pictures: Picture[];
}

const NEW_LINE = 'SRV1110010010';
/** In one colour and size, as it lies in a cart. */
const PHONE = 'SRV1110210021';
/** As the shop shows it. */
const CHOICE_OF_PHONES = 'SRV1110210000';
const PLAN = 'SRV1110002005';
/** Costs nothing and needs nothing, so that it is ordered at once. */
const BARRING = 'SRV1110006554';
const ACTIVATION_CODE = 'LPA:1$esim.tavro.example$7F3A9C21';

/** The frames of a checkout, its ends, and what needs something chosen on the screen before. */
const OPENED_BY_OTHERS = [
  'Checkout',
  'CheckoutRechargeStack',
  'Recharge-v2',
  'Conclusion',
  'Success',
  'PayWithSavedCard',
  'SelectExistingNumber',
];

const opened = (...routes: string[]): Picture[] => routes.map((route) => ({ name: route, route }));

/** The steps of a checkout, whether its cart asks for them or not. */
const stepsOf = (
  checkout: string,
  screens: Readonly<Record<string, string>>,
  ...left: string[]
): Picture[] =>
  Object.values(screens)
    .filter((name) => ![...OPENED_BY_OTHERS, ...left].includes(name))
    .map((name) => ({ name, route: `${checkout}/${name}` }));

/** Every screen of the app, in the company in which it is opened. */
export const walks: Readonly<Record<string, Walk>> = {
  visitor: {
    pictures: opened('Onboarding', 'Login', 'Shop', 'Help', 'TroubleShooting', 'Search'),
  },
  newcomer: {
    who: BUYER,
    pictures: opened('Register', 'RegisterAnotherAccount'),
  },
  home: {
    who: ADMIN,
    pictures: [
      { name: 'Home' },
      { name: 'PlanChange', press: ['Customise'] },
      { name: 'SharePlan', route: 'Home', press: ['Share'] },
      ...opened('Profile', 'Manage', 'Inbox', 'myOrder'),
      { name: 'MoreOptions', route: 'moreOptions', params: { selectedNumber: ADMIN } },
      { name: 'History', route: 'More/History' },
      {
        name: 'ActivationCode',
        route: 'selfActivationDownload',
        params: { activationCode: ACTIVATION_CODE },
      },
      ...opened('PaymentPreferences', 'AddPaymentPreferences', 'Rewards', 'EarnRewards'),
      ...opened('RechargeStack', 'TransferOwnershipActivation', 'SimSelfActivation'),
      {
        name: 'ESimInstallation',
        route: 'ESimInstallation',
        params: { activationCode: ACTIVATION_CODE },
      },
    ],
  },
  shop: {
    who: ADMIN,
    pictures: [
      ...opened('Shop'),
      { name: 'AddOns', press: ['Add-ons'] },
      { name: 'Product', route: 'ShopProductDetails', params: { id: CHOICE_OF_PHONES } },
    ],
  },
  loyalty: {
    who: ADMIN,
    pictures: [
      ...opened('AccountDetails', 'Partners'),
      { name: 'PointsHistory', route: 'MirelStack/History' },
    ],
  },
  checkout: {
    who: ADMIN,
    buys: { products: [NEW_LINE, PHONE], checkout: 'CheckoutStack' },
    // The ways to pay show only where paying is the next step.
    pictures: [
      ...stepsOf('CheckoutStack', CheckoutScreensEnum, 'Payment', 'SelectNewNumber'),
      { name: 'SelectNewNumber', route: 'CheckoutStack/SelectNumber', press: ['New number'] },
    ],
  },
  'checkout-v2': {
    who: ADMIN,
    buys: { products: [NEW_LINE, PHONE], checkout: 'CheckoutV2Stack' },
    // These show nothing before an earlier step has said for whom.
    pictures: stepsOf(
      'CheckoutV2Stack',
      CheckoutStackV2ScreensEnum,
      'DefaultOtp',
      'ServiceVerification',
      'RegisterNumberValidation',
      'DiscountSelection',
    ),
  },
  paying: {
    who: ADMIN,
    buys: { products: PLAN, checkout: 'CheckoutStack' },
    pictures: [{ name: 'Payment' }],
  },
  ordered: {
    who: ADMIN,
    buys: { products: BARRING, checkout: 'CheckoutStack' },
    pictures: [{ name: 'Conclusion' }],
  },
  'ordered-v2': {
    who: ADMIN,
    buys: { products: BARRING, checkout: 'CheckoutV2Stack' },
    pictures: [{ name: 'Success' }],
  },
};
