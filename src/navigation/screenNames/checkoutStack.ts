import { CheckoutStepIdentifierEnum as Step } from 'tavro_library';

/** Routes of the first checkout. */
export const CheckoutScreensEnum = {
  SELECT_NUMBER: 'SelectNumber',
  SELECT_NEW_NUMBER: 'SelectNewNumber',
  IAM_AUTHENTICATION: 'IamAuthentication',
  SELECT_EXISTING_NUMBER: 'SelectExistingNumber',
  DELIVERY: 'Delivery',
  PAYMENT: 'Payment',
  CREDIT_CARD: 'CreditCard',
  WALLET: 'Wallet',
  PAY_ON_DELIVERY: 'PayOnDelivery',
  CONCLUSION: 'Conclusion',
  CHECKOUT: 'Checkout',
  SERVICE_VERIFICATION: 'ServiceVerification',
  GOVERNMENT_VERIFICATION: 'GovernmentVerification',
  IDENTITY_VALIDATION: 'IdentityValidation',
  CONTACT_OTP: 'ContactOtp',
  DEBIT_CARD: 'DebitCard',
  VEK_PAY: 'VekPay',
  PAY_SAVED_CREDIT_CARD: 'PayWithSavedCard',
  CUSTOMER_VERIFICATION: 'CustomerVerification',
  APPLE_PAY: 'ApplePay',
  ADMIN_SELECTION: 'AdminSelection',
  SUBMIT_SUMMARY: 'SubmitSummary',
  DEFAULT_OTP: 'DefaultOtp',
  CHECKOUT_RECHARGE_STACK: 'CheckoutRechargeStack',
} as const;

/** Routes of the second checkout. */
export const CheckoutStackV2ScreensEnum = {
  SELECT_NUMBER: 'SelectNumber',
  IAM_AUTHENTICATION: 'IamAuthentication',
  DELIVERY: 'Delivery',
  PAYMENT: 'Payment',
  SERVICE_VERIFICATION: 'ServiceVerification',
  GOVERNMENT_VERIFICATION: 'GovernmentVerification',
  IDENTITY_VALIDATION: 'IdentityValidation',
  CONTACT_OTP: 'ContactOtp',
  PERSONAL_DATA: 'PersonalData',
  ADMIN_SELECTION: 'AdminSelection',
  SUBMIT_SUMMARY: 'SubmitSummary',
  DEFAULT_OTP: 'DefaultOtp',
  SUCCESS: 'Success',
  RECHARGE: 'Recharge-v2',
  REGISTER_NUMBER_VALIDATION: 'RegisterNumberValidation',
  SUBSCRIPTION_DESIGNATION: 'SubscriptionDesignation',
  DISCOUNT_SELECTION: 'DiscountSelection',
} as const;

type ValueOf<Table> = Table[keyof Table];
export type CheckoutScreen = ValueOf<typeof CheckoutScreensEnum>;
export type CheckoutV2Screen = ValueOf<typeof CheckoutStackV2ScreensEnum>;

/** The steps whose route has the same name in both checkouts. */
const commonRoutes = {
  [Step.ServiceVerification]: 'ServiceVerification',
  [Step.GovernmentVerification]: 'GovernmentVerification',
  [Step.IdentityIdValidation]: 'IdentityValidation',
  [Step.IdentityMsisdnValidation]: 'IdentityValidation',
  [Step.ContactOtp]: 'ContactOtp',
  [Step.NumberSelection]: 'SelectNumber',
  [Step.Delivery]: 'Delivery',
  [Step.IamAuthentication]: 'IamAuthentication',
  [Step.Payment]: 'Payment',
  [Step.AdminSelection]: 'AdminSelection',
  [Step.SubmitSummary]: 'SubmitSummary',
  [Step.Otp]: 'DefaultOtp',
} as const;

/** Steps that are younger than the first checkout, which shows them as the second does. */
const laterRoutes = {
  [Step.RegisteredNumberValidation]: 'RegisterNumberValidation',
  [Step.SubscriptionDesignation]: 'SubscriptionDesignation',
} as const;

const routes: Readonly<Partial<Record<string, CheckoutScreen>>> = {
  ...commonRoutes,
  [Step.PersonalData]: 'CustomerVerification',
};

const routesV2: Readonly<Partial<Record<string, CheckoutV2Screen>>> = {
  ...commonRoutes,
  ...laterRoutes,
  [Step.PersonalData]: 'PersonalData',
  [Step.DiscountSelection]: 'DiscountSelection',
};

/** The screen that the first checkout has for a step. Throws for those that only the second has. */
export function getStepRoute(stepId: string): CheckoutScreen {
  const route = routes[stepId];
  if (!route) throw new Error('Invalid Step');
  return route;
}

/** Where the first checkout shows a step, be it on a screen of the second. */
export const findStepRoute = (stepId: string): CheckoutScreen | CheckoutV2Screen =>
  (laterRoutes as Readonly<Partial<Record<string, CheckoutV2Screen>>>)[stepId] ??
  getStepRoute(stepId);

/** Where the second checkout shows a step. */
export const getStepRouteV2 = (stepId: string) => routesV2[stepId];
