import { loadAsync } from 'expo-font';
import SaudiRiyal from '../assets/fonts/saudi_riyal.ttf';
import Bold from '../assets/fonts/Tavro-Bold.ttf';
import ExtraBold from '../assets/fonts/Tavro-ExtraBold.ttf';
import Light from '../assets/fonts/Tavro-Light.ttf';
import Medium from '../assets/fonts/Tavro-Medium.ttf';
import Regular from '../assets/fonts/Tavro-Regular.ttf';
import { inTime } from '../platform/patience';

// Begun here, so that the fonts arrive while the rest of the code is still loading.
const fonts = loadAsync({
  'Tavro-Light': Light,
  'Tavro-Regular': Regular,
  'Tavro-Medium': Medium,
  'Tavro-Bold': Bold,
  'Tavro-ExtraBold': ExtraBold,
  saudi_riyal: SaudiRiyal,
}).catch((error: unknown) => console.warn('Fonts are missing', error));

/** Ends when texts can be drawn in their fonts, or when waiting longer would be worse. */
export const loadFonts = (): Promise<unknown> => inTime(fonts);
