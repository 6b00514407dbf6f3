import { CreditCardTypes } from '../values/payments';
import { withLeadingZero } from './dates';

/** The first digits of the cards of mada, the Saudi debit network. */
const MADA_PREFIXES = `
  400861 401757 403024 406136 406996 407197 407395 409201 410621 410685 412565 417633 419593
  420132 421141 422817 422818 422819 428331 428671 428672 428673 431361 432328 434107 439954
  440533 440647 440795 445564 446393 446404 446672 455036 455708 457865 457997 458456 462220
  468540 468541 468542 468543 474491 483010 483011 483012 484783 486094 486095 486096 489317
  489318 489319 493428 504300 506968 508160 513213 520058 521076 524130 524514 529415 529741
  530060 530906 531095 531196 532013 535825 535989 536023 537767 539931 543085 543357 549760
  554180 557606 558563 558848 585265 588845 588846 588847 588848 588849 588850 588851 588982
  588983 589005 589206 604906 605141 636120 968201 968202 968203 968204 968205 968206 968207
  968208 968209 968210 968211
`
  .trim()
  .split(/\s+/);

/** One issuer's prefix is two digits longer; its cards have 16 digits like the others. */
const LONG_MADA_PREFIX = '42689700';

const anyMadaPrefix = `(?:${[...MADA_PREFIXES, LONG_MADA_PREFIX].join('|')})`;

/** A whole card number without blanks. */
export const MADA_REGEX = new RegExp(`^(?:${anyMadaPrefix}[0-9]{10}|${LONG_MADA_PREFIX}[0-9]{8})$`);

/** The beginning of a card number without blanks. */
export const MADA_PREFIX_REGEX = new RegExp(`^${anyMadaPrefix}`);

/** Judges a number by its beginning until it has all its digits. */
export function validateMadaCard(cardNumber: string, length: number) {
  const digits = cardNumber.replaceAll(' ', '');
  return (digits.length < length ? MADA_PREFIX_REGEX : MADA_REGEX).test(digits);
}

/** Leaves the digits by which a customer knows the card. */
export function maskCreditCardNumber(cardNumber: string, cardType?: string) {
  if (cardNumber.length < 8) return cardNumber;
  if (cardType !== CreditCardTypes.AMEX) {
    return `${cardNumber.slice(0, 4)} **** **** ${cardNumber.slice(-4)}`;
  }
  const digits = cardNumber.replace(/\s/g, '');
  return `${digits.slice(0, 4)} ****** ${digits.slice(-5)}`;
}

export const formatCreditCardSecurity = (securityCode?: string) =>
  '*'.repeat(securityCode?.length ?? 0);

/** Year and month with two digits each, as the card gateway takes them. */
export const formatCardExpiry = ({ month, centuryYear }: { month: number; centuryYear: number }) =>
  withLeadingZero(centuryYear) + withLeadingZero(month);

/** The months of a card's expiry date, "01" to "12". */
export const calculateCardValidMonth = withLeadingZero;
