import type { BackendModule, ReadCallback } from 'i18next';
import { inTime } from '../platform/patience';
import { getStorageData, setStorageData } from '../platform/storage';
import { EnvironmentConfig, secureFor } from '../settings';
import { builtInTexts } from './builtInTexts';
import { isSupportedLanguage } from './language';

export const DEFAULT_NAMESPACE = 'app';

const TIMEOUT = 30_000;

type TextDocument = Record<string, string>;

/** Texts go by names such as "login.title"; error bodies and other records don't. */
const isTextDocument = (answer: unknown): answer is TextDocument =>
  typeof answer === 'object' &&
  answer !== null &&
  Object.entries(answer).some(([key, text]) => key.includes('.') && typeof text === 'string');

const cacheKey = (language: string) => `stored_${language}_translation`;

/** What comes is kept for later starts, however late it is. */
async function fetchDocument(language: string): Promise<TextDocument | undefined> {
  const abandon = new AbortController();
  const timer = setTimeout(() => abandon.abort(), TIMEOUT);
  try {
    const address = `${EnvironmentConfig.I18N_URL}/translation/${language}/${DEFAULT_NAMESPACE}`;
    const response = await fetch(address, {
      headers: { 'client-token': secureFor('GATEWAY_SERVICES_API_KEY') },
      signal: abandon.signal,
    });
    const answer: unknown = response.ok && (await response.json());
    if (!isTextDocument(answer)) return undefined;
    void setStorageData(cacheKey(language), answer);
    return answer;
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}

/** The texts of the server, else the ones it last gave, else the built-in ones. */
async function loadDocument(language: string, namespace: string) {
  const fetching = namespace === DEFAULT_NAMESPACE ? fetchDocument(language) : undefined;
  const stored = await getStorageData(cacheKey(language));
  if (!isTextDocument(stored))
    return (await fetching) ?? (isSupportedLanguage(language) ? builtInTexts : undefined);
  // Who has the texts of an earlier start needn't wait long for newer ones.
  return (fetching && (await inTime(fetching))) ?? stored;
}

export const AsyncBackend: BackendModule = {
  type: 'backend',
  init: () => undefined,
  create: () => undefined,
  read(language: string, namespace: string, done: ReadCallback) {
    void loadDocument(language, namespace).then((texts) => done(null, texts ?? false));
  },
};
