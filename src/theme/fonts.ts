import { loadAsync } from 'expo-font';
import SaudiRiyal from '../assets/fonts/saudi_riyal.ttf';
import Bold from '../assets/fonts/Tavro-Bold.ttf';
import ExtraBold from '../assets/fonts/Tavro-ExtraBold.ttf';
import Light from '../assets/fonts/Tavro-Light.ttf';
import Medium from '../assets/fonts/Tavro-Medium.ttf';
import Regular from '../assets/fonts/Tavro-Regular.ttf';

const LONGEST_WAIT = 3000;

/** Ends when texts can be drawn in their fonts, or when waiting longer would be worse. */
export async function loadFonts(): Promise<void> {
  const fonts = loadAsync({
    'Tavro-Light': Light,
    'Tavro-Regular': Regular,
    'Tavro-Medium': Medium,
    'Tavro-Bold': Bold,
    'Tavro-ExtraBold': ExtraBold,
    saudi_riyal: SaudiRiyal,
  }).catch((error: unknown) => console.warn('Fonts are missing', error));
  await Promise.race([fonts, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
}
