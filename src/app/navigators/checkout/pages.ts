/*
 * Maps the route names of the first checkout, except `Conclusion` and `Checkout`, to the
 * component, the header and the place of each screen. Every component is given to `page` as a
 * function with a dynamic import, so this table imports none of the screens statically. The
 * `Record` type makes the compiler ask for an entry when a route is added to `CheckoutScreen`, and
 * refuse a name that isn't in it. Screens marked `isWithinStep` lie above that of a step, such as
 * a payment method above `Payment`.
 */
import { page } from '../page';
import type { CheckoutScreen } from '../../../navigation';
import type { CheckoutPage, StepHeader } from './stepPage';

/**
 * For screens that are the page of a step themselves. There is one sub-step and none is named as
 * active, for the buyer hasn't gone further in yet. This isn't the same as `header: {}`, which has
 * a header without sub-steps, nor as leaving `header` out, which means that the screen draws its
 * own.
 */
const step: StepHeader = { subSteps: 1 };
/**
 * For the two screens opened from `SelectNumber`: they are sub-step 1 of 1, and the arrow leads
 * back to the choice. When `handleCheckoutBack` is given such a name it returns before
 * `checkout.goBack()`, so the engine stays at the same step. `backTo` is a plain string, so the
 * compiler won't notice if the route is renamed; change both together.
 */
const numberChoice: StepHeader = { subSteps: 1, activeSubStep: 1, backTo: 'SelectNumber' };
/**
 * The same for the payment methods, which return to `Payment` so that another one can be picked.
 * `IamAuthentication` uses `step` instead, as it is no method and has no screen of its own to
 * return to.
 */
const paymentMethod: StepHeader = { subSteps: 1, activeSubStep: 1, backTo: 'Payment' };

/** The screens of the first checkout; see docs/add-a-screen.md. */
export const checkoutPages: Readonly<
  Record<Exclude<CheckoutScreen, 'Conclusion' | 'Checkout'>, CheckoutPage>
> = {
  CheckoutRechargeStack: {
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
    header: step,
  },
  SubmitSummary: {
    page: page(() =>
      import('../../../pages/Private/CheckoutTransfer/SubmitSummary').then(
        ({ SubmitSummary }) => SubmitSummary,
      ),
    ),
    header: step,
  },
  ServiceVerification: {
    page: page(() =>
      import('../../../pages/Private/CheckoutCodes/ServiceVerification').then(
        ({ ServiceVerification }) => ServiceVerification,
      ),
    ),
    header: step,
  },
  ContactOtp: {
    page: page(() =>
      import('../../../pages/Private/CheckoutCodes/ContactVerification').then(
        ({ ContactVerification }) => ContactVerification,
      ),
    ),
    header: step,
  },
  GovernmentVerification: {
    page: page(() =>
      import('../../../pages/Private/CheckoutCodes/GovernmentVerification').then(
        ({ GovernmentVerification }) => GovernmentVerification,
      ),
    ),
    header: step,
  },
  IdentityValidation: {
    page: page(() =>
      import('../../../pages/Private/IdentityValidation/IdentityValidation').then(
        ({ IdentityValidation }) => IdentityValidation,
      ),
    ),
    header: step,
  },
  DefaultOtp: {
    page: page(() =>
      import('../../../pages/Private/CheckoutCodes/DefaultOtp').then(
        ({ DefaultOtp }) => DefaultOtp,
      ),
    ),
    header: step,
  },
  SelectNumber: {
    page: page(() =>
      import('../../../pages/Private/SelectNumber/SelectNumber').then(
        ({ SelectNumber }) => SelectNumber,
      ),
    ),
    header: step,
  },
  SelectNewNumber: {
    page: page(() =>
      import('../../../pages/Private/SelectNumber/SelectNewNumber').then(
        ({ SelectNewNumber }) => SelectNewNumber,
      ),
    ),
    header: numberChoice,
    isWithinStep: true,
  },
  SelectExistingNumber: {
    page: page(() =>
      import('../../../pages/Private/SelectNumber/SelectExistingNumber').then(
        ({ SelectExistingNumber }) => SelectExistingNumber,
      ),
    ),
    header: numberChoice,
    isWithinStep: true,
  },
  // With `enableCheckoutDeliveryRefactor` that of the second checkout takes its place.
  Delivery: {
    page: page(() =>
      import('../../../pages/Private/CheckoutDelivery/Delivery').then(({ Delivery }) => Delivery),
    ),
    header: {},
  },
  CustomerVerification: {
    page: page(() =>
      import('../../../pages/Private/PersonalData/CustomerInformationWrapper').then(
        ({ CustomerInformationWrapper }) => CustomerInformationWrapper,
      ),
    ),
    header: {},
  },
  Payment: {
    page: page(() =>
      import('../../../pages/Private/CheckoutPayment/Payment').then(({ Payment }) => Payment),
    ),
    header: step,
  },
  IamAuthentication: {
    page: page(() =>
      import('../../../pages/Private/CheckoutApproval/IamAuthentication').then(
        ({ IamAuthentication }) => IamAuthentication,
      ),
    ),
    header: step,
  },
  DebitCard: {
    page: page(() =>
      import('../../../pages/Private/CheckoutPayment/CreditCard').then(
        ({ DebitCard }) => DebitCard,
      ),
    ),
    header: paymentMethod,
    isWithinStep: true,
  },
  CreditCard: {
    page: page(() =>
      import('../../../pages/Private/CheckoutPayment/CreditCard').then(
        ({ CreditCard }) => CreditCard,
      ),
    ),
    header: paymentMethod,
    isWithinStep: true,
  },
  ApplePay: {
    page: page(() =>
      import('../../../pages/Private/CheckoutPayment/ApplePay').then(({ ApplePay }) => ApplePay),
    ),
    header: paymentMethod,
    isWithinStep: true,
  },
  VekPay: {
    page: page(() =>
      import('../../../pages/Private/CheckoutPayment/VekPay').then(({ VekPay }) => VekPay),
    ),
    header: paymentMethod,
    isWithinStep: true,
  },
  PayOnDelivery: {
    page: page(() =>
      import('../../../pages/Private/CheckoutPayment/PayOnDelivery').then(
        ({ PayOnDelivery }) => PayOnDelivery,
      ),
    ),
    header: paymentMethod,
    isWithinStep: true,
  },
  PayWithSavedCard: {
    page: page(() =>
      import('../../../pages/Private/CheckoutPayment/PayWithSavedCard').then(
        ({ PayWithSavedCard }) => PayWithSavedCard,
      ),
    ),
    header: paymentMethod,
    isWithinStep: true,
  },
  Wallet: {
    page: page(() =>
      import('../../../pages/Private/CheckoutPayment/PayWithWalletContent').then(
        ({ PayWithWalletContent }) => PayWithWalletContent,
      ),
    ),
    header: paymentMethod,
    isWithinStep: true,
  },
};
