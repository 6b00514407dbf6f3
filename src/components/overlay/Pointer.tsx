import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';

interface PointerProps {
  /** Its height, and half of its width. */
  size: number;
  color: ColorValue;
  /** Of a bubble that stands above what it points at. */
  pointsDown?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The triangle by which a bubble points at what it is about. */
export const Pointer = ({ size, color, pointsDown = false, style }: PointerProps) => (
  <View
    style={[
      styles.triangle,
      { borderStartWidth: size, borderEndWidth: size },
      pointsDown
        ? { borderTopWidth: size, borderTopColor: color }
        : { borderBottomWidth: size, borderBottomColor: color },
      style,
    ]}
  />
);

const styles = StyleSheet.create({
  // The slanted ends of two borders that can't be seen leave a triangle of the third.
  triangle: { width: 0, height: 0, borderColor: 'transparent' },
});
