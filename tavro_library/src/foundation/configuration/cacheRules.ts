import { ApiJourneyEnum, journeyPaths } from '../requests/journeys';

/** How long an answer is kept: `amount` times `unit` milliseconds. */
export interface CacheDuration {
  amount: number;
  unit: number;
}

/** Which GET answers are kept in memory, and for how long. */
export interface CacheDescriptor {
  /** For developers only. */
  description: string;
  /** Tested on the whole address, query included. */
  rule: RegExp;
  /** A function decides by what was answered; an amount of 0 keeps nothing. */
  duration: CacheDuration | ((data: unknown) => CacheDuration);
}

const FIFTEEN_MINUTES: CacheDuration = { amount: 15, unit: 60_000 };
const ONE_HOUR: CacheDuration = { amount: 1, unit: 3_600_000 };
const NOT_KEPT: CacheDuration = { amount: 0, unit: 60_000 };

const contentPrefix = journeyPaths[ApiJourneyEnum.DeliveryContent].slice(1);

export const DEFAULT_CACHE_RULES: CacheDescriptor[] = [
  {
    description: 'One offer of the catalogue, in a context',
    rule: /offers\/[A-Z0-9]+\?context=[A-Z0-9_%]+/,
    duration: FIFTEEN_MINUTES,
  },
  {
    description: 'Delivery locations',
    rule: /content\/delivery-content/,
    duration: ONE_HOUR,
  },
  {
    description: 'Content of products by their ids',
    rule: new RegExp(`${contentPrefix}/product-catalog/product\\?ids=[A-Za-z0-9,-]*&sort=[a-z]+$`),
    duration: (data) => (Array.isArray(data) && data.length === 0 ? NOT_KEPT : FIFTEEN_MINUTES),
  },
];
