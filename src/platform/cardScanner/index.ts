import { getStorageData, setStorageData } from '../storage';
import type { ScannedCard } from './scannedCard';

export type { ScannedCard } from './scannedCard';

export const canScanCards = true;

const KEY = 'scannedCard';

const SAMPLE: ScannedCard = {
  cardNumber: '4111111111111111',
  expiryMonth: 9,
  expiryYear: new Date().getFullYear() + 2,
  cardholderName: 'Noura Al-Harbi',
};

/** Puts a card before the page's camera; nothing has the scan given up. */
export const setScannedCard = (card: ScannedCard | null): Promise<boolean> =>
  setStorageData(KEY, { card });

/** Gives nothing when the scan was given up. */
export async function scanCard(): Promise<ScannedCard | undefined> {
  const { card } = (await getStorageData<{ card: ScannedCard | null }>(KEY)) ?? { card: SAMPLE };
  return card ?? undefined;
}
