import AsyncStorage from '@react-native-async-storage/async-storage';

/** Whether nothing was stored before this run, as after an installation: asked before anything is. */
export const wasEmptyAtStart: Promise<boolean> = AsyncStorage.getAllKeys().then(
  (keys) => keys.length === 0,
  () => false,
);

/** The text stored under a key. Rejects when it can't be read, for who is about to replace it. */
export const readText = async (key: string): Promise<string | undefined> =>
  (await AsyncStorage.getItem(key)) ?? undefined;

/** The text stored under a key; nothing when it is missing or unreadable. */
export async function getStoredText(key: string): Promise<string | undefined> {
  try {
    return await readText(key);
  } catch {
    return undefined;
  }
}

/** Whether the text was written. */
export async function storeText(key: string, text: string): Promise<boolean> {
  try {
    await AsyncStorage.setItem(key, text);
    return true;
  } catch {
    return false;
  }
}

/** The value whose JSON text is stored under a key; nothing when there is none. */
export async function getStorageData<Value = unknown>(key: string): Promise<Value | undefined> {
  const text = await getStoredText(key);
  try {
    return text ? (JSON.parse(text) as Value) : undefined;
  } catch {
    return undefined;
  }
}

/** Whether the value was written. An empty value (none, false, 0, "") reads back as nothing. */
export const setStorageData = (key: string, value: unknown): Promise<boolean> =>
  storeText(key, value ? JSON.stringify(value) : '');

/** Whether the key was removed. */
export async function removeStorageData(key: string): Promise<boolean> {
  try {
    await AsyncStorage.removeItem(key);
    return true;
  } catch {
    return false;
  }
}
