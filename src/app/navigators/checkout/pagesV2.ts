import { later } from '../../../components/ErrorBoundary/later';
import type { CheckoutV2Screen } from '../../../navigation';
import type { CheckoutPage } from './stepPage';

/** The screens of the second checkout. Each draws its own header; see docs/add-a-screen.md. */
export const checkoutPagesV2: Readonly<
  Record<Exclude<CheckoutV2Screen, 'Success' | 'DiscountSelection'>, CheckoutPage>
> = {
  'Recharge-v2': {
    page: later(() =>
      import('../recharge/RechargeStack').then(({ RechargeStack }) => RechargeStack),
    ),
    isWithinStep: true,
  },
  AdminSelection: {
    page: later(() =>
      import('../../../pages/Private/CheckoutTransfer/AdminSelection').then(
        ({ AdminSelection }) => AdminSelection,
      ),
    ),
  },
  SubmitSummary: {
    page: later(() =>
      import('../../../pages/Private/CheckoutTransfer/SubmitSummary').then(
        ({ SubmitSummary }) => SubmitSummary,
      ),
    ),
  },
  ServiceVerification: {
    page: later(() =>
      import('../../../pages/Private/CheckoutCodesV2/ServiceVerification').then(
        ({ ServiceVerification }) => ServiceVerification,
      ),
    ),
  },
  ContactOtp: {
    page: later(() =>
      import('../../../pages/Private/CheckoutCodesV2/ContactVerification').then(
        ({ ContactVerification }) => ContactVerification,
      ),
    ),
  },
  GovernmentVerification: {
    page: later(() =>
      import('../../../pages/Private/CheckoutCodes/GovernmentVerification').then(
        ({ GovernmentVerification }) => GovernmentVerification,
      ),
    ),
  },
  IdentityValidation: {
    page: later(() =>
      import('../../../pages/Private/IdentityValidation/IdentityValidationFTWrapper').then(
        ({ IdentityValidationFTWrapper }) => IdentityValidationFTWrapper,
      ),
    ),
  },
  RegisterNumberValidation: {
    page: later(() =>
      import('../../../pages/Private/CheckoutCodesV2/RegisterNumberValidation').then(
        ({ RegisterNumberValidation }) => RegisterNumberValidation,
      ),
    ),
  },
  DefaultOtp: {
    page: later(() =>
      import('../../../pages/Private/CheckoutCodesV2/DefaultOtp').then(
        ({ DefaultOtp }) => DefaultOtp,
      ),
    ),
  },
  SelectNumber: {
    page: later(() =>
      import('../../../pages/Private/SelectNumberV2/SelectNumber').then(
        ({ SelectNumber }) => SelectNumber,
      ),
    ),
  },
  Delivery: {
    page: later(() =>
      import('../../../pages/Private/CheckoutDeliveryV2/DeliveryManager').then(
        ({ DeliveryManager }) => DeliveryManager,
      ),
    ),
  },
  PersonalData: {
    page: later(() =>
      import('../../../pages/Private/PersonalData/PersonalDataWrapper').then(
        ({ PersonalDataWrapper }) => PersonalDataWrapper,
      ),
    ),
  },
  Payment: {
    page: later(() =>
      import('../../../pages/Private/CheckoutPaymentV2/Payment').then(({ Payment }) => Payment),
    ),
  },
  IamAuthentication: {
    page: later(() =>
      import('../../../pages/Private/CheckoutApprovalV2/IamAuthentication').then(
        ({ IamAuthentication }) => IamAuthentication,
      ),
    ),
  },
  SubscriptionDesignation: {
    page: later(() =>
      import('../../../pages/Private/SubscriptionDesignation/SubscriptionDesignation').then(
        ({ SubscriptionDesignation }) => SubscriptionDesignation,
      ),
    ),
  },
};
