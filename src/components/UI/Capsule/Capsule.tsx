import { type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { scale } from '../../../theme';

/** In the design's units. */
export const PILL_HEIGHT = 200;

/** Also for what stands in for a capsule while it loads. */
export const capsuleShape = {
  width: scale(84),
  height: scale(PILL_HEIGHT),
  borderRadius: scale(60),
} satisfies ViewStyle;

interface CapsuleProps {
  /** Colour of what is not filled. */
  color: string;
  /** Height on the screen, where it isn't the usual one. */
  height?: number;
  /** Fills and whatever stands before them, cut off at the rounded outline. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The tall rounded frame in which allowances are drawn. */
export const Capsule = ({ color, height = capsuleShape.height, children, style }: CapsuleProps) => (
  <View style={[capsuleShape, { height, overflow: 'hidden', backgroundColor: color }, style]}>
    {children}
  </View>
);
