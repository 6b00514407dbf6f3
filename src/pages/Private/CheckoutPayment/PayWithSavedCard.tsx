/*
 * Hands the saved card that came with the navigation to PayWithSavedCardContent, together with the
 * basket's id and the functions that update and end the payment.
 */
import { useCheckoutBasketContext, type SavedCard } from 'tavro_library';
import { PayWithSavedCardContent } from '../../../components/Payments/PayWithSavedCardContent';
import type { PaymentPageProps } from './paymentPageProps';
import { PaymentScreen } from './PaymentScreen';

interface PayWithSavedCardProps extends Pick<PaymentPageProps, 'summary' | 'submitPaymentStep'> {
  params: object | undefined;
}

/** What the list of the ways to pay hands over. */
interface SavedCardParams {
  savedPaymentMethod: SavedCard;
}

export function PayWithSavedCard({ params, summary, submitPaymentStep }: PayWithSavedCardProps) {
  const { basket, updateBasketPaymentMethod } = useCheckoutBasketContext();
  // The screen has to be opened with savedPaymentMethod in its params, as Payment does for a saved
  // card; the cast merely tells the compiler so.
  const { savedPaymentMethod } = params as SavedCardParams;
  return (
    <PaymentScreen>
      <PayWithSavedCardContent
        savedPaymentMethod={savedPaymentMethod}
        shoppingCartId={basket.id}
        updateBasketPaymentMethod={updateBasketPaymentMethod}
        submitPaymentStep={submitPaymentStep}
        invoiceDetails={summary?.invoiceDetails}
      />
    </PaymentScreen>
  );
}
