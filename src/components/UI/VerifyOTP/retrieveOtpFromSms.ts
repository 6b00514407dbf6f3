import { onNextOwnMessage } from '../../../platform/textMessages';
import { extractCode } from '../CodeField/extractCode';

const LENGTH = 4;

/** Waits for the message that brings a code; ends with it, or when the returned function is called. */
export const retrieveOtpFromSms = (onCode: (code: string) => void): (() => void) =>
  onNextOwnMessage((text) => {
    const code = extractCode(text, LENGTH);
    if (code) onCode(code);
  });
