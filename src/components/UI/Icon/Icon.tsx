import { Image, type ColorValue, type ImageStyle, type StyleProp } from 'react-native';
import { scale } from '../../../theme';
import { TintedPicture } from '../TintedPicture/TintedPicture';
import { getIconByName } from './getIconByName';

type IconProps = {
  /** A key of the icon table. */
  name?: string;
  /** The greatest width and height, in the design's units. */
  size: number;
  /** Draws the icon in this one colour. */
  tintColor?: ColorValue;
  style?: StyleProp<ImageStyle>;
};

const SMALLEST = scale(10);

/** An icon by its key, at its own size within the bounds. */
export function Icon({ name, size, tintColor, style }: IconProps) {
  const bounds = {
    minWidth: SMALLEST,
    minHeight: SMALLEST,
    maxWidth: scale(size),
    maxHeight: scale(size),
  };
  const source = getIconByName(name);
  return tintColor ? (
    <TintedPicture source={source} tintColor={tintColor} style={[bounds, style]} />
  ) : (
    <Image source={source} resizeMode="contain" style={[bounds, style]} />
  );
}
