import { UNCLEAR_PAYMENT, type useCheckoutCommonPayment } from 'tavro_library';
import type { SectionName } from '../UI/ErrorComponent/sectionName';
import { PaymentErrorPage } from './PaymentErrorPage';

interface OneStepFailureProps {
  payment: ReturnType<typeof useCheckoutCommonPayment>;
  section: SectionName;
  /** Leads to the other ways to pay. */
  onChooseAnother: () => void;
}

/** Tells that a payment that takes one press has failed, first generation. */
export function OneStepFailure({ payment, section, onChooseAnother }: OneStepFailureProps) {
  const { paymentResult, hasError, submitPayment, reload } = payment;
  if (!hasError) return null;
  return (
    <PaymentErrorPage
      failure={paymentResult}
      generalText="payOnDelivery.errorMessage"
      section={section}
      onTryAgain={() =>
        // Who wants to know what became of a payment pays nothing by it.
        void (paymentResult.errorCode === UNCLEAR_PAYMENT ? reload() : submitPayment())
      }
      onChooseAnother={() => {
        void reload();
        onChooseAnother();
      }}
    />
  );
}
