/*
 * Starts an Apple Pay payment from one button and shows an error page for as long as a failure is
 * set. The sheet and the failure belong to useApplePaySheet; this component gives it the basket
 * and reports the paid step to the checkout from onPaid. The first press and the retry call the
 * same pay.
 */
import { StyleSheet, View } from 'react-native';
import {
  CheckoutStepIdentifierEnum,
  PaymentMethodEnum,
  type ClientBasket,
  type InvoiceDetails,
} from 'tavro_library';
import { scale } from '../../theme';
import { InvoiceSummary } from '../InvoiceSummary/InvoiceSummary';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { SectionName } from '../UI/ErrorComponent/sectionName';
import { PaymentErrorPage } from './PaymentErrorPage';
import { useApplePaySheet } from './useApplePaySheet';
import type { PaymentOwner } from './usePaymentParams';

interface ApplePayContentProps extends Omit<PaymentOwner, 'shoppingCartId'> {
  basket: ClientBasket;
  buttonLabel: string;
  invoiceDetails?: InvoiceDetails | undefined;
  /** Leads to the other ways to pay. */
  onChooseAnother: () => void;
}

/** Pays for a basket with Apple's sheet, in the first generation's look. */
export function ApplePayContent({
  basket,
  updatePaymentMethod,
  submitPaymentStep,
  buttonLabel,
  invoiceDetails,
  onChooseAnother,
}: ApplePayContentProps) {
  const { pay, failure, dismissFailure } = useApplePaySheet({
    basket,
    updatePaymentMethod,
    // The step is submitted without waiting for its promise, since onPaid itself hands nothing
    // back.
    onPaid: () =>
      void submitPaymentStep({
        id: CheckoutStepIdentifierEnum.Payment,
        payload: { paymentMethod: PaymentMethodEnum.ApplePay },
      }),
  });
  return (
    <View style={styles.page}>
      {invoiceDetails && <InvoiceSummary {...invoiceDetails} />}
      <Button title={buttonLabel} onPress={() => void pay()} />
      {failure && (
        <PaymentErrorPage
          failure={failure}
          generalText="applePay.errorMessage"
          section={SectionName.ApplePay}
          onTryAgain={() => void pay()}
          onChooseAnother={() => {
            // The failure is cleared before leaving; otherwise the error page would still be drawn
            // if this component stays mounted behind the other payment methods.
            dismissFailure();
            onChooseAnother();
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: '90%', alignSelf: 'center', alignItems: 'center', gap: scale(24) },
});
