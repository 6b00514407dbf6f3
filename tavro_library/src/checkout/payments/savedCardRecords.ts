/*
 * Builds what is sent about a saved card: the full record once the gateway has given a token, and
 * later the one-field change that flips an option. Both read a list in which an option's id comes
 * with its active flag, and both throw before building anything when the token or the card is
 * missing.
 */
import type { SavedCardChange } from '../../foundation/calls/paymentMethods';
import { formatCardExpiry, maskCreditCardNumber } from '../../foundation/helpers/cards';
import type { UserSession } from '../../foundation/session/userSession';
import { ManagePaymentOptionsId, PaymentMethodEnum } from '../../foundation/values/payments';
import type { CardDetails } from './gatewayFields';
import type { PayfortResponse } from './gatewayPages';

interface CardOption {
  id: ManagePaymentOptionsId;
  isActive: boolean;
}

const { AUTO_PAY, NOTIFY_ME, DEFAULT } = ManagePaymentOptionsId;

/** The record by which an account keeps a card that the gateway has given a token. */
export function buildSavedCardPaymentMethod(
  { token_name: token }: PayfortResponse,
  options: readonly CardOption[],
  { accountId, msisdn }: UserSession,
  { cardNumber, expiryDate, cardOwner }: CardDetails,
) {
  if (!token) throw new Error('No payfort token available');
  // An option absent from the list counts as off, like one that is there but inactive. With just
  // AUTO_PAY active, `autoPay` is true while `preferred` and `notify` are false.
  const isOn = (option: ManagePaymentOptionsId) =>
    options.some(({ id, isActive }) => id === option && isActive);
  return {
    validFor: { startDate: new Date() },
    account: { id: accountId },
    relatedParty: [{ id: msisdn, role: 'holder', '@referredType': 'msisdn' }],
    preferred: isOn(DEFAULT),
    autoPay: isOn(AUTO_PAY),
    notify: isOn(NOTIFY_ME),
    '@type': PaymentMethodEnum.CreditCard,
    details: {
      token,
      cardNumber: maskCreditCardNumber(cardNumber),
      expirationDate: formatCardExpiry(expiryDate),
      nameOnCard: cardOwner,
    },
  };
}

/**
 * These names have to stay the same as the flags in the record above, or a toggle would write a
 * field that the record doesn't have.
 */
const switchedFields = {
  [AUTO_PAY]: 'autoPay',
  [NOTIFY_ME]: 'notify',
  [DEFAULT]: 'preferred',
} as const;

/** The change that switches one option of a saved card; empty when the card doesn't have it. */
export function buildPaymentOptionToggle(
  optionId: ManagePaymentOptionsId,
  card: { options: readonly CardOption[] } | undefined,
): SavedCardChange {
  if (!card) throw new Error('No payment card selected');
  const option = card.options.find(({ id }) => id === optionId);
  // The new value is the opposite of the one in the given list, so that list must be current:
  // NOTIFY_ME with `isActive` true gives `{ notify: false }`.
  return option ? { [switchedFields[optionId]]: !option.isActive } : {};
}
