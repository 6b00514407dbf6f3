export { copyText } from './copyText';

/**
 * Hears of texts that are copied from now on. Only Android lets an app look without asking its user;
 * elsewhere the keyboard or the browser offers to paste.
 */
export const onTextCopied = (_listener: (text: string) => void): (() => void) => {
  return () => {};
};
