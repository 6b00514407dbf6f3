import {
  fetchPaymentMethodsContent,
  type PaymentMethodContent,
} from '../foundation/calls/deliveryContent';
import { fetchSavedPaymentMethods } from '../foundation/calls/paymentMethods';
import { unwrapResponse } from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import type { UserSession } from '../foundation/session/userSession';
import { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import { PaymentMethodEnum } from '../foundation/values/payments';
import type { CheckoutStep, PaymentMethodOption } from './checkoutSteps';
import { mapSavedCards } from './savedCards';

/** What the shop says of the offered methods; one that it says nothing of can't be shown. */
const selectOfferedPaymentMethods = (
  offered: readonly { id: string }[],
  content: readonly PaymentMethodContent[],
  isApplePayAllowed: boolean,
): PaymentMethodOption[] =>
  offered
    .filter(({ id }) => id !== PaymentMethodEnum.ApplePay || isApplePayAllowed)
    .flatMap(({ id }) => content.find((entry) => entry.id === id) ?? []);

/**
 * The methods that a checkout offers, the card with those that the account has saved. Rejects when
 * the shop says nothing of any method.
 */
export async function loadPaymentMethods({
  steps,
  session,
  language,
  isApplePayAllowed,
  isDark,
}: {
  steps: readonly CheckoutStep[];
  session: UserSession;
  language: string;
  isApplePayAllowed: boolean;
  isDark?: boolean;
}): Promise<PaymentMethodOption[]> {
  const findStep = (step: CheckoutStepIdentifierEnum) => steps.find(({ id }) => id === step);
  const content = await requireAnswer(fetchPaymentMethodsContent(language, isDark));
  if (!content.length) raise();
  const offered = findStep(CheckoutStepIdentifierEnum.Payment)?.availablePaymentMethods ?? [];
  const methods = selectOfferedPaymentMethods(offered, content, isApplePayAllowed);

  // A new line will have another account than the one that is signed in.
  const isNewActivation = findStep(CheckoutStepIdentifierEnum.NumberSelection) !== undefined;
  const isCard = ({ id }: PaymentMethodOption) => id === PaymentMethodEnum.CreditCard;
  if (!session.isUserAuthenticated || isNewActivation || !methods.some(isCard)) return methods;

  const { data: saved } = await unwrapResponse(fetchSavedPaymentMethods(session.accountId));
  const availableCards = saved ? mapSavedCards(saved) : undefined;
  return methods.map((method) => (isCard(method) ? { ...method, availableCards } : method));
}
