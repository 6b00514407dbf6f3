import type { CacheDuration } from '../configuration/cacheRules';
import { getConfigs } from '../configuration/configs';
import type { ApiSuccess } from './apiResponse';

interface StoredAnswer {
  answer: ApiSuccess<unknown>;
  expiresAt: number;
}

/** By whole address. The language plays no part: what the rules keep is the same in each. */
type ResponseCache = Map<string, StoredAnswer>;

let present: ResponseCache = new Map();

/** For one request, from its start to its answer: what is forgotten meanwhile stays forgotten. */
export const getResponseCache = () => present;

export const forgetCachedResponses = () => void (present = new Map());

function dropExpiredAnswers(cache: ResponseCache) {
  const now = Date.now();
  for (const [url, { expiresAt }] of cache) if (expiresAt <= now) cache.delete(url);
}

/** Copies go in and out, so that callers may change what they get. */
export function findCachedResponse(cache: ResponseCache, url: string) {
  dropExpiredAnswers(cache);
  return structuredClone(cache.get(url)?.answer);
}

export const findCacheRule = (url: string) =>
  getConfigs().cachedDescriptors.find(({ rule }) => rule.test(url));

export function cacheResponse(
  cache: ResponseCache,
  url: string,
  answer: ApiSuccess<unknown>,
  { amount, unit }: CacheDuration,
) {
  if (amount <= 0) return;
  cache.set(url, {
    answer: structuredClone(answer),
    expiresAt: Date.now() + amount * unit,
  });
}
