import type { ScannedCard } from './scannedCard';

export type { ScannedCard } from './scannedCard';

/** No package that scans cards works with this SDK, so nothing offers it. */
export const canScanCards = false;

export const scanCard = async (): Promise<ScannedCard | undefined> => undefined;
