import type { CacheDuration } from '../configuration/cacheRules';
import { getConfigs } from '../configuration/configs';
import type { ApiSuccess } from './apiResponse';

interface StoredAnswer {
  answer: ApiSuccess<unknown>;
  expiresAt: number;
}

/** By whole address. Language and user play no part: what the rules keep is the same for everyone. */
const storedAnswers = new Map<string, StoredAnswer>();

function dropExpiredAnswers() {
  const now = Date.now();
  for (const [url, { expiresAt }] of storedAnswers) if (expiresAt <= now) storedAnswers.delete(url);
}

/** For tests, each of which talks to a back end that knows nothing of the last one's. */
export const forgetCachedResponses = () => storedAnswers.clear();

/** Copies go in and out, so that callers may change what they get. */
export function findCachedResponse(url: string) {
  dropExpiredAnswers();
  return structuredClone(storedAnswers.get(url)?.answer);
}

export const findCacheRule = (url: string) =>
  getConfigs().cachedDescriptors.find(({ rule }) => rule.test(url));

export function cacheResponse(
  url: string,
  answer: ApiSuccess<unknown>,
  { amount, unit }: CacheDuration,
) {
  if (amount <= 0) return;
  storedAnswers.set(url, {
    answer: structuredClone(answer),
    expiresAt: Date.now() + amount * unit,
  });
}
