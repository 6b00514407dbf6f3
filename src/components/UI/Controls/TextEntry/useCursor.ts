import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/** Phones keep the cursor where it is when a typed text is put in its form. */
export const useCursor =
  (_field: RefObject<TextInput | null>, _shown: string | undefined) => (): void => {};
