import type { NamedValue } from '../helpers/entries';
import type { CartPrice } from '../holders/serverCart';
import {
  isDone,
  isListOf,
  isOptional,
  isRecord,
  isValue,
  isWholeListOf,
} from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpPost, type RequestOptions } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery } from '../requests/urlEncoding';
import { buildCartContextQuery, type CartContext } from './contexts';

const checkoutUrl = (path: string, query?: string) =>
  buildServiceUrl({ journey: ApiJourneyEnum.CheckoutManagement, path: `checkout/${path}`, query });

export interface CheckoutDetail {
  key: string;
  value: string;
}

interface StepOption {
  id: string;
  name?: string;
  price?: Partial<CartPrice>;
  characteristic?: NamedValue[];
}

/** A step of a checkout. The server says whether it is needed and done; the order is ours. */
export interface ServerCheckoutStep {
  id: string;
  required?: boolean;
  completed?: boolean;
  availableOptions?: StepOption[];
  characteristic?: NamedValue[];
}

/** What is still to be done before a cart can be submitted. */
export const requestCheckoutValidation = ({
  shoppingCartId,
  language,
  context = {},
}: {
  shoppingCartId: string;
  language: string;
  context?: Pick<CartContext, 'isCareCompensation'>;
}) =>
  httpPost<ServerCheckoutStep[]>(
    checkoutUrl('validate', buildQuery({ context: buildCartContextQuery(context) || undefined })),
    { shoppingCartId },
    {
      language,
      answer: isWholeListOf(isRecord({ id: isValue, availableOptions: isOptional(isListOf()) })),
    },
  );

/** Names the line that the checkout is for. */
export const designateTargetSubscription = ({
  shoppingCartId,
  msisdn,
  language,
}: {
  shoppingCartId: string;
  msisdn: string;
  language?: string;
}) =>
  httpPost(
    checkoutUrl('subscription/target'),
    { shoppingCartId, target: [{ id: msisdn, type: 'msisdn' }] },
    { language, answer: isDone },
  );

/** One service for every way to end a checkout: what happens depends on the details. */
export const submitCheckout = (
  body: { shoppingCartId: string; details: CheckoutDetail[] },
  language?: string,
) =>
  httpPost<{ details?: CheckoutDetail[] } | undefined>(checkoutUrl('submit'), body, {
    language,
    answer: isOptional(isRecord({ details: isOptional(isListOf()) })),
  });

/** For a checkout that needs nothing more. */
export const submitCheckoutLanguage = ({
  shoppingCartId,
  language,
}: {
  shoppingCartId: string;
  language: string;
}) => submitCheckout({ shoppingCartId, details: [{ key: 'language', value: language }] }, language);

/** The first of the answer's details holds the access code of the card gateway. */
export const createCheckoutPayment = (
  body: { shoppingCartId: string; details?: CheckoutDetail[] },
  options?: RequestOptions,
) =>
  httpPost<{ paymentId?: string; details?: CheckoutDetail[] }>(checkoutUrl('payment'), body, {
    ...options,
    answer: isRecord({ details: isOptional(isListOf()) }),
  });

export interface CheckoutOtpTransaction {
  otpTransactionId: string;
  shoppingCartId?: string;
  otpExpiresIn?: number | string;
}

/** Has a code sent for a cart; without a number to the one that the server knows for it. */
export const createCheckoutOtp = ({
  options,
  ...request
}: {
  shoppingCartId: string;
  msisdn?: string;
  customerId?: string;
  customerIdType?: string;
  options?: RequestOptions;
}) =>
  httpPost<CheckoutOtpTransaction>(
    checkoutUrl('otp'),
    Object.fromEntries(Object.entries(request).filter(([, value]) => value)),
    { ...options, answer: isRecord({ otpTransactionId: isValue }) },
  );

export const validateCheckoutOtp = ({
  otp,
  otpTransactionId,
  shoppingCartId,
  options,
}: {
  otp: string;
  otpTransactionId: string;
  shoppingCartId: string;
  options?: RequestOptions;
}) =>
  httpPost<object>(
    checkoutUrl('otp/validate'),
    { shoppingCartId, otpTransactionId, otp },
    { ...options, answer: isRecord() },
  );

/** Whom the checkout is for, as an identity document and its holder's number say. */
export interface CheckoutUserValidationRequest {
  shoppingCartId: string;
  user: {
    id: string;
    /** "1" for a national id, "2" for a resident's. */
    idType: string;
    birthDate: string;
    type: 'customer';
    contactNumber?: string;
    phoneNumber?: string;
  };
  /** Only for customers who are abroad. */
  context?: { feature: { id: string; name: string; isEnabled: boolean }[] };
}

export const validateCheckoutUser = (request: CheckoutUserValidationRequest) =>
  httpPost(checkoutUrl('user/validate'), request, { answer: isDone });

export const validateCheckoutUserPhoneNumber = (request: CheckoutUserValidationRequest) =>
  httpPost(checkoutUrl('user/phoneNumber/validate'), request, { answer: isDone });
