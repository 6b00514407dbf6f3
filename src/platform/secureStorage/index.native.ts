import * as SecureStore from 'expo-secure-store';

export const getSecret = (key: string): Promise<string | null> => SecureStore.getItemAsync(key);

/** It stays on this phone: a backup would take it to another one, of whoever restores it. */
export const setSecret = (key: string, value: string): Promise<void> =>
  SecureStore.setItemAsync(key, value, {
    keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
  });

export const removeSecret = (key: string): Promise<void> => SecureStore.deleteItemAsync(key);
