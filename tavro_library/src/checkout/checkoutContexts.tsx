import { createContext, type ReactNode, useContext } from 'react';
import type { ShopBasketOperations } from '../catalogue/shopBasketOperations';
import type {
  CheckoutJourneyStatus,
  CheckoutStepIdentifierEnum,
} from '../foundation/values/checkout';
import type { CheckoutStep } from './checkoutSteps';
import type { CheckoutSummary } from './checkoutSummary';
import { useBought } from './useBought';

/** What a step hands over when it is done. */
export interface CheckoutStepPayload {
  id: CheckoutStepIdentifierEnum;
  payload?: unknown;
}

/** A checkout under way, as its steps and its navigator see it. */
export interface CheckoutManager {
  steps: CheckoutStep[];
  status: CheckoutJourneyStatus;
  currentStep?: CheckoutStep;
  /** -1 when there is none. */
  currentStepIndex: number;
  numberOfSteps: number;
  summary?: CheckoutSummary;
  /** Ends when the next step is known, or the failure. */
  submitStep: (step: CheckoutStepPayload) => Promise<void>;
  /** After a check whose answer was lost, the server may know another buyer than the summary. */
  forgetBuyer: () => void;
  validateCheckout: () => Promise<void>;
  /**
   * For a payment that was refused without a reason of its own: shows the step that has come open
   * again meanwhile, as that of a number that somebody else was quicker to buy. Says whether there is one.
   */
  reopenStep: () => Promise<boolean>;
  goBack: () => void;
  /**
   * For every way out of the checkout, and to another way to pay. With a payment that may have gone
   * through nobody leaves before that is clear: they would begin anew, and pay twice.
   */
  leave: (onLeave: () => void) => void;
  completeCheckout: () => void;
  errorMessage?: string;
  errorsInfo: {
    hasPendingOrdersError: boolean;
    /** The screen of the payment step tells of it, and tries again. */
    hasErrorGettingPaymentData?: boolean;
    /** The order may have gone through; `validateCheckout` finds out before anything is sent again. */
    isOrderUnclear?: boolean;
    /** Also after another look. */
    isOrderStillUnclear?: boolean;
  };
}

/** What the engines give to the navigators. */
export interface CheckoutJourney extends CheckoutManager {
  /** Goes up whenever the journey has moved or stayed: the screens follow then. */
  moves: number;
  /** An order is under way. It can't be left: it may go through. */
  isOrdering: boolean;
}

export const CheckoutManagerContext = createContext<CheckoutManager | undefined>(undefined);
export const CheckoutBasketContext = createContext<ShopBasketOperations | undefined>(undefined);

interface ProviderProps<Value> {
  value: Value;
  children?: ReactNode;
}

export const CheckoutManagerProvider = ({ value, children }: ProviderProps<CheckoutManager>) => (
  <CheckoutManagerContext value={value}>{children}</CheckoutManagerContext>
);

/** The basket that is being paid for, which need not be the shop's. */
export const CheckoutBasketProvider = ({
  value,
  children,
}: ProviderProps<ShopBasketOperations>) => (
  <CheckoutBasketContext value={{ ...value, basket: useBought(value.basket) }}>
    {children}
  </CheckoutBasketContext>
);

export function useCheckoutManagerContext() {
  const manager = useContext(CheckoutManagerContext);
  if (!manager) throw new Error('using CheckoutManagerContext outside provider');
  return manager;
}

export function useCheckoutBasketContext() {
  const basket = useContext(CheckoutBasketContext);
  if (!basket) throw new Error('using CheckoutBasketContext outside provider');
  return basket;
}
