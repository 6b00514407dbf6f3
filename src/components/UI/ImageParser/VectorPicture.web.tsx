import { Image } from 'react-native';
import type { VectorPictureProps } from './VectorPicture';

/** A browser draws vector pictures itself. */
export const VectorPicture = ({ address, style }: VectorPictureProps) => (
  <Image source={{ uri: address }} resizeMode="contain" style={style} />
);
