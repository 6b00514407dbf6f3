import { View, type ViewStyle } from 'react-native';
import type { TintedPictureProps } from './tintedPictureProps';

/** What the bundler makes of a picture for the browser. */
interface BundledPicture {
  uri: string;
  width: number;
  height: number;
}

/**
 * The browser's `Image` loads, measures and filters a picture each time it is drawn, which makes long
 * lists stutter. A mask costs next to nothing.
 */
export function TintedPicture({ source, tintColor, style }: TintedPictureProps) {
  const { uri, width, height } = source as BundledPicture;
  const look = { width, height, backgroundColor: tintColor, maskImage: `url("${uri}")` };
  return <View style={[mask, look, style as ViewStyle]} />;
}

/** Only the browser knows these. */
const mask = {
  maskPosition: 'center',
  maskRepeat: 'no-repeat',
  maskSize: 'contain',
} as ViewStyle;
