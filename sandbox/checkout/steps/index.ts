/*
 * Binds the ids of checkout steps to the rules that decide about them, so that validation can walk
 * them all in one loop. The rules read the cart and the model that they are given and keep nothing
 * themselves.
 */
import type { CheckoutStepIdentifierEnum } from 'tavro_library';
import type { StepRule } from '../stepRule';
import {
  governmentVerification,
  numberValidation,
  otp,
  registeredNumberValidation,
  serviceVerification,
} from './codes';
import { discountSelection } from './discount';
import { delivery } from './delivery';
import { iamAuthentication, personalData } from './eSim';
import { identityIdValidation, identityMsisdnValidation } from './identity';
import { numberSelection } from './numberSelection';
import { payment } from './payment';
import { subscriptionDesignation } from './subscriptionDesignation';
import { accountAdminSelection, submitSummary } from './transfer';

/**
 * The order of the keys counts: stepsOf walks them with Object.entries, and findOpenStep takes the
 * first open one. Partial lets an id of the enum go without a rule.
 */
export const stepRules: Partial<Record<`${CheckoutStepIdentifierEnum}`, StepRule>> = {
  payment,
  discount_selection: discountSelection,
  number_selection: numberSelection,
  identity_id_validation: identityIdValidation,
  identity_msisdn_validation: identityMsisdnValidation,
  number_validation: numberValidation,
  registered_number_validation: registeredNumberValidation,
  service_verification: serviceVerification,
  government_verification: governmentVerification,
  otp,
  delivery_method: delivery,
  personal_data: personalData,
  iam_authentication: iamAuthentication,
  account_admin_selection: accountAdminSelection,
  submit_summary: submitSummary,
  target_subscription_designation: subscriptionDesignation,
};
