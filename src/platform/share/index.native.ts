import { Share } from 'react-native';

/**
 * Offers a text to the other apps. Ends when the user has chosen one, or none; rejects when it can't
 * be offered.
 */
export async function shareText(text: string): Promise<void> {
  await Share.share({ message: text });
}
