/*
 * Joins the two halves of paying by token: the details are built from the token first, then the
 * order is placed with them and its outcome handed back unchanged.
 */
import { isCardPayment } from '../../foundation/helpers/payments';
import type { PaymentMethodEnum } from '../../foundation/values/payments';
import { type OrderOutcome, placeOrder } from '../placeOrder';
import type { CardDetails } from './gatewayFields';
import { buildTokenSubmission, type PaymentToken } from './submissionDetails';

interface PaymentParameters {
  paymentMethod: `${PaymentMethodEnum}`;
  shoppingCartId: string;
  language: string;
}

/** Pays a cart with a token that stands for a card, or with one of Apple Pay. */
export async function submitTokenPayment(
  token: PaymentToken,
  { paymentMethod, shoppingCartId, language }: PaymentParameters,
  rememberMe?: boolean,
  card?: CardDetails,
): Promise<OrderOutcome> {
  // Throws for a token that can't be used, which rejects the promise before `placeOrder` is
  // called, so no order is attempted.
  const details = buildTokenSubmission({ paymentMethod, language, token, card, rememberMe });
  return placeOrder(shoppingCartId, language, details, {
    isByCard: isCardPayment({ paymentMethod }),
  });
}
