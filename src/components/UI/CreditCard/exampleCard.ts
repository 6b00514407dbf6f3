import type { SavedCard } from 'tavro_library';

/** For stories. */
export const exampleCard: SavedCard = {
  id: '1',
  cardType: 'Visa',
  cardNumber: '400555******0001',
  securityCode: '***',
  expiryDate: { month: 5, centuryYear: 2031 },
  cardOwner: 'Noura Al Harbi',
  notifyMe: false,
  type: 'creditCard',
};
