import type { ImageStyle, StyleProp } from 'react-native';
import { SvgUri } from 'react-native-svg';

export type VectorPictureProps = { address: string; style: StyleProp<ImageStyle> };

/** The renderer draws whichever address answered last, so each address gets one of its own. */
export const VectorPicture = ({ address, style }: VectorPictureProps) => (
  <SvgUri key={address} uri={address} width="100%" height="100%" style={style} />
);
