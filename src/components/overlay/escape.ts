import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones have the back button instead. */
export const useEscape = (_view: RefObject<View | null>, _onPress: () => void): void => {};
