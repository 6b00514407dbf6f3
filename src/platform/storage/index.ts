import AsyncStorage from '@react-native-async-storage/async-storage';

/** The value stored under a key; nothing when it is missing or unreadable. */
export async function getStorageData<Value = unknown>(key: string): Promise<Value | undefined> {
  try {
    const text = await AsyncStorage.getItem(key);
    return text ? (JSON.parse(text) as Value) : undefined;
  } catch {
    return undefined;
  }
}

/** Whether the value was written. An empty value (none, false, 0, "") reads back as nothing. */
export async function setStorageData(key: string, value: unknown): Promise<boolean> {
  try {
    await AsyncStorage.setItem(key, value ? JSON.stringify(value) : '');
    return true;
  } catch {
    return false;
  }
}

export async function removeStorageData(key: string): Promise<boolean> {
  try {
    await AsyncStorage.removeItem(key);
    return true;
  } catch {
    return false;
  }
}
