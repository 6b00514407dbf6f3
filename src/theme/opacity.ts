/** The two hexadecimal digits of an opacity between 0 and 100 %. */
export function opacityToHex(opacity: number): string {
  const percentage = Math.min(Math.max(opacity, 0), 100);
  // Multiplied first: 0.7 x 255 falls just short of the half that rounds up.
  const alpha = Math.round((percentage * 255) / 100);
  return alpha.toString(16).toUpperCase().padStart(2, '0');
}

/** A #RRGGBB colour with an opacity between 0 and 100 %. */
export const getColorWithOpacity = (color: string, opacity: number): string =>
  color + opacityToHex(opacity);
