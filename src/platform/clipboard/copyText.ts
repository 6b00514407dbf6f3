import { setStringAsync } from 'expo-clipboard';

/** Whether the text can now be pasted; a browser may refuse. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false);
