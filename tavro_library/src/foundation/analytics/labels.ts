/*
 * Translates the application's own states, payment methods, registration choices and checkout
 * steps into the labels and event names of the analytics. The tables are constants that other code
 * indexes by enum member. Those typed as a full Record must name every member, so a new one
 * without an entry fails the type check. The Partial ones may leave members out, and looking up
 * such a member gives undefined, which the caller has to expect.
 */
import { RegisterTypeEnum } from '../session/userSession';
import { CheckoutStepIdentifierEnum } from '../values/checkout';
import { PaymentMethodEnum } from '../values/payments';
import { ProductStatus } from '../values/plans';
import { EComercePaymentTypeEnum } from '../values/purchaseLabels';
import { AnalyticsEventNamesEnum } from './eventNames';

/** "Bared" is how the reports know these states. */
export const productStatusToAnalyticsLabel: Readonly<Record<ProductStatus, string>> = {
  [ProductStatus.ACTIVE]: 'active',
  [ProductStatus.PRE_ACTIVE]: 'pre-active',
  [ProductStatus.OG_BARED]: 'og bared',
  [ProductStatus.FULL_BARED]: 'full bared',
  [ProductStatus.TERMINATED]: 'terminated',
  [ProductStatus.VOLUNTARY_FULL_BARED]: 'voluntary full bar',
  [ProductStatus.VOLUNTARY_OG_BARED]: 'voluntary og bar',
};

/**
 * Several methods may share one type: credit card, debit card and Mada are all reported as CARD.
 * Being Partial, the table compiles even when a payment method has no entry, so a new method needs
 * adding here by hand to be reported.
 */
const paymentTypes: Partial<Record<PaymentMethodEnum, EComercePaymentTypeEnum>> = {
  [PaymentMethodEnum.CreditCard]: EComercePaymentTypeEnum.CARD,
  [PaymentMethodEnum.Mada]: EComercePaymentTypeEnum.CARD,
  [PaymentMethodEnum.DebitCard]: EComercePaymentTypeEnum.CARD,
  [PaymentMethodEnum.Vek]: EComercePaymentTypeEnum.VEK,
  [PaymentMethodEnum.ApplePay]: EComercePaymentTypeEnum.APPLEPAY,
  [PaymentMethodEnum.PayOnDelivery]: EComercePaymentTypeEnum.DELIVERY,
  [PaymentMethodEnum.Dovi]: EComercePaymentTypeEnum.DOVI,
  [PaymentMethodEnum.Wallet]: EComercePaymentTypeEnum.WALLET,
};

/**
 * Gives undefined both when no method is known and when the table has no entry for it, so an event
 * can be built before the customer has chosen how to pay.
 */
export const toEcommercePaymentType = (method?: PaymentMethodEnum) =>
  method && paymentTypes[method];

/**
 * A full Record, so each way to register has exactly one click event, and a new member of
 * RegisterTypeEnum does not compile until it gets one.
 */
export const registerActionToAnalyticsEvent: Readonly<
  Record<RegisterTypeEnum, AnalyticsEventNamesEnum>
> = {
  [RegisterTypeEnum.NEW_ACCOUNT]: AnalyticsEventNamesEnum.CLICKED_START_AS_A_NEW_ACCOUNT,
  [RegisterTypeEnum.OTHER_ACCOUNT]: AnalyticsEventNamesEnum.CLICKED_ADD_TO_ANOTHER_ACCOUNT,
  [RegisterTypeEnum.SAME_ACCOUNT]: AnalyticsEventNamesEnum.CLICKED_CONTINUE_WITH_EXISTING_ACCOUNT,
};

/** The event of a checkout step that was passed; payment and service verification have none. */
export const submitStepEventNames: Readonly<
  Partial<Record<CheckoutStepIdentifierEnum, AnalyticsEventNamesEnum>>
> = {
  [CheckoutStepIdentifierEnum.NumberSelection]: AnalyticsEventNamesEnum.ADD_NUMBER_TYPE_CHECKOUT,
  [CheckoutStepIdentifierEnum.Delivery]: AnalyticsEventNamesEnum.ADD_SHIPPING_INFO,
  [CheckoutStepIdentifierEnum.PersonalData]: AnalyticsEventNamesEnum.ADD_PERSONAL_DATA,
  [CheckoutStepIdentifierEnum.ContactOtp]: AnalyticsEventNamesEnum.ADD_CONTACT_OTP,
  [CheckoutStepIdentifierEnum.GovernmentVerification]:
    AnalyticsEventNamesEnum.ADD_GOVERNMENT_VERIFICATION,
  [CheckoutStepIdentifierEnum.IdentityIdValidation]:
    AnalyticsEventNamesEnum.ADD_IDENTIFY_ID_VALIDATION,
  [CheckoutStepIdentifierEnum.IdentityMsisdnValidation]:
    AnalyticsEventNamesEnum.ADD_IDENTIFY_MSISDN_VALIDATION,
  [CheckoutStepIdentifierEnum.RegisteredNumberValidation]:
    AnalyticsEventNamesEnum.ADD_REGISTERED_NUMBER_VALIDATION,
  [CheckoutStepIdentifierEnum.IamAuthentication]: AnalyticsEventNamesEnum.ADD_IAM_AUTHENTICATION,
  [CheckoutStepIdentifierEnum.AdminSelection]: AnalyticsEventNamesEnum.ADD_ADMIN_SELECTION,
  [CheckoutStepIdentifierEnum.Otp]: AnalyticsEventNamesEnum.ADD_OTP,
  [CheckoutStepIdentifierEnum.SubmitSummary]: AnalyticsEventNamesEnum.ADD_SUBMIT_SUMMARY,
  [CheckoutStepIdentifierEnum.SubscriptionDesignation]:
    AnalyticsEventNamesEnum.ADD_SUBSCRIPTION_DESIGNATION,
  [CheckoutStepIdentifierEnum.DiscountSelection]: AnalyticsEventNamesEnum.ADD_DISCOUNT_SELECTION,
};
