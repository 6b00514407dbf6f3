import { CreditCardTypes, findCardBrand, type SavedCard } from 'tavro_library';

/** The brand that a number belongs to; empty as long as it could be several. */
export function CreditCardName(cardNumber: string): { type: string; name: string } {
  const { type = '', name = '' } = findCardBrand(cardNumber) ?? {};
  return { type, name };
}

/** As texts name a saved card, by what its owner knows it by. */
export const getCardName = ({ cardType, cardNumber }: SavedCard) =>
  `${cardType} ${cardNumber.slice(-4)}`;

const USUAL_GROUPS = [4, 8, 12, 16];
const AMEX_GROUPS = [4, 10, 15];

/** Digits in the groups in which they stand on a card. */
export function groupCardDigits(digits: string, type?: string): string {
  const ends = type === CreditCardTypes.AMEX ? AMEX_GROUPS : USUAL_GROUPS;
  return ends
    .map((end, index) => digits.slice(ends[index - 1] ?? 0, end))
    .filter(Boolean)
    .join(' ');
}

/** The number that a scanner has read, as the forms show it; empty when it is no card's. */
export function formatCardNumber(digits = ''): string {
  const { type } = CreditCardName(digits);
  return type && digits.length <= 16 ? groupCardDigits(digits, type) : '';
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

const formatExpiryMonth = (month: number) => (month >= 1 && month <= 12 ? twoDigits(month) : '');

const formatExpiryYear = (year: number) => (year > 0 ? twoDigits(year % 100) : '');

/** As it stands on a card, "05/31"; empty unless both are known. */
export const formatExpiryDate = (month = 0, year = 0) =>
  month && year ? `${formatExpiryMonth(month)}/${formatExpiryYear(year)}` : '';
