/*
 * Keeps three saved payment cards of one account and gives them expiry dates that stay ahead of
 * the current year.
 */
import type { SavedCard } from '../records/payments';

const savedCards: (Omit<SavedCard, 'expiresAt'> & { yearsLeft: number })[] = [
  {
    id: 'CARD-1001',
    accountId: 'ACC-1001',
    gatewayToken: 'saved-visa',
    brand: 'Visa',
    maskedNumber: '4111 **** **** 1111',
    owner: 'Noura Al-Harbi',
    yearsLeft: 2,
    isPreferred: true,
    paysAutomatically: false,
    notifies: true,
    wasUsed: true,
  },
  {
    id: 'CARD-1002',
    accountId: 'ACC-1001',
    gatewayToken: 'saved-mastercard',
    brand: 'Mastercard',
    maskedNumber: '5555 **** **** 4444',
    owner: 'Noura Al-Harbi',
    yearsLeft: 3,
    isPreferred: false,
    paysAutomatically: true,
    notifies: false,
    wasUsed: true,
  },
  {
    id: 'CARD-1003',
    accountId: 'ACC-1001',
    gatewayToken: 'saved-unused',
    brand: 'Visa',
    maskedNumber: '4000 **** **** 0077',
    owner: 'Noura Al-Harbi',
    yearsLeft: 4,
    isPreferred: false,
    paysAutomatically: false,
    notifies: false,
    wasUsed: false,
  },
];

/**
 * Takes yearsLeft out of the card, so it doesn't end up in the result, and writes the expiry as
 * year, then month. In 2030, a card with 2 years left gets 32 and 09, so '3209'.
 */
export const createSavedCards = (now: Date): SavedCard[] =>
  savedCards.map(({ yearsLeft, ...card }) => ({
    ...card,
    expiresAt: `${(now.getFullYear() + yearsLeft) % 100}09`,
  }));
