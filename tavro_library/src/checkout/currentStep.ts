/*
 * Adds to one step of the checkout the choices that its screen offers. buildCurrentStep looks at
 * the id of the step: a delivery step gets cities, found by asking for the delivery locations and
 * then for the stock of the basket's items, and a payment step gets payment methods. Other steps
 * pass through untouched. A refused request for locations or an empty list of methods doesn't
 * throw, but comes back as an error beside the step.
 */
import type { DeliveryCity } from '../catalogue/stock';
import { listDeliveryCitiesWithStock } from '../catalogue/stock';
import { fetchDeliveryLocations } from '../foundation/calls/deliveryContent';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import { type ApiError, ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import type { UserSession } from '../foundation/session/userSession';
import { CartActionEnum } from '../foundation/values/cart';
import { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import type { CheckoutStep, PaymentMethodOption } from './checkoutSteps';
import { loadPaymentMethods } from './paymentMethods';

interface CitiesInput {
  language: string;
  basket: ClientBasket;
  isStockManagementAvailable: boolean;
}

interface PaymentInput {
  language: string;
  session: UserSession;
  steps: readonly CheckoutStep[];
}

export interface BuiltStep {
  /** With what its screen offers, as far as that could be loaded. */
  step: CheckoutStep;
  /**
   * Set together with the step, not instead of it, so a caller has to look at both.
   */
  error?: ApiError;
}

/**
 * Also the base of the error for the cities, where fields of the server's own error override it.
 */
const UNEXPECTED: ApiError = { errorCode: ErrorCodeEnum.UNEXPECTED_ERROR };

/** Of a bundle the parts that are new, else the product itself. */
const listStockItems = ({ basketItems }: ClientBasket) =>
  basketItems.flatMap(({ product: { id, isBundle, bundleItems = [], requiresStockCheck } }) =>
    isBundle
      ? bundleItems
          .filter((part) => part.cartAction === CartActionEnum.ADD && part.requiresStockCheck)
          .map((part) => part.id)
      : requiresStockCheck
        ? [id]
        : [],
  );

/** The cities that the basket can be delivered to. */
async function loadDeliveryCities({
  language,
  basket,
  isStockManagementAvailable,
}: CitiesInput): Promise<{ cities?: DeliveryCity[]; error?: ApiError }> {
  const response = await fetchDeliveryLocations(language);
  // The stock is asked for only after this check, since it needs the locations of a successful
  // answer.
  if (response.status === ResponseStatusEnum.ERROR)
    return { error: { ...UNEXPECTED, ...response.error } };
  const { deliveryLocation } = response.data;
  // One id for each line or new part, without its quantity. A bundle with new parts A and B, of
  // which only A needs a stock check, and a product C that needs one give [A, C].
  const items = listStockItems(basket);
  return {
    cities: await listDeliveryCitiesWithStock(
      items,
      deliveryLocation,
      isStockManagementAvailable,
      basket.id,
    ),
  };
}

/** What the payment step offers, or nothing. */
const fetchPaymentStepMethods = (input: PaymentInput): Promise<PaymentMethodOption[]> =>
  loadPaymentMethods({ ...input, isApplePayAllowed: true }).catch(() => []);

/** Loads what the screen of a step offers, and says when that failed. */
export async function buildCurrentStep(
  step: CheckoutStep,
  input: CitiesInput & PaymentInput,
): Promise<BuiltStep> {
  if (step.id === CheckoutStepIdentifierEnum.Delivery) {
    const { cities, error } = await loadDeliveryCities(input);
    // The step is copied, so the caller's object stays as it was. After an error the cities are
    // undefined, which also replaces any that the step had before.
    return { step: { ...step, availableDeliveryCities: cities }, error };
  }
  if (step.id === CheckoutStepIdentifierEnum.Payment) {
    const availablePaymentMethods = await fetchPaymentStepMethods(input);
    // A failed request has become an empty list by now, so it can't be told from a buyer without
    // any method: both give the general error.
    const error = availablePaymentMethods.length === 0 ? UNEXPECTED : undefined;
    return { step: { ...step, availablePaymentMethods }, error };
  }
  return { step };
}
