/*
 * Asks the server whether a customer's identity and phone number are good, and keeps the state of
 * each question for the forms. The exported hooks share one private hook: they build a request and
 * hand its pending answer to `ask`, which moves the status from InProgress to Success or Error and
 * resolves to true or false. One exported hook asks about identity and number separately, the
 * other about both at once. A failure can also make the checkout forget an earlier buyer.
 */
import { useState } from 'react';
import { useCheckoutManagerContext } from '../checkout/checkoutContexts';
import { getBuyerIdentity } from '../checkout/getBuyerIdentity';
import {
  type CheckoutUserValidationRequest,
  validateCheckoutUser,
  validateCheckoutUserPhoneNumber,
} from '../foundation/calls/checkoutManagement';
import { toIdentityValidationErrorCode } from '../foundation/helpers/errorCodes';
import {
  type ApiError,
  type ApiResponse,
  isRefused,
  ResponseStatusEnum,
} from '../foundation/requests/apiResponse';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import type { CustomerValidationErrorCodeEnum } from '../foundation/values/internal/identity';

export interface CustomerValidationRequestState {
  status: RequestStatusEnum;
  /** The code is missing when it is none that a customer can do something about. */
  error?: Omit<ApiError, 'errorCode'> & { errorCode?: CustomerValidationErrorCodeEnum };
}

interface Identity {
  shoppingCartId: string;
  customerId: string;
  /** "1" for a national id, "2" for a residence permit. */
  customerIdType: string;
  isCustomerRoaming: boolean;
}

/**
 * Without roaming the spread adds nothing, so the request has no `context` key at all.
 */
export const buildCustomerValidationRequest = ({
  shoppingCartId,
  customerId,
  customerIdType,
  birthDate,
  isCustomerRoaming,
}: Identity & { birthDate: string }): CheckoutUserValidationRequest => ({
  shoppingCartId,
  user: { id: customerId, idType: customerIdType, birthDate, type: 'customer' },
  ...(isCustomerRoaming && {
    context: { feature: [{ id: 'roaming', name: 'Roaming', isEnabled: true }] },
  }),
});

export interface CustomerWithNumber extends Identity {
  customerBirthdate: string;
  customerPhoneNumber: string;
}

/**
 * Adds the number to a copy of the identity request, so the user type and a roaming context set
 * there are kept.
 */
export function buildCustomerContactValidationRequest({
  customerBirthdate,
  customerPhoneNumber,
  ...identity
}: CustomerWithNumber): CheckoutUserValidationRequest {
  const request = buildCustomerValidationRequest({ ...identity, birthDate: customerBirthdate });
  return { ...request, user: { ...request.user, contactNumber: customerPhoneNumber } };
}

/**
 * A reset puts this same object back, so React sees no change when the request was waiting
 * already.
 */
const WAITING: CustomerValidationRequestState = { status: RequestStatusEnum.Waiting };

/** One question to the server about a customer. `onErrorCallback` hears of what no field can show. */
function useValidationRequest(onErrorCallback?: () => void) {
  const { summary, forgetBuyer } = useCheckoutManagerContext();
  const [request, setRequest] = useState(WAITING);
  return {
    request,
    reset: () => setRequest(WAITING),
    // Takes an answer already on its way, so the request has left before the status becomes
    // InProgress. With hasKnownCodes false no code is looked up, and each failure goes to
    // onErrorCallback.
    async ask(customerId: string, answer: Promise<ApiResponse>, hasKnownCodes = true) {
      setRequest({ status: RequestStatusEnum.InProgress });
      const response = await answer;
      const earlier = getBuyerIdentity(summary).customerId;
      // An error that is no refusal leaves open what became of the question. If the checkout knew
      // customer A and was asked about B, A is forgotten; with the same id, or none known before,
      // nothing is.
      const isUnclear = response.status === ResponseStatusEnum.ERROR && !isRefused(response);
      if (isUnclear && earlier && earlier !== customerId) forgetBuyer();
      if (response.status === ResponseStatusEnum.SUCCESS) {
        setRequest({ status: RequestStatusEnum.Success });
        return true;
      }
      const { errorCode: code, ...error } = response.error;
      const errorCode = hasKnownCodes ? toIdentityValidationErrorCode(String(code)) : undefined;
      setRequest({ status: RequestStatusEnum.Error, error: { ...error, errorCode } });
      if (!errorCode) onErrorCallback?.();
      return false;
    },
  };
}

/** Has an identity checked, and then the number to reach its owner by. Both tell whether it is good. */
export function useCustomerIdentityValidation({
  onErrorCallback,
}: { onErrorCallback?: () => void } = {}) {
  // Two separate states, so a failed or reset number check leaves the result for the identity
  // standing.
  const identity = useValidationRequest(onErrorCallback);
  const msisdn = useValidationRequest(onErrorCallback);
  return {
    identityIdValidationRequest: identity.request,
    resetIdentityIdValidationRequest: identity.reset,
    validateCustomerIdentity: ({
      customerBirthdate,
      ...customer
    }: Omit<CustomerWithNumber, 'customerPhoneNumber'>) =>
      identity.ask(
        customer.customerId,
        validateCheckoutUser(
          buildCustomerValidationRequest({ ...customer, birthDate: customerBirthdate }),
        ),
      ),

    msisdnValidationRequest: msisdn.request,
    resetMsisdnValdationRequest: msisdn.reset,
    // Unlike the combined check, this request names the number `phoneNumber` and carries no
    // roaming context. The final `false` leaves errorCode undefined on every failure.
    validateCustomerMsisdn: (customer: CustomerWithNumber) =>
      msisdn.ask(
        customer.customerId,
        validateCheckoutUserPhoneNumber({
          shoppingCartId: customer.shoppingCartId,
          user: {
            id: customer.customerId,
            idType: customer.customerIdType,
            birthDate: customer.customerBirthdate,
            phoneNumber: customer.customerPhoneNumber,
            type: 'customer',
          },
        }),
        false,
      ),
  };
}

/** Has identity and contact number checked with one question. */
export function useContactIdentityValidationRequest({
  onErrorCallback,
}: { onErrorCallback?: () => void } = {}) {
  const { request, reset, ask } = useValidationRequest(onErrorCallback);
  return {
    identityIdValidationRequest: request,
    resetIdentityValidationRequest: reset,
    // Known codes stay on by default here, so a recognised one goes into the state and
    // onErrorCallback stays silent.
    verifyCustomerIdentity: (customer: CustomerWithNumber) =>
      ask(
        customer.customerId,
        validateCheckoutUser(buildCustomerContactValidationRequest(customer)),
      ),
  };
}
