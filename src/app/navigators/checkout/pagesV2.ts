import { page } from '../page';
import type { CheckoutV2Screen } from '../../../navigation';
import type { CheckoutPage } from './stepPage';

/** The screens of the second checkout. Each draws its own header; see docs/add-a-screen.md. */
export const checkoutPagesV2: Readonly<
  Record<Exclude<CheckoutV2Screen, 'Success' | 'DiscountSelection'>, CheckoutPage>
> = {
  'Recharge-v2': {
    page: page(() =>
      import('../recharge/RechargeStack').then(({ RechargeStack }) => RechargeStack),
    ),
    isWithinStep: true,
  },
  AdminSelection: {
    page: page(() =>
      import('../../../pages/Private/CheckoutTransfer/AdminSelection').then(
        ({ AdminSelection }) => AdminSelection,
      ),
    ),
  },
  SubmitSummary: {
    page: page(() =>
      import('../../../pages/Private/CheckoutTransfer/SubmitSummary').then(
        ({ SubmitSummary }) => SubmitSummary,
      ),
    ),
  },
  ServiceVerification: {
    page: page(() =>
      import('../../../pages/Private/CheckoutCodesV2/ServiceVerification').then(
        ({ ServiceVerification }) => ServiceVerification,
      ),
    ),
  },
  ContactOtp: {
    page: page(() =>
      import('../../../pages/Private/CheckoutCodesV2/ContactVerification').then(
        ({ ContactVerification }) => ContactVerification,
      ),
    ),
  },
  GovernmentVerification: {
    page: page(() =>
      import('../../../pages/Private/CheckoutCodes/GovernmentVerification').then(
        ({ GovernmentVerification }) => GovernmentVerification,
      ),
    ),
  },
  IdentityValidation: {
    page: page(() =>
      import('../../../pages/Private/IdentityValidation/IdentityValidationFTWrapper').then(
        ({ IdentityValidationFTWrapper }) => IdentityValidationFTWrapper,
      ),
    ),
  },
  RegisterNumberValidation: {
    page: page(() =>
      import('../../../pages/Private/CheckoutCodesV2/RegisterNumberValidation').then(
        ({ RegisterNumberValidation }) => RegisterNumberValidation,
      ),
    ),
  },
  DefaultOtp: {
    page: page(() =>
      import('../../../pages/Private/CheckoutCodesV2/DefaultOtp').then(
        ({ DefaultOtp }) => DefaultOtp,
      ),
    ),
  },
  SelectNumber: {
    page: page(() =>
      import('../../../pages/Private/SelectNumberV2/SelectNumber').then(
        ({ SelectNumber }) => SelectNumber,
      ),
    ),
  },
  Delivery: {
    page: page(() =>
      import('../../../pages/Private/CheckoutDeliveryV2/DeliveryManager').then(
        ({ DeliveryManager }) => DeliveryManager,
      ),
    ),
  },
  PersonalData: {
    page: page(() =>
      import('../../../pages/Private/PersonalData/PersonalDataWrapper').then(
        ({ PersonalDataWrapper }) => PersonalDataWrapper,
      ),
    ),
  },
  Payment: {
    page: page(() =>
      import('../../../pages/Private/CheckoutPaymentV2/Payment').then(({ Payment }) => Payment),
    ),
  },
  IamAuthentication: {
    page: page(() =>
      import('../../../pages/Private/CheckoutApprovalV2/IamAuthentication').then(
        ({ IamAuthentication }) => IamAuthentication,
      ),
    ),
  },
  SubscriptionDesignation: {
    page: page(() =>
      import('../../../pages/Private/SubscriptionDesignation/SubscriptionDesignation').then(
        ({ SubscriptionDesignation }) => SubscriptionDesignation,
      ),
    ),
  },
};
