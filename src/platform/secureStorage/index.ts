import AsyncStorage from '@react-native-async-storage/async-storage';

// A browser has no secure store. The page serves development and tests only, where the tokens are
// those of the sandbox, so its ordinary storage will do.
const PREFIX = 'secure:';

export const getSecret = (key: string): Promise<string | null> =>
  AsyncStorage.getItem(PREFIX + key);

export const setSecret = (key: string, value: string): Promise<void> =>
  AsyncStorage.setItem(PREFIX + key, value);

export const removeSecret = (key: string): Promise<void> => AsyncStorage.removeItem(PREFIX + key);
