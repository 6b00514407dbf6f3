/** The back end writes amounts as numbers or as texts. */
export type Amount = number | string | null | undefined;

/** The number a text begins with: "12.5 SAR" is 12.5, "1,250" is 1, "SAR" is none. */
export function readLeadingNumber(value: Amount): number | undefined {
  const number = Number.parseFloat(String(value));
  return Number.isFinite(number) ? number : undefined;
}

/** Halves go away from zero, judged by the number's binary value: 0.125 is "0.13", 1.005 "1.00". */
export function formatDecimals(number: number, decimals: number) {
  const text = number.toFixed(decimals);
  // What rounds to nothing has no sign.
  return Number(text) === 0 ? text.replace('-', '') : text;
}

/** Halves go up, also those that fall just short of a half in binary: 1.005 is 1.01. */
export function roundToDecimals(number: number, decimals: number) {
  const factor = 10 ** decimals;
  return Math.round(number * (1 + Number.EPSILON) * factor) / factor;
}
