import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import type { ComponentType } from 'react';
import type { CheckoutManager, CheckoutStep, CheckoutStepIdentifierEnum } from 'tavro_library';

/**
 * What every screen of a checkout gets, whether it reads it or not. More is in
 * `useCheckoutManagerContext` and `useCheckoutBasketContext`.
 */
export interface CheckoutPageProps {
  navigation: NavigationProp<ParamListBase>;
  route: RouteProp<ParamListBase>;
  /** The route's parameters. */
  params: RouteProp<ParamListBase>['params'];
  /** Ends the step with what it produced. */
  submitStep: CheckoutManager['submitStep'];
  /** The same, for the screens of the payment methods. */
  submitPaymentStep: CheckoutManager['submitStep'];
  /** Shows the step before, or leaves the checkout. */
  goBack: () => void;
  summary: CheckoutManager['summary'];
  shoppingCartId: string;
  /** The current step, since two steps can share a screen. */
  type?: CheckoutStepIdentifierEnum;
  /** The current step was done before. */
  isComplete: boolean;
  itemsToBeConfigured: CheckoutStep['items'];
  availableDeliveryMethods: CheckoutStep['availableDeliveryMethods'];
  availableDeliveryCities: NonNullable<CheckoutStep['availableDeliveryCities']>;
  availablePaymentMethods: CheckoutStep['availablePaymentMethods'];
  paymentDataErrorInfo: { hasError: boolean; retry: () => Promise<void> };
  /** The buyer's number, as far as it is known. */
  userPhoneNumber: string;
  /** The purchase brings a new line, whose number is chosen. */
  isNewActivation: boolean;
  isEsimFlow: boolean;
  basketBuyNowId?: string;
  /** The wallet has been recharged: read it again, then call `clearRefreshWallet`. */
  refreshWallet: boolean;
  clearRefreshWallet: () => void;
}

/** The header of a screen of the first checkout, with the number of the step. */
export interface StepHeader {
  subSteps?: number;
  /** Counted from 1. */
  activeSubStep?: number;
  /** Where the arrow leads, when it isn't the step before. */
  backTo?: string;
}

export interface CheckoutPage {
  page: ComponentType<CheckoutPageProps>;
  /** Without one the screen draws its own. */
  header?: StepHeader;
  /** Lies above the screen of a step, and just closes. */
  isWithinStep?: true;
}
