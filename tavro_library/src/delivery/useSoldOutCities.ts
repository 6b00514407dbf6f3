import { useState } from 'react';

/** Where something of the basket turned out to be sold out: only putting it aside tells for sure. */
export function useSoldOutCities() {
  const [soldOutIds, setSoldOutIds] = useState<readonly string[]>([]);
  return {
    isSoldOutIn: (locationId = '') => soldOutIds.includes(locationId),
    keepSoldOut: (locationId = '') => setSoldOutIds((known) => [...known, locationId]),
  };
}
