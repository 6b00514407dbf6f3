/** Shows one text in the system's own window. */
export const showAlert = (text: string): void => globalThis.alert?.(text);
