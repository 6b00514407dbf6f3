import { getStringAsync } from 'expo-clipboard';

export { copyText } from './copyText';

const PAUSE = 500;

/** Hears of texts that are copied from now on; what lies there already stays the user's own. */
export function onTextCopied(listener: (text: string) => void): () => void {
  let known: string | undefined;
  let isListening = true;

  const look = async () => {
    const text = await getStringAsync().catch(() => undefined);
    if (!isListening || text === undefined) return;
    const isFirstLook = known === undefined;
    // An app in the background finds nothing, which says nothing of what is there.
    if (text === known || (!text && !isFirstLook)) return;
    known = text;
    if (!isFirstLook) listener(text);
  };

  void look();
  const timer = setInterval(() => void look(), PAUSE);
  return () => {
    isListening = false;
    clearInterval(timer);
  };
}
