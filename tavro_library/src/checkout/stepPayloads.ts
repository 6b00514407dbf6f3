import { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import type { CheckoutStepPayload } from './checkoutContexts';
import type { CheckoutSummary } from './checkoutSummary';

const Step = CheckoutStepIdentifierEnum;

/** Where the summary keeps what each step hands over. */
const summaryKeys: Readonly<Record<CheckoutStepIdentifierEnum, keyof CheckoutSummary>> = {
  [Step.ContactOtp]: 'contactOtpDetails',
  [Step.ServiceVerification]: 'serviceConfigurationDetails',
  [Step.GovernmentVerification]: 'governmentVerificationDetails',
  [Step.NumberSelection]: 'numberSelectionDetails',
  [Step.Delivery]: 'deliveryDetails',
  [Step.PersonalData]: 'personalDataDetails',
  [Step.Payment]: 'paymentDetails',
  [Step.IdentityIdValidation]: 'identityIdValidationDetails',
  [Step.IdentityMsisdnValidation]: 'identityMsisdnValidationDetails',
  [Step.IamAuthentication]: 'iamAuthenticationDetails',
  [Step.AdminSelection]: 'adminSelectionDetails',
  [Step.Otp]: 'checkoutOtpDetails',
  [Step.SubmitSummary]: 'submitSummaryDetails',
  [Step.SubscriptionDesignation]: 'subscriptionDesignationDetails',
  [Step.RegisteredNumberValidation]: 'registeredNumberValidationDetails',
  [Step.DiscountSelection]: 'checkoutDiscountSelectionDetails',
};

/** What a step hands over takes the place of all that the summary knew of it. */
export const mapStepPayloadToSummary = ({ id, payload }: CheckoutStepPayload): CheckoutSummary => ({
  [summaryKeys[id]]: payload,
});
