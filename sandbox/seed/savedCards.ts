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
  },
];

export const createSavedCards = (now: Date): SavedCard[] =>
  savedCards.map(({ yearsLeft, ...card }) => ({
    ...card,
    expiresAt: `${(now.getFullYear() + yearsLeft) % 100}09`,
  }));
