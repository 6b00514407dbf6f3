import { useLayoutEffect, useRef, type RefObject } from 'react';
import type { TextInput } from 'react-native';

/** What the forms of numbers and dates put between their digits. */
const isSeparator = (letter = '') => /[\s/.,()-]/.test(letter);

function findPlace(text: string, lettersAfter: number, isRemoval: boolean): number {
  let place = text.length;
  for (let left = lettersAfter; place > 0 && left > 0;) if (!isSeparator(text[--place])) left -= 1;
  // Else the next removal would only meet the separator again.
  while (isRemoval && isSeparator(text[place - 1])) place -= 1;
  return place;
}

/**
 * A browser moves the cursor to the end when the typed text is put in its form, and who corrects a digit
 * in the middle types the next ones there. Answers with what is to be called at each change.
 */
export function useCursor(field: RefObject<TextInput | null>, shown = '') {
  const typed = useRef<{ text: string; lettersAfter: number; isRemoval: boolean }>(undefined);
  const getElement = () => field.current as unknown as HTMLInputElement | null;

  useLayoutEffect(() => {
    const element = getElement();
    if (!typed.current || !element || element.value === typed.current.text) return;
    const { lettersAfter, isRemoval } = typed.current;
    typed.current = undefined;
    if (element !== document.activeElement) return;
    const place = findPlace(element.value, lettersAfter, isRemoval);
    element.setSelectionRange(place, place);
  });

  return () => {
    const { value: text = '', selectionEnd } = getElement() ?? {};
    // Fields for addresses don't tell of their cursor.
    if (typeof selectionEnd !== 'number') return;
    const after = [...text.slice(selectionEnd)].filter((letter) => !isSeparator(letter));
    const isRemoval = text.length < shown.length;
    typed.current = { text, lettersAfter: after.length, isRemoval };
  };
}
