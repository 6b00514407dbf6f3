/*
 * Draws whatever the payment's status calls for and keeps no state of its own. Once the token can
 * be processed and a page has come, a web view runs that page and its answer goes to submitToken
 * together with the card. The page is also the view's key, so a new one mounts a fresh view.
 */
import {
  TokenizedCardPaymentFlowStatus,
  type CardDetails,
  type useTokenizedCardOnCheckout,
} from 'tavro_library';
import { paymentFunctions } from './paymentFunctions';
import { PayfortAutoSubmitterWebView } from './PayfortAutoSubmitterWebView';
import { ThreeDSecureModal } from './ThreeDSecureModal';

interface NewCardStepsProps {
  /**
   * This has to be the result of the hook call that submitted the card; a second call would have
   * its own state.
   */
  payment: ReturnType<typeof useTokenizedCardOnCheckout>;
  /** The card that pays. */
  getCard: () => CardDetails;
}

/** Where a new card goes once it was handed over: to the gateway, out of sight, then to its bank. */
export const NewCardSteps = ({ payment, getCard }: NewCardStepsProps) => {
  const { status } = payment.paymentInfo;
  return (
    <>
      {status === TokenizedCardPaymentFlowStatus.ReadyToProcessToken && payment.payfortHtml && (
        <PayfortAutoSubmitterWebView
          key={payment.payfortHtml}
          html={payment.payfortHtml}
          onPayfortAuthorizationComplete={(answer, responseCode) =>
            void payment.submitToken(answer, getCard(), responseCode)
          }
        />
      )}
      <ThreeDSecureModal
        showThreeDSecureForm={paymentFunctions.isValidatingPayment(status)}
        threeDSecureUrl={payment.threeDSecureUrl}
        submitSecure3DSecureResult={payment.submitSecure3DSecureResult}
        onCloseThreeDSecure={payment.reload}
      />
    </>
  );
};
