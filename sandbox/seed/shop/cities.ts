import type { City } from '../../records/shop';

export const cities: City[] = [
  { placeId: 'LOC-RUH', code: 'RUH', name: { en: 'Riyadh', ar: 'الرياض' } },
  { placeId: 'LOC-JED', code: 'JED', name: { en: 'Jeddah', ar: 'جدة' } },
  { placeId: 'LOC-DMM', code: 'DMM', name: { en: 'Dammam', ar: 'الدمام' } },
  { placeId: 'LOC-MED', code: 'MED', name: { en: 'Madinah', ar: 'المدينة المنورة' } },
  { placeId: 'LOC-AHB', code: 'AHB', name: { en: 'Abha', ar: 'أبها' } },
];

const PLENTY = 25;

/** Variants of which there is less, or none, in all cities or in some. */
const SCARCE: Record<string, number | Record<string, number>> = {
  // The Saqr 12 in coral can't be had in Abha.
  SRV1110210020: { 'LOC-AHB': 0 },
  SRV1110210021: { 'LOC-AHB': 0 },
  SRV1110210022: { 'LOC-AHB': 0 },
  // The larger Saqr Lite in sky is gone.
  SRV1110211021: 0,
  // The last buds in mint.
  SRV1110216030: 1,
  // The router is sold out.
  SRV1110217010: 0,
};

export const amountAtFirst = (itemId: string, placeId: string) => {
  const scarce = SCARCE[itemId] ?? PLENTY;
  return typeof scarce === 'number' ? scarce : (scarce[placeId] ?? PLENTY);
};
