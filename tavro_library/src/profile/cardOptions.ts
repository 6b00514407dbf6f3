/*
 * Turns a saved card into the list of settings shown for it, with translated texts and whether
 * each is on. `listPaymentOptions` picks the options and their order, and `createPaymentOption`
 * fills in each one. Automatic payment is left out when `used` is exactly false; a card where
 * `used` is undefined still gets it.
 */
import type { SavedCard } from '../checkout/savedCards';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { ManagePaymentOptionsId } from '../foundation/values/payments';

/** What a saved card can be switched to. */
export interface ManagePaymentOption {
  id: ManagePaymentOptionsId;
  title: string;
  /** Empty where the title says it all. */
  description: string;
  isActive: boolean;
  /** Of its last change. */
  status: RequestStatusEnum;
}

export interface ManagedSavedCard extends SavedCard {
  options: ManagePaymentOption[];
}

const { AUTO_PAY, NOTIFY_ME, DEFAULT } = ManagePaymentOptionsId;

/**
 * Typed as a full record, so a new option id doesn't compile until it has a title here.
 */
const textKeys: Record<ManagePaymentOptionsId, { title: string; description?: string }> = {
  [AUTO_PAY]: {
    title: 'paymentPreferences.options.autoPay',
    description: 'paymentPreferences.options.autoPayDescription',
  },
  [NOTIFY_ME]: {
    title: 'paymentPreferences.options.notifyMe',
    description: 'paymentPreferences.options.notifyMeDescription',
  },
  [DEFAULT]: { title: 'paymentPreferences.options.setDefaultCard' },
};

/**
 * Reads the flag it is given and starts in Waiting, as no change has been sent yet. An option
 * without a description key gets an empty text, and the translator isn't called for it.
 */
export function createPaymentOption(
  id: ManagePaymentOptionsId,
  isActive: boolean,
  translator: Translate,
): ManagePaymentOption {
  const { title, description } = textKeys[id];
  return {
    id,
    title: translator(title),
    description: description ? translator(description) : '',
    isActive,
    status: RequestStatusEnum.Waiting,
  };
}

/** A card that was never used can't pay by itself yet. */
export const listPaymentOptions = (card: SavedCard, translator: Translate) => [
  ...(card.used === false
    ? []
    : [createPaymentOption(AUTO_PAY, Boolean(card.autoPay), translator)]),
  createPaymentOption(NOTIFY_ME, card.notifyMe, translator),
  createPaymentOption(DEFAULT, Boolean(card.default), translator),
];
