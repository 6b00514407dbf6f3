/** The number a text begins with: "12.5 SAR" is 12.5, "1,250" is 1, "SAR" is none. */
export function readLeadingNumber(value: number | string | null | undefined): number | undefined {
  const number = Number.parseFloat(String(value));
  return Number.isFinite(number) ? number : undefined;
}
