import type { ScannedCard } from './scannedCard';

export type { ScannedCard } from './scannedCard';

export const canScanCards = true;

/** A browser has no scanner, so the page holds a card of its own before the camera. */
export const scanCard = async (): Promise<ScannedCard | undefined> => ({
  cardNumber: '4111111111111111',
  expiryMonth: 9,
  expiryYear: new Date().getFullYear() + 2,
  cardholderName: 'Noura Al-Harbi',
});
