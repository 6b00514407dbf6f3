import { Platform } from 'react-native';

/** The browser has no thread of its own for animations and would warn about the wish. */
export const nativeDriver = { useNativeDriver: Platform.OS !== 'web' };
