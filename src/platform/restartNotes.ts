import { getStoredText, removeStorageData, storeText } from './storage';

// What the next start has to know when the app starts itself anew, as for another language. An
// ordinary start finds none of it.
const notes = new Map<string, string>();

/** In the place of what was noted under that name; nothing counts as no note. */
export const noteForRestart = (name: string, text: string) => void notes.set(name, text);

/** To be waited for before the app starts itself anew. */
export async function keepNotes(): Promise<void> {
  await Promise.all([...notes].map(([name, text]) => text && storeText(name, text)));
}

/** Gives out once what was noted before the app started itself anew. */
export async function takeNote(name: string): Promise<string | undefined> {
  const text = await getStoredText(name);
  if (text) await removeStorageData(name);
  return text;
}
