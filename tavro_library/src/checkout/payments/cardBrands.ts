import cardValidator from 'card-validator';
import { validateMadaCard } from '../../foundation/helpers/cards';
import { CreditCardTypes } from '../../foundation/values/payments';

/** What the beginning of a card's number tells. */
export interface CardBrand {
  /** One of `CreditCardTypes`, or a brand that has no picture. */
  type: string;
  /** As people write it. */
  name: string;
  numberLength: number;
  /** After which digits a blank makes the number readable. */
  gaps: readonly number[];
  securityCodeLength: number;
}

const USUAL_LENGTH = 16;

// Some of mada's own cards belong to no brand that the package knows.
cardValidator.creditCardType.addCard({
  niceType: 'mada',
  type: CreditCardTypes.MADA,
  patterns: [[968201, 968211]],
  gaps: [4, 8, 12],
  lengths: [USUAL_LENGTH],
  code: { name: 'CVV', size: 3 },
});

const withoutBlanks = (text: string) => text.replace(/\s/g, '');

/** The brand, as soon as there is only one that begins so. Of a masked number the beginning tells. */
export function findCardBrand(cardNumber: string): CardBrand | undefined {
  const [firstDigits = ''] = /^[\d\s]*/.exec(cardNumber) ?? [];
  const { card } = cardValidator.number(withoutBlanks(firstDigits));
  if (!card) return undefined;
  const { type, niceType, lengths, gaps, code } = card;
  return {
    type,
    name: niceType,
    // Many of mada's cards count as Maestro, whose numbers may have from 12 to 19 digits.
    numberLength: lengths.includes(USUAL_LENGTH) ? USUAL_LENGTH : (lengths[0] ?? USUAL_LENGTH),
    gaps,
    securityCodeLength: code.size,
  };
}

/** The brand whose picture a card gets: mada's cards carry the sign of another brand too. */
export function findCardPicture(cardNumber: string): string | undefined {
  const brand = findCardBrand(cardNumber);
  return brand && validateMadaCard(cardNumber, brand.numberLength)
    ? CreditCardTypes.MADA
    : brand?.type;
}

export const isCardNumberValid = (cardNumber: string) =>
  cardValidator.number(withoutBlanks(cardNumber)).isValid;

/** "MM/YY", not in the past. */
export const isCardExpiryValid = (expiry: string) => cardValidator.expirationDate(expiry).isValid;

/** What such a date says, in whichever form it was typed; nothing when it isn't valid. */
export function readCardExpiry(expiry: string) {
  const { isValid, month, year } = cardValidator.expirationDate(expiry);
  return isValid ? { month: Number(month), centuryYear: Number(year) % 100 } : undefined;
}

export const isCardCodeValid = (securityCode: string, length: number) =>
  cardValidator.cvv(securityCode, length).isValid;
