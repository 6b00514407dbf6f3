import { transformDigits } from '../../../Forms/transformDigits';

export interface MaskOptions {
  /** Each letter stands for a digit, as in "DD/MM/YYYY"; all else is put between them. */
  format: string;
}

export type MaskType = 'datetime';

/** Puts the digits of a text into the places of a format, and ends with the last of them. */
function fillFormat(format: string, text: string): string {
  const places = format.replace(/[^a-z]/gi, '').length;
  const digits = transformDigits(text).split('');
  // A year that a browser fills in with its century.
  if (/[^y]yy$/i.test(format) && digits.length === places + 2) digits.splice(-4, 2);
  let filled = '';
  for (const place of format) {
    if (digits.length === 0) break;
    filled += /[a-z]/i.test(place) ? digits.shift() : place;
  }
  return filled;
}

const masks: Record<MaskType, (text: string, options: MaskOptions) => string> = {
  datetime: (text, { format }) => fillFormat(format, text),
};

/** The typed text in the form of a mask. */
export const applyMask = (type: MaskType, options: MaskOptions, text: string): string =>
  masks[type](text, options);
