import type { BackendModule, ReadCallback } from 'i18next';
import { inTime } from '../platform/patience';
import { getStoredText, storeText } from '../platform/storage';
import { EnvironmentConfig, secureFor } from '../settings';
import { builtInTexts } from './builtInTexts';
import { isSupportedLanguage } from './language';

export const DEFAULT_NAMESPACE = 'app';

const TIMEOUT = 30_000;

type TextDocument = Record<string, string>;

/** Texts go by names such as "login.title"; error bodies and other records don't. */
function parseDocument(json: string | undefined): TextDocument | undefined {
  try {
    const document = JSON.parse(json ?? '') as TextDocument | null;
    const entries = Object.entries(document ?? {});
    const hasTexts = entries.some(([key, text]) => key.includes('.') && typeof text === 'string');
    return hasTexts && document ? document : undefined;
  } catch {
    return undefined;
  }
}

const cacheKey = (language: string) => `stored_${language}_translation`;

/** What comes is kept for later starts, however late it is; most often it is there already. */
async function fetchDocument(
  language: string,
  storedJson: Promise<string | undefined>,
): Promise<TextDocument | undefined> {
  const abandon = new AbortController();
  const timer = setTimeout(() => abandon.abort(), TIMEOUT);
  try {
    const address = `${EnvironmentConfig.I18N_URL}/translation/${language}/${DEFAULT_NAMESPACE}`;
    const response = await fetch(address, {
      headers: { 'client-token': secureFor('GATEWAY_SERVICES_API_KEY') },
      signal: abandon.signal,
    });
    const json = response.ok ? await response.text() : undefined;
    const document = parseDocument(json);
    if (document && json && json !== (await storedJson)) void storeText(cacheKey(language), json);
    return document;
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}

/** The texts of the server, else the ones it last gave, else the built-in ones. */
async function loadDocument(language: string, namespace: string) {
  const storedJson = getStoredText(cacheKey(language));
  const fetching =
    namespace === DEFAULT_NAMESPACE ? fetchDocument(language, storedJson) : undefined;
  const stored = parseDocument(await storedJson);
  if (!stored)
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
