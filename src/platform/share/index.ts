import { openOutside } from '../outside';

/**
 * Offers a text to the other apps. Ends when the user has chosen one, or none; rejects when it can't
 * be offered. Browsers that share nothing write a mail.
 */
export async function shareText(text: string): Promise<void> {
  if (!navigator.share) return openOutside(`mailto:?body=${encodeURIComponent(text)}`);
  try {
    await navigator.share({ text });
  } catch (error) {
    const isDismissed = error instanceof DOMException && error.name === 'AbortError';
    if (!isDismissed) throw error;
  }
}
