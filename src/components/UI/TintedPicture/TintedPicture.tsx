import { Image } from 'react-native';
import type { TintedPictureProps } from './tintedPictureProps';

/** A small picture in a colour of the theme, at its own size unless the style gives another. */
export const TintedPicture = ({ source, tintColor, style }: TintedPictureProps) => (
  <Image source={source} resizeMode="contain" style={[{ tintColor }, style]} />
);
