import { findEnumValue } from '../../foundation/values/findEnumValue';
import {
  CheckoutPaymentErrorCodeEnum,
  PayfortErrorCodeEnum,
} from '../../foundation/values/payments';

/** Stands where an answer was lost and nobody can say yet whether the payment went through. */
export const UNCLEAR_PAYMENT = 'unclear';

/** Stands where the buyer has to know of an earlier order before another one is paid. */
export const EARLIER_ORDERED = 'earlierOrdered';

/** The end of a text key that begins with "checkout.payment.errors.". */
export type PaymentErrorCode =
  | `${CheckoutPaymentErrorCodeEnum}`
  | `${PayfortErrorCodeEnum}`
  | typeof UNCLEAR_PAYMENT
  | typeof EARLIER_ORDERED;

/** Only codes that have a text. */
export const toCheckoutPaymentErrorCode = (code?: string | number) =>
  code === EARLIER_ORDERED ? code : findEnumValue(CheckoutPaymentErrorCodeEnum, String(code));

/** The same for the response codes of the card gateway. */
export const toPayfortErrorCode = (code?: string) =>
  findEnumValue(PayfortErrorCodeEnum, `PAYFORT_${code}`);
