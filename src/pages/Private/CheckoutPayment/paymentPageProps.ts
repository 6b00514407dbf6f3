import type { CheckoutManager, PaymentMethodOption } from 'tavro_library';

/** What the first checkout gives to the screens of its payment. */
export interface PaymentPageProps {
  navigation: {
    navigate: (name: string, params?: object) => void;
    goBack: () => void;
  };
  summary: CheckoutManager['summary'];
  /** Ends the step: the payment has placed the order. */
  submitPaymentStep: CheckoutManager['submitStep'];
  availablePaymentMethods?: PaymentMethodOption[] | undefined;
  paymentDataErrorInfo: { hasError: boolean; retry: () => Promise<void> };
  isNewActivation: boolean;
  basketBuyNowId?: string | undefined;
  refreshWallet: boolean;
  clearRefreshWallet: () => void;
}

export type WalletPaymentPageProps = Pick<
  PaymentPageProps,
  | 'navigation'
  | 'summary'
  | 'submitPaymentStep'
  | 'basketBuyNowId'
  | 'refreshWallet'
  | 'clearRefreshWallet'
>;
