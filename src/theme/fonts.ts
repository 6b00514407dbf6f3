import SaudiRiyal from '../assets/fonts/saudi_riyal.ttf';
import Bold from '../assets/fonts/Tavro-Bold.ttf';
import ExtraBold from '../assets/fonts/Tavro-ExtraBold.ttf';
import Light from '../assets/fonts/Tavro-Light.ttf';
import Medium from '../assets/fonts/Tavro-Medium.ttf';
import Regular from '../assets/fonts/Tavro-Regular.ttf';
import { inTime } from '../platform/patience';

const files = {
  'Tavro-Light': Light,
  'Tavro-Regular': Regular,
  'Tavro-Medium': Medium,
  'Tavro-Bold': Bold,
  'Tavro-ExtraBold': ExtraBold,
  saudi_riyal: SaudiRiyal,
};

// Begun here, so that the fonts arrive while the rest of the code is still loading.
const fonts = Promise.all(
  Object.entries(files).map(([family, file]) => {
    const font = new FontFace(family, `url(${file})`);
    document.fonts.add(font);
    return font.load();
  }),
).catch((error: unknown) => console.warn('Fonts are missing', error));

/** Ends when texts can be drawn in their fonts, or when waiting longer would be worse. */
export const loadFonts = (): Promise<unknown> => inTime(fonts);
