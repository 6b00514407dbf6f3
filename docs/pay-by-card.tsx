// Pays with a card that is typed in, in the payment step of a checkout. The card goes to the card
// gateway in a frame that nobody sees; then the customer's bank asks in another.
import { type SyntheticEvent, useState } from 'react';
import {
  type CardDetails,
  type FailedPayment,
  getConfigs,
  parseUrlForQueryStringParams,
  PAYFORT_3DSECURE_SUCCESS_RESPONSE_CODE,
  type PaymentMethodOption,
  type PayfortResponse,
  TokenizedCardPaymentFlowStatus,
  useTokenizedCardOnCheckout,
} from 'tavro_library';

const { Waiting, ReadyToProcessToken, SecureValidation } = TokenizedCardPaymentFlowStatus;

const FIELDS = {
  cardNumber: 'Card number',
  expiry: 'Valid until (MM/YY)',
  securityCode: 'Security code',
  cardOwner: 'Name on the card',
};
type Typed = typeof FIELDS;
const NOTHING: Typed = { cardNumber: '', expiry: '', securityCode: '', cardOwner: '' };

function toCard({ cardNumber, expiry, ...others }: Typed): CardDetails {
  const [month = 0, centuryYear = 0] = expiry.split('/').map(Number);
  const expiryDate = { month, centuryYear };
  return { ...others, cardNumber: cardNumber.replace(/\s/g, ''), expiryDate, rememberMe: false };
}

/** Also for a payment of which nobody can tell yet whether it went through. */
export const explain = ({ errorCode }: FailedPayment, generalText: string) =>
  getConfigs().translate(errorCode ? `checkout.payment.errors.${errorCode}` : generalText);

export function PayByCard({ id: paymentMethod, title }: PaymentMethodOption) {
  const [typed, setTyped] = useState(NOTHING);
  const payment = useTokenizedCardOnCheckout({ paymentMethod });
  const { status } = payment.paymentInfo;
  if (status !== Waiting)
    return (
      <>
        {payment.hasError && (
          <p role="alert">{explain(payment.paymentInfo, 'checkout.errors.invalidPayment')}</p>
        )}
        {status === ReadyToProcessToken && (
          <Frame
            title="Card gateway"
            hidden
            srcDoc={payment.payfortHtml}
            onAnswer={(answer) => void payment.submitToken(answer, toCard(typed))}
          />
        )}
        {status === SecureValidation && (
          <Frame
            title="Your bank"
            src={payment.threeDSecureUrl}
            onAnswer={({ status: answer }) =>
              void payment.submitSecure3DSecureResult(
                answer === PAYFORT_3DSECURE_SUCCESS_RESPONSE_CODE,
              )
            }
          />
        )}
        {/* Finds out first whether the card has paid. */}
        <button onClick={() => void payment.reload()}>
          {payment.hasError ? 'Try again' : 'Back to the card'}
        </button>
      </>
    );
  return (
    <>
      {(Object.keys(FIELDS) as (keyof Typed)[]).map((field) => (
        <label key={field}>
          {FIELDS[field]}{' '}
          <input
            value={typed[field]}
            onChange={({ target }) => setTyped({ ...typed, [field]: target.value })}
          />
        </label>
      ))}
      <button onClick={() => void payment.submitPayment(toCard(typed))}>{title}</button>
    </>
  );
}

interface FrameProps {
  title: string;
  hidden?: boolean;
  srcDoc?: string;
  src?: string;
  onAnswer: (answer: PayfortResponse) => void;
}

/** Is led from page to page until it is back at the portal's own, whose address holds the answer. */
function Frame({ onAnswer, ...frame }: FrameProps) {
  const read = ({ currentTarget }: SyntheticEvent<HTMLIFrameElement>) => {
    // Pages of others keep their address to themselves.
    const answer = parseUrlForQueryStringParams(currentTarget.contentDocument?.URL ?? '');
    if (answer.status) onAnswer(answer);
  };
  return <iframe {...frame} onLoad={read} />;
}
