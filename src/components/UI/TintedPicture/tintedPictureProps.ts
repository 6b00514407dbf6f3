import type { ColorValue, ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';

export interface TintedPictureProps {
  /** A picture that comes with the app. */
  source: ImageSourcePropType;
  /** The one colour in which it is drawn. */
  tintColor: ColorValue;
  style?: StyleProp<ImageStyle>;
}
