/** Hue, saturation and lightness of "#RRGGBB", the last two in per cent. */
export function toHsl(color: string) {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map(
    (start) => Number.parseInt(color.slice(start, start + 2), 16) / 255,
  );
  const most = Math.max(red, green, blue);
  const least = Math.min(red, green, blue);
  const range = most - least;
  const lightness = (most + least) / 2;
  const getSector = () => {
    if (!range) return 0;
    if (most === red) return ((green - blue) / range + 6) % 6;
    return most === green ? (blue - red) / range + 2 : (red - green) / range + 4;
  };
  const saturation = range ? range / (1 - Math.abs(2 * lightness - 1)) : 0;
  return { hue: getSector() * 60, saturation: saturation * 100, lightness: lightness * 100 };
}

/** The same colour with 85 per cent of its light. */
export function getDarkShade(color: string) {
  const { hue, saturation, lightness } = toHsl(color);
  return `hsl(${Math.round(hue)}, ${Math.round(saturation)}%, ${Math.round(lightness * 0.85)}%)`;
}

const BOW =
  'M157.5 27C150 8 134 -3 128 3C122 10 134 33 157.5 27ZM157.5 27C165 8 181 -3 187 3C193 10 181 33 157.5 27Z';

interface GiftboxColors {
  packageColor: string | undefined;
  ribbonPrimary: string | undefined;
  ribbonSecondary: string | undefined;
}

/** The picture of a wrapped box, as the text of a vector picture. */
export function getGiftboxSVG({
  packageColor = '#000000',
  ribbonPrimary = 'none',
  ribbonSecondary = 'none',
}: GiftboxColors) {
  const shade = getDarkShade(packageColor);
  const gradient = (id: string, top: string, bottom: string) =>
    `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="315" height="191" viewBox="0 0 315 191">
<defs>
${gradient('body', packageColor, shade)}
${gradient('lid', packageColor, shade)}
<filter id="shadow"><feDropShadow dx="0" dy="2" stdDeviation="1" flood-color="rgb(207, 79, 18)" flood-opacity="0.4"/></filter>
</defs>
<path d="M15 60H300V173A8 8 0 0 1 292 181H23A8 8 0 0 1 15 173Z" fill="url(#body)"/>
<rect y="20" width="315" height="40" rx="8" fill="url(#lid)"/>
<rect x="150.5" y="20" width="15" height="161" fill="${ribbonPrimary}"/>
<path d="M151 27L162 32L148 60H133.7Z" fill="${ribbonPrimary}"/>
<path d="M153 32L164 27L180 60H166Z" fill="${ribbonPrimary}"/>
<path d="${BOW}" fill="${ribbonPrimary}" filter="url(#shadow)"/>
<circle cx="157.5" cy="25.5" r="10.5" fill="${ribbonPrimary}" stroke="${ribbonSecondary}" stroke-width="3"/>
<path d="M15 60H300V66A4 4 0 0 1 296 70H19A4 4 0 0 1 15 66Z" fill="#474C55" fill-opacity="0.25"/>
</svg>`;
}
